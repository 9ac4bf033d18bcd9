/*
 * Fills the player's astrium up to the full mark, by an amount worked out from what is held and
 * not from the face's value. The check refuses the cast when nothing is lacking or the star
 * requirement fails. CastTarget shows the visual effect on the player and leaves the gain to
 * DefaultCast.
 */
namespace Ondrel.BattleActions;

/// <summary>Under its orb, gives as much as the player lacks of full astrium.</summary>
public sealed class EtherealConvergenceAction : BattleAction
{
    public DefaultEffectAction GainTickAction { get; init; } = null!;

    public StarRequirementAction StarRequirementAction { get; init; } = null!;

    public float VfxDelay { get; init; }

    public static int GetAstriumToAdd() => AstriumEffect.Full - BattleHandler.Instance.PlayerEffects!.IsPlayerAstriumGetAmount();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetAstriumToAdd() > 0 && StarRequirementAction.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum);

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        ShowThenLand(VfxDelay, () => ShowOn(BattleHandler.Instance.PlayerSceneObject!), () => DefaultCast(target, source));

    private void DefaultCast(SceneObject target, SceneObject? source)
    {
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        // The gap is measured again on landing, and the floor of 0 keeps astrium above full from
        // becoming a negative gain.
        GainTickAction.CastTargetAmount(target, Math.Max(0, GetAstriumToAdd()), source);
    }
}
