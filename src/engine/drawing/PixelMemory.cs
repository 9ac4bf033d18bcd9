using System.Buffers;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>
/// Room for the pixels of a picture until they are uploaded. A new area brings a hundred megabytes of them within seconds.
/// They lie outside the collected heap, which would grow by that much and keep it, and so whoever has it last must free it.
/// </summary>
public sealed unsafe class PixelMemory(int length) : MemoryManager<byte>
{
    private byte* start = (byte*)NativeMemory.Alloc((nuint)length);

    public override Span<byte> GetSpan() => start is null ? throw new ObjectDisposedException(nameof(PixelMemory)) : new(start, length);

    public override MemoryHandle Pin(int elementIndex = 0) => new(start + elementIndex);

    /// <summary>It never moves.</summary>
    public override void Unpin() { }

    protected override void Dispose(bool disposing)
    {
        NativeMemory.Free(start);
        start = null;
    }
}
