namespace Ondrel.Engine;

internal enum GlyphKind
{
    Ink,
    Space,
    Icon,
    NewLine,
}

/// <summary>
/// One shape of a text, in reading order. Lengths are in parts of the font size, so a text is shaped once for all sizes.
/// </summary>
internal struct Glyph
{
    public GlyphKind Kind;

    /// <summary>A line may end before it.</summary>
    public bool MayBreak;

    /// <summary>In a Chinese text, the best of these places.</summary>
    public bool BeginsClause;

    public ushort Id;

    public Face? Face;

    public Sprite? Icon;

    /// <summary>The first character it stands for.</summary>
    public int Character;

    /// <summary>Which of the text's spans it belongs to.</summary>
    public int Span;

    public float Advance,
        X,
        Y;
}
