using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>
/// What each direction of each action listens to while the player plays in one way: with keys or a pad, or with the mouse.
/// </summary>
public sealed class BoundElements
{
    private readonly ActionElementMap[][] elements;
    private readonly ActionElementMap[] standIns;

    public BoundElements(InputPlayer player, InputCategory category)
    {
        standIns = [.. player.Controllers.SelectMany(controller => FindStandIns(player, controller))];
        var heard = player
            .Controllers.SelectMany(player.GetMaps)
            .SelectMany(static map => map.ElementMaps)
            .Concat(standIns)
            .Where(element => IsHeard(element, category))
            .SelectMany(static element => Enum.GetValues<Pole>().Where(element.LeadsTo).Select(pole => (Element: element, Pole: pole)))
            .ToArray();
        All = heard;
        HasMouse = Array.Exists(heard, static entry => entry.Element.ControllerMap!.ControllerType == ControllerType.Mouse);
        var places = heard.ToLookup(
            static entry => PlaceOf((InputAction)entry.Element.ActionId, entry.Pole),
            static entry => entry.Element
        );
        elements =
        [
            .. Enumerable.Range(0, PlaceOf(DefaultBindings.Actions[^1], Pole.Negative) + 1).Select(place => places[place].ToArray()),
        ];
    }

    public IReadOnlyList<(ActionElementMap Element, Pole Pole)> All { get; }

    /// <summary>Some button of the mouse means more than a click.</summary>
    public bool HasMouse { get; }

    public ActionElementMap[] this[InputAction action, Pole pole] => elements[PlaceOf(action, pole)];

    /// <summary>The player has left what it does without a key.</summary>
    public bool IsStandIn(ActionElementMap element) => standIns.Contains(element);

    private static int PlaceOf(InputAction action, Pole pole) => 2 * (int)action + (int)pole;

    /// <summary>Of two sets of keys for one action only that of the way of playing counts.</summary>
    private static bool IsHeard(ActionElementMap element, InputCategory category)
    {
        var map = element.ControllerMap!;
        return map.ControllerType != ControllerType.Keyboard
            || map.CategoryId == (int)category
            || !DefaultBindings.IsIn(category, (InputAction)element.ActionId);
    }

    /// <summary>The usual bindings for what the player must always be able to do, should the stored ones lack it.</summary>
    private static IEnumerable<ActionElementMap> FindStandIns(InputPlayer player, Controller controller)
    {
        foreach (var map in player.GetMaps(controller))
        {
            var usual = DefaultBindings.Definition.GetDefaultMap(controller.Type, map.CategoryId, map.LayoutId);
            usual?.Controller = controller;
            foreach (var element in usual?.ElementMaps ?? [])
                if (
                    DefaultBindings.IsVital(element.ActionId)
                    && !map.ElementMaps.Any(own => own.IsFor(element.ActionId, element.AxisContribution))
                )
                    yield return element;
        }
    }
}
