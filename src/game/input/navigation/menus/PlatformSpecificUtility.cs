namespace Ondrel;

/// <summary>Leads keys and pads through a menu by rules of its own. What they come to is hovered, and what they press is clicked.</summary>
public abstract class PlatformSpecificUtility : FocusGuide
{
    private Tween? scroll;

    protected static readonly Arrow[] UpLeftDownRight = [Arrow.Up, Arrow.Left, Arrow.Down, Arrow.Right],
        UpDownLeftRight = [Arrow.Up, Arrow.Down, Arrow.Left, Arrow.Right];

    /// <summary>What has the focus in this menu.</summary>
    public SceneObject? CurrentSelectedObject =>
        World.Focus.Current?.Object is { } thing && thing.GetAbove<PlatformSpecificUtility>() == this ? thing : null;

    public ZoomableInstance? CurrentZoomableInstance => CurrentSelectedObject?.Get<ZoomableInstance>();

    /// <summary>A tooltip stays where it opens, so nothing is hovered until it has arrived.</summary>
    public bool IsScrolling => scroll is { IsPlaying: true };

    protected static InputManager Input => InputManager.Instance;

    protected Screen Screen => field ??= Object.GetAbove<Screen>()!;

    /// <summary>Keys or a pad lead, and nothing lies over this menu.</summary>
    protected bool Leads => Screen.IsOnTop && Input.DoKeysLeadMenus;

    protected virtual float ScrollSeconds => .25f;

    /// <summary>Of two directions pushed at once, the first of these counts.</summary>
    protected virtual Arrow[] MoveOrder => UpDownLeftRight;

    /// <summary>
    /// Moves the focus. The thing needs a control for that, and one whose button is off has a <see cref="FocusSpot"/> besides.
    /// </summary>
    public virtual void ChangeSelectedItem(SceneObject? thing) =>
        World.Focus.Select(thing?.Components.OfType<Control>().FirstOrDefault(static control => control.IsActive));

    /// <returns>Whether there was something to click.</returns>
    public virtual bool ClickItem(SceneObject? thing, bool clickEvenIfInactive = false)
    {
        if (thing is null || !thing.IsActive && !clickEvenIfInactive)
            return false;
        if (thing.Get<Button>() is { } button)
        {
            if (!thing.IsActive)
                button.Click();
            else if (button.IsUsable)
                button.OnPointerClick(default);
            else
                return false;
            return true;
        }
        if (thing.GetBelow<DropDown>(withInactive: true) is not { IsUsable: true } dropDown)
            return thing.Get<PointerTriggers>()?.InvokeFirst(PointerAct.Click) == true;
        dropDown.Object.Get<PointerTriggers>()?.Invoke(PointerAct.Click);
        if (!dropDown.IsExpanded)
            Input.InitializeDropdownJoystickInput(dropDown);
        return true;
    }

    protected abstract void Move(Arrow arrow);

    /// <summary>Moves the focus in a list that glides to its place, or as near to it as still shows what has the focus.</summary>
    /// <param name="position">From 1 at the top to 0 at the foot.</param>
    protected void ChangeSelectedItem(SceneObject thing, ScrollView view, float position)
    {
        var before = view.Position;
        ChangeSelectedItem(thing);
        view.Position = position;
        view.Reveal((RectTransform)thing.Transform);
        position = view.Position;
        // All of this was only to find the place.
        view.Position = before;
        ScrollTo(view, position);
    }

    protected void ScrollTo(ScrollView view, float position)
    {
        scroll?.Kill();
        if (view.CanScroll)
            scroll = view.TweenPosition(Math.Clamp(position, 0, 1), ScrollSeconds);
    }

    /// <summary>Somebody else leads through a part of this menu, until the focus is taken back.</summary>
    protected void LendFocus()
    {
        Screen.LendsFocus = true;
        ChangeSelectedItem(null);
    }

    protected void TakeFocusBack(SceneObject? thing)
    {
        Screen.LendsFocus = false;
        ChangeSelectedItem(thing);
    }

    protected sealed override void Steer(Arrow arrow)
    {
        foreach (var first in MoveOrder)
            if (Input.IsPushed(first))
            {
                Move(first);
                return;
            }
        Move(arrow);
    }

    protected override void Submit(Control control)
    {
        if (!ClickItem(control.Object))
            base.Submit(control);
    }
}
