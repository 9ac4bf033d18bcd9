using System.Buffers;

namespace Ondrel.Engine;

internal sealed class AtlasPage
{
    /// <summary>The middle of a small white square, so that plain rectangles never leave the page.</summary>
    public const float WhitePixel = 2;

    private readonly List<(int Y, int Height, int Used)> shelves = [];
    private int top;

    public AtlasPage(int number, int width, int height, int generation)
    {
        Number = number;
        Width = width;
        Height = height;
        Generation = generation;
        if (!HasCommonSize)
            return;
        HasWhite = TryPlace(2, 2, out var x, out var y);
        Span<byte> white = stackalloc byte[16];
        white.Fill(255);
        Write(x, y, 2, 2, white);
    }

    public int Number { get; }

    public int Width { get; }

    public int Height { get; }

    public int Generation { get; }

    public bool HasCommonSize => Width == Atlas.PageSize && Height == Atlas.PageSize;

    public bool HasWhite { get; }

    /// <summary>What the texture lacks.</summary>
    public List<Upload> Uploads { get; } = [];

    /// <summary>The texture's number; 0 before the first upload.</summary>
    public uint Texture { get; set; }

    /// <summary>Puts things of like height side by side, each with a clear pixel around it.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var best = -1;
        var waste = int.MaxValue;
        for (var i = 0; i < shelves.Count; i++)
        {
            var rest = shelves[i].Height - height - 2;
            if (rest < 0 || rest >= waste || shelves[i].Used + width + 2 > Width)
                continue;
            best = i;
            waste = rest;
        }
        var shelfHeight = (height + 2 + 7) / 8 * 8;
        if ((best < 0 || waste > height / 4 + 8) && top + shelfHeight <= Height)
        {
            best = shelves.Count;
            shelves.Add((top, shelfHeight, 0));
            top += shelfHeight;
        }
        (x, y) = (0, 0);
        if (best < 0)
            return false;
        var shelf = shelves[best];
        (x, y) = (shelf.Used + 1, shelf.Y + 1);
        shelves[best] = shelf with { Used = shelf.Used + width + 2 };
        return true;
    }

    /// <summary>Writes the clear pixels around the picture too.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var fullWidth = width + 2;
        var fullHeight = height + 2;
        var copy = MemoryPool<byte>.Shared.Rent(fullWidth * fullHeight * 4);
        var rows = copy.Memory.Span[..(fullWidth * fullHeight * 4)];
        rows.Clear();
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(rows[(((row + 1) * fullWidth + 1) * 4)..]);
        Uploads.Add(new(x - 1, y - 1, fullWidth, fullHeight, copy));
    }
}
