using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Tails, hair and cloaks of one figure: they stay behind whatever carries them, swing past their place and settle.
/// Angles are degrees against the clock.
/// </summary>
internal sealed class LooseParts(Figure figure)
{
    private const float Pull = 260,
        Damping = 11,
        Most = 32;

    /// <summary>Canvas pixels within a step: more is no movement but another place.</summary>
    private const float Leap = 60;

    private readonly Part?[] parts =
    [
        .. figure.Bones.Select(static bone => bone is { Loose: > 0, Parent: not null, Paint: not null } ? new Part(bone) : null),
    ];

    public float AngleOf(int bone) => parts[bone]?.Angle ?? 0;

    /// <summary>Where the bones are now, and the whole figure among the others.</summary>
    public void Step(ReadOnlySpan<Matrix3x2> places, Vector2 figurePlace, float seconds)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i] is not { } part)
                continue;
            var carrier = places[figure.Bones[i].Parent!.Value];
            part.Step(float.RadiansToDegrees(MathF.Atan2(carrier.M12, carrier.M11)), figurePlace + places[i].Translation, seconds);
        }
    }

    private sealed class Part(Bone bone)
    {
        /// <summary>From the joint to the middle of what hangs on it.</summary>
        private readonly Vector2 middle = bone.Paint!.Rect.Center;

        private (float Turn, Vector2 Joint)? last;
        private float speed;

        public float Angle { get; private set; }

        public void Step(float turn, Vector2 joint, float seconds)
        {
            if (last is { } before && Vector2.Distance(before.Joint, joint) is < Leap)
            {
                var way = before.Joint - joint;
                var dragged = (middle.X * way.Y - middle.Y * way.X) / MathF.Max(middle.LengthSquared(), 400);
                Angle += (MathF.IEEERemainder(before.Turn - turn, 360) + float.RadiansToDegrees(dragged)) * bone.Loose;
            }
            last = (turn, joint);
            speed -= (Angle * Pull + speed * Damping) * seconds;
            Angle = Math.Clamp(Angle + speed * seconds, -Most, Most);
        }
    }
}
