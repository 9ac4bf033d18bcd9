using System.Buffers;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// A glyph as it is painted: sizes in eighths of a pixel, moved right by quarters of one, widened by a stroke and
/// softened by amounts in hundredths of the font size. A ring is the stroke alone, for a text that lies on it.
/// </summary>
internal readonly record struct GlyphLook(Face Face, ushort Id, int Size, int Shift, int Stroke, int Softness, bool IsRing);

/// <summary>Where a painted glyph is in the atlas, and its pixels' place from the pen, y pointing up.</summary>
internal readonly record struct GlyphImage(Region Region, int Left, int Bottom, int Width, int Height);

/// <summary>Every glyph in the atlas, painted in white at exactly the size it is seen.</summary>
internal sealed class GlyphCache
{
    public const int SizeSteps = 8,
        ShiftSteps = 4;

    /// <summary>In pixels. Below that size a serif's thin strokes would fade to hairlines, so they are made that much wider.</summary>
    private const float SmallestUnthickened = 15,
        Thickening = .3f;

    private readonly Dictionary<GlyphLook, GlyphImage> images = [];
    private Atlas? atlas;
    private int generation;

    /// <summary>Grows whenever all images are gone.</summary>
    public int Version { get; private set; }

    /// <summary>To be called before a picture: an atlas that began anew has lost its glyphs.</summary>
    public GlyphCache In(Atlas used)
    {
        if (atlas == used && generation == used.Generation)
            return this;
        images.Clear();
        Version++;
        atlas = used;
        generation = used.Generation;
        return this;
    }

    /// <summary>An empty image (width 0) for a glyph without ink.</summary>
    public GlyphImage Get(in GlyphLook look)
    {
        if (!images.TryGetValue(look, out var image))
            images[look] = image = Paint(look);
        return image;
    }

    private unsafe GlyphImage Paint(GlyphLook look)
    {
        var size = (float)look.Size / SizeSteps;
        using var font = new SKFont(look.Face.Typeface, size) { Hinting = SKFontHinting.Slight, Subpixel = true };
        using var path = font.GetGlyphPath(look.Id);
        if (path is null || path.IsEmpty)
            return default;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var reach = 1f;
        var stroke = look.Stroke * size / 100 + (size < SmallestUnthickened ? Thickening : 0);
        if (stroke > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeWidth = stroke;
            reach += paint.StrokeWidth / 2;
        }
        if (look.Softness > 0)
        {
            var sigma = look.Softness * size / 100;
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
            reach += 3 * sigma;
        }
        var shift = (float)look.Shift / ShiftSteps;
        var bounds = path.Bounds;
        var left = (int)MathF.Floor(bounds.Left + shift - reach);
        var top = (int)MathF.Floor(bounds.Top - reach);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right + shift + reach) - left, (int)MathF.Ceiling(bounds.Bottom + reach) - top);
        var pixels = MemoryPool<byte>.Shared.Rent(width * height * 4);
        fixed (byte* start = pixels.Memory.Span)
        {
            using var surface = SKSurface.Create(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
                (nint)start,
                width * 4
            );
            surface.Canvas.Clear();
            surface.Canvas.Translate(shift - left, -top);
            surface.Canvas.DrawPath(path, paint);
            if (look.IsRing)
                Hollow(surface.Canvas, path);
        }
        return new(atlas!.Add(width, height, pixels), left, -top - height, width, height);
    }

    /// <summary>
    /// Takes out what the letter itself will cover, but for a pixel along its edge: a text that fades would else show
    /// its dark ground through.
    /// </summary>
    private static void Hollow(SKCanvas canvas, SKPath path)
    {
        using var removing = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        using var edge = new SKPaint
        {
            BlendMode = SKBlendMode.DstOut,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 2,
        };
        using var whole = new SKPaint { IsAntialias = true };
        canvas.SaveLayer(removing);
        canvas.DrawPath(path, whole);
        canvas.DrawPath(path, edge);
        canvas.Restore();
    }
}
