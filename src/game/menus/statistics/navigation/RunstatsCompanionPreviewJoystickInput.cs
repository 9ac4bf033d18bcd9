/*
 * Handles input while a sentinel's card lies over the run's page. Initialize must come first, as
 * the card and the prompts are read from the canvas that it stores; it also takes the focus. Step
 * then acts on one button at a time until Disable hands RunstatsJoystickInput the place of the
 * sentinel shown last. Inspection is a mode of its own: while it is on, Step passes input to it
 * alone, and TakeFocus restores the card's prompts when it ends.
 */
namespace Ondrel;

/// <summary>
/// Leads keys or a pad on the card of a sentinel that was opened from a list. The shoulder buttons turn to the list's other
/// sentinels, or to other levels while this one is looked at closely.
/// </summary>
public sealed class RunstatsCompanionPreviewJoystickInput : BaseJoystickInput
{
    private RunStatsCompanionPreviewCanvas runStatsCompanionPreviewCanvas = null!;

    private static ShopRewardCompanionPreviewJoystickInput Inspection => ShopRewardCompanionPreviewJoystickInput.Instance;

    private CompanionRewardInstance Card => runStatsCompanionPreviewCanvas.CompanionReward;

    private DicePanelShopRewardsJoystickKeyboardGlyphPanel Prompts => runStatsCompanionPreviewCanvas.Prompts;

    private bool ShowingCompanion => Card.ShowingCompanion;

    public override ZoomableInstance GetCurrentZoomableInstance() => Card.Zoom;

    public void Initialize(RunStatsCompanionPreviewCanvas runStatsCompanionPreviewCanvas)
    {
        this.runStatsCompanionPreviewCanvas = runStatsCompanionPreviewCanvas;
        runStatsCompanionPreviewCanvas.Object.Get<Screen>()!.LendsFocus = true;
        Enabled = true;
        TakeFocus();
    }

    public void Disable()
    {
        if (!Enabled)
            return;
        // Cleared before the canvas is told to hide, because OnHideCompanionPreview calls Disable
        // in turn; that second call ends at the check above. The canvas guards itself in the same
        // way when it is hidden first.
        Enabled = false;
        if (Inspection.DicePreviewOrSentinelEffectsOn)
            CloseInspection();
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        Prompts.OnFadeCanvasGroup(toggle: false);
        runStatsCompanionPreviewCanvas.OnToggleRunStatsCompanionPreviewInstanceJoystickGlyphs(value: false);
        runStatsCompanionPreviewCanvas.Object.Get<Screen>()!.LendsFocus = false;
        if (runStatsCompanionPreviewCanvas.CurrentSentinelItem is { } item)
            InputManager.Navigation<RunstatsJoystickInput>().SetSelectedElementIndex(item.LineIndex, item.ElementIndex);
        runStatsCompanionPreviewCanvas.OnHideCompanionPreview();
    }

    protected override void Step()
    {
        if (!IsLeading)
            return;
        if (Inspection.DicePreviewOrSentinelEffectsOn)
        {
            // This call may end the inspection, so the mode is checked again after it, and the
            // card takes the focus back in the same step.
            Inspection.DetailButtonInput(Card.Zoom, ShowingCompanion, compendium: true);
            if (!Inspection.DicePreviewOrSentinelEffectsOn)
                TakeFocus();
        }
        else if (InputManager.GetPlayButtonUp())
            runStatsCompanionPreviewCanvas.SwitchBetweenDiceCompanionButton.PressButton();
        else if (InputManager.GetLeftShoulderButtonUp())
            TurnPage(runStatsCompanionPreviewCanvas.OnPreviousButtonFakeClick);
        else if (InputManager.GetRightShoulderButtonUp())
            TurnPage(runStatsCompanionPreviewCanvas.OnNextButtonFakeClick);
        else if (InputManager.GetInspectButtonUp())
            Inspect();
        else if (InputManager.GetCancelButtonUp() || InputManager.GetStartButtonUp())
            Disable();
    }

    private void TakeFocus()
    {
        runStatsCompanionPreviewCanvas.OnToggleRunStatsCompanionPreviewInstanceJoystickGlyphs(value: true);
        Prompts.ShowCanvasGroupAndPopulateGlyphPanelWithSelectInputStrings();
        // The shoulder buttons still turn the cards, not the tabs below.
        PromptChannels.Current.OnToggleRingOrbitMenuCompendiumGlyphs.Raise(item: false);
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
    }

    private void TurnPage(Action turn)
    {
        // One card serves all sentinels of the list, so the focus is set on it anew once the turn
        // is done.
        turn();
        InputManager.MoveToNextZoomableInstance(Card.Zoom);
    }

    private void Inspect()
    {
        // The card gives up its hover and arrow glyphs before the inspection starts; TakeFocus
        // brings both back once it ends.
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        runStatsCompanionPreviewCanvas.OnToggleRunStatsCompanionPreviewInstanceJoystickGlyphs(value: false);
        Prompts.OnToggleInspectModeShopReward(value: true);
        Inspection.OnDetailButtonUp(Card.Zoom, ShowingCompanion, compendium: true);
    }

    private void CloseInspection() => Inspection.DisableInspect(compendium: true, Card);
}
