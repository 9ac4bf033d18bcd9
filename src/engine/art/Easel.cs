using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>Where a picture is painted: a canvas with the palette and the other pictures at hand.</summary>
public sealed class Easel(SKCanvas canvas, Gallery gallery, Guise guise)
{
    private const float HaloGain = 40;

    private SKRect box;
    private bool isMeasuring;

    public SKCanvas Canvas => canvas;

    public Gallery Gallery => gallery;

    public Palette Palette => gallery.Palette;

    public Guise Guise => guise;

    /// <summary>On while icons are painted, whose pieces are solid parts.</summary>
    public bool IsSolid { get; set; }

    /// <summary>The whole pixels that a painting covers; empty if it shows nothing.</summary>
    public static SKRect Measure(Gallery gallery, Guise guise, Action<Easel> paint)
    {
        const int reach = 4096;
        using var canvas = new SKNoDrawCanvas(2 * reach, 2 * reach);
        canvas.Translate(reach, reach);
        var easel = new Easel(canvas, gallery, guise) { isMeasuring = true };
        paint(easel);
        var box = easel.box;
        return box.IsEmpty
            ? box
            : new(
                MathF.Floor(box.Left) - reach,
                MathF.Floor(box.Top) - reach,
                MathF.Ceiling(box.Right) - reach,
                MathF.Ceiling(box.Bottom) - reach
            );
    }

    public void Draw(SKPath path, SKPaint paint)
    {
        if (!isMeasuring)
        {
            canvas.DrawPath(path, paint);
            return;
        }
        var covered = path.TightBounds;
        var edge =
            paint.Style == SKPaintStyle.Fill ? 0
            : paint.StrokeJoin == SKStrokeJoin.Miter ? paint.StrokeWidth
            : paint.StrokeWidth / 2;
        covered.Inflate(edge, edge);
        covered = canvas.TotalMatrix.MapRect(covered);
        if (!covered.IntersectsWith(canvas.DeviceClipBounds))
            return;
        covered.Intersect(canvas.DeviceClipBounds);
        if (box.IsEmpty)
            box = covered;
        else
            box.Union(covered);
    }

    public void Fill(SKPath path, SKColor color, float alpha = 1)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Faded(color, alpha) };
        Draw(path, paint);
    }

    /// <summary>Colours from the top of the box to its bottom; a slant lets them run to the right as well.</summary>
    public void Graded(SKPath path, SKRect box, float slant, SKColor[] colors, float[] places)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(slant, 1), colors, places, SKShaderTileMode.Clamp, Palette.Within(box));
        Draw(path, paint);
    }

    public void Line(SKPath path, SKColor color, float width, float alpha = 1)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Faded(color, alpha),
            IsStroke = true,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        Draw(path, paint);
    }

    /// <summary>The shape and a line round it, as one silhouette.</summary>
    public void Silhouette(SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
        };
        Draw(path, paint);
    }

    /// <summary>A stroke that swells and thins out: the profile tells its width along the way.</summary>
    public void Stroke(ReadOnlySpan<Knot> line, float width, SKColor color, float alpha, ReadOnlySpan<float> profile)
    {
        Span<float> widths = stackalloc float[profile.Length];
        for (var i = 0; i < widths.Length; i++)
            widths[i] = width * profile[i];
        using var builder = new SKPathBuilder();
        Outline.Limb(builder, line, widths, roundEnds: false);
        using var path = builder.Detach();
        Fill(path, color, alpha);
    }

    public void Oval(float x, float y, float width, float height, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Oval(x, y, width, height, paint);
    }

    public void Oval(float x, float y, float width, float height, SKPaint paint)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(new(x - width, y - height, x + width, y + height));
        using var path = builder.Detach();
        Draw(path, paint);
    }

    public void Shifted(float x, float y, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        draw();
        canvas.Restore();
    }

    public void Clipped(SKPath path, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <summary>Only the soft light round the shapes drawn, in white.</summary>
    public void Halo(float reach, Action draw)
    {
        if (isMeasuring)
        {
            draw();
            if (!box.IsEmpty)
                box.Inflate(reach, reach);
            return;
        }
        // The faint rim of a blur, made solid, widens the shapes by two sigmas in a fraction of the time of a true dilation.
        var sigma = reach * .2f;
        using var spread = SKImageFilter.CreateBlur(sigma, sigma);
        using var solidWhite = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, HaloGain, 0]);
        using var wide = SKImageFilter.CreateColorFilter(solidWhite, spread);
        using var soft = SKImageFilter.CreateBlur(sigma, sigma, wide);
        using var paint = new SKPaint { ImageFilter = soft };
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
    }

    /// <summary>Takes away what lies under the shapes drawn.</summary>
    public void Erase(Action draw)
    {
        if (isMeasuring)
            return;
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
    }

    private static SKColor Faded(SKColor color, float alpha) =>
        alpha >= 1 ? color : color.WithAlpha((byte)MathF.Round(color.Alpha * alpha));
}
