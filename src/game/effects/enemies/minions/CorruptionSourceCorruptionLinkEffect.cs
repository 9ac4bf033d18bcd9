/*
 * Lets the corruption source carry another effect under a link. Both kinds of activation and the
 * removal are passed on to the inner Effect with the source as owner. The inner results are
 * dropped for UNCHANGED, so an inner effect that counts itself down does not lower the link.
 */
namespace Ondrel;

/// <summary>The source's end of a link. It acts like another effect, but never runs out by itself.</summary>
public sealed class CorruptionSourceCorruptionLinkEffect : EnemyEffect
{
    public Effect Effect { get; init; } = null!;

    /// <summary>The minion's end of the same link.</summary>
    public CorruptionLinkEffect CorruptionLinkEffect { get; init; } = null!;

    /// <summary>The other effect is described as endless.</summary>
    public bool HiddenLink { get; init; }

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Effect.ActivateEffect(effectAmount, owner);
        return UNCHANGED;
    }

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        Effect.ActivateEffectWithSource(effectAmount, owner, source);
        return UNCHANGED;
    }

    /// <summary>
    /// The inner effect cleans up although the owner may not carry it directly; HiddenEffect, for
    /// one, checks that before it shows the dice again.
    /// </summary>
    public override void RemoveEffect(int effectAmount, SceneObject owner) => Effect.RemoveEffect(effectAmount, owner);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        // The minion's end adds and removes its own Effect on the source, so that reference has to
        // lead back here.
        check.That(CorruptionLinkEffect?.Effect == this, "The two ends of a link name each other", nameof(CorruptionLinkEffect));
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var minion =
            owner?.EnemyData.CorruptedAnimalName == "CorruptedVadorezo"
                ? CorruptionLinkEffect.CorruptedAssistantID
                : CorruptionLinkEffect.CorruptedSentinelID;
        // INFINITY makes an inner effect such as HiddenEffect choose its endless wording instead
        // of a number.
        return Effect.GetEffectDescription(HiddenLink ? EffectsValues.INFINITY : amount, owner: null)
            + "\n"
            + Texts.Format("CorruptedLinkEffectStayActive", Texts.GetLocalizedString(minion));
    }
}
