namespace Ondrel.Engine;

/// <summary>Something that a player can do.</summary>
/// <param name="Name">Prompts and settings know it by this name.</param>
public sealed record ActionInfo(int Id, string Name)
{
    /// <summary>An action that goes two ways has a name for each.</summary>
    public string PositiveDescriptiveName { get; init; } = "";

    public string NegativeDescriptiveName { get; init; } = "";

    public int BehaviorId { get; init; }

    public bool IsAxis => NegativeDescriptiveName != "";

    public string DescriptiveNameOf(Pole pole) => pole == Pole.Positive ? PositiveDescriptiveName : NegativeDescriptiveName;
}

/// <summary>A category of maps, a layout, a player: whatever a game has a few of.</summary>
public sealed record InputGroup(int Id, string Name)
{
    /// <summary>The player may change its bindings, which are then stored.</summary>
    public bool IsUserAssignable { get; init; } = true;
}

/// <summary>All that a game has its players do, and the bindings with which they begin.</summary>
public sealed class InputDefinition
{
    public required IReadOnlyList<ActionInfo> Actions { get; init; }

    public required IReadOnlyList<InputGroup> MapCategories { get; init; }

    /// <summary>For any type of controller.</summary>
    public required IReadOnlyList<InputGroup> Layouts { get; init; }

    public required IReadOnlyList<InputBehavior> Behaviors { get; init; }

    /// <summary>The one who stands for the system comes first, and plays with nothing.</summary>
    public required IReadOnlyList<InputGroup> Players { get; init; }

    /// <summary>The bindings of a category for a type of controller, as a new player has them.</summary>
    public required Func<ControllerType, int, IEnumerable<ActionElementMap>> Defaults { get; init; }

    /// <summary>Connected pads go to players by themselves.</summary>
    public bool AutoAssignJoysticks { get; init; } = true;

    public ActionInfo? GetAction(int id) => Actions.FirstOrDefault(action => action.Id == id);

    /// <summary>A fresh copy. Only what the category has no bindings for on that type has no map.</summary>
    public ControllerMap? GetDefaultMap(ControllerType type, int categoryId, int layoutId)
    {
        var map = new ControllerMap(type, categoryId, layoutId);
        foreach (var assignment in Defaults(type, categoryId))
            map.CreateElementMap(assignment);
        return map.ElementMaps.Count > 0 ? map : null;
    }
}
