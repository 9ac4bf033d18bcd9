/*
 * Holds the usual bindings as tables of rows and turns them into the definition from which the
 * input mapper works. Of picks the table for a controller and a category and makes one element for
 * each key, button or half of a stick; the definition hands this out through its Defaults. The
 * same tables answer which actions have keys of their own in a category. The rows for dice and
 * virtues are computed by adding a place to the first action and the first key, so those enum
 * members must keep consecutive numbers, in the same order on both sides.
 */
using static Ondrel.Engine.Pole;
using InputAction = Ondrel.InputConsts.Action;
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>What a player can do in this game, and the keys and buttons with which everybody begins.</summary>
public static class DefaultBindings
{
    /// <summary>For playing with keys alone.</summary>
    private static readonly (InputAction Action, Pole Pole, Key[] Keys)[] Keys =
    [
        (InputAction.MoveVertical, Positive, [Key.UpArrow, Key.W]),
        (InputAction.MoveVertical, Negative, [Key.DownArrow, Key.S]),
        (InputAction.MoveHorizontal, Negative, [Key.LeftArrow, Key.A]),
        (InputAction.MoveHorizontal, Positive, [Key.RightArrow, Key.D]),
        (InputAction.Select, Positive, [Key.Return, Key.Space, Key.KeypadEnter]),
        (InputAction.Cancel, Positive, [Key.Backspace]),
        (InputAction.Play, Positive, [Key.F]),
        (InputAction.Inspect, Positive, [Key.Tab]),
        (InputAction.LeftShoulder, Positive, [Key.PageUp]),
        (InputAction.RightShoulder, Positive, [Key.PageDown]),
        (InputAction.Start, Positive, [Key.Escape]),
        (InputAction.DicePool, Positive, [Key.P]),
        (InputAction.DrawPool, Positive, [Key.Q]),
        (InputAction.Discard, Positive, [Key.E]),
        (InputAction.CorruptionMeter, Positive, [Key.C]),
        (InputAction.Sentinels, Positive, [Key.V]),
    ];

    /// <summary>For shortcuts beside the mouse. Dice lie above the virtues, as on the screen.</summary>
    private static readonly (InputAction Action, Pole Pole, Key[] Keys)[] KeysBesideMouse =
    [
        (InputAction.EndTurn, Positive, [Key.Space]),
        (InputAction.DicePool, Positive, [Key.P]),
        (InputAction.DrawPool, Positive, [Key.Q]),
        (InputAction.Discard, Positive, [Key.E]),
        (InputAction.CorruptionMeter, Positive, [Key.C]),
        (InputAction.Sentinels, Positive, [Key.V]),
        (InputAction.Map, Positive, [Key.M]),
        (InputAction.SettingsBack, Positive, [Key.Escape]),
        .. Enumerable
            .Range(0, 8)
            .Select(static place => (InputAction.Dice1 + place, Positive, new[] { Key.Alpha1 + place, Key.Keypad1 + place })),
        .. Enumerable.Range(0, 7).Select(static place => (InputAction.Virtue1 + place, Positive, new[] { Key.F1 + place })),
    ];

    /// <summary>
    /// A button knows only pressed or not, so each direction of a move needs a row of its own, with
    /// the pole telling which way it leads. Each button stands in one row only; a second row for it
    /// would make one press mean two things.
    /// </summary>
    private static readonly (InputAction Action, Pole Pole, PadButton Button)[] Buttons =
    [
        (InputAction.MoveVertical, Positive, PadButton.Up),
        (InputAction.MoveVertical, Negative, PadButton.Down),
        (InputAction.MoveHorizontal, Negative, PadButton.Left),
        (InputAction.MoveHorizontal, Positive, PadButton.Right),
        (InputAction.Select, Positive, PadButton.South),
        (InputAction.Cancel, Positive, PadButton.East),
        (InputAction.Play, Positive, PadButton.North),
        (InputAction.Inspect, Positive, PadButton.West),
        (InputAction.LeftShoulder, Positive, PadButton.LeftShoulder),
        (InputAction.RightShoulder, Positive, PadButton.RightShoulder),
        (InputAction.Start, Positive, PadButton.Start),
        (InputAction.DicePool, Positive, PadButton.Select),
        (InputAction.DrawPool, Positive, PadButton.LeftTrigger),
        (InputAction.Discard, Positive, PadButton.RightTrigger),
        (InputAction.CorruptionMeter, Positive, PadButton.LeftStick),
        (InputAction.Sentinels, Positive, PadButton.RightStick),
    ];

    /// <summary>The left stick leads like the cross above it.</summary>
    private static readonly (InputAction Action, PadAxis Axis)[] Sticks =
    [
        (InputAction.MoveVertical, PadAxis.LeftY),
        (InputAction.MoveHorizontal, PadAxis.LeftX),
    ];

    /// <summary>Without these nobody who has no mouse would find back to the settings.</summary>
    private static readonly InputAction[] Vital =
    [
        InputAction.MoveHorizontal,
        InputAction.MoveVertical,
        InputAction.Select,
        InputAction.Cancel,
        InputAction.Start,
        InputAction.SettingsBack,
    ];

    /// <summary>By their numbers.</summary>
    public static InputAction[] Actions { get; } = Enum.GetValues<InputAction>();

    /// <summary>
    /// Static initializers run from top to bottom, so this must stay below Actions, which it reads
    /// at once. The tables are read only when Defaults is called. Category ids are the numbers of
    /// the enum, because Defaults casts the id it receives straight back to a category; ids given
    /// out in another way would fetch the wrong table.
    /// </summary>
    public static InputDefinition Definition { get; } =
        new()
        {
            Actions = [.. Actions.Select(InfoOf)],
            MapCategories = [.. Enum.GetValues<InputCategory>().Select(static category => new InputGroup((int)category, $"{category}"))],
            Layouts = [new(0, "Default")],
            Behaviors = [new(0, "Default")],
            Players = [new(InputConsts.SystemPlayer, "System"), new(InputConsts.Player0, "Player0")],
            Defaults = static (controller, category) => Of(controller, (InputCategory)category),
        };

    /// <summary>On each controller that has a binding for it, one must remain.</summary>
    public static bool IsVital(int action) => Vital.Contains((InputAction)action);

    /// <summary>What has keys of its own in a category, one direction after the other.</summary>
    public static IEnumerable<(int Action, Pole Pole)> GetActions(InputCategory category) =>
        RowsOf(category).Select(static row => ((int)row.Action, row.Pole));

    /// <summary>The action has keys of its own in this category.</summary>
    public static bool IsIn(InputCategory category, InputAction action) => Array.Exists(RowsOf(category), row => row.Action == action);

    /// <summary>
    /// On the keyboard the row for MoveVertical, Positive gives two elements, one for UpArrow and
    /// one for W, both with the positive pole. A pad has bindings in the Default category alone: 16
    /// from the buttons and 4 from the two sticks, 20 in all. Everything else, the mouse included,
    /// begins with nothing. The keyboard's elements are made while the result is walked, so walking
    /// it twice makes them twice.
    /// </summary>
    public static IEnumerable<ActionElementMap> Of(ControllerType controller, InputCategory category) =>
        (controller, category) switch
        {
            (ControllerType.Keyboard, _) => RowsOf(category)
                .SelectMany(static row =>
                    row.Keys.Select(key => new ActionElementMap((int)row.Action, (int)key) { AxisContribution = row.Pole })
                ),
            (ControllerType.Joystick, InputCategory.Default) =>
            [
                .. Buttons.Select(static row => new ActionElementMap((int)row.Action, (int)row.Button) { AxisContribution = row.Pole }),
                .. Sticks.SelectMany(static row => new[] { Lean(row.Action, row.Axis, Positive), Lean(row.Action, row.Axis, Negative) }),
            ],
            _ => [],
        };

    /// <summary>
    /// Any category other than Default gets the keys beside the mouse, so a category added to the
    /// enum would share them until it has a branch here.
    /// </summary>
    private static (InputAction Action, Pole Pole, Key[] Keys)[] RowsOf(InputCategory category) =>
        category == InputCategory.Default ? Keys : KeysBesideMouse;

    /// <summary>
    /// One axis serves both directions by being cut in half: the positive half of LeftY contributes
    /// to the positive pole of MoveVertical, which is up, and the negative half to the negative
    /// pole, which is down. Range and contribution must agree, or the stick would lead the opposite
    /// way.
    /// </summary>
    private static ActionElementMap Lean(InputAction action, PadAxis axis, Pole pole) =>
        new((int)action, (int)axis) { AxisRange = pole == Positive ? AxisRange.Positive : AxisRange.Negative, AxisContribution = pole };

    /// <summary>
    /// Only the two moves have a meaning for either pole, so only they name both directions. The
    /// names must fit the poles in the tables: RightArrow is bound to the positive pole of
    /// MoveHorizontal, hence MoveRight there.
    /// </summary>
    private static ActionInfo InfoOf(InputAction action) =>
        action switch
        {
            InputAction.MoveHorizontal => new((int)action, $"{action}")
            {
                PositiveDescriptiveName = "MoveRight",
                NegativeDescriptiveName = "MoveLeft",
            },
            InputAction.MoveVertical => new((int)action, $"{action}")
            {
                PositiveDescriptiveName = "MoveUp",
                NegativeDescriptiveName = "MoveDown",
            },
            _ => new((int)action, $"{action}"),
        };
}
