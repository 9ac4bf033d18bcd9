namespace Ondrel.Engine;

/// <summary>All pictures and glyphs on a few large pages, so that a frame takes few draw calls.</summary>
public sealed class Atlas
{
    /// <summary>Places pixels (RGBA, premultiplied, rows from the top) on a page.</summary>
    public Region Add(int width, int height, ReadOnlySpan<byte> pixels) => throw new NotImplementedException();
}
