/*
 * Builds the title from layers that shift by different amounts, and lays the menu over them. Build
 * works from the sky forward through Layer, Picture, Die and Glint, then calls AddMenu and adds
 * the focus frame and the curtain. The menu's entries sit on the same ellipse as the ring and
 * share its parallax, so ring, spark and entries have to be changed together. Opening the settings
 * or the quit question fades the entries out, and their callbacks fade them in again.
 */
using System.Numerics;
using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>The title: the star atlas at night, with Ondrel in its middle.</summary>
public static class MainMenu
{
    /// <summary>
    /// RingY is in stage units, and AddEntry multiplies it by 100 for the screen's. Both halves of
    /// the ring, the spark and the entries use RingParallax; with different values they would slide
    /// apart.
    /// </summary>
    private const float RingY = -.88f, RingParallax = .4f;

    public static void Build()
    {
        Managers.Add();
        new SceneObject("Camera").Add<Camera>().Object.Add<DriftingView>();

        // The layers share one sorting layer and are given no order within it, so they are created
        // from back to front.
        Layer("Sky", 0, "sky");
        var stars = Layer("Stars", .05f, "stars");
        for (var i = 0; i < 26; i++) Glint(stars);
        var chart = Layer("Chart", .08f);
        Picture(chart, "chart", 0, -.2f).Add<Turning>(turn => turn.DegreesPerSecond = -.6f);
        var signs = Layer("Signs", .12f);
        Picture(signs, "sign-pelican", -7.3f, 2.15f).Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.05f, .12f), 17));
        Picture(signs, "sign-seahorse", 7.35f, 2.3f).Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.04f, .14f), 14));

        Picture(Layer("Clouds", .2f), "clouds").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.9f, .05f), 61));
        Layer("Far isles", .3f, "isles-far");
        var isles = Layer("Isles", .5f);
        Picture(isles, "isle-left").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(0, .07f), 11));
        Picture(isles, "isle-right").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(0, .07f), 13));
        Picture(Layer("Mist", .6f), "mist").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.7f, .04f), 43));

        // The ring is cut in two, with the goddess created between the halves, so that it seems to
        // pass round her.
        Picture(Layer("Ring behind", RingParallax), "ring-back", 0, RingY);
        var sparks = Layer("Spark", RingParallax);
        sparks.Transform.LocalPosition = new(0, RingY, 0);
        var spark = Picture(sparks, "glint");
        spark.Transform.LocalScale = new(2.4f);
        // The radii are those of the entries in AddEntry, 660 and 226, at a hundredth of the size,
        // so the spark runs through the planets.
        spark.Add<EllipticOrbitUI>(orbit => (orbit.RadiusMajor, orbit.RadiusMinor, orbit.Frequency) = (6.6f, 2.26f, .35f));
        var goddess = Layer("Goddess", .4f);
        goddess.Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(0, .06f), 9));
        Picture(goddess, "sun-glow", -.6f, -.1f);
        Picture(goddess, "moon-glow", 1.5f, -.1f);
        Picture(goddess, "rays", 0, -.1f).Add<Rocking>(rock => (rock.Degrees, rock.Seconds) = (4, 12));
        Picture(goddess, "face", 0, -.1f);

        Picture(Layer("Ring before", RingParallax), "ring-front", 0, RingY);

        var dice = Layer("Dice", .7f);
        Die(dice, DiceTier.Starter, -4.6f, 1.5f, .8f);
        Die(dice, DiceTier.Safe, -7.7f, -.6f, 1.1f);
        Die(dice, DiceTier.Epic, 4.5f, 1.1f, .9f);
        Die(dice, DiceTier.Hex, 7.8f, -.5f, 1.15f);

        var corals = Layer("Corals", 1.25f);
        Picture(corals, "corals-left").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.04f, 0), 7));
        Picture(corals, "corals-right").Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.04f, 0), 8));

        var lights = Layer("Lights", .9f);
        for (var i = 0; i < 22; i++) Picture(lights, "mote").Add<DriftingLight>();

        var logo = Layer("Logo", 0);
        Picture(logo, "logo", 0, 3.64f);
        Picture(logo, "flourish", 5.24f, 4.16f);
        // The negative width mirrors the flourish, so one picture serves both sides of the logo.
        Picture(logo, "flourish", -5.24f, 4.16f).Transform.LocalScale = new(-1, 1, 1);
        AddMenu();
        Widgets.AddFocusFrame();
        Curtain.Add();
    }

    /// <summary>Planets on the ring round the goddess. What the player opens takes their place for a while.</summary>
    private static void AddMenu()
    {
        var screen = Widgets.NewScreen("Menu");
        var line = screen.NewLabel("TitleTagline", 0, -496, 1400, 48, 28);
        (line.Style, line.Color) = (FontStyle.Bold, Colors.Ink);
        line.Object.Localize();

        // The entries have a screen of their own, so that they can move with the ring and fade as
        // a group while the tagline stays where it is.
        var entries = Widgets.NewScreen("Entries");
        entries.Get<Canvas>()!.Space = Space.Stage;
        entries.Get<Canvas>()!.Parallax = RingParallax;
        var menu = entries.MakeFading(comesWithScene: true);
        // The callback brings the entries back; without it the player would be left with no menu
        // after the settings.
        var (settings, settingsFade) = screen.AddSettings(() => menu.Fade(true));
        var quit = screen.AddQuestion("QuitQuestion", "Quit", screen.World.AskToClose, () => menu.Fade(true));
        var options = screen.Add<OptionsCanvas>(options => (options.SettingsPanel, options.FadeCanvasGroup) = (settings, settingsFade));

        AddEntry("Start", "star", 90, () => Curtain.Instance.GoTo("BattleScene"));
        AddEntry("Settings", "gear", 141, () =>
        {
            // The entries make room first, as the panel takes their place.
            menu.Fade(false);
            options.OnOptionsButtonPressed();
        });
        AddEntry("Quit", "door", 39, () =>
        {
            menu.Fade(false);
            quit.Fade(true);
        }).Object.Add<EscButtonListener>();

        // Places a button by its angle on the ring, where 90 degrees is the nearest point, at the
        // bottom. Only the text "Start" gives the larger, primary look, so a new name for that
        // entry must be changed in the test too.
        Button AddEntry(string text, string planet, float degrees, Action act)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            var isFirst = text == "Start";
            // The label hangs 96 below its planet, which is what the last term takes off. At 90
            // degrees the button is at (0, -410) and its planet at -314, which is the ring's -88
            // less 226. At 39 degrees it is at about (513, -326), and 141 mirrors that to the
            // left.
            var entry = entries.NewButton(text, 660 * cos, RingY * 100 - 226 * sin - 96, isFirst ? 280 : 220, isFirst ? 64 : 56, isPrimary: isFirst);
            var picture = entry.Object.NewPicture($"title/planet-{planet}", 0, 96);
            // The planet lies outside the button's own height, so it has to catch the pointer
            // itself.
            picture.IsPointerTarget = true;
            if (!isFirst) picture.Transform.LocalScale = new(.9f);
            entry.Object.Localize();
            entry.OnClick.Add(act);
            return entry;
        }
    }

    /// <summary>
    /// Without a picture the layer starts empty, for callers that put several things on it.
    /// </summary>
    private static SceneObject Layer(string name, float parallax, string? picture = null)
    {
        var layer = new SceneObject(name);
        layer.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Space, canvas.Parallax) = (SortingLayer.Background, Space.Stage, parallax));
        if (picture is not null) Picture(layer, picture);
        return layer;
    }

    /// <summary>
    /// The name serves twice, for the child object and for the picture looked up under "title/".
    /// The position is relative to the layer.
    /// </summary>
    private static SceneObject Picture(SceneObject layer, string name, float x = 0, float y = 0)
    {
        var picture = layer.NewChild(name);
        picture.Transform.LocalPosition = new(x, y, 0);
        picture.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find($"title/{name}"));
        return picture;
    }

    /// <summary>
    /// The larger the die, the slower it sways: size .8 gives 10.4 seconds and 1.15 gives 11.45. As
    /// the four sizes differ, the dice don't move in step.
    /// </summary>
    private static void Die(SceneObject layer, string tier, float x, float y, float size) =>
        TurningDie.Add(layer, tier, new(x, y), size).Object.Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.12f, .1f), 8 + 3 * size));

    private static void Glint(SceneObject stars)
    {
        // The place and size are drawn anew for each glint, from the world's random source for
        // looks.
        var luck = stars.World.Random.Looks;
        var glint = Picture(stars, "glint", luck.Float(-9.4f, 9.4f), luck.Float(-.5f, 5.2f));
        // One number for all three axes keeps the glint's proportions.
        glint.Transform.LocalScale = new Vector3(luck.Float(.4f, 1.1f));
        glint.Add<Twinkling>();
    }
}
