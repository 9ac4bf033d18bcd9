/*
 * Answers a request for a sprite with pixel memory that nothing is painted into, so that tests can
 * draw without loading pictures.
 */
using System.Buffers;
using System.Diagnostics.CodeAnalysis;

namespace Ondrel.Tests;

/// <summary>Every picture is there at once and costs nothing to paint.</summary>
internal sealed class BlankPictures : PictureSource
{
    public override bool TryGet(
        Sprite sprite,
        float pixelsPerUnit,
        out int width,
        out int height,
        [NotNullWhen(true)] out IMemoryOwner<byte>? pixels
    )
    {
        (width, height) = ((int)(sprite.Size.X * pixelsPerUnit / 100) + 1, (int)(sprite.Size.Y * pixelsPerUnit / 100) + 1);
        // Four bytes a pixel. The 1 added to both sides keeps a tiny sprite from having none.
        pixels = new PixelMemory(width * height * 4);
        return true;
    }
}
