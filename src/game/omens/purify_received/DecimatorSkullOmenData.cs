/*
 * Two hooks do the work: the inherited one raises purification on enemies, and ModifyCorruption
 * raises the corruption they receive.
 */
namespace Ondrel;

/// <summary>Enemies receive more corruption too.</summary>
public sealed class DecimatorSkullOmenData : IncreasePurifyReceivedByEnemiesOmenData
{
    public int AdditionalCorruptionAmount { get; init; }

    /// <summary>
    /// The base call hooks up the purify bonus; without it only the corruption part would work.
    /// </summary>
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnEnemyCorruptedDecimatorSkullModifier, ModifyCorruption);
    }

    public override string OmenConvertedDescription() =>
        Lines(BonusDescription, Texts.Format("IncreaseCorruptionReceivedByEnemies", AdditionalCorruptionAmount));

    /// <summary>
    /// Returns the new total, not the increase: 4 with AdditionalCorruptionAmount 2 gives 6.
    /// </summary>
    private int ModifyCorruption(int amount)
    {
        PopUp();
        return amount + AdditionalCorruptionAmount;
    }
}
