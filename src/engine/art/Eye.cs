/*
 * Paints an eye from ovals and filled paths, sized by one radius around an origin that Place moves
 * to the eye's spot. Paint picks the open or the burning look by the easel's guise;
 * PaintDifference picks what a guise lays over the eye already painted. The looks run inside
 * Place, which sets up the canvas and restores it. They begin with Socket, whose ink covers what
 * lies beneath, then paint the ball clipped through InBall, and end with shapes that may cross its
 * edge.
 */
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>An animal's eye: round with a star's glint, or a burning crescent under a brow that falls to the nose.</summary>
public sealed class Eye : Piece
{
    /// <summary>How far the blight lowers a lid.</summary>
    private const float HangingLid = .55f;

    public required float[] At { get; init; }

    public required float Radius { get; init; }

    /// <summary>
    /// In parts of the radius, y pointing down.
    /// </summary>
    public float[] Look { get; init; } = [-.25f, 0];

    public string Iris { get; init; } = "#2E6FA8";

    public float Turn { get; init; }

    /// <summary>What its lid is made of; left out, it never blinks.</summary>
    public string? Skin { get; init; }

    /// <summary>For the eye on the left of the nose.</summary>
    public bool Mirrored { get; init; }

    public override void Paint(Easel easel) => Place(easel, easel.Guise == Guise.Blighted ? Burning : Open);

    /// <summary>
    /// The blighted eye is painted whole, as Paint already chooses the burning look. A blink
    /// without Skin falls through to the base, and Shut relies on that check when it reads Skin.
    /// </summary>
    public override void PaintDifference(Easel easel)
    {
        if (easel.Guise == Guise.Blighted)
            Paint(easel);
        else if (easel.Guise == Guise.Squinting)
            Place(easel, Squint);
        else if (easel.Guise == Guise.Blinking && Skin is not null)
            Place(easel, Shut);
        else
            base.PaintDifference(easel);
    }

    private void Open(Easel easel)
    {
        var palette = easel.Palette;
        // Place flips a mirrored eye, so x is negated first: at radius 10 the default look gives
        // 2.5, which lands at -2.5, and both eyes look the same way.
        float r = Radius,
            x = Look[0] * r * (Mirrored ? -1 : 1),
            y = Look[1] * r;
        var iris = palette.Color(Iris);
        Socket(easel);
        InBall(easel, () =>
        {
            easel.Oval(0, 0, r, r, palette.Ivory);
            // The lid's shadow goes on before the iris, so it darkens only the white.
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
                // Counterclockwise from left to right runs through the bottom. The radius must
                // stay above half the chord, .62 against .6; the arc then reaches about .61r below
                // the centre, inside the iris, and the pupil covers its upper part.
                path.MoveTo(x - r * .6f, y + r * .15f);
                path.ArcTo(r * .62f, r * .62f, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, x + r * .6f, y + r * .15f);
            });
            easel.Oval(x, y, r * .4f, r * .4f, palette.Ink);
        });
        Fill(easel, SKColors.White, 1, path => Outline.Star(path, x + r * .25f, y - r * .3f, r * .3f, 4, .4f));
    }

    private void Burning(Easel easel)
    {
        Socket(easel);
        Fire(easel);
        Brow(easel);
    }

    /// <summary>The fire is pressed to a slit, and the brow comes down on it.</summary>
    private void Squint(Easel easel)
    {
        Socket(easel);
        // Shifted before the Save, so Restore undoes only the squash and the brow stays lowered by
        // .3r at full height. Place takes the shift back.
        easel.Canvas.Translate(0, Radius * .3f);
        easel.Canvas.Save();
        easel.Canvas.Scale(1, .35f);
        Fire(easel);
        easel.Canvas.Restore();
        Brow(easel);
    }

    private void Socket(Easel easel) => easel.Oval(0, -Radius * .1f, Radius * 1.17f, Radius * 1.24f, easel.Palette.Ink);

    private void Fire(Easel easel)
    {
        var palette = easel.Palette;
        float r = Radius,
            x = Look[0] * r * (Mirrored ? -1 : 1),
            y = Look[1] * r + r * .12f;
        InBall(easel, () =>
        {
            easel.Oval(0, 0, r, r, new SKColor(0x4A, 0x0F, 0x5E));
            easel.Oval(x, y, r * .74f, r * .74f, palette.Blight);
            easel.Oval(x, y, r * .52f, r * .52f, palette.BlightLight);
            easel.Oval(x, y, r * .26f, r * .26f, SKColors.White);
            Lower(easel);
        });
    }

    private void Shut(Easel easel)
    {
        var tones = easel.Palette.Material(Skin!);
        var r = Radius;
        Socket(easel);
        InBall(easel, () =>
        {
            easel.Oval(0, 0, r, r, Palette.Mix(tones.Base, tones.Shade, .3f));
            // Its lower edge ends at .5r, which leaves a darker rim of lid below.
            easel.Oval(-r * .15f, -r * .5f, r * 1.1f, r, tones.Base);
        });
        Fill(easel, easel.Palette.Ink, 1, path =>
            Outline.Limb(path, [new(-r * .95f, r * .1f), new(0, r * .55f), new(r * .95f, r * .1f)], [r * .12f, r * .2f, r * .12f])
        );
    }

    /// <summary>
    /// The flip comes last in code and so acts first on the drawing: Turn rotates a mirrored eye
    /// the same way on the page, and a symmetrical pair needs opposite signs.
    /// </summary>
    private void Place(Easel easel, Action<Easel> draw)
    {
        easel.Canvas.Save();
        easel.Canvas.Translate(At[0], At[1]);
        easel.Canvas.RotateDegrees(Turn);
        if (Mirrored)
            easel.Canvas.Scale(-1, 1);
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

    /// <summary>
    /// With the lid at .55 the edge slopes from about -.04r on the nose side to -.76r on the outer
    /// side. The corners at 1.3r overshoot the ball, whose clip trims them.
    /// </summary>
    private void Lower(Easel easel) => Fill(easel, easel.Palette.Ink, 1, path =>
        {
            var r = Radius;
            path.MoveTo(r * -1.3f, r * -1.3f);
            path.LineTo(r * 1.3f, r * -1.3f);
            path.LineTo(r * 1.3f, -r * (1.25f - HangingLid * .9f));
            path.LineTo(r * -1.3f, r * (-1 + HangingLid * 1.75f));
        });

    private void Brow(Easel easel) =>
        Fill(easel, easel.Palette.Ink, 1, path =>
            Outline.Limb(
                path,
                [
                    new(Radius * -1.45f, Radius * (-.95f + HangingLid * 1.35f)),
                    new(0, -Radius * (1.15f - HangingLid * .3f)),
                    new(Radius * 1.45f, Radius * -1.35f),
                ],
                [Radius * .5f, Radius * .42f, Radius * .06f]
            )
        );

    private static void Fill(Easel easel, SKColor color, float alpha, Action<SKPathBuilder> build)
    {
        using var builder = new SKPathBuilder();
        build(builder);
        using var path = builder.Detach();
        easel.Fill(path, color, alpha);
    }
}
