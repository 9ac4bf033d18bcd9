namespace Ondrel.Engine;

/// <summary>A world being given its assets: all of them exist and now learn what they hold.</summary>
internal sealed class Linking(Assets assets, DataAsset[] loaded)
{
    public List<Problem> Problems { get; } = [];

    public DataAsset[] Loaded => loaded;

    /// <summary>The name of the asset being filled, which those written out inside it share.</summary>
    public string Owner { get; private set; } = "";

    public void Fill(DataAsset asset, Entry entry)
    {
        Owner = entry.Name;
        try
        {
            foreach (var field in entry.Fields)
                field.Apply(asset, this);
        }
        catch (Exception exception)
        {
            Problems.Add(new(entry.Node.File, entry.Node.Line, $"{entry.Name} refuses a value: {exception.Message}"));
        }
    }

    public T? FindAdded<T>(Node node)
        where T : DataAsset
    {
        if (assets.FindAdded(typeof(T), node.Text) is T found)
            return found;
        var others = loaded.OfType<T>().Select(static asset => asset.Name);
        Problems.Add(new(node.File, node.Line, $"There is no {typeof(T).Name} {node.Text}{ContentReader.Guess(node.Text, others)}"));
        return null;
    }
}
