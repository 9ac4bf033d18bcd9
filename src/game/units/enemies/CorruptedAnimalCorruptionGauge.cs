/*
 * Draws an enemy's two bars and finds the moment for its extra attack.
 * CorruptedAnimalCorruptionStats owns the numbers and calls in after changing them; the gauge
 * reads them back from there. UpdateCorruptionGauge redraws both bars and, when the second meter
 * is full, calls StrikeOutOfTurn. OverCorrupted is the latch that keeps this to one strike: it is
 * cleared by Initialize or by an update that finds the meter at zero. Each bar can be hidden on
 * its own, and redraws then pass it by. The stats, images and labels have to be assigned before
 * Initialize.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>
/// The two bars below an enemy: what is left to purify, and how near it is to striking out of turn. Every look at them
/// finds out whether the second has just run full.
/// </summary>
public sealed class CorruptedAnimalCorruptionGauge : Component
{
    private const string Hidden = "? ? ?",
        Endless = "∞";

    /// <summary>What the pointer hits: both bars with the action at their end, or the upper one alone.</summary>
    public static readonly Rect BothBars = new(-130, -54, 263, 72),
        UpperBar = new(-130, -18, 216, 36);

    private static readonly Curve FillCurve = new(new(0, 0, 0, 2.4f), new(1, 1, 0, 0));

    private bool hideCorruption,
        hideOverCorruption;

    /// <summary>The number tells what has been purified so far, and the bar empties from the left.</summary>
    public bool PurifyIncreasing { get; set; }

    public CorruptedAnimalOverCorruption CorruptedAnimalOverCorruption { get; set; } = null!;

    public CorruptedAnimalCorruptionStats CorruptionStats { get; set; } = null!;

    public Image GaugeFill { get; set; } = null!;

    public Label CorruptionAmountText { get; set; } = null!;

    public Image OverCorruptedGaugeFill { get; set; } = null!;

    public Label OverCorruptedAmountText { get; set; } = null!;

    /// <summary>The extra attack is on its way, or has just been made.</summary>
    public bool OverCorrupted { get; private set; }

    /// <summary>
    /// Built at first use, because the image is assigned only after the component has been
    /// constructed.
    /// </summary>
    private BarFill Corruption => field ??= new(GaugeFill, FillCurve);

    private BarFill OverCorruption => field ??= new(OverCorruptedGaugeFill, FillCurve);

    /// <summary>
    /// The gauge's own copy of the endless state, set by Initialize and
    /// ModifyMaxCorruptionAnimatedFill; SetInfinityCorruption on the stats doesn't reach it.
    /// Setting it also picks the description shown under the pointer, where endless goes before a
    /// corruption source.
    /// </summary>
    private bool IsEndless
    {
        get;
        set
        {
            field = value;
            Object.Get<MouseOverButtons>()!.ButtonDescriptionData = World.Assets.Find<ButtonDescriptionData>(
                value ? "EndlessEnemyGauge"
                : BattleCorruptedAnimals.Current.IsCorruptionSourceBattle() ? "LedEnemyGauge"
                : "EnemyGauge"
            );
        }
    }

    /// <summary>
    /// Corruption can lie below zero after a strong purifying; a defeated enemy shows 0 rather
    /// than, say, -2.
    /// </summary>
    private float ShownCorruption => CorruptionStats.IsDefeated() ? 0 : CorruptionStats.CurrentCorruption;

    /// <summary>
    /// The maximum can be lowered beneath the current value: 7 with a maximum of 5 is shown as 5
    /// and counts as full.
    /// </summary>
    private float ShownOverCorruption => Math.Min(CorruptionStats.CurrentOverCorruption, CorruptionStats.MaxOverCorruption);

    public void Initialize(bool startBattleInitialize)
    {
        OverCorrupted = false;
        // Has to come before the toggles below, since they write the number, which depends on it.
        IsEndless = CorruptionStats.InfinityCorruption;
        GaugeFill.Transform.SetLocalScaleX(PurifyIncreasing ? -1 : 1);
        Object.SetActive(true);
        if (startBattleInitialize)
        {
            // Only a battle's start puts the bars straight to full and empty; a later call lets
            // them glide from where they stand.
            Corruption.Set(1);
            OverCorruption.Set(0);
        }
        ToggleHideCorruption(false);
        ToggleHideOverCorruption(false);
    }

    /// <summary>Shows what the enemy's corruption is now.</summary>
    public void UpdateCorruptionGauge()
    {
        var over = ShownOverCorruption;
        Debug.Log($"currentCorruption: {ShownCorruption}");
        Debug.Log($"currentOverCorruption: {over}");
        // An empty meter opens the latch, so that the next filling can cause a strike again.
        if (over == 0)
        {
            Debug.Log("currentOverCorruption == 0 -> TRUE");
            OverCorrupted = false;
        }
        ShowCorruption();
        Debug.Log($"OVERCORRUPTION: currentOverCorruption {over}, overCorrupted {OverCorrupted}");
        if (!CorruptionStats.IsDefeated())
        {
            Debug.Log("OVERCORRUPTION: !corruptionStats.IsDefeated() -> TRUE");
            // Comparing floats exactly works here because a full meter yields the maximum itself
            // through Math.Min. Without the latch, every further update of a full meter would
            // start another strike.
            if (over == CorruptionStats.MaxOverCorruption && !OverCorrupted)
                StrikeOutOfTurn();
        }
        ShowOverCorruption();
    }

    public void ToggleHideCorruption(bool hide)
    {
        // The flag is set first, because ShowCorruption reads it: when hiding, it must leave the
        // question marks alone; when showing, it must bring back bar and number.
        hideCorruption = hide;
        Toggle(GaugeFill, Corruption, CorruptionAmountText, hide);
        ShowCorruption();
    }

    public void ToggleHideOverCorruption(bool hide)
    {
        hideOverCorruption = hide;
        Toggle(OverCorruptedGaugeFill, OverCorruption, OverCorruptedAmountText, hide);
        ShowOverCorruption();
    }

    public void ModifyMaxOverCorruption()
    {
        // Only shakes; the stats call UpdateCorruptionGauge afterwards to bring the new maximum
        // onto the bar.
        CorruptedAnimalOverCorruption.ShakeOverCorruptionAction();
        CorruptedAnimalOverCorruption.ShakeOverCorruptionGauge();
    }

    /// <summary>The number counts up to the new value while the bar refills.</summary>
    public void ModifyMaxCorruptionAnimatedFill(float extraFillDuration, bool changingToInfinityCorruption)
    {
        // The stats must hold the new maximum already: the bar turns endless only if the caller
        // asks for it and that maximum is 999.
        IsEndless =
            changingToInfinityCorruption && CorruptionStats.MaxCorruption == CorruptedAnimalCorruptionStats.INFINITY_CORRUPTION_VALUE;
        var duration = BarFill.Duration + extraFillDuration;
        RoutineUtility.ShakeRoutine(this, Transform, duration, 5);
        if (CorruptionStats.SpriteControl.AnimationSkeletonTransform is { } body)
            RoutineUtility.ShakeRoutine(this, body, duration, .2f);
        if (!hideCorruption)
            Corruption.GlideTo(CorruptionStats.GetCorruptionPercentage, duration, way =>
                UpdateCorruptionText(MathF.Round(CorruptionStats.CurrentCorruption * way))
            );
    }

    public void ModifyMaxOverCorruptionAnimatedFill(float extraFillDuration)
    {
        if (!hideOverCorruption)
            OverCorruption.GlideTo(CorruptionStats.GetOverCorruptionPercentage(), BarFill.Duration + extraFillDuration, way =>
                UpdateOverCorruptionText(MathF.Round(CorruptionStats.CurrentOverCorruption * way))
            );
    }

    private void StrikeOutOfTurn()
    {
        Debug.Log("currentOverCorruption == maxOverCorruption && !overCorrupted -> TRUE");
        // Set before the calls that follow, so that an update they might cause finds the latch
        // closed. It opens again once the stats empty the meter at the end of the actions queue.
        OverCorrupted = true;
        CorruptedAnimalOverCorruption.StrikeLater();
        MiscOmensHandler.Instance.OnEnemyOverCorruptedOmenActions.Call(CorruptionStats.Object);
    }

    private void ShowCorruption()
    {
        if (hideCorruption)
            return;
        // An endless enemy keeps a full bar, whatever its corruption; otherwise 30 of 40 fills
        // .75.
        Corruption.GlideTo(IsEndless ? 1 : ShownCorruption / CorruptionStats.MaxCorruption);
        UpdateCorruptionText(ShownCorruption);
    }

    private void ShowOverCorruption()
    {
        if (hideOverCorruption)
            return;
        OverCorruption.GlideTo(ShownOverCorruption / CorruptionStats.MaxOverCorruption);
        UpdateOverCorruptionText(ShownOverCorruption);
    }

    /// <summary>
    /// With 30 of 40 left the text is "30 / 40", or "10 / 40" if PurifyIncreasing is set.
    /// </summary>
    private void UpdateCorruptionText(float currentCorruption) =>
        CorruptionAmountText.Text = IsEndless
            ? Endless
            : string.Create(
                CultureInfo.InvariantCulture,
                $"{(PurifyIncreasing ? CorruptionStats.MaxCorruption - currentCorruption : currentCorruption)} / {CorruptionStats.MaxCorruption}"
            );

    private void UpdateOverCorruptionText(float currentOverCorruption) =>
        OverCorruptedAmountText.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"{currentOverCorruption}/{CorruptionStats.MaxOverCorruption}"
        );

    private static void Toggle(Image bar, BarFill filling, Label text, bool hide)
    {
        // A hidden bar is black and full, so its length gives nothing away. When it is shown
        // again, the caller redraws length and number.
        bar.Color = hide ? Color.Black : Color.White;
        if (!hide)
            return;
        filling.Set(1);
        text.Text = Hidden;
    }
}
