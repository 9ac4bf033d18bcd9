/*
 * Explains effects that purify or corrupt by filling a sentence with the tag's name, the word for
 * purifying or corrupting, and the moment it happens. Each concrete tag works out its moment and
 * hands it to the shared Describe, except that a decreasing effect needs a longer sentence.
 */
namespace Ondrel;

/// <summary>Explains an effect that purifies or corrupts its bearer at some moment.</summary>
public abstract class CreatureWithEffectCustomTag : Tag
{
    public bool Purify { get; init; }

    /// <summary>
    /// A derived tag that reads its base description turns this back on, as TwilightSigilCustomTag
    /// does.
    /// </summary>
    protected override bool HasOwnText => false;

    public static string GetCreatureWithEffectDescription() => Texts.GetLocalizedCreatureWithEffect();

    public string GetPurifyCorruptName() => Texts.GetLocalizedPurifyOrCorruptionWord(Purify);

    /// <summary>
    /// The order of the arguments must match the places in the localized sentence: name, word,
    /// moment.
    /// </summary>
    protected string Describe(string moment) =>
        SmartText.Format(GetCreatureWithEffectDescription(), GetTagName(), GetPurifyCorruptName(), moment);
}

public sealed class ScarletSigilCustomTag : CreatureWithEffectCustomTag
{
    public DiceTier RiskyDiceTier { get; init; } = null!;

    /// <summary>
    /// RiskyDiceTier must be set before this is read, since its name completes the moment.
    /// </summary>
    public override string GetTagDescription() =>
        Describe(SmartText.Format(MidSentence(Texts.GetLocalizedWheneverYouPlayA()), RiskyDiceTier.GetLocalizedDiceTierWithDie()));
}

/// <summary>The tag's own text names only the moment.</summary>
public sealed class TwilightSigilCustomTag : CreatureWithEffectCustomTag
{
    protected override bool HasOwnText => true;

    public override string GetTagDescription() => Describe(base.GetTagDescription());
}

public sealed class ReliefAfflictionRuinCustomTag : CreatureWithEffectCustomTag
{
    /// <summary>Falls by 1 afterwards.</summary>
    public Effect? EffectToDecrease { get; init; }

    /// <summary>The effect acts at the start of the turn, not at its end.</summary>
    public bool Ruin { get; init; }

    public override string GetTagDescription()
    {
        var moment = MidSentence(
            Ruin ? Texts.GetLocalizedAtTheStartOfTheirTurn(withSpace: false) : Texts.GetLocalizedAtTheEndOfTheirTurn(withSpace: false)
        );
        // Without an effect to decrease, the shared sentence is enough. Otherwise another frame
        // takes the same three parts and a fourth, which tells of the decrease by 1.
        if (EffectToDecrease is null)
            return Describe(moment);
        var frame = Texts.GetLocalizedString("CreatureWithEffectThenDecreaseEffect");
        return SmartText.Format(
            frame,
            GetTagName(),
            GetPurifyCorruptName(),
            moment,
            Texts.GetLocalizedThenDecreaseEffect(EffectToDecrease, 1)
        );
    }
}
