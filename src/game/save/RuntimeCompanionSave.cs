namespace Ondrel;

public sealed class RuntimeCompanionSave
{
    public string CompanionDataName { get; init; } = "";

    [Range(0, CompanionData.MaxLevel)]
    public int CompanionLevel { get; init; }

    [Range(0, SaveSystem.MostRepeated)]
    public int CurrentCorruption { get; init; }

    /// <summary>Only those gained during the run; the level's own come from the content.</summary>
    public List<StartingEffectSave> StartingEffectSaves { get; init; } = [];

    /// <summary>Nothing for a sentinel that no longer exists. Effects that no longer exist are left out.</summary>
    public RuntimeCompanion? Restore()
    {
        if (CompanionsListsList.Instance.GetCompanionData(CompanionDataName) is not { } data)
            return null;
        var companion = new RuntimeCompanion(data, CompanionLevel) { CurrentCorruption = CurrentCorruption };
        foreach (var save in StartingEffectSaves)
            if (save.Restore() is { } effect)
                companion.AddStartingEffect(effect);
        return companion;
    }
}
