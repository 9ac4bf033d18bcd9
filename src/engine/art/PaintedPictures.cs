/*
 * Hands out pictures as pixels without making the caller wait. TryGet starts a background task for
 * each picture and scale, answers false until it is done, and then passes the pixels on. The task
 * looks for a named picture in the cache folder first, and paints and stores it if it isn't there.
 * The tasks in the dictionary are the state that TryGet and Forget share.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO.Compression;

namespace Ondrel.Engine;

/// <summary>
/// Paints the gallery's pictures in the background, each for the size at which it is shown, and keeps them in a folder
/// so that the next start finds them ready.
/// </summary>
public sealed class PaintedPictures : PictureSource
{
    /// <summary>
    /// An entry stays from the first request until its result is taken or forgotten. Scales are
    /// compared exactly, so a slightly different size is a task of its own.
    /// </summary>
    private readonly ConcurrentDictionary<(object Key, float Scale), Task<Pixels>> running = [];
    private readonly Gallery gallery;
    private readonly CacheFolder cache;

    public PaintedPictures(Gallery gallery, string cacheFolder, Log log)
    {
        this.gallery = gallery;
        // Each gallery version has its own folder, so pictures kept for another version are not
        // found.
        var folder = Path.Combine(cacheFolder, gallery.Version);
        cache = new(folder, log);
        if (!Directory.Exists(folder))
            new CacheFolder(cacheFolder, log).Remove("*");
    }

    private sealed record Pixels(int Width, int Height, IMemoryOwner<byte> Data)
    {
        public Pixels(int width, int height, ReadOnlySpan<byte> data)
            : this(width, height, new PixelMemory(data.Length)) => data.CopyTo(Data.Memory.Span);
    }

    public override bool TryGet(
        Sprite sprite,
        float pixelsPerUnit,
        out int width,
        out int height,
        [NotNullWhen(true)] out IMemoryOwner<byte>? pixels
    )
    {
        // 150 pixels per unit make a scale of 1.5.
        var key = (sprite.Key, pixelsPerUnit / 100);
        var task = running.GetOrAdd(key, static (key, pictures) => Task.Run(() => pictures.Make(key.Key, key.Scale)), this);
        if (!task.IsCompleted)
        {
            width = 0;
            height = 0;
            pixels = null;
            return false;
        }
        // The pixels now belong to the caller; left in here, Forget could dispose them while in
        // use. If the task failed, taking its result below throws, and the next call gets one
        // blank pixel instead.
        running.TryRemove(key, out _);
        // A faulty picture is reported once and then left blank, not painted again for every frame.
        if (task.IsFaulted)
            running[key] = Task.FromResult(new Pixels(1, 1, new byte[4]));
        (width, height, pixels) = task.GetAwaiter().GetResult();
        return true;
    }

    public override void Forget()
    {
        foreach (var (key, task) in running)
        {
            // Unfinished tasks stay, so a later TryGet can still pick up their result.
            if (!task.IsCompleted)
                continue;
            running.TryRemove(key, out _);
            if (task.IsCompletedSuccessfully)
                task.Result.Data.Dispose();
        }
    }

    private Pixels Make(object key, float scale)
    {
        // A PictureFile is painted directly and bypasses the cache folder; any other key must be a
        // string.
        if (key is not PictureFile source)
            return Make((string)key, scale);
        var data = source.Paint(scale, out var width, out var height);
        return new(width, height, data);
    }

    private Pixels Make(string name, float scale)
    {
        // Escaping keeps a name with a slash in one file name: "a/b" at 1.5 becomes "a%2Fb 1.5".
        var file = string.Create(CultureInfo.InvariantCulture, $"{Uri.EscapeDataString(name)} {scale:0.###}");
        if (cache.TryRead(file, Read) is { } kept)
            return kept;
        var (width, height, data) = gallery.Paint(name, scale);
        var pixels = new Pixels(width, height, data);
        cache.Write(file, stream => Write(stream, pixels));
        return pixels;
    }

    private static Pixels? Read(Stream stream)
    {
        Span<byte> size = stackalloc byte[8];
        stream.ReadExactly(size);
        var (width, height) = (BitConverter.ToInt32(size), BitConverter.ToInt32(size[4..]));
        // The limit also keeps the size below in range: 16384 * 16384 * 4 is 2^30, which fits an
        // int.
        if (width is < 1 or > 16384 || height is < 1 or > 16384)
            return null;
        var pixels = new Pixels(width, height, new PixelMemory(width * height * 4));
        // Stays false if unpacking throws, so the buffer is given back on each path that doesn't
        // return it.
        var isWhole = false;
        try
        {
            using var unpacked = new ZLibStream(stream, CompressionMode.Decompress);
            unpacked.ReadExactly(pixels.Data.Memory.Span);
            // Data left over after the last pixel means that the file doesn't match its header,
            // and it is rejected.
            isWhole = unpacked.ReadByte() < 0;
            return isWhole ? pixels : null;
        }
        finally
        {
            if (!isWhole)
                pixels.Data.Dispose();
        }
    }

    private static void Write(Stream stream, Pixels pixels)
    {
        // Width and height come first, four bytes each and unpacked, because Read needs them to
        // size its buffer.
        stream.Write(BitConverter.GetBytes(pixels.Width));
        stream.Write(BitConverter.GetBytes(pixels.Height));
        // Disposing this writes out the last packed bytes; the stream itself stays open for its
        // owner.
        using var packed = new ZLibStream(stream, CompressionLevel.Fastest, leaveOpen: true);
        packed.Write(pixels.Data.Memory.Span);
    }
}
