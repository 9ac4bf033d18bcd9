/*
 * Explains effects that carry a battle action, by describing that action with UNLOCKABLES_VALUE as
 * its amount and setting the result into a localized sentence. Both tags share the sentence for a
 * defeated enemy, and special kinds of effect extend or replace it.
 */
namespace Ondrel;

/// <summary>Explains what an enemy with the effect does as it is freed.</summary>
public sealed class OnPurgedActivateActionEffectCustomTag : Tag
{
    public OnPurgedActivateActionEffect OnPurgedActivateActionEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override string GetTagDescription()
    {
        var effect = OnPurgedActivateActionEffect;
        var action = effect.BattleAction.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE).LowercaseFirst();
        var rule = SmartText.Format(Texts.GetLocalizedWhenEnemyDefeatedTagBase(), effect.GetEffectName(), action);
        // BlightedSoul adds a second line, built from the effect's own description, and leaves the
        // rule above it unchanged.
        return effect.BlightedSoul
            ? rule + "\n" + Texts.GetLocalizedAfterFirstCantSeeMeterTagBase(effect.GetLocalizedDescription(), effect)
            : rule;
    }
}

/// <summary>Explains a bomb or the wave.</summary>
public sealed class AreaPurifyCorruptEffectCustomTag : Tag
{
    public AreaPurifyCorruptEffect AreaPurifyCorruptEffect { get; init; } = null!;

    /// <summary>
    /// Only the RadiantBomb branch below reads the base description. The wave looks its text up by
    /// TagID, and other bombs use the shared sentence.
    /// </summary>
    protected override bool HasOwnText => AreaPurifyCorruptEffect is { RadiantBomb: true };

    public override string GetTagDescription()
    {
        var effect = AreaPurifyCorruptEffect;
        var burst = effect.BattleAction.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE);
        // Wave is tested first, so an effect with both flags set gets the wave's text.
        return effect.Wave
                ? SmartText.Format(
                    Texts.GetLocalizedString(TagID + "_D"),
                    burst.RemoveLast(),
                    Texts.GetLocalizedThenEnemyLoseAllEffect(effect),
                    Texts.GetLocalizedX()
                )
            : effect.RadiantBomb ? SmartText.Format(base.GetTagDescription(), burst)
            : SmartText.Format(Texts.GetLocalizedWhenEnemyDefeatedTagBase(), effect.GetEffectName(), burst);
    }
}
