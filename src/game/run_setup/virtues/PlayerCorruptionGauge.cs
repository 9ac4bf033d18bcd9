using System.Globalization;

namespace Ondrel;

/// <summary>The seven points of the player's meter. They fill from the foot, and flash and shake whenever they change.</summary>
public sealed class PlayerCorruptionGauge : Component
{
    public const int Full = 7;

    private const float FillDuration = .45f;

    private static readonly Curve FillCurve = new(new(0, 0, 0, 2), new(1, 1, 0, 0));

    private static readonly Feedback Corrupting = new(Colors.BlightLight, BlinkSeconds: .3f, Cycles: 2, ShakeSeconds: .4f, ShakePower: 5);

    private static readonly Feedback Purifying = new(Colors.Pure, BlinkSeconds: .5f, Cycles: 1, ShakeSeconds: .25f, ShakePower: 2);

    private Routine? filling,
        blinking;

    /// <summary>All that fills with the corruption.</summary>
    public IReadOnlyList<GaugeLayer> FilledLayers { get; set; } = [];

    /// <summary>Lights up the filled points when corruption comes.</summary>
    public Image CorruptionGaugeAdditive { get; set; } = null!;

    /// <summary>Lights up the filled points when corruption leaves.</summary>
    public Image PurifyGaugeAdditive { get; set; } = null!;

    public Image PurifyCorruptGaugeFrameAdditive { get; set; } = null!;

    public Label AmountText { get; set; } = null!;

    public void Initialize()
    {
        blinking?.Stop();
        foreach (var light in (ReadOnlySpan<Image>)[CorruptionGaugeAdditive, PurifyGaugeAdditive, PurifyCorruptGaugeFrameAdditive])
            light.Color = light.Color.WithAlpha(0);
    }

    /// <summary>The number is right at once; the layers follow from where they are.</summary>
    public void Fill(int corruption)
    {
        var points = Math.Clamp(corruption, 0, Full);
        AmountText.Text = string.Create(CultureInfo.InvariantCulture, $"{points} / {Full}");
        float[] starts = [.. FilledLayers.Select(static layer => layer.Image.FillAmount)];
        filling?.Stop();
        filling = Run(RoutineUtility.CurveRoutine(FillDuration, FillCurve, (_, value) =>
            {
                for (var i = 0; i < FilledLayers.Count; i++)
                    FilledLayers[i].Image.FillAmount = float.Lerp(starts[i], FilledLayers[i].FillPositions[points], value);
            }));
    }

    /// <summary>The panel that carries the virtues shakes along.</summary>
    public void CorruptionGaugeFeedback(bool isPurified, Transform panel)
    {
        var feedback = isPurified ? Purifying : Corrupting;
        var light = isPurified ? PurifyGaugeAdditive : CorruptionGaugeAdditive;
        Initialize();
        blinking = Run(Fades.Blink(static () => 0, 1, Shine, feedback.BlinkSeconds, feedback.Cycles));
        RoutineUtility.ShakeRoutine(this, Transform, feedback.ShakeSeconds, feedback.ShakePower);
        RoutineUtility.ShakeRoutine(this, panel, feedback.ShakeSeconds, feedback.ShakePower);

        void Shine(float alpha)
        {
            light.Color = light.Color.WithAlpha(alpha);
            PurifyCorruptGaugeFrameAdditive.Color = feedback.Color.WithAlpha(alpha);
        }
    }

    /// <param name="FillPositions">How far the picture is filled at each whole corruption.</param>
    public sealed record GaugeLayer(Image Image, IReadOnlyList<float> FillPositions);

    private sealed record Feedback(Color Color, float BlinkSeconds, int Cycles, float ShakeSeconds, float ShakePower);
}
