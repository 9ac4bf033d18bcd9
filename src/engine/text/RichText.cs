using System.Text;

namespace Ondrel.Engine;

/// <summary>How the characters from <paramref name="Start"/> up to the next span look.</summary>
public readonly record struct TextSpan(
    int Start,
    FontStyle Style = FontStyle.Regular,
    Color? Color = null,
    float Alpha = 1,
    string? Icon = null
);

/// <summary>
/// A text without its tags, and what the tags said: &lt;b&gt;, &lt;i&gt;, &lt;color=#RRGGBB&gt; with or without alpha,
/// &lt;alpha=#AA&gt; up to the end, and &lt;sprite name="X"&gt; for a picture in the line. Text with an alpha of 00 is left
/// out and takes no room. Whatever else stands in angle brackets is text.
/// </summary>
public sealed class RichText
{
    /// <summary>Stands for a picture in <see cref="Plain"/>.</summary>
    public const char IconCharacter = '\uFFFC';

    private readonly List<TextSpan> spans = [];
    private readonly Stack<Color> colors = new();
    private int bold,
        italic;
    private float alpha = 1;

    public RichText(string source)
    {
        var plain = new StringBuilder(source.Length);
        for (var at = 0; at < source.Length; )
        {
            if (source[at] == '<' && TryTag(source, plain, ref at))
                continue;
            var character = source[at++];
            if (alpha == 0)
                continue;
            Mark(new(plain.Length, Style, colors.TryPeek(out var color) ? color : null, alpha));
            plain.Append(character);
        }
        Plain = plain.ToString();
    }

    public string Plain { get; }

    public IReadOnlyList<TextSpan> Spans => spans;

    private FontStyle Style => (bold > 0 ? FontStyle.Bold : 0) | (italic > 0 ? FontStyle.Italic : 0);

    private void Mark(TextSpan span)
    {
        if (spans.Count == 0 || spans[^1] != span with { Start = spans[^1].Start })
            spans.Add(span);
    }

    private bool TryTag(string source, StringBuilder plain, ref int at)
    {
        var end = source.IndexOf('>', at);
        if (end < 0)
            return false;
        var tag = source.AsSpan(at + 1, end - at - 1);
        switch (tag)
        {
            case "b":
                bold++;
                break;
            case "/b":
                bold = Math.Max(0, bold - 1);
                break;
            case "i":
                italic++;
                break;
            case "/i":
                italic = Math.Max(0, italic - 1);
                break;
            case "/color":
                colors.TryPop(out _);
                break;
            case ['c', 'o', 'l', 'o', 'r', '=', '#', .. var code] when Color.TryHex(code, out var color):
                colors.Push(color);
                break;
            case ['a', 'l', 'p', 'h', 'a', '=', '#', _, _] when Color.TryHex($"FFFFFF{tag[^2..]}", out var color):
                alpha = color.A;
                break;
            case ['s', 'p', 'r', 'i', 't', 'e', ' ', 'n', 'a', 'm', 'e', '=', '"', .. var name, '"']:
                Mark(new(plain.Length, Alpha: alpha, Icon: name.ToString()));
                plain.Append(IconCharacter);
                break;
            default:
                return false;
        }
        at = end + 1;
        return true;
    }
}
