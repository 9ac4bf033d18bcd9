/*
 * Fills one shared sentence with the tag's name, the word for purifying or corrupting, and the
 * moment at which that happens. The subclasses here work out the moment and hand it to Describe.
 */
namespace Ondrel;

/// <summary>Explains an effect that purifies or corrupts its bearer at some moment.</summary>
public abstract class CreatureWithEffectCustomTag : Tag
{
    public bool Purify { get; init; }

    protected override bool HasOwnText => false;

    public static string GetCreatureWithEffectDescription() => Texts.GetLocalizedString("CreatureWithEffect");

    public string GetPurifyCorruptName() => Texts.GetLocalizedPurifyOrCorruptionWord(Purify);

    protected string Describe(string moment) =>
        SmartText.Format(GetCreatureWithEffectDescription(), GetTagName(), GetPurifyCorruptName(), moment);
}

public sealed class ScarletSigilCustomTag : CreatureWithEffectCustomTag
{
    public DiceTier RiskyDiceTier { get; init; } = null!;

    /// <summary>
    /// The die goes into the moment first, and the finished moment into the sentence.
    /// </summary>
    public override string GetTagDescription() =>
        Describe(SmartText.Format(MidSentence(Texts.GetLocalizedString("WheneverYouPlayA")), RiskyDiceTier.GetDieInSentence()));
}

/// <summary>The tag's own text names only the moment.</summary>
public sealed class TwilightSigilCustomTag : CreatureWithEffectCustomTag
{
    /// <summary>
    /// Needed because the moment is read from the base text, though the sentence around it is
    /// shared.
    /// </summary>
    protected override bool HasOwnText => true;

    public override string GetTagDescription() => Describe(base.GetTagDescription());
}
