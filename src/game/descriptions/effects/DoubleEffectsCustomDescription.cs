/*
 * Describes the doubling of an effect, with another outcome for a unit that has none of it and a
 * further line when the action fortifies. Describe chooses the sentence and DoubleOrGain builds
 * the one with two outcomes. The action's own text is read only for the fortify line, and
 * CheckPair asks for it in that same case.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Tells too what happens to a unit that has nothing to double.</summary>
public sealed class DoubleEffectsCustomDescription : CustomBattleActionDescription<DoubleEffectsAction>
{
    /// <summary>The sentence speaks to the player, where it otherwise speaks of "the target".</summary>
    public bool PlayerTarget { get; init; }

    public bool EnemyTarget { get; init; }

    public override bool HasOwnText => false;

    public override void CheckPair(AssetCheck check, BattleAction battleAction)
    {
        base.CheckPair(check, battleAction);
        if (battleAction is DoubleEffectsAction { FortifyEffect: not null })
            check.HasText(GetKey(battleAction), nameof(BaseBattleActionData));
    }

    protected override string Describe(Amount amount, DoubleEffectsAction action)
    {
        // With no fallback action, only the first doubled effect is named, so the list must hold
        // at least one.
        var text = action.NothingToDoubleEffectAction is { } otherwise
            ? DoubleOrGain(otherwise.Effect.GetEffectName(), action.NothingToDoubleEffectActionAmount)
            : Texts.Format("DoubleEffect", action.ActionDoubleEffects[0].GetEffectName());
        return action.FortifyEffect is null ? text : text + "\n" + FillRaw(action, amount.BaseInText);
    }

    protected override IEnumerable<Effect> EffectsOf(DoubleEffectsAction action) =>
        action.FortifyEffect is { } fortify ? [.. action.ActionDoubleEffects, fortify] : action.ActionDoubleEffects;

    private string DoubleOrGain(string name, int gain)
    {
        // PlayerTarget wins if both flags are set.
        var (doubleKey, gainKey) =
            PlayerTarget ? ("DoubleEffectOnPlayer", "PlayerSelfEffect")
            : EnemyTarget ? ("DoubleEffectOnEnemy", "ThatEnemyEffect")
            : ("DoubleEffectOnTarget", "ThatTargetEffect");
        // The gain sentence is filled first, with the amount at {0} and the name at {1}, and then
        // goes whole into {1} of the doubling text.
        return Texts.Format(doubleKey, name, SmartText.Format(Localized(gainKey).LowercaseFirst(), gain, name));
    }
}
