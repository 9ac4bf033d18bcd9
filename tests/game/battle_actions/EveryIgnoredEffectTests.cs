/*
 * Checks that an action's text tells the truth about Empower and Doom. Each action is cast in two
 * battles built alike, once without the effects and once with them, and the inherited test
 * collects the mismatches. Cast returns the purification and corruption done along with the
 * description, and Compare sets the change between the two runs against what the text says.
 */
using System.Text.RegularExpressions;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Whatever purifies or corrupts is raised by Empower or Doom, or else its text says that it isn’t.</summary>
public sealed partial class EveryIgnoredEffectTests : EveryActionTests
{
    private const int Raise = 3;

    /// <summary>What an effect deals when it is set off is the effect's own, not the die's.</summary>
    private protected override bool IsCastSo(BattleAction action) =>
        action.GetDiceActionLogic(2) is not null && action is not (TriggerEffectAction or DefaultEffectAction);

    private protected override void Try(BattleAction action)
    {
        var (face, character) = (FaceOf(action), FurnishedBattle.CharacterFor(action));
        var (plain, _) = Cast(face, character, raise: 0);
        var (raised, text) = Cast(face, character, Raise);
        Compare(plain.Purified, raised.Purified, "purification", PromisesPurification().IsMatch(text));
        Compare(plain.Corrupted, raised.Corrupted, "corruption", PromisesCorruption().IsMatch(text));

        void Compare(int before, int after, string kind, bool isPromised)
        {
            var saysSo = IgnoredEffects().Match(text).Value.Contains(kind) || text.Contains("Nothing makes this corruption stronger");
            // Fails when the rise and the disclaimer agree: from 4 to 7 with a text that says it's
            // ignored, or from 4 to 4 with one that doesn't. With 0 before there is nothing to
            // raise, so no verdict.
            if (isPromised && before > 0 && after > before == saysSo)
                throw new ArenaException($"The {kind} rises from {before} to {after}: \"{text}\"");
        }
    }

    private static ((int Purified, int Corrupted), string Text) Cast(ShownFace face, string character, int raise)
    {
        using var battle = FurnishedBattle.ToCast(face, character);
        var units = battle.Enemies.Append(battle.Player).Append(battle.Sentinels[0]).ToList();
        if (raise > 0)
            battle.Give(battle.Player, "EmpowerEffect", raise).Give(battle.Player, "DoomEffect", raise);
        // Each measured unit starts at 50, so that its change in either direction is its distance
        // from 50.
        battle.Do(() => units.ForEach(static unit => unit.Corruption.SetCorruption(50, 99)));
        var action = battle.Hand[0].ActionFace.BattleAction!;
        var text = action.BaseBattleActionData!.GetActionDescription(new(action, 2));
        // True sorts above false, so a move at the main enemy comes first, and another is taken
        // only if there is none.
        if (Move.Find(battle.Hand[0]).OrderByDescending(move => move.Target == battle.Enemy).FirstOrDefault() is { } move)
            Cast(battle, move);
        var changes = units.Select(static unit => (int)unit.Corruption.CurrentCorruption - 50).ToList();
        // Summed apart so that they don't cancel out: changes of -4, 3 and -2 give 6 purified and
        // 3 corrupted.
        return ((-changes.Where(static change => change < 0).Sum(), changes.Where(static change => change > 0).Sum()), text);
    }

    /// <summary>
    /// [^.]* keeps the verb and the noun within one sentence.
    /// </summary>
    [GeneratedRegex(@"\b([Dd]eal|takes?)\b[^.]*\bpurification|\b[Pp]urify\b|\bverse")]
    private static partial Regex PromisesPurification();

    [GeneratedRegex(@"\b([Dd]eal|takes?)\b[^.]*\bcorruption")]
    private static partial Regex PromisesCorruption();

    /// <summary>
    /// The apostrophe is the typographic one, so a text with a straight one wouldn't match. Without
    /// a match the value is empty and contains no kind.
    /// </summary>
    [GeneratedRegex("Effects that raise the .* don’t work here")]
    private static partial Regex IgnoredEffects();
}
