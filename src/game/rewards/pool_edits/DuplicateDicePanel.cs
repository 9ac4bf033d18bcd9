/*
 * Gathers requests for copies into a counter, and fulfils them all with one picked die. The first
 * request opens the pool and later ones only raise the count. On a confirm the panel hides, the
 * copies fly into the pool, the counter is cleared and the change is reported. The reward then
 * ends after the flight, or at once if animations are off; in a shop or an event it isn't ended
 * here.
 */
namespace Ondrel;

/// <summary>Asks for a die, and lets copies of it fly into the pool.</summary>
public sealed class DuplicateDicePanel : DestroyDuplicateForgeDicePoolPanel
{
    private const string DuplicateDieLocalizationID = "DuplicateDie";
    private const float SecondsAfterFlight = .5f;

    private static readonly Template Confirmation = ConfirmDiceCanvas.NewTemplate("DuplicateDieQuestion");

    /// <summary>
    /// Zero means that nothing is asked for yet, which is how the next request knows to open the
    /// panel.
    /// </summary>
    private int counter;
    private bool canDuplicateEpic;

    public DuplicateDicePanel()
    {
        DicePreviewTemplate = DicePreviewChooseDice.Template;
        ConfirmCanvasTemplate = Confirmation;
        ConfirmCanvasBackgroundSprite = Gallery.Shared.Find("shops/glow-duplicate");
    }

    protected override PlayerDiceInventoryDataEvent OnShowChannel => Channels.OnShowDuplicateDiceOnPoolCanvas;

    protected override VoidEvent OnHideChannel => Channels.OnHideDuplicateDiceOnPoolCanvas;

    /// <summary>What can be copied of the run's pool.</summary>
    public static List<Dice> FindDice(bool withEpic)
    {
        var dice = PlayerAllDice.GetAllDices().FindAll(die => withEpic || die.DiceTier != DiceTier.EpicDiceTier);
        // The modifier is given this very list before it is returned, so what it changes in it
        // shows in the panel.
        RunModifiersManager.Instance.CursedForgingRunModifierAction.Call(dice);
        return dice;
    }

    /// <summary>Each call adds a copy; only the first opens the panel.</summary>
    public void OnDuplicateDiceReward()
    {
        if (counter == 0)
            ShowPool(WayOut.Skip);
        // Three requests in a row open the panel once and leave 3 here, so the one die picked
        // comes three times.
        counter++;
    }

    public void OnDuplicateAnyDiceReward()
    {
        // Set before the panel opens, because the list of dice is built with it during ShowPool.
        canDuplicateEpic = true;
        OnDuplicateDiceReward();
    }

    public void OnDiceConfirm(Dice die)
    {
        if (!IsOpened)
            return;
        if (Map.IsEventSetup)
            Channels.OnUpdateUpdateEventDescriptionAndButtonsNotInstantly.Raise();
        OnHideChannel.Raise();
        // Made before Forget sets the counter to zero. Each entry is the same die, not a new one.
        List<Dice> copies = [.. Enumerable.Repeat(die, counter)];
        PlayerData.Instance.DiceDuplicatedAmount += counter;
        // Decided once: the setting may be changed while the dice fly, and the reward must end exactly once.
        var endsReward = !Map.IsShopSetup && !Map.IsEventSetup;
        var waitsForFlight = !GameplayHandler.Instance.DisableRewardsAnimation;
        // With a flight to wait for, the end of the reward is left to the animation, half a second
        // after it. Otherwise this is null, and the last lines of the method end the reward if it
        // is theirs to end.
        Action? afterFlight =
            endsReward && waitsForFlight ? () => InvokeAlternatives.InvokeNowOrLater(SecondsAfterFlight, EndReward) : null;
        // Run by the host and not by this panel, which goes back to the pool of objects once it
        // has faded out.
        RoutineHost.Instance.Run(GainDiceAnimation.Instance.GetRewards(copies, PlayerAllDice, endAction: afterFlight));
        // Cleared before the report, so a request made by its callback counts from zero and opens
        // the panel again.
        Forget();
        ReportChange();
        if (endsReward && !waitsForFlight)
            EndReward();
    }

    public override void BackPanel()
    {
        // Copies that were given up must not be added to the next reward.
        Forget();
        base.BackPanel();
    }

    /// <summary>
    /// Goes by the run's pool and the epic flag; the inventory passed in is not used.
    /// </summary>
    protected override List<Dice> GetDiceToShowOnPoolCanvas(PlayerDiceInventoryData inventory) => FindDice(canDuplicateEpic);

    protected override string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) =>
        LocalizationManager.Instance.GetLocalizedString(DuplicateDieLocalizationID);

    protected override void Wake()
    {
        base.Wake();
        // The upper bar is hidden for this panel, and its buttons must not answer unseen.
        var overBar = Screen.At(0, 0, 1920, 180).Object;
        overBar.Add<Canvas>(Layers.OverHud.ApplyTo);
        overBar.Add<HitRect>();
        Object
            .When(Channels.OnDuplicateDiceReward, OnDuplicateDiceReward)
            .When(Channels.OnDuplicateAnyDiceReward, OnDuplicateAnyDiceReward)
            .When(Channels.OnDiceChosen, _ => OnDiceChosen())
            .When(Channels.OnDiceConfirm, OnDiceConfirm)
            .When(Channels.OnCancelDestroyAndDuplicateButtonPressed, OnConfirmationCancelled);
    }

    protected override void Start()
    {
        // The menus go once the panel is fully there and return as soon as it starts to leave.
        // Where no menu manager exists, nothing happens.
        Screen.Fade.OnFadeInEnd.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.DisableAllGameplayMenus(withDice: false));
        Screen.Fade.OnFadeOutStarted.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.EnableAllGameplayMenus(withDice: false));
    }

    private void Forget()
    {
        counter = 0;
        canDuplicateEpic = false;
    }
}
