/*
 * Builds the panels for the dice pool, for searching dice in it and for the hearts, then the two
 * dice previews. A panel opens when its showing channel is raised, so a button needs no reference
 * to it. Going back from the pool or the hearts raises the hiding channel and does not close the
 * panel directly, so other listeners hear of it too.
 */
namespace Ondrel.Scenes;

/// <summary>The panels in which the player looks at dice and hearts, and the channels that open and close them.</summary>
public static class DicePanels
{
    private static DiceChannels Channels => DiceChannels.Current;

    public static void Add(InputManager input)
    {
        AddPool();
        AddSearch();
        AddHearts();
        BattleReferences.Instance.PrecisionPanel = DicePreviewPrecisionActionCanvas.Add();
        // The preview's object carries this listener, but the call goes to the input's right-click
        // handler, which so learns that the preview is hidden.
        DicePreviewCanvas.Add().Object.When(Channels.OnHideDicePreview, input.OnMouseRightClickPreviewDice.OnHideDicePreview);
    }

    private static void AddPool()
    {
        var panel = OverlayPanel.Add<DicePoolPanel>("DicePool", Layers.DicePool);
        panel
            .Object.When(Channels.OnShowPoolCanvas, panel.OnShowPoolCanvas)
            .When(Channels.OnHideAllDicePanel, panel.OnHideAllDicePanel)
            .When(panel.OnBack, Channels.OnHideAllDicePanel.Raise);
    }

    private static void AddSearch()
    {
        // The same class as the pool, on channels of its own. Going back and the cancel button are
        // switched off, so OnBack is not wired and the two hiding channels close it.
        var panel = OverlayPanel.Add<DicePoolPanel>("SearchDice", Layers.DicePool, setUp: static panel =>
        {
            panel.DicePreviewSearchDiceAction = true;
            panel.CanGoBack = false;
            panel.CheckForCancelButtonUp = false;
            panel.DicePreviewTemplate = DicePreviewSearchDice.Template;
        });
        panel.UnhideButton = panel.Object.NewButton("BackToDice", 0, 400, 360);
        panel.UnhideButton.Object.Localize().Add<UnhideButtonToSearchDicePanel>();
        panel
            .Object.When(Channels.OnShowChooseDiceOnPoolCanvas, panel.OnShowPoolCanvas)
            .When(Channels.OnHideSearchDiceOnPoolCanvas, panel.OnHideAllDicePanel)
            .When(Channels.OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction, panel.OnHideAllDicePanelWithoutAfterFadeAction);
    }

    private static void AddHearts()
    {
        var panel = OverlayPanel.Add<HeartPreviewPanel>("HeartsPreview", Layers.DicePool);
        panel
            .Object.When(Channels.OnShowHeartsPreview, panel.OnShowHeartsPreview)
            .When(Channels.OnHideHeartsPreview, panel.OnHideHeartsPreview)
            .When(panel.OnBack, Channels.OnHideHeartsPreview.Raise);
    }
}
