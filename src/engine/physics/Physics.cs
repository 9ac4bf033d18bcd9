using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Rigid bodies: the dice and the table they roll on. Steps are always equal, one thread does them all and contacts are
/// solved in a fixed order, so the same throw ends the same way in every world.
/// </summary>
public sealed class Physics : IDisposable
{
    private readonly List<RigidBody> bodies = [];
    private readonly List<Wall> walls = [];
    private readonly List<(RigidBody Body, RigidBody? Other)> contacts = [];
    private Jitter2.World? simulation;
    private Vector3 gravity = new(0, 0, 9.81f);

    /// <summary>Away from the viewer by default: the table is the plane of x and y.</summary>
    public Vector3 Gravity
    {
        get => gravity;
        set
        {
            gravity = value;
            if (simulation is not null)
                simulation.Gravity = value;
        }
    }

    /// <summary>Made for the first body: most worlds that are only simulated never need one.</summary>
    internal Jitter2.World Simulation =>
        simulation ??= new()
        {
            Gravity = gravity,
            SolveMode = Jitter2.SolveMode.Deterministic,
            AllowDeactivation = false,
        };

    public void Dispose() => simulation?.Dispose();

    internal void Add(RigidBody body) => bodies.Add(body);

    internal void Remove(RigidBody body) => bodies.Remove(body);

    internal void Add(Wall wall) => walls.Add(wall);

    internal void Remove(Wall wall) => walls.Remove(wall);

    internal void Touch(RigidBody body, RigidBody? other) => contacts.Add((body, other));

    internal void Step()
    {
        if (!bodies.Exists(static body => !body.IsKinematic))
            return;
        foreach (var body in bodies)
        {
            body.ReadPlace();
            foreach (var wall in walls)
                body.Meet(wall);
        }
        Simulation.Step(Clock.StepSeconds, multiThread: false);
        foreach (var body in bodies)
            body.WritePlace();
        foreach (var (body, other) in contacts)
            body.Report(other);
        contacts.Clear();
    }
}
