/*
 * Listens for sentinels that are corrupted or scrapped and gives them an effect sized by their own
 * corruption limit, leaving the omen's counter out of it.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A sentinel that is corrupted or scrapped gains an effect: the sturdier the sentinel, the more.</summary>
public sealed class ShiningApparatusOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VadorezoOmensHandler.Instance.OnSentinelsCorruptedActivateShiningApparatus, Charge);
    }

    public override string OmenConvertedDescription() =>
        CheckAppendCounterKeptBetweenBattlesDescription(
            Texts.Format(
                OmenIDDescription,
                ((DefaultEffectAction)BattleAction!).Effect.GetEffectName(),
                Texts.GetLocalizedString("RoundedUp")
            )
        );

    /// <summary>
    /// OmenConvertedDescription casts BattleAction to DefaultEffectAction without a test, so a null
    /// or another kind of action would throw there.
    /// </summary>
    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(BattleAction is DefaultEffectAction, "The action must give an effect", nameof(BattleAction));
    }

    /// <summary>
    /// The amount is half the sentinel's MaxCorruption, so a limit of 10 gives 5.
    /// </summary>
    private void Charge(SceneObject sentinel)
    {
        Icon?.ActivateOmenFeedback();
        ActivateOmenWithoutCounter((int)MathF.Ceiling(sentinel.Corruption.MaxCorruption / 2), sentinel);
    }
}
