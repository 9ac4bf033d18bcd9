/*
 * Reuses the base class's subscription to enemy corruption, but feeds the amount to the counter
 * where the base counts calls.
 */
namespace Ondrel;

/// <summary>Counts the points of corruption instead.</summary>
public sealed class SpectralHarvesterOmenData : OnPlayerCorruptUseBattleActionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        // Registers the blessing itself as the value, not a callback.
        Subscribe(MiscOmensHandler.Instance.SpectralHarvesterOmenActive, this);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Join(
                OnPlayerCorruptEnemyOmenData.GetWheneverCorruptEnemyChantLocalized(),
                Texts.GetLocalizedString("IncreaseThisCounterForCorruptionReceived")
            ),
            GetFullCounterDescription()
        );

    /// <summary>
    /// A corruption of 4 is handed on as 4 points, where the base would make one call.
    /// </summary>
    protected override void ActivateOmenWithCorruptAmount(int corruptAmount) => CountPoints(corruptAmount);
}
