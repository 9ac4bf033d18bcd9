/*
 * Keeps each text as its node, so that problems found later can still name its file and line.
 */
namespace Ondrel.Engine;

/// <summary>The texts of one language by key.</summary>
public sealed class TextTable
{
    private readonly OrderedDictionary<string, Node> texts = [];

    public IEnumerable<string> Keys => texts.Keys;

    public string? Find(string key) => texts.GetValueOrDefault(key)?.Text;

    public Problem Problem(string key, string what) => new(texts[key].File, texts[key].Line, what);

    /// <summary>
    /// Throws on a key already there; TextTables lets each in once.
    /// </summary>
    internal void Add(string key, Node text) => texts.Add(key, text);
}
