/*
 * Turns the quads of a draw list into draw calls and brings the atlas pages on the graphics card
 * up to date. Drawing a list first frees and uploads pages, then binds the textures of the known
 * grab passes, and last walks vertices and batches together, one buffer's worth of quads at a
 * time. The vertex arrays take turns and share one index buffer. Textures of shared pages go round
 * through the spares: Free may put one there, and TakeTexture takes it out for a new page.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>Hands a finished draw list to the graphics card. Needs an open window.</summary>
internal sealed unsafe class Renderer : IDisposable
{
    /// <summary>
    /// 16383 quads have 65532 corners, so the highest index, 65531, still fits the ushort indices.
    /// </summary>
    private const int QuadsPerBuffer = 16383,
        Buffers = 4;

    private readonly (uint Array, uint Buffer)[] buffers = new (uint, uint)[Buffers];
    /// <summary>
    /// Looked up by the number of the shade, so the values of Shade have to run from 0 without
    /// gaps.
    /// </summary>
    private readonly Program[] programs = [.. Enum.GetValues<Shade>().Select(shade => new Program(shade))];
    private readonly List<GrabPass> grabPasses = [];
    private readonly uint indices;
    private int turn;

    /// <summary>
    /// Textures for the next shared pages. Every area begins such a page while the last one's is still seen, and without a
    /// graphics card a new texture of that size takes as long as several frames. So there are two from the start.
    /// </summary>
    private readonly Stack<uint> spares = [];

    private (int Width, int Height) spareSize;

    public Renderer()
    {
        var corners = new ushort[QuadsPerBuffer * 6];
        // Two triangles for each quad. For i = 7, the second index of quad 1, 7 / 6 * 4 is 4 and
        // the pattern gives 1, so the index is 5; the whole quad reads 4, 5, 6, 4, 6, 7.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
        fixed (ushort* data = corners)
            indices = Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(ushort), false);
        for (var i = 0; i < Buffers; i++)
            buffers[i] = NewBuffer();
        // The library believes that the mode of an earlier window still holds, and would not set it again.
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public int DrawCalls { get; private set; }

    public double SpareMegabytes => 4.0 * spares.Count * spareSize.Width * spareSize.Height / (1 << 20);

    /// <summary>Has spare textures of the size that pages have now.</summary>
    public void KeepSpares(Atlas atlas)
    {
        // An unchanged size ends it here even when the spares have been taken. From then on only
        // Free adds to them.
        if (spareSize == atlas.PageSize)
            return;
        while (spares.TryPop(out var spare))
            Rlgl.UnloadTexture(spare);
        spareSize = atlas.PageSize;
        for (var i = 0; i < 2; i++)
            spares.Push(NewTexture(spareSize.Width, spareSize.Height));
    }

    public void Draw(DrawList list)
    {
        UploadPages(list.Atlas);
        DrawCalls = 0;
        // Slot 0 belongs to the atlas page, so grabbed textures start at slot 1. The drawing below
        // changes only slot 0 and leaves them bound.
        for (var i = 0; i < grabPasses.Count; i++)
            programs[(int)Shade.Grabbed].Bind(grabPasses[i].Feature.TextureName, grabPasses[i].Texture, slot: i + 1);
        Draw(list.Atlas, list.Vertices, list.Batches);
    }

    /// <summary>Draws the features of a view, once its picture is done.</summary>
    public void Grab(DrawList list, View view, Profiler profiler)
    {
        foreach (var feature in view.RendererFeatures)
        {
            // A pass is made the first time its feature turns up and kept until Dispose, so its
            // counter is added to the profiler only once.
            if (grabPasses.Find(known => known.Feature == feature) is not { } pass)
            {
                pass = new(feature);
                grabPasses.Add(pass);
                profiler.Add("Time", feature.ProfilerName, CounterUnit.TimeNanoseconds, () => (long)pass.Drawing.TotalNanoseconds);
            }
            pass.Draw(this, list, view.PixelSize);
        }
    }

    public void Draw(Atlas atlas, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.ActiveTextureSlot(0);
        var quads = vertices.Length / 4;
        // Batches have to be ordered by FirstQuad, and one may span buffers. With 20000 quads and
        // batches at 0 and 10000, the first buffer draws 10000 quads of batch 0 and 6383 of batch
        // 1. As batch 1 ends beyond the buffer, the loop breaks without moving on, and the second
        // buffer draws its other 3617 from offset 0.
        for (int first = 0, batch = 0; first < quads; first += QuadsPerBuffer)
        {
            var end = Math.Min(quads, first + QuadsPerBuffer);
            Fill(vertices[(first * 4)..(end * 4)]);
            while (batch < batches.Length)
            {
                var next = batch + 1 < batches.Length ? batches[batch + 1].FirstQuad : quads;
                var from = Math.Max(first, batches[batch].FirstQuad);
                programs[(int)batches[batch].Shade].Use(batches[batch].Values);
                Rlgl.EnableTexture(atlas.Pages[batches[batch].Page]!.Texture);
                Rlgl.DrawVertexArrayElements((from - first) * 6, (Math.Min(end, next) - from) * 6, null);
                DrawCalls++;
                if (next > end)
                    break;
                batch++;
            }
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
    }

    public void Dispose()
    {
        foreach (var (array, buffer) in buffers)
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
        }
        Rlgl.UnloadVertexBuffer(indices);
        foreach (var program in programs)
            program.Dispose();
        foreach (var pass in grabPasses)
            pass.Dispose();
    }

    /// <summary>Fills the buffer used longest ago, which the card has done with.</summary>
    private void Fill(ReadOnlySpan<Vertex> vertices)
    {
        // Takes at most QuadsPerBuffer * 4 vertices, the size of the buffer. The array stays
        // enabled, since the draw calls that follow read from it.
        var (array, buffer) = buffers[turn = (turn + 1) % Buffers];
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* data = vertices)
            Rlgl.UpdateVertexBuffer(buffer, data, vertices.Length * sizeof(Vertex), 0);
    }

    private (uint, uint) NewBuffer()
    {
        // While it is enabled, the vertex array records the attributes and the index buffer. So
        // both are set before it is disabled, and Fill need only enable the array.
        var array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        var buffer = Rlgl.LoadVertexBuffer(null, QuadsPerBuffer * 4 * sizeof(Vertex), true);
        // The numbers are the layout locations in Shaders. Bytes are normalised, so that 255
        // arrives as 1. The second attribute reads two floats from U on, so the other texture
        // coordinate must follow U directly in Vertex.
        Attribute(0, 2, Rlgl.FLOAT, nameof(Vertex.Position));
        Attribute(1, 2, Rlgl.FLOAT, nameof(Vertex.U));
        Attribute(2, 4, Rlgl.UNSIGNED_BYTE, nameof(Vertex.Color));
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, nameof(Vertex.Tone));
        Attribute(4, 4, Rlgl.UNSIGNED_BYTE, nameof(Vertex.Extra));
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
        return (array, buffer);

        static void Attribute(uint index, int size, int type, string field)
        {
            Rlgl.SetVertexAttribute(index, size, type, type == Rlgl.UNSIGNED_BYTE, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
            Rlgl.EnableVertexAttribute(index);
        }
    }

    private void UploadPages(Atlas atlas)
    {
        // Freed pages come first, so that their textures can serve new pages below. KeepSpares
        // follows and drops them again if the page size has changed.
        foreach (var page in atlas.Freed)
            Free(page, atlas);
        atlas.Freed.Clear();
        KeepSpares(atlas);
        foreach (var page in atlas.Pages)
        {
            if (page is null || page.Uploads.Count == 0)
                continue;
            if (page.Texture == 0)
                page.Texture = TakeTexture(page);
            foreach (var (x, y, width, height, pixels) in page.Uploads)
            {
                fixed (byte* data = pixels.Memory.Span)
                    Rlgl.UpdateTexture(page.Texture, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
                // OpenGL has copied the pixels once the update returns, so their memory can go.
                pixels.Dispose();
            }
            page.Uploads.Clear();
        }
    }

    private void Free(AtlasPage page, Atlas atlas)
    {
        // Keeps the texture only while spares and living shared pages of this size come to fewer
        // than two. With one such page and no spare it is kept; with one of each it is unloaded.
        var isNeeded =
            HasSpareSize(page) && spares.Count + atlas.Pages.Count(other => other is { Texture: not 0 } && HasSpareSize(other)) < 2;
        if (isNeeded)
            spares.Push(page.Texture);
        else
            Rlgl.UnloadTexture(page.Texture);
    }

    private bool HasSpareSize(AtlasPage page) => page.IsShared && (page.Width, page.Height) == spareSize;

    /// <summary>
    /// The size is tested first, so that a page which can't use a spare doesn't pop one.
    /// </summary>
    private uint TakeTexture(AtlasPage page) =>
        HasSpareSize(page) && spares.TryPop(out var spare) ? spare : NewTexture(page.Width, page.Height);

    internal static uint NewTexture(int width, int height)
    {
        // Only reserves the room: the contents are undefined until pixels are uploaded. There is a
        // single level, so the filters must not ask for mipmaps. Clamping keeps linear filtering
        // at an edge from mixing in the opposite one.
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }
}
