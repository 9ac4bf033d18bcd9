/*
 * Publishes an extra chance through the handler and pops up when the handler reports its use,
 * beside the inherited start-of-battle effect.
 */
namespace Ondrel;

/// <summary>The sands of time bring back the dice of sentinels too.</summary>
public sealed class HourglassModuleOmenData : OnStartOfBattleOmenData
{
    [Range(1, 100)]
    public int AdditionalChance { get; init; } = 25;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.HourglassModuleOmenAction, PopUp);
        // Passes the number itself, not a callback, so it is read once, here.
        Subscribe(RavaviOmensHandler.Instance.HourglassModuleAdditionalChance, AdditionalChance);
    }

    public override string OmenConvertedDescription() =>
        Lines(Texts.Format(OmenIDDescription, AdditionalChance), GetStartOfBattleFormatedDescription());
}
