using Ondrel.Scenes;

namespace Ondrel;

/// <summary>Tells that the run is won or lost. From here on it can't be continued.</summary>
public sealed class PlayerLoseVictoryPanel : ReferenceSingleton<PlayerLoseVictoryPanel>
{
    public static Template Template { get; } = new(nameof(PlayerLoseVictoryPanel), static thing => thing.Add<PlayerLoseVictoryPanel>());

    /// <summary>Later than <see cref="GameStateManager.RunEnded"/>, which stops the clocks as soon as the last boss falls.</summary>
    public static bool IsRunOver => InstanceOrNull is not null;

    public bool Victory { get; private set; }

    public void Initialize(bool victory)
    {
        Victory = victory;
        GameStateManager.Instance.RunEnded = true;
        EndOfTheRunSaving();
        RunEnd.Add(victory, GameController.Instance.TryAgain, GameController.Instance.GoToMainMenu).Open();
    }

    /// <summary>Only now does the sentinel shop count as passed: that changes the first area, which a saved run must find as it was.</summary>
    private static void EndOfTheRunSaving()
    {
        var saves = SaveSystem.Instance;
        var player = PlayerData.Instance;
        saves.DeleteRunSeedSave(savingFeedback: true);
        if (!player.DisableSentinelDiceTutorialRunWarning && CurrentCompanions.Instance.RuntimeCompanions.Count > 0)
            saves.SaveSentinelTutorialWarningPlayed(true);
        if (player.SentinelShopTutorialShowed)
            saves.SavePassedTroughSentinelShopFirstTime(true);
        saves.StoreCachedFile();
    }
}
