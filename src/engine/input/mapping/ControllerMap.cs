using System.Xml.Linq;

namespace Ondrel.Engine;

/// <summary>What the elements of one controller do for one player, in one category of actions.</summary>
public sealed class ControllerMap(ControllerType controllerType, int categoryId, int layoutId)
{
    private readonly List<ActionElementMap> elementMaps = [];
    private int lastId;

    /// <summary>Raised after each change of its bindings.</summary>
    public event Action? Changed;

    public ControllerType ControllerType => controllerType;

    public int CategoryId => categoryId;

    public int LayoutId => layoutId;

    /// <summary>Known once the map is in use.</summary>
    public Controller? Controller { get; set; }

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<ActionElementMap> ElementMaps => elementMaps;

    public ActionElementMap CreateElementMap(ActionElementMap assignment)
    {
        var made = Own(assignment);
        elementMaps.Add(made);
        Changed?.Invoke();
        return made;
    }

    /// <summary>The new one takes the place of the old.</summary>
    public ActionElementMap? ReplaceElementMap(int id, ActionElementMap assignment)
    {
        var index = elementMaps.FindIndex(element => element.Id == id);
        if (index < 0)
            return null;
        var made = elementMaps[index] = Own(assignment);
        Changed?.Invoke();
        return made;
    }

    public void DeleteElementMap(int id)
    {
        if (elementMaps.RemoveAll(element => element.Id == id) > 0)
            Changed?.Invoke();
    }

    /// <summary>The bindings that already listen to what the new one would.</summary>
    /// <param name="except">The binding whose place the new one would take.</param>
    public IEnumerable<ActionElementMap> GetConflicts(ActionElementMap assignment, int except = 0) =>
        elementMaps.Where(element => element.Id != except && element.IsSameInput(assignment));

    public bool DoesElementAssignmentConflict(ActionElementMap assignment) => GetConflicts(assignment).Any();

    public string ToXml() =>
        new XElement(
            NameOf(controllerType),
            new XAttribute("categoryId", categoryId),
            new XAttribute("layoutId", layoutId),
            elementMaps.Select(static element => new XElement(
                "ActionElementMap",
                new XAttribute("actionId", element.ActionId),
                new XAttribute("elementIdentifierId", element.ElementIdentifierId),
                new XAttribute("axisRange", element.AxisRange),
                new XAttribute("axisContribution", element.AxisContribution),
                new XAttribute("modifierKeyFlags", (int)element.ModifierKeyFlags),
                new XAttribute("invert", element.Invert)
            ))
        ).ToString(SaveOptions.DisableFormatting);

    /// <summary>Reads what <see cref="ToXml"/> gave, and nothing out of a text that is damaged anywhere.</summary>
    public static ControllerMap? CreateFromXml(ControllerType type, string xml)
    {
        if (
            MappingXml.Parse(xml, NameOf(type)) is not { } stored
            || stored.Whole("categoryId") is not { } category
            || stored.Whole("layoutId") is not { } layout
        )
            return null;
        var map = new ControllerMap(type, category, layout);
        foreach (var element in stored.Elements())
        {
            if (Read(element) is not { } assignment)
                return null;
            map.CreateElementMap(assignment);
        }
        return map;
    }

    /// <summary>The kind of map that a type of controller has.</summary>
    public static string NameOf(ControllerType type) => type == ControllerType.Custom ? "CustomControllerMap" : $"{type}Map";

    private static ActionElementMap? Read(XElement stored) =>
        stored.Whole("actionId") is { } action
        && stored.Whole("elementIdentifierId") is { } element
        && stored.Choice<AxisRange>("axisRange") is { } range
        && stored.Choice<Pole>("axisContribution") is { } contribution
        && stored.Whole("modifierKeyFlags") is >= 0 and <= 15 and var modifiers
            ? new(action, element)
            {
                AxisRange = range,
                AxisContribution = contribution,
                ModifierKeyFlags = (ModifierKeyFlags)modifiers,
                Invert = stored.Attribute("invert")?.Value == "true",
            }
            : null;

    private ActionElementMap Own(ActionElementMap assignment) => assignment with { Id = ++lastId, ControllerMap = this };
}
