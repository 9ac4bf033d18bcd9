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

    /// <summary>In the upper bar, left of the dice.</summary>
    public static void AddHeartIcon(SceneObject managers, PlayerHearts hearts)
    {
        var button = Widgets.NewScreen("HeartIcon", Layers.HudButtons).NewButton("", 616, 508, 116, 46);
        var thing = button.Object;
        thing.NewPicture("icons/heal", -22).Transform.LocalScale = new(.7f);
        var counter = thing.NewLabel("", 22, 0, 44, 46, TextSizes.Button);
        counter.Style = FontStyle.Bold;
        thing.Add<MouseOverButtons>(static hover =>
            hover.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>("HeartsPreviewButton")
        );
        var icon = thing.Add<HeartPreviewIcon>(icon =>
        {
            icon.HeartButton = button;
            icon.HeartCounterText = counter;
        });
        BattleReferences.Instance.HeartPreviewButton.Set(thing.Transform);
        var states = managers.Get<GameStateManager>()!;
        thing
            .When(button.OnClick, Channels.OnShowHeartsPreview.Raise)
            .When(hearts.OnUpdateCurrentHearts, icon.OnUpdateCurrentHearts)
            .When(states.EndOfBattleState.OnStateChangeVoid, icon.OnShowHeartIcon)
            .When(states.DeathState.OnStateChangeVoid, icon.OnShowHeartIcon)
            .When(managers.Get<BattleHandler>()!.OnHideHeartIcon, icon.OnHideHeartIcon);
    }
}
