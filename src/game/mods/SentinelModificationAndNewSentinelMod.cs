/*
 * Reads mod records that either change the levels of a sentinel the game has or add a new one. The
 * base class reads the files and passes a mod's records to LoadModInfoFromMod, which sends each
 * through Apply; that either sets new levels on a known sentinel or calls Add. Both get their
 * levels from MakeLevels, which falls back on built-in values where there are some. Mistakes are
 * thrown as ModMistakeException while values are still being built, before a sentinel or a list is
 * changed.
 */
namespace Ondrel;

public sealed record SentinelModification
{
    public string? SentinelName { get; init; }

    /// <summary>Only a new sentinel needs one, and a <see cref="Character"/>.</summary>
    public string? SentinelDescription { get; init; }

    /// <inheritdoc cref="CharacterSetRecord.Neutral"/>
    public string? Character { get; init; }

    /// <summary>
    /// Has to cover all levels even to change one: a null entry keeps that level of a known
    /// sentinel, and surplus entries are ignored.
    /// </summary>
    public IReadOnlyList<SentinelLevelMod?>? SentinelLevels { get; init; }
}

/// <summary>What a level of one of the game's sentinels doesn't say stays as it is. A new one has to say everything.</summary>
public sealed record SentinelLevelMod
{
    /// <summary>"0" says nothing.</summary>
    public string? MaxCorruption { get; init; }

    public string? DieName { get; init; }

    /// <summary>
    /// Null keeps the built-in effects, while an empty list takes them away.
    /// </summary>
    public IReadOnlyList<SentinelStartingEffectsMod?>? SentinelStartingEffects { get; init; }
}

public sealed record SentinelStartingEffectsMod(string? EffectName, string? EffectAmount);

/// <summary>New levels for the game's sentinels, and new sentinels with pictures of their own.</summary>
public sealed class SentinelModificationAndNewSentinelMod : ModBaseJson<SentinelModification>
{
    /// <summary>
    /// Levels count from 0, so there is one more than the highest.
    /// </summary>
    private const int Levels = CompanionData.MaxLevel + 1;

    private static CompanionsListsList Sentinels => CompanionsListsList.Instance;

    public override string GetPartModFolder() => "SentinelsModifications";

    public override void InitializeAwake()
    {
        Sentinels.ClearModdedCompanions();
        Sentinels.AllCompanionsList.ClearModdedCompanions();
        CompanionsTierListsList.Instance.ClearModdedCompanions();
    }

    /// <summary>
    /// Records without a name stop here, which is why Apply and Add may use SentinelName with "!".
    /// </summary>
    protected override string? FindGap(SentinelModification record) =>
        string.IsNullOrWhiteSpace(record.SentinelName) ? "The sentinel has no SentinelName." : null;

    protected override bool LoadModInfoFromMod(IReadOnlyList<ModRecord<SentinelModification>> records, string publishedId)
    {
        foreach (var record in records)
            TryApply(record, Apply);
        return records.Count > 0;
    }

    protected override void ModIsLoaded() => DiceModificationMod.RaiseWhenAllListen(ModChannels.Current.OnSentinelModificationModLoaded);

    private void Apply(SentinelModification record)
    {
        // Starts from CompanionLevels, not from CompanionLevelsModded, so a second record for the
        // same sentinel replaces the first instead of adding to it.
        if (Sentinels.GetCompanionData(record.SentinelName!) is { } known)
            known.CompanionLevelsModded = MakeLevels(record, known.CompanionLevels);
        else
            Add(record);
    }

    private void Add(SentinelModification record)
    {
        var name = record.SentinelName!.Trim();
        var character = FindCharacter(record.Character)
            ?? throw new ModMistakeException($"There is no sentinel {name} to change, and a new one needs a Character.");
        CheckName(name);
        // With no built-in levels to fall back on, any value left out is refused.
        var levels = MakeLevels(record, []);
        var looks = new AnimationData();
        var whole = GetSprite(name) ?? throw new ModMistakeException($"There is no picture {name}.png beside the file.");
        // The broken picture is optional; without one the whole picture serves for both.
        looks.SetupModded(whole, GetSprite(name + " Broken") ?? whole);
        // Both level properties share one array. A sentinel named "Owl" gets the ID "OwlModded".
        var sentinel = new CompanionData
        {
            Name = name,
            CompanionID = name + "Modded",
            CompanionNameModded = name,
            CompanionDescriptionModded = record.SentinelDescription ?? "",
            Character = character,
            CompanionTier = CompanionTier.COMMON,
            AnimationData = looks,
            CompanionLevels = levels,
            CompanionLevelsModded = levels,
        };
        sentinel.SetCompendiumItemState(CompendiumItemState.Discovered);
        var tier = character.CharacterEnum ? CompanionTier.COMMON : CompanionTier.CHARACTER;
        // InitializeAwake has a clearing call for each of these three places; a further list would
        // need one too.
        Sentinels.GetCompanionsList(character)!.Companions.Add(sentinel);
        Sentinels.AllCompanionsList.Companions.Add(sentinel);
        CompanionsTierListsList.Instance.GetCompanionsTierList(tier).Companions.Add(sentinel);
    }

    private static CompanionLevel[] MakeLevels(SentinelModification record, IReadOnlyList<CompanionLevel> builtIn)
    {
        if (record.SentinelLevels is not { Count: >= Levels } levels)
            throw new ModMistakeException($"A sentinel has {Levels} SentinelLevels.");
        // The array is filled at once, so a mistake in the last level throws before the caller
        // assigns anything.
        return [.. levels.Take(Levels).Select((level, index) => MakeLevel(level ?? new(), index, builtIn.ElementAtOrDefault(index)))];
    }

    private static CompanionLevel MakeLevel(SentinelLevelMod level, int index, CompanionLevel? builtIn)
    {
        var place = $"Level {index + 1}";
        // Only these exact texts keep the built-in value: " 0" is parsed as 0 and refused for
        // being below 1.
        var maxCorruption = level.MaxCorruption is null or "" or "0"
            ? builtIn?.MaxCorruption ?? throw Lacks("MaxCorruption")
            : ReadMaxCorruption();
        var effects = level.SentinelStartingEffects is { } given
            ? [.. given.OfType<SentinelStartingEffectsMod>().Select(MakeEffect)]
            : builtIn?.StartingEffects ?? throw Lacks("SentinelStartingEffects");
        // "Owl" looks up "Owldie". A die of another type becomes null through the cast and is
        // refused like a missing one.
        var die = string.IsNullOrEmpty(level.DieName)
            ? builtIn?.CompanionDice ?? throw Lacks("DieName")
            : AllDicesList.Instance.GetDice(level.DieName + "die") as CompanionDice
                ?? throw new ModMistakeException($"{place}: there is no sentinel's die {level.DieName}.");
        return new(maxCorruption, effects, die);

        ModMistakeException Lacks(string field) => new($"{place}: a new sentinel needs a {field}.");

        int ReadMaxCorruption()
        {
            Refuse(FindNumberMistake(level.MaxCorruption, least: 1), $"{place}, MaxCorruption");
            return GetActionValueParsed(level.MaxCorruption);
        }

        int ReadEffectAmount(SentinelStartingEffectsMod given)
        {
            var amount = GetActionValueParsed(given.EffectAmount);
            // Infinity skips the range check. Text that is no number passes as NO_VALUE; other
            // amounts must be from 1 to 999.
            if (amount != EffectsValues.INFINITY)
                Refuse(FindOptionalNumberMistake(given.EffectAmount, least: 1), $"{place}, {given.EffectName}");
            return amount;
        }

        // The enemy case has to stay above the last one, which takes any effect.
        StartingEffect MakeEffect(SentinelStartingEffectsMod given) =>
            EffectsList.Instance.GetEffect(given.EffectName ?? "") switch
            {
                null => throw new ModMistakeException($"{place}: there is no effect {given.EffectName}."),
                EnemyEffect => throw new ModMistakeException($"{place}: only enemies can have {given.EffectName}."),
                var effect => new(effect, ReadEffectAmount(given)),
            };
    }
}
