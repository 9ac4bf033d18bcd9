/*
 * Waits 1.7 seconds after Initialize, then either opens the gate screen, if the battle has no
 * reward, or calls the end-of-battle state's handler for collecting all rewards, with no press
 * needed from the player.
 */
namespace Ondrel;

/// <summary>Stands between a won battle and its rewards, and leads on by itself.</summary>
public sealed class BattleVictoryPanel : Component
{
    private const float SecondsOfVictory = 1.7f;

    public static Template Template { get; } = new(nameof(BattleVictoryPanel), static thing => thing.Add<BattleVictoryPanel>());

    public void Initialize(bool noReward) => InvokeAlternatives.Invoke(this, SecondsOfVictory, () =>
        {
            if (noReward)
                GoToOndrelsGate(noReward);
            else
                GameStateManager.Instance.EndOfBattleState.CollectAllRewardsButtonPressed();
        });

    public void GoToOndrelsGate(bool noReward) => OndrelsGate.Template.Create();
}
