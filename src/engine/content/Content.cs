using System.Collections.Concurrent;
using System.Reflection;

namespace Ondrel.Engine;

/// <summary>
/// The game's data assets as their files define them: read once, never changed, the source for the assets of every
/// world. A file holds <c>{ "name": { fields }, … }</c> and stands in the folder that a <see cref="KindAttribute"/> names.
/// </summary>
public sealed class Content
{
    private readonly Dictionary<string, int[]> places;
    private readonly ConcurrentDictionary<Type, int[]> placesOfKinds = [];

    private Content(Entry[] entries, ContentReader? reader)
    {
        Entries = entries;
        places = entries
            .GroupBy(static entry => entry.Name, static entry => entry.Index)
            .ToDictionary(static same => same.Key, static same => same.ToArray());
        Problems = reader?.Problems ?? [];
        TextKeys = reader?.TextKeys ?? [];
    }

    /// <summary>Beside the program, unless ONDREL_CONTENT names another: an author's own, which then needs no build.</summary>
    public static string Folder { get; } =
        Environment.GetEnvironmentVariable("ONDREL_CONTENT") ?? Path.Combine(AppContext.BaseDirectory, "content");

    internal static Content None { get; } = new([], null);

    internal Entry[] Entries { get; }

    internal IReadOnlyList<Problem> Problems { get; }

    internal IReadOnlyList<(string Key, Node Node)> TextKeys { get; }

    /// <summary>
    /// Reads a folder for the asset classes of these assemblies. Templates and the like are found by the name of the
    /// static property that holds them; <paramref name="findElsewhere"/> is asked for what else content names, such as
    /// pictures, by class and name.
    /// </summary>
    public static Content Read(string folder, IEnumerable<Assembly> code, Func<Type, string, object?> findElsewhere)
    {
        var files = Task.Run(() => ContentFiles.Read(folder));
        var reader = new ContentReader(code, findElsewhere);
        return new(reader.Read(files.Result), reader);
    }

    internal ReadOnlySpan<int> Find(string name) => places.GetValueOrDefault(name);

    /// <summary>The places of all assets of a class and those derived from it.</summary>
    internal int[] Find(Type kind) =>
        placesOfKinds.GetOrAdd(kind, _ =>
            [.. Entries.Where(entry => entry.Shape!.Type.IsAssignableTo(kind)).Select(static entry => entry.Index)]
        );
}
