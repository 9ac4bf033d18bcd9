namespace Ondrel.Engine;

/// <summary>A world's data assets by name.</summary>
public sealed class Assets
{
    private readonly Dictionary<string, List<DataAsset>> all = [];

    public void Add(DataAsset asset)
    {
        if (!all.TryGetValue(asset.Name, out var same)) all[asset.Name] = same = [];
        same.Add(asset);
    }

    public T? Find<T>(string name) where T : DataAsset => all.GetValueOrDefault(name)?.OfType<T>().FirstOrDefault();
}
