/*
 * Paints a shaded body from a single outline by laying shifted copies of it over each other inside
 * a fixed clip. Ink draws the fat contour; Paint follows with a thin one, then rim, shade,
 * hatching, body and light, each covering part of the last. The shifts and the rim's width come
 * from the outline's size unless they are given. Under the blighted guise, Blight adds its marks
 * on top, and PaintDifference draws those marks alone after cutting out the shape. The parsed
 * outline is kept after its first use.
 */
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// One outline becomes a solid thing: a swelling contour, three tones made by shifting the shape towards the light, a
/// thin rim and hatching that shows only in the shade.
/// </summary>
public sealed class Part : Piece
{
    private SKPath? path;

    public required string Shape { get; init; }

    public required string Of { get; init; }

    /// <summary>How far the lit body is shifted off the shade; 15 % of the part's width if left out.</summary>
    public float? Shade { get; init; }

    /// <summary>How far the light tone is shifted; 42 % if left out, 0 for thin parts.</summary>
    public float? Light { get; init; }

    public bool Rim { get; init; } = true;

    public bool Hatch { get; init; } = true;

    public float Fat { get; init; } = 7;

    public float Thin { get; init; } = 2.6f;

    /// <summary>Bands of blight along the form: "x y, x y, x y : width".</summary>
    public string[] Stripes { get; init; } = [];

    /// <summary>
    /// Parsed from Shape on first use and then kept. An initializer can hand over a finished path,
    /// as Token does with its enlarged one, and Shape is then not parsed.
    /// </summary>
    internal SKPath Path
    {
        get => path ??= Outline.Parse(Shape);
        init => path = value;
    }

    /// <summary>
    /// The shorter side of the bounds, the measure for all shifts. At 100 the rim is 4 wide, the
    /// shade shift 15 and the light shift 42.
    /// </summary>
    private float Size => MathF.Min(Path.Bounds.Width, Path.Bounds.Height);

    /// <summary>
    /// The clamp takes hold below a size of 40 and above 100.
    /// </summary>
    private float RimWidth => Math.Clamp(Size * .04f, 1.6f, 4);

    private float ShadeShift => Shade ?? Size * .15f;

    private float LightShift => Light ?? Size * .42f;

    public override void Ink(Easel easel)
    {
        if (Fat == 0)
            return;
        easel.Silhouette(Path, easel.Palette.Ink, Fat * 1.5f);
        // The second copy lies further right and down, by 2.45 and 3.5 for a Fat of 7, which makes
        // the contour heavier on the side away from the light.
        easel.Shifted(Fat * .35f, Fat * .5f, () => easel.Silhouette(Path, easel.Palette.Ink, Fat * 1.5f));
    }

    public override void Paint(Easel easel)
    {
        var palette = easel.Palette;
        var tones = palette.Material(Of);
        easel.Silhouette(Path, palette.Ink, Thin * 2);
        // The clip stays in place while the copies move up and left, so each leaves a strip of the
        // tone beneath it along the lower right edge.
        easel.Clipped(Path, () =>
        {
            if (Rim)
            {
                easel.Fill(Path, tones.Rim);
                easel.Shifted(-RimWidth, -RimWidth, Shaded);
            }
            else
                Shaded();
            // The clip is shifted to spare the rim's strip, then the shift is undone so that the
            // lines keep their place in the shape. This must come before the body, which covers
            // the hatching everywhere but in the shade.
            if (Hatch && Size > 40)
                easel.Shifted(-RimWidth, -RimWidth, () => easel.Clipped(Path, () => easel.Shifted(RimWidth, RimWidth, Hatching)));
            easel.Shifted(-ShadeShift * .8f, -ShadeShift, () =>
                easel.Graded(
                    Path,
                    Path.TightBounds,
                    .6f,
                    [Palette.Mix(tones.Light, tones.Base, .35f), tones.Base, Palette.Mix(tones.Base, tones.Shade, .35f)],
                    [0, .55f, 1]
                )
            );
            // At 0 the light copy would lie unshifted over the whole shape, so it is left out.
            if (LightShift != 0)
                easel.Shifted(LightShift * -.75f, -LightShift, () => easel.Fill(Path, tones.Light, .8f));
        });
        if (easel.Guise == Guise.Blighted)
            Blight(easel);

        void Shaded() =>
            easel.Graded(
                Path,
                Path.TightBounds,
                .3f,
                [Palette.Mix(tones.Shade, tones.Base, .25f), Palette.Mix(tones.Shade, palette.Ink, .18f)],
                [0, 1]
            );

        void Hatching()
        {
            var box = Path.Bounds;
            var step = MathF.Max(6, Size * .055f);
            using var lines = new SKPathBuilder();
            // Starts one height left of the box, because each line leans right by the box's height
            // on its way up; otherwise the upper left corner would stay empty.
            for (var x = box.Left - box.Height; x < box.Right; x += step)
            {
                lines.MoveTo(x, box.Bottom);
                lines.LineTo(x + box.Height, box.Top);
            }
            using var hatching = lines.Detach();
            easel.Line(hatching, palette.Ink, step * .2f, .28f);
        }
    }

    public override void PaintDifference(Easel easel)
    {
        // Cuts the shape out of the layer first, so that marks of pieces behind it don't show
        // through; the usual tones come from the paint below.
        base.PaintDifference(easel);
        if (easel.Guise == Guise.Blighted)
            Blight(easel);
    }

    public void PaintSignEdge(Easel easel) => easel.Line(Path, easel.Palette.GoldLight, 9);

    public void PaintSignBody(Easel easel, bool isHollow)
    {
        if (isHollow)
        {
            easel.Erase(() => easel.Fill(Path, easel.Palette.Ink));
            easel.Line(Path, easel.Palette.GoldLight, 1.4f, .6f);
            return;
        }
        easel.Fill(Path, new(0x24, 0x3C, 0x8C));
        easel.Line(Path, new(0x6E, 0x93, 0xCC), 1.4f);
    }

    /// <summary>A tinted rim, a violet wash from below, then the bands: a dark bed, magenta and a hot core.</summary>
    private void Blight(Easel easel)
    {
        var palette = easel.Palette;
        easel.Clipped(Path, () =>
        {
            if (Rim)
            {
                // A layer of its own, so that Erase cuts only into the tinted rim and not into the
                // part already painted.
                easel.Canvas.SaveLayer();
                easel.Fill(Path, Palette.Mix(palette.Material(Of).Rim, palette.BlightLight, .6f));
                // Takes away the same shifted copies that Paint lays over its rim, leaving only
                // the strip at the edge. Change the shifts in both places together.
                easel.Erase(() =>
                {
                    easel.Shifted(-RimWidth, -RimWidth, () => easel.Fill(Path, palette.Ink));
                    easel.Shifted(-ShadeShift * .8f, -ShadeShift, () => easel.Fill(Path, palette.Ink));
                    if (LightShift != 0)
                        easel.Shifted(LightShift * -.75f, -LightShift, () => easel.Fill(Path, palette.Ink));
                });
                easel.Canvas.Restore();
            }
            if (Stripes.Length == 0)
                return;
            easel.Graded(
                Path,
                Path.Bounds,
                .25f,
                [palette.BlightDark.WithAlpha(0), palette.BlightDark.WithAlpha(31), palette.BlightDark.WithAlpha(199)],
                [0, .45f, 1]
            );
            foreach (var stripe in Stripes)
            {
                // The colon is required, as the slice before it can't be taken without one.
                var colon = stripe.IndexOf(':');
                var line = Outline.Knots(stripe.AsSpan(0, colon));
                var width = Outline.Numbers(stripe.AsSpan(colon + 1))[0];
                // For a width of 10 the bed is 15 wide, the band 10 and the core 3.8, each drawn
                // over the last.
                easel.Stroke(line, width * 1.5f, palette.BlightDark, .95f, [.3f, 1, .1f]);
                easel.Stroke(line, width, palette.Blight, 1, [.2f, 1, .05f]);
                easel.Shifted(width * -.1f, width * -.12f, () => easel.Stroke(line, width * .38f, palette.BlightLight, 1, [.1f, 1, 0]));
            }
        });
    }
}
