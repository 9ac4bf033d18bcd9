using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// One picture as it is put together: whoever is seen adds quads, lines and meshes in drawing order. Positions are
/// local to the matrix that comes with them.
/// </summary>
public sealed class DrawList(Atlas atlas, PictureSource? source = null)
{
    private readonly List<Batch> batches = [];
    private readonly List<(int End, int Layer)> layers = [];
    private readonly SceneOrder order = new();
    private readonly Pictures pictures = new(atlas, source);
    private Vertex[] vertices = new Vertex[4 * 4096];
    private int count;
    private Look look;
    private readonly Solid solid = new();
    private Vector2 offset,
        slant;
    private float plane,
        groupAlpha = 1;
    private Rect? clip;

    public Atlas Atlas => atlas;

    /// <summary>How far the picture is from the last step (0) to this one (1).</summary>
    public float Blend { get; internal set; } = 1;

    /// <summary>Screen pixels of one unit: what text and art are made for.</summary>
    public float PixelsPerUnit { get; internal set; } = 100;

    /// <summary>Off, pictures are painted half as large as they are seen; texts stay sharp.</summary>
    public bool HasFinePictures
    {
        get => pictures.Fineness == 1;
        set => pictures.Fineness = value ? 1 : .5f;
    }

    /// <summary>Some pictures were not painted yet and are missing.</summary>
    public bool IsLoading => pictures.AreMissing;

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, count);

    internal ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The times the graphics card will be asked to draw.</summary>
    public int DrawCalls => batches.Count;

    /// <summary>Puts together what a world looks like now.</summary>
    public void Draw(World world, float blend = 1)
    {
        var view = world.Get<View>();
        Blend = blend;
        PixelsPerUnit = view.PixelsPerUnit;
        count = 0;
        batches.Clear();
        layers.Clear();
        var glide = view.Glide(blend);
        foreach (var (what, around) in order.Collect(world))
        {
            if (around.Alpha <= 0 || around.Clip is { Width: <= 0 } or { Height: <= 0 })
                continue;
            groupAlpha = around.Alpha;
            clip = around.Clip;
            slant = around.Canvas?.Slant ?? default;
            plane = around.Canvas?.Transform.Drawn(blend).M43 ?? 0;
            offset = around.Space == Space.Stage ? -glide * (around.Canvas?.Parallax ?? 1) : default;
            try
            {
                what.Draw(this);
            }
            catch (Exception exception)
            {
                world.Log.Failure($"Drawing {what.Object.Name} ({what.GetType().Name})", exception);
            }
            if (view.RendererFeatures.Count > 0)
                layers.Add((count / 4, what.Object.Layer));
        }
        pictures.EndPicture();
        atlas.DropUnused(Batches);
    }

    /// <summary>The part of the picture that lies on some layers, a bit for each.</summary>
    internal (Vertex[] Vertices, Batch[] Batches) On(int layerMask)
    {
        List<Vertex> kept = [];
        List<Batch> keptBatches = [];
        var quad = 0;
        var batch = 0;
        foreach (var (end, layer) in layers)
        {
            for (; quad < end; quad++)
            {
                while (batch + 1 < batches.Count && batches[batch + 1].FirstQuad <= quad)
                    batch++;
                if ((layerMask >> layer & 1) == 0)
                    continue;
                var from = batches[batch] with { FirstQuad = kept.Count / 4 };
                if (keptBatches.Count == 0 || keptBatches[^1] with { FirstQuad = from.FirstQuad } != from)
                    keptBatches.Add(from);
                kept.AddRange(vertices.AsSpan(4 * quad, 4));
            }
        }
        return ([.. kept], [.. keptBatches]);
    }

    /// <summary>
    /// A sprite that fills a rectangle. One with a border is stretched as a frame. Nothing while its pixels are being made.
    /// </summary>
    public void Sprite(Sprite sprite, in Matrix4x4 place, Rect rect, Color color, Renderable? from = null)
    {
        var unit = new Vector3(place.M11, place.M12, place.M13).Length() * PixelsPerUnit;
        if (sprite.Border == default || rect.Size == sprite.Size)
        {
            if (pictures.TryFind(sprite, unit * Math.Abs(rect.Width) / sprite.Size.X, PixelsPerUnit, out var region))
                Quad(region, place, rect, color, from);
        }
        else if (pictures.TryFind(sprite, unit, PixelsPerUnit, out var region))
            Frame(sprite, region, place, rect, color, from);
    }

    /// <summary>
    /// A piece of a sprite that would fill a rectangle, by its four corners in turn, which count from (0, 0) at the lower
    /// left to (1, 1).
    /// </summary>
    public void Piece(Sprite sprite, in Matrix4x4 place, Rect rect, Color color, ReadOnlySpan<Vector2> corners, Renderable? from = null)
    {
        var unit = new Vector3(place.M11, place.M12, place.M13).Length() * PixelsPerUnit;
        if (!pictures.TryFind(sprite, unit * Math.Abs(rect.Width) / sprite.Size.X, PixelsPerUnit, out var region))
            return;
        look.Take(from);
        var packed = Pack(color);
        if (packed == 0)
            return;
        var seen = Slanted(place);
        Span<Vertex> quad = stackalloc Vertex[4];
        for (var i = 0; i < 4; i++)
        {
            var at = Vector3.Transform(new Vector3(rect.Position + corners[i] * rect.Size, 0), seen);
            quad[i] = new(
                new(at.X, at.Y),
                region.Left + corners[i].X * (region.Right - region.Left),
                region.Bottom + corners[i].Y * (region.Top - region.Bottom),
                packed
            );
        }
        Add(region.Page, quad[0], quad[1], quad[2], quad[3]);
    }

    /// <summary>
    /// Where a sprite stands in the atlas, for whoever draws it many times with <see cref="Stamp"/>. False while its pixels
    /// are being made.
    /// </summary>
    internal bool TryFind(Sprite sprite, float width, out Region region) =>
        pictures.TryFind(sprite, width * PixelsPerUnit / sprite.Size.X, PixelsPerUnit, out region);

    /// <summary>A sprite turned about its pivot, its width along <paramref name="across"/>, with the look last used.</summary>
    internal void Stamp(Sprite sprite, in Region region, Vector2 at, Vector2 across, Color color)
    {
        var packed = Pack(color);
        if (packed == 0)
            return;
        var up = new Vector2(-across.Y, across.X) * (sprite.Size.Y / sprite.Size.X);
        var corner = at - across * sprite.Pivot.X - up * sprite.Pivot.Y;
        Add(region, corner, across, up, packed);
    }

    /// <summary>A rectangle filled from the atlas; <paramref name="from"/> brings its material and values along.</summary>
    public void Quad(in Region region, in Matrix4x4 at, Rect rect, Color color, Renderable? from = null)
    {
        look.Take(from);
        var place = Slanted(at);
        var (width, height) = (new Vector2(place.M11, place.M12) * rect.Width, new Vector2(place.M21, place.M22) * rect.Height);
        var corner = new Vector2(place.M11 * rect.X + place.M21 * rect.Y + place.M41, place.M12 * rect.X + place.M22 * rect.Y + place.M42);
        var packed = Pack(color);
        if (packed == 0)
            return;
        Add(region, corner, width, height, packed);
    }

    /// <summary>A rectangle in one colour.</summary>
    public void Fill(in Matrix4x4 place, Rect rect, Color color, Renderable? from = null) => Quad(White(), place, rect, color, from);

    /// <summary>A solid body, lit from the upper left. Bodies cover each other in drawing order.</summary>
    public void Mesh(Mesh mesh, in Matrix4x4 place, in Tones tones, Renderable? from = null)
    {
        look.Take(from);
        solid.Draw(this, mesh, place, Slanted(place), tones);
    }

    /// <summary>What is added as corners from now on has the material and values of this one.</summary>
    internal void Use(Renderable from) => look.Take(from);

    /// <summary>Any four corners of the picture in turn, each in its colour.</summary>
    internal void Corners(
        (Vector2 At, Color Color) a,
        (Vector2 At, Color Color) b,
        (Vector2 At, Color Color) c,
        (Vector2 At, Color Color) d
    )
    {
        var white = White();
        Add(white.Page, Corner(a), Corner(b), Corner(c), Corner(d));

        Vertex Corner((Vector2 At, Color Color) corner) => new(corner.At, white.Left, white.Top, Pack(corner.Color));
    }

    /// <summary>The place as a slanted canvas shows it.</summary>
    internal Matrix4x4 Slanted(in Matrix4x4 place)
    {
        if (slant == default)
            return place;
        var seen = place;
        seen.M11 = place.M11 + slant.X * place.M13;
        seen.M12 = place.M12 + slant.Y * place.M13;
        seen.M21 = place.M21 + slant.X * place.M23;
        seen.M22 = place.M22 + slant.Y * place.M23;
        seen.M31 = place.M31 + slant.X * place.M33;
        seen.M32 = place.M32 + slant.Y * place.M33;
        seen.M41 = place.M41 + slant.X * (place.M43 - plane);
        seen.M42 = place.M42 + slant.Y * (place.M43 - plane);
        return seen;
    }

    private void Frame(Sprite sprite, in Region region, in Matrix4x4 place, Rect rect, Color color, Renderable? from)
    {
        var border = sprite.Border;
        var shrink = Math.Min(1, Math.Min(rect.Width / Math.Max(1, border.X + border.Z), rect.Height / Math.Max(1, border.Y + border.W)));
        Span<float> xs = [rect.X, rect.X + border.X * shrink, rect.XMax - border.Z * shrink, rect.XMax];
        Span<float> ys = [rect.Y, rect.Y + border.Y * shrink, rect.YMax - border.W * shrink, rect.YMax];
        var (u, v) = ((region.Right - region.Left) / sprite.Size.X, (region.Bottom - region.Top) / sprite.Size.Y);
        Span<float> us = [region.Left, region.Left + border.X * u, region.Right - border.Z * u, region.Right];
        Span<float> vs = [region.Bottom, region.Bottom - border.Y * v, region.Top + border.W * v, region.Top];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new Rect(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]);
                if (part.Width > 0 && part.Height > 0)
                    Quad(new(region.Page, us[column], vs[row + 1], us[column + 1], vs[row]), place, part, color, from);
            }
        }
    }

    /// <summary>A white spot, on the page in use if it has one.</summary>
    private Region White()
    {
        var number = batches.Count > 0 && atlas.Pages[batches[^1].Page] is { HasWhite: true } ? batches[^1].Page : atlas.WhitePage;
        var page = atlas.Pages[number]!;
        var (x, y) = (AtlasPage.WhitePixel / page.Width, AtlasPage.WhitePixel / page.Height);
        return new(number, x, y, x, y);
    }

    /// <summary>A part of the atlas, from its lower left corner along its two sides.</summary>
    private void Add(in Region region, Vector2 corner, Vector2 width, Vector2 height, uint packed) =>
        Add(
            region.Page,
            new(corner, region.Left, region.Bottom, packed),
            new(corner + width, region.Right, region.Bottom, packed),
            new(corner + width + height, region.Right, region.Top, packed),
            new(corner + height, region.Left, region.Top, packed)
        );

    private void Add(int page, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        if (clip is not { } limits)
        {
            AddWhole(page, a, b, c, d);
            return;
        }
        var rest = new Cut(limits, a, b, c, d);
        for (var i = 0; i < rest.Quads; i++)
        {
            var quad = rest[i];
            AddWhole(page, quad.A, quad.B, quad.C, quad.D);
        }
    }

    private void AddWhole(int page, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        if (count + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        if (batches.Count == 0 || !batches[^1].Takes(page, look))
            batches.Add(new(count / 4, page, look.Shade, look.Values));
        var quad = vertices.AsSpan(count, 4);
        (quad[0], quad[1], quad[2], quad[3]) = (a, b, c, d);
        foreach (ref var vertex in quad)
        {
            vertex.Position = (vertex.Position + offset) * new Vector2(2 / Camera.ViewWidth, 2 / Camera.ViewHeight);
            vertex.Tone = look.Tone;
            vertex.Extra = look.Extra;
        }
        count += 4;
    }

    /// <summary>Premultiplied bytes. Light that only adds has no alpha, so it needs no other blending.</summary>
    private uint Pack(Color color)
    {
        color *= look.Color;
        var alpha = Math.Clamp(color.A * groupAlpha, 0, 1) * 255;
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 | (look.IsAdditive ? 0 : Byte(alpha)) << 24;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Byte(float value) => (uint)Math.Clamp(value + .5f, 0, 255);
}

/// <summary>A corner as the graphics card takes it. The last two are for the shader of changed looks alone.</summary>
internal struct Vertex(Vector2 position, float u, float v, uint color)
{
    public Vector2 Position = position;
    public float U = u,
        V = v;
    public uint Color = color,
        Tone,
        Extra;
}

/// <summary>Quads from one page with one shader, drawn at once. It ends where the next begins.</summary>
internal readonly record struct Batch(int FirstQuad, int Page, Shade Shade, ShaderValues? Values)
{
    public bool Takes(int page, in Look look) => page == Page && look.Shade == Shade && look.Values == Values;
}
