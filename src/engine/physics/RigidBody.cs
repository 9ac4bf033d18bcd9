using System.Numerics;
using Jitter2.Dynamics;

namespace Ondrel.Engine;

/// <summary>
/// Makes its object fall, bounce and push others. After each physics step the object's transform is where the body went;
/// a transform moved by anything else takes the body along.
/// </summary>
public sealed class RigidBody : Component
{
    private Jitter2.Dynamics.RigidBody? body;
    private RoundedBoxShape? collider;
    private RoundedBox shape = new(Vector3.One);
    private Vector3 position;
    private Quaternion rotation;
    private float bounciness,
        friction = .4f;
    private bool isKinematic,
        usesGravity = true,
        hasCollider = true;

    /// <summary>Raised after the step in which it begins to touch another body, or a wall, which is none.</summary>
    public event Action<RigidBody?>? Touched;

    /// <summary>In units of the world, whatever the object's scale is.</summary>
    public RoundedBox Shape
    {
        get => shape;
        set
        {
            if (shape == value)
                return;
            shape = value;
            Refit();
        }
    }

    /// <summary>0 lands dead, 1 comes back as fast as it hit.</summary>
    public float Bounciness
    {
        get => bounciness;
        set
        {
            bounciness = value;
            if (body is not null)
                body.Restitution = value;
        }
    }

    public float Friction
    {
        get => friction;
        set
        {
            friction = value;
            if (body is not null)
                body.Friction = value;
        }
    }

    /// <summary>Held by the game: others bounce off it, and nothing but its transform moves it.</summary>
    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            isKinematic = value;
            if (body is not null)
                body.MotionType = value ? MotionType.Static : MotionType.Dynamic;
        }
    }

    public bool UsesGravity
    {
        get => usesGravity;
        set
        {
            usesGravity = value;
            if (body is not null)
                body.AffectedByGravity = value;
        }
    }

    /// <summary>Off, the body goes through everything.</summary>
    public bool HasCollider
    {
        get => hasCollider;
        set
        {
            if (hasCollider == value)
                return;
            hasCollider = value;
            Refit();
        }
    }

    /// <summary>Units per second.</summary>
    public Vector3 Velocity
    {
        get => body?.Velocity ?? Vector3.Zero;
        set
        {
            if (Moving is { } moving)
                moving.Velocity = value;
        }
    }

    /// <summary>The axis it turns about, as long as it is fast: radians per second.</summary>
    public Vector3 AngularVelocity
    {
        get => body?.AngularVelocity ?? Vector3.Zero;
        set
        {
            if (Moving is { } moving)
                moving.AngularVelocity = value;
        }
    }

    private Jitter2.Dynamics.RigidBody? Moving => isKinematic ? null : body;

    /// <summary>Turns for the length of one step.</summary>
    public void AddTorque(Vector3 torque)
    {
        if (Moving is { } moving)
            moving.Torque += torque;
    }

    /// <summary>A blow: changes the velocity at once, by the impulse, since every body has a mass of 1.</summary>
    public void AddImpulse(Vector3 impulse) => Moving?.ApplyImpulse(impulse);

    protected internal override void OnActivated()
    {
        body = World.Physics.Simulation.CreateRigidBody();
        body.Tag = this;
        body.AffectedByGravity = usesGravity;
        body.Restitution = bounciness;
        body.Friction = friction;
        body.BeginCollide += Touch;
        Refit();
        Place();
        if (isKinematic)
            body.MotionType = MotionType.Static;
        World.Physics.Add(this);
    }

    protected internal override void OnDeactivated()
    {
        World.Physics.Remove(this);
        World.Physics.Simulation.Remove(body!);
        body = null;
        collider = null;
    }

    /// <summary>Before a step: follows a transform that the game has moved since the last one.</summary>
    internal void ReadPlace()
    {
        if (Transform.Position != position || Transform.Rotation != rotation)
            Place();
    }

    internal void Meet(Wall wall)
    {
        if (!isKinematic && collider is not null)
            wall.Meet(body!, collider);
    }

    internal void WritePlace()
    {
        if (isKinematic)
            return;
        Transform.Position = body!.Position;
        Transform.Rotation = body.Orientation;
        position = Transform.Position;
        rotation = Transform.Rotation;
    }

    internal void Report(RigidBody? other)
    {
        try
        {
            Touched?.Invoke(other);
        }
        catch (Exception exception)
        {
            World.Log.Failure($"A touch of {Object.Name}", exception);
        }
    }

    private void Place()
    {
        position = Transform.Position;
        rotation = Transform.Rotation;
        body!.Position = position;
        body.Orientation = Quaternion.Normalize(rotation);
    }

    private void Touch(Arbiter arbiter)
    {
        if (Touched is null)
            return;
        var other = arbiter.Body1 == body ? arbiter.Body2 : arbiter.Body1;
        World.Physics.Touch(this, other.Tag as RigidBody);
    }

    private void Refit()
    {
        if (body is null)
            return;
        if (collider is not null)
            body.RemoveShape(collider, MassInertiaUpdateMode.Preserve);
        collider = new(shape);
        collider.CalculateMassInertia(out var inertia, out _, out var volume);
        body.SetMassInertia(inertia * (1 / volume), 1);
        if (hasCollider)
            body.AddShape(collider, MassInertiaUpdateMode.Preserve);
        else
            collider = null;
    }
}
