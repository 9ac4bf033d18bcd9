/*
 * Builds the telescope's picture in layers and moves it. Add makes the parts once; for each new
 * offer Dress chooses the colours and pictures for stars or black holes, and Turn then drives
 * nebula, wheels and constellations from one shared time between 0 and 1. The constellations
 * belong to the caller, who passes the same ones to both.
 */
namespace Ondrel;

/// <summary>What is seen through the telescope behind the blessings: a nebula in a brass ring, turned by cogwheels.</summary>
public sealed class TelescopeLens : Component
{
    public const float Radius = 368,
        RingWidth = 44;

    private const int PicturesOfSky = 4;

    private const float StartAngle = 185,
        EndAngle = 360,
        FaintAlpha = .15f;

    private static readonly Color TwistedNebulaColorBlackHole = Color.Hex("#A070F0"),
        ReticleColorBlackHole = Color.Hex("#D3B2FF");

    /// <summary>
    /// A wheel's angle is the nebula's times its ratio, and a negative ratio turns it the other
    /// way. Ratios must be whole numbers: at the end, 360 times 2 is 720, an upright wheel, while
    /// 1.5 would leave it at 540, upside down.
    /// </summary>
    private readonly List<(Transform Wheel, float Ratio)> wheels = [];
    private readonly List<Image> medals = [];
    private Image sky = null!,
        twistedNebulaImage = null!,
        telescopeReticula = null!;
    private Routine? turning;

    /// <summary>Pictures that are added here lie between the nebula and the ring.</summary>
    public SceneObject Glass { get; private set; } = null!;

    public static TelescopeLens Add(SceneObject middle)
    {
        var lens = middle.Add<TelescopeLens>();
        lens.AddWheel(-400, -260, scale: 1, ratio: -1);
        // After whole turns, the light falls on them from where it always does.
        lens.AddWheel(-556, -146, scale: .55f, ratio: 2);
        lens.AddWheel(332, -272, scale: .5f, ratio: -2);
        // What is made later is painted above, so moving a line here changes what covers what.
        lens.sky = middle.NewPicture("lens/stars");
        lens.twistedNebulaImage = middle.NewPicture("lens/nebula");
        lens.telescopeReticula = middle.NewPicture("lens/reticle");
        lens.Glass = middle.NewChild("Glass");
        middle.NewPicture("lens/ring");
        foreach (var degrees in (ReadOnlySpan<float>)[30, 150, 270])
        {
            // Half the ring's width beyond its inner radius, 368 + 22 = 390, sets the medals in
            // the middle of the brass.
            var place = Towards(degrees) * (Radius + RingWidth / 2);
            lens.medals.Add(middle.NewPicture("lens/medal:star", place.X, place.Y));
        }
        return lens;
    }

    /// <summary>Against the clock from the right.</summary>
    public static Vector2 Towards(float degrees) =>
        new(MathF.Cos(float.DegreesToRadians(degrees)), MathF.Sin(float.DegreesToRadians(degrees)));

    /// <summary>Each of the constellations gets another picture.</summary>
    public void Dress(bool isBlackHole, IReadOnlyList<Image> constellations)
    {
        var gallery = Gallery.Shared;
        sky.Sprite = gallery.Find(isBlackHole ? "lens/black-holes" : "lens/stars");
        twistedNebulaImage.Color = isBlackHole ? TwistedNebulaColorBlackHole : Color.White;
        telescopeReticula.Color = isBlackHole ? ReticleColorBlackHole : Colors.GoldLight;
        foreach (var medal in medals)
            medal.Sprite = gallery.Find(isBlackHole ? "lens/medal:hole" : "lens/medal:star");
        List<int> numbers = [.. Enumerable.Range(1, PicturesOfSky)];
        var kind = isBlackHole ? "black-hole" : "constellation";
        foreach (var constellation in constellations)
        {
            // A drawn number leaves the list, so no two constellations share a picture. Four
            // numbers serve at most four constellations, just what the panel's two layouts hold
            // together.
            var number = numbers.Pop(World.Random.Looks.Int(0, numbers.Count));
            constellation.Sprite = gallery.Find($"lens/{kind}{number}");
        }
    }

    /// <summary>The nebula turns into place while the constellations pale; within no seconds it is there at once.</summary>
    public void Turn(IReadOnlyList<Image> constellations, float seconds)
    {
        // An earlier turn still running would write the same angles and alphas as the new one.
        turning?.Stop();
        Show(seconds > 0 ? 0 : 1);
        if (seconds > 0)
            turning = Run(RoutineUtility.CurveRoutine(seconds, (time, _) => Show(time)));

        void Show(float time)
        {
            // Halfway through, the eased share is .75 and the angle 185 + 175 * .75, about 316
            // degrees, while the constellations have paled only by the square, .25, to an alpha of
            // about .79.
            var angle = float.Lerp(StartAngle, EndAngle, Ease.OutQuad.Apply(time));
            twistedNebulaImage.Transform.LocalAngles = new(0, 0, angle);
            foreach (var (wheel, ratio) in wheels)
                wheel.LocalAngles = new(0, 0, angle * ratio);
            foreach (var constellation in constellations)
                constellation.SetAlpha(float.Lerp(1, FaintAlpha, time * time));
        }
    }

    private void AddWheel(float x, float y, float scale, float ratio)
    {
        var wheel = Object.NewPicture("lens/wheel", x, y).Transform;
        wheel.LocalScale = new(scale);
        wheels.Add((wheel, ratio));
    }
}
