namespace Ondrel.BattleActions;

/// <summary>Converts dice for the rest of the run.</summary>
public sealed class EurekaAction : ConvertAction
{
    protected override void ConvertFirstSecondAction(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        var shown = diceInstance.ActionFace;
        Forge(diceInstance, face =>
        {
            // The pool's die gets the second action that the player saw, even one that the battle has changed.
            if (secondAction)
                face.SecondBattleAction = shown.SecondBattleAction;
            Convert(face, firstAction, secondAction);
        });
    }
}
