namespace Ondrel;

/// <summary>How quickly things answer to being pointed at: the same everywhere.</summary>
public sealed class HoverFeel
{
    public static HoverFeel Current => World.Current.Get<HoverFeel>();

    public FloatReference TooltipDelay { get; } = new(.35f);

    public FloatReference ZoomDuration { get; } = new(.09f);

    public AnimationCurveReference ZoomCurve { get; } = new(new(new(0, 0, 0, 2), new(1, 1, 0, 0)));
}
