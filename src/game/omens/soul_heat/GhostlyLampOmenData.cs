/*
 * Filters corruption and affliction casts by the inherited minimum and warms the soul by one step
 * for each that passes.
 */
namespace Ondrel;

/// <summary>Once for each such cast, the soul grows warmer.</summary>
public sealed class GhostlyLampOmenData : OnPlayerCorruptAfflictionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        base.OmenConvertedDescription() + Texts.GetLocalizedIncreasesSoulHeatHeatID(1).LowercaseFirst();

    /// <summary>
    /// The amount only decides whether the cast counts: with a minimum of 3, casts of 3 and 9 each
    /// call MoreSoulHeat once.
    /// </summary>
    private void OmenAction(int amount)
    {
        if (!IsMinimunCorruptAmount(amount))
            return;
        PopUp();
        SoulHeat.Instance.MoreSoulHeat();
    }
}
