namespace Ondrel.Engine;

/// <summary>Where each sprite stands in the atlas, at a size that suits how large it is drawn.</summary>
internal sealed class Pictures(Atlas atlas, PictureSource? source)
{
    /// <summary>
    /// Once a frame has placed this many, the other sprites wait for the next. Those of a new screen are all ready at about
    /// the same time, and uploading them together would be seen as a stutter.
    /// </summary>
    private const int BytesPerFrame = 2 << 20;

    /// <summary>
    /// In canvas pixels. What is wider is scenery, and looks the same when it is stretched: it isn't made anew in a larger size,
    /// which would take a long frame and much memory.
    /// </summary>
    private const int WidestRemade = 1000;

    private sealed class Picture
    {
        public Region? Region;
        public float Scale;
    }

    private readonly Dictionary<object, Picture> known = [];
    private bool isOneMissing;
    private int bytesPlaced;

    /// <summary>How large pictures are made, as a part of how large they are seen.</summary>
    public float Fineness { get; set; } = 1;

    /// <summary>Whether the last picture had to do without some of them.</summary>
    public bool AreMissing { get; private set; }

    /// <summary><paramref name="scale"/> is in pixels per canvas pixel, in which sprites are measured.</summary>
    public bool TryFind(Sprite sprite, float scale, float normal, out Region region)
    {
        scale = scale * Fineness;
        normal = normal * Fineness;
        if (sprite.Size.X > WidestRemade)
            scale = Math.Min(scale, normal / 100);
        if (!known.TryGetValue(sprite.Key, out var picture))
            known[sprite.Key] = picture = new();
        if (picture.Region is { } old && !atlas.Has(old))
            picture.Region = null;
        var isTooCoarse = picture.Scale * 1.1f < scale && picture.Scale < 2 * normal / 100;
        var needsPixels = picture.Region is not { } shown || atlas.IsOld(shown) || isTooCoarse;
        if (needsPixels && source is not null && bytesPlaced < BytesPerFrame)
        {
            var wanted = Step(scale, normal / 100);
            if (source.TryGet(sprite, wanted * 100, out var width, out var height, out var pixels))
            {
                if (picture.Region is { } before)
                    atlas.Leave(before);
                picture.Region = atlas.Add(width, height, pixels);
                picture.Scale = wanted;
                bytesPlaced += 4 * width * height;
            }
        }
        region = picture.Region.GetValueOrDefault();
        isOneMissing |= picture.Region is null;
        return picture.Region is not null;
    }

    public void EndPicture()
    {
        AreMissing = isOneMissing;
        isOneMissing = false;
        bytesPlaced = 0;
    }

    /// <summary>Few sizes, so that something growing slowly is not made anew at every picture.</summary>
    private static float Step(float scale, float normal) =>
        normal * Math.Clamp(MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(Math.Max(scale / normal, .1f)) - .25f) / 2), .5f, 2);
}
