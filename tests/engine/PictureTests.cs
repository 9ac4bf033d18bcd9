/*
 * Checks how pictures are painted from the art, built up from layers, kept on disk and reported
 * when the art is wrong. Some tests paint directly through Gallery.Shared and compare raw bytes.
 * Others go through PaintedPictures, whose TryGet says no until the pixels are ready, so they poll
 * it with a time limit. Draw and Difference serve the comparison of layers, Get the test that
 * damages the cache. The test runner builds a new instance for each test case, so each has its own
 * temporary folder, which Dispose deletes.
 */
using System.Buffers;
using System.Numerics;
using SkiaSharp;

namespace Ondrel.Tests;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// Four bytes a pixel, in the order red, green, blue, alpha. The size of 1 by 1 is only a
    /// template: Draw sets the real one with WithSize.
    /// </summary>
    private static readonly SKImageInfo rgba = new(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul);

    private readonly string cache = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose() => Directory.Delete(cache, recursive: true);

    [Fact]
    public void Every_picture_can_be_painted_and_shows_something() => Parallel.ForEach(Gallery.Shared.Pictures, picture =>
        {
            // Pictures are painted on several threads at once here, so whatever Paint shares
            // through the gallery has to bear that.
            var pixels = picture.Paint(Gallery.Shared, .15f, out var width, out var height);
            Assert.Equal(width * height * 4, pixels.Length);
            Assert.True(pixels.AsSpan().ContainsAnyExcept((byte)0), $"{picture.Sprite.Name} is empty.");
        });

    [Fact]
    public void Files_of_one_name_keep_their_own_pixels_at_any_size()
    {
        var pictures = new PaintedPictures(Gallery.Shared, cache, new());
        // Both sprites have the same name and share one PaintedPictures, so a store that went by
        // name and size alone would hand the white pixels to the black sprite.
        foreach (var color in (Color[])[Color.White, Color.Black])
        {
            var sprite = PictureFile.TryRead("icons/star", PictureFile.Plain(40, 20, color))!;
            var (width, height, data) = (0, 0, default(IMemoryOwner<byte>));
            // The size is given in percent: 40 by 20 at 50 comes out as 20 by 10.
            Assert.True(SpinWait.SpinUntil(() => pictures.TryGet(sprite, 50, out width, out height, out data), 10_000));
            var pixels = data!.Memory.Span;
            // Byte 0 is red, 255 for white and 0 for black; byte 3 is alpha, which is full for
            // both.
            Assert.Equal((20, 10, (byte)(color.R * 255), 255), (width, height, pixels[0], pixels[3]));
        }
    }

    /// <summary>Whoever changes the way parts are painted looks at the new crab and puts it beside this file.</summary>
    [Fact]
    public void A_crab_looks_as_it_did()
    {
        using var kept = SKBitmap.Decode(Path.Combine(AppContext.BaseDirectory, "engine", "crab.png"));
        // The decoder may choose another channel order, so the kept image is brought to the order
        // in which Paint writes.
        using var drawn = kept.Copy(SKColorType.Rgba8888);
        var painted = Gallery.Shared.Picture("animals/crab/blighted").Paint(Gallery.Shared, .25f, out var width, out var height);
        // Sizes come first, because Difference stops at the end of the shorter array and would not
        // notice missing rows.
        Assert.Equal((drawn.Width, drawn.Height), (width, height));
        Assert.InRange(Difference(drawn.Bytes, painted), 0, .5);
    }

    /// <summary>At full strength the blight's layers make the same animal as one that is painted in one go.</summary>
    [Theory]
    [InlineData("crab")]
    [InlineData("fox")]
    [InlineData("cobra")]
    public void The_layers_of_a_figure_add_up(string name)
    {
        var figure = Gallery.Shared.Figure($"animals/{name}");
        // Draw can shift a layer but not turn it, so the comparison below only holds for bones
        // without a turn of their own.
        Assert.All(figure.Bones, bone => Assert.Equal(0, bone.BlightedTurn));
        foreach (var isBlighted in new[] { true, false })
        {
            // Later layers cover earlier ones: first the ink of all bones, then for each bone its
            // paint and directly on it the blight or the pure layer. Layers that are null are
            // dropped before drawing.
            var layers = figure
                .Bones.Select(bone => (bone.Ink, bone.Pivot))
                .Concat(
                    figure.Bones.SelectMany(bone => new[] { (bone.Paint, bone.Pivot), (isBlighted ? bone.Blight : bone.Pure, bone.Pivot) })
                );
            using var whole = Draw(600, 400, 300, 360, (isBlighted ? $"{figure.Name}/blighted" : figure.Name, default));
            using var sum = Draw(
                600,
                400,
                300,
                360,
                [.. layers.Where(layer => layer.Item1 is not null).Select(layer => (layer.Item1!.Name, layer.Pivot))]
            );
            Assert.InRange(Difference(whole.Bytes, sum.Bytes), 0, .15);
        }
    }

    [Fact]
    public void A_name_fills_the_blanks_of_a_picture()
    {
        // Each of the last three names differs from the first in exactly one part, so a blank that
        // was ignored would make two pictures equal and the count less than 4.
        var faces = new[] { "dice/face:safe:ward:4", "dice/face:safe:ward:5", "dice/face:safe:flame:4", "dice/face:epic:ward:4" };
        Assert.Equal(
            4,
            faces
                .Select(name => Convert.ToBase64String(Gallery.Shared.Picture(name).Paint(Gallery.Shared, 1, out _, out _)))
                .Distinct()
                .Count()
        );
        Assert.Null(Gallery.Shared.TryFind("dice/nothing:safe"));
    }

    [Fact]
    public void A_damaged_cache_is_painted_anew_and_an_old_one_removed()
    {
        var old = Directory.CreateDirectory(Path.Combine(cache, "old")).FullName;
        // Get opens the cache anew, and that alone must remove the folder made above.
        var first = Get(out var width);
        Assert.Equal(84, width);
        Assert.False(Directory.Exists(old));
        var file = Directory.GetFiles(cache, "*", SearchOption.AllDirectories).Single();
        var written = File.ReadAllBytes(file);
        // An empty file, one cut after 20 bytes, one with its last 60 bytes zeroed and one with
        // its first 8 zeroed. The last two keep their length, so a check of the length would not
        // find them.
        foreach (var damage in new byte[][] { [], written[..20], [.. written[..^60], .. new byte[60]], [.. new byte[8], .. written[8..]] })
        {
            File.WriteAllBytes(file, damage);
            Assert.Equal(first, Get(out _));
            // The file must be whole again as soon as TryGet has said yes, and equal to the first
            // one byte for byte.
            Assert.Equal(written, File.ReadAllBytes(file));
        }
    }

    [Fact]
    public void A_mistake_in_the_art_is_told_once_with_its_file_and_line()
    {
        var art = Directory.CreateDirectory(Path.Combine(cache, "content", "art")).FullName;
        File.Copy(Path.Combine(Content.Folder, "art", "materials.json"), Path.Combine(art, "materials.json"));
        // This text breaks off in its second line, which is the line that Check has to name. The
        // other file is valid JSON with an unknown colour, and that comes to light only when the
        // picture is painted.
        File.WriteAllText(Path.Combine(art, "cut.json"), "{\n  \"rock\": {");
        File.WriteAllText(
            Path.Combine(art, "signs.json"),
            """
            {
              "dot": { "box": [0, 0, 9, 9], "pieces": [
                { "is": "shape", "shape": "M0 0L9 0L9 9Z", "coats": [{ "fill": "glod" }] }
              ]}
            }
            """
        );
        var gallery = new Gallery(art);
        Assert.StartsWith("content/art/cut.json:2: ", Assert.Single(gallery.Check()).ToString());

        var pictures = new PaintedPictures(gallery, Path.Combine(cache, "kept"), new Log());
        var mistake = Assert.Throws<ContentException>(() => SpinWait.SpinUntil(IsThere, 20_000));
        Assert.Equal("content/art/signs.json:3: dot: 'glod' is no colour.", mistake.Message);
        // After the mistake has been thrown once, the same request succeeds instead of throwing
        // again.
        Assert.True(IsThere());

        bool IsThere() => pictures.TryGet(gallery.Find("signs/dot"), 100, out _, out _, out _);
    }

    private byte[] Get(out int width)
    {
        // A new instance on each call has nothing in memory, so the pixels come from the cache
        // folder or are painted again.
        var pictures = new PaintedPictures(Gallery.Shared, cache, new Log());
        IMemoryOwner<byte>? pixels = null;
        // A lambda cannot capture an out parameter, hence the local that is copied to width
        // afterwards.
        var across = 0;
        Assert.True(
            SpinWait.SpinUntil(() => pictures.TryGet(Gallery.Shared.Find("icons/star"), 150, out across, out _, out pixels), 20_000)
        );
        width = across;
        return pixels!.Memory.ToArray();
    }

    /// <summary>Puts pictures over each other, each standing at its place; these count upwards from x and y.</summary>
    private static SKBitmap Draw(int width, int height, float x, float y, params ReadOnlySpan<(string Name, Vector2 At)> pictures)
    {
        // The caller owns the bitmap and has to dispose it.
        var bitmap = new SKBitmap(rgba.WithSize(width, height));
        using var canvas = new SKCanvas(bitmap);
        foreach (var (name, at) in pictures)
        {
            var picture = Gallery.Shared.Picture(name);
            using var image = SKImage.FromPixelCopy(
                rgba.WithSize((int)picture.Box.Width, (int)picture.Box.Height),
                picture.Paint(Gallery.Shared, 1, out _, out _)
            );
            // The canvas counts y downwards and At.Y counts upwards, so it is subtracted. With y =
            // 360, At.Y = 20 and Box.Top = -50 the image's upper edge lies at 290.
            canvas.DrawImage(image, x + at.X + picture.Box.Left, y - at.Y + picture.Box.Top, SKSamplingOptions.Default);
        }
        return bitmap;
    }

    /// <summary>The mean difference of the channels, each from 0 to 255.</summary>
    private static double Difference(byte[] a, byte[] b) => a.Zip(b, (one, other) => Math.Abs(one - other)).Average();
}
