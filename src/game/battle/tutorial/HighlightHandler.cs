using System.Collections;

namespace Ondrel;

/// <summary>A lesson that darkens the screen round what it points at.</summary>
public abstract class HighlightHandler : Component
{
    /// <summary>The light grows with the root of this value, and the veil fades as it grows.</summary>
    protected const string Threshold = "_Threshold";

    private const string CenterX = "_CenterX",
        CenterY = "_CenterY",
        CircleSizeX = "_CircleSizeX",
        CircleSizeY = "_CircleSizeY";

    private const float Darkness = .78f;

    /// <summary>The thresholds between which the veil fades, for no light round a small thing ever covers the screen.</summary>
    private const float FullyDark = .25f,
        FullyLifted = 8;

    /// <summary>A light this much larger than what it shows cuts off no more than the tips of the corners.</summary>
    private const float RoundCorners = 1.03f,
        Margin = .06f;

    private static readonly Curve HighlightCurve = Curve.Smooth((0, 0), (1, 1));

    private static readonly Vector2 ViewSize = new(Camera.ViewWidth, Camera.ViewHeight);

    private readonly Material highlight = new("Highlight", "Spotlight");
    private Plain veil = null!;

    /// <summary>Seconds that one property takes to change.</summary>
    public float HighlightDuration { get; set; } = .6f;

    public bool IsDark => veil.Enabled;

    /// <summary>The rectangle round the light, in the units of the table.</summary>
    public Rect LitArea
    {
        get
        {
            var center = (Read(CenterX, CenterY) - new Vector2(.5f)) * ViewSize;
            var radius = Read(CircleSizeX, CircleSizeY) * ViewSize * MathF.Sqrt(highlight.GetFloat(Threshold));
            return new(center.X - radius.X, center.Y - radius.Y, 2 * radius.X, 2 * radius.Y);
        }
    }

    public Routine HighLightAnimation(string property, float finalValue, Action? afterHighlightAction) =>
        HighLightAnimation(property, finalValue, HighlightDuration, afterHighlightAction);

    public Routine HighLightAnimation(string property, float finalValue, float highlightDurationCustom, Action? afterHighlightAction)
    {
        return Run(Animate(highlight.GetFloat(property)));

        IEnumerator Animate(float start)
        {
            yield return RoutineUtility.CurveRoutine(highlightDurationCustom, HighlightCurve, (_, way) =>
                SetHighlight(property, float.Lerp(start, finalValue, Math.Clamp(way, 0, 1)))
            );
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
    protected void PointAt(Rect outline, float threshold)
    {
        foreach (var (property, value) in LightRound(outline, threshold))
            SetHighlight(property, value);
    }

    /// <summary>Lets the light glide to the outline, and darkens the rest if it isn't dark yet.</summary>
    protected void MoveLightTo(Rect outline, float threshold, Action? afterHighlightAction)
    {
        if (!IsDark)
            PointAt(outline, threshold);
        foreach (var (property, value) in LightRound(outline, threshold))
            HighLightAnimation(property, value, afterHighlightAction: null);
        HighLightAnimation(Threshold, threshold, afterHighlightAction);
    }

    private static (string Property, float Value)[] LightRound(Rect outline, float threshold)
    {
        var center = outline.Center / ViewSize + new Vector2(.5f);
        var size = (outline.Size / 2 * RoundCorners + new Vector2(Margin)) / ViewSize / MathF.Sqrt(threshold);
        return [(CenterX, center.X), (CenterY, center.Y), (CircleSizeX, size.X), (CircleSizeY, size.Y)];
    }

    private Vector2 Read(string x, string y) => new(highlight.GetFloat(x), highlight.GetFloat(y));
}
