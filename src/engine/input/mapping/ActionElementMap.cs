namespace Ondrel.Engine;

/// <summary>A direction of an action. What only ever goes one way is positive.</summary>
public enum Pole
{
    Positive,
    Negative,
}

/// <summary>One binding: an element of a controller that stands for an action.</summary>
public sealed record ActionElementMap(int ActionId, int ElementIdentifierId)
{
    /// <summary>Tells it from the others of its map, and changes when the game starts anew.</summary>
    public int Id { get; internal init; }

    /// <summary>The map that holds it.</summary>
    public ControllerMap? ControllerMap { get; internal init; }

    /// <summary>Of an axis, the half that is meant; the whole of it leads both ways.</summary>
    public AxisRange AxisRange { get; init; } = AxisRange.Positive;

    public Pole AxisContribution { get; init; }

    /// <summary>What must be held beside a key.</summary>
    public ModifierKeyFlags ModifierKeyFlags { get; init; }

    /// <summary>The whole of an axis leads the other way round.</summary>
    public bool Invert { get; init; }

    /// <summary>For the binding of a keyboard.</summary>
    public Key KeyCode => ControllerMap is { ControllerType: ControllerType.Keyboard } ? (Key)ElementIdentifierId : Key.None;

    public ControllerElement? Element => ControllerMap?.Controller?.GetElement(ElementIdentifierId);

    private bool AreModifiersHeld =>
        ModifierKeyFlags == ModifierKeyFlags.None
        || (ControllerMap?.Controller is KeyboardController keyboard && keyboard.HeldModifiers.HasFlag(ModifierKeyFlags));

    public bool LeadsTo(Pole pole) => AxisRange == AxisRange.Full || AxisContribution == pole;

    /// <summary>Stands for that direction of the action.</summary>
    public bool IsFor(int actionId, Pole pole) => ActionId == actionId && LeadsTo(pole);

    /// <summary>Both can't be told apart by what is pressed.</summary>
    public bool IsSameInput(ActionElementMap other) =>
        ElementIdentifierId == other.ElementIdentifierId
        && ModifierKeyFlags == other.ModifierKeyFlags
        && (AxisRange == other.AxisRange || AxisRange == AxisRange.Full || other.AxisRange == AxisRange.Full);

    /// <param name="pole">The direction of the action that is asked for.</param>
    public ButtonState StateOf(Pole pole)
    {
        if (!AreModifiersHeld)
            return default;
        var range =
            AxisRange != AxisRange.Full ? AxisRange
            : pole == Pole.Positive != Invert ? AxisRange.Positive
            : AxisRange.Negative;
        return ControllerMap?.Controller?.StateOf(ElementIdentifierId, range) ?? default;
    }
}
