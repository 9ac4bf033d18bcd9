/*
 * Runs the picking phase of a sealed pool draft. Create adds the panel and Initialize shows the
 * shared pool of laid-out dice; from then on each pick arrives through the OnSealedPoolDiceChosen
 * channel. The handler moves the die into the player's pool and counts down, then either redraws
 * the cards or closes the panel and hands control back to the game state.
 */
namespace Ondrel;

/// <summary>The player takes dice from the sealed pool, one by one. There is no way out before the last.</summary>
public sealed class SealedPoolDicePoolPanel : DicePoolPanel
{
    public const int DiceToPick = 8;

    private const string DiceRemainingID = "DiceRemaining";

    public SealedPoolDicePoolPanel()
    {
        DicePreviewTemplate = DicePreviewSealedPool.Template;
        CanGoBack = false;
        CheckForCancelButtonUp = false;
        DontDisableAllDicePanelJoystickInputAfterConfirmButton = true;
    }

    /// <summary>
    /// Falls from 8 to 0, and the title shows it, so it has to be lowered before the panel is
    /// redrawn.
    /// </summary>
    public int DiceToPickAmount { get; private set; } = DiceToPick;

    private static PlayerDiceInventoryData SealedPool => DraftDiceRunModifier.PlayerAllDiceTemporary;

    public static SealedPoolDicePoolPanel Create() => Add<SealedPoolDicePoolPanel>("SealedPool", Layers.PoolEdit);

    public void Initialize()
    {
        DicesRewardsListsList.Instance.DiceDiscovered(SealedPool);
        OnShowPoolCanvas(SealedPool);
    }

    public void OnSealedPoolDiceChosen(Dice die)
    {
        PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: true);
        // Taken out before the redraw in AskForNext, or the picked die would still be shown with
        // its old amount.
        SealedPool.DecreaseDiceAmount(die, 1, updateDicePoolText: false);
        DiceToPickAmount--;
        // The first pick leaves 7 and asks again; the eighth leaves 0 and ends the draft.
        if (DiceToPickAmount > 0)
            AskForNext();
        else
            End();
    }

    protected override string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) =>
        LocalizationManager.Instance.Format(DiceRemainingID, DiceToPickAmount);

    protected override Action<DicePreview> GetJoystickConfirmButtonAction() => static card => ((DicePreviewSealedPool)card).DiceChosen();

    /// <summary>
    /// The panel is gone after its fade, so another draft needs a new one from Create, which also
    /// starts the count afresh.
    /// </summary>
    protected override Action AfterFadeAction() => Object.Destroy;

    protected override void Wake()
    {
        base.Wake();
        BackButton.Object.SetActive(false);
        Screen.Back = null;
        Object.When(DiceChannels.Current.OnSealedPoolDiceChosen, OnSealedPoolDiceChosen);
    }

    /// <summary>The player goes on picking on the same page.</summary>
    private void AskForNext()
    {
        // Read before the canvas is shown again, so that the redraw can't change which page is
        // returned to.
        var page = PageCounter;
        OnShowPoolCanvas(SealedPool);
        ShowPage(page);
        if (InputManager.Instance.IsJoystickBeingUsed)
            this.InvokeAfterFrame(DicePanelJoystickKeyboardGlyphPanel.PopulateSelectInspectString);
    }

    private void End()
    {
        var input = InputManager.Instance;
        input.Lead<AllDicePanelJoystickInput>(static lead => lead.DisableAllDicePanelJoystickInput());
        if (input.IsJoystickBeingUsed)
            input.ResetPreviousIndexes();
        OnHideAllDicePanel();
        GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();
    }
}
