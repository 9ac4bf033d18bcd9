/*
 * Fills a character's starting virtue slots from mod records. MakeSet goes through the slots in
 * order and FindAction checks each named action; a slot whose action fails keeps its place, so the
 * virtues after it don't move down. The base class files the finished set with each matching
 * character.
 */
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
        // Actions beyond SlotCount are dropped without a report, and a shorter list leaves the
        // remaining slots as EmptyRow made them. A null entry still takes up its slot, with an
        // empty name and no action.
        foreach (var (slot, action) in record.Actions!.Take(Rune.SlotCount).Index())
            runes[slot] = new(
                action?.ActionName ?? "",
                GetActionValueParsed(action?.ActionNumber),
                IsNone(action?.ActionName) ? null : FindAction(setId, action!),
                slot
            );
        return new(setId) { Runes = runes };
    }

    private BattleAction? FindAction(string setId, ActionCustom virtue)
    {
        var value = GetActionValueParsed(virtue.ActionNumber);
        var action = BattleActionsList.Instance.GetBattleAction(virtue.ActionName!);
        // Only the first mistake is reported: a missing action, then a bad number, then whatever
        // forbids the cast. The cast check needs an action that was found.
        var mistake = action is null
            ? $"there is no action {virtue.ActionName}"
            : FindOptionalNumberMistake(virtue.ActionNumber, least: 0) ?? action.FindCastMistake(action.GetDiceActionLogic(value), value);
        if (mistake is null)
            return action;
        ReportRecord(setId, $"A virtue's slot stays empty: {mistake}.");
        return null;
    }
}
