using System.Buffers;
using System.Diagnostics.CodeAnalysis;

namespace Ondrel.Engine;

/// <summary>Makes the pixels of sprites, in the background, for the size at which they are shown.</summary>
public abstract class PictureSource
{
    /// <summary>
    /// RGBA, premultiplied, rows from the top, for the caller to free. False while the picture is still being made: it is
    /// asked for again at the next picture.
    /// </summary>
    public abstract bool TryGet(
        Sprite sprite,
        float pixelsPerUnit,
        out int width,
        out int height,
        [NotNullWhen(true)] out IMemoryOwner<byte>? pixels
    );

    /// <summary>Lets go of pictures that were finished after the last time somebody asked for them.</summary>
    public virtual void Forget() { }
}
