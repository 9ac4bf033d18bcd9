using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>A picture that comes as a file and not as a recipe, such as a player's own.</summary>
public sealed class PictureFile
{
    /// <summary>To either side. A file of a few bytes can claim to be so large that it would fill the memory.</summary>
    public const int LongestSide = 2048;

    private readonly SKImage image;

    private PictureFile(SKImage image) => this.image = image;

    /// <summary>
    /// One canvas pixel for each of the picture's, around its middle. Nothing for what is no PNG or JPEG; one that is
    /// damaged or too large is an <see cref="InvalidDataException"/>.
    /// </summary>
    public static Sprite? TryRead(string name, byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec?.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg))
            return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width > LongestSide || height > LongestSide)
            throw new InvalidDataException($"The picture has {width} × {height} pixels; {LongestSide} × {LongestSide} are the most.");
        using var bitmap = new SKBitmap(Format(width, height));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
            throw new InvalidDataException("The picture is damaged.");
        bitmap.SetImmutable();
        return new(name, new(width, height)) { File = new(SKImage.FromBitmap(bitmap)) };
    }

    /// <summary>A PNG of one colour, without transparency.</summary>
    public static byte[] Plain(int width, int height, Color color)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        bitmap.Erase((SKColor)new SKColorF(color.R, color.G, color.B));
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    /// <summary>RGBA, premultiplied, rows from the top.</summary>
    internal byte[] Paint(float scale, out int width, out int height)
    {
        width = Math.Max(1, (int)MathF.Ceiling(image.Width * scale));
        height = Math.Max(1, (int)MathF.Ceiling(image.Height * scale));
        using var bitmap = new SKBitmap(Format(width, height));
        using var pixels = bitmap.PeekPixels();
        image.ScalePixels(pixels, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap.Bytes;
    }

    private static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
