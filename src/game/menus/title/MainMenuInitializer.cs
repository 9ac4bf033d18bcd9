/*
 * Leaves the run first, then stores the introduction's mark unless it exists or an activity is
 * launching, and last brings progression and the continue button up to date.
 */
namespace Ondrel;

/// <summary>What happens each time the player comes to the title.</summary>
public sealed class MainMenuInitializer : Component
{
    protected override void Start()
    {
        var game = GameController.Instance;
        var saves = SaveSystem.Instance;
        game.LeaveRun();
        if (!saves.IntroductionCutscene.Exists && !game.LaunchingActivity)
            saves.IntroductionCutscene.Save(value: true);
        PlayerProgressionData.Instance.CalculatePlayerProgressionPercentage();
        game.SetupContinueButton();
    }
}
