using Ondrel.BattleActions;

namespace Ondrel;

public sealed record CharacterCustomVirtues : CharacterSetRecord
{
    /// <summary>From the foot of the meter upwards.</summary>
    public IReadOnlyList<ActionCustom?>? Actions { get; init; }
}

/// <param name="ActionName">"null" leaves the slot empty.</param>
public sealed record ActionCustom(string? ActionName, string? ActionNumber);

/// <summary>The virtues that a character starts with.</summary>
public sealed class VirtuesSetsMod : SetsMod<CharacterCustomVirtues, ModVirtueInfo, VirtueSetInfo>
{
    public override string GetPartModFolder() => "VirtuesSets";

    protected override string? FindGap(CharacterCustomVirtues record) => record.Actions is null ? "The set has no Actions." : null;

    protected override List<ModVirtueInfo> GetCustomList(Character character) => character.CharacterRunes.CustomRunesList;

    protected override ModVirtueInfo NewModSets(string publishedId) => new(publishedId);

    protected override VirtueSetInfo MakeSet(string setId, CharacterCustomVirtues record)
    {
        var runes = Rune.EmptyRow();
        foreach (var (slot, action) in record.Actions!.Take(Rune.SlotCount).Index())
            runes[slot] = new(
                action?.ActionName ?? "",
                GetActionValueParsed(action?.ActionNumber),
                FindAction(setId, action?.ActionName, GetActionValueParsed(action?.ActionNumber)),
                slot
            );
        return new(setId) { Runes = runes };
    }

    /// <summary>Nobody could use a virtue that can't be aimed, and one that must be used would keep the turn from ending.</summary>
    private BattleAction? FindAction(string setId, string? name, int value)
    {
        if (IsNone(name))
            return null;
        var action = BattleActionsList.Instance.GetBattleAction(name!);
        if (action?.GetDiceActionLogic(value) is not null)
            return action;
        ReportRecord(setId, $"{name} is no action for a virtue, so its slot stays empty.");
        return null;
    }
}
