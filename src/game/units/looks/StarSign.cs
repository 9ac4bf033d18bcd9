using System.Collections;

namespace Ondrel;

/// <summary>
/// As a freed animal runs off, its outline lights up in the sky in thin gold, and three stars one after another.
/// </summary>
public sealed class StarSign : Component
{
    private const float StarScale = 1.3f,
        SecondsToShine = 2.2f;

    /// <summary>The sky begins above the isles, and ends below the bar with the player's things.</summary>
    private const float LowestSky = 1.9f,
        HighestSky = 4.1f;

    /// <summary>Any wider, it would lie over a neighbour's.</summary>
    private const float Widest = 2.6f;

    /// <summary>Of the animal's own size. Where a tall one leaves no more room than the smallest, the sky stays as it is.</summary>
    private const float LargestScale = .85f,
        SmallestScale = .5f;

    /// <summary>How much later than the one before it each star lights up, as a part of the whole time.</summary>
    private const float StarDelay = .06f;

    /// <summary>Where the stars are: 0 is the sign's lower left corner, 1 the upper right one.</summary>
    private static readonly Vector2[] Places = [new(.28f, .66f), new(.52f, .42f), new(.66f, .58f)];

    /// <summary>It goes out quickly: half faded, its dark blue would be a grey patch before the sun.</summary>
    private static readonly Curve Light = new(new(0, 0, 0, 0), new(.12f, 1, 0, 0), new(.84f, 1, 0, 0), new(1, 0, 0, 0));

    private SpriteRenderer outline = null!;
    private SpriteRenderer[] stars = [];

    private static Template Template { get; } = new(nameof(StarSign), static thing =>
        {
            var sign = thing.Add<StarSign>();
            sign.outline = thing.Add<SpriteRenderer>(static outline => outline.Order = -3);
            sign.stars = [.. Places.Select(_ => AddStar(thing))];
        });

    /// <summary>Above whoever is freed, looking the same way.</summary>
    /// <param name="top">Where the animal ends and the sky begins.</param>
    public static void Shine(UnitSkeleton body, float top)
    {
        var figure = body.Figure;
        if (!VFXHandler.AreEffectsOn || Gallery.Shared.TryFind(figure.FigureName + "/sign") is not { } picture)
            return;
        var size = figure.Transform.WorldScale;
        var (width, height) = (picture.Size.X * Math.Abs(size.X), picture.Size.Y * size.Y);
        var feet = Math.Max(top, LowestSky);
        var scale = Math.Min(LargestScale, Math.Min(Widest / width, (HighestSky - feet) / height) / UnitTemplates.PixelSize);
        if (scale < SmallestScale)
            return;
        var place = body.Transform.Position with { Y = feet };
        var sign = VFXHandler.Instance.GetVFX(Template, place, SecondsToShine).Get<StarSign>()!;
        sign.Transform.LocalScale = size * scale;
        sign.Run(sign.Shining(picture));
    }

    private IEnumerator Shining(Sprite picture)
    {
        outline.Sprite = picture;
        var area = outline.Area!.Value;
        foreach (var (star, place) in stars.Zip(Places))
            star.Transform.LocalPosition = new(area.Position + area.Size * place, 0);
        return RoutineUtility.CurveRoutine(SecondsToShine, Light, (time, light) =>
        {
            outline.SetAlpha(light);
            foreach (var (index, star) in stars.Index())
            {
                star.SetAlpha(light);
                star.Transform.LocalScale = new(StarScale * Math.Clamp((time - index * StarDelay) / StarDelay, 0, 1));
            }
        });
    }

    private static SpriteRenderer AddStar(SceneObject sign) =>
        sign.NewChild("Star")
            .Add<SpriteRenderer>(static star =>
            {
                star.Sprite = Gallery.Shared.Find("particles/star");
                star.Order = -3;
            });
}
