/*
 * Groups the sentinels by character and records which of them are discovered, in two places: a
 * state on each sentinel, and the list of names in DiscoveredSentinels. Loading works the states
 * out from the names, while a discovery changes both and saves. The groups and the full list are
 * built on first use and then kept, so both have to be cleared of modded sentinels.
 */
namespace Ondrel;

/// <summary>All sentinels by character, and which of them the player has seen.</summary>
public sealed class CompanionsListsList : CompanionSettings
{
    public static CompanionsListsList Instance => AssetsReference.Asset<CompanionsListsList>(nameof(CompanionsListsList));

    public IReadOnlyList<CompanionData> CompanionsThatCantBePickedOnRecycleAction { get; init; } = [];

    public IReadOnlyList<CompanionData> CompanionsThatCantBePickedOnEmulate { get; init; } = [];

    /// <summary>One for each character, the neutral one too.</summary>
    public IReadOnlyList<CharacterCompanionsList> CompanionsLists =>
        field ??= [
            .. World
                .Current.Assets.All<Character>()
                .OrderBy(static character => character.Name, StringComparer.Ordinal)
                .Select(static character => new CharacterCompanionsList(character)),
        ];

    public CompanionsList AllCompanionsList => field ??= new(static _ => true);

    /// <summary>By the names of their assets.</summary>
    public List<string> DiscoveredSentinels { get; set; } = [];

    /// <summary>Those of all characters, list after list.</summary>
    public IEnumerable<CompanionData> Companions => CompanionsLists.SelectMany(static list => list.Companions);

    public CharacterCompanionsList? GetCompanionsList(Character character) =>
        CompanionsLists.FirstOrDefault(list => list.Character == character);

    public CompanionData? GetCompanionData(string companionName) => Companions.Named(companionName);

    public float GetSentinelDiscoveredAmount() => Companions.Count(IsDiscovered);

    public float GetSentinelTotal() => Companions.Count();

    /// <summary>
    /// The character must have a list of its own, for a missing one is not handled here.
    /// </summary>
    public float GetCharacterSentinelDiscoveredAmount(Character character) => GetCompanionsList(character)!.Companions.Count(IsDiscovered);

    /// <summary>
    /// The names have to be loaded before the loop, which compares each sentinel with them. Locked
    /// sentinels are passed over even if their name is in the list, and one that is new from a mod
    /// counts as discovered without being named.
    /// </summary>
    public void LoadDiscoveredSentinels()
    {
        ClearModdedCompanions();
        AllCompanionsList.ClearModdedCompanions();
        SaveSystem.Instance.LoadDiscoveredSentinels();
        foreach (var data in Companions.Where(static data => data.CompendiumItemState != CompendiumItemState.Locked))
            data.SetCompendiumItemState(
                DiscoveredSentinels.Contains(data.Name) || data.IsNewModdedCompanion()
                    ? CompendiumItemState.Discovered
                    : CompendiumItemState.Undiscovered
            );
    }

    /// <summary>
    /// The filter is evaluated as the loop goes, so a sentinel that is passed twice is already
    /// discovered the second time and its name is added once. Saves even if nothing was new.
    /// </summary>
    public void SentinelsDiscovered(IEnumerable<CompanionData> sentinels)
    {
        foreach (var data in sentinels.Where(static data => !IsDiscovered(data)))
        {
            data.SetCompendiumItemState(CompendiumItemState.Discovered);
            DiscoveredSentinels.Add(data.Name);
        }
        SaveSystem.Instance.SaveDiscoveredSentinels(saveAndStoreCache: true);
    }

    public void SetAllSentinelsDiscovered() => SentinelsDiscovered(Companions);

    /// <summary>
    /// Changes the states only, locked ones included. The names stay, so LoadDiscoveredSentinels
    /// can mark the same sentinels as discovered again.
    /// </summary>
    public void SetAllCompanionsToUndiscovered()
    {
        foreach (var data in Companions)
            data.SetCompendiumItemState(CompendiumItemState.Undiscovered);
    }

    public void SetAllCompanionsToUndiscoveredOrLocked()
    {
        SetAllCompanionsToUndiscovered();
        DiscoveredSentinels.Clear();
        SaveSystem.Instance.SaveDiscoveredSentinels(saveAndStoreCache: true);
    }

    public void ClearModdedCompanions()
    {
        foreach (var list in CompanionsLists)
            list.ClearModdedCompanions();
    }

    private static bool IsDiscovered(CompanionData data) => data.CompendiumItemState == CompendiumItemState.Discovered;
}
