/*
 * Puts its VacuumWingsValues on the hub and computes no dodge itself: the cost and the lower limit
 * take effect where the hook is read. The same values fill the description, so text and rule share
 * one source.
 */
namespace Ondrel;

/// <summary>The player's dodge stays high, but each dodge costs more of it.</summary>
public sealed class VacuumWingsOmenData : ModifyHeartWithEffectOmenData
{
    public VacuumWingsValues VacuumWingsValues { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.VacuumWingsOmenActive, VacuumWingsValues);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            GetStartOfBattleFormatedDescription(),
            GetOmenRawLocalizedDescription(),
            Texts.Format("DodgeCantBeLower", VacuumWingsValues.MinimumDodgeAmount),
            DescribeMaxHearts(HeartsAmount)
        );
}
