/*
 * Explains effects that act at the start or end of a turn, with the base class's sentence or a
 * longer one.
 */
namespace Ondrel;

public sealed class ReliefAfflictionRuinCustomTag : CreatureWithEffectCustomTag
{
    /// <summary>Falls by 1 afterwards.</summary>
    public Effect? EffectToDecrease { get; init; }

    /// <summary>The effect acts at the start of the turn, not at its end.</summary>
    public bool Ruin { get; init; }

    public override string GetTagDescription()
    {
        var moment = MidSentence(
            Ruin ? Texts.GetLocalizedString("AtTheStartOfTheirTurn") : Texts.GetLocalizedString("AtTheEndOfTheirTurn")
        );
        // With nothing to decrease, the shared sentence and its three places are enough.
        if (EffectToDecrease is null)
            return Describe(moment);
        var frame = Texts.GetLocalizedString("CreatureWithEffectThenDecreaseEffect");
        // The first three places match those in Describe; the decrease is the fourth.
        return SmartText.Format(
            frame,
            GetTagName(),
            GetPurifyCorruptName(),
            moment,
            Texts.GetLocalizedThenDecreaseEffect(EffectToDecrease, 1)
        );
    }
}
