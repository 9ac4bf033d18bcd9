/*
 * Builds the scenery of three areas as templates, each with a delegate that fills the scene object
 * it is handed. Layers are drawn in the order they are added, so every delegate starts with the
 * sky and works towards the viewer, with a parallax of 0, .05, .15 and .3 up to the middle layer.
 * GroundZero keeps the transforms of what it places and hands them to its scenario component,
 * while OndrelsHeart passes its walls to HeartStages. Moving a call therefore changes what covers
 * what, and in the Heart also which layer is taken for the walls.
 */
namespace Ondrel.Scenes;

/// <summary>The areas behind the reef.</summary>
public static class DistantAreas
{
    /// <summary>Left of the picture.</summary>
    private const float RuinsEnter = -15;

    private static readonly Color RuinsDusk = Color.Hex("#9A86D8"),
        ZeroDusk = Color.Hex("#B088D0"),
        HeartDusk = Color.Hex("#A890D8");

    /// <summary>Where the stacks of stones stand on the picture, from the left.</summary>
    private static readonly float[] Stacks = [243, 1685, 1338, 600, -25, 1945];

    /// <summary>Temples that fall for ever without ever reaching the ground.</summary>
    public static Template VarudedeveRuins { get; } = new(nameof(VarudedeveRuins), static ruins =>
        {
            // NewSprite returns the sprite and not the layer, so the glints hang below the sky
            // picture. NewParticles returns nothing and has to end the chain.
            ruins.NewLayer("Sky", 0, RuinsDusk).NewSprite("ruins/sky").NewParticles("ReefGlints");
            ruins.NewLayer("Moon", .05f, Color.Hex("#FF9CB8")).NewSprite("ruins/light");
            var far = ruins.NewLayer("Far", .15f, RuinsDusk);
            far.NewFloating("ruins/aqueduct-left", 13);
            far.NewFloating("ruins/aqueduct-right", 15);
            far.NewFloating("ruins/temple-left", 17);
            far.NewFloating("ruins/temple-right", 19);
            far.NewParticles("RuinsBlocks");
            far.NewSprite("ruins/far-mist");
            var middle = ruins.NewLayer("Middle", .3f, RuinsDusk);
            middle.NewSprite("ruins/arch");
            middle.NewFloating("ruins/terrace-left", 17);
            middle.NewFloating("ruins/terrace-right", 15);
            // The place also sets the pace, so that the shafts do not shimmer in step: x = -1.6
            // gives 7.4 seconds, .4 gives 9.4 and 2.2 gives 11.2.
            foreach (var x in (ReadOnlySpan<float>)[-1.6f, .4f, 2.2f])
                middle.NewSprite("ruins/shaft", x, 4.8f).Add<Shimmering>(light => light.Seconds = 9 + x);
            middle.NewSprite("ruins/mist");
            ruins.NewGround("ruins", RuinsDusk, dusk: Color.Hex("#3F97AE"));
            ruins.Add<VarudedeveRuinsEnvironmentVFX>();
        });

    /// <summary>Where Ondrel's light struck, stones balance on one another and circle in the air.</summary>
    public static Template GroundZero { get; } = new(nameof(GroundZero), static zero =>
        {
            zero.NewLayer("Sky", 0, ZeroDusk).NewSprite("zero/sky").NewParticles("ReefGlints");
            zero.NewLayer("Strike", .05f, Color.Hex("#FF9CC0"))
                .NewSprite("zero/light")
                .Add<Shimmering>(light =>
                {
                    light.Seconds = 3;
                    light.Alpha = new(.8f, 1);
                });
            var far = zero.NewLayer("Far", .15f, ZeroDusk);
            far.NewFloating("zero/ring-far", 9);
            far.NewFloating("zero/ring", 11);
            var peaks = far.NewSprite("zero/peaks").Transform;
            far.NewParticles("ZeroStones");
            // Both start out of sight at x = -15, as the picture reaches about 9.6 to either side.
            // They share one movement animation below, unlike the nearer ruins, which get one for
            // each kind.
            Transform[] distant = [AddRuin(far, 1, RuinsEnter, 3.9f, size: .8f), AddRuin(far, 3, RuinsEnter, 1.8f, size: 1)];
            var farMist = far.NewSprite("zero/far-mist").Transform;
            var middle = zero.NewLayer("Middle", .3f, ZeroDusk);
            // Turns pixels from the left edge into units from the middle, at 100 pixels a unit:
            // 243 becomes -7.17 and -25 becomes -9.85. The index picks the picture, so 243 belongs
            // to stack1 and -25 to stack5; sorting the places would put the stones on the wrong
            // spots.
            Transform[] stacks = [.. Stacks.Select((x, i) => middle.NewSprite($"zero/stack{i + 1}", (x - 960) / 100, -.6f).Transform)];
            Transform[] rocks = [AddRuin(middle, 1, -5.2f, 3.1f, size: 1.5f), AddRuin(middle, 2, 6.1f, 3.5f, size: 1.8f)];
            // The front parts of the rings come after the stacks and rocks, to be drawn over them.
            // Their 9 and 11 seconds repeat those of the rings in the far layer; change them in
            // pairs, or the parts sway at different paces.
            middle.NewFloating("zero/ring-far-front", 9);
            middle.NewFloating("zero/ring-front", 11);
            middle.NewSprite("zero/mist");
            zero.NewGround("zero", ZeroDusk, dusk: Color.Hex("#9A5684"));
            var back = zero.NewLayer("Ruins", .6f, ZeroDusk);
            var front = zero.NewLayer("Large ruins", 1.25f, ZeroDusk).NewChild("Way");
            // The child is moved and not the layer, so the layer's own transform stays untouched.
            // Ruins are put at 0, 0 below it and start where it stands.
            front.Transform.LocalPosition = new(RuinsEnter, 3.6f, 0);
            int[] kinds = [1, 2, 3];
            zero.Add<GroundZeroScenarioInitializer>(scenario =>
            {
                scenario.Rocks = rocks;
                scenario.Backgrounds = [peaks, farMist];
                scenario.ObjectsToBalance = stacks;
                scenario.FixedRuinMovementAnimations = [new(distant, new(.2f, .3f))];
                // The spread runs the Select once, here, so each kind gets a single ruin. Kinds 1,
                // 2 and 3 stand at heights 2.9, 3.4 and 3.9 with sizes 1.8, 2.2 and 2.6.
                scenario.RuinBackMovementAnimations =
                [
                    .. kinds.Select(kind => new RuinMovementAnimation(
                        [AddRuin(back, kind, RuinsEnter, 2.4f + kind * .5f, size: 1.4f + .4f * kind)],
                        new(.35f, .65f)
                    )),
                ];
                scenario.RuinFrontParent = front.Transform;
                scenario.RuinFrontMovementAnimations =
                [
                    .. kinds.Select(kind => new RuinMovementAnimation([AddRuin(front, kind, 0, 0, size: 4)], new(.5f, .9f))),
                ];
            });
        });

    /// <summary>The heart beats.</summary>
    public static Template OndrelsHeart { get; } = new(nameof(OndrelsHeart), static heart =>
        {
            heart.NewLayer("Sky", 0, HeartDusk).NewSprite("heart/sky");
            heart.NewLayer("Window", .05f, Color.Hex("#FFA0D0")).NewSprite("heart/light").Add<Pulsing>(pulse => pulse.Growth = .035f);
            heart.NewLayer("Far", .15f, HeartDusk).NewSprite("heart/far").Add<Pulsing>(pulse => pulse.Growth = .012f);
            heart.NewLayer("Middle", .3f, HeartDusk).NewSprite("heart/middle").Add<Pulsing>(pulse => pulse.Growth = .008f);
            // The last child at this moment is the middle layer, since the argument is read before
            // Add puts in layers of its own. A layer added between these two lines would be taken
            // for the walls instead.
            HeartStages.Add(heart, cave: heart.Children[^1]);
            heart.NewGround("heart", HeartDusk, dusk: Color.Hex("#7448A8"));
        });

    /// <summary>
    /// The kind decides picture, speed and direction: 1 turns at -3 degrees a second, 2 at 1 and 3
    /// at 5.
    /// </summary>
    private static Transform AddRuin(SceneObject layer, int which, float x, float y, float size) =>
        layer.NewWheel($"zero/stone{which}", x, y, size, degreesPerSecond: 4 * which - 7).Transform;
}
