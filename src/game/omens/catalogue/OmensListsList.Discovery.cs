/*
 * Keeps discovery in two forms: a list of names for the save, and a state on each blessing, from
 * which the counts are taken. Loading derives the states from the names and the characters' locks;
 * a discovery updates both forms and then saves.
 */
namespace Ondrel;

/// <summary>Which blessings the player has seen in all runs, and which a level still keeps locked.</summary>
public sealed partial class OmensListsList
{
    /// <summary>Asset names, as they are saved.</summary>
    public List<string> DiscoveredBlessings { get; set; } = [];

    /// <summary>Gives every blessing the state that the saved game has for it.</summary>
    public void LoadCompendiumStates()
    {
        // The order matters. The reset lifts old locks, which the last step would otherwise leave
        // in place; the present locks must then be set before the names are applied, because that
        // step skips locked blessings.
        SetAllBlessingsToUndiscovered();
        PopulateLockedOmenDatas();
        LoadDiscoveredBlessings();
    }

    public void PopulateLockedOmenDatas() =>
        SetState(
            CharactersList.Instance.Playable.SelectMany(static character => character.GetLockedOmenDatas()),
            CompendiumItemState.Locked
        );

    public void LoadDiscoveredBlessings()
    {
        SaveSystem.Instance.LoadDiscoveredBlessings();
        // Old names are translated for this comparison only; DiscoveredBlessings keeps them as
        // they were loaded.
        HashSet<string> names = [.. DiscoveredBlessings.Select(OmensList.GetBlessingNameFixedPostRelease)];
        // A lock outranks the save: a locked blessing stays Locked even if its name is among the
        // discovered ones.
        foreach (var omen in AllOmens.Where(static omen => !IsLocked(omen)))
            omen.SetCompendiumItemState(names.Contains(omen.Name) ? CompendiumItemState.Discovered : CompendiumItemState.Undiscovered);
    }

    public void BlessingDiscovered(OmenData omenData) => BlessingsDiscovered([omenData]);

    public void BlessingsDiscovered(IEnumerable<OmenData> omenDatas)
    {
        foreach (var omen in omenDatas)
        {
            // Overwrites whatever state was there, Locked included.
            omen.SetCompendiumItemState(CompendiumItemState.Discovered);
            if (!DiscoveredBlessings.Contains(omen.Name))
                DiscoveredBlessings.Add(omen.Name);
        }
        // Saves once after the whole group, even if no name was new.
        SaveSystem.Instance.SaveDiscoveredBlessings(saveAndStoreCache: true);
    }

    public void SetAllBlessingsToDiscovered() => BlessingsDiscovered(AllOmens);

    public void SetAllBlessingsToUndiscovered() => SetState(AllOmens, CompendiumItemState.Undiscovered);

    /// <summary>
    /// Also empties and saves the names, unlike SetAllBlessingsToUndiscovered, which changes states
    /// only and would be undone by the next load.
    /// </summary>
    public void SetAllBlessingsToUndiscoveredOrLocked()
    {
        SetAllBlessingsToUndiscovered();
        PopulateLockedOmenDatas();
        DiscoveredBlessings.Clear();
        SaveSystem.Instance.SaveDiscoveredBlessings(saveAndStoreCache: true);
    }

    /// <summary>
    /// Locked blessings count here but not among the discovered. With 40 blessings, 10 of them
    /// locked and the rest discovered, the two figures are 40 and 30.
    /// </summary>
    public float GetBlessingsTotal() => AllOmens.Count();

    public float GetBlessingsDiscoveredAmount() => AllOmens.Count(IsDiscovered);

    /// <summary>
    /// A character without a list counts as 0.
    /// </summary>
    public float GetCharacterBlessingsDiscoveredAmount(Character character) => GetOmensList(character)?.OmenDatas.Count(IsDiscovered) ?? 0;

    private static bool IsLocked(OmenData omen) => omen.CompendiumItemState == CompendiumItemState.Locked;

    private static bool IsDiscovered(OmenData omen) => omen.CompendiumItemState == CompendiumItemState.Discovered;

    private static void SetState(IEnumerable<OmenData> omens, CompendiumItemState state)
    {
        foreach (var omen in omens)
            omen.SetCompendiumItemState(state);
    }
}
