using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>
/// What the player means by a key or a button, as bound now. An action with keys in both categories listens to those of the
/// way in which the player plays at the moment.
/// </summary>
public sealed class InputMap
{
    /// <summary>Steps between two moves by a key that stands in for one that the player has taken away.</summary>
    private const int IntervalOfStandIns = 3;

    private BoundElements? besideMouse,
        leading;

    public InputMap() =>
        Player.BindingsChanged += () =>
        {
            besideMouse = null;
            leading = null;
        };

    public InputMapper Mapper { get; } = new(World.Current.Devices, DefaultBindings.Definition);

    public InputPlayer Player => Mapper.GetPlayer(InputConsts.Player0)!;

    private static Devices Devices => World.Current.Devices;

    private BoundElements Current =>
        InputManager.InstanceOrNull is { IsJoystickBeingUsed: true }
            ? leading ??= new(Player, InputCategory.Default)
            : besideMouse ??= new(Player, InputCategory.MouseWithKeyboard);

    public bool IsHeld(InputAction action) => Any(action, Pole.Positive, static state => state.IsHeld);

    public bool WasPressed(InputAction action) => Any(action, Pole.Positive, static state => state.WasPressed);

    public bool WasReleased(InputAction action) => WasReleased(action, Pole.Positive);

    /// <summary>What prompts show for an action: the first thing on a controller that it is bound to.</summary>
    /// <param name="controller">The name of a pad, or empty for the keyboard.</param>
    public ActionElementMap? FirstElement(InputAction action, string controller, Pole pole = Pole.Positive) =>
        Array.Find(Current[action, pole], element => NameOf(element) == controller);

    /// <summary>1 or -1 when a move begins and again and again while it is held, else 0.</summary>
    public int GetAxis(InputAction action) =>
        Repeats(action, Pole.Positive) ? 1
        : Repeats(action, Pole.Negative) ? -1
        : 0;

    /// <summary>Some action was released, other than those named.</summary>
    public bool WasAnyReleased(params ReadOnlySpan<InputAction> but)
    {
        if (IsAtRest())
            return false;
        foreach (var action in DefaultBindings.Actions)
            if (!but.Contains(action) && (WasReleased(action, Pole.Positive) || WasReleased(action, Pole.Negative)))
                return true;
        return false;
    }

    /// <summary>The name of the pad on which something was released, empty for the keyboard, null if nothing was.</summary>
    public string? FindController()
    {
        if (IsAtRest())
            return null;
        var found = default(string);
        foreach (var (element, pole) in Current.All)
            if (string.IsNullOrEmpty(found) && element.StateOf(pole).WasReleased)
                found = NameOf(element);
        return found;
    }

    private static ControllerType TypeOf(ActionElementMap element) => element.ControllerMap!.ControllerType;

    private static string? NameOf(ActionElementMap element) =>
        TypeOf(element) switch
        {
            ControllerType.Keyboard => "",
            ControllerType.Joystick => element.ControllerMap!.Controller!.Name,
            _ => null,
        };

    private bool IsAtRest() => Devices.AreKeysAndPadsAtRest && (Devices.IsMouseAtRest || !Current.HasMouse);

    private bool WasReleased(InputAction action, Pole pole) => Any(action, pole, static state => state.WasReleased);

    private bool Repeats(InputAction action, Pole pole)
    {
        if (IsAtRest())
            return false;
        var behavior = Player.GetBehavior(DefaultBindings.Definition.GetAction((int)action)!.BehaviorId)!;
        foreach (var element in Current[action, pole])
            if (
                element
                    .StateOf(pole)
                    .Repeats(behavior.RepeatDelay, Current.IsStandIn(element) ? IntervalOfStandIns : behavior.RepeatInterval)
            )
                return true;
        return false;
    }

    private bool Any(InputAction action, Pole pole, Predicate<ButtonState> test)
    {
        if (IsAtRest())
            return false;
        foreach (var element in Current[action, pole])
            if (test(element.StateOf(pole)))
                return true;
        return false;
    }
}
