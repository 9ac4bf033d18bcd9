using System.Text;
using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>A file of pictures or materials. Whatever goes wrong with what it holds is told with its name and a line.</summary>
internal sealed class ArtFile(string path)
{
    private static readonly JsonDocumentOptions Comments = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly string shownPath = Path.GetRelativePath(Path.Combine(path, "..", "..", ".."), path).Replace('\\', '/');

    public byte[] Bytes { get; } = File.ReadAllBytes(path);

    public static JsonElement Parse(string text) => JsonDocument.Parse(text, Comments).RootElement;

    public JsonElement Parse()
    {
        try
        {
            return JsonDocument.Parse(Bytes, Comments).RootElement;
        }
        catch (JsonException exception)
        {
            throw new ContentException(Problem.OfSyntax(shownPath, exception));
        }
    }

    /// <summary>Does something with one entry, or with the whole file if none is named.</summary>
    public T Use<T>(string entry, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception exception) when (exception is not ContentException)
        {
            var what = exception.Message.Split(" Path:")[0];
            throw new ContentException(
                new(shownPath, LineOf(entry, what), entry == "" ? what : $"{entry}: {what}") { LosesFile = entry == "" }
            );
        }
    }

    /// <summary>The line of the word that the complaint quotes, else the first line of the entry.</summary>
    private int LineOf(string entry, string complaint)
    {
        var text = Encoding.UTF8.GetString(Bytes);
        var start = entry == "" ? 0 : Math.Max(0, text.IndexOf($"\n  \"{entry}\"", StringComparison.Ordinal) + 1);
        var word = complaint.Split('\'') is [_, var quoted, _, ..] ? text.IndexOf(quoted, start, StringComparison.Ordinal) : -1;
        return 1 + text.AsSpan(0, Math.Max(start, word)).Count('\n');
    }
}
