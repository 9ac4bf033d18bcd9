using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A lesson that darkens the screen round what it points at.</summary>
public abstract class HighlightHandler : Component
{
    /// <summary>The smaller, the darker all is outside the ellipse.</summary>
    protected const string Threshold = "_Threshold";

    private const float HighlightDuration = .6f;

    private static readonly Curve HighlightCurve = Curve.Smooth((0, 0), (1, 1));

    protected Material Highlight { get; } = new(nameof(Highlight), "Spotlight");

    public Routine HighLightAnimation(string property, float finalValue, Action? afterHighlightAction) =>
        HighLightAnimation(property, finalValue, HighlightDuration, afterHighlightAction);

    public Routine HighLightAnimation(string property, float finalValue, float highlightDurationCustom, Action? afterHighlightAction)
    {
        return Run(Animate(Highlight.GetFloat(property)));

        IEnumerator Animate(float start)
        {
            yield return RoutineUtility.CurveRoutine(highlightDurationCustom, HighlightCurve, (_, way) =>
                Highlight.SetFloat(property, float.Lerp(start, finalValue, way))
            );
            afterHighlightAction?.Invoke();
        }
    }

    protected override void Wake() =>
        Widgets
            .NewScreen(nameof(Highlight), Layers.Highlight, Object)
            .Add<Plain>(veil =>
            {
                veil.Color = Colors.Ink.WithAlpha(.8f);
                veil.Material = Highlight;
                veil.IsPointerTarget = false;
            });

    /// <summary>Place and size are in the units of the table.</summary>
    protected void PointAt(Vector3 place, float size)
    {
        var screen = new Vector2(19.2f, 10.8f);
        Highlight.SetFloat("_CenterX", .5f + place.X / screen.X);
        Highlight.SetFloat("_CenterY", .5f + place.Y / screen.Y);
        Highlight.SetFloat("_CircleSizeX", size / screen.X);
        Highlight.SetFloat("_CircleSizeY", size / screen.Y);
    }
}
