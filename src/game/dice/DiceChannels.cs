namespace Ondrel;

/// <summary>On which dice are thrown away and shown.</summary>
public sealed class DiceChannels
{
    public static DiceChannels Current => World.Current.Get<DiceChannels>();

    /// <summary>Dice that were cast. What is on the list leaves the hand.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDices { get; } = new();

    /// <summary>Dice thrown away unused.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDicesWithoutExhaust { get; } = new();

    /// <summary>Dice left in the hand at the end of the turn.</summary>
    public ListDiceInstanceEvent OnDiscardUsedDicesWithoutExhaustEndOfTurn { get; } = new();

    /// <summary>The player points at the button that ends the turn, and is free to press it.</summary>
    public VoidEvent OnHoverEndTurn { get; } = new();

    /// <summary>The player points at the button that ends the turn while something must still be used.</summary>
    public VoidEvent OnHoverEndTurnMustUse { get; } = new();

    /// <summary>The player looks into a bag.</summary>
    public PlayerDiceInventoryDataEvent OnShowPoolCanvas { get; } = new();

    /// <summary>A pad asks for the bag, without its focus being on the button.</summary>
    public VoidEvent OnTryOpenDrawPoolPanel { get; } = new();

    /// <inheritdoc cref="OnTryOpenDrawPoolPanel"/>
    public VoidEvent OnTryOpenDiscardPanel { get; } = new();

    public VoidEvent OnHideAllDicePanel { get; } = new();

    /// <summary>An action lets the player pick a die from a bag.</summary>
    public PlayerDiceInventoryDataEvent OnShowChooseDiceOnPoolCanvas { get; } = new();

    public VoidEvent OnHideSearchDiceOnPoolCanvas { get; } = new();

    /// <summary>The pick is put aside for a look at the battle.</summary>
    public VoidEvent OnHideSearchDiceOnPoolCanvasWithoutAfterFadeAction { get; } = new();

    public DiceEvent OnSealedPoolDiceChosen { get; } = new();

    /// <summary>Shows or hides the prompts for a pad below the cards.</summary>
    public BoolEvent OnToggleDicePoolPanelJoystickKeyboardGlyph { get; } = new();

    /// <summary>The player looks at a die from all sides.</summary>
    public DiceEvent OnShowDicePreview { get; } = new();

    public VoidEvent OnHideDicePreview { get; } = new();

    /// <summary>The player looks at hearts and virtues between two battles.</summary>
    public VoidEvent OnShowHeartsPreview { get; } = new();

    public VoidEvent OnHideHeartsPreview { get; } = new();
}
