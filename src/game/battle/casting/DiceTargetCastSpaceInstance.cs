namespace Ondrel;

/// <summary>A slot for one die that an action is to work on.</summary>
public sealed class DiceTargetCastSpaceInstance : Component
{
    public DiceInstance? DiceInstance { get; private set; }

    private static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    /// <summary>The die is chosen.</summary>
    public void ActionDrop(DiceInstance diceInstance)
    {
        DiceInstance = diceInstance;
        diceInstance.DicePlacedOnDiceTargetCastSpace(this);
        Panel.Fly(diceInstance, Transform.Position);
        Panel.ChooseDiceAction?.DiceSelected(diceInstance);
        Panel.ToggleCastButton(true);
        Panel.AskForDice();
    }

    /// <summary>The player takes it back.</summary>
    public void ActionRemoved(DiceInstance diceInstance)
    {
        DiceInstance = null;
        Panel.AskForDice();
        if (Panel.ChooseDiceAction is not { } action)
        {
            Debug.LogMistake("----- actionInstance form actionInstanceReference is NULL -----");
            return;
        }
        Debug.Log($"ACTION REMOVED: chooseDiceAction{action.Name}");
        action.DiceDeselected(diceInstance);
        if (action.DiceDeselectedTurnOffCastButton())
            Panel.ToggleCastButton(false);
    }

    /// <summary>The choice is over. What becomes of the die is somebody else's business.</summary>
    public void Store()
    {
        DiceInstance?.ResetDiceTargetCastSpaceInstance();
        DiceInstance = null;
        Object.SetActive(false);
    }
}
