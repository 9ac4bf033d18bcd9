namespace Ondrel.Engine;

/// <summary>A world's data assets by name.</summary>
public sealed class Assets(World world)
{
    private readonly OrderedDictionary<string, List<DataAsset>> added = [];
    private readonly Dictionary<Type, DataAsset[]> lists = [];
    private Content content = Content.None;
    private DataAsset[] loaded = [];
    private IReadOnlyList<Problem> unlinked = [];

    /// <summary>Puts in an asset that code has made, for content to name and others to find.</summary>
    public void Add(DataAsset asset)
    {
        if (!added.TryGetValue(asset.Name, out var same))
            added[asset.Name] = same = [];
        same.Add(asset);
        lists.Clear();
    }

    /// <summary>Makes this world's own assets from the content. Those made by code that they name must be there.</summary>
    public void Load(Content from)
    {
        using var _ = world.Enter();
        content = from;
        loaded = new DataAsset[from.Entries.Length];
        for (var i = 0; i < loaded.Length; i++)
        {
            loaded[i] = (DataAsset)from.Entries[i].Shape!.Create();
            loaded[i].Name = from.Entries[i].Name;
        }
        var linking = new Linking(this, loaded);
        for (var i = 0; i < loaded.Length; i++)
            linking.Fill(loaded[i], from.Entries[i]);
        unlinked = linking.Problems;
        lists.Clear();
    }

    public T? Find<T>(string name)
        where T : DataAsset => (T?)Find(typeof(T), name);

    public DataAsset? Find(Type type, string name)
    {
        foreach (var place in content.Find(name))
            if (type.IsInstanceOfType(loaded[place]))
                return loaded[place];
        return FindAdded(type, name);
    }

    /// <summary>The asset stores again what the content gives it, or what it was made with. Its run-time values stay.</summary>
    public void ResetToBuildState(DataAsset asset)
    {
        var shape = ClassShape.Of(asset.GetType());
        shape.Copy(shape.Create(), asset);
        var place = Array.IndexOf(loaded, asset);
        if (place >= 0)
            new Linking(this, loaded).Fill(asset, content.Entries[place]);
    }

    /// <summary>Every asset of a class and those derived from it, in the order of the files.</summary>
    public IReadOnlyList<T> All<T>()
        where T : DataAsset
    {
        if (!lists.TryGetValue(typeof(T), out var list))
        {
            var fromContent = content.Find(typeof(T)).Select(place => loaded[place]);
            lists[typeof(T)] = list = fromContent.Concat(added.Values.SelectMany(static same => same)).OfType<T>().ToArray();
        }
        return (T[])list;
    }

    /// <summary>
    /// Everything that is wrong with the content. <paramref name="hasText"/> is asked for each text key that it uses.
    /// </summary>
    public List<Problem> Check(Predicate<string> hasText)
    {
        using var _ = world.Enter();
        List<Problem> problems = [.. content.Problems, .. unlinked];
        foreach (var (key, node) in content.TextKeys)
            if (!hasText(key))
                problems.Add(new(node.File, node.Line, $"There is no text {key}"));
        for (var i = 0; i < loaded.Length; i++)
            new AssetCheck(content.Entries[i].Node, hasText, problems).Run(loaded[i]);
        return Problem.InOrder(problems);
    }

    internal DataAsset? FindAdded(Type type, string name) =>
        added.GetValueOrDefault(name)?.Find(asset => asset.IsAlive() && type.IsInstanceOfType(asset));
}
