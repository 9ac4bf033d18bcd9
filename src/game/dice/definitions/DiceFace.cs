using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>One side of a die.</summary>
public sealed class DiceFace : ActionFace
{
    public DiceFace() { }

    public DiceFace(string faceName, int actionValue, BattleAction? battleAction)
        : base(faceName, actionValue, battleAction) { }

    public DiceFace(string faceName, int actionValue, BattleAction? battleAction, int secondActionValue, BattleAction? secondBattleAction)
        : base(faceName, actionValue, battleAction, secondActionValue, secondBattleAction) { }

    /// <summary>A twin that shows the same numbers, but has forgotten what made them.</summary>
    public DiceFace(DiceFace from)
        : base(from.FaceName, from.ActionValue, from.BattleAction)
    {
        ActionValueModifier = from.ActionValueModifier;
        NewActionValue = from.NewActionValue;
        NewBattleAction = from.NewBattleAction;
        KeepChanges = from.KeepChanges;
        KeepChangesForBattle = from.KeepChangesForBattle;
        Timeless = from.Timeless;
        if (!from.EnableSecondAction)
            return;
        EnableSecondAction = true;
        SecondActionValue = from.SecondActionValue;
        SecondBattleAction = from.SecondBattleAction;
        SecondActionValueModifier = from.SecondActionValueModifier;
        NewSecondActionValue = from.NewSecondActionValue;
        NewSecondBattleAction = from.NewSecondBattleAction;
    }

    /// <summary>A die that lands on this face stays in the hand after its use.</summary>
    public bool Timeless { get; set; }
}
