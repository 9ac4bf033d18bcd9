using System.Buffers;

namespace Ondrel.Engine;

/// <summary>
/// All pictures and glyphs on a few large pages, so that a frame takes few draw calls. It only plans and remembers what
/// to upload, so it also works without a window.
/// </summary>
public sealed class Atlas
{
    private const int WidestShared = 1024;

    /// <summary>Each height takes a shelf across the whole page, so a handful of taller pictures would use it up.</summary>
    private const int TallestShared = 512;

    private readonly List<AtlasPage?> pages = [];
    private AtlasPage? shared;

    /// <summary>
    /// Of the pages that small things share. So large that all those of a battle share one, and draw calls don't follow the order
    /// of painting.
    /// </summary>
    internal (int Width, int Height) PageSize { get; private set; } = (4096, 4096);

    /// <summary>Pages made so far; a region's page never changes its number.</summary>
    internal List<AtlasPage?> Pages => pages;

    /// <summary>The page in which small things are being placed.</summary>
    internal int WhitePage => (shared ??= NewPage()).Number;

    /// <summary>
    /// Grows whenever small things have to be made anew, as after a change of the window's size. Regions of an earlier
    /// generation can be drawn a moment longer, until theirs have come anew.
    /// </summary>
    public int Generation { get; private set; }

    /// <summary>What the pages take on the graphics card.</summary>
    public double Megabytes => pages.Sum(static page => page is null ? 0 : 4.0 * page.Width * page.Height) / (1 << 20);

    /// <summary>Pages whose textures nothing needs any more.</summary>
    internal List<AtlasPage> Freed { get; } = [];

    /// <summary>
    /// The fullest battle takes five million pixels in a window of full HD, and fewer in a smaller one. Without a graphics card,
    /// room that nobody needs takes the game's own memory, and time at the start.
    /// </summary>
    public void FitPages(float pixelsPerUnit) =>
        PageSize = pixelsPerUnit switch
        {
            <= 75 => (2048, 2048),
            <= 110 => (4096, 2048),
            _ => (4096, 4096),
        };

    /// <summary>Places pixels (RGBA, premultiplied, rows from the top) on a page, and frees them once that is done.</summary>
    public Region Add(int width, int height, IMemoryOwner<byte> pixels)
    {
        if (width > WidestShared || height > TallestShared)
            return AddPage(width, height, pixels);
        shared ??= NewPage();
        if (!shared.TryPlace(width, height, out var x, out var y))
        {
            shared = TurnPage(shared);
            shared.TryPlace(width, height, out x, out y);
        }
        shared.Write(x, y, width, height, pixels.Memory.Span);
        pixels.Dispose();
        return Region(shared, x, y, width, height);
    }

    /// <summary>A picture has come anew elsewhere. If it had a page of its own, that goes as soon as it is no longer drawn.</summary>
    internal void Leave(in Region region)
    {
        if (pages[region.Page] is { IsShared: false } page)
            page.IsOld = true;
    }

    /// <summary>Begins anew. What was placed before stays as long as it is drawn.</summary>
    public void Renew()
    {
        foreach (var page in pages)
            page?.IsOld = true;
        Generation++;
        shared = null;
    }

    /// <summary>Frees what is left from earlier generations even if it is in the picture, so that the next pages can take its textures.</summary>
    public void DropOld() => DropUnused([]);

    internal bool Has(in Region region) => pages[region.Page] is not null;

    /// <summary>What is there should be made anew, and can be drawn until then.</summary>
    internal bool IsOld(in Region region) => pages[region.Page] is null or { IsOld: true };

    /// <summary>Frees the old pages that are not in the picture.</summary>
    internal void DropUnused(ReadOnlySpan<Batch> drawn)
    {
        for (var i = 0; i < pages.Count; i++)
        {
            if (pages[i] is not { IsOld: true } page || IsIn(drawn, i))
                continue;
            foreach (var upload in page.Uploads)
                upload.Pixels.Dispose();
            if (page.Texture != 0)
                Freed.Add(page);
            pages[i] = null;
        }

        static bool IsIn(ReadOnlySpan<Batch> drawn, int page)
        {
            foreach (var batch in drawn)
                if (batch.Page == page)
                    return true;
            return false;
        }
    }

    /// <summary>A large picture gets a page of its own. It needs no clear margin there, and so no copy.</summary>
    private Region AddPage(int width, int height, IMemoryOwner<byte> pixels)
    {
        var page = NewPage(width, height, isShared: false);
        page.Uploads.Add(new(0, 0, width, height, pixels));
        return Region(page, 0, 0, width, height);
    }

    /// <summary>
    /// What is still seen moves from a full page to the next, so that it stays together, and the full one's texture is soon
    /// free for the page after that. If the last one is still needed by then, one page can't hold all that is seen, and both stay.
    /// </summary>
    private AtlasPage TurnPage(AtlasPage full)
    {
        if (!pages.Exists(static page => page is { IsShared: true, IsOld: true }))
        {
            full.IsOld = true;
            Generation++;
        }
        return NewPage();
    }

    private AtlasPage NewPage() => NewPage(PageSize.Width, PageSize.Height, isShared: true);

    private AtlasPage NewPage(int width, int height, bool isShared)
    {
        var page = new AtlasPage(pages.Count, width, height, isShared);
        pages.Add(page);
        return page;
    }

    private static Region Region(AtlasPage page, float x, float y, float width, float height) =>
        new(page.Number, x / page.Width, y / page.Height, (x + width) / page.Width, (y + height) / page.Height);
}

/// <summary>Pixels on their way to a page's texture.</summary>
internal readonly record struct Upload(int X, int Y, int Width, int Height, IMemoryOwner<byte> Pixels);
