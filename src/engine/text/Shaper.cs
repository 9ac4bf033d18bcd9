/*
 * Cuts a text into runs that share one style and one face, has HarfBuzz shape each run, and notes
 * for each glyph its character, its span and whether a line may break before it. Line feeds, tabs
 * and icons become glyphs directly, without HarfBuzz. Lengths are in parts of the font size. The
 * native buffer is refilled for each run, so one instance can't shape two texts at the same time,
 * and its owner must dispose it.
 */
using System.Globalization;
using HarfBuzzSharp;

namespace Ondrel.Engine;

/// <summary>Turns characters into glyphs with their kerning and ligatures, each from a face that has it.</summary>
internal sealed class Shaper : IDisposable
{
    /// <summary>Icons have a margin of their own; what is seen of one is a little larger than a capital.</summary>
    public const float IconSize = 1.3f;

    /// <summary>Half the height of capitals: pictures stand level with them.</summary>
    public const float IconMiddle = .345f;

    /// <summary>
    /// A tab is a blank of fixed width, one font size, and not a jump to a stop.
    /// </summary>
    private const float TabWidth = 1;

    /// <summary>
    /// A ligature is one glyph and would get the spacing only once: "fi" would stay tight among
    /// spread letters. So ligatures are switched off as soon as there is any spacing.
    /// </summary>
    private static readonly Feature[] plain = [],
        spread = [new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];
    private static readonly Language language = new("en");

    private readonly HarfBuzzSharp.Buffer buffer = new();

    /// <summary>Fills a list with the glyphs of a text. <paramref name="spacing"/> is added after every one.</summary>
    public void Shape(RichText text, FontStyle style, Writing writing, float spacing, Func<string, Sprite?>? findIcon, List<Glyph> glyphs)
    {
        glyphs.Clear();
        var characters = text.Plain;
        for (int at = 0, span = 0; at < characters.Length; )
        {
            // Goes to the last span that starts at or before this character, which needs spans
            // sorted by their start. With starts 0, 4 and 4, character 4 belongs to the third.
            while (span + 1 < text.Spans.Count && text.Spans[span + 1].Start <= at)
                span++;
            var first = glyphs.Count;
            if (Special(characters[at], text.Spans[span].Icon, findIcon) is { } special)
            {
                glyphs.Add(special with { Character = at++, Span = span });
                continue;
            }
            var runStyle = style | text.Spans[span].Style;
            var face = FaceAt(characters, at, runStyle, writing, null);
            var end = at + 1;
            var last = span;
            // The run grows until a line feed, tab or icon, or until style or face changes. A span
            // that differs only in colour doesn't end it, so kerning and ligatures reach across
            // colours.
            for (; end < characters.Length && characters[end] is not ('\n' or '\t' or RichText.IconCharacter); end++)
            {
                // Looks ahead with its own index, because span must still stand at the run's start
                // when its glyphs are given their spans below.
                while (last + 1 < text.Spans.Count && text.Spans[last + 1].Start <= end)
                    last++;
                if ((style | text.Spans[last].Style) != runStyle || FaceAt(characters, end, runStyle, writing, face) != face)
                    break;
            }
            ShapeRun(characters, at, end, face, spacing, glyphs);
            // From left to right the glyphs' characters never go back, so span only moves forward.
            // A ligature across two spans gets the span of its first character.
            for (var i = first; i < glyphs.Count; i++)
            {
                while (span + 1 < text.Spans.Count && text.Spans[span + 1].Start <= glyphs[i].Character)
                    span++;
                glyphs[i] = glyphs[i] with { Span = span };
            }
            at = end;
        }
        // Several glyphs can come from one character, such as a letter with its accent. Only the
        // first of them may take a break, so they stay on one line. The very first glyph needs
        // none.
        for (var i = 1; i < glyphs.Count; i++)
            if (glyphs[i].Character != glyphs[i - 1].Character)
                glyphs[i] = glyphs[i] with
                {
                    MayBreak = LineBreaks.MayBreak(characters, glyphs[i].Character),
                    BeginsClause = LineBreaks.BeginsChineseClause(characters, glyphs[i].Character),
                };
    }

    public void Dispose() => buffer.Dispose();

    /// <summary>
    /// Null means that the character must be shaped. The caller fills in character and span;
    /// spacing isn't added to these glyphs.
    /// </summary>
    private static Glyph? Special(char character, string? icon, Func<string, Sprite?>? findIcon)
    {
        if (character == '\n')
            return new() { Kind = GlyphKind.NewLine };
        if (character == '\t')
            return new() { Kind = GlyphKind.Space, Advance = TabWidth };
        if (icon is null)
            return null;
        var sprite = findIcon?.Invoke(icon);
        // An icon keeps its proportions at a fixed height: 64 by 32 gives 1.3 * 64 / 32 = 2.6. One
        // that isn't found leaves a square gap.
        var width = sprite is null ? IconSize : IconSize * sprite.Size.X / sprite.Size.Y;
        return new()
        {
            Kind = GlyphKind.Icon,
            Icon = sprite,
            Advance = width,
        };
    }

    /// <summary>
    /// The run's face so far is given as before, null at its start. Low surrogates, blanks and
    /// combining marks keep that face, since a change would end the run and part them from the
    /// letter they follow.
    /// </summary>
    private static Face FaceAt(string text, int at, FontStyle style, Writing writing, Face? before)
    {
        var character = text[at];
        if (
            before is not null
            && (
                char.IsLowSurrogate(character)
                || character is ' ' or '\u00A0'
                || char.GetUnicodeCategory(character)
                    is UnicodeCategory.NonSpacingMark
                        or UnicodeCategory.EnclosingMark
                        or UnicodeCategory.Format
            )
        )
            return before;
        // Both kinds of writing have these marks; beside Chinese characters they must be as wide as those.
        if (
            IsSharedMark(character)
            && (StandsBeside(text, at, -1) || StandsBeside(text, at, 1))
            && Fonts.Other(character, style, writing) is { } wide
        )
            return wide;
        // Fonts are asked for whole code points: D83D and DE00 together are 1F600. A surrogate
        // without its partner is looked up as it is.
        var code =
            char.IsHighSurrogate(character) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1])
                ? char.ConvertToUtf32(character, text[at + 1])
                : character;
        return Fonts.For(code, style, writing);
    }

    private static bool IsSharedMark(char character) => character is '“' or '”' or '‘' or '’' or '…' or '—' or '·';

    /// <summary>
    /// Skips further marks in one direction and looks at the first other character, so in “中……”
    /// both dots marks find 中. As uint, -1 becomes huge, and one comparison covers both ends of the
    /// text.
    /// </summary>
    private static bool StandsBeside(string text, int at, int step)
    {
        while ((uint)(at += step) < text.Length && IsSharedMark(text[at])) { }
        return (uint)at < text.Length && LineBreaks.IsEastAsian(text[at]);
    }

    private void ShapeRun(string text, int start, int end, Face face, float spacing, List<Glyph> glyphs)
    {
        buffer.ClearContents();
        // HarfBuzz gets the whole text with the run's place in it, so clusters are positions in
        // the text and not in the run; the loop below relies on that.
        buffer.AddUtf16(text, start, end - start);
        buffer.Direction = Direction.LeftToRight;
        buffer.Language = language;
        // Fills in only what is still unset, here the script. Clearing the buffer has dropped
        // direction and language, so they are set anew for each run before this.
        buffer.GuessSegmentProperties();
        face.Shape(buffer, spacing == 0 ? plain : spread);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var character = (int)infos[i].Cluster;
            glyphs.Add(
                new()
                {
                    Kind = LineBreaks.IsBlank(text[character]) ? GlyphKind.Space : GlyphKind.Ink,
                    Id = (ushort)infos[i].Codepoint,
                    Face = face,
                    Character = character,
                    X = positions[i].XOffset * face.Unit,
                    Y = positions[i].YOffset * face.Unit,
                    Advance = positions[i].XAdvance * face.Unit + spacing,
                }
            );
        }
    }
}
