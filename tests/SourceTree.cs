namespace Ondrel.Tests;

/// <summary>The project's own files, for what the built program no longer tells.</summary>
internal static class SourceTree
{
    public static readonly string Folder = FindFolder(AppContext.BaseDirectory);

    public static IEnumerable<string> Files(string folder, string pattern) =>
        Directory.EnumerateFiles(Path.Combine(Folder, folder), pattern, SearchOption.AllDirectories);

    private static string FindFolder(string inside) =>
        File.Exists(Path.Combine(inside, "Ondrel.slnx")) ? inside : FindFolder(Path.GetDirectoryName(inside)!);
}
