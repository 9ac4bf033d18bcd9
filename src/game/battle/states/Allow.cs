namespace Ondrel.GameStates;

/// <summary>
/// What may happen while a state of the battle lasts. A state that names nothing is left alone by actions, but a die that comes home
/// and a queue that has run empty lead out of it, to the player's choice.
/// </summary>
[Flags]
public enum Allow
{
    Nothing = 0,

    /// <summary>An action that begins beside the queue takes the player's hands off.</summary>
    Silence = 1,

    /// <summary>An action that ends beside the queue gives the player the choice.</summary>
    Choice = 2,

    /// <summary>Dice come home, and the state goes on.</summary>
    Homecoming = 4,

    /// <summary>The queue runs empty, and the state goes on.</summary>
    EmptyQueue = 8,

    /// <summary>It runs at the speed that the player has set for all that needn't be watched closely.</summary>
    BattleSpeed = 16,

    /// <summary>The player holds a die or a virtue, and looks for where it goes.</summary>
    Aiming = 32 | Silence,

    /// <summary>What is on its way comes at once for a player who can't wait.</summary>
    Haste = 64,
}
