using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>For a turn, the faces of a sentinel's dice that purify do something else.</summary>
public sealed class OptimizeEffect : Effect
{
    public BattleAction BattleActionToChange { get; init; } = null!;

    public int AmountToChange { get; init; }

    public Dice TurnPurifiesIntoNewAction(Dice dice)
    {
        foreach (var face in dice.GetDiceFaces())
        {
            if (face.BattleAction is PurifyAction)
            {
                face.BattleAction = BattleActionToChange;
                face.ActionValue = AmountToChange;
            }
            if (face is { EnableSecondAction: true, SecondBattleAction: PurifyAction })
            {
                face.SecondBattleAction = BattleActionToChange;
                face.SecondActionValue = AmountToChange;
            }
        }
        return dice;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(BattleActionToChange.GetActionName(), AmountToChange, InText(amount));
}
