/*
 * Each press of the space bar squares the body up, then gives it a random spin and a single push,
 * using the same torque and circle helpers as DiceRolling, so changing those alters battle throws
 * too.
 */
namespace Ondrel;

/// <summary>Throws its body whenever the space bar goes down: for trying out forces and shapes without a battle.</summary>
public sealed class DiceTossing : Component
{
    public RigidBody RigidBody { get; set; } = null!;

    public float Force { get; set; } = 8;

    public Vector3 DirMinTorque { get; set; } = new(-400);

    public Vector3 DirMaxTorque { get; set; } = new(400);

    /// <summary>
    /// Added to the impulse as it is, not scaled by Force; negative Z points towards the viewer.
    /// </summary>
    public float ZForceMultiplier { get; set; } = -12;

    public Vector3 GetMousePosition() => World.Devices.MousePoint;

    protected override void Step()
    {
        if (World.Devices.WasPressed(Key.Space))
            Toss();
    }

    private void Toss()
    {
        Transform.Rotation = Quaternion.Identity;
        RigidBody.AddTorque(DiceRolling.RandomTorque(DirMinTorque, DirMaxTorque));
        var way = DiceRolling.GetPointOnCirclePerimeter(Transform.Position, 100, RandomUtilities.RandomIntWithSeed(0, 360));
        // Normalizing drops the radius of 100, so the sideways push is as long as Force, 8 by
        // default; a near-zero vector would otherwise divide by zero.
        var direction = way.Length() > .00001f ? Vector2.Normalize(way) : Vector2.Zero;
        RigidBody.AddImpulse(new(direction * Force, ZForceMultiplier));
    }
}
