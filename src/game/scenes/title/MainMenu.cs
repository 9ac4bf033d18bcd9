/*
 * Builds the title scene in one call: managers and camera first, then the scenery as layers under
 * a single top object, then the menu and the overlays. Each layer has a parallax factor, from 0
 * for the sky to 1.25 for the corals, and pictures that sway in the same layer have different
 * periods, so that they drift out of step. The ring is two pictures, made before and after the
 * goddess. TitleMenu sets its planets on this same ring and finds the scenery again by
 * SceneryName.
 */
using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>The title: the star atlas at night, with Ondrel in its middle.</summary>
public static class MainMenu
{
    /// <summary>
    /// RingY is in the scenery's units; the menu multiplies it by 100, so -.88 becomes -88 there.
    /// The menu's canvas takes RingParallax too, or the planets would slide off the ring as the
    /// view drifts.
    /// </summary>
    public const float RingY = -.88f,
        RingParallax = .4f;

    /// <summary>
    /// TitleMenu looks for this name among the scene's top objects, so the scenery must stay one of
    /// them.
    /// </summary>
    public const string SceneryName = "Title";

    public static void Build()
    {
        Managers.Add();
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Object.Add<DriftingView>();
        AssetsReference.Instance.MainCameraReference.Set(camera);

        var title = new SceneObject(SceneryName);
        title.NewLayer("Sky", 0).NewSprite("title/sky");
        title.NewLayer("Stars", .05f).NewSprite("title/stars").NewParticles("TitleGlints");
        var chart = title.NewLayer("Chart", .08f);
        chart.NewSprite("title/chart", 0, -.2f).Add<Turning>(turn => turn.DegreesPerSecond = -.6f);
        var signs = title.NewLayer("Signs", .12f);
        signs.NewSprite("title/sign-pelican", -7.3f, 2.15f).Sways(.05f, .12f, seconds: 17);
        signs.NewSprite("title/sign-seahorse", 7.35f, 2.3f).Sways(.04f, .14f, seconds: 14);

        title.NewLayer("Clouds", .2f).NewSprite("title/clouds").Sways(.9f, .05f, seconds: 61);
        title.NewLayer("Far isles", .3f).NewSprite("title/isles-far");
        var isles = title.NewLayer("Isles", .5f);
        isles.NewSprite("title/isle-left").Sways(0, .07f, seconds: 11);
        isles.NewSprite("title/isle-right").Sways(0, .07f, seconds: 13);
        title.NewLayer("Mist", .6f).NewSprite("title/mist").Sways(.7f, .04f, seconds: 43);

        title.NewLayer("Ring behind", RingParallax).NewSprite("title/ring-back", 0, RingY);
        var sparks = title.NewLayer("Spark", RingParallax);
        sparks.Transform.LocalPosition = new(0, RingY, 0);
        var spark = sparks.NewSprite("title/glint");
        spark.Transform.LocalScale = new(2.4f);
        // The radii are the menu's ring in these units: 660 / 100 and 226 / 100. The orbit is
        // given no centre, so the layer itself is lowered to RingY.
        spark.Add<EllipticOrbitUI>(orbit =>
        {
            orbit.RadiusMajor = 6.6f;
            orbit.RadiusMinor = 2.26f;
            orbit.Frequency = .35f;
        });
        var goddess = title.NewLayer("Goddess", .4f);
        goddess.Sways(0, .06f, seconds: 9);
        goddess.NewSprite("title/sun-glow", -.6f, -.1f);
        goddess.NewSprite("title/moon-glow", 1.5f, -.1f);
        goddess.NewSprite("title/rays", 0, -.1f).Rocks(degrees: 4, seconds: 12);
        goddess.NewSprite("title/face", 0, -.1f);

        title.NewLayer("Ring before", RingParallax).NewSprite("title/ring-front", 0, RingY);

        var dice = title.NewLayer("Dice", .7f);
        Die(dice, DiceTier.Starter, -3.4f, 2.3f, .8f);
        Die(dice, DiceTier.Safe, -8.55f, .25f, 1);
        Die(dice, DiceTier.Epic, 3.3f, 2.15f, .9f);
        Die(dice, DiceTier.Hex, 8.6f, .3f, 1.05f);

        var corals = title.NewLayer("Corals", 1.25f);
        corals.NewSprite("title/corals-left").Sways(.04f, 0, seconds: 7);
        corals.NewSprite("title/corals-right").Sways(.04f, 0, seconds: 8);

        title.NewLayer("Lights", .9f).NewParticles("TitleLights");

        TitleMenu.Add();
        DeveloperTools.AddToTitle();
        Widgets.AddFocusFrame();
        MouseInputBlockerCanvas.Add();
        Curtain.Add();
    }

    /// <summary>
    /// A bigger die sways more slowly: size .8 takes 10.4 seconds, 1.05 takes 11.15.
    /// </summary>
    private static void Die(SceneObject layer, string tier, float x, float y, float size) =>
        TurningDie.Add(layer, tier, new(x, y), size).Object.Sways(.12f, .1f, seconds: 8 + 3 * size);
}
