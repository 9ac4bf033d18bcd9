/*
 * Keeps the count of turns that one sentinel has been broken and shows the rest as a number and a
 * ring. CheckSentinelBrokenTurnsCounter advances the count and ResetSentinelBrokenTurnsCounter
 * returns it to 0; both redraw through UpdateRepairTimeCounter. The counter starts transparent and
 * is faded in by ShowSentinelAutoRepairHUD, which the break of a sentinel calls as its last step.
 */
namespace Ondrel;

/// <summary>Counts the turns until a broken sentinel repairs itself.</summary>
public sealed class SentinelAutoRepairHUD : MouseOverButtons
{
    private const float DelayToShowSentinelAutoRepairHUD = .3f,
        FillAmountDuration = .4f;

    private int sentinelBrokenTurnsCounter;
    /// <summary>
    /// Once set it stays set, as nothing in this class clears it, and every later request to show
    /// the counter is ignored.
    /// </summary>
    private bool playerCompletelyCorrupted;

    public int RepairTimerTurns { get; set; } = 3;

    /// <summary>Seconds from the last count to the repair.</summary>
    public float DelayToRepairSentinel { get; set; } = .4f;

    /// <summary>Seconds for which the start of a turn waits for the repair.</summary>
    public float CompanionRepairedAutomaticallyDelayForStartPlayerTurnState { get; set; } = .7f;

    public Image SentinelAutoRepairFilling { get; set; } = null!;

    public Label AutoRepairCounter { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public int TurnsLeft => RepairTimerTurns - sentinelBrokenTurnsCounter;

    public void Initialize(bool playerCompletelyCorrupted)
    {
        if (playerCompletelyCorrupted)
        {
            OnPlayerCompletelyCorruptedAnimation();
            return;
        }
        SentinelAutoRepairFilling.FillAmount = 0;
        FadeCanvasGroup.CanvasGroup.Alpha = 0;
        FadeCanvasGroup.CanvasGroup.BlocksPointer = false;
    }

    public void ShowSentinelAutoRepairHUD()
    {
        // Both conditions are checked at the call, not again when the delay has passed.
        if (!RunModifiersManager.Instance.MalfunctioningSentinelsRunModifierActive && !playerCompletelyCorrupted)
            this.Invoke(DelayToShowSentinelAutoRepairHUD, () => FadeCanvasGroup.Fade(toggle: true));
    }

    /// <summary>Counts one turn. True when it was the last.</summary>
    public bool CheckSentinelBrokenTurnsCounter()
    {
        sentinelBrokenTurnsCounter++;
        UpdateRepairTimeCounter();
        // True only on the exact turn: with 3 turns the third call answers true, while a fourth
        // without a reset gives -1 and false. The count must be reset before the next break.
        return TurnsLeft == 0;
    }

    public void ResetSentinelBrokenTurnsCounter()
    {
        sentinelBrokenTurnsCounter = 0;
        UpdateRepairTimeCounter();
    }

    public void OnPlayerCompletelyCorruptedAnimation()
    {
        playerCompletelyCorrupted = true;
        Object.SetActive(false);
    }

    protected override void InitializeActionDescriptionPanel() =>
        ActionDescriptionPanel!.InitializeButtonDescription(ButtonDescriptionData!, TurnsLeft);

    private void UpdateRepairTimeCounter()
    {
        var ring = SentinelAutoRepairFilling;
        // The cast keeps the fraction, so 1 of 3 turns gives .33 where integers would give 0.
        // RepairTimerTurns must not be 0.
        var passed = (float)sentinelBrokenTurnsCounter / RepairTimerTurns;
        AutoRepairCounter.Text = $"{TurnsLeft}";
        // Stops a fill that is still running, so the new one starts from what the ring shows now
        // and has no rival.
        World.Tweens.Kill(ring);
        World.Tweens.To(ring, () => ring.FillAmount, fill => ring.FillAmount = fill, passed, FillAmountDuration).Eased(Ease.OutQuad);
    }
}
