/*
 * Builds one wide ray and two thin ones under a canvas of their own, each a LightningBuilder that
 * redraws itself while it is active. AddTo prepares the effect once; after that, Aim lays the main
 * ray and hides the feeds, and Feed shows one of them. Aim has to come first, since it switches
 * off all feeds and sets the point where they end.
 */
namespace Ondrel;

/// <summary>A crackling beam, fed by a thinner one from each place of a sentinel.</summary>
public sealed class BeamVFX : Component
{
    /// <summary>
    /// Counted from the activation of a ray; after that its bolt is no longer redrawn by itself.
    /// </summary>
    private const float LongestSeconds = 60;

    private LightningBuilder main = null!;
    private LightningBuilder[] feeds = [];

    public static void AddTo(SceneObject effect, Color color, int order)
    {
        var beams = effect.NewChild("Beams");
        beams.Add<Canvas>(canvas =>
        {
            canvas.SortingLayer = SortingLayer.Stage;
            canvas.Space = Space.Stage;
            canvas.Order = order;
        });
        effect.Add<BeamVFX>(beam =>
        {
            beam.main = AddRay(beams, color, .3f);
            // Two feeds, so the place given to Feed is 0 or 1.
            beam.feeds = [AddRay(beams, color, .1f), AddRay(beams, color, .1f)];
        });
    }

    /// <summary>No feed shows until it is asked for.</summary>
    public void Aim(Vector3 from, Vector3 to)
    {
        Stretch(main, from, to);
        foreach (var feed in feeds)
            feed.Object.SetActive(false);
    }

    public void Feed(int place, Vector3 from)
    {
        feeds[place].Object.SetActive(true);
        // The feed ends where the main ray starts at this moment; it doesn't follow a later Aim.
        Stretch(feeds[place], from, main.StartPoint.Position);
    }

    private static void Stretch(LightningBuilder ray, Vector3 from, Vector3 to)
    {
        ray.StartPoint.Position = from;
        ray.EndPoint.Position = to;
        // Draws the bolt between the new points at once, without waiting for the next strike of
        // the storm.
        ray.TriggerLightning();
    }

    private static LightningBuilder AddRay(SceneObject beams, Color color, float width)
    {
        var ray = beams.NewChild("Ray");
        var line = ray.Add<LineRenderer>(line =>
        {
            line.Width = width;
            line.RimWidth = .06f;
            line.RimColor = Colors.Ink;
            line.Gradient = new() { ColorKeys = [(0, Color.White), (.6f, color)], AlphaKeys = [(0, 1), (1, 1)] };
        });
        return ray.Add<LightningBuilder>(builder =>
        {
            // Corners lie .02 to .1 above and below the line in turns. The random ranges for both
            // ends stay at zero, so the ray meets its points exactly.
            builder.Shape = new()
            {
                OffsetX = new(0, .1f),
                OffsetY = new(.02f, .1f),
                OppositeOnYAxis = true,
            };
            builder.AnimatedLightning = true;
            builder.AnimationDuration = LongestSeconds;
            builder.TimeBetweenLightnings = .08f;
            builder.LineRenderer = line;
            builder.StartPoint = ray.NewChild("Start").Transform;
            builder.EndPoint = ray.NewChild("End").Transform;
        });
    }
}
