/*
 * Builds a rule from the effect's name and its action's text, and gives a blighted soul a second
 * line.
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
        // The action's text lands inside the frame's sentence, hence the small first letter.
        var action = effect.BattleAction.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE).LowercaseFirst();
        var rule = Texts.Format("WhenEnemyDefeatedTagBase", effect.GetEffectName(), action);
        return effect.BlightedSoul
            ? rule + "\n" + Texts.GetLocalizedAfterFirstCantSeeMeterTagBase(effect.GetLocalizedDescription(), effect)
            : rule;
    }
}
