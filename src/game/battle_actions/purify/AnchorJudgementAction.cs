/*
 * Drops an anchor on one enemy and purifies a percentage of its corruption. The base class either
 * queues the fall or, with visual effects off, lands the blow at once.
 */
namespace Ondrel.BattleActions;

/// <summary>Purifies a share of whatever corruption the enemy has, even if that is endless.</summary>
public sealed class AnchorJudgementAction : FallingAnchorAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public int CorruptionPercentToPurify { get; init; }

    /// <summary>Seconds that the anchor falls.</summary>
    public float AnchorJudgementVFXDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new AnchorJudgementCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    public override void CastTarget(SceneObject enemy, SceneObject? source) =>
        DropAnchor(enemy, AnchorJudgementVFXDelay, () => PurifyCorruptedAnimal(enemy, source));

    private void PurifyCorruptedAnimal(SceneObject enemy, SceneObject? source)
    {
        // Read on landing, so changes during the fall count. The share is cut to a whole number:
        // 25 percent of 50 is 12.5 and purifies 12.
        var meter = enemy.Corruption;
        if (meter is CorruptedAnimalCorruptionStats { InfinityCorruption: true })
        {
            // No share can be taken of endless corruption, so a fixed amount goes straight to the
            // meter, without PurifyAction. The next call is made for its decrease; its answer is
            // ignored.
            meter.Purify(EffectsValues.INFINITY_PURIFY, source, CorruptionPurifyModifierEnum.ANCHORJUDGEMENTINFINITY);
            BattleHandler.Instance.PlayerEffects!.IsMinimizeEffectActiveAndDecreaseEffect();
        }
        else
            PurifyAction.CastTargetAmount(enemy, (int)(meter.CurrentCorruption * CorruptionPercentToPurify / 100f), source);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
