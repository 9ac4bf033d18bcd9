using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A virtue: a face that sits in a slot of the player's meter. One without an action is an empty slot.</summary>
public sealed class Rune : ActionFace
{
    /// <summary>Slot 0 is always open; every other one opens at the corruption of its number.</summary>
    public const int SlotCount = 7;

    public Rune() { }

    public Rune(string faceName, int actionValue, BattleAction? battleAction, int index, BattleAction? replacedBattleAction = null)
        : base(faceName, actionValue, battleAction)
    {
        Index = index;
        ReplacedBattleAction = replacedBattleAction;
    }

    /// <summary>What stood here before a blessing came. The blessing finds its slot by it when it is lost.</summary>
    public BattleAction? ReplacedBattleAction { get; set; }

    [Stored]
    public int Index { get; set; }

    public static Rune Empty(int index) => new("", 0, null, index);

    public static Rune[] EmptyRow() => [.. Enumerable.Range(0, SlotCount).Select(Empty)];

    /// <summary>Without what modifies the value, and without what it has replaced.</summary>
    public Rune Copy() => new(FaceName, ActionValue, BattleAction, Index);

    public void Set(BattleAction? battleAction, int actionValue, int index)
    {
        BattleAction = battleAction;
        ActionValue = actionValue;
        Index = index;
    }
}
