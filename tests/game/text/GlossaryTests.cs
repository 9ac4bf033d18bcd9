/*
 * Reads the terms of the glossary and checks that a translation uses a listed word wherever the
 * English text uses the term. Read turns each table row into a Term, HasWord picks the keys by
 * their English text, and IsNamed judges each translation. Problems are gathered over all terms
 * and languages and reported together at the end.
 */
using System.Text.RegularExpressions;

namespace Ondrel.Tests;

/// <summary>Holds all texts against the tables of <c>docs/glossary.md</c>.</summary>
public sealed class GlossaryTests
{
    /// <summary>
    /// Marks a word that must not occur. The blank belongs to the mark, so that slicing by its
    /// length leaves the bare word.
    /// </summary>
    private const string Wrong = "*not* ";

    /// <summary>What a thing is called, by language, and the texts that needn't call it so.</summary>
    private sealed record Term(string[] English, Dictionary<string, string[]> Words, string[] Exceptions);

    [Fact]
    public void One_thing_has_one_name_in_each_language()
    {
        var english = GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX];
        List<string> problems = [];
        foreach (var term in Read())
        {
            string[] keys = [.. english.Keys.Where(key => term.English.Any(word => HasWord(english.Find(key)!, word)))];
            // Keys that some language words differently. An exception that is not among them is no
            // longer needed and is reported too.
            HashSet<string> others = [];
            foreach (var (language, words) in term.Words)
            {
                var table = GameContent.Texts[GameContent.Languages.ToList().IndexOf(language)];
                foreach (var key in keys.Where(key => !IsNamed(table.Find(key)!, words)))
                {
                    others.Add(key);
                    if (!term.Exceptions.Contains(key))
                        problems.Add($"{table.Problem(key, $"{term.English[0]} is {words[0]} here ({language}): {table.Find(key)}")}");
                }
            }
            problems.AddRange(term.Exceptions.Except(others).Select(key => $"{term.English[0]}: {key} is no exception"));
        }
        Expect.None(problems);
    }

    private static bool IsNamed(string text, string[] words)
    {
        // A no-break blank would keep a name of several words from matching.
        text = text.Replace('\u00A0', ' ');
        // Lower case makes HasWord ignore case, so a forbidden word is found in either spelling.
        // One hit outweighs any right word.
        var isWrong = words.Any(word => word.StartsWith(Wrong) && HasWord(text, word[Wrong.Length..].ToLowerInvariant()));
        // An empty translation passes. Right words are matched without word boundaries, so they
        // also count inside a compound.
        return text.Length == 0 || !isWrong && words.Any(word => Regex.IsMatch(text, Pattern(word), RegexOptions.IgnoreCase));
    }

    /// <summary>A word with a capital is found only with it.</summary>
    private static bool HasWord(string text, string word) =>
        Regex.IsMatch(text, $@"\b{Pattern(word)}\b", char.IsUpper(word[0]) ? RegexOptions.None : RegexOptions.IgnoreCase);

    /// <summary>
    /// Escaping turns * into \*, which then becomes \w*: "dic*" finds both "dice" and "dicing".
    /// </summary>
    private static string Pattern(string word) => Regex.Escape(word).Replace(@"\*", @"\w*");

    private static IEnumerable<Term> Read()
    {
        string[] languages = [];
        foreach (var line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "glossary.md")))
        {
            // A separator row written as |---| is passed over, as no blank follows its first bar.
            if (line is not ['|', ' ', .. var row, '|'])
                continue;
            var cells = row.Split('|', StringSplitOptions.TrimEntries);
            // A head row sets the languages for the rows below it, until the next head. The last
            // column holds the exceptions and is no language.
            if (cells[0] == "en")
                languages = cells[1..^1];
            else
                yield return new(
                    Words(cells[0]),
                    languages.Index().ToDictionary(static column => column.Item, column => Words(cells[column.Index + 1])),
                    Words(cells[^1])
                );
        }
    }

    private static string[] Words(string cell) => cell.Split(", ", StringSplitOptions.RemoveEmptyEntries);
}
