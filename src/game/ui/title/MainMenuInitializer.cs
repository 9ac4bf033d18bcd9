namespace Ondrel;

/// <summary>What happens each time the player comes to the title.</summary>
public sealed class MainMenuInitializer : Component
{
    /// <summary>The statistics, the achievements, the history and the compendium fill themselves.</summary>
    public VoidEvent OnInitializeGameStatsAndCompendium { get; } = new();

    protected override void Start()
    {
        var game = GameController.Instance;
        var saves = SaveSystem.Instance;
        game.SetIsDailyRun(false);
        if (!saves.HasIntroductionCutsceneSaveKey() && !game.LaunchingActivity)
            saves.SaveIntroductionCutscene(true);
        PlayerProgressionData.Instance.CalculatePlayerProgressionPercentage();
        if (LocalizationManager.Instance.LocalizationTableLoaded)
            OnInitializeGameStatsAndCompendium.Raise();
        game.SetupContinueButton();
    }
}
