namespace Ondrel;

public sealed class RuntimeCompanionSave
{
    public string CompanionDataName { get; init; } = "";

    public int CompanionLevel { get; init; }

    public int CurrentCorruption { get; init; }

    /// <summary>Only those gained during the run; the level's own come from the content.</summary>
    public List<StartingEffectSave> StartingEffectSaves { get; init; } = [];

    /// <summary>Nothing for a sentinel that no longer exists. Effects that no longer exist are left out.</summary>
    public RuntimeCompanion? Restore()
    {
        if (CompanionsListsList.Instance.GetCompanionData(CompanionDataName) is not { } data)
            return null;
        var companion = new RuntimeCompanion(data, Math.Clamp(CompanionLevel, 0, CompanionData.MaxLevel))
        {
            CurrentCorruption = CurrentCorruption,
        };
        foreach (var save in StartingEffectSaves)
            if (EffectsList.Instance.GetEffect(save.EffectName) is { } effect)
                companion.AddStartingEffect(new(effect, save.EffectAmount));
        return companion;
    }
}
