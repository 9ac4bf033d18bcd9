namespace Ondrel;

/// <summary>A sentinel as the run owns it, in and between battles.</summary>
public sealed class RuntimeCompanion(
    CompanionData companionData,
    int companionLevel,
    IEnumerable<StartingEffect> startingEffects,
    IEnumerable<StartingEffect> startingEffectsAdded
)
{
    public RuntimeCompanion(CompanionData companionData, int companionLevel)
        : this(companionData, companionLevel, companionData.GetCompanionLevels()[companionLevel].StartingEffects, []) { }

    public RuntimeCompanion(RuntimeCompanion other)
        : this(other.CompanionData, other.CompanionLevel, other.StartingEffects, other.StartingEffectsAdded) { }

    public CompanionData CompanionData { get; set; } = companionData;

    public int CompanionLevel { get; set; } = companionLevel;

    /// <summary>Goes through a save, but every battle starts at 0.</summary>
    public int CurrentCorruption { get; set; }

    /// <summary>The effects of the sentinel's level. The entries of both lists are shared with their sources and never changed.</summary>
    public List<StartingEffect> StartingEffects { get; private set; } = [.. startingEffects];

    /// <summary>Those gained during the run, which outlast a level-up.</summary>
    public List<StartingEffect> StartingEffectsAdded { get; } = [.. startingEffectsAdded];

    public CompanionLevel LevelEntry => CompanionData.GetCompanionLevels()[CompanionLevel];

    public bool IsOnMaxLevel => CompanionLevel >= CompanionData.MaxLevel;

    /// <summary>None for a sentinel that can rise no further.</summary>
    public int? NextLevel => IsOnMaxLevel ? null : CompanionLevel + 1;

    public void AddStartingEffect(StartingEffect startingEffect) => StartingEffectsAdded.Add(startingEffect);

    public List<StartingEffect> GetStartingEffects(int level) => [.. CompanionData.GetCompanionLevels()[level].StartingEffects];

    /// <summary>What the sentinel brings into a battle, as new entries that the caller may change.</summary>
    public List<StartingEffect> GetCombinedEffects()
    {
        List<StartingEffect> combined = [.. StartingEffects];
        foreach (var added in StartingEffectsAdded)
            Merge(combined, added);
        return combined.ConvertAll(static entry => new StartingEffect(entry));
    }

    /// <summary>Raises the gained entries of that effect, or gains it anew.</summary>
    public void MergeStartingEffect(StartingEffect startingEffect) => Merge(StartingEffectsAdded, startingEffect);

    public void UpdateStartingEffectsCompanionUpgraded(int newLevel) => StartingEffects = GetStartingEffects(newLevel);

    private static void Merge(List<StartingEffect> entries, StartingEffect added)
    {
        if (!entries.Exists(entry => entry.Effect == added.Effect))
        {
            entries.Add(added);
            return;
        }
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Effect != added.Effect)
                continue;
            entries[i] = new(entries[i]);
            entries[i].IncreaseEffectAmount(added.EffectAmount);
        }
    }
}
