/*
 * Replaces the inherited reaction to an over-corrupted enemy with a lightning cast at it, with the
 * soul heat as the number of strikes. The subscription comes from the base class.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Strikes the enemy once for each point of soul heat.</summary>
public sealed class PyramidalAnomalyOmenData : OnEnemyOverCorruptedOmenData
{
    public PurifiedLightningAction PurifiedLightningAction { get; init; } = null!;

    public override string OmenConvertedDescription()
    {
        var strike = GetLocalizedOmenLogicDescription().RemoveLast();
        var strikes = Texts.GetLocalizedWhereXTimes(strike, y: false, Texts.GetLocalizedString("Sandstorm_D"));
        return Lines(GetOverCorruptChantDescription() + strikes, GetOmenRawLocalizedDescription());
    }

    protected override void OnOverCorrupted(SceneObject enemy)
    {
        var strikes = SoulHeat.Instance.SoulHeatCounter;
        // Without soul heat there is no cast, and no pop-up either, since PopUp is handed to the
        // cast as its start action.
        if (strikes <= 0)
            return;
        var player = BattleHandler.Instance.PlayerEffects!;
        // The chakram is checked once, before the cast: if it is inactive now, no relief callback
        // is passed for any strike.
        PurifiedLightningAction.SingleTargetCastDefaultBeforeMainActionRoutine(
            enemy,
            strikes,
            ActionValue,
            source: null,
            onEachPurifyAction: player.IsFlammableChakramActive() ? () => player.IsFlammableChakramActiveApplyRelief(enemy) : null,
            startAction: PopUp
        );
    }
}
