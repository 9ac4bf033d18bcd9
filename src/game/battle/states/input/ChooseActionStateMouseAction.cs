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

/// <summary>The number keys pick up dice, and the key that ends the turn lets those speak up that keep it from ending.</summary>
public sealed class ChooseActionStateMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        if (InputManager.GetEndTurnButtonUp() && !States.ChooseActionState.EndTurnAvailable)
            States.ChooseActionState.TellWhatTurnWaitsFor();
        PlayerDiceManager.Instance.FindDieOfReleasedKey()?.StartFollowingMouse();
        CheckVirtueKeys();
    }

    /// <summary>The first key belongs to the last virtue of the meter.</summary>
    private static void CheckVirtueKeys()
    {
        var keys = InputManager.GetVirtuesButtonUpInputs;
        for (var i = 0; i < keys.Count; i++)
            if (keys[i]() && States.IsOnChooseActionState)
                InputManager.RunesPanelInitializer?.Virtues.Reverse().ElementAtOrDefault(i)?.StartFollowingMouse();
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
