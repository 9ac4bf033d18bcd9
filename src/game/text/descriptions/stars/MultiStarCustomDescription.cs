/*
 * Builds the text of an action whose effect depends on the orb. Describe gives each orb its own
 * line, or, where one orb is singled out, a line for it and one for the rest, and Line writes and
 * highlights each. EffectsOf gathers the effects behind those lines.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A line for each orb, or one for the good orb and one for the others. The line that holds now is bold.</summary>
public sealed class MultiStarCustomDescription : MultipleActionCustomDescription<MultiStarAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, MultiStarAction action)
    {
        // The singled-out orb uses its custom amount if there is one, while the others keep the
        // base: with base 3 and custom 5 the lines are told with 5 and 3, without a custom amount
        // both with 3. The second line's highlight is the negation of the first's, so the two
        // conditions cannot both hold.
        var text = action.OneOrbGoodActionStarAbility is { } good
            ? OrbLine(good, action.OneOrbGoodCustomAmount ?? amount.Base)
                + "\n"
                + Line(
                    Localized("OtherOrbs"),
                    action.GetBattleActionOtherOrbsOrbGoodDescription(),
                    amount.Base,
                    !MultiStarAction.AddHighlightToDescription(good)
                )
            : string.Join('\n', action.StarAbilities.Select(orb => OrbLine(orb, amount.Base)));
        // MoveOrbsAction must be set whenever MoveOrbsAfterCasting is. The amount loses its sign
        // here, so -2 and 2 are both told as 2.
        return action.MoveOrbsAfterCasting
            ? text + "\n\n" + action.MoveOrbsAction!.GetActionDescription(Math.Abs(action.MoveOrbAmount))
            : text;

        string OrbLine(StarAbility orb, int value) =>
            Line(orb.GetLocalizedNameWithSprite(), action.GetBattleAction(orb), value, MultiStarAction.AddHighlightToDescription(orb));
    }

    /// <summary>
    /// Orbs may share an effect, which Distinct then lists once.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(MultiStarAction action) =>
        action.StarAbilities.SelectMany(orb => action.GetBattleAction(orb).GetEffects()).Distinct();

    private string Line(string label, BattleAction action, int value, bool holdsNow)
    {
        var line = SmartText.PlainFormat(Texts.GetLocalizedActionTopicFormat(), label, action.GetActionDescription(value));
        return holdsNow && IsAddHighlight() ? GetHighlightedDescription(line) : line;
    }
}
