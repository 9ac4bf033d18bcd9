using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>Where a picture is painted: a canvas with the palette and the other pictures at hand.</summary>
public sealed class Easel(SKCanvas canvas, Gallery gallery, Guise guise, bool isMeasuring = false)
{
    public SKCanvas Canvas => canvas;

    public Gallery Gallery => gallery;

    public Palette Palette => gallery.Palette;

    public Guise Guise => guise;

    public void Fill(SKPath path, SKColor color, float alpha = 1)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Faded(color, alpha) };
        canvas.DrawPath(path, paint);
    }

    public void Line(SKPath path, SKColor color, float width, float alpha = 1)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Faded(color, alpha), IsStroke = true, StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>The shape and a line round it, as one silhouette.</summary>
    public void Silhouette(SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>A stroke that swells and thins out: the profile tells its width along the way.</summary>
    public void Stroke(ReadOnlySpan<Knot> line, float width, SKColor color, float alpha, ReadOnlySpan<float> profile)
    {
        Span<float> widths = stackalloc float[profile.Length];
        for (var i = 0; i < widths.Length; i++) widths[i] = width * profile[i];
        using var builder = new SKPathBuilder();
        Outline.Limb(builder, line, widths, 5, roundEnds: false);
        using var path = builder.Detach();
        Fill(path, color, alpha);
    }

    public void Oval(float x, float y, float width, float height, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawOval(x, y, width, height, paint);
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

    /// <summary>Takes away what lies under the shapes drawn.</summary>
    public void Erase(Action draw)
    {
        if (isMeasuring) return;
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut };
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
    }

    private static SKColor Faded(SKColor color, float alpha) => alpha >= 1 ? color : color.WithAlpha((byte)MathF.Round(color.Alpha * alpha));
}
