/*
 * Puts the reef together from the sky to the water before the fighters, in the order in which the
 * layers are drawn. Still pictures, floating isles and shafts of light go straight onto their
 * layers, while AddSchool and AddManta add the fish that travel across the far one. The ground
 * follows the middle layer so that it covers it, and the bubbles come last, at the parallax of the
 * ground's front shapes.
 */
namespace Ondrel.Scenes;

/// <summary>The first area: isles and fish above a sunlit seabed.</summary>
public static class Reef
{
    /// <summary>The upper ends of the shafts of light, from left to right.</summary>
    private static readonly float[] Shafts = [-2.25f, 2.05f, 4.05f, 6.3f];

    public static Template HighReef { get; } = new(nameof(HighReef), static reef =>
        {
            reef.NewLayer("Sky", 0, Color.Hex("#8A6FD0")).NewSprite("reef/sky").NewParticles("ReefGlints");
            var sun = reef.NewLayer("Sun", .05f, Color.Hex("#FF8FB0"));
            // The sun comes first in the list so that the hills are drawn over it.
            foreach (var picture in (ReadOnlySpan<string>)["sun", "hills-left", "hills-right", "hills-middle"])
                sun.NewSprite("reef/" + picture);

            var far = reef.NewLayer("Far", .15f, Color.Hex("#8C78D8"));
            // Negative speeds send both schools the same way. The smaller one is also the slower,
            // which makes it look farther off.
            AddSchool(far, -2.6f, 3.1f, -.16f, 1);
            AddSchool(far, 7, 1.9f, -.1f, .6f);
            far.NewFloating("reef/isle-far-right", 17);
            far.NewFloating("reef/isle-far-middle", 14);
            far.NewFloating("reef/isle-far-left", 15);
            far.NewFloating("reef/isle-far-small", 11);
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(1.6f, 3.9f, 1), (2.76f, 3.44f, .6f), (.56f, 3.5f, .5f)])
                AddManta(far, x, y, size);
            far.NewSprite("reef/far-mist");

            var middle = reef.NewLayer("Middle", .3f, Color.Hex("#A488DC"));
            middle.NewParticles("ReefFarBubbles");
            middle.NewFloating("reef/isle-tree", 19);
            middle.NewFloating("reef/isle-left", 13);
            middle.NewFloating("reef/isle-right", 16);
            // The index spaces out the shimmer: the shafts take 7, 9, 11 and 13 seconds from left
            // to right, so they do not brighten together.
            foreach (var (index, x) in Shafts.Index())
                middle
                    .NewSprite("reef/shaft", x, 4.8f)
                    .Add<Shimmering>(light =>
                    {
                        light.Seconds = 7 + 2 * index;
                        light.Alpha = new(.25f, 1.15f);
                    });
            middle.NewSprite("reef/mist");

            reef.NewGround("reef", Color.Hex("#B79CD8"), dusk: Color.Hex("#3F92C8"));
            reef.NewLayer("Water", 1.25f).NewParticles("ReefBubbles");
        });

    private static void AddSchool(SceneObject layer, float x, float y, float speed, float size)
    {
        var school = layer.NewSprite("reef/school", x, y);
        school.Transform.LocalScale = new(size);
        school.Add<Passing>(passing => passing.Speed = speed);
    }

    /// <summary>
    /// Two objects share the motion. The outer one travels, and the picture below it sways and
    /// rocks around that moving point, so neither motion has to write over the other's position.
    /// Size sets the speed as well: 1 gives -.17, .6 gives -.15 and .5 gives -.145.
    /// </summary>
    private static void AddManta(SceneObject layer, float x, float y, float size)
    {
        var way = layer.NewChild("Manta");
        way.Transform.LocalPosition = new(x, y, 0);
        way.Add<Passing>(passing => passing.Speed = -.12f - .05f * size);
        var manta = way.NewSprite("reef/manta");
        manta.Transform.LocalScale = new(size);
        manta.Sways(.1f, .08f, seconds: 9);
        manta.Rocks(degrees: 4, seconds: 7);
    }
}
