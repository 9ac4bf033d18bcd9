using System.Numerics;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A sprite and how it is painted. It never changes.</summary>
public sealed class Picture
{
    private readonly Guise guise;
    private readonly Action<Easel> paint;

    /// <param name="box">What it covers around the point that stands on the object's position, y running down.</param>
    internal Picture(string name, SKRect box, Vector4 border, Guise guise, Action<Easel> paint)
    {
        this.guise = guise;
        this.paint = paint;
        Box = box;
        Sprite = new(name, new(box.Width, box.Height)) { Pivot = new(-box.Left / box.Width, 1 + box.Top / box.Height), Border = border };
    }

    public Sprite Sprite { get; }

    public SKRect Box { get; }

    /// <summary>Paints it as a part of another one, in which a blighted figure stays blighted.</summary>
    public void Paint(Easel easel) => paint(guise == Guise.Blighted ? new(easel.Canvas, easel.Gallery, guise) : easel);

    /// <summary>RGBA, premultiplied, rows from the top.</summary>
    public byte[] Paint(Gallery gallery, float scale, out int width, out int height)
    {
        width = Math.Max(1, (int)MathF.Ceiling(Box.Width * scale));
        height = Math.Max(1, (int)MathF.Ceiling(Box.Height * scale));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(width / Box.Width, height / Box.Height);
        canvas.Translate(-Box.Left, -Box.Top);
        paint(new(canvas, gallery, guise));
        canvas.Flush();
        return bitmap.Bytes;
    }
}
