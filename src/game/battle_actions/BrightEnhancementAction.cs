/*
 * Copies the shown face's actions and its final value into a die through Forge, for whichever of
 * the two actions is asked for. Show plays the enhancement and passes on the step that follows it.
 */
namespace Ondrel.BattleActions;

/// <summary>Enhances dice for the rest of the run. They go home first and light up there, all at once.</summary>
public sealed class BrightEnhancementAction : EnhanceAction
{
    protected override void Enhance(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        // Read once before forging, so that the callback writes the same actions and value to
        // whatever face it is given.
        var (shown, value) = (diceInstance.ActionFace, FinalValue(diceInstance));
        var (first, second) = (shown.BattleAction, shown.SecondBattleAction);
        Forge(diceInstance, face =>
        {
            if (firstAction) (face.BattleAction, face.ActionValue) = (first, value);
            if (secondAction) (face.EnableSecondAction, face.SecondBattleAction, face.SecondActionValue) = (true, second, value);
        });
        shown.UpdateActionValueModifier();
    }

    protected override void Show(List<DiceInstance> dice, bool areChosen, Action afterwards)
    {
        if (areChosen)
        {
            foreach (var die in dice) SetDiceInstanceGoBackToOriginalPositionAnimation(die, null, thenChoose: false);
            PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
        }
        ShowAndEnd(dice, goBackToDiceTray: false, EnhanceDelay, () =>
        {
            // The sound needs at least one die that is active and not being discarded; the next
            // step runs either way.
            if (dice.Exists(static die => !die.Discarding && die.Object.IsActive)) PlaySecondSFX();
            afterwards();
        });
    }
}
