/*
 * Shows a sentinel's corruption as a gliding bar and a number. Initialize sets the maximum and an
 * empty bar, and the later updates keep bar and number in step.
 */
namespace Ondrel;

/// <summary>The bar above a sentinel.</summary>
public sealed class CompanionCorruptionGauge : Component
{
    private static readonly Curve FillCurve = Curve.Smooth((0, 0), (1, 1));

    private int maxCorruption;

    /// <summary>The number tells what the sentinel can still take, and corruption eats the bar from the right.</summary>
    public bool PurifyDecreasing { get; set; } = true;

    public Image GaugeFill { get; set; } = null!;

    public Label CorruptionAmountText { get; set; } = null!;

    private BarFill Filling => field ??= new(GaugeFill, FillCurve);

    public void Initialize(int companionMaxCorruption)
    {
        maxCorruption = companionMaxCorruption;
        GaugeFill.Transform.SetLocalScaleX(PurifyDecreasing ? -1 : 1);
        Filling.Set(0);
        UpdateCorruptionText(0);
    }

    public void UpdateCorruptionText(float currentCorruption) =>
        CorruptionAmountText.Text = $"{(PurifyDecreasing ? maxCorruption - currentCorruption : currentCorruption)} / {maxCorruption}";

    /// <summary>
    /// The fill is the corrupted share in either mode, and only the number turns round. With 10 of
    /// 40 the bar glides to .25, and the text reads 30 / 40 while PurifyDecreasing is on, 10 / 40
    /// while it is off.
    /// </summary>
    public void UpdateCorruptionGauge(float currentCorruption)
    {
        Filling.GlideTo(currentCorruption / maxCorruption);
        UpdateCorruptionText(currentCorruption);
    }

    public void UpdateMaxCorruption(float currentCorruption, int companionMaxCorruption)
    {
        maxCorruption = companionMaxCorruption;
        UpdateCorruptionGauge(currentCorruption);
    }
}
