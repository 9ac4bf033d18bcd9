/*
 * Shows an effect on the player, then has PurifiedLightningAction strike the target as often as
 * the player's corruption says.
 */
namespace Ondrel.BattleActions;

/// <summary>Strikes once for each point on the player's meter.</summary>
public sealed class SharkRuptureAction : AimedCountedLightningAction
{
    protected override CustomBattleActionDescription DefaultDescription => new SharkRuptureCustomDescription();

    /// <summary>
    /// A fraction is dropped: 7.9 gives 7 strikes, and 0.6 gives 0, which the condition below turns
    /// down. Without a battle or a player it is 0.
    /// </summary>
    public int GetPlayerCurrentCorruption() => (int)(BattleHandler.InstanceOrNull?.PlayerSceneObject?.Corruption.CurrentCorruption ?? 0);

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetPlayerCurrentCorruption() > 0;

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        ShowThenLand(VfxDelay, () => ShowOn(BattleHandler.Instance.PlayerSceneObject!), Strike);

        // Reads the corruption when the strikes are ordered, not when the show begins.
        void Strike() =>
            PurifiedLightningAction.SingleTargetCastDefault(
                target,
                GetPlayerCurrentCorruption(),
                purifyAmount,
                source,
                onEachPurifyAction: () => SpawnSecondVFXOn(target)
            );
    }
}
