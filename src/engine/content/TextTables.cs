/*
 * Fills one table for each language when constructed, from the JSON files in and below the text
 * folder. Node.ReadFile reads each file, the constructor turns away keys that came before, and Add
 * spreads a key's texts over the tables. Whatever doesn't fit goes to one list of problems, and
 * the rest is still taken.
 */
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>
/// The texts of all languages. Their files lie by subject and hold <c>{ "key": { "en": "text", "de": … }, … }</c>. What
/// can be read is taken; the rest is among the <see cref="Problems"/>.
/// </summary>
public sealed class TextTables
{
    private readonly List<Problem> problems = [];
    private readonly OrderedDictionary<string, TextTable> tables = [];

    public TextTables(string root, IEnumerable<string> languages)
    {
        // The order given here sets the index by which a table is asked for.
        foreach (var language in languages)
            tables[language] = new();
        var folder = Path.Combine(root, "text");
        if (!Directory.Exists(folder))
            return;
        Dictionary<string, Node> known = [];
        // The first file with a key wins, so the files are sorted rather than taken as the disk
        // lists them.
        foreach (var file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            foreach (var (key, texts) in Node.ReadFile(root, file, problems))
            {
                if (known.TryAdd(key, texts))
                    Add(key, texts);
                else
                    Report(texts, $"{key} already stands in {known[key].File}:{known[key].Line}");
            }
        }
    }

    public IReadOnlyList<Problem> Problems => problems;

    public TextTable this[int languageIndex] => tables.GetAt(languageIndex).Value;

    private void Add(string key, Node texts)
    {
        foreach (var (language, text) in texts.Fields)
        {
            if (!tables.TryGetValue(language, out var table))
                Report(text, $"There is no language {language}");
            else if (text.Kind != JsonValueKind.String)
                Report(text, "This should be a text");
            else
                table.Add(key, text);
        }
        // Goes by the language's name alone, so a text of the wrong kind is reported once, not
        // also as missing.
        string[] missing = [.. tables.Keys.Where(language => !texts.Fields.ContainsKey(language))];
        if (missing.Length > 0)
            Report(texts, $"{key} has no text in {string.Join(", ", missing)}");
    }

    private void Report(Node node, string what) => problems.Add(new(node.File, node.Line, what));
}
