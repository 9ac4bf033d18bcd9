/*
 * Describes an action whose result depends on the orb. Describe picks the layout by whether
 * OneOrbGoodActionStarAbility is set; OrbLine and OtherOrbsLine then choose label and sentence,
 * and both go through Line to be formatted and marked.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A line for each orb, or one for the good orb and one for the others. The line that holds now is bold.</summary>
public sealed class MultiStarCustomDescription : MultipleActionCustomDescription<MultiStarAction>
{
    /// <summary>
    /// Characters that OrbLine cuts from the front of "ActionTopicFormat", so the format has to
    /// begin with a bullet of this length in each language.
    /// </summary>
    private const int LengthOfBullet = 2;

    protected override string Describe(Amount amount, MultiStarAction action)
    {
        var text = action.OneOrbGoodActionStarAbility is { } good
            ? OrbLine(good, action.OneOrbGoodCustomAmount ?? amount.Base) + "\n" + OtherOrbsLine(good)
            : string.Join('\n', action.OrbActions.Select(under => OrbLine(under.StarAbility, amount.Base)));
        // The sign of MoveOrbAmount is dropped, so -2 is told as 2. MoveOrbsAction must be set
        // whenever MoveOrbsAfterCasting is.
        return action.MoveOrbsAfterCasting
            ? text + "\n\n" + action.MoveOrbsAction!.GetActionDescription(Math.Abs(action.MoveOrbAmount))
            : text;

        // The orb's picture stands in for the bullet.
        string OrbLine(StarAbility orb, int value) =>
            Line(
                Localized("ActionTopicFormat")[LengthOfBullet..],
                orb.GetLocalizedNameWithSprite(),
                action.GetOrbAction(orb).BattleAction.GetActionDescription(value),
                holdsNow: MultiStarAction.AddHighlightToDescription(orb)
            );

        // The first entry that isn't the good orb speaks for the rest, so they need to share one
        // result; First throws if there is no such entry.
        string OtherOrbsLine(StarAbility good) =>
            Line(
                Localized("ActionTopicFormat"),
                Localized("OtherOrbs"),
                action.OrbActions.First(under => under.StarAbility != good).BattleAction.GetActionDescription(amount.Base),
                holdsNow: !MultiStarAction.AddHighlightToDescription(good)
            );
    }

    protected override IEnumerable<Effect> EffectsOf(MultiStarAction action) =>
        action.OrbActions.SelectMany(static under => under.BattleAction.GetEffects()).Distinct();

    private static string Line(string format, string label, string sentence, bool holdsNow) =>
        Marked(SmartText.PlainFormat(format, label, sentence), holdsNow);
}
