/*
 * Reads the pages for developers and fails with what they name in vain: links, paths and names in
 * backticks that lead nowhere. Fenced examples are cut out first, then regular expressions pull
 * the links and the backticked text from the rest. Links and paths are looked up on disk, names
 * among the words of the project's own sources.
 */
using System.Text.RegularExpressions;

namespace Ondrel.Tests;

/// <summary>The pages for developers go stale unseen: nothing else fails when a file that they name is gone.</summary>
public sealed partial class PageTests
{
    /// <summary>Paths on a page may begin in any of these.</summary>
    private static readonly string[] Roots = ["", "content", "src/game"];

    /// <summary>
    /// The words are taken raw, so a name in a comment or a string counts as known too. Lazy keeps
    /// the set, so the files are read once for all the pages.
    /// </summary>
    private static readonly Lazy<HashSet<string>> Known = new(static () =>
        [
            .. new[] { "src", "tests", "content" }
                .SelectMany(static folder => SourceTree.Files(folder, "*.cs").Concat(SourceTree.Files(folder, "*.json")))
                .Where(static file => !IsBuilt(file))
                .SelectMany(static file => Word().Matches(File.ReadAllText(file)))
                .Select(static word => word.Value),
        ]
    );

    [Theory]
    [InlineData("README.md")]
    [InlineData("content/README.md")]
    [InlineData("docs/tour.md")]
    public void A_page_names_only_what_there_is(string page)
    {
        // The fences have to go before backticks are paired, or a backtick of a fence would be
        // taken for the start of a name.
        var text = Example().Replace(File.ReadAllText(Path.Combine(SourceTree.Folder, page)), "");
        var folder = Path.GetDirectoryName(page)!;
        var code = Code().Matches(text).Select(static match => match.Groups[1].Value).ToList();
        Expect.None([
            .. Link()
                .Matches(text)
                .Select(static match => match.Groups[1].Value)
                .Where(link => !link.Contains("://") && !Exists(Path.Combine(folder, link)))
                .Select(link => $"{page} leads to {link}"),
            .. code.Where(static name => IsPath().IsMatch(name) && !Array.Exists(Roots, root => Exists(Path.Combine(root, name))))
                .Select(name => $"{page} names the file {name}"),
            .. code.SelectMany(static name => Name().Matches(name))
                .Select(static match => match.Value)
                .Where(static name => !Known.Value.Contains(name))
                .Select(name => $"{page} names {name}"),
        ]);
    }

    private static bool Exists(string path) => Path.Exists(Path.Combine(SourceTree.Folder, path));

    /// <summary>
    /// Needs a separator on both sides, so a folder called cabin is kept.
    /// </summary>
    private static bool IsBuilt(string file) => Regex.IsMatch(file, @"[\\/](bin|obj)[\\/]");

    [GeneratedRegex("```.*?```", RegexOptions.Singleline)]
    private static partial Regex Example();

    [GeneratedRegex("`([^`]+)`")]
    private static partial Regex Code();

    /// <summary>
    /// Stops at #, so page.md#part is looked up as page.md, and a link within the same page gives
    /// no match.
    /// </summary>
    [GeneratedRegex(@"\]\(([^)#]+)")]
    private static partial Regex Link();

    /// <summary>
    /// Needs a slash: content/README.md is looked up as a path, README.md alone is not.
    /// </summary>
    [GeneratedRegex(@"^[\w-]+(/[\w.-]+)+/?$")]
    private static partial Regex IsPath();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>Words in capitals stand for something that the reader fills in.</summary>
    [GeneratedRegex(@"\b[A-Z]\w*[a-z]\w*\b")]
    private static partial Regex Name();
}
