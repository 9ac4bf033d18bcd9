namespace Ondrel;

/// <summary>A file of a mod with something that a character can start with.</summary>
public abstract record CharacterSetRecord
{
    /// <summary>Every playable character gets a set for this one.</summary>
    public const string Neutral = "neutral";

    /// <summary>Blanks and case don't count.</summary>
    public string? Character { get; init; }
}

/// <summary>Sets of one kind, to choose from before a run. Each is filed with its character, under the mod that brings it.</summary>
public abstract class SetsMod<TRecord, TModSets, TSet> : ModBaseJson<TRecord>
    where TRecord : CharacterSetRecord
    where TModSets : ModSets<TSet>
    where TSet : SetInfo
{
    public override void InitializeAwake()
    {
        foreach (var character in CharactersList.Instance.Playable)
            GetCustomList(character).Clear();
    }

    protected abstract List<TModSets> GetCustomList(Character character);

    protected abstract TModSets NewModSets(string publishedId);

    /// <summary>What the record names and the game doesn't have is reported and left out.</summary>
    protected abstract TSet MakeSet(string setId, TRecord record);

    protected override bool LoadModInfoFromMod(IReadOnlyList<ModRecord<TRecord>> records, string publishedId)
    {
        var hasMatched = false;
        foreach (var (setId, record) in records)
        {
            if (GetCharacters(record.Character) is not [_, ..] characters)
            {
                ReportRecord(setId, $"There is no character {record.Character}.");
                continue;
            }
            var set = MakeSet(setId, record);
            foreach (var character in characters)
                File(set, GetCustomList(character), publishedId);
            hasMatched = true;
        }
        return hasMatched;
    }

    protected override void ModIsLoaded() => ModChannels.Current.OnEnableSetsModsButton.Raise();

    /// <summary>The assets of these names, as far as there are any.</summary>
    protected List<T> FindAll<T>(string setId, IEnumerable<string?> names, Func<string, T?> find)
        where T : class
    {
        List<T> found = [];
        foreach (var name in names.OfType<string>())
            if (find(name) is { } asset)
                found.Add(asset);
            else
                ReportRecord(setId, $"There is no {name}, so the set goes without.");
        return found;
    }

    private static List<Character> GetCharacters(string? name)
    {
        var key = name?.Replace(" ", "");
        var isForAll = string.Equals(key, CharacterSetRecord.Neutral, StringComparison.OrdinalIgnoreCase);
        return
        [
            .. CharactersList.Instance.Playable.Where(character =>
                isForAll || character.CharacterName.Equals(key, StringComparison.OrdinalIgnoreCase)
            ),
        ];
    }

    /// <summary>A set that is read later takes the place of one with the same name.</summary>
    private void File(TSet set, List<TModSets> list, string publishedId)
    {
        if (list.Find(mod => mod.PublishedId == publishedId) is not { } mod)
            list.Add(mod = NewModSets(publishedId));
        var place = mod.Sets.FindIndex(other => other.SetId == set.SetId);
        if (place < 0)
            mod.Sets.Add(set);
        else
            mod.Sets[place] = set;
    }
}
