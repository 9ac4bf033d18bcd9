namespace Ondrel;

/// <summary>
/// Names of mods that are switched off, one a line in a file of the player's folder. What the player switches is only
/// written by <see cref="Apply"/>.
/// </summary>
public sealed class DisabledMods(string fileName)
{
    private readonly List<string> switched = [];
    private IReadOnlyList<string> atStart = [];

    private static Storage Storage => World.Current.Storage;

    /// <summary>As the file has them.</summary>
    public IReadOnlyList<string> Ids => [.. (Storage.ReadText(fileName) ?? "").Split('\n').Select(Clean).Where(static id => id.Length > 0)];

    public bool HasSwitched => !atStart.ToHashSet().SetEquals(AfterSwitching);

    private IEnumerable<string> AfterSwitching => [.. Ids.Except(switched), .. switched.Except(Ids)];

    public void CreateIfMissing()
    {
        if (!Storage.Has(fileName))
            Write([]);
    }

    /// <summary>On or off, whichever it isn't now. Switching twice changes nothing.</summary>
    public void Switch(string id)
    {
        id = Clean(id);
        if (!switched.Remove(id))
            switched.Add(id);
    }

    public bool IsSwitched(string id) => switched.Contains(id);

    public void Reset() => switched.Clear();

    public void RememberStart() => atStart = Ids;

    public void Apply()
    {
        if (switched.Count > 0)
            Write(AfterSwitching);
        Reset();
    }

    public void Add(IReadOnlyList<string> ids)
    {
        if (ids.Select(Clean).Except(Ids).ToList() is { Count: > 0 } added)
            Write([.. Ids, .. added]);
    }

    public void Remove(string id)
    {
        switched.Remove(id);
        if (Ids.Contains(id))
            Write(Ids.Where(other => other != id));
    }

    /// <summary>An editor may have put a mark before the first letter.</summary>
    private static string Clean(string id) => id.Replace("\uFEFF", "").Replace("\t", "").Replace("\n", "").Replace("\r", "");

    private void Write(IEnumerable<string> ids) => Storage.SaveText(fileName, string.Concat(ids.Select(static id => id + "\n")));
}
