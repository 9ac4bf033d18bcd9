/*
 * Describes actions on dice by filling a text with names and values and, where a further action
 * depends on the first, adding its description through IfYouDo. Two classes replace the key with a
 * fixed one, so their wording does not depend on the action's own key. The last class has no text
 * and hands everything to its inner action.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed class MoonBathCustomDescription : CustomBattleActionDescription<MoonBathAction>
{
    /// <summary>
    /// The whole purification sentence is itself place 0, followed by the hex's name, the face's
    /// value and the additional times; a translation may reorder the places but not renumber them.
    /// </summary>
    protected override string Describe(Amount amount, MoonBathAction action) =>
        FillRaw(
            action,
            IfYouDo(action.PurifyAction.GetActionDescription(amount)),
            action.TagHexDie.GetTagName(),
            amount.InText,
            action.ParalyzedHexDieAdditionalTimes
        );
}

public sealed class TimelessCustomDescription : CustomBattleActionDescription<TimelessAction>
{
    protected override string GetKey(BattleAction battleAction) => "Timeless_D";

    /// <summary>
    /// The second action is described without an amount from this face, so the face's value shows
    /// only in the first line.
    /// </summary>
    protected override string Describe(Amount amount, TimelessAction action) =>
        FillRaw(action, amount.TotalInText) + "\n" + IfYouDo(action.SecondAction.GetActionDescription());

    protected override IEnumerable<Effect> EffectsOf(TimelessAction action) => action.SecondAction.GetEffects();
}

public sealed class ChangeDiceActionForOneTurnCustomDescription : CustomBattleActionDescription<ChangeDiceActionForOneTurnAction>
{
    protected override string GetKey(BattleAction battleAction) => "ChangeEnemyDieFace";

    /// <summary>
    /// Up to three lines in a fixed order: the changed face, the extra action if there is one, and
    /// the note on doom. The extra line must follow the first directly, since "if you do" refers
    /// back to it.
    /// </summary>
    protected override string Describe(Amount amount, ChangeDiceActionForOneTurnAction action)
    {
        var text = FillRaw(action, action.ActionToChange.GetActionName(), amount.InText);
        if (action.ExtraBattleAction is { } extra)
            text += "\n" + IfYouDo(extra.GetActionDescription());
        return action.NotAffectedByDoom ? text + "\n" + Localized("IgnoreDoom") : text;
    }

    /// <summary>
    /// Without an extra action the list is empty, not null, so callers can go through it directly.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(ChangeDiceActionForOneTurnAction action) =>
        action.ExtraBattleAction?.GetEffects() ?? [];
}

public sealed class PrecisionMantraActionCustomDescription : CustomBattleActionDescription<PrecisionMantraAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The amount is passed on whole and not as a plain number, so the inner action sees the same
    /// amount as this one.
    /// </summary>
    protected override string Describe(Amount amount, PrecisionMantraAction action) =>
        action.PrecisionMantraLogicAction.GetActionDescription(amount);
}
