/*
 * Builds the whole cutscene at once: Build puts the figures in place and writes each movement down
 * as a step with a time, which the tableaux play later. Two clocks are in use, the crystal
 * picture's and that of the karmic orb's flight, which is handed to the cutscene and not started
 * here. The helpers pass their results on through the cutscene's fields, so their order counts:
 * AddOrbs and AddTalk need the body that AddDuzuv has made.
 */
using static Ondrel.Scenes.Staging;

namespace Ondrel.Scenes;

/// <summary>The look of <see cref="DuzuvUnlockCutscene"/>: a crystal on Duzuv's empty world, and the hero who has found it.</summary>
public static class DuzuvScene
{
    /// <summary>
    /// Places are in picture units, with y growing downwards, and times in seconds. OrbFlies is
    /// both the length of the orb's flight and the moment of its arrival on the flight's own clock.
    /// </summary>
    private const float DuzuvX = 1200,
        GroundY = 860,
        CrystalMelts = 2.6f,
        OrbFlies = 1.8f,
        OrbSize = 1.5f;

    private static readonly Color Lilac = Color.Hex("#B9A6FF");

    public static Template Template { get; } = new(nameof(DuzuvUnlockCutscene), Build);

    private static void Build(SceneObject thing)
    {
        var cutscene = thing.Add<DuzuvUnlockCutscene>();
        // Has to be set before AddDuzuv, which takes the figure and the idle clip from this
        // character.
        cutscene.DuzuvCharacter = Hero("Duzuv");
        cutscene.FadeInCircleDuration = 2;
        cutscene.FadeInCircleCurve = Curve.Smooth((0, 0), (.35f, .25f), (.7f, .85f), (1, 1));
        cutscene.DuzuvReceivingLastOrbAndDecrystallyzingSFX = AssetsReference.Asset<SoundEvent>("DuzuvReceivesLastOrb");
        var picture = Tableau.Add(thing, "Crystal");
        AddWorld(picture.View);
        var finder = PlayerData.Instance.CurrentCharacter;
        var finderBody = picture.View.PutHero(finder, 400, GroundY + 50, .82f);
        AddDuzuv(picture, cutscene);
        AddOrbs(picture, cutscene);
        // The cheer goes on the flight's clock, at the orb's arrival, so it can't be added before
        // AddOrbs has made the flight.
        cutscene.KarmicOrbInstanceMoveToDuzuv.Cheer(finderBody, finder, OrbFlies);
        AddTalk(cutscene);
        cutscene.UnlockablesPanel = UnlockablesScreen.Add(thing, Layers.StoryUnlockables);
        cutscene.UnlockablesPanel.DuzuvUnlockCutscene = true;
        picture.Sound(CrystalMelts, "CrystalDissolves");
        picture.At(CrystalMelts, cutscene.StartDuzuvCrystalRemoveAnimation);
        picture.Object.SetActive(true);
    }

    private static void AddWorld(SceneObject view)
    {
        view.PutSky("sky-duzuv");
        view.PutHeavens(DuzuvX, 560, size: 1.5f, alpha: .55f);
        (string Hero, float X, float Y, float Size)[] worlds =
        [
            ("Vevuvu", 150, 330, .11f),
            ("Vizuvodad", 370, 150, .08f),
            ("Vadorezo", 660, 110, .06f),
            ("Zarove", 1690, 170, .08f),
            ("Ravavi", 1800, 450, .1f),
        ];
        foreach (var (hero, x, y, size) in worlds)
            view.PutWorld(Hero(hero), x, y, size);
        view.Put("story/duzuv-ground", 960, 750);
    }

    private static void AddDuzuv(Tableau picture, DuzuvUnlockCutscene cutscene)
    {
        var view = picture.View;
        cutscene.CastCircle = view.PutGlow(Lilac, DuzuvX, GroundY, 680);
        // Multiplies instead of setting, so the size from PutGlow stays and the circle is only
        // flattened to lie on the ground.
        cutscene.CastCircle.Transform.LocalScale *= new Vector3(1, .22f, 1);
        cutscene.CircleSpriteRenderers = [view.Put("story/rune-ring", DuzuvX, GroundY), view.Put("story/runes", DuzuvX, GroundY)];
        cutscene.ShadowSpriteRenderer = view.Put("props/shadow", DuzuvX, GroundY);
        var looks = cutscene.DuzuvCharacter.AnimationData!;
        var duzuv = view.PutFigure(looks.Figure, looks.IdleClip.Name, DuzuvX, GroundY, size: 1, isMirrored: true);
        duzuv.LooksRight = looks.LooksRight;
        cutscene.DuzuvSkeletonMeshRenderer = duzuv;
        // The clip is read now, while it is still the idle one, so that is what he loops after
        // stretching.
        picture.Perform(duzuv, "DuzuvStretches", CrystalMelts, loop: duzuv.Clip!);
        cutscene.CrystallizedDuzuv = view.Put("story/crystal", DuzuvX, GroundY + 30);
        picture.During(CrystalMelts - .9f, .9f, way => Tremble(cutscene.CrystallizedDuzuv.Transform, way), Ease.Linear);
        cutscene.DuzuvDecrystallyzingVFX = view.Spot("Melting", DuzuvX, GroundY - 280);
        cutscene.DuzuvDecrystallyzingVFX.SetActive(false);
        cutscene.DuzuvDecrystallyzingVFX.NewParticles("CrystalMelts");

        // Seven full swings that widen as way grows: at .75 the sine is at its top and the angle
        // is .9. At 1 the sine is back at 0, so the crystal stands straight when it melts.
        static void Tremble(Transform crystal, float way) => crystal.LocalAngles = new(0, 0, 1.2f * way * MathF.Sin(way * 7 * MathF.Tau));
    }

    /// <summary>Three orbs rise out of the crystal. The fourth has come with the hero, and closes the gap that they leave.</summary>
    private static void AddOrbs(Tableau picture, DuzuvUnlockCutscene cutscene)
    {
        var holder = picture.View.NewChild("Orbs");
        cutscene.OrbsHolder = holder;
        (string Name, float X, float Y)[] three = [("KnowledgeOrb", 1400, 310), ("DevotionOrb", 1535, 410), ("CosmicOrb", 1585, 730)];
        for (var i = 0; i < three.Length; i++)
            picture.Grow(PutOrb(holder, three[i].Name, three[i].X, three[i].Y), CrystalMelts + 1.6f + .25f * i, .5f, ease: Ease.OutBack);

        var course = new Course(Place(640, 520), Place(800, 60), Place(DuzuvX - 60, GroundY - 190));
        var flight = Tableau.Add(picture.View, "Flight", drifts: false);
        flight.Comet(course, 0, OrbFlies, Lilac, width: .7f, Ease.InCubic);
        flight.Burst(OrbFlies, course.To);
        var orb = PutOrb(picture.View, "KarmicOrb", 640, 520);
        flight.Fly(orb, course, 0, OrbFlies, Ease.InCubic);
        // The orb is gone at 1.8 seconds, then grows again from 2.3 to 3.1 on its way home. Both
        // steps write the same scale, so their times mustn't overlap.
        flight.During(OrbFlies - .1f, .1f, way => orb.LocalScale = new(1 - way));
        var home = new Course(course.To, Place(1400, 480), Place(1595, 565));
        flight.Fly(orb, home, OrbFlies + .5f, .8f, Ease.OutCubic);
        flight.During(OrbFlies + .5f, .8f, way => orb.LocalScale = new(way), Ease.OutBack);
        var duzuv = cutscene.DuzuvSkeletonMeshRenderer;
        flight.Perform(duzuv, "DuzuvBows", OrbFlies, loop: duzuv.Clip!);
        // At 3.2 seconds, a tenth after the orb has come to rest. The handler is looked up only
        // when this runs, since AddTalk sets it after AddOrbs.
        flight.At(OrbFlies + 1.4f, () => cutscene.DialogueHandler.UnlockAndPlayNextDialogue());
        cutscene.KarmicOrbTransform = orb;
        cutscene.KarmicOrbInstanceMoveToDuzuv = flight;
    }

    /// <summary>
    /// Callers move and scale the outer place, while the swaying belongs to the child inside it, so
    /// neither overwrites the other. 960, 540 is the middle, which puts the glow right on the orb.
    /// </summary>
    private static Transform PutOrb(SceneObject parent, string orb, float x, float y)
    {
        var place = parent.Spot(orb, x, y);
        var floating = place.NewChild("Floating");
        floating.Sways(.06f, .12f, seconds: 6);
        floating.PutGlow(Lilac, 960, 540, 110);
        floating.Put("orbs/" + orb, size: OrbSize);
        return place.Transform;
    }

    private static void AddTalk(DuzuvUnlockCutscene cutscene)
    {
        var talk = new Talk(cutscene.Object);
        var body = cutscene.DuzuvSkeletonMeshRenderer;
        var duzuv = talk.AddSpeaker(body.Object, body, tip: new(-1.2f, 5.75f, 0));
        // Two separate dialogues, so that the talk pauses between them: the second is unlocked by
        // the flight's last step.
        talk.Handler.SetDialoguesAndResetIndexes([
            new([Talk.Lines(duzuv, "DuzuvWakes")], cutscene.FirstDialogueSequenceEnded),
            new([Talk.Lines(duzuv, "DuzuvJoins")], cutscene.SecondDialogueSequenceEnded),
        ]);
        cutscene.DuzuvUnitDialogue = duzuv;
        cutscene.DialogueHandler = talk.Handler;
    }
}
