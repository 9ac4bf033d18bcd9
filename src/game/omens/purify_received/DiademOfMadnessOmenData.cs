/*
 * Pairs the inherited purify bonus for any target with a second hook that enlarges corruption
 * dealt to the player.
 */
namespace Ondrel;

/// <summary>In exchange, the player receives more corruption.</summary>
public sealed class DiademOfMadnessOmenData : IncreasePurifyReceivedByAllTargetsOmenData
{
    public int AdditionalCorruptionAmount { get; init; }

    /// <summary>
    /// The purify bonus is hooked up by the base call, so dropping it would leave only the
    /// drawback.
    /// </summary>
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerCorruptedDiademOfMadness, ModifyCorruption);
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), Texts.Format("IncreaseCorruptionReceivedByPlayer", AdditionalCorruptionAmount));

    /// <summary>
    /// Must hand back the whole amount: 3 with AdditionalCorruptionAmount 1 becomes 4.
    /// </summary>
    private int ModifyCorruption(int amount)
    {
        PopUp();
        return amount + AdditionalCorruptionAmount;
    }
}
