namespace Ondrel.Engine;

public enum ControlState
{
    Normal,
    Hovered,
    Pressed,
    Disabled,
}

/// <summary>Something to click, switch or drag. <see cref="StateLook"/>s on it and below show its state.</summary>
public abstract class Control : Component, IPointerHover, IPointerPress
{
    private readonly List<StateLook> looks = [];
    private bool interactable = true,
        isHovered,
        isPressed;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>Whether keys and pads can reach it.</summary>
    public bool IsFocusable { get; set; } = true;

    /// <summary>The control is there to be looked at: pressing it does nothing.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>Takes input now: itself and all groups around it allow it.</summary>
    public bool IsUsable
    {
        get
        {
            if (!interactable || !IsActive)
                return false;
            for (var thing = Object; thing is not null; thing = thing.Parent)
            {
                if (thing.Get<CanvasGroup>() is not { Enabled: true } group)
                    continue;
                if (!group.Interactable)
                    return false;
                if (group.IgnoresParents)
                    return true;
            }
            return true;
        }
    }

    /// <summary>Heard when the pointer or the focus comes to it.</summary>
    public SoundEvent? HoverSound { get; set; }

    /// <summary>Heard when the player uses it.</summary>
    public SoundEvent? UseSound { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    public ControlState State { get; private set; }

    public bool HearsRestingMouse => true;

    public virtual void OnPointerEnter(PointerEvent pointer) => SetTouched(hovered: true, isPressed);

    public virtual void OnPointerExit(PointerEvent pointer) => SetTouched(hovered: false, isPressed);

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        World.Focus.Select(this);
        SetTouched(isHovered, pressed: true);
    }

    public virtual void OnPointerUp(PointerEvent pointer) => SetTouched(isHovered, pressed: false);

    protected internal override void OnDeactivated() => SetTouched(hovered: false, pressed: false);

    /// <summary>The confirming key or button while it has the focus. Where there is nothing to use, the player is told.</summary>
    protected internal virtual void Submit()
    {
        if (World.Focus.Shown == this)
            World.Focus.Refuse();
    }

    /// <summary>A direction while it has the focus. True when it used it up itself.</summary>
    protected internal virtual bool Steer(Arrow arrow) => false;

    internal void Add(StateLook look)
    {
        looks.Add(look);
        look.Show(State, atOnce: true);
    }

    internal void Remove(StateLook look) => looks.Remove(look);

    internal void ShowState()
    {
        var state =
            !interactable ? ControlState.Disabled
            : isPressed ? ControlState.Pressed
            : isHovered || World.Focus.Shown == this ? ControlState.Hovered
            : ControlState.Normal;
        if (state == State)
            return;
        if (state == ControlState.Hovered && State == ControlState.Normal)
            World.Sounds.Play(HoverSound);
        State = state;
        foreach (var look in looks)
            look.Show(state, atOnce: !Object.IsActive);
    }

    private void SetTouched(bool hovered, bool pressed)
    {
        isHovered = hovered;
        isPressed = pressed;
        ShowState();
    }
}
