namespace Ondrel;

/// <summary>One die on the table: which it is, whose it is, and where it stands between the throw and its use.</summary>
public sealed class DiceInstance : ActionInstance
{
    /// <summary>The battle's own copy, whose faces may change.</summary>
    public Dice Dice { get; set; } = null!;

    /// <summary>The die of the pool that it stands for.</summary>
    public Dice OriginalDice { get; private set; } = null!;

    public DiceRolling DiceRolling { get; set; } = null!;

    public DiceMovement DiceMovement { get; set; } = null!;

    public DiceVisuals DiceVisuals { get; set; } = null!;

    public DiceState DiceState { get; private set; }

    public int RolledDiceFaceIndex { get; private set; }

    /// <summary>Its home: the slot in the hand, or the place beside its unit.</summary>
    public Vector2 OriginalPosition { get; private set; }

    public void SetOriginalDice(Dice dice) => OriginalDice = dice;

    public void SetDiceState(DiceState state) => DiceState = state;

    public void SetDiceFaceIndex(int index) => RolledDiceFaceIndex = index;

    public void SetOriginalPositionAsCurrentPositionX() => OriginalPosition = OriginalPosition with { X = Transform.Position.X };

    /// <summary>Hangs and spins until <see cref="DiceRolling.RollDice"/> throws it.</summary>
    public void SetupDiceToRoll(Action? callback)
    {
        SetDiceState(DiceState.WaitingToBeRolled);
        DiceRolling.SetupDiceToRoll(callback);
        DiceVisuals.SetupDiceToRoll();
        DiceMovement.SetupDiceToRoll();
    }

    /// <summary>Something about its faces has changed: it shows them anew.</summary>
    public void UpdateDiceFace(bool updateOutline) { }

    protected override ActionFace GetActionFace() => Dice.GetDiceFaces()[RolledDiceFaceIndex];
}
