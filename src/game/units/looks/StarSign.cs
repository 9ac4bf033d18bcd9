using System.Collections;

namespace Ondrel;

/// <summary>A figure as it stands in the sky: its outline in thin gold, and three stars that light up one after another.</summary>
public sealed class StarSign : Component
{
    private const float Strength = .65f,
        StarScale = 1.3f,
        SecondsToShine = 2.2f;

    /// <summary>How much later than the one before it each star lights up, as a part of the whole time.</summary>
    private const float StarDelay = .06f;

    /// <summary>Where the stars are: 0 is the sign's lower left corner, 1 the upper right one.</summary>
    private static readonly Vector2[] Places = [new(.28f, .66f), new(.52f, .42f), new(.74f, .6f)];

    private static readonly Curve Light = new(new(0, 0, 0, 0), new(.12f, 1, 0, 0), new(.6f, 1, 0, 0), new(1, 0, 0, 0));

    private SpriteRenderer outline = null!;
    private SpriteRenderer[] stars = [];

    public static StarSign AddTo(SceneObject figure)
    {
        var thing = figure.NewChild("Sign");
        var sign = thing.Add<StarSign>();
        sign.outline = thing.Add<SpriteRenderer>(static outline => outline.Order = -3);
        sign.stars =
        [
            .. Places.Select(_ =>
                thing
                    .NewChild("Star")
                    .Add<SpriteRenderer>(static star =>
                    {
                        star.Sprite = Gallery.Shared.Find("particles/star");
                        star.Order = -3;
                    })
            ),
        ];
        return sign;
    }

    /// <summary>Lights up for a while. Whoever waits for it goes on once it is unseen.</summary>
    public Routine Shine(Sprite picture)
    {
        outline.Sprite = picture;
        var area = outline.Area!.Value;
        foreach (var (star, place) in stars.Zip(Places))
            star.Transform.LocalPosition = new(area.Position + area.Size * place, 0);
        Object.SetActive(true);
        return Run(Shining());
    }

    private IEnumerator Shining()
    {
        yield return RoutineUtility.CurveRoutine(SecondsToShine, Light, (time, light) =>
        {
            outline.SetAlpha(Strength * light);
            foreach (var (index, star) in stars.Index())
            {
                star.SetAlpha(light);
                star.Transform.LocalScale = new(StarScale * Math.Clamp((time - index * StarDelay) / StarDelay, 0, 1));
            }
        });
        Object.SetActive(false);
    }
}
