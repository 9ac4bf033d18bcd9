namespace Ondrel;

public static class AssetNames
{
    /// <summary>The first asset of a name that a map, a save or a mod holds: its blanks and its case don't count.</summary>
    public static T? Named<T>(this IEnumerable<T> assets, string name)
        where T : DataAsset
    {
        var key = name.Replace(" ", "");
        return assets.FirstOrDefault(asset => asset.Name.Replace(" ", "").Equals(key, StringComparison.OrdinalIgnoreCase));
    }
}
