using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ondrel.Engine;

/// <summary>A smaller box with a ball rolled round it, which is cheaper and rolls better than a hull of many points.</summary>
internal sealed class RoundedBoxShape(RoundedBox box) : RigidBodyShape
{
    private readonly Vector3 core = box.Size / 2 - new Vector3(box.Radius);

    public float Radius => box.Radius;

    /// <summary>How far the farthest corner is from the middle.</summary>
    public float Reach => core.Length() + box.Radius;

    /// <summary>The middle of one of the eight balls that make the corners.</summary>
    public Vector3 Corner(int index) =>
        new((index & 1) == 0 ? core.X : -core.X, (index & 2) == 0 ? core.Y : -core.Y, (index & 4) == 0 ? core.Z : -core.Z);

    public override void SupportMap(in JVector direction, out JVector result)
    {
        var length = direction.Length();
        var reach = length > 1e-12f ? box.Radius / length : 0;
        result = new(
            MathF.CopySign(core.X, direction.X) + direction.X * reach,
            MathF.CopySign(core.Y, direction.Y) + direction.Y * reach,
            MathF.CopySign(core.Z, direction.Z) + direction.Z * reach
        );
    }

    public override void GetCenter(out JVector point) => point = JVector.Zero;

    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector center, out float mass)
    {
        var size = box.Size;
        mass = size.X * size.Y * size.Z;
        center = JVector.Zero;
        inertia = new()
        {
            M11 = mass / 12 * (size.Y * size.Y + size.Z * size.Z),
            M22 = mass / 12 * (size.X * size.X + size.Z * size.Z),
            M33 = mass / 12 * (size.X * size.X + size.Y * size.Y),
        };
    }
}
