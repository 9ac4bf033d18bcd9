namespace Ondrel.BattleActions;

/// <summary>Enhances dice for the rest of the run. They go home first and light up there, all at once.</summary>
public sealed class BrightEnhancementAction : EnhanceAction
{
    /// <summary>Seconds from the cast to its second sound.</summary>
    public float SecondSFXDelay { get; init; }

    protected override void Enhance(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        var shown = diceInstance.ActionFace;
        var value = FinalValue(diceInstance);
        var first = shown.BattleAction;
        var second = shown.SecondBattleAction;
        Forge(diceInstance, face =>
        {
            if (firstAction)
            {
                face.BattleAction = first;
                face.ActionValue = value;
            }
            if (secondAction)
            {
                face.EnableSecondAction = true;
                face.SecondBattleAction = second;
                face.SecondActionValue = value;
            }
        });
        shown.UpdateActionValueModifier();
    }

    protected override void Show(List<DiceInstance> dice, bool areChosen, Action afterwards)
    {
        if (areChosen)
            SendHome(dice);
        InvokeAlternatives.InvokeNowOrLater(SecondSFXDelay, () =>
        {
            if (dice.Exists(static die => !die.Discarding && die.Object.IsActive))
                PlaySecondSFX();
        });
        ShowAndEnd(dice, areChosen: false, Delay, afterwards);
    }
}
