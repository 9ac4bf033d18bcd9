using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Where an object is, below its parent. x points right, y up and z away from the viewer; angles are degrees, turned
/// about z first, then x, then y.
/// </summary>
public class Transform : IMortal
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity,
        before = Matrix4x4.Identity;
    private bool isStale = true;
    private long movedFor = -1,
        jumpedFor;

    internal Transform(SceneObject owner)
    {
        Object = owner;
        jumpedFor = owner.World.Clock.Picture;
    }

    public SceneObject Object { get; }

    public bool IsDestroyed => Object.IsDestroyed;

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            Changing();
            localPosition = value;
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            Changing();
            localRotation = value;
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            Changing();
            localScale = value;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Above is { } above ? Vector3.Transform(value, above.FromWorld) : value;
    }

    public Quaternion Rotation
    {
        get => Above is { } above ? above.Rotation * localRotation : localRotation;
        set => LocalRotation = Above is { } above ? Quaternion.Inverse(above.Rotation) * value : value;
    }

    public Vector3 LocalAngles
    {
        get => ToAngles(localRotation);
        set => LocalRotation = FromAngles(value);
    }

    public Vector3 Angles
    {
        get => ToAngles(Rotation);
        set => Rotation = FromAngles(value);
    }

    /// <summary>The scale as it appears in the scene; exact while no parent is both turned and unevenly scaled.</summary>
    public Vector3 WorldScale => Above is { } above ? above.WorldScale * localScale : localScale;

    private Matrix4x4 ToWorld
    {
        get
        {
            if (!isStale)
                return toWorld;
            toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
            toWorld.Translation = LocalPosition;
            if (Above is { } above)
                toWorld *= above.ToWorld;
            isStale = false;
            return toWorld;
        }
    }

    private Matrix4x4 FromWorld => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    private Transform? Above => Object.Parent?.Transform;

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 PointFromWorld(Vector3 world) => Vector3.Transform(world, FromWorld);

    /// <summary>The point of its own plane that is seen at a place of the scene; none when it is seen from the edge.</summary>
    public Vector2? PointSeenAt(Vector2 place)
    {
        var m = ToWorld;
        var size = m.M11 * m.M22 - m.M12 * m.M21;
        if (size == 0)
            return null;
        var (x, y) = (place.X - m.M41, place.Y - m.M42);
        return new((x * m.M22 - y * m.M21) / size, (y * m.M11 - x * m.M12) / size);
    }

    /// <summary>Where the object is drawn, part of the way from the last step to this one on displays faster than the game.</summary>
    public Matrix4x4 Drawn(float blend) =>
        blend >= 1 || movedFor != Object.World.Clock.Picture || jumpedFor == movedFor ? ToWorld : Matrix4x4.Lerp(before, ToWorld, blend);

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(
            float.DegreesToRadians(degrees.Y),
            float.DegreesToRadians(degrees.X),
            float.DegreesToRadians(degrees.Z)
        );

    private static Vector3 ToAngles(Quaternion q)
    {
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        var (x, y, z) =
            MathF.Abs(sinX) > .99999f
                ? (MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0f)
                : (
                    MathF.Asin(sinX),
                    MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                    MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))
                );
        return new(Degrees(x), Degrees(y), Degrees(z));

        static float Degrees(float radians) => (float.RadiansToDegrees(radians) % 360 + 360) % 360;
    }

    /// <summary>To be called before a change, so that the old place can still be remembered for in-between pictures.</summary>
    protected void Changing()
    {
        var clock = Object.World.Clock;
        if (clock.BlendsPictures && movedFor != clock.Picture)
        {
            before = ToWorld;
            movedFor = clock.Picture;
        }
        if (isStale)
            return;
        foreach (var child in Object.ChildList)
            child.Transform.Changing();
        isStale = true;
    }

    /// <summary>Wherever the object is put within this picture, it appears there at once: it is new in the scene.</summary>
    internal void Jump() => jumpedFor = Object.World.Clock.Picture;

    /// <summary>The object is below another parent now, and all below it move along.</summary>
    internal void JumpWithAll()
    {
        // Everything below a stale transform is stale too, and only blended pictures ask for jumps.
        if (isStale && !Object.World.Clock.BlendsPictures)
            return;
        isStale = true;
        Jump();
        foreach (var child in Object.ChildList)
            child.Transform.JumpWithAll();
    }
}
