using System.Reflection;

namespace Ondrel.Engine;

/// <summary>
/// The game's data assets as their files define them: read once, never changed, the source for the assets of every
/// world. A file holds <c>{ "name": { fields }, … }</c> and stands in the folder that a <see cref="KindAttribute"/> names.
/// </summary>
public sealed class Content
{
    private readonly Dictionary<string, int[]> places;

    private Content(Entry[] entries, ContentReader? reader)
    {
        Entries = entries;
        places = entries.GroupBy(static entry => entry.Name, static entry => entry.Index).ToDictionary(static same => same.Key, static same => same.ToArray());
        (Problems, TextKeys) = (reader?.Problems ?? [], reader?.TextKeys ?? []);
    }

    internal static Content None { get; } = new([], null);

    internal Entry[] Entries { get; }

    internal IReadOnlyList<Problem> Problems { get; }

    internal IReadOnlyList<(string Key, Node Node)> TextKeys { get; }

    /// <summary>Reads a folder for the asset classes of these assemblies.</summary>
    public static Content Read(string folder, params IEnumerable<Assembly> code)
    {
        var reader = new ContentReader(code);
        return new(reader.Read(folder), reader);
    }

    internal ReadOnlySpan<int> Find(string name) => places.GetValueOrDefault(name);
}
