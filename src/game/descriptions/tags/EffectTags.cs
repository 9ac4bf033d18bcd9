/*
 * Holds tags that complete their explanation when it is read, by overriding GetTagDescription.
 * Some add to their own text or fill its places; those without a text of their own borrow one from
 * an effect or from shared texts. The effects they read have to be set at creation.
 */
namespace Ondrel;

public sealed class HiddenTag : Tag
{
    public override string GetTagDescription() => $"{base.GetTagDescription()}\n{Texts.GetLocalizedString("HiddenRemovedByReroll")}";
}

public sealed class AgonyCustomTag : Tag
{
    /// <summary>What the tag's text says that the bearer gains.</summary>
    public Effect EffectToReceive { get; init; } = null!;

    public override string GetTagDescription() =>
        SmartText.Format(base.GetTagDescription(), MidSentence(Texts.GetLocalizedString("AtTheEndOfTheirTurn")));
}

public sealed class DodgeCustomTag : Tag
{
    public Effect DodgeEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    /// <summary>
    /// With no value and no owner, the effect explains itself in general.
    /// </summary>
    public override string GetTagDescription() => DodgeEffect.GetEffectDescription(EffectsValues.NO_VALUE, owner: null);
}

/// <summary>What the player's head start comes to while a sentinel renews it every turn.</summary>
public sealed class BoostVadorezoLinkEffectCustomTag : Tag
{
    protected override bool HasOwnText => false;

    /// <summary>
    /// The number of dice isn't known here, so X stands in its place.
    /// </summary>
    public override string GetTagDescription() =>
        Texts.Format("AddDie", ShownNumber.Unknown(Texts.GetLocalizedString("X")))
        + PlayerEffectsList.Instance.PlayerBoostEffect.GetDieDiscardedDuringDrawPhasePurificationDescription();
}

public sealed class ObscureCustomTag : Tag
{
    public ObscureEffect ObscureEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override string GetTagDescription() =>
        Texts.GetLocalizedAfterFirstCantSeeMeterTagBase(ObscureEffect.GetLocalizedDescription(), ObscureEffect);
}

public sealed class FissionExpertiseCustomTag : Tag
{
    public Effect AstriumEffect { get; init; } = null!;

    public override string GetTagDescription() =>
        SmartText.Format(base.GetTagDescription(), Texts.GetLocalizedThenDecreaseEffect(AstriumEffect, 1));
}

public sealed class VortexBubbleCustomTag : Tag
{
    /// <summary>
    /// Only fills a place in the text; nothing is limited by it here.
    /// </summary>
    private const int ManyBubbles = 99;

    public VortexBubbleEffect VortexBubbleEffect { get; init; } = null!;

    /// <summary>
    /// The tag's own text is filled first and then becomes the first part of the shared frame. The
    /// flag is negated because true asks for the word for purifying, which fits a bubble that is
    /// not corrupted.
    /// </summary>
    public override string GetTagDescription() =>
        Texts.Format(
            "VortexBubbleTagBaseDescription",
            SmartText.Format(base.GetTagDescription(), ManyBubbles),
            VortexBubbleEffect.GetEffectName(),
            Texts.GetLocalizedPurifyOrCorruptionWord(!VortexBubbleEffect.CorruptedBubble),
            VortexBubbleEffect.PurifyCorruptAmountToTrigger
        );
}

public sealed class SoulHeatTag : Tag
{
    /// <summary>
    /// The limit comes from the button's data, so a change there reaches this text too.
    /// </summary>
    public override string GetTagDescription() => SmartText.Format(base.GetTagDescription(), SoulHeatCustomButtonDescriptionData.Limit);
}
