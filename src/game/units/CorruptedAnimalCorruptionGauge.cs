/*
 * Draws an enemy's two gauges and starts its extra attack when the second is full.
 * UpdateCorruptionGauge is the regular way in: it resets or triggers the attack and sends both
 * bars through FillAnimation to Refill, which keeps one running routine for each bar. Initialize
 * must come first, as it sets the maxima that the later calls divide by. Hidden and endless gauges
 * keep fixed texts, and the flags for them are checked before a bar or number is changed.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>
/// The two bars below an enemy: what is left to purify, and how near it is to striking out of turn. Every look at them
/// finds out whether the second has just run full.
/// </summary>
public sealed class CorruptedAnimalCorruptionGauge : Component
{
    private const string Hidden = "? ? ?", Endless = "∞";

    /// <summary>
    /// Holds the latest routine of each bar, so that a new refill or hiding the bar can stop it.
    /// </summary>
    private readonly Dictionary<Image, Routine> refills = [];
    private float maxCorruption, maxOverCorruption;
    private bool hideCorruption, hideOverCorruption, infinityCorruption;

    public float FillDuration { get; set; } = .35f;

    public Curve FillCurve { get; set; } = new(new(0, 0, 0, 2.4f), new(1, 1, 0, 0));

    public CorruptedAnimalOverCorruption CorruptedAnimalOverCorruption { get; set; } = null!;

    public CorruptedAnimalCorruptionStats CorruptionStats { get; set; } = null!;

    public Image GaugeFill { get; set; } = null!;

    public Label CorruptionAmountText { get; set; } = null!;

    public Image OverCorruptedGaugeFill { get; set; } = null!;

    public Label OverCorruptedAmountText { get; set; } = null!;

    /// <summary>The extra attack is on its way, or has just been made.</summary>
    public bool OverCorrupted { get; private set; }

    public void Initialize(float startingCorruption, float maxOver, bool startBattleInitialize)
    {
        (maxCorruption, maxOverCorruption, OverCorrupted) = (startingCorruption, maxOver, false);
        // Comes before the first update, since FillAnimation leaves the bars of an inactive object
        // alone.
        Object.SetActive(true);
        ToggleHideCorruption(false);
        ToggleHideOverCorruption(false);
        // Has to precede the texts below: for an endless enemy it sets the flag that keeps "∞"
        // from being overwritten.
        CheckInfinityCorruption(startingCorruption);
        if (!startBattleInitialize)
        {
            // Outside the start of a battle the bars glide to their values; at the start they are
            // set at once.
            UpdateCorruptionGauge(startingCorruption, 0);
            return;
        }
        (GaugeFill.FillAmount, OverCorruptedGaugeFill.FillAmount) = (1, 0);
        UpdateCorruptionText(startingCorruption);
        UpdateOverCorruptionText(0);
    }

    public void UpdateCorruptionGauge(float currentCorruption, float currentOverCorruption)
    {
        // Only an empty second gauge arms the extra attack again.
        if (currentOverCorruption == 0) OverCorrupted = false;
        // Hiding again puts back the full black bar and its placeholder, whatever the new amount
        // is.
        if (hideCorruption) ToggleHideCorruption(true);
        else if (!infinityCorruption)
        {
            FillAnimation(GaugeFill, currentCorruption, maxCorruption);
            UpdateCorruptionText(currentCorruption);
        }
        // The amount must equal the maximum exactly. The flag keeps further updates at a full
        // gauge from queuing another attack, and hiding the gauge does not prevent one.
        if (!CorruptionStats.IsDefeated() && currentOverCorruption == maxOverCorruption && !OverCorrupted) StrikeOutOfTurn();
        if (hideOverCorruption) ToggleHideOverCorruption(true);
        else
        {
            FillAnimation(OverCorruptedGaugeFill, currentOverCorruption, maxOverCorruption);
            UpdateOverCorruptionText(currentOverCorruption);
        }
    }

    public void ToggleHideCorruption(bool hide)
    {
        hideCorruption = hide;
        Toggle(GaugeFill, CorruptionAmountText, hide);
    }

    public void ToggleHideOverCorruption(bool hide)
    {
        hideOverCorruption = hide;
        Toggle(OverCorruptedGaugeFill, OverCorruptedAmountText, hide);
    }

    /// <summary>
    /// Bar and number take up the new maximum at the next UpdateCorruptionGauge.
    /// </summary>
    public void ModifyMaxOverCorruption(float newMaxOverCorruption)
    {
        maxOverCorruption = newMaxOverCorruption;
        CorruptedAnimalOverCorruption.ShakeOverCorruptionAction();
        CorruptedAnimalOverCorruption.ShakeOverCorruptionGauge();
    }

    /// <summary>The number counts up to the new value while the bar refills.</summary>
    public void ModifyMaxCorruptionAnimatedFill(float currentCorruption, float newMaxCorruption, float extraFillDuration, bool changingToInfinityCorruption)
    {
        maxCorruption = newMaxCorruption;
        var duration = FillDuration + extraFillDuration;
        RoutineUtility.ShakeRoutine(this, Transform, duration, 5);
        if (CorruptionStats.SpriteControl.AnimationSkeletonTransform is { } body) RoutineUtility.ShakeRoutine(this, body, duration, .2f);
        if (hideCorruption) return;
        // The flag must be settled before the refill, because UpdateCorruptionText writes nothing
        // while it is set.
        if (changingToInfinityCorruption) CheckInfinityCorruption(newMaxCorruption);
        else infinityCorruption = false;
        // With 30 of a new maximum of 60 the bar heads for 0.5, and halfway along the curve the
        // number reads "15 / 60".
        Refill(GaugeFill, duration, currentCorruption / newMaxCorruption, way =>
        {
            if (!changingToInfinityCorruption) UpdateCorruptionText(MathF.Round(currentCorruption * way));
        });
    }

    public void ModifyMaxOverCorruptionAnimatedFill(float currentOverCorruption, float newMaxOverCorruption, float extraFillDuration)
    {
        maxOverCorruption = newMaxOverCorruption;
        if (!hideOverCorruption) Refill(OverCorruptedGaugeFill, FillDuration + extraFillDuration, 0, way => UpdateOverCorruptionText(MathF.Round(currentOverCorruption * way)));
    }

    private void StrikeOutOfTurn()
    {
        // Set before anything is queued, so that an update in the meantime cannot start a second
        // attack.
        OverCorrupted = true;
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(CorruptedAnimalOverCorruption.OverCorruptedRoutine());
        GameStateManager.Instance.SetActionsQueueState();
        MiscOmensHandler.Instance.ActivateOnEnemyOverCorruptedOmens(CorruptionStats.Object);
    }

    private void UpdateCorruptionText(float currentCorruption)
    {
        // The invariant culture keeps the decimal sign the same in every language.
        if (!infinityCorruption) CorruptionAmountText.Text = string.Create(CultureInfo.InvariantCulture, $"{currentCorruption} / {maxCorruption}");
    }

    private void UpdateOverCorruptionText(float currentOverCorruption) =>
        OverCorruptedAmountText.Text = string.Create(CultureInfo.InvariantCulture, $"{currentOverCorruption}/{maxOverCorruption}");

    private void CheckInfinityCorruption(float value)
    {
        infinityCorruption = value == CorruptedAnimalCorruptionStats.INFINITY_CORRUPTION_VALUE;
        if (infinityCorruption) (CorruptionAmountText.Text, GaugeFill.FillAmount) = (Endless, 1);
    }

    private void Toggle(Image bar, Label text, bool hide)
    {
        bar.Color = hide ? Color.Black : Color.White;
        // Showing a gauge restores only its colour; its length and number wait for the next
        // update.
        if (!hide) return;
        // A refill still running would overwrite the full bar set below.
        StopRefill(bar);
        (bar.FillAmount, text.Text) = (1, Hidden);
    }

    private void FillAnimation(Image bar, float current, float max)
    {
        if (Object.IsActive) Refill(bar, FillDuration, current / max, null);
    }

    private void Refill(Image bar, float duration, float target, Action<float>? count)
    {
        StopRefill(bar);
        // Read after the old routine has stopped, so the bar moves on from where it stands without
        // a jump.
        var start = bar.FillAmount;
        refills[bar] = Run(RoutineUtility.CurveRoutine(duration, FillCurve, (_, way) =>
        {
            // The count receives the curve's value unclamped, while the bar's own way is kept
            // between 0 and 1.
            count?.Invoke(way);
            bar.FillAmount = float.Lerp(start, target, Math.Clamp(way, 0, 1));
        }));
    }

    /// <summary>A longer one would outlive its successor and leave the bar at an old value.</summary>
    private void StopRefill(Image bar) => refills.GetValueOrDefault(bar)?.Stop();
}
