/*
 * Runs the forging of one face, from the offer to the way on. ForgeDiceReward leaves itself in
 * PoolEditReferences and raises OnForgeDiceReward, upon which the panel shows the pool with the
 * new face beside the title. A picked pair comes in through OnDiceFaceToForgeChosen and again
 * through OnDiceFaceToForgeConfirm, which swaps the dice and closes the panel after a delay;
 * OnCancelForge calls the pick off instead. Forging and skipping both leave through GoOn.
 */
namespace Ondrel;

/// <summary>Asks for the face that a new one is to replace. The die that has it makes room for a forged copy.</summary>
public sealed class ForgeDicePanel : DestroyDuplicateForgeDicePoolPanel
{
    /// <summary>The player sees the new face on its die for that long.</summary>
    public const float DelayToHideDicePanel = 1;

    /// <summary>
    /// Gives the cards DiceFaceInstance2DForge views, on which the cast in
    /// GetJoystickConfirmButtonDicePreviewAction relies.
    /// </summary>
    private static readonly Template Card = DicePreview.NewTemplate<DicePreview>("ForgeDicePreview", static card =>
        card.DiceFaceInstance2DTemplate = DiceFaceInstance2DForge.Template
    );

    private DiceFaceInstance2D diceFaceInstance2DTitle = null!;

    public ForgeDicePanel()
    {
        DicePreviewTemplate = Card;
        ConfirmCanvasTemplate = ConfirmForgeDiceCanvas.Template;
        DontDisableAllDicePanelJoystickInputAfterConfirmButton = true;
    }

    /// <summary>The new face is on its die, and the panel is about to close.</summary>
    public bool IsForged { get; private set; }

    protected override PlayerDiceInventoryDataEvent OnShowChannel => Channels.OnShowForgeDiceOnPoolCanvas;

    protected override VoidEvent OnHideChannel => Channels.OnHideForgeDiceOnPoolCanvas;

    private static AchievementData DicesmithingTimeAchievementData => AssetsReference.Asset<AchievementData>();

    public void OnForgeDiceReward()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        // The face is read from the shared reference, so the reward must be stored there before
        // the channel is raised.
        diceFaceInstance2DTitle.Initialize(
            dice: null,
            PoolEditReferences.Instance.ForgeDiceReward!.DiceFace,
            CompendiumItemState.Discovered
        );
        // The same panel can serve several rewards, so the value left by an earlier forging has to
        // go.
        IsForged = false;
        ShowPool(WayOut.Skip);
    }

    public void OnDiceFaceToForgeConfirm(List<Dice> pair)
    {
        IsForged = true;
        // The dice change at once but the panel stays for DelayToHideDicePanel, and a second
        // confirm in that time would swap another die.
        Screen.Fade.CanvasGroup.Interactable = false;
        DicesmithingTimeAchievementData.Unlock();
        // One die goes out and one comes in, so the pool keeps its size.
        PlayerAllDice.DecreaseDiceAmount(pair[0], 1, updateDicePoolText: true);
        PlayerAllDice.IncreaseDiceAmount(pair[1], 1, insertAsFirst: true, updateDicePoolText: true);
        InvokeAlternatives.InvokeNowOrLater(DelayToHideDicePanel, () =>
        {
            OnHideChannel.Raise();
            GoOn();
        });
        PlayerData.Instance.DiceFacesForgedAmount++;
        ReportChange();
    }

    public override void SkipPanel()
    {
        BackPanel();
        GoOn();
    }

    protected override string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) =>
        LocalizationManager.Instance.GetLocalizedString("ForgeDicePoolTitle");

    /// <summary>
    /// Confirming on a card picks nothing yet: it hands the navigation to the faces of that card,
    /// and only a confirm on a face makes the choice.
    /// </summary>
    protected override Action<DicePreview> GetJoystickConfirmButtonAction() =>
        card =>
        {
            var input = InputManager.Instance;
            input.Navigation<AllDicePanelJoystickInput>().SetDicePreviewOnTrue();
            input.Navigation<DicePreviewJoystickInput>().Initialize(card, diceReward: false, GetJoystickConfirmButtonDicePreviewAction());
        };

    protected override Func<DiceFaceInstance2D, bool> GetJoystickConfirmButtonDicePreviewAction() =>
        static view =>
        {
            var face = (DiceFaceInstance2DForge)view;
            // A face that can't be forged over is refused before the click, and the list's input
            // stays on for another try.
            if (face.DiceFaceInstanceIsNonForgeableFace())
                return false;
            face.Button.Click();
            InputManager.Instance.Navigation<AllDicePanelJoystickInput>().DisableUpdate();
            return true;
        };

    protected override void Wake()
    {
        base.Wake();
        // The first object in the menus' list is switched off only once the fade has covered it,
        // and is back before the fade lifts. Without menus, or with an empty list, nothing is
        // hooked up.
        if (MenuManagerCanvasGroup.InstanceOrNull is { CanvasListSceneObject: [var shop, ..] } menus)
        {
            Screen.Fade.OnFadeInEnd.Add(() => menus.DisableSceneObjectReference(shop));
            Screen.Fade.OnFadeOutStarted.Add(() => menus.EnableSceneObjectReference(shop));
        }
        var besideTitle = new Box(Title.Object.Parent!).Area().Sized(width: DiceFaceInstance2D.Size).Object;
        besideTitle.SiblingIndex = Title.Object.SiblingIndex + 1;
        diceFaceInstance2DTitle = DiceFaceInstance2D.Template.Create(besideTitle).Get<DiceFaceInstance2D>()!;
        Object
            .When(Channels.OnForgeDiceReward, OnForgeDiceReward)
            .When(Channels.OnDiceFaceToForgeChosen, _ => OnDiceChosen())
            .When(Channels.OnDiceFaceToForgeConfirm, OnDiceFaceToForgeConfirm)
            .When(Channels.OnCancelForge, OnConfirmationCancelled);
    }

    /// <summary>
    /// With only IsShopSetup true, neither step runs and the shop goes on. An event gets both the
    /// quick way to the map and EndReward; elsewhere EndReward runs alone.
    /// </summary>
    private static void GoOn()
    {
        if (Map.IsEventSetup)
            GameStateManager.Instance.EndOfBattleState.GoToMapRoutineWithoutDelays = true;
        if (!Map.IsShopSetup)
            EndReward();
    }
}
