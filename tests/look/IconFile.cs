using SkiaSharp;

namespace Ondrel.Look;

/// <summary>The program's icon as Windows wants it: one file with a picture for each size at which it is shown.</summary>
internal static class IconFile
{
    private const int HeadBytes = 6,
        EntryBytes = 16;

    public static void Write(string path)
    {
        var pictures = ProgramIcon.Sizes.Select(Draw).ToList();
        using var file = new BinaryWriter(File.Create(path));
        file.Write([0, 0, 1, 0, (byte)pictures.Count, 0]);
        var place = HeadBytes + EntryBytes * pictures.Count;
        foreach (var (size, picture) in ProgramIcon.Sizes.Zip(pictures))
        {
            // 256 is written as 0, and each picture has one plane of 32 bits.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures)
            file.Write(picture);
    }

    private static byte[] Draw(int size)
    {
        var pixels = ProgramIcon.Paint(size);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
        using var png = image.Encode();
        return png.ToArray();
    }
}
