/*
 * Combines the inherited virtue change with two number modifiers, one raising the wave amount and
 * one lowering the player's final purification.
 */
namespace Ondrel;

/// <summary>Waves on enemies are higher, and everything else that the player purifies with is weaker.</summary>
public sealed class TridentofDepthsOmenData : OnNewRuneOmenData
{
    public int AdditionalWaveAmount { get; init; }

    public int FewerPurificationAmount { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // Both handlers take the running amount and return the new one: with 2 additional, a wave
        // of 3 becomes 5.
        Subscribe(VizuvodadOmensHandler.Instance.TridentOfDepthsWaveOmenAction, wave => wave + AdditionalWaveAmount);
        // Subtracts a flat amount, not a share: with 1 fewer, 4 becomes 3.
        Subscribe(PurifyOmensHandler.Instance.OnPlayerDealPurifyFinalModifier, amount => amount - FewerPurificationAmount);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(OmenIDDescription, AdditionalWaveAmount),
            base.OmenConvertedDescription(),
            Texts.Format("YouDealLessPurification", FewerPurificationAmount)
        );
}
