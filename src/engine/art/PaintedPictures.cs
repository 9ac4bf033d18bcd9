using System.Collections.Concurrent;
using System.Globalization;
using System.IO.Compression;

namespace Ondrel.Engine;

/// <summary>
/// Paints the gallery's pictures in the background, each for the size at which it is shown, and keeps them in a folder
/// so that the next start finds them ready.
/// </summary>
public sealed class PaintedPictures : PictureSource
{
    private readonly ConcurrentDictionary<(string Name, float Scale), Task<Pixels>> running = [];
    private readonly Gallery gallery;
    private readonly string folder;

    public PaintedPictures(Gallery gallery, string cacheFolder)
    {
        this.gallery = gallery;
        folder = Path.Combine(cacheFolder, gallery.Version);
        if (!Directory.Exists(folder)) Try(() => BeginAnew(cacheFolder));
    }

    private readonly record struct Pixels(int Width, int Height, byte[] Data);

    public override bool TryGet(Sprite sprite, float pixelsPerUnit, out int width, out int height, out byte[] pixels)
    {
        var key = (sprite.Name, pixelsPerUnit / 100);
        var task = running.GetOrAdd(key, static (key, pictures) => Task.Run(() => pictures.Make(key.Name, key.Scale)), this);
        if (!task.IsCompleted)
        {
            (width, height, pixels) = (0, 0, []);
            return false;
        }
        running.TryRemove(key, out _);
        (width, height, pixels) = task.GetAwaiter().GetResult();
        return true;
    }

    private Pixels Make(string name, float scale)
    {
        var file = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{Uri.EscapeDataString(name)} {scale:0.###}"));
        if (TryRead(file) is { } kept) return kept;
        var data = gallery.Picture(name).Paint(gallery, scale, out var width, out var height);
        var pixels = new Pixels(width, height, data);
        Try(() => Write(file, pixels));
        return pixels;
    }

    /// <summary>Nothing if the file is missing or damaged: the picture is then painted anew.</summary>
    private static Pixels? TryRead(string file)
    {
        try
        {
            using var stream = File.OpenRead(file);
            Span<byte> size = stackalloc byte[8];
            stream.ReadExactly(size);
            var (width, height) = (BitConverter.ToInt32(size), BitConverter.ToInt32(size[4..]));
            if (width is < 1 or > 16384 || height is < 1 or > 16384) return null;
            var data = new byte[width * height * 4];
            using var unpacked = new ZLibStream(stream, CompressionMode.Decompress);
            unpacked.ReadExactly(data);
            return unpacked.ReadByte() < 0 ? new Pixels(width, height, data) : null;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static void Write(string file, Pixels pixels)
    {
        var draft = $"{file}.{Environment.ProcessId}";
        using (var stream = File.Create(draft))
        {
            stream.Write(BitConverter.GetBytes(pixels.Width));
            stream.Write(BitConverter.GetBytes(pixels.Height));
            using var packed = new ZLibStream(stream, CompressionLevel.Fastest);
            packed.Write(pixels.Data);
        }
        File.Move(draft, file, overwrite: true);
    }

    /// <summary>What other versions of the game have painted is of no more use.</summary>
    private void BeginAnew(string cacheFolder)
    {
        foreach (var old in Directory.CreateDirectory(cacheFolder).GetDirectories()) old.Delete(recursive: true);
        Directory.CreateDirectory(folder);
    }

    /// <summary>A full disk or a locked folder only costs time at the next start.</summary>
    private static void Try(Action keep)
    {
        try
        {
            keep();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }
}
