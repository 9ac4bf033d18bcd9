namespace Ondrel;

/// <summary>The sets of one kind that one mod brings for a character.</summary>
public abstract record ModSets<TSet>(string PublishedId)
    where TSet : SetInfo
{
    public abstract List<TSet> Sets { get; }
}

public static class ModSetsExtensions
{
    /// <summary>Nothing unless a set was chosen, and its mod still has it.</summary>
    public static TSet? Find<TSet>(this IEnumerable<ModSets<TSet>> mods, ModSetSave? chosen)
        where TSet : SetInfo =>
        mods.FirstOrDefault(mod => mod.PublishedId == chosen?.PublishedId)?.Sets.Find(set => set.SetId == chosen!.SetId);
}

/// <summary>Something that a character can start with. Within its mod and its kind, the id tells it from others.</summary>
public abstract record SetInfo(string SetId);
