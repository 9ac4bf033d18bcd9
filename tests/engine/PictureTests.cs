namespace Ondrel.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly string cache = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose() => Directory.Delete(cache, recursive: true);

    [Fact]
    public void Every_picture_can_be_painted_and_shows_something() =>
        Parallel.ForEach(Gallery.Shared.Pictures, picture =>
        {
            var pixels = picture.Paint(Gallery.Shared, .25f, out var width, out var height);
            Assert.Equal(width * height * 4, pixels.Length);
            Assert.True(pixels.Any(value => value > 0), $"{picture.Sprite.Name} is empty.");
        });

    [Fact]
    public void A_damaged_cache_is_painted_anew()
    {
        var first = Get(out var width, out _);
        Assert.Equal(84, width);
        var file = Directory.GetFiles(cache, "*", SearchOption.AllDirectories).Single();
        var written = File.ReadAllBytes(file);
        foreach (var damage in new byte[][] { [], written[..20], [.. written[..^60], .. new byte[60]], [.. new byte[8], .. written[8..]] })
        {
            File.WriteAllBytes(file, damage);
            Assert.Equal(first, Get(out _, out _));
            Assert.Equal(written, File.ReadAllBytes(file));
        }
    }

    private byte[] Get(out int width, out int height)
    {
        var pictures = new PaintedPictures(Gallery.Shared, cache);
        var pixels = Array.Empty<byte>();
        var (across, down) = (0, 0);
        Assert.True(SpinWait.SpinUntil(() => pictures.TryGet(Gallery.Shared.Find("icons/star"), 150, out across, out down, out pixels), 20_000));
        (width, height) = (across, down);
        return pixels;
    }
}
