using System.Collections;

namespace Ondrel.Engine;

/// <summary>
/// A part of a scene object. The callbacks come in this order: <see cref="Wake"/> once, at the object's first
/// activation; <see cref="OnActivated"/> each time it comes into play; <see cref="Start"/> once, before its first
/// <see cref="Step"/>; and back again.
/// </summary>
public abstract class Component : IMortal
{
    private bool enabled = true,
        awake;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public World World => Object.World;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch. Off, it gets no callbacks; its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Refresh();
        }
    }

    /// <summary>In play: switched on, on an object that is in the scene.</summary>
    public bool IsActive { get; private set; }

    internal bool HasStarted { get; set; }

    internal bool IsListed { get; set; }

    internal virtual Sought SoughtAs => Sought.None;

    /// <summary>Starts a routine that lives as long as this component's object is in the scene.</summary>
    public Routine Run(IEnumerator steps) => World.Routines.Start(this, steps);

    public void StopRoutines() => World.Routines.StopAll(this);

    /// <summary>Removes this component at the end of the step; the object stays.</summary>
    public void Remove() => World.Scenes.DestroyLater(this);

    protected internal virtual void Wake() { }

    protected internal virtual void OnActivated() { }

    protected internal virtual void Start() { }

    /// <summary>Once a step while in play.</summary>
    protected internal virtual void Step() { }

    /// <summary>Once a step, after every routine and tween.</summary>
    protected internal virtual void LateStep() { }

    protected internal virtual void OnDeactivated() { }

    protected internal virtual void OnDestroyed() { }

    internal void WakeOnce()
    {
        if (awake || IsDestroyed)
            return;
        awake = true;
        World.Scenes.Callbacks.Call(this, static component => component.Wake());
    }

    /// <summary>Brings the callbacks in line with whether it should be in play.</summary>
    internal void Refresh()
    {
        var wanted = enabled && awake && !IsDestroyed && Object.IsActive;
        if (wanted == IsActive)
            return;
        IsActive = wanted;
        if (wanted)
            World.Scenes.Callbacks.Add(this);
        else
            World.Scenes.Callbacks.Remove(this);
        World.Scenes.Callbacks.Call(
            this,
            wanted ? static component => component.OnActivated() : static component => component.OnDeactivated()
        );
    }

    internal void Destroy()
    {
        if (IsDestroyed)
            return;
        if (Object.RoutineCount > 0)
            World.Routines.StopAll(this);
        if (IsActive)
        {
            IsActive = false;
            World.Scenes.Callbacks.Remove(this);
            World.Scenes.Callbacks.Call(this, static component => component.OnDeactivated());
        }
        IsDestroyed = true;
        if (awake)
            World.Scenes.Callbacks.Call(this, static component => component.OnDestroyed());
    }
}
