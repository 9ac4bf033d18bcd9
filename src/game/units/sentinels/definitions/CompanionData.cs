namespace Ondrel;

public enum CompanionTier
{
    STARTER,
    COMMON,
    RARE,
    CHARACTER,
}

/// <summary>A kind of sentinel. Saves and the compendium know it by the name of its asset.</summary>
[Kind("sentinels")]
public sealed class CompanionData : DataAsset
{
    /// <summary>Levels count from 0; the player is shown one more.</summary>
    public const int MaxLevel = 4;

    /// <summary>The two sentinels that newcomers are spared.</summary>
    public const string UnknownDevice = "UnknownDevice",
        HaywireThopter = "HaywireThopter";

    /// <summary>The stem of its text keys.</summary>
    [TextKey("_N", "_D")]
    public string CompanionID { get; init; } = "";

    /// <summary>"Any" for a sentinel that every character may find.</summary>
    public Character Character { get; init; } = null!;

    public CompanionTier CompanionTier { get; init; }

    public AnimationData AnimationData { get; init; } = null!;

    public UnitsMiscData? UnitsMiscData { get; init; }

    public CompanionSFXData? CompanionSFXData { get; init; }

    public IReadOnlyList<CompanionLevel> CompanionLevels { get; init; } = [];

    [Stored]
    public CompendiumItemState CompendiumItemState { get; private set; }

    public string CompanionNameModded { get; set; } = "";

    public string CompanionDescriptionModded { get; set; } = "";

    /// <summary>Given by a mod; they take the place of the others, except in the daily run.</summary>
    public IReadOnlyList<CompanionLevel> CompanionLevelsModded { get; set; } = [];

    public string CompanionName => CompanionID + "_N";

    public string CompanionDescription => CompanionID + "_D";

    /// <summary>A mod has changed the sentinel or one of its dice.</summary>
    public bool IsCustom => IsModdedCompanion() || GetCompanionLevels().Any(static level => level.CompanionDice.IsModdedDie());

    public bool HasID(string id) => CompanionID.Replace(" ", "") == id;

    public string GetLocalizedCompanionName() =>
        IsNewModdedCompanion() ? CompanionNameModded : LocalizationManager.Instance.GetLocalizedString(CompanionName);

    public bool IsModdedCompanion() => CompanionLevelsModded.Count > 0 && !GameController.Instance.IsDailyRun;

    /// <summary>The sentinel itself comes from a mod, not only its levels.</summary>
    public bool IsNewModdedCompanion() => CompanionNameModded.Length > 0;

    public IReadOnlyList<CompanionLevel> GetCompanionLevels() => IsModdedCompanion() ? CompanionLevelsModded : CompanionLevels;

    public void SetCompendiumItemState(CompendiumItemState state) => CompendiumItemState = state;

    protected override void Check(AssetCheck check) =>
        check.That(CompanionLevels.Count == MaxLevel + 1, "A sentinel has five levels", nameof(CompanionLevels));
}

/// <summary>All that differs from one level of a sentinel to the next.</summary>
public sealed class CompanionLevel
{
    public CompanionLevel() { }

    public CompanionLevel(int maxCorruption, IReadOnlyList<StartingEffect> startingEffects, CompanionDice companionDice)
    {
        MaxCorruption = maxCorruption;
        StartingEffects = startingEffects;
        CompanionDice = companionDice;
    }

    /// <summary>The corruption at which the sentinel breaks.</summary>
    [Range(1)]
    public int MaxCorruption { get; init; } = 1;

    public IReadOnlyList<StartingEffect> StartingEffects { get; init; } = [];

    public CompanionDice CompanionDice { get; init; } = null!;
}
