namespace Ondrel.Scenes;

/// <summary>Small panels that ask before something is thrown away.</summary>
public static class Questions
{
    public static NewGamePanel AddNewGame() => AddGiveUp<NewGamePanel>("NewGame", static panel => panel.OnNewGameButtonYes);

    public static DailyRunNewGamePanel AddDailyRun()
    {
        var panel = AddGiveUp<DailyRunNewGamePanel>("DailyRun", static panel => panel.OnDailyRunNewGameButtonYes);
        panel.Object.Name = "DailyRunQuestion";
        return panel;
    }

    public static MainMenuPanel AddMainMenu(Screen replaces)
    {
        var (panel, yes) = Add<MainMenuPanel>("LeaveBattleQuestion", "Stay", "LeaveBattle", static () =>
            DescribeSavedRun(isQuitting: false)
        );
        panel.Replaces = replaces;
        yes.OnClick.Add(panel.OnMainMenuButtonYes);
        return panel;
    }

    public static QuitPanel AddQuit(Screen? replaces = null)
    {
        var (panel, yes) = Add<QuitPanel>("QuitQuestion", "Stay", "Quit", static () => DescribeSavedRun(isQuitting: true));
        panel.Replaces = replaces;
        yes.OnClick.Add(yes.Object.Add<QuitButton>().OnQuitButtonPressed);
        return panel;
    }

    public static WarningPanel AddWarning(string warning, string accept, Action act)
    {
        var (panel, yes) = Add<WarningPanel>(warning, "Later", accept);
        panel.Screen.Veil();
        yes.OnClick.Add(panel.OnExitWarningPanel);
        yes.OnClick.Add(act);
        return panel;
    }

    /// <summary>Nothing is collected, so no scene shows it.</summary>
    public static AnalyticsAgreementPanel AddAgreement()
    {
        var (panel, yes) = Add<AnalyticsAgreementPanel>("AgreementQuestion", "AgreementNo", "AgreementYes");
        panel.Screen.Veil();
        panel.Screen.MustBeAnswered = true;
        panel.Screen.Back!.OnClick.Add(panel.OnAgreementButtonNo);
        yes.OnClick.Add(panel.OnAgreementButtonYes);
        panel.Object.When(panel.OnExitAnalyticsAgreementPanel, static () => Setup.InstanceOrNull?.OnExitAnalyticsAgreementPanel());
        return panel;
    }

    /// <summary>What the player has just set is saved first: sound, picture and keys outlive the erase.</summary>
    public static EraseSavePanel AddErase(SettingsPanel settings)
    {
        var (panel, yes) = Add<EraseSavePanel>("EraseSaveQuestion", "Cancel", "EraseSaveYes");
        panel.CanvasAccessibility = settings.CanvasAccessibility;
        panel.Screen.Veil();
        yes.OnClick.Add(settings.ApplyButtonPressed);
        yes.OnClick.Add(panel.OnEraseSaveFile);
        return panel;
    }

    /// <summary>For a start that costs the saved run. One that is won has to be seen to its end first, and can't be lost.</summary>
    private static T AddGiveUp<T>(string start, Func<T, Action> giveUp)
        where T : ConfirmationPanel, new()
    {
        var isWon = SaveSystem.Instance.IsSavedRunWon();
        var (panel, yes) = isWon ? Add<T>("WonRunQuestion", "Cancel", "ContinueGame") : Add<T>("NewGameQuestion", "KeepRun", start);
        panel.Screen.Veil();
        yes.OnClick.Add(isWon ? GameController.Instance.ContinueGame : giveUp(panel));
        return panel;
    }

    /// <summary>
    /// How much of the run Continue will bring back. It is saved on the map alone, and what was done in a shop only on entering the
    /// next place. If the disk refuses, it comes back until the game is quit. On the title, only that has to be said.
    /// </summary>
    private static string? DescribeSavedRun(bool isQuitting)
    {
        var isSaved = SaveSystem.Instance.IsGameOnDisk();
        if (!GameScenesUtils.IsBattleScene())
            return isSaved ? null : "QuitLosesUnsaved";
        if (!SaveSystem.Instance.PlayedTutorial.Load())
            return "TutorialBeginsAnew";
        // The run has ended, and Continue brings nothing back.
        if (!SaveSystem.Instance.HasRunSeedKey())
            return isSaved ? null : "QuitLosesUnsaved";
        var map = MapHandler.Instance;
        var states = GameStateManager.Instance;
        var isWhole = !map.IsShopVisited && (PlayerData.Instance.IsRunWon || states.CurrentState == states.MapState);
        if (!isSaved)
            return isQuitting || isWhole ? "QuitLosesUnsaved" : "PlaceBeginsAnewUnsaved";
        return isWhole ? "RunIsSaved"
            : map.IsShopVisited ? "ShopBeginsAnew"
            : !map.IsBattleSetup ? "PlaceBeginsAnew"
            : states.EndOfBattleState.IsVictoryBooked ? "WonBattleBeginsAnew"
            : "BattleBeginsAnew";
    }

    /// <summary>The first answer declines and closes the panel. Escape gives it as well.</summary>
    /// <param name="describe">Gives what has to be said besides, if anything, whenever the question is asked.</param>
    private static (T Panel, Button Yes) Add<T>(string question, string decline, string accept, Func<string?>? describe = null)
        where T : ConfirmationPanel, new()
    {
        var screen = Screen.Over(question, Layers.Question);
        var panel = screen.Panel(width: 720);
        var asked = panel.Text(question, TextSizes.Button).Sized(height: 120);
        if (describe is not null)
        {
            var more = panel.Text("RunIsSaved").Sized(height: 120).Object;
            screen.Fade.OnFadeInStarted.Add(() =>
            {
                var text = describe();
                more.SetActive(text is not null);
                asked.Sized(height: text is null ? 120 : 48);
                more.Get<LocalizedLabel>()!.Key = text ?? "";
            });
        }
        var answers = panel.Row(Gaps.Padding);
        screen.Back = answers.Button(decline, screen.Close, isPrimary: true);
        screen.IsQuestion = true;
        var yes = answers.Button(accept);
        screen.Prompts((InputConsts.Action.Select, "Select"));
        return (screen.Object.Add<T>(), yes);
    }
}
