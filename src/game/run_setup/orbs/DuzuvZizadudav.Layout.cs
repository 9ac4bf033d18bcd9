namespace Ondrel;

/// <summary>Where the orbs are seen, and how they get from one position to the next.</summary>
public sealed partial class DuzuvZizadudav
{
    public const float RadiusX = 1.96f,
        RadiusY = .58f,
        StarAbilityOnBackScale = .8f,
        StarAbilityOnBackDepth = .1f,
        StarAbilityOnFrontScale = 1,
        StarAbilityOnFrontDepth = -.1f;

    private const float StarAbilityMovementDuration = .45f;

    /// <summary>Between this angle and its negative, the short way leads across the front.</summary>
    private const float FrontAngle = 135;

    private static readonly Curve StarAbilityMovementCurve = new(new(0, 0, 0, 0), new(1, 1, 0, 0));

    /// <summary>Of each position, the star first.</summary>
    public IReadOnlyList<int> StartAbilityAngles { get; set; } = [];

    /// <summary>Angles run clockwise from straight above the centre.</summary>
    public static Vector3 GetPointOnCirclePerimeter(float angle, float posZ)
    {
        var (x, y) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(x * RadiusX, y * RadiusY, posZ);
    }

    private int FirstBackPosition => EvilConstellation ? 2 : 1;

    private bool IsAtBack(int position) => position == FirstBackPosition || position == FirstBackPosition + 1;

    private float ScaleAt(int position) => IsAtBack(position) ? StarAbilityOnBackScale : StarAbilityOnFrontScale;

    private float DepthAt(int position) => IsAtBack(position) ? StarAbilityOnBackDepth : StarAbilityOnFrontDepth;

    private void Rest(StarAbilityInstance orb, int position)
    {
        orb.SetDefaultScale(ScaleAt(position));
        orb.ResetToDefaultScale();
        orb.CurrentAngle = StartAbilityAngles[position];
        orb.Depth = DepthAt(position);
        orb.Transform.LocalPosition = GetPointOnCirclePerimeter(orb.CurrentAngle, orb.Depth);
    }

    private void Sweep(StarAbilityInstance orb, int position, bool clockwise)
    {
        var start = (clockwise, orb.CurrentAngle) switch
        {
            (true, FrontAngle) => FrontAngle - 360,
            (false, -FrontAngle) => 360 - FrontAngle,
            _ => orb.CurrentAngle,
        };
        var target = StartAbilityAngles[position];
        var place = orb.Transform;
        orb.CurrentAngle = target;
        Run(
            RoutineUtility.CurveRoutine(StarAbilityMovementDuration, StarAbilityMovementCurve, (_, value) =>
                place.LocalPosition = GetPointOnCirclePerimeter(float.Lerp(start, target, Math.Clamp(value, 0, 1)), orb.Depth)
            )
        );

        orb.SetDefaultScale(ScaleAt(position));
        if (place.LocalScale != orb.DefaultScale)
            World.Tweens.To(
                place,
                () => place.LocalScale,
                scale => place.LocalScale = scale,
                orb.DefaultScale,
                StarAbilityMovementDuration
            );

        // An orb that comes from the front has to get round the figure before it may pass behind.
        var isGoingBehind = position == FirstBackPosition + (clockwise ? 1 : 0);
        if (isGoingBehind)
            this.Invoke(StarAbilityMovementDuration * 2 / 3, () => orb.Depth = DepthAt(position));
        else
            orb.Depth = DepthAt(position);
    }
}
