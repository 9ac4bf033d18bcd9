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
        SaveSystem.Instance.DeleteRunSeedSave(savingFeedback: true);
        RunEnd.Add(victory, GameController.Instance.TryAgain, GameController.Instance.GoToMainMenu).Open();
    }
}
