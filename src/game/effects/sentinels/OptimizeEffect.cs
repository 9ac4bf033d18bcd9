using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>For a turn, the faces of a sentinel's dice that purify do something else.</summary>
public sealed class OptimizeEffect : Effect
{
    public BattleAction BattleActionToChange { get; init; } = null!;

    public int AmountToChange { get; init; }

    public void TurnPurifiesIntoNewAction(Dice dice)
    {
        foreach (var face in dice.GetDiceFaces())
            face.Replace(static action => action is PurifyAction, BattleActionToChange, AmountToChange);
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(BattleActionToChange.GetActionName(), AmountToChange, InText(amount));
}
