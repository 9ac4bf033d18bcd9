namespace Ondrel;

/// <summary>The hand stays from turn to turn, and each die in it corrupts the player after all other blessings have acted.</summary>
public sealed class PerpetualClockOmenData : EndOfTurnGainSomethingPerDiceOmen
{
    protected override CorruptionPurifyModifierEnum Modifier => CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.PerpetualClockOmenAction, this);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.GetLocalizedString("GoddessTrickery_D"),
            GetOmenRawLocalizedDescription(),
            base.OmenConvertedDescription(),
            Texts.GetLocalizedString("CorruptionNotIncreasedByCorruptionModifier")
        );

    protected override void Queue(Action omenAction) => StartEndHub.PerpetualClockReceiveCorruptionOmenAction = omenAction;
}
