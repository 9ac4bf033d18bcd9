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
        var hasRun = SaveSystem.Instance.PlayedTutorial.Load();
        var (panel, yes) = Add<MainMenuPanel>(hasRun ? "LeaveBattleQuestion" : "LeaveTutorialQuestion", "Stay", "LeaveBattle");
        if (hasRun)
            SayInShop(panel.Screen, "LeaveShopQuestion");
        panel.Replaces = replaces;
        yes.OnClick.Add(panel.OnMainMenuButtonYes);
        return panel;
    }

    public static QuitPanel AddQuit(Screen? replaces = null)
    {
        var leavesRun = GameScenesUtils.IsBattleScene() && SaveSystem.Instance.PlayedTutorial.Load();
        var (panel, yes) = Add<QuitPanel>(leavesRun ? "QuitRunQuestion" : "QuitQuestion", "Stay", "Quit");
        if (leavesRun)
            SayInShop(panel.Screen, "QuitShopQuestion");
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

    /// <summary>What the player has just set is saved first: sound and picture outlive the erase.</summary>
    public static EraseSavePanel AddErase(SettingsPanel settings)
    {
        var (panel, yes) = Add<EraseSavePanel>("EraseSaveQuestion", "Cancel", "EraseSaveYes");
        panel.CanvasAccessibility = settings.CanvasAccessibility;
        panel.Screen.Veil();
        yes.OnClick.Add(() => settings.SaveSettings(feedback: false));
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

    /// <summary>What the player does in a shop is saved only on entering the next place.</summary>
    private static void SayInShop(Screen question, string inShop)
    {
        var words = question.Content.GetBelow<LocalizedLabel>(withInactive: true)!;
        var usual = words.Key;
        question.Fade.OnFadeInStarted.Add(() => words.Key = MapHandler.Instance.IsShopVisited ? inShop : usual);
    }

    /// <summary>The first answer declines and closes the panel. Escape gives it as well.</summary>
    private static (T Panel, Button Yes) Add<T>(string question, string decline, string accept)
        where T : ConfirmationPanel, new()
    {
        var screen = Screen.Over(question, Layers.Question);
        var panel = screen.Panel(width: 720);
        panel.Text(question, TextSizes.Button).Sized(height: 120);
        var answers = panel.Row(Gaps.Padding);
        screen.Back = answers.Button(decline, screen.Close, isPrimary: true);
        screen.IsQuestion = true;
        var yes = answers.Button(accept);
        screen.Prompts((InputConsts.Action.Select, "Select"));
        return (screen.Object.Add<T>(), yes);
    }
}
