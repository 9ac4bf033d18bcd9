namespace Ondrel.Engine;

[Flags]
public enum FontStyle
{
    Regular = 0,
    Bold = 1,
    Italic = 2,
}

/// <summary>
/// Whose shapes Chinese characters take: the same character is written differently in these four. The one chosen is
/// tried first, the others follow for what it lacks.
/// </summary>
public enum Writing
{
    SimplifiedChinese,
    TraditionalChinese,
    Japanese,
    Korean,
}

public static class Writings
{
    /// <summary>Whether this computer has a font for it. Without one, all its characters would be empty boxes.</summary>
    public static bool CanBeShown(this Writing writing) => Fonts.Has(writing);
}
