/*
 * Picks the text by whether the hex goes to the bag, then fills in the number and a die name taken
 * from a specific die or from the hex's tag.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Which hex goes where, and how many of it.</summary>
public sealed class AddDieOnPoolActionCustomDescription : CustomBattleActionDescription<HexAction>
{
    protected override string GetKey(BattleAction battleAction) => ((HexAction)battleAction).Bag ? "HexIntoDrawPool" : "HexIntoDiscard";

    protected override string Describe(Amount amount, HexAction action)
    {
        // The + binds before the ??, so "_N" is added only to DiceName: "FrostDie" gives
        // "Frost_N", while an id from Dice is used unchanged.
        var die = action.UseDiceOfForDescription
            ? DiceTier.WithinSentence(
                Texts.Format("DiceOf", Localized(action.Dice?.GetNameID() ?? action.DiceName!.Replace("Die", "") + "_N"))
            )
            : action.TagHexDie!.GetTagName();
        return FillRaw(action, amount.TotalInText, die);
    }
}
