using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>The title: the star atlas at night, with Ondrel in its middle.</summary>
public static class MainMenu
{
    public const float RingY = -.88f,
        RingParallax = .4f;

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
        signs
            .NewSprite("title/sign-pelican", -7.3f, 2.15f)
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.05f, .12f);
                sway.Seconds = 17;
            });
        signs
            .NewSprite("title/sign-seahorse", 7.35f, 2.3f)
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.04f, .14f);
                sway.Seconds = 14;
            });

        title
            .NewLayer("Clouds", .2f)
            .NewSprite("title/clouds")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.9f, .05f);
                sway.Seconds = 61;
            });
        title.NewLayer("Far isles", .3f).NewSprite("title/isles-far");
        var isles = title.NewLayer("Isles", .5f);
        isles
            .NewSprite("title/isle-left")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(0, .07f);
                sway.Seconds = 11;
            });
        isles
            .NewSprite("title/isle-right")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(0, .07f);
                sway.Seconds = 13;
            });
        title
            .NewLayer("Mist", .6f)
            .NewSprite("title/mist")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.7f, .04f);
                sway.Seconds = 43;
            });

        title.NewLayer("Ring behind", RingParallax).NewSprite("title/ring-back", 0, RingY);
        var sparks = title.NewLayer("Spark", RingParallax);
        sparks.Transform.LocalPosition = new(0, RingY, 0);
        var spark = sparks.NewSprite("title/glint");
        spark.Transform.LocalScale = new(2.4f);
        spark.Add<EllipticOrbitUI>(orbit =>
        {
            orbit.RadiusMajor = 6.6f;
            orbit.RadiusMinor = 2.26f;
            orbit.Frequency = .35f;
        });
        var goddess = title.NewLayer("Goddess", .4f);
        goddess.Add<Swaying>(sway =>
        {
            sway.Reach = new(0, .06f);
            sway.Seconds = 9;
        });
        goddess.NewSprite("title/sun-glow", -.6f, -.1f);
        goddess.NewSprite("title/moon-glow", 1.5f, -.1f);
        goddess
            .NewSprite("title/rays", 0, -.1f)
            .Add<Rocking>(rock =>
            {
                rock.Degrees = 4;
                rock.Seconds = 12;
            });
        goddess.NewSprite("title/face", 0, -.1f);

        title.NewLayer("Ring before", RingParallax).NewSprite("title/ring-front", 0, RingY);

        var dice = title.NewLayer("Dice", .7f);
        Die(dice, DiceTier.Starter, -3.4f, 2.3f, .8f);
        Die(dice, DiceTier.Safe, -8.55f, .25f, 1);
        Die(dice, DiceTier.Epic, 3.3f, 2.15f, .9f);
        Die(dice, DiceTier.Hex, 8.6f, .3f, 1.05f);

        var corals = title.NewLayer("Corals", 1.25f);
        corals
            .NewSprite("title/corals-left")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.04f, 0);
                sway.Seconds = 7;
            });
        corals
            .NewSprite("title/corals-right")
            .Add<Swaying>(sway =>
            {
                sway.Reach = new(.04f, 0);
                sway.Seconds = 8;
            });

        title.NewLayer("Lights", .9f).NewParticles("TitleLights");

        TitleMenu.Add();
        DeveloperTools.AddToTitle();
        Widgets.AddFocusFrame();
        MouseInputBlockerCanvas.Add();
        Curtain.Add();
    }

    private static void Die(SceneObject layer, string tier, float x, float y, float size) =>
        TurningDie
            .Add(layer, tier, new(x, y), size)
            .Object.Add<Swaying>(sway =>
            {
                sway.Reach = new(.12f, .1f);
                sway.Seconds = 8 + 3 * size;
            });
}
