using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The virtues that may stand in each slot: drawn for the daily run, and offered to a player who customises a run.</summary>
[Kind("virtue_pools")]
public sealed class RandomVirtuesPool : CSVReaderAdvanced
{
    private const int MostExtraSlotsWithMasks = 2;

    /// <summary>One of them always holds a virtue, as slot 0 does.</summary>
    private static readonly int[] AnchorSlots = [5, 6];

    public static RandomVirtuesPool Instance => AssetsReference.Asset<RandomVirtuesPool>(nameof(RandomVirtuesPool));

    /// <summary>How many slots get a virtue besides the two that always do.</summary>
    public RangedInt AmountOfSlotsToAddVirtueRange { get; init; }

    /// <summary>One for each character, and one with what all of them share.</summary>
    public IReadOnlyList<RandomVirtuesPoolCharacter> RandomVirtuesPoolCharacter { get; init; } = [];

    public static DailyRunVirtuesPoolSlotIndex? GetDailyRunVirtuesPoolSlotIndex(RandomVirtuesPoolCharacter? entry, int slotIndex) =>
        entry?.DailyRunVirtuesPoolSlotIndexes.FirstOrDefault(slot => slot.SlotIndex == slotIndex);

    /// <summary>The character's own before the shared ones, without those that a modifier mutes.</summary>
    public static List<RandomVirtuesRune> GetPossibleDailyRunVirtuesPoolSlotIndexes(
        RandomVirtuesPoolCharacter? own,
        RandomVirtuesPoolCharacter? shared,
        int slotIndex
    )
    {
        HashSet<BattleAction?> muted =
        [
            .. RunModifiersHandler.Instance.ModifiersInForce.SelectMany(static modifier => modifier.VirtueActionsToMute),
        ];
        return [.. Listed(own).Concat(Listed(shared)).Where(candidate => !muted.Contains(candidate.Rune.BattleAction))];

        IEnumerable<RandomVirtuesRune> Listed(RandomVirtuesPoolCharacter? entry) =>
            GetDailyRunVirtuesPoolSlotIndex(entry, slotIndex)?.RandomVirtuesRunes ?? [];
    }

    public static bool ContainsTwoOfTheSameBattleActions(List<BattleAction?> actions, BattleAction? action) =>
        actions.Count(other => other == action) == 2;

    public RandomVirtuesPoolCharacter? GetRandomVirtuesPoolCharacter(string characterName) =>
        RandomVirtuesPoolCharacter.FirstOrDefault(entry => entry.Character.CharacterName == characterName);

    public void SetupVirtues(IReadOnlyList<RunModifier> runModifiers) =>
        PlayerCurrentRunes.Instance.SetRunes(GetRandomVirtues(runModifiers));

    /// <summary>A whole row. The order of the draws gives every player the same daily run.</summary>
    public Rune[] GetRandomVirtues(IReadOnlyList<RunModifier>? runModifiers)
    {
        var filled = DrawFilledSlots(runModifiers ?? []);
        List<BattleAction?> picked = [];
        var runes = Rune.EmptyRow();
        foreach (var slot in filled.Order())
        {
            if (DrawCandidate(slot, picked) is not { } candidate)
                continue;
            picked.Add(candidate.Rune.BattleAction);
            runes[slot] = candidate.Rune;
        }
        return runes;
    }

    /// <summary>For one slot, whatever the others hold.</summary>
    public Rune GetRandomVirtue(int slotIndex) =>
        DrawCandidate(slotIndex, picked: [])?.Rune is { BattleAction: { } action } rune
            ? new(action.Name, rune.ActionValue, action, slotIndex)
            : Rune.Empty(slotIndex);

    private List<int> DrawFilledSlots(IReadOnlyList<RunModifier> runModifiers)
    {
        // The masks are blessings that need empty slots for their own virtues.
        var hasMasks = runModifiers.Any(static modifier =>
            modifier is StartRunWithMultipleBlessingsRunModifier { MaskSalesmanRunModifier: true }
        );
        var range = hasMasks ? AmountOfSlotsToAddVirtueRange with { MaxValue = MostExtraSlotsWithMasks } : AmountOfSlotsToAddVirtueRange;
        var extra = range.Random();
        var anchor = AnchorSlots.PickRandom(seeded: true);
        List<int> others = [.. Enumerable.Range(1, Rune.SlotCount - 1).Where(slot => slot != anchor)];
        return [.. others.PickRandom(extra, seeded: true), anchor, 0];
    }

    private RandomVirtuesRune? DrawCandidate(int slot, List<BattleAction?> picked)
    {
        var own = GetRandomVirtuesPoolCharacter(PlayerData.Instance.CurrentCharacter.CharacterName);
        var candidates = GetPossibleDailyRunVirtuesPoolSlotIndexes(own, GetRandomVirtuesPoolCharacter(Character.Any), slot);
        if (!candidates.Exists(Fits))
        {
            Debug.Log($"No virtue is left to draw for slot {slot}: it stays empty.");
            return null;
        }
        RandomVirtuesRune candidate;
        do candidate = candidates.PickRandom(seeded: true);
        while (!Fits(candidate));
        return candidate;

        bool Fits(RandomVirtuesRune other) =>
            !(other.CantRepeat && picked.Contains(other.Rune.BattleAction))
            && !ContainsTwoOfTheSameBattleActions(picked, other.Rune.BattleAction);
    }
}

public sealed class RandomVirtuesPoolCharacter
{
    public Character Character { get; init; } = null!;

    public IReadOnlyList<DailyRunVirtuesPoolSlotIndex> DailyRunVirtuesPoolSlotIndexes { get; init; } = [];
}

public sealed class DailyRunVirtuesPoolSlotIndex
{
    [Range(0, Rune.SlotCount - 1)]
    public int SlotIndex { get; init; }

    public IReadOnlyList<RandomVirtuesRune> RandomVirtuesRunes { get; init; } = [];
}

public sealed class RandomVirtuesRune
{
    public Rune Rune { get; init; } = new();

    /// <summary>Not drawn when an earlier slot has its action.</summary>
    public bool CantRepeat { get; init; }
}
