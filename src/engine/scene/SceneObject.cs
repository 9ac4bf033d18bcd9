using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A thing in a scene: a name, a place, children and components. Whether it is in the scene, itself and all above it
/// switched on, decides alone over drawing, pointer hits, callbacks, subscriptions and routines.
/// </summary>
public sealed class SceneObject : IMortal
{
    private readonly List<Component> components = [];
    private bool isDying;
    private Sought own,
        held;

    /// <summary>A new object below a parent, or at the top of the running scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(name, parent, isRect: false) { }

    private SceneObject(string name, SceneObject? parent, bool isRect)
    {
        Name = name;
        World = parent?.World ?? World.Current;
        Transform = isRect ? new RectTransform(this) : new Transform(this);
        Parent = parent;
        Scene = parent?.Scene ?? World.Scenes.Home;
        Siblings.Add(this);
        Layer = parent?.Layer ?? 0;
        IsActive = IsActiveAbove;
        MarkLayout();
    }

    public World World { get; }

    public string Name { get; set; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => ChildList;

    public IReadOnlyList<Component> Components => components;

    public Scene Scene { get; private set; }

    /// <summary>Nothing of the object or below it is drawn or hit, while its routines and listeners go on.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Itself and all above it are switched on.</summary>
    public bool IsActive { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>A number that cameras and outlines choose by.</summary>
    public int Layer { get; set; }

    /// <summary>The object's own switch, whatever stands above.</summary>
    public bool IsSwitchedOn { get; private set; } = true;

    public SceneObject Root => Parent?.Root ?? this;

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            MarkLayout();
        }
    }

    internal List<SceneObject> ChildList { get; } = [];

    internal List<Component> ComponentList => components;

    internal int RoutineCount { get; set; }

    private List<SceneObject> Siblings => Parent?.ChildList ?? Scene.TopObjects;

    private bool IsActiveAbove => IsSwitchedOn && !isDying && (Parent?.IsActive ?? Scene.IsOpen);

    /// <summary>A new object with a rectangle, for interfaces.</summary>
    public static SceneObject NewRect(string name, SceneObject? parent = null) => new(name, parent, isRect: true);

    /// <summary>A new child; one below a rectangle is a rectangle too.</summary>
    public SceneObject NewChild(string name) => new(name, this, Transform is RectTransform);

    public void SetActive(bool active)
    {
        if (IsSwitchedOn == active)
            return;
        IsSwitchedOn = active;
        if (IsActive == IsActiveAbove)
            return;
        MarkLayout();
        RefreshActive(this);
    }

    /// <summary>Adds a component; what <paramref name="setUp"/> sets is there before its first callback.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var component = new T { Object = this };
        components.Add(component);
        setUp?.Invoke(component);
        Note(component.SoughtAs);
        if (!IsActive)
            return component;
        component.WakeOnce();
        component.Refresh();
        return component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T { } found && !component.IsDestroyed)
                return found;
        return null;
    }

    public T? GetAbove<T>()
        where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    public T? GetBelow<T>(bool withInactive = false)
        where T : class
    {
        if (!withInactive && !IsActive)
            return null;
        if (Get<T>() is { } found)
            return found;
        foreach (var child in ChildList)
            if (child.GetBelow<T>(withInactive) is { } below)
                return below;
        return null;
    }

    /// <summary>Every component of a kind on this object and below, parents before children.</summary>
    public List<T> AllBelow<T>(bool withInactive = false)
        where T : class =>
        AggregateBelow<T, List<T>>(
            [],
            static (all, found) =>
            {
                all.Add(found);
                return all;
            },
            withInactive
        );

    /// <summary>What comes of going through the same components, for whoever asks in every step: it takes no memory.</summary>
    public TResult AggregateBelow<T, TResult>(TResult result, Func<TResult, T, TResult> add, bool withInactive = false)
        where T : class
    {
        if (!withInactive && !IsActive)
            return result;
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed)
                result = add(result, found);
        foreach (var child in ChildList)
            result = child.AggregateBelow(result, add, withInactive);
        return result;
    }

    public SceneObject? Find(string name)
    {
        foreach (var child in ChildList)
            if (child.Name == name)
                return child;
        foreach (var child in ChildList)
            if (child.Find(name) is { } found)
                return found;
        return null;
    }

    /// <summary>Moves it below another parent, or to the top of its scene; by default it stays where it is seen.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == Parent)
            return;
        Parent?.MarkLayout();
        MarkLayout();
        var position = Transform.Position;
        var rotation = Transform.Rotation;
        var scale = Transform.WorldScale;
        Siblings.Remove(this);
        Parent = parent;
        SetScene(parent?.Scene ?? Scene);
        Siblings.Add(this);
        parent?.NoteHeld(held);
        Transform.JumpWithAll();
        if (keepPlace)
        {
            var above = parent?.Transform.WorldScale ?? Vector3.One;
            Transform.LocalScale = new(Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z));
            Transform.Rotation = rotation;
            Transform.Position = position;
        }
        if (IsActive != IsActiveAbove)
            RefreshActive(this);

        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    /// <summary>Takes it out of the scene at the end of the step; until then it answers as before.</summary>
    public void Destroy() => World.Scenes.DestroyLater(this);

    /// <summary>The object leaves the scene as a whole first; what is moved elsewhere while it does so lives on.</summary>
    public void DestroyNow()
    {
        if (isDying)
            return;
        isDying = true;
        MarkLayout();
        if (IsActive)
            RefreshActive(this);
        foreach (var child in ChildList.ToArray())
            if (child.Parent == this)
                child.DestroyNow();
        for (var i = components.Count - 1; i >= 0; i--)
            components[i].Destroy();
        IsDestroyed = true;
        // Whoever still points at the object must not keep all that its components point at.
        components.Clear();
        Siblings.Remove(this);
    }

    public override string ToString() => Name;

    /// <summary>Such a component is or once was on this object or below. A search passes all other branches by.</summary>
    internal bool MayHold(Sought kinds) => (held & kinds) == kinds;

    /// <summary>Such a component is or once was on this very object.</summary>
    internal bool MayHave(Sought kinds) => (own & kinds) == kinds;

    internal void Note(Sought kinds)
    {
        own |= kinds;
        NoteHeld(kinds);
    }

    internal void Remove(Component component)
    {
        component.Destroy();
        components.Remove(component);
    }

    internal void MoveTo(Scene scene)
    {
        Siblings.Remove(this);
        Parent = null;
        SetScene(scene);
        Siblings.Add(this);
        if (IsActive != IsActiveAbove)
            RefreshActive(this);
    }

    /// <summary>
    /// Passes a change of activity down. First every object knows, then all that are new wake, then callbacks run: so
    /// nobody's start finds a neighbour half awake, and callbacks may move, create and destroy what they like.
    /// </summary>
    internal static void RefreshActive(params ReadOnlySpan<SceneObject> changed)
    {
        if (changed.IsEmpty)
            return;
        var scenes = changed[0].World.Scenes;
        using var _ = scenes.Activating.Measure();
        var all = scenes.Changed;
        var first = all.Count;
        foreach (var top in changed)
            top.Mark(all);
        var end = all.Count;
        for (var i = first; i < end; i++)
            all[i].WakeNew();
        for (var i = first; i < end; i++)
            if (!all[i].IsActive)
                all[i].World.Routines.StopAll(all[i]);
        for (var i = first; i < end; i++)
            all[i].RefreshComponents();
        all.RemoveRange(first, end - first);
    }

    private void NoteHeld(Sought kinds)
    {
        for (var thing = this; thing is not null && !thing.MayHold(kinds); thing = thing.Parent)
            thing.held |= kinds;
    }

    private void MarkLayout()
    {
        if (Transform is RectTransform rect)
            World.Layout.MarkChanged(rect);
    }

    private void Mark(List<SceneObject> changed)
    {
        if (IsActive == IsActiveAbove)
            return;
        IsActive = !IsActive;
        changed.Add(this);
        if (IsActive)
            Transform.Jump();
        foreach (var child in ChildList)
            child.Mark(changed);
    }

    private void WakeNew()
    {
        for (var i = 0; IsActive && i < components.Count; i++)
            components[i].WakeOnce();
    }

    private void RefreshComponents()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].Refresh();
    }

    private void SetScene(Scene scene)
    {
        if (Scene == scene)
            return;
        Scene = scene;
        foreach (var child in ChildList)
            child.SetScene(scene);
    }
}
