/*
 * Reacts to astrium by casting the draw and then charging karma, both behind one set of
 * conditions.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Astrium draws dice, at the price of karma. Where nothing can be drawn, nothing is paid.</summary>
public sealed class GravitationalReagentOmenData : AstriumActivatedOmenData
{
    public BattleAction KarmaAction { get; init; } = null!;

    public int KarmaAmount { get; init; }

    public OmenLogic KarmaOmenLogic { get; init; } = null!;

    /// <summary>
    /// Lists the karma action, which is held apart from the omen's main BattleAction.
    /// </summary>
    public override IReadOnlyList<BattleAction> FurtherBattleActions => [KarmaAction];

    public override string OmenConvertedDescription() =>
        AstriumEffect.DescribeWhenTriggered(
            Texts.Format(
                "GainWithDrawBackChant",
                GetOmenConvertedDescriptionBattleAction().RemoveLast().LowercaseFirst(),
                KarmaAction.GetActionDescription(KarmaAmount).LowercaseFirst()
            )
        );

    protected override void OmenAction()
    {
        // All conditions are tested before anything is cast: an enemy must be active, the game not
        // in its death state, and the draw castable for ActionValue. Failing one skips draw, karma
        // and pop-up alike.
        if (
            !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive()
            || GameStateManager.Instance.IsOnDeathState
            || !BattleAction!.CheckConditionToBeCasted(ActionValue, playerHand: false, DiceOwnerEnum.PLAYER)
        )
            return;
        BattleAction.CastAmount(ActionValue, null);
        KarmaOmenLogic.ActivateOmen(KarmaAction, KarmaAmount);
        PopUp();
    }
}
