/*
 * Puts NewBattleAction and NewActionValue into the first slot of the shown face, the second or
 * both, as the two flags say, and updates the value's modifier last, when the new pair is in
 * place.
 */
namespace Ondrel.BattleActions;

/// <summary>Makes something else of what purifies.</summary>
public sealed class EnhanceWithNewActionAction : EnhanceAction
{
    public BattleAction NewBattleAction { get; init; } = null!;

    protected override void Enhance(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        var face = diceInstance.ActionFace;
        if (firstAction) (face.BattleAction, face.ActionValue) = (NewBattleAction, NewActionValue);
        if (secondAction) (face.SecondBattleAction, face.SecondActionValue) = (NewBattleAction, NewActionValue);
        face.UpdateActionValueModifier();
    }
}
