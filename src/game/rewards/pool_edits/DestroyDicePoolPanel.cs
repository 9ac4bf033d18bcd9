/*
 * Takes a set number of dice out of the run's pool, with a question before each. Begin shows the
 * pool and sets the count, and each OnDiceConfirm removes one die and lowers it. While some are
 * left, the pool is shown anew and the question's canvas is kept. After the last, the panel hides,
 * reports the change and then goes on as its opener requires: the recycler event pays out, a shop
 * stays, and any other reward ends.
 */
namespace Ondrel;

/// <summary>Asks for dice to destroy, one after the other.</summary>
public sealed class DestroyDicePoolPanel : DestroyDuplicateForgeDicePoolPanel
{
    private const string DestroyDieLocalizationID = "DestroyDie";

    private static readonly Template Confirmation = ConfirmDiceCanvas.NewTemplate("DestroyDieQuestion");
    private static readonly Vector3 EffectPlace = new(0, 0, -10);

    private Label remainingText = null!;
    private bool diceRecyclerEvent;

    public DestroyDicePoolPanel()
    {
        DicePreviewTemplate = DicePreviewChooseDice.Template;
        ConfirmCanvasTemplate = Confirmation;
        ConfirmCanvasBackgroundSprite = Gallery.Shared.Find("shops/glow-destroy");
    }

    /// <summary>The dice still to destroy.</summary>
    public int DiceToDestroyAmount
    {
        get;
        private set
        {
            field = value;
            remainingText.Text = LocalizationManager.Instance.Format("DiceLeftToDestroy", value);
            // The label comes on only above 1, but once on it stays for the last die: 3, 2 and 1
            // are shown and 0 hides it, while a count that starts at 1 is not shown.
            remainingText.Object.SetActive(value > 1 || value == 1 && remainingText.Object.IsSwitchedOn);
        }
    }

    protected override PlayerDiceInventoryDataEvent OnShowChannel => Channels.OnShowDestroyDiceOnPoolCanvas;

    protected override VoidEvent OnHideChannel => Channels.OnHideDestroyDiceOnPoolCanvas;

    public void OnDestroyDiceReward(int amount) => Begin(amount, WayOut.Skip);

    /// <summary>The dice are traded for something, so starter dice won't do.</summary>
    public void OnDiceRecyclerEvent(int amount)
    {
        // Set before Begin, which reads it to leave the starter dice out.
        diceRecyclerEvent = true;
        Begin(amount, ElderDicesmithEventAction.Pressed is { CannotBeSkipped: true } ? WayOut.None : WayOut.Skip);
    }

    public void OnDiceConfirm(Dice die)
    {
        // The duplicating panel listens to the same channel, so only the panel that is open may
        // act.
        if (!IsOpened)
            return;
        SFXHandler.Instance.PlaySFX(AssetsReference.Asset<SoundEvent>("DieBreaks"));
        VFXHandler.Instance.SpawnVFX(AssetsReference.Asset<VisualEffect>("PoolDieDestroyed").Template, EffectPlace);
        PlayerAllDice.DecreaseDiceAmount(die, 1, updateDicePoolText: true);
        PlayerData.Instance.DiceDestroyedAmount++;
        DiceToDestroyAmount--;
        if (DiceToDestroyAmount > 0)
        {
            // Raised while ConfirmDiceCanvas is still in its ConfirmButton, which reads the flag
            // right after this event.
            Channels.OnDontStoreConfirmCanvas.Raise();
            // What is half done can still be skipped, but no longer be taken back.
            ShowDestroyable(WayOut == WayOut.Skip ? WayOut.Skip : WayOut.None);
            return;
        }
        OnHideChannel.Raise();
        // Kept aside and cleared before ReportChange, whose callback may open this panel again for
        // something else.
        var wasRecycler = diceRecyclerEvent;
        diceRecyclerEvent = false;
        ReportChange();
        if (wasRecycler)
            ElderDicesmithEventAction.Pressed?.DiceDestroyedGainReward();
        else if (!Map.IsShopSetup)
            EndReward();
    }

    public override void BackPanel()
    {
        // Also switches the label off, so that a later count of 1 doesn't find it on.
        DiceToDestroyAmount = 0;
        diceRecyclerEvent = false;
        base.BackPanel();
    }

    protected override string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) =>
        LocalizationManager.Instance.GetLocalizedString(DestroyDieLocalizationID);

    protected override void Wake()
    {
        base.Wake();
        remainingText = Screen.Around(1560, 216, 560, 56).Value(size: TextSizes.Button).Bold().Gold().Right();
        remainingText.Object.SetActive(false);
        Object
            .When(Channels.OnDestroyDiceReward, OnDestroyDiceReward)
            .When(Channels.OnDiceChosen, _ => OnDiceChosen())
            .When(Channels.OnDiceConfirm, OnDiceConfirm)
            .When(Channels.OnCancelDestroyAndDuplicateButtonPressed, OnConfirmationCancelled);
    }

    private void Begin(int amount, WayOut wayOut)
    {
        ShowDestroyable(wayOut);
        DiceToDestroyAmount = amount;
    }

    /// <summary>
    /// Without a tier to leave out, null differs from each die's tier and the whole pool is shown.
    /// ShowPool copies the pool anew, so a die just destroyed is gone from the list.
    /// </summary>
    private void ShowDestroyable(WayOut wayOut) => ShowPool(wayOut, without: diceRecyclerEvent ? DiceTier.StarterDieTier : null);
}
