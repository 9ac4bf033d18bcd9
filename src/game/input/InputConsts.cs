namespace Ondrel;

public static class InputConsts
{
    /// <summary>The players of the input map. Only the second one plays.</summary>
    public const int SystemPlayer = 9999999,
        Player0 = 0;

    /// <summary>The two sets of bindings: for playing with keys or a pad alone, and for the shortcuts beside the mouse.</summary>
    public enum Category
    {
        Default,
        MouseWithKeyboard,
    }

    /// <summary>What the player can mean. The numbers are stored in key bindings and must stay.</summary>
    public enum Action
    {
        MoveHorizontal,
        MoveVertical,
        Select,
        Cancel,
        Play,
        Inspect,
        LeftShoulder,
        RightShoulder,
        Start,
        DicePool,
        DrawPool,
        Discard,
        EndTurn = 13,
        CorruptionMeter,
        Sentinels,
        Map,
        SettingsBack,
        Dice1,
        Dice2,
        Dice3,
        Dice4,
        Dice5,
        Dice6,
        Dice7,
        Dice8,
        Virtue1,
        Virtue2,
        Virtue3,
        Virtue4,
        Virtue5,
        Virtue6,
        Virtue7,
    }
}
