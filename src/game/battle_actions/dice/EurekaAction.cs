namespace Ondrel.BattleActions;

/// <summary>Converts dice for the rest of the run.</summary>
public sealed class EurekaAction : ConvertAction
{
    protected override void ConvertFirstSecondAction(DiceInstance diceInstance, bool firstAction, bool secondAction) =>
        Forge(diceInstance, face => Convert(face, firstAction, secondAction));
}
