using System.Collections.Concurrent;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// Finds a face for every character. The game is set in the system's Palatino, whatever its name there; what that lacks
/// comes from a serif of the same weight in the writing's own shapes, then from anything the system has.
/// </summary>
internal static class Fonts
{
    /// <summary>A character that each writing can't do without.</summary>
    private const string Typical = "这這の한";

    private static readonly string[] latin = ["Palatino Linotype", "Palatino", "P052"];
    private static readonly string[] eastAsian = ["Noto Serif CJK SC", "Noto Serif CJK TC", "Noto Serif CJK JP", "Noto Serif CJK KR"];
    private static readonly string[] languages = ["zh-Hans", "zh-Hant", "ja", "ko"];

    private static readonly ConcurrentDictionary<(string Family, FontStyle Style), Lazy<Face?>> families = new();
    private static readonly ConcurrentDictionary<(int Character, FontStyle Style, Writing Writing), Face?> found = new();

    private static readonly Lazy<Face>[] main =
    [
        .. Enumerable
            .Range(0, 4)
            .Select(style => new Lazy<Face>(() =>
                latin.Select(name => Family(name, (FontStyle)style)).FirstOrDefault(face => face is not null) ?? Packaged((FontStyle)style)
            )),
    ];

    /// <summary>The game's own face.</summary>
    public static Face Default(FontStyle style) => main[(int)style].Value;

    public static bool Has(Writing writing) =>
        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, [languages[(int)writing]], Typical[(int)writing]) is not null;

    /// <summary>The face that draws a character; the main one shows its empty box for what no font knows.</summary>
    public static Face For(int character, FontStyle style, Writing writing)
    {
        var own = Default(style);
        return own.Has(character) ? own : Other(character, style, writing) ?? own;
    }

    /// <summary>Any face but the main one: for marks that should look like the Chinese characters beside them.</summary>
    public static Face? Other(int character, FontStyle style, Writing writing) =>
        found.GetOrAdd((character, style & FontStyle.Bold, writing), static wanted => Find(wanted.Character, wanted.Style, wanted.Writing));

    private static Face? Find(int character, FontStyle style, Writing writing)
    {
        if (Family(eastAsian[(int)writing], style) is { } first && first.Has(character))
            return first;
        foreach (var name in eastAsian)
            if (Family(name, style) is { } face && face.Has(character))
                return face;
        if (
            SKFontManager.Default.MatchCharacter(null, Skia(style), [languages[(int)writing]], character) is { } any
            && families.GetOrAdd((any.FamilyName, style), _ => new(() => new Face(any))).Value is { } system
            && system.Has(character)
        )
            return system;
        return Packaged(style) is var last && last.Has(character) ? last : null;
    }

    private static Face? Family(string name, FontStyle style) =>
        families
            .GetOrAdd((name, style), static wanted =>
                new(() => SKFontManager.Default.MatchFamily(wanted.Family, Skia(wanted.Style)) is { } typeface ? new Face(typeface) : null)
            )
            .Value;

    private static Face Packaged(FontStyle style) =>
        families
            .GetOrAdd(("", style), static wanted => new(() =>
                {
                    var name = wanted.Style == FontStyle.Regular ? "Regular" : wanted.Style.ToString().Replace(", ", "");
                    return new Face(
                        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"OpenSans-{name}.ttf")) ?? SKTypeface.Default
                    );
                }))
            .Value!;

    private static SKFontStyle Skia(FontStyle style) =>
        new(
            style.HasFlag(FontStyle.Bold) ? SKFontStyleWeight.Bold : SKFontStyleWeight.Normal,
            SKFontStyleWidth.Normal,
            style.HasFlag(FontStyle.Italic) ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright
        );
}
