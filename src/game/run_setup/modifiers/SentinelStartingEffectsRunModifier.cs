/*
 * Adds the configured effects to a shared hook list on Initialize, and words the description from
 * the first effect alone. Check requires that first entry to exist, to have an effect and to be
 * infinite, which the description takes for granted when it indexes the list and wraps the name in
 * the "Infinity" text.
 */
namespace Ondrel;

/// <summary>Every sentinel that is gained begins its battles with further effects.</summary>
public sealed class SentinelStartingEffectsRunModifier : RunModifier
{
    /// <summary>The description names the first, and calls it endless.</summary>
    public required IReadOnlyList<StartingEffect> StartingEffects { get; init; }

    protected override string DescriptionKey => "SentinelsGainEffect";

    public override void Initialize()
    {
        foreach (var effect in StartingEffects)
            Hooks.SentinelStartingEffectsRunModifiers.Add(effect);
    }

    public override string GetLocalizedDescription()
    {
        var effect = Texts.Format("Infinity", StartingEffects[0].Effect!.GetEffectName());
        return SmartText.Format(LocalizedDescription, effect);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            StartingEffects is [{ Effect: not null, EffectAmount: EffectsValues.INFINITY }, ..],
            "The first effect is an endless one",
            nameof(StartingEffects)
        );
    }
}
