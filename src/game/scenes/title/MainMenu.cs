using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>The title: the star atlas at night, with Ondrel in its middle.</summary>
public static class MainMenu
{
    private const float RingY = -.88f,
        RingParallax = .4f;

    public static void Build()
    {
        Managers.Add();
        new SceneObject("Camera").Add<Camera>().Object.Add<DriftingView>();

        var title = new SceneObject("Title");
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
        Die(dice, DiceTier.Starter, -4.6f, 1.5f, .8f);
        Die(dice, DiceTier.Safe, -7.7f, -.6f, 1.1f);
        Die(dice, DiceTier.Epic, 4.5f, 1.1f, .9f);
        Die(dice, DiceTier.Hex, 7.8f, -.5f, 1.15f);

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

        var logo = title.NewLayer("Logo", 0);
        logo.NewSprite("title/logo", 0, 3.64f);
        logo.NewSprite("title/flourish", 5.24f, 4.16f);
        logo.NewSprite("title/flourish", -5.24f, 4.16f).Transform.LocalScale = new(-1, 1, 1);
        AddMenu();
        Widgets.AddFocusFrame();
        Curtain.Add();
    }

    /// <summary>Planets on the ring round the goddess. What the player opens takes their place for a while.</summary>
    private static void AddMenu()
    {
        var menu = Screen.Over("Entries", Layers.Menu with { Space = Space.Stage });
        menu.Object.Get<Canvas>()!.Parallax = RingParallax;
        menu.Around(960, 1036, 1400, 48).Text("TitleTagline", TextSizes.Button).Bold().Color = Colors.Ink;
        var (settings, settingsPanel) = SettingsScreen.Add();
        settings.Sky();
        var quit = Questions.AddQuit();
        settings.Object.Add<OptionsCanvas>(options =>
        {
            options.SettingsPanel = settingsPanel;
            options.FadeCanvasGroup = settings.Fade;
        });

        AddEntry("Start", "star", 90, GameController.Instance.NewGame);
        var goOn = AddEntry("ContinueGame", "hourglass", 116, GameController.Instance.ContinueGame).Object;
        goOn.SetActive(false);
        menu.Object.When(GameController.Instance.OnTurnContinueGameButtonOn, () => goOn.SetActive(true));
        menu.Fade.OnFadeInStarted.Add(GameController.Instance.SetupContinueButton);
        AddEntry("Settings", "gear", 141, () => menu.GoTo(settings));
        menu.Back = AddEntry("Quit", "door", 39, () => menu.GoTo(quit));
        menu.OpensWithScene = true;

        Button AddEntry(string text, string planet, float degrees, Action act)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            var isFirst = text == "Start";
            var entry = menu.Content.NewButton(
                text,
                660 * cos,
                RingY * 100 - 226 * sin - 96,
                isFirst ? 280 : 220,
                isFirst ? 64 : 56,
                isPrimary: isFirst
            );
            var picture = entry.Object.NewPicture($"title/planet-{planet}", 0, 96);
            picture.IsPointerTarget = true;
            if (!isFirst)
                picture.Transform.LocalScale = new(.9f);
            entry.Object.Localize();
            entry.OnClick.Add(act);
            return entry;
        }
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
