using System.Collections;

namespace Ondrel;

/// <summary>Asks before all progress is erased. The game then goes to the title as it did on its first start.</summary>
public sealed class EraseSavePanel : ConfirmationPanel
{
    /// <summary>A cloud that stays silent for so many steps has failed.</summary>
    private const int Patience = 10 * Clock.StepsPerSecond;

    public CanvasAccessibility CanvasAccessibility { get; set; } = null!;

    private static SaveSystem Saves => SaveSystem.Instance;

    public void OnErasePanelEnter() => Ask();

    public void OnErasePanelExit() => Screen.Close();

    /// <summary>Where the disk refuses, the player gets its notice and goes on with the game as it was.</summary>
    public void OnEraseSaveFile()
    {
        AnalyticsManager.InstanceOrNull?.EraseSaveButtonPressed(beforeDeleteFile: true);
        var isDeleted = Saves.DeleteBackupFile() && Saves.DeleteFile();
        if (!isDeleted)
        {
            OnErasePanelExit();
            return;
        }
        SwitchOff();
        Run(StartOver());
    }

    private static IEnumerator EraseCloudCopy()
    {
        (bool IsErased, string Status)? answer = null;
        AndroidManager.Instance.DeleteGameData((isErased, status) => answer = (isErased, status));
        for (var steps = 0; answer is null && steps < Patience; steps++)
            yield return Wait.Frames(1);

        var (success, result) = answer ?? (false, nameof(SavedGameRequestStatus.TimeoutError));
        Debug.Log(
            success
                ? "[Android Manager] Successfully deleted Android game data"
                : "[Android Manager] Failed to delete Android game data. Status: " + result
        );
        if (!success && AndroidManager.Instance.Authenticated)
            World.Current.Get<Notices>().Add(new("NoticeCloudNotErased", result));
    }

    /// <summary>The scene changes last, or the title could read the old game and write it back.</summary>
    private IEnumerator StartOver()
    {
        yield return EraseCloudCopy();
        AnalyticsManager.InstanceOrNull?.EraseSaveButtonPressed(beforeDeleteFile: false);

        InputManager.Instance.SetIsJoysickBeingUsed(false);
        GameInitializer.ResetInitialize();
        CanvasAccessibility.ResetLanguageLocaleToAutoDetect();
        BackgroundMusic.Instance.GameResume();
        InputManager.Instance.SetPauseGame(false);
        GameController.Instance.GoToMainMenu();
    }
}
