namespace Ondrel;

/// <summary>Adds to the player's purification while the meter is one point short of full.</summary>
public sealed class ZenithRingOmenData : PurifyBonusOmenData
{
    private const float Zenith = 6;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyHub.OnPlayerPurifiedCorruptedCheckZenithRingOmenFeedback, corruption =>
            Icon?.ToggleBlinkingFeedback(corruption == Zenith)
        );
    }

    public override string OmenConvertedDescription() =>
        Join(GetBaseDescription(), GetDealAdditionalPurifyLocalizedDescription(ActionValue));

    protected override int TakeBonus() => TakeBonusIf(Player.Corruption.CurrentCorruption == Zenith);
}
