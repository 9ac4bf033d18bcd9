using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A row of virtues as it is stored, slot by slot.</summary>
public sealed class RuneSaves
{
    public List<RuneActionFaceSave> RuneActionFaceSaves { get; init; } = [];

    public static RuneSaves Of(IEnumerable<Rune> runes) =>
        new()
        {
            RuneActionFaceSaves =
            [
                .. runes.Select(static rune => new RuneActionFaceSave(rune.FaceName, rune.BattleAction?.Name, rune.ActionValue)),
            ],
        };

    /// <summary>Always a whole row, however many entries there are.</summary>
    public Rune[] Restore() =>
        [
            .. Enumerable
                .Range(0, Rune.SlotCount)
                .Select(index => RuneActionFaceSaves.ElementAtOrDefault(index)?.Restore(index) ?? Rune.Empty(index)),
        ];
}

/// <param name="BattleActionName">None for an empty slot.</param>
public sealed record RuneActionFaceSave(
    string FaceName,
    string? BattleActionName,
    [property: Range(EffectsValues.NO_VALUE, SaveSystem.MostRepeated)] int ActionValue
)
{
    /// <summary>An action that no longer exists leaves the slot empty.</summary>
    public Rune Restore(int index)
    {
        var action = string.IsNullOrEmpty(BattleActionName) ? null : BattleActionsList.Instance.GetBattleAction(BattleActionName);
        return action is null ? Rune.Empty(index) : new(FaceName, ActionValue, action, index);
    }
}
