using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>The texts of one language by key, from a file <c>{ "key": "text", … }</c>.</summary>
public sealed class TextTable
{
    private readonly List<Problem> problems = [];
    private readonly OrderedDictionary<string, Node> texts;

    /// <summary>Takes what can be read; the rest is among the <see cref="Problems"/>.</summary>
    public TextTable(string path)
    {
        texts = Node.ReadFile(Path.GetDirectoryName(path)!, path, problems);
        foreach (var (key, text) in texts)
            if (text.Kind != JsonValueKind.String) problems.Add(Problem(key, "This should be a text"));
    }

    public IReadOnlyList<Problem> Problems => problems;

    public IEnumerable<string> Keys => texts.Keys;

    public string? Find(string key) => texts.GetValueOrDefault(key)?.Text;

    public Problem Problem(string key, string what) => new(texts[key].File, texts[key].Line, what);
}
