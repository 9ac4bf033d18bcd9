using System.Collections;
using Tallbrook;

namespace Ondrel;

/// <summary>A console can ask for the main adventure or the daily run: whatever the player has open makes room for it.</summary>
public sealed partial class MainMenuPlatformSpecific : IActivityLauncher
{
    /// <summary>The choice of a character, with which every new adventure begins.</summary>
    public Screen CharacterSelection { get; set; } = null!;

    public TitleMenuItem NewGameMenuItem { get; set; } = null!;

    public TitleMenuItem DailyRunMenuItem { get; set; } = null!;

    private static GameController Game => GameController.Instance;

    /// <summary>Neither keys nor a pad may lead elsewhere meanwhile.</summary>
    private static bool IsLaunching => Game.LaunchingActivity;

    private static bool IsDailyRunOpen => World.Current.Scenes.FindFirst<DailyRunCanvas>() is { IsOnDailyRunPanel: true };

    public void LaunchActivity() => Run(GoToActivity());

    /// <returns>Whether there is a run to continue. The game then knows of which kind it is.</returns>
    private static bool LoadRunData()
    {
        if (!SaveSystem.Instance.HasRunSeedKey())
            return false;
        try
        {
            return SaveSystem.Instance.LoadRunData();
        }
        catch (Exception)
        {
            Debug.Log("[ZR Activity] Failed to load run data.");
            return false;
        }
    }

    private IEnumerator GoToActivity()
    {
        Debug.Log("[ZR Activity] Launching Activity.");
        var isRunSaved = LoadRunData();
        Debug.Log("[ZR Activity] Do everything else.");
        if (!IsLaunching)
            yield break;
        var isDailyRunWanted = Game.ActivityType == ActivityType.DailyRun;
        if (isRunSaved && SaveSystem.Instance.PlayedTutorial.Load() && Game.IsDailyRun == isDailyRunWanted)
        {
            Game.ContinueGame();
            yield break;
        }
        var isThere = isDailyRunWanted ? IsDailyRunOpen : CharacterSelection.IsOpen;
        if (!isThere)
        {
            if (!CursorScript.ItemsVisible)
                TitleButton.Click();
            while (!Screen.IsOnTop)
            {
                ScreenStack.Current.Top?.Back?.Click();
                yield return null;
            }
            var item = isDailyRunWanted ? DailyRunMenuItem : NewGameMenuItem;
            ChangeSelectedItem(item.Object);
            item.Object.Get<Button>()!.Click();
            yield return Wait.Until(() => ScreenStack.Current.Top is { Fade.CanvasGroupAlpha: 1 });
        }
        Game.EndActivityLaunch();
    }
}
