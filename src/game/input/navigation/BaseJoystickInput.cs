namespace Ondrel;

/// <summary>
/// Leads keys or a pad through one panel of the run while it is enabled. All of them lie on the hub's object, which starts the
/// one whose panel opens.
/// </summary>
public abstract class BaseJoystickInput : Component
{
    private long startedAt;

    protected BaseJoystickInput() => Enabled = false;

    protected static InputManager InputManager => InputManager.Instance;

    /// <summary>Keys or a pad lead, and their presses in this step are not meant for the panel that was open until now.</summary>
    protected bool IsLeading =>
        !InputManager.IsPauseOrIsJoystickNotBeingUsed() && !InputManager.IsPressAnswered && startedAt != World.Clock.Steps;

    /// <summary>What has the focus.</summary>
    public virtual ZoomableInstance? GetCurrentZoomableInstance() => null;

    /// <param name="hasFocus">Whether the focus comes, which only keys or a pad bring, or goes.</param>
    public virtual void CurrentZoomableInstanceOnMouseOverExit(bool hasFocus) => Hover(GetCurrentZoomableInstance(), hasFocus);

    /// <summary>The pause menu opens above the panel.</summary>
    public virtual void OnAfterOptionPressed() { }

    /// <summary>The pause menu has closed.</summary>
    public virtual void OnAfterResumePressed() { }

    /// <inheritdoc cref="InputManager.GetMove"/>
    protected static Arrow? GetArrow() => InputManager.GetMove();

    /// <inheritdoc cref="InputManager.IsPushed"/>
    protected static bool IsPushed(Arrow arrow) => InputManager.IsPushed(arrow);

    /// <param name="isOpen">Whether the focus can go to a place now.</param>
    /// <returns>The row by which the player wants to move in this step, and where it leads.</returns>
    protected static (FocusMove Move, int Place)? FindMove(IReadOnlyList<FocusMove> moves, int from, Func<int, bool> isOpen)
    {
        foreach (var move in moves)
        {
            if (move.From != from || !IsPushed(move.By) || move.When?.Invoke() == false)
                continue;
            foreach (var place in move.To)
                if (isOpen(place))
                    return (move, place);
        }
        return null;
    }

    /// <summary>A button of the run's panels as a thing that can have the focus.</summary>
    protected static ZoomableInstance ZoomOf(Button button) =>
        button.Object.Get<ZoomableInstance>() ?? button.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);

    /// <summary>A card answers only to the pointer, so keys and pads have a way of their own to it.</summary>
    protected static void Hover(ZoomableInstance? item, bool value)
    {
        if (value && !InputManager.IsJoystickBeingUsed)
            return;
        switch (item)
        {
            case ZoomableCard card when value:
                card.OnMouseOverJoystick();
                break;
            case ZoomableCard card:
                card.OnMouseExitJoystick();
                break;
            case { } when value:
                item.BeginHover();
                break;
            default:
                item?.EndHover();
                break;
        }
    }

    /// <summary>
    /// In a step without a press: a button may come later than its panel, a card may have been dealt anew under the focus, and a
    /// tooltip stays where it opens, so that a thing is hovered once it has arrived.
    /// </summary>
    protected void KeepFocus()
    {
        if (GetCurrentZoomableInstance() is { MouseOver: false })
            CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
    }

    protected override void OnActivated()
    {
        startedAt = World.Clock.Steps;
        InputManager.OnAfterOptionPressed += OnAfterOptionPressed;
        InputManager.OnAfterResumePressed += OnAfterResumePressed;
    }

    protected override void OnDeactivated()
    {
        if (InputManager.InstanceOrNull is not { } input)
            return;
        input.AnswerPress();
        input.OnAfterOptionPressed -= OnAfterOptionPressed;
        input.OnAfterResumePressed -= OnAfterResumePressed;
    }
}
