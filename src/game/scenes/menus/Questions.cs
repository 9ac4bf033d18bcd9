namespace Ondrel.Scenes;

/// <summary>Small panels that ask before something is thrown away.</summary>
public static class Questions
{
    public static NewGamePanel AddNewGame()
    {
        var (panel, yes) = Add<NewGamePanel>("NewGameQuestion", "KeepRun", "NewGame");
        panel.Screen.Veil();
        yes.OnClick.Add(panel.OnNewGameButtonYes);
        return panel;
    }

    public static DailyRunNewGamePanel AddDailyRun()
    {
        var (panel, yes) = Add<DailyRunNewGamePanel>("NewGameQuestion", "KeepRun", "DailyRun");
        panel.Object.Name = "DailyRunQuestion";
        panel.Screen.Veil();
        yes.OnClick.Add(panel.OnDailyRunNewGameButtonYes);
        return panel;
    }

    public static MainMenuPanel AddMainMenu(Screen replaces)
    {
        var hasRun = SaveSystem.Instance.PlayerAlreadyPlayedTutorial();
        var (panel, yes) = Add<MainMenuPanel>(hasRun ? "LeaveBattleQuestion" : "LeaveTutorialQuestion", "Stay", "LeaveBattle");
        panel.Replaces = replaces;
        yes.OnClick.Add(panel.OnMainMenuButtonYes);
        return panel;
    }

    public static QuitPanel AddQuit(Screen? replaces = null)
    {
        var leavesRun = GameScenesUtils.IsBattleScene() && SaveSystem.Instance.PlayerAlreadyPlayedTutorial();
        var (panel, yes) = Add<QuitPanel>(leavesRun ? "QuitRunQuestion" : "QuitQuestion", "Stay", "Quit");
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
