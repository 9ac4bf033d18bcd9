using System.Collections.Concurrent;

namespace Ondrel.Engine;

/// <summary>What stands in the files of a content folder, and what is wrong with them, by the folders within.</summary>
internal sealed class ContentFiles
{
    /// <summary>Pictures and texts have readers of their own.</summary>
    private static readonly string[] others = ["art", "text"];

    private readonly ConcurrentDictionary<string, List<OrderedDictionary<string, Node>>> folders = [];
    private readonly ConcurrentDictionary<string, List<Problem>> problems = [];

    private ContentFiles() { }

    /// <summary>Needs no classes, so that another core can look for those meanwhile.</summary>
    public static ContentFiles Read(string root)
    {
        var files = new ContentFiles();
        if (!Directory.Exists(root))
            return files;
        Parallel.ForEach(Directory.GetDirectories(root), path =>
        {
            if (Path.GetFileName(path) is var folder && !others.Contains(folder))
                files.Read(root, folder, path);
        });
        return files;
    }

    public IReadOnlyList<OrderedDictionary<string, Node>> In(string folder, List<Problem> found)
    {
        found.AddRange(problems.GetValueOrDefault(folder) ?? []);
        return folders.GetValueOrDefault(folder) ?? [];
    }

    private void Read(string root, string folder, string path)
    {
        var found = problems[folder] = [];
        folders[folder] =
        [
            .. Directory
                .EnumerateFiles(path, "*.json", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
                .Select(file => Node.ReadFile(root, file, found)),
        ];
    }
}
