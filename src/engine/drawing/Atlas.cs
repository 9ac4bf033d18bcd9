using System.Buffers;

namespace Ondrel.Engine;

/// <summary>
/// All pictures and glyphs on a few large pages, so that a frame takes few draw calls. It only plans and remembers what
/// to upload, so it also works without a window.
/// </summary>
public sealed class Atlas
{
    /// <summary>So large that all small things of a battle share one page, and draw calls don't follow the order of painting.</summary>
    internal const int PageSize = 4096;

    private const int LargestShared = 1024;

    private readonly List<AtlasPage?> pages = [];
    private AtlasPage? shared;

    /// <summary>Pages made so far; a region's page never changes its number.</summary>
    internal List<AtlasPage?> Pages => pages;

    /// <summary>The page in which small things are being placed.</summary>
    internal int WhitePage => (shared ??= NewPage()).Number;

    /// <summary>
    /// Counts the times everything was begun anew, as after a change of the window's size. Regions of an earlier
    /// generation can be drawn a moment longer, until theirs have come anew.
    /// </summary>
    public int Generation { get; private set; }

    /// <summary>Textures that nothing needs any more.</summary>
    internal List<uint> Freed { get; } = [];

    /// <summary>Places pixels (RGBA, premultiplied, rows from the top) on a page.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (width > LargestShared || height > LargestShared) return AddPage(width, height, pixels);
        shared ??= NewPage();
        if (!shared.TryPlace(width, height, out var x, out var y))
        {
            shared = NewPage();
            shared.TryPlace(width, height, out x, out y);
        }
        shared.Write(x, y, width, height, pixels, margin: 1);
        return Region(shared, x, y, width, height);
    }

    /// <summary>Begins anew. What was placed before stays as long as it is drawn.</summary>
    public void Renew()
    {
        Generation++;
        shared = null;
    }

    internal bool Has(in Region region) => pages[region.Page] is not null;

    /// <summary>Frees what is left from earlier generations and not in the picture.</summary>
    internal void DropUnused(ReadOnlySpan<Batch> drawn)
    {
        for (var i = 0; i < pages.Count; i++)
        {
            if (pages[i] is not { } page || page.Generation == Generation || IsIn(drawn, i)) continue;
            if (page.Texture != 0) Freed.Add(page.Texture);
            pages[i] = null;
        }

        static bool IsIn(ReadOnlySpan<Batch> drawn, int page)
        {
            foreach (var batch in drawn)
                if (batch.Page == page) return true;
            return false;
        }
    }

    /// <summary>A large picture gets a page of its own.</summary>
    private Region AddPage(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var page = NewPage(width, height);
        page.Write(0, 0, width, height, pixels, margin: 0);
        return Region(page, 0, 0, width, height);
    }

    private AtlasPage NewPage(int width = PageSize, int height = PageSize)
    {
        var page = new AtlasPage(pages.Count, width, height, Generation);
        pages.Add(page);
        return page;
    }

    private static Region Region(AtlasPage page, float x, float y, float width, float height) =>
        new(page.Number, x / page.Width, y / page.Height, (x + width) / page.Width, (y + height) / page.Height);
}

/// <summary>Pixels on their way to a page's texture.</summary>
internal readonly record struct Upload(int X, int Y, int Width, int Height, byte[] Pixels);

internal sealed class AtlasPage
{
    /// <summary>The middle of a small white square, so that plain rectangles never leave the page.</summary>
    public const float WhitePixel = 2;

    private readonly List<(int Y, int Height, int Used)> shelves = [];
    private int top;

    public AtlasPage(int number, int width, int height, int generation)
    {
        (Number, Width, Height, Generation) = (number, width, height, generation);
        if (width != Atlas.PageSize || height != Atlas.PageSize) return;
        HasWhite = TryPlace(2, 2, out var x, out var y);
        Span<byte> white = stackalloc byte[16];
        white.Fill(255);
        Write(x, y, 2, 2, white, margin: 1);
    }

    public int Number { get; }

    public int Width { get; }

    public int Height { get; }

    public int Generation { get; }

    public bool HasWhite { get; }

    /// <summary>What the texture lacks.</summary>
    public List<Upload> Uploads { get; } = [];

    /// <summary>The texture's number; 0 before the first upload.</summary>
    public uint Texture { get; set; }

    /// <summary>Puts things of like height side by side, each with a clear pixel around it.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var (best, waste) = (-1, int.MaxValue);
        for (var i = 0; i < shelves.Count; i++)
        {
            var rest = shelves[i].Height - height - 2;
            if (rest < 0 || rest >= waste || shelves[i].Used + width + 2 > Width) continue;
            (best, waste) = (i, rest);
        }
        var shelfHeight = (height + 2 + 7) / 8 * 8;
        if ((best < 0 || waste > height / 4 + 8) && top + shelfHeight <= Height)
        {
            best = shelves.Count;
            shelves.Add((top, shelfHeight, 0));
            top += shelfHeight;
        }
        (x, y) = (0, 0);
        if (best < 0) return false;
        var shelf = shelves[best];
        (x, y) = (shelf.Used + 1, shelf.Y + 1);
        shelves[best] = shelf with { Used = shelf.Used + width + 2 };
        return true;
    }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels, int margin)
    {
        var (fullWidth, fullHeight) = (width + 2 * margin, height + 2 * margin);
        var copy = ArrayPool<byte>.Shared.Rent(fullWidth * fullHeight * 4);
        if (margin > 0) Array.Clear(copy, 0, fullWidth * fullHeight * 4);
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(copy.AsSpan(((row + margin) * fullWidth + margin) * 4));
        Uploads.Add(new(x - margin, y - margin, fullWidth, fullHeight, copy));
    }
}
