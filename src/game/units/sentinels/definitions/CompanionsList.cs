/*
 * Each list is filled once, when it is built, with the sentinel assets that pass its test; the
 * subclasses test by character and by tier. Every list has its own List, so clearing modded
 * sentinels from one leaves the others as they were.
 */
namespace Ondrel;

/// <summary>Sentinels in the order of their names, followed by those that mods add.</summary>
public class CompanionsList(Func<CompanionData, bool> belongs)
{
    public List<CompanionData> Companions { get; } =
    [.. World.Current.Assets.All<CompanionData>().Where(belongs).OrderBy(static data => data.Name, StringComparer.Ordinal)];

    public CompanionData? GetCompanionData(string companionName) => Companions.Named(companionName);

    public void ClearModdedCompanions() => Companions.RemoveNullObjects();
}

public sealed class CharacterCompanionsList(Character character) : CompanionsList(data => data.Character == character)
{
    public Character Character { get; } = character;
}

public sealed class CompanionsTierList(CompanionTier tier) : CompanionsList(data => data.CompanionTier == tier)
{
    public CompanionTier CompanionTier { get; } = tier;
}
