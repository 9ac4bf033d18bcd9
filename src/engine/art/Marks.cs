using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>One or more coats of colour on the same outline, the first one lowest.</summary>
public sealed class Shape : Piece
{
    private SKPath? path;

    [System.Text.Json.Serialization.JsonPropertyName("shape")]
    public required string Outline { get; init; }

    public required Coat[] Coats { get; init; }

    public override void Paint(Easel easel)
    {
        path ??= Engine.Outline.Parse(Outline);
        foreach (var coat in Coats) coat.Paint(easel, path);
    }
}

/// <summary>A filling, a line or both.</summary>
public sealed class Coat
{
    public string? Fill { get; init; }

    public string? Line { get; init; }

    public float Width { get; init; } = 1;

    public float[] At { get; init; } = [0, 0];

    public float Alpha { get; init; } = 1;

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
            (line.IsStroke, line.StrokeWidth, line.PathEffect) = (true, Width, dashes);
            if (Round) (line.StrokeJoin, line.StrokeCap) = (SKStrokeJoin.Round, SKStrokeCap.Round);
        }
        canvas.Save();
        canvas.Translate(At[0], At[1]);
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
            if (filling is not null) easel.Draw(path, filling);
            if (line is not null) easel.Draw(path, line);
        }

        void Fade(SKPaint? paint)
        {
            if (paint is not null) paint.Color = paint.Color.WithAlpha((byte)MathF.Round(paint.Color.Alpha * Alpha));
        }
    }
}

/// <summary>A line of the brush, thin at both ends.</summary>
public sealed class Stroke : Piece
{
    public required string Along { get; init; }

    public float Width { get; init; } = 4;

    public string Color { get; init; } = "ink";

    public float Alpha { get; init; } = 1;

    /// <summary>Shares of the width along the way.</summary>
    public float[] Profile { get; init; } = [.15f, 1, .15f];

    public override void Paint(Easel easel) => easel.Stroke(Outline.Knots(Along), Width, easel.Palette.Color(Color), Alpha, Profile);
}

/// <summary>The star sign on a body: gold on the pure, dull violet under the blight.</summary>
public sealed class Sign : Piece
{
    private SKPath? path;

    public required string Shape { get; init; }

    public float Width { get; init; } = 3;

    public bool Filled { get; init; }

    /// <summary>Stays gold under the blight.</summary>
    public bool Steady { get; init; }

    public override void Paint(Easel easel)
    {
        if (easel.Guise == Guise.Blighted && !Steady) Draw(easel, new SKColor(0x8E, 0x3F, 0x8F), easel.Palette.BlightDark);
        else Draw(easel, easel.Palette.GoldLight, easel.Palette.GoldDark);
    }

    public override void PaintDifference(Easel easel)
    {
        if (easel.Guise == Guise.Blighted) Paint(easel);
        else base.PaintDifference(easel);
    }

    private void Draw(Easel easel, SKColor light, SKColor dark)
    {
        path ??= Outline.Parse(Shape);
        if (Filled)
        {
            easel.Fill(path, light);
            easel.Line(path, dark, Width * .5f);
            return;
        }
        easel.Line(path, dark, Width * 1.9f);
        easel.Line(path, light, Width);
    }
}

/// <summary>Soft light that fades to all sides.</summary>
public sealed class Glow : Piece
{
    public required float[] At { get; init; }

    /// <summary>One radius, or one across and one down.</summary>
    public required float[] Radius { get; init; }

    public required string Color { get; init; }

    public float Alpha { get; init; } = .8f;

    public override void Paint(Easel easel)
    {
        var color = easel.Palette.Color(Color);
        float width = Radius[0], height = Radius[^1];
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(0, 0), 1, [Shade(Alpha), Shade(Alpha * .35f), Shade(0)], [0, .45f, 1],
            SKShaderTileMode.Clamp, new SKMatrix(width, 0, At[0], 0, height, At[1], 0, 0, 1));
        easel.Oval(At[0], At[1], width, height, paint);

        SKColor Shade(float alpha) => color.WithAlpha((byte)MathF.Round(alpha * 255));
    }
}

/// <summary>An animal's eye: round with a star's glint, or a burning crescent under a brow that falls to the nose.</summary>
public sealed class Eye : Piece
{
    public required float[] At { get; init; }

    public required float Radius { get; init; }

    public float[] Look { get; init; } = [-.25f, 0];

    public string Iris { get; init; } = "#2E6FA8";

    public float Turn { get; init; }

    /// <summary>How far the lid hangs; the blight lowers it by itself.</summary>
    public float? Lid { get; init; }

    /// <summary>For the eye on the left of the nose.</summary>
    public bool Mirrored { get; init; }

    public override void Paint(Easel easel) => Place(easel, easel.Guise == Guise.Blighted ? Burning : Open);

    public override void PaintDifference(Easel easel)
    {
        if (easel.Guise == Guise.Blighted) Paint(easel);
        else base.PaintDifference(easel);
    }

    private void Open(Easel easel)
    {
        var palette = easel.Palette;
        float r = Radius, x = Look[0] * r * (Mirrored ? -1 : 1), y = Look[1] * r;
        var iris = palette.Color(Iris);
        easel.Oval(0, -r * .1f, r * 1.17f, r * 1.24f, palette.Ink);
        InBall(easel, () =>
        {
            easel.Oval(0, 0, r, r, palette.Ivory);
            Fill(easel, new SKColor(0xB9, 0xA7, 0xB8), .7f, path =>
            {
                path.MoveTo(-r, -r);
                path.LineTo(r, -r);
                path.LineTo(r, r * -.45f);
                path.QuadTo(0, r * -.75f, -r, r * -.35f);
            });
            easel.Oval(x, y, r * .7f, r * .7f, iris);
            Fill(easel, Palette.Mix(iris, SKColors.White, .45f), 1, path =>
            {
                path.MoveTo(x - r * .6f, y + r * .15f);
                path.ArcTo(r * .62f, r * .62f, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, x + r * .6f, y + r * .15f);
            });
            easel.Oval(x, y, r * .4f, r * .4f, palette.Ink);
            if (Lid is > 0) Lower(easel, Lid.Value);
        });
        if (Lid is > 0) Brow(easel, Lid.Value);
        Fill(easel, SKColors.White, 1, path => Outline.Star(path, x + r * .25f, y - r * .3f, r * .3f, 4, .4f));
    }

    private void Burning(Easel easel)
    {
        var palette = easel.Palette;
        float r = Radius, x = Look[0] * r * (Mirrored ? -1 : 1), y = Look[1] * r + r * .12f, lid = Lid ?? .55f;
        easel.Oval(0, -r * .1f, r * 1.17f, r * 1.24f, palette.Ink);
        InBall(easel, () =>
        {
            easel.Oval(0, 0, r, r, new SKColor(0x4A, 0x0F, 0x5E));
            easel.Oval(x, y, r * .74f, r * .74f, palette.Blight);
            easel.Oval(x, y, r * .52f, r * .52f, palette.BlightLight);
            easel.Oval(x, y, r * .26f, r * .26f, SKColors.White);
            if (lid > 0) Lower(easel, lid);
        });
        if (lid > 0) Brow(easel, lid);
    }

    private void Place(Easel easel, Action<Easel> draw)
    {
        easel.Canvas.Save();
        easel.Canvas.Translate(At[0], At[1]);
        easel.Canvas.RotateDegrees(Turn);
        if (Mirrored) easel.Canvas.Scale(-1, 1);
        draw(easel);
        easel.Canvas.Restore();
    }

    private void InBall(Easel easel, Action draw)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(0, 0, Radius);
        using var ball = builder.Detach();
        easel.Clipped(ball, draw);
    }

    private void Lower(Easel easel, float lid) => Fill(easel, easel.Palette.Ink, 1, path =>
    {
        var r = Radius;
        path.MoveTo(r * -1.3f, r * -1.3f);
        path.LineTo(r * 1.3f, r * -1.3f);
        path.LineTo(r * 1.3f, -r * (1.25f - lid * .9f));
        path.LineTo(r * -1.3f, r * (-1 + lid * 1.75f));
    });

    private void Brow(Easel easel, float lid) => Fill(easel, easel.Palette.Ink, 1, path => Outline.Limb(path,
        [new(Radius * -1.45f, Radius * (-.95f + lid * 1.35f)), new(0, -Radius * (1.15f - lid * .3f)), new(Radius * 1.45f, Radius * -1.35f)],
        [Radius * .5f, Radius * .42f, Radius * .06f], 4));

    private static void Fill(Easel easel, SKColor color, float alpha, Action<SKPathBuilder> build)
    {
        using var builder = new SKPathBuilder();
        build(builder);
        using var path = builder.Detach();
        easel.Fill(path, color, alpha);
    }
}
