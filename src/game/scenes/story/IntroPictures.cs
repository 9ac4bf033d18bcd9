/*
 * Builds four tableaux and returns them in the order of the story; nothing here starts them or
 * leads from one to the next. Each method puts the scenery in place and writes down steps, timed
 * in seconds on that picture's own clock. What happens several times over, such as a beast rising
 * or falling or a die being thrown, is a local function that works out one course and shares it
 * between the trail and what flies along it, so that they stay together.
 */
using static Ondrel.Scenes.Staging;

namespace Ondrel.Scenes;

/// <summary>How the sky was made and lost, in four pictures.</summary>
public static class IntroPictures
{
    private static readonly Color Starlight = Color.Hex("#7FB4FF"),
        Ember = Color.Hex("#FF9A86"),
        Halo = Color.Hex("#FFF2C8"),
        InkBed = Color.Hex("#5B176E"),
        Ink = Color.Hex("#C42DB4");

    public static Tableau[] Add(SceneObject parent) => [AddDrawing(parent), AddSlumber(parent), AddFall(parent), AddThrow(parent)];

    /// <summary>Beasts lift off the goddess's page and become signs.</summary>
    private static Tableau AddDrawing(SceneObject parent)
    {
        var picture = Tableau.Add(parent, "Drawing");
        var view = picture.View;
        view.PutSky("sky-drawing");
        view.PutHeavens(960, 440, size: 1.58f);
        picture.Fade(view.PutGlow(Halo, 960, 330, 440), 0, 2.5f, from: .3f, to: .9f);
        view.PutFigure("story/goddess", "GoddessAtPeace", 960, 810, 1.2f);
        view.Put("story/atlas", 960, 850);
        view.Put("story/inkwell", 1540, 880, .62f);
        Lift("bosses/whale", from: new(640, 860), to: new(370, 440), .56f, start: 1, isMirrored: true);
        Lift("bosses/bull", from: new(1280, 860), to: new(1610, 500), .56f, start: 1.6f, isMirrored: false);
        Lift("animals/pelican", from: new(420, 900), to: new(190, 735), .68f, start: 2.2f, isMirrored: true);
        Lift("animals/fox", from: new(1110, 880), to: new(1720, 780), .68f, start: 2.8f, isMirrored: false);
        picture.Sound(1, "SignsRise");
        Draw("animals/crab", x: 620, start: 4);
        Draw("animals/puffer", x: 1300, start: 4.8f);
        return picture;

        void Draw(string beast, float x, float start)
        {
            var drawing = view.PutSign(beast, x, 872, size: 1);
            // Replaces the size given above and squashes the height more than the width, so the
            // drawing seems to lie on the page.
            drawing.Transform.LocalScale = new(.7f, .38f, 1);
            Engraver(drawing.Object)(.8f);
            picture.Fade(drawing, start, 1.6f, to: .6f);
        }

        void Lift(string beast, Vector2 from, Vector2 to, float size, float start, bool isMirrored)
        {
            // The course leads the sign's middle, 110 above the point where it is put, and "below"
            // takes that off again. The whale's goes from 640, 750 by way of 370, 650 to 370, 330.
            const float seconds = 1.9f,
                middle = 110;
            var course = new Course(Place(from.X, from.Y - middle), Place(to.X, (from.Y + to.Y) / 2), Place(to.X, to.Y - middle));
            picture.Comet(course, start, seconds, Starlight, width: .7f, Ease.InOutCubic);
            picture.Fade(view.PutGlow(Starlight, to.X, to.Y - 130, 260), start + seconds - .4f, 1, to: .45f);
            var sign = view.PutSign(beast, to.X, to.Y, size, isMirrored);
            var engrave = Engraver(sign.Object);
            // The engraving goes from .8 to 0 in the first half of the flight, just while the
            // sign's alpha rises from .6.
            picture.During(start, seconds / 2, way => engrave(.8f * (1 - way)));
            picture.Fade(sign, start, seconds / 2, from: .6f);
            picture.Grow(sign.Transform, start, seconds, fromShare: new(.62f, .34f), Ease.InOutSine);
            picture.Fly(sign.Transform, course, start, seconds, Ease.InOutCubic, below: middle);
            picture.Burst(start + seconds - .3f, course.To);
        }
    }

    /// <summary>Her eyes fall shut, the well tips, and the ink runs over the page.</summary>
    private static Tableau AddSlumber(SceneObject parent)
    {
        // The well starts to tip at 2.5 and lies at 3.05, and the ink's times are counted from
        // that second moment.
        const float tips = 2.5f,
            runs = tips + .55f;
        var picture = Tableau.Add(parent, "Slumber");
        var view = picture.View;
        view.PutSky("sky-slumber");
        view.PutHeavens(620, 400, size: 1.72f, alpha: .55f);
        picture.Fade(view.PutGlow(Ink, 1400, 720, 640), runs, 2.5f, to: .7f);
        var goddess = view.PutFigure("story/goddess", "GoddessAtPeace", 660, 1076, 1.68f);
        picture.At(0, () => goddess.Play(ClipNamed("GoddessFallsAsleep"), isLooping: false));
        view.Put("story/atlas", 1000, 880, 1.42f);
        picture.Grow(view.Put("story/spill", 1310, 836).Transform, runs + .2f, 3.4f);

        var stream = view.NewChild("Stream").Add<Ribbon>();
        stream.Course = new(Place(1520, 730), Place(1400, 716), Place(1350, 840));
        stream.Winding = .04f;
        stream.AddLine(Ink, .7f, .56f);
        stream.AddLine(Colors.BlightLight, .2f, .14f);
        // The head sets out a tenth before the well lies and reaches the page at 3.3, when the
        // splash goes off.
        picture.During(runs - .1f, .35f, way => stream.Head = way, Ease.InQuad);
        picture.Burst(runs + .25f, Place(1340, 820), "InkSplashes");

        view.Put("props/shadow", 1620, 832, .75f, alpha: .6f);
        // Put where it lies in the end: the flight below starts from 1640, 830 and leads here.
        var well = view.Put("story/inkwell", 1690, 706, 1.3f);
        // Three turns that join without a jump: 0 to 5 from 1.6 on, back to -3 from 2.05, over to
        // 97 from 2.5. If one changes, the next has to start from its last angle and time.
        picture.Turn(well.Transform, tips - .9f, .45f, from: 0, to: 5);
        picture.Turn(well.Transform, tips - .45f, .45f, from: 5, to: -3);
        picture.Turn(well.Transform, tips, .55f, from: -3, to: 97, Ease.InCubic);
        picture.Fly(well.Transform, new(Place(1640, 830), Place(1720, 760), Place(1690, 706)), tips, .55f, Ease.InCubic);
        picture.Sound(1.3f, "GoddessSighs");
        picture.Sound(runs, "InkSpills");
        return picture;
    }

    /// <summary>The blight runs outward from her face. Each sign flickers, takes its colours and falls.</summary>
    private static Tableau AddFall(SceneObject parent)
    {
        var picture = Tableau.Add(parent, "Fall");
        var view = picture.View;
        view.PutSky("sky-blight");
        view.PutHeavens(960, 250, size: 1.72f, alpha: .45f);
        (float Degrees, float Length, float Width)[] arms =
        [
            (8, 11.6f, .7f),
            (-18, 9, .54f),
            (34, 8.4f, .5f),
            (172, 11.6f, .7f),
            (198, 8.8f, .54f),
            (146, 8.4f, .5f),
            (-62, 6, .44f),
            (-120, 6, .44f),
        ];
        var face = Place(960, 250);
        foreach (var (degrees, length, width) in arms)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            // These are scene units, where y grows upwards, so the sine is added. The first arm,
            // at 8 degrees and 11.6 long, reaches about 11.5 across and 1.6 up.
            var way = new Vector3(cos, sin, 0) * length;
            var arm = view.NewChild("Blight").Add<Ribbon>();
            arm.Course = new(face, face + way / 2, face + way);
            arm.Winding = .6f;
            // From broad to narrow: the dark bed is 1.7 times as wide as the ink, the light core
            // .3 times.
            arm.AddLine(InkBed, width * 1.7f, .04f);
            arm.AddLine(Ink, width, .01f);
            arm.AddLine(Colors.BlightLight, width * .3f, 0);
            // Longer arms take longer: those of 11.6 grow until 3.75 seconds, those of 6 until
            // 3.05.
            picture.During(.7f, 1.6f + length / 8, grown => arm.Head = grown, Ease.OutCubic);
        }
        picture.Fade(view.PutGlow(Ink, 960, 250, 440), .5f, 1.2f, to: .9f);
        foreach (var layer in (ReadOnlySpan<string>)["clouds", "isle-left", "isle-right"])
            view.Put("title/" + layer, 960, 680).Color = Color.Hex("#F4B8DC");

        Drop("bosses/whale", from: new(440, 460), to: new(400, 800), .7f, tilt: -22, start: 1.5f, isMirrored: true);
        Drop("animals/fox", from: new(1370, 400), to: new(1440, 800), .95f, tilt: 26, start: 2, isMirrored: false);
        Drop("animals/puffer", from: new(1640, 290), to: new(1730, 600), .72f, tilt: -20, start: 2.5f, isMirrored: false);
        Drop("animals/crab", from: new(1010, 640), to: new(1000, 880), .72f, tilt: 16, start: 3, isMirrored: false);

        view.Put("story/sleeper", 960, 250, .78f);
        picture.Fade(view.Put("title/rays", 960, 250, .82f), .7f, .9f);
        picture.Fade(view.Put("title/face", 960, 250, .8f), .7f, .9f);
        picture.Sound(.7f, "BlightSpreads");
        // The whale's flicker starts at 1.5 and lasts .6, so the first fall begins right on this
        // sound.
        picture.Sound(2.1f, "BeastsFall");
        return picture;

        void Drop(string beast, Vector2 from, Vector2 to, float size, float tilt, float start, bool isMirrored)
        {
            const float flickers = .6f,
                seconds = 2.2f,
                middle = 130;
            // Sign and body overlap around this moment. The whale's sign flickers out from 1.5 to
            // 2.3, while its body fades in from 1.8 to 2.2 and falls from 2.1 on.
            var falls = start + flickers;
            var course = new Course(Place(from.X, from.Y - middle), Place(to.X, from.Y), Place(to.X, to.Y - middle));
            picture.Comet(course, falls, seconds, Ember, width: 1.2f * size, Ease.InOutCubic, stays: 1);
            var sign = view.PutSign(beast, from.X, from.Y, size, isMirrored);
            // The first factor takes the sign down to 0, and the second swings between .3 and 1
            // nearly four times. So the alpha starts at 1 and ends at 0, whatever the cosine gives
            // there.
            picture.During(start, flickers + .2f, way => sign.Alpha = (1 - way * way) * (.65f + .35f * MathF.Cos(way * 24)), Ease.Linear);
            var body = view.PutFigure(beast, "IdleAfloat", to.X, to.Y, size, isMirrored);
            body.Blight = 1;
            picture.Fade(body, falls - .3f, .4f);
            picture.Fly(body.Transform, course, falls, seconds, Ease.InOutCubic, below: middle);
            picture.Turn(body.Transform, falls, seconds, from: 0, to: tilt);
        }
    }

    /// <summary>Five dice fly to five worlds. Duzuv's stays empty.</summary>
    private static Tableau AddThrow(SceneObject parent)
    {
        // The throws start at .9, 1.35, 1.8, 2.25 and 2.7. The first four take 1.3 seconds each;
        // the last takes 2.2 and is caught at 4.9.
        const float first = .9f,
            apart = .45f;
        // Below the way past the story.
        var face = new Vector2(1740, 252);
        var picture = Tableau.Add(parent, "Throw");
        var view = picture.View;
        view.PutSky("sky-dice");
        view.PutHeavens(1740, 160, size: 2.6f, alpha: .5f);
        view.PutWorld(Hero("Duzuv"), 170, 200, .12f);
        Send("Ravavi", DiceTier.Risky, new(1700, 800), .26f, hand: new(1800, 440), first);
        Send("Vadorezo", DiceTier.Balanced, new(1350, 790), .24f, hand: new(1470, 510), first + apart);
        Send("Vizuvodad", DiceTier.Safe, new(980, 780), .26f, hand: new(1160, 500), first + 2 * apart);
        Send("Zarove", DiceTier.Epic, new(790, 320), .19f, hand: new(950, 160), first + 3 * apart);

        var vevuvu = Hero("Vevuvu");
        view.PutWorld(vevuvu, 340, 1170, .95f);
        var owl = view.PutHero(vevuvu, 340, 856, .98f);
        owl.Play(ClipNamed("VevuvuWaits"), isLooping: true);
        // This die is kept hold of because it is switched off when Vevuvu catches it. Send drops
        // what Throw gives back, and its dice stay where they land.
        var last = Throw(DiceTier.Safe, new(520, 610), first + 4 * apart, seconds: 2.2f);
        var caught = first + 4 * apart + 2.2f;
        picture.At(caught, () => last.SetActive(false));
        picture.Cheer(owl, vevuvu, caught);

        view.Put("title/rays", face.X, face.Y, .46f).Object.Add<Rocking>(static rock => rock.Degrees = 5);
        view.Put("title/face", face.X, face.Y, .46f);
        picture.Sound(first, "DiceAreCaught");
        return picture;

        void Send(string name, string tier, Vector2 world, float size, Vector2 hand, float start)
        {
            const float seconds = 1.3f;
            var hero = Hero(name);
            view.PutWorld(hero, world.X, world.Y, size);
            // The hero stands 322 above the world's middle for a world of size 1. Ravavi's, of
            // size .26 at y 800, gives about 84, so y 716, and a hero of size .4.
            picture.Cheer(view.PutHero(hero, world.X, world.Y - size * 322, size * 1.55f), hero, start + seconds);
            Throw(tier, hand, start, seconds);
        }

        SceneObject Throw(string tier, Vector2 to, float start, float seconds)
        {
            // The middle point is halfway, moved 20 to the right and 110 up, which makes the way
            // an arc. For Ravavi's die it is 1790, 236.
            var course = new Course(Place(face.X, face.Y), Place((to.X + face.X) / 2 + 20, (to.Y + face.Y) / 2 - 110), Place(to.X, to.Y));
            picture.Comet(course, start, seconds, Starlight, width: .7f, Ease.OutSine, stays: 1);
            // Glow and die both hang on the carrier, so one flight moves them together and
            // switching it off takes both away.
            var carrier = view.NewChild("Thrown");
            carrier.PutGlow(Starlight.WithAlpha(.8f), 960, 540, 110);
            TurningDie.Add(carrier, tier, place: default, size: .66f).Seconds = 5;
            picture.Fly(carrier.Transform, course, start, seconds, Ease.OutSine);
            picture.Burst(start + seconds, course.To);
            return carrier;
        }
    }
}
