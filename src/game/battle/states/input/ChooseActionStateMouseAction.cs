namespace Ondrel.GameStates;

/// <summary>Picks up dice and virtues, by a click or by dragging them.</summary>
public sealed class ChooseActionStateMouseAction : Action
{
    public override void Execute(float d)
    {
        InputManager.TouchDragInput();
        InputManager.MouseInput(Click, null, beforeRaycastCheck: true);
        InputManager.PickUpClicked();
    }

    /// <summary>A press that began elsewhere, or dragged something that can't be used, is no click on what lies here.</summary>
    private static void Click(SceneObject hit)
    {
        if (hit.GetAbove<ActionInstance>() is { } thing && InputManager.IsTouched(thing))
            InputManager.Click(thing);
    }
}

/// <summary>Dice and virtues have keys that pick them up, and the key that ends the turn lets those speak up that keep it from ending.</summary>
public sealed class ChooseActionStateMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        if (InputManager.GetEndTurnButtonUp() && !States.ChooseActionState.EndTurnAvailable)
            States.ChooseActionState.TellWhatTurnWaitsFor();
        InputManager.ClickByKey();
    }
}

/// <summary>The number keys choose dice for the action that asks for some.</summary>
public sealed class ChooseDiceStatePlayerDiceMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        if (PlayerDiceManager.Instance.FindDieOfReleasedKey() is { } die)
            DiceTargetCastSpacePanel.Instance.Toggle(die);
    }
}
