using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action's own text has places for the chance of an epic die and for the number of dice.</summary>
public sealed class InvokeCustomBattleActionDescription : CustomBattleActionDescription<InvokeAction>
{
    protected override string Describe(Amount amount, InvokeAction action) =>
        LineAbove(action.ExtraBattleAction) + FillRaw(action, action.StartingEpicPercentage, DiceAmount(amount));

    protected override IEnumerable<Effect> EffectsOf(InvokeAction action) => action.ExtraBattleAction?.GetEffects() ?? [];

    /// <summary>A face without a value brings one die.</summary>
    internal static object DiceAmount(Amount amount) => new Amount(amount.Base == EffectsValues.NO_VALUE ? 1 : amount.Base).InText;
}

/// <summary>The text's second line says that the die stays for the battle.</summary>
public sealed class InvokeSpecificDieCustomBattleActionDescription : CustomBattleActionDescription<InvokeAction>
{
    protected override string GetKey(BattleAction battleAction) => "InvokeSpecificDie";

    protected override string Describe(Amount amount, InvokeAction action)
    {
        var frame = GetRawLocalizedDescription(action);
        if (action.DestroyDieAfterInvoking || action.InvokedDieWontStayOnDrawPoolForTheRestOfTheBattle)
            frame = frame.Split('\n')[0];
        var text =
            LineAbove(action.ExtraBattleAction)
            + SmartText.Format(frame, action.SpecificDiceTag!.GetTagName(), InvokeCustomBattleActionDescription.DiceAmount(amount));
        return action.DestroyDieAfterInvoking ? text + "\n" + Localized("Purge_D") : text;
    }

    protected override IEnumerable<Effect> EffectsOf(InvokeAction action) => action.ExtraBattleAction?.GetEffects() ?? [];
}
