namespace Ondrel;

/// <summary>Lays the sealed pool open. Its panel ends the reward after the last pick.</summary>
public sealed class SealedPoolReward : Reward
{
    public override void GetReward()
    {
        var states = GameStateManager.Instance;
        states.SetState(states.SealedPoolRunModifierChoosingDiceState);
        SealedPoolDicePoolPanel.Create().Initialize();
    }
}
