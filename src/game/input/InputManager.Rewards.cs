/*
 * Binds each screen to the type of lead that knows it. Lead finds or adds that lead and runs the
 * lambda at once, so the screen is handed over before the call returns. While the mouse plays the
 * lambda is dropped, not kept for later.
 */
namespace Ondrel;

/// <summary>Where the screens of rewards and events hand themselves to keys or a pad.</summary>
public sealed partial class InputManager
{
    public void InitializeDiceRewardJoystickInput(DiceRewardPanel panel) => Lead<DiceRewardJoystickInput>(lead => lead.Initialize(panel));

    public void InitializeCompanionRewardJoystickInput(CompanionRewardPanel panel) =>
        Lead<CompanionRewardJoystickInput>(lead => lead.Initialize(panel));

    /// <summary>
    /// The panel of omens goes to the lead for blessings: the two names mean one pair.
    /// </summary>
    public void InitializeBlessingRewardJoystickInput(OmenRewardPanel panel) =>
        Lead<BlessingRewardJoystickInput>(lead => lead.Initialize(panel));

    public void InitializeShrineJoystickInput(ShrineProp shrine) => Lead<ShrineJoystickInput>(lead => lead.Initialize(shrine));

    public void InitializeEventJoystickInput(EventsPanel panel) => Lead<EventJoystickInput>(lead => lead.Initialize(panel));

    /// <summary>
    /// The lead gets hasReward as it stands at this call; a later change needs another call.
    /// </summary>
    public void InitializeBattleVictory(BattleVictoryPanel panel, bool hasReward) =>
        Lead<BattleVictoryJoystickInput>(lead => lead.Initialize(panel, hasReward));

    public void InitializeCorruptedChestBattleHandlerJoystickInput(CorruptedChestBattleHandler handler) =>
        Lead<CorruptedChestBattleHandlerJoystickInput>(lead => lead.Initialize(handler));

    public void InitializeVeduzuBattleHandlerJoystickInput(VeduzuBattleHandler handler) =>
        Lead<VeduzuBattleHandlerJoystickInput>(lead => lead.Initialize(handler));

    public void InitializeOndrelsGate(OndrelsGate gate) => Lead<OndrelsGateJoystickInput>(lead => lead.Initialize(gate));
}
