/*
 * Paints a path with a filling, a line or both, shifted and faded as its properties say. The
 * paints come from the easel's palette, fitted to the bounds of the path, and the line goes over
 * the filling. Drawing goes through the easel, so that a coat can be measured as well as painted.
 */
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A filling, a line or both.</summary>
public sealed class Coat
{
    public string? Fill { get; init; }

    public string? Line { get; init; }

    public float Width { get; init; } = 1;

    /// <summary>
    /// Right and down, in the canvas's units.
    /// </summary>
    public float[] At { get; init; } = [0, 0];

    public float Alpha { get; init; } = 1;

    /// <summary>
    /// Lengths drawn and left out by turns; null gives an unbroken line.
    /// </summary>
    public float[]? Dashes { get; init; }

    /// <summary>Round corners and ends.</summary>
    public bool Round { get; init; }

    public void Paint(Easel easel, SKPath path)
    {
        var canvas = easel.Canvas;
        var box = path.TightBounds;
        using var filling = Fill is null ? null : easel.Palette.Paint(Fill, box);
        using var line = Line is null ? null : easel.Palette.Paint(Line, box);
        using var dashes = Dashes is null ? null : SKPathEffect.CreateDash(Dashes, 0);
        if (line is not null)
        {
            line.IsStroke = true;
            line.StrokeWidth = Width;
            line.PathEffect = dashes;
            if (Round)
            {
                line.StrokeJoin = SKStrokeJoin.Round;
                line.StrokeCap = SKStrokeCap.Round;
            }
        }
        canvas.Save();
        canvas.Translate(At[0], At[1]);
        // Faded singly at .5, the filling would show through the inner half of the line.
        if (Alpha < 1 && filling is not null && line is not null)
        {
            // The two overlap, so they fade as one.
            using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(Alpha * 255)) };
            canvas.SaveLayer(faded);
            Draw();
            canvas.Restore();
        }
        else
        {
            Fade(filling);
            Fade(line);
            Draw();
        }
        canvas.Restore();

        void Draw()
        {
            if (filling is not null)
                easel.Draw(path, filling);
            if (line is not null)
                easel.Draw(path, line);
        }

        void Fade(SKPaint? paint)
        {
            // Multiplies the alpha that the colour has already: 200 at .5 becomes 100.
            if (paint is not null)
                paint.Color = paint.Color.WithAlpha((byte)MathF.Round(paint.Color.Alpha * Alpha));
        }
    }
}
