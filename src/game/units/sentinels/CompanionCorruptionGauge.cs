namespace Ondrel;

/// <summary>The bar above a sentinel.</summary>
public sealed class CompanionCorruptionGauge : Component
{
    private const float FillDuration = .35f;

    private static readonly Curve FillCurve = Curve.Smooth((0, 0), (1, 1));

    private int maxCorruption;
    private Routine? filling;

    /// <summary>The number tells what the sentinel can still take, and corruption eats the bar from the right.</summary>
    public bool PurifyDecreasing { get; set; } = true;

    public Image GaugeFill { get; set; } = null!;

    public Label CorruptionAmountText { get; set; } = null!;

    public void Initialize(int companionMaxCorruption)
    {
        filling?.Stop();
        maxCorruption = companionMaxCorruption;
        GaugeFill.Transform.SetLocalScaleX(PurifyDecreasing ? -1 : 1);
        GaugeFill.FillAmount = 0;
        UpdateCorruptionText(0);
    }

    public void UpdateCorruptionText(float currentCorruption) =>
        CorruptionAmountText.Text = $"{(PurifyDecreasing ? maxCorruption - currentCorruption : currentCorruption)} / {maxCorruption}";

    public void UpdateCorruptionGauge(float currentCorruption)
    {
        FillAnimation(currentCorruption / maxCorruption);
        UpdateCorruptionText(currentCorruption);
    }

    public void UpdateMaxCorruption(float currentCorruption, int companionMaxCorruption)
    {
        maxCorruption = companionMaxCorruption;
        UpdateCorruptionGauge(currentCorruption);
    }

    private void FillAnimation(float target)
    {
        var start = GaugeFill.FillAmount;
        filling?.Stop();
        filling = RoutineHost.Instance.Run(
            RoutineUtility.CurveRoutine(FillDuration, FillCurve, (_, way) =>
                GaugeFill.FillAmount = float.Lerp(start, target, Math.Clamp(way, 0, 1))
            )
        );
    }
}
