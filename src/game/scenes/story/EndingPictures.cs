/*
 * Builds the pictures that close the story and links them up. At 7 seconds the homecoming switches
 * on the holder of the other two and starts the blot; the later pictures call back into the
 * handler when the blot has ended, when the logo has come and when the whole is over. AddBlot and
 * AddSleep leave their pictures in the handler's Scene7 and Scene8, which Add reads to say what
 * follows what, so they have to run before that.
 */
using static Ondrel.Scenes.Staging;

namespace Ondrel.Scenes;

/// <summary>The three last pictures, which run by themselves. "FinalCutsceneMusic" is written to their seconds.</summary>
public static class EndingPictures
{
    /// <summary>
    /// The captions are timed by Seconds, and the first two pictures hand over at it.
    /// SecondsWithLogo is how long the last one holds after the logo, from 4 to 8.5.
    /// </summary>
    private const float Seconds = 7,
        SecondsWithLogo = 4.5f;

    /// <summary>A moment that the blot's picture only comes to when it is finished, to stand behind the victory.</summary>
    private const float AtRest = 2 * Seconds;

    private static readonly Color Dawn = Color.Hex("#FFF2C8"),
        Nightfall = Color.Hex("#4A4A9C");

    /// <summary>Gives back the first of them.</summary>
    public static Tableau Add(OndrelPurifiedCutsceneHandler ending)
    {
        var all = ending.Object.NewChild("FinalCutscene");
        // Both holders are switched off before anything goes into them. The homecoming is itself
        // switched on below, but lies under a holder that is still off.
        all.SetActive(false);
        var homecoming = AddHomecoming(all);
        var rest = all.NewChild("Part2");
        rest.SetActive(false);
        AddBlot(rest, ending);
        AddSleep(rest, ending);
        ending.Scene7.Follows(homecoming);
        ending.Scene8.Follows(ending.Scene7);
        homecoming.At(Seconds, () =>
        {
            rest.SetActive(true);
            ending.Scene7.Object.SetActive(true);
        });
        homecoming.Object.SetActive(true);
        ending.FinalCutscene = all;
        ending.Part2SceneObject = rest;
        ending.SceneObjectToTurnOffOnSkipButtonPressed = [homecoming.Object];
        return homecoming;
    }

    /// <summary>The purified leap, beast after beast, and each fades into its sign.</summary>
    private static Tableau AddHomecoming(SceneObject parent)
    {
        var picture = AddCaptioned(parent, "EndingBeasts");
        var view = picture.View;
        view.PutSky("sky-dawn");
        view.PutHeavens(960, 1000, size: 1.92f);
        var reef = view.Spot("Reef", 960, 720);
        foreach (var layer in (ReadOnlySpan<string>)["clouds", "isles-far", "isle-left", "isle-right", "mist"])
            reef.NewSprite("title/" + layer);
        // A second longer than the picture, so the reef is still moving when the next one takes
        // over.
        picture.Arrive(reef.Transform, 0, Seconds + 1, fromAway: new(0, -190));

        picture.Fade(view.PutSign("bosses/condor", 1620, 470, .5f), .4f, 1.4f);
        picture.Fade(view.PutSign("animals/manta", 230, 310, .66f), .8f, 1.4f);
        Leap("animals/fox", from: new(90, 1330), to: new(330, 660), .8f, start: .5f, isMirrored: true);
        Leap("animals/puffer", from: new(1900, 1330), to: new(1720, 740), .66f, start: 1.1f, isMirrored: false);
        Leap("animals/jelly", from: new(1560, 1360), to: new(1440, 790), .76f, start: 1.7f, isMirrored: false);
        Leap("animals/seahorse", from: new(420, 1340), to: new(540, 380), .62f, start: 2.2f, isMirrored: true);
        Leap("bosses/whale", from: new(640, 1620), to: new(1040, 600), .76f, start: 2.7f, isMirrored: true);
        return picture;

        void Leap(string beast, Vector2 from, Vector2 to, float size, float start, bool isMirrored)
        {
            // The course leads the beast's middle, 130 above the point where it is put, and
            // "below" takes the same 130 off again for the body. The comet shares course, times
            // and ease, so the trail stays with the beast.
            const float seconds = 2.6f,
                middle = 130;
            // The change begins .3 seconds before the flight ends: the fox starts at .5, begins to
            // turn into its sign at 2.8 and lands at 3.1. Sign and body cross-fade, so the beast
            // is never missing in between.
            var arrives = start + seconds - .3f;
            var course = new Course(Place(from.X, from.Y - middle), Place(from.X, to.Y + 60), Place(to.X, to.Y - middle));
            picture.Comet(course, start, seconds, Color.White, width: 1.5f * size, Ease.OutCubic);
            picture.Fade(view.PutSign(beast, to.X, to.Y, size, isMirrored), arrives, .5f);
            var body = view.PutFigure(beast, "IdleAfloat", to.X, to.Y, size, isMirrored);
            picture.Fly(body.Transform, course, start, seconds, Ease.OutCubic, below: middle);
            picture.Turn(body.Transform, start, seconds, from: isMirrored ? 50 : -50, to: 0, Ease.OutSine);
            picture.Fade(body, arrives, .7f, from: 1, to: 0);
            picture.Burst(arrives, course.To);
        }
    }

    /// <summary>
    /// The last blot becomes a night sky, and the six are drawn on it, the player's own last. At rest the night
    /// has covered the page, and the six make room for the victory.
    /// </summary>
    private static void AddBlot(SceneObject parent, OndrelPurifiedCutsceneHandler ending)
    {
        var picture = AddCaptioned(parent, "EndingBlot");
        var view = picture.View;
        view.PutSky("page");
        view.Put("title/chart", 960, 470, 2).Color = Color.Hex("#A8743F");
        Engrave(view.PutSign("animals/seahorse", 120, 1040, .66f, isMirrored: true));
        Engrave(view.PutSign("animals/pelican", 1790, 1030, .6f));
        view.Put("story/blot", 960, 470);
        var sky = AddSkyFade(view.Put("story/blot-sky", 960, 470), .5f, 1.4f);
        picture.At(0, sky.Play);
        // No seconds means a cut and not a fade. It comes at 14, well past the 7 at which the
        // picture hands over.
        picture.Fade(view.PutSky("sky-duzuv"), AtRest, 0);

        (string Name, float X, float Y, Vector3 Aside)[] signs =
        [
            ("Ravavi", 420, 640, Place(200, 720)),
            ("Vizuvodad", 720, 460, Place(400, 450)),
            ("Zarove", 1220, 460, Place(1520, 450)),
            ("Duzuv", 1510, 640, Place(1720, 720)),
            ("Vadorezo", 1190, 800, Place(1500, 1010)),
            ("Vevuvu", 820, 820, Place(440, 1030)),
        ];
        var start = 1.2f;
        // False sorts before true and the sort is stable, so the others keep the table's order. If
        // the player is Zarove, the signs start with Ravavi at 1.2, then Vizuvodad 2, Duzuv 2.8,
        // Vadorezo 3.6, Vevuvu 4.4 and Zarove 5.2, who is full at 6, a second before the handover.
        foreach (var (name, x, y, aside) in signs.OrderBy(static sign => sign.Name == PlayerData.Instance.CurrentCharacter.Name))
        {
            var hero = Hero(name);
            var place = view.Spot(name, x, y);
            picture.During(AtRest, 0, way => place.Transform.LocalPosition = Vector3.Lerp(Place(x, y), aside, way));
            // Inside the place 960, 540 is its own middle, so the planet hangs 150 above it, where
            // the burst goes off too.
            picture.Fade(place.Put(hero.PlanetMistSprite!.Name, 960, 390, 1.68f), start, .8f);
            var sign = place.PutSign(hero.AnimationData!.Figure, 960, 540, .62f, isMirrored: x > 960);
            picture.Fade(sign, start, .8f);
            picture.Grow(sign.Transform, start, .8f, fromShare: new(.9f));
            picture.Burst(start, Place(x, y - 150));
            start += .8f;
        }
        picture.At(Seconds, ending.Scene7AnimationEnded);
        ending.Scene7 = picture;
        ending.SkyBackgroundScene7 = sky;

        static void Engrave(CanvasGroup sign)
        {
            sign.Alpha = .5f;
            Engraver(sign.Object)(.8f);
        }
    }

    /// <summary>Another sky that comes over the first once it is played.</summary>
    private static SpriteRendererTweenAnimation AddSkyFade(SpriteRenderer sky, float delay, float seconds)
    {
        // Invisible until Play is called, which sets off the delay and then the fade. The blot's
        // picture plays its sky at 0; the violet one is handed to the handler and not played here.
        sky.SetAlpha(0);
        return sky.Object.Add<SpriteRendererTweenAnimation>(fade =>
        {
            fade.Delay = delay;
            fade.Duration = seconds;
            fade.Ease = Ease.InOutSine;
            fade.EndValue = 1;
            fade.Sprites = [sky];
        });
    }

    /// <summary>The sky turns violet, the goddess sinks into the clouds, and the logo comes.</summary>
    private static void AddSleep(SceneObject parent, OndrelPurifiedCutsceneHandler ending)
    {
        // The picture moves on after it has called its end at 8.5: the sunset runs from there to
        // 14.5.
        const float logoAppears = 4,
            ends = logoAppears + SecondsWithLogo,
            sunsetSeconds = 6;
        var picture = AddCaptioned(parent, "EndingSleep");
        var view = picture.View;
        view.PutSky("sky-evening");
        ending.BackgroundPurpleScene8 = AddSkyFade(view.PutSky("sky-violet"), .4f, 3.4f);
        view.PutHeavens(960, 760, size: 1.35f);
        view.PutSign("bosses/whale", 260, 420, .42f, isMirrored: true).Alpha = .6f;
        view.PutSign("animals/fox", 1730, 350, .56f).Alpha = .6f;
        view.PutGlow(Dawn.WithAlpha(.7f), 960, 700, 620);

        var sun = view.Put("story/sleeper", 960, 630, 1.12f);
        sun.Material = new("SettingSun", "Sprite");
        sun.Material.SetColor("_TweenColor", Color.Hex("#FF9A86"));
        sun.Object.Add<SunFinalCutscene>();
        var evening = sun.Object.Add<LerpTextureTweenAnimation>(static evening =>
        {
            evening.Duration = 4;
            evening.Ease = Ease.InOutSine;
            evening.EndValue = .12f;
        });
        // Set outside the callback, which is static and so can't reach the sun.
        evening.Sprites = [sun];
        // Four seconds from 1 on, so the evening light is done at 5, together with the arrival and
        // the turn.
        picture.At(1, evening.Play);
        picture.Arrive(sun.Transform, 0, 5, fromAway: new(0, -210));
        picture.Turn(sun.Transform, 0, 5, from: 0, to: 16);
        // The sun sets altogether for the credits, whose names can't be read on her face or on bright clouds.
        picture.During(ends, sunsetSeconds, way => sun.Transform.LocalPosition = Place(960, float.Lerp(630, 1200, way)));
        AddClouds("story/clouds-far", y: 870, seconds: 19);
        AddClouds("story/clouds-near", y: 950, seconds: 13);

        var start = 1.6f;
        // Zip pairs heroes and angles in order and stops at the shorter list, so a seventh hero
        // would get no light without a seventh angle.
        foreach (var (hero, degrees) in CharactersList.Instance.Playable.Zip<Character, float>([172, 150, 128, 52, 30, 8]))
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            // An arc of radius 520 around 960, 760. The sine is taken away because y grows
            // downwards: 30 degrees gives about x 1410 and y 500.
            var light = view.Spot("Light", 960 + 520 * cos, 760 - 520 * sin);
            light.Put(hero.PlanetMistSprite!.Name, size: .72f).Object.Add<Shimmering>(static shimmer => shimmer.Seconds = 3);
            light.Put("particles/spark", size: 2.4f);
            picture.Grow(light.Transform, start, .6f, ease: Ease.OutBack);
            start += .3f;
        }
        view.PutWorld(Hero("Vevuvu"), 1700, 720, .24f);
        view.PutHero(Hero("Vevuvu"), 1700, 644, .44f, isMirrored: true);

        // The logo doesn't drift with the view: the credits take it over in this very place.
        var logo = picture.Object.Put("title/logo", 960, 220, 1.05f);
        picture.Fade(logo, logoAppears - .8f, 1.4f);
        picture.At(logoAppears, ending.Scene8OndrelLogoAppeared);
        picture.At(ends, ending.FinalCutsceneEnded);
        ending.Scene8 = picture;
        ending.OndrelLogoFinal = logo.Object;

        void AddClouds(string clouds, float y, float seconds)
        {
            var bank = view.Put(clouds, 960, y);
            bank.Object.Sways(.5f, .03f, seconds);
            picture.During(ends, sunsetSeconds, way => bank.Color = Color.Lerp(Color.White, Nightfall, way));
        }
    }

    private static Tableau AddCaptioned(SceneObject parent, string key)
    {
        var picture = Tableau.Add(parent, key);
        var (_, caption) = AddCaption(Widgets.NewScreen("Caption", Layers.StoryWords, picture.Object), key);
        picture.Fade(caption, .6f, .5f);
        // Gone at 7.2, just after the first two pictures have handed over. The last picture is
        // longer, so its logo stands without these words.
        picture.Fade(caption, Seconds - .2f, .4f, from: 1, to: 0);
        return picture;
    }
}
