using System.Collections;

namespace Ondrel;

/// <summary>A lesson that darkens the screen round what it points at.</summary>
public abstract class HighlightHandler : Component
{
    /// <summary>The light grows with the root of this value, and the veil fades as it grows.</summary>
    protected const string Threshold = "_Threshold";

    private const float Darkness = .78f;

    /// <summary>The thresholds between which the veil fades, for no light round a small thing ever covers the screen.</summary>
    private const float FullyDark = .25f,
        FullyLifted = 8;

    /// <summary>A light this much larger than what it shows cuts off no more than the tips of the corners.</summary>
    private const float RoundCorners = 1.03f;

    /// <summary>Between a thing and the edge of its light.</summary>
    protected const float Margin = .06f;

    /// <summary>One thing is lit by both lights at once.</summary>
    private static readonly Light[] Lights =
    [
        new("_CenterX", "_CenterY", "_CircleSizeX", "_CircleSizeY"),
        new("_SecondCenterX", "_SecondCenterY", "_SecondCircleSizeX", "_SecondCircleSizeY"),
    ];

    private static readonly Curve HighlightCurve = Curve.Smooth((0, 0), (1, 1));

    private static readonly Vector2 ViewSize = new(Camera.ViewWidth, Camera.ViewHeight);

    private readonly Material highlight = new("Highlight", "Spotlight");
    private Plain veil = null!;

    /// <summary>Seconds that one property takes to change.</summary>
    public float HighlightDuration { get; set; } = .6f;

    public bool IsDark => veil.Enabled;

    /// <summary>Of a place in the units of the table.</summary>
    public bool IsLit(Vector2 place) =>
        Lights.Any(light =>
        {
            var away = Vector2.Abs(place / ViewSize + new Vector2(.5f) - Read(light.CenterX, light.CenterY));
            var radius = Read(light.CircleSizeX, light.CircleSizeY) * MathF.Sqrt(highlight.GetFloat(Threshold));
            return away.X < radius.X && away.Y < radius.Y;
        });

    public Routine HighLightAnimation(string property, float finalValue, Action? afterHighlightAction) =>
        HighLightAnimation(property, finalValue, HighlightDuration, afterHighlightAction);

    public Routine HighLightAnimation(string property, float finalValue, float highlightDurationCustom, Action? afterHighlightAction)
    {
        return Run(Animate(highlight.GetFloat(property)));

        IEnumerator Animate(float start)
        {
            yield return Fades.Fade(start, finalValue, value => SetHighlight(property, value), highlightDurationCustom, HighlightCurve);
            afterHighlightAction?.Invoke();
        }
    }

    protected override void Wake() =>
        veil = Widgets
            .NewScreen("Veil", Layers.Lesson, Object)
            .Add<Plain>(veil =>
            {
                veil.Material = highlight;
                veil.IsPointerTarget = false;
                veil.Enabled = false;
            });

    protected void SetHighlight(string property, float value)
    {
        highlight.SetFloat(property, value);
        if (property != Threshold)
            return;
        var lifted = Math.Clamp((value - FullyDark) / (FullyLifted - FullyDark), 0, 1);
        veil.Color = Colors.Ink.WithAlpha(Darkness * (1 - lifted));
        veil.Enabled = lifted < 1;
    }

    /// <summary>Places the light at once, so that it fits round the outline when the threshold has reached that value.</summary>
    protected void PointAt(Rect outline, float threshold) => PointAt(outline, outline, threshold);

    /// <summary>Lets the light glide to the outline, and darkens the rest if it isn't dark yet.</summary>
    protected void MoveLightTo(Rect outline, float threshold, Action? afterHighlightAction) =>
        MoveLightsTo(outline, outline, threshold, afterHighlightAction);

    /// <summary>For what is said of two things: the first stays lit while the second light glides on.</summary>
    protected void MoveLightsTo(Rect first, Rect second, float threshold, Action? afterHighlightAction)
    {
        if (!IsDark)
            PointAt(first, second, threshold);
        foreach (var (property, value) in LightsRound(first, second, threshold))
            HighLightAnimation(property, value, afterHighlightAction: null);
        HighLightAnimation(Threshold, threshold, afterHighlightAction);
    }

    private static IEnumerable<(string Property, float Value)> LightsRound(Rect first, Rect second, float threshold) =>
        [.. Lights[0].Round(first, threshold), .. Lights[1].Round(second, threshold)];

    private void PointAt(Rect first, Rect second, float threshold)
    {
        foreach (var (property, value) in LightsRound(first, second, threshold))
            SetHighlight(property, value);
    }

    private Vector2 Read(string x, string y) => new(highlight.GetFloat(x), highlight.GetFloat(y));

    /// <summary>The names of what places a light and makes it large.</summary>
    private sealed record Light(string CenterX, string CenterY, string CircleSizeX, string CircleSizeY)
    {
        public (string Property, float Value)[] Round(Rect outline, float threshold)
        {
            var center = outline.Center / ViewSize + new Vector2(.5f);
            var size = (outline.Size / 2 * RoundCorners + new Vector2(Margin)) / ViewSize / MathF.Sqrt(threshold);
            return [(CenterX, center.X), (CenterY, center.Y), (CircleSizeX, size.X), (CircleSizeY, size.Y)];
        }
    }
}
