/*
 * Sorts the blessing assets into one list per character when it is built, and keeps beside them
 * the blessings that the current run may offer. PopulateCurrentCharacterUnlockedOmenTierOmenDatas
 * makes that second set: it takes the character's unlocked blessings by tier, appends those of
 * Character.Any, and then removes entries through a chain of filters. Lookups by tier read the
 * result, which is empty until the first populate. Blessings marked DifficultyLevelOmenData stay
 * out of both sets.
 */
namespace Ondrel;

/// <summary>All blessings by character, and those that can be offered in the run at hand.</summary>
public sealed partial class OmensListsList
{
    /// <summary>Sorted by name, since seeds draw from them.</summary>
    private readonly OmensList[] omensLists =
    [
        .. CharactersList.Instance.Characters.Select(static character => new OmensList(
            character,
            [
                .. World
                    .Current.Assets.All<OmenData>()
                    .Where(omen => omen.Character == character && !omen.DifficultyLevelOmenData)
                    .OrderBy(static omen => omen.Name, StringComparer.Ordinal),
            ]
        )),
    ];

    public static OmensListsList Instance => World.Current.Get<OmensListsList>();

    /// <summary>One list for each tier that is offered. Held blessings stay in them.</summary>
    public IReadOnlyList<OmenTierOmenDataList> CurrentCharacterUnlockedOmenTierOmenDatas { get; private set; } = [];

    /// <summary>
    /// The order matters: two results built from it are paired by position when the shared
    /// blessings are merged.
    /// </summary>
    private static OmenTier[] OmenTiers => [OmenTier.Star, OmenTier.BlackHole, OmenTier.Event];

    private IEnumerable<OmenData> AllOmens => omensLists.SelectMany(static list => list.OmenDatas);

    public IReadOnlyList<OmensList> GetAllOmensList() => omensLists;

    public OmensList? GetOmensList(Character character) => Array.Find(omensLists, list => list.Character == character);

    /// <summary>
    /// Asks each character's list in turn and takes the first hit, or null if no list knows the
    /// name.
    /// </summary>
    public OmenData? GetOmenData(string omenName) =>
        omensLists.Select(list => list.GetOmenData(omenName)).FirstOrDefault(static omen => omen is not null);

    public OmenTierOmenDataList? GetCurrentCharacterUnlockedOmenTierOmenDataList(OmenTier omenTier) =>
        CurrentCharacterUnlockedOmenTierOmenDatas.FirstOrDefault(list => list.OmenTier == omenTier);

    /// <summary>A daily run is the same for everybody: neither levels nor mods take anything out of it.</summary>
    public void PopulateCurrentCharacterUnlockedOmenTierOmenDatas(bool isDailyRun)
    {
        // Comes before the lists are built, because they leave out whatever IsLocked reports.
        PopulateLockedOmenDatas();
        var character = PlayerData.Instance.CurrentCharacter;
        var shared = GetCharacterUnlockedOmenTierOmenDatas(CharactersList.Instance.GetCharacter(Character.Any)!, isDailyRun);
        CurrentCharacterUnlockedOmenTierOmenDatas = GetCharacterUnlockedOmenTierOmenDatas(character, isDailyRun);
        // Both sides follow OmenTiers, so each pair has the same tier. The lists are fresh copies,
        // so appending leaves the catalogue as it was.
        foreach (var (own, ofAll) in CurrentCharacterUnlockedOmenTierOmenDatas.Zip(shared))
            own.OmenDatas.AddRange(ofAll.OmenDatas);
        // At level 1 Vizuvodad loses DaydreamsMask (1 < 2) and SagesCard (1 < 3); at level 2 only
        // SagesCard still goes.
        if (!isDailyRun)
            RemoveOmensFromCurrentCharacterUnlockedOmenTierOmenDatas(omen => omen.MuteForMod || ComesTooEarly(omen, character));
        foreach (var match in RunModifiersManager.InstanceOrNull?.DicelessAnomalyRunModifierAction ?? [])
            RemoveOmensFromCurrentCharacterUnlockedOmenTierOmenDatas(match);
        // Stands outside the daily check, so run modifiers mute blessings in daily runs too.
        foreach (var modifier in RunModifiersHandler.Instance.ActiveRunModifiers)
            RemoveOmensFromCurrentCharacterUnlockedOmenTierOmenDatas(modifier.BlessingsToMute.Contains);
    }

    public List<OmenTierOmenDataList> GetCharacterUnlockedOmenTierOmenDatas(Character character, bool isDailyRun)
    {
        // FindAll makes a new list, which callers may edit. A character without a list gets an
        // empty one, and so still one empty entry per tier.
        var unlocked = GetOmensList(character)?.OmenDatas.FindAll(omen => isDailyRun || !IsLocked(omen)) ?? [];
        return [.. OmenTiers.Select(tier => new OmenTierOmenDataList(tier, unlocked.FindAll(omen => omen.OmenTier == tier)))];
    }

    /// <summary>
    /// Edits the current lists in place, so a removal lasts only until the next populate builds new
    /// ones.
    /// </summary>
    public void RemoveOmensFromCurrentCharacterUnlockedOmenTierOmenDatas(Predicate<OmenData> match)
    {
        foreach (var list in CurrentCharacterUnlockedOmenTierOmenDatas)
            list.OmenDatas.RemoveAll(match);
    }

    /// <summary>The first two characters meet a few shared blessings only once they have the dice for them.</summary>
    private static bool ComesTooEarly(OmenData omen, Character character) =>
        character.GetCharacterLevel()
        < (character.Name, omen.OmenID) switch
        {
            ("Vevuvu" or "Vizuvodad", "DaydreamsMask" or "QuanticFungus") => 2,
            ("Vevuvu" or "Vizuvodad", "SagesCard") => 3,
            ("Vizuvodad", "CondemnedReliquary") => 2,
            _ => 0,
        };

    public sealed record OmenTierOmenDataList(OmenTier OmenTier, List<OmenData> OmenDatas);
}
