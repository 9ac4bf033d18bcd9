namespace Ondrel.Engine;

/// <summary>Somebody who plays: the controllers that are theirs, and what those do.</summary>
public sealed class InputPlayer(InputMapper mapper, InputGroup group)
{
    private readonly List<Joystick> joysticks = [];
    private readonly Dictionary<Controller, List<ControllerMap>> maps = [];

    /// <summary>Some binding means something else from now on, or a controller has come or gone.</summary>
    public event Action? BindingsChanged;

    public int Id => group.Id;

    public string Name => group.Name;

    public bool HasKeyboard
    {
        get;
        set => Change(ref field, value);
    }

    public bool HasMouse
    {
        get;
        set => Change(ref field, value);
    }

    public IReadOnlyList<Joystick> Joysticks => joysticks;

    public IReadOnlyList<InputBehavior> Behaviors { get; } = [.. mapper.Definition.Behaviors.Select(static behavior => behavior.Copy())];

    public IEnumerable<Controller> Controllers
    {
        get
        {
            if (HasKeyboard)
                yield return mapper.Keyboard;
            if (HasMouse)
                yield return mapper.Mouse;
            foreach (var joystick in joysticks)
                yield return joystick;
        }
    }

    public InputBehavior? GetBehavior(int id) => Behaviors.FirstOrDefault(behavior => behavior.Id == id);

    public bool Holds(Controller controller) => Controllers.Contains(controller);

    /// <summary>Others may have the pad too.</summary>
    public void AddController(Joystick joystick)
    {
        if (joysticks.Contains(joystick))
            return;
        joysticks.Add(joystick);
        ApplyMapLayouts();
    }

    public void RemoveController(Joystick joystick)
    {
        if (joysticks.Remove(joystick))
            BindingsChanged?.Invoke();
    }

    public void ClearJoysticks()
    {
        joysticks.Clear();
        BindingsChanged?.Invoke();
    }

    public IReadOnlyList<ControllerMap> GetMaps(Controller controller) => maps.GetValueOrDefault(controller) ?? [];

    public ControllerMap? GetMap(Controller controller, int categoryId, int layoutId) =>
        GetMaps(controller).FirstOrDefault(map => map.CategoryId == categoryId && map.LayoutId == layoutId);

    /// <summary>
    /// The new map takes the place of the controller's map of the same category and layout. What the controller or the game doesn't have is
    /// left out: the map may come from another version, or from a damaged file.
    /// </summary>
    public void AddMap(Controller controller, ControllerMap map)
    {
        foreach (var element in map.ElementMaps.ToArray())
            if (controller.GetElement(element.ElementIdentifierId) is null || mapper.Definition.GetAction(element.ActionId) is null)
                map.DeleteElementMap(element.Id);
        if (!maps.TryGetValue(controller, out var own))
            maps[controller] = own = [];
        var index = own.FindIndex(old => old.CategoryId == map.CategoryId && old.LayoutId == map.LayoutId);
        if (index < 0)
            own.Add(map);
        else
        {
            own[index].Changed -= Tell;
            own[index] = map;
        }
        map.Controller = controller;
        map.Changed += Tell;
        Tell();
    }

    /// <summary>Has the controller do in a category what it does for a new player.</summary>
    public void LoadDefaultMap(Controller controller, int categoryId, int layoutId)
    {
        if (mapper.Definition.GetDefaultMap(controller.Type, categoryId, layoutId) is { } map)
            AddMap(controller, map);
    }

    /// <summary>Gives each controller the maps that it still lacks.</summary>
    public void ApplyMapLayouts()
    {
        foreach (var controller in Controllers)
        foreach (var category in mapper.Definition.MapCategories)
        foreach (var layout in mapper.Definition.Layouts)
            if (GetMap(controller, category.Id, layout.Id) is null)
                LoadDefaultMap(controller, category.Id, layout.Id);
        Tell();
    }

    /// <summary>A controller that is gone comes back as another object.</summary>
    internal void Forget(Joystick joystick)
    {
        RemoveController(joystick);
        maps.Remove(joystick);
    }

    private void Change(ref bool has, bool value)
    {
        has = value;
        ApplyMapLayouts();
    }

    private void Tell() => BindingsChanged?.Invoke();
}
