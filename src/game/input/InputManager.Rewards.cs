namespace Ondrel;

/// <summary>Where the screens of rewards hand themselves to a pad. The focus of the menus leads through them meanwhile.</summary>
public sealed partial class InputManager
{
    public void InitializeDiceRewardJoystickInput(DiceRewardPanel panel) { }

    public void InitializeCompanionRewardJoystickInput(CompanionRewardPanel panel) { }

    public void InitializeBlessingRewardJoystickInput(OmenRewardPanel panel) { }

    public void InitializeShrineJoystickInput(ShrineProp shrine) { }

    public void InitializeEventJoystickInput(EventsPanel panel) { }

    public void InitializeBattleVictory(BattleVictoryPanel panel, bool hasRewards) { }

    public void InitializeCorruptedChestBattleHandlerJoystickInput(CorruptedChestBattleHandler handler) { }

    public void InitializeVeduzuBattleHandlerJoystickInput(VeduzuBattleHandler handler) { }

    public void InitializeOndrelsGate(OndrelsGate gate) { }
}
