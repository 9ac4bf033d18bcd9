using System.Buffers;

namespace Ondrel.Engine;

internal sealed class AtlasPage
{
    /// <summary>The middle of a small white square, so that plain rectangles never leave the page.</summary>
    public const float WhitePixel = 2;

    private readonly List<(int X, int Y, int Width, int Height)> gaps = [];

    public AtlasPage(int number, int width, int height, bool isShared)
    {
        Number = number;
        Width = width;
        Height = height;
        IsShared = isShared;
        AddGap(0, 0, width, height);
        if (!isShared)
            return;
        HasWhite = TryPlace(2, 2, out var x, out var y);
        Span<byte> white = stackalloc byte[16];
        white.Fill(255);
        Write(x, y, 2, 2, white);
    }

    public int Number { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Small things stand on it side by side, not a single large picture.</summary>
    public bool IsShared { get; }

    public bool HasWhite { get; }

    /// <summary>What is still seen is being made anew on another page.</summary>
    public bool IsOld { get; set; }

    /// <summary>What the texture lacks.</summary>
    public List<Upload> Uploads { get; } = [];

    /// <summary>The texture's number; 0 before the first upload.</summary>
    public uint Texture { get; set; }

    /// <summary>Takes the gap that fits closest, with a clear pixel around the picture.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var (fullWidth, fullHeight) = (width + 2, height + 2);
        var best = -1;
        var leastRest = int.MaxValue;
        for (var i = 0; i < gaps.Count; i++)
        {
            var rest = Math.Min(gaps[i].Width - fullWidth, gaps[i].Height - fullHeight);
            if (rest < 0 || rest >= leastRest)
                continue;
            best = i;
            leastRest = rest;
        }
        (x, y) = (0, 0);
        if (best < 0)
            return false;
        var gap = gaps[best];
        gaps[best] = gaps[^1];
        gaps.RemoveAt(gaps.Count - 1);
        var (right, below) = (gap.Width - fullWidth, gap.Height - fullHeight);
        // The corner goes to the larger of the two rests.
        AddGap(gap.X + fullWidth, gap.Y, right, right > below ? gap.Height : fullHeight);
        AddGap(gap.X, gap.Y + fullHeight, right > below ? fullWidth : gap.Width, below);
        (x, y) = (gap.X + 1, gap.Y + 1);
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

    private void AddGap(int x, int y, int width, int height)
    {
        if (width > 0 && height > 0)
            gaps.Add((x, y, width, height));
    }
}
