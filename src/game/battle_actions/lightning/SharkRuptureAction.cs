using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Strikes once for each point on the player's meter.</summary>
public sealed class SharkRuptureAction : AimedCountedLightningAction
{
    protected override CustomBattleActionDescription DefaultDescription => new SharkRuptureCustomDescription();

    public int GetPlayerCurrentCorruption() => (int)(BattleHandler.InstanceOrNull?.PlayerSceneObject?.Corruption.CurrentCorruption ?? 0);

    public override bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) => GetPlayerCurrentCorruption() > 0;

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        if (IsVFXEnabled())
            EnqueueAction(VFXDelay(target, purifyAmount, source));
        else
            PurifiedLightningAction.SingleTargetCastDefault(target, GetPlayerCurrentCorruption(), purifyAmount, source);
    }

    private IEnumerator VFXDelay(SceneObject target, int purifyAmount, SceneObject? source)
    {
        PlaySFX();
        SpawnVFXOnPlayerPosition(3);
        yield return Wait.Seconds(VfxDelay);
        PurifiedLightningAction.SingleTargetCastDefault(target, GetPlayerCurrentCorruption(), purifyAmount, source, () =>
            SpawnSecondVFX(GetVFXOwnerPosition(target), 3)
        );
    }
}
