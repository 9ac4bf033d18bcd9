using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A plane that no body passes: all stay on the side its object faces, which is towards the viewer until it is turned.
/// Corners against a plane are exact and cheap, so dice come to rest flat and at once.
/// </summary>
public sealed class Wall : Component
{
    /// <summary>How deep a body may come in while it bounces.</summary>
    private const float Slack = .05f;

    private readonly ulong id = Jitter2.World.RequestId();
    private Jitter2.Dynamics.RigidBody? side;
    private float friction;

    public float Friction
    {
        get => friction;
        set
        {
            friction = value;
            if (side is not null)
                side.Friction = value;
        }
    }

    protected internal override void OnActivated()
    {
        side = World.Physics.Simulation.CreateRigidBody();
        side.MotionType = Jitter2.Dynamics.MotionType.Static;
        side.Friction = friction;
        World.Physics.Add(this);
    }

    protected internal override void OnDeactivated()
    {
        World.Physics.Remove(this);
        World.Physics.Simulation.Remove(side!);
        side = null;
    }

    /// <summary>
    /// Tells the simulation which corners of a body have reached it. Its forces push out slowly what came in deep, so that
    /// is set back at once.
    /// </summary>
    internal void Meet(Jitter2.Dynamics.RigidBody body, RoundedBoxShape shape)
    {
        var normal = Vector3.Transform(-Vector3.UnitZ, Transform.Rotation);
        var height = Vector3.Dot(body.Position - Transform.Position, normal);
        if (height > shape.Reach)
            return;
        Quaternion turn = body.Orientation;
        Span<Vector3> reaches = stackalloc Vector3[8];
        var lowest = 0f;
        for (var corner = 0; corner < 8; corner++)
        {
            reaches[corner] = Vector3.Transform(shape.Corner(corner), turn) - normal * shape.Radius;
            lowest = Math.Min(lowest, Vector3.Dot(reaches[corner], normal));
        }
        if (height + lowest < -Slack)
        {
            body.Position += normal * (-Slack - height - lowest);
            height = -Slack - lowest;
        }
        foreach (var reach in reaches)
        {
            var depth = height + Vector3.Dot(reach, normal);
            if (depth > 0)
                continue;
            Vector3 point = body.Position + reach;
            World.Physics.Simulation.RegisterContact(id, shape.ShapeId, side!, body, point - normal * depth, point, normal);
        }
    }
}
