/*
 * Sets up the end of the story in one Build: the talk in the Heart, the pictures that follow it,
 * two ways to skip, and the black cover. AddTalk comes first, because it leaves the click layer in
 * the handler, and the first skip button is put on that layer. The talk starts switched off, and
 * the handler is given its parts and is called when the last line has ended.
 */
using static Ondrel.Scenes.Staging;

namespace Ondrel.Scenes;

/// <summary>The look of <see cref="OndrelPurifiedCutsceneHandler"/>: the talk in the Heart, its black, and the ways to skip.</summary>
public static class EndingScene
{
    private const float BlackSeconds = .8f,
        HeroSize = .62f;

    /// <summary>
    /// By their feet, from the back to the front, with the tips of their bubbles from their middles. The bow is so flat that no
    /// bubble covers a neighbour's face.
    /// </summary>
    private static readonly (string Hero, float X, float Y, Vector3 Tip)[] Places =
    [
        ("Vizuvodad", 190, 940, new(1.05f, 2.5f, 0)),
        ("Zarove", 1740, 940, new(-.7f, 2.7f, 0)),
        ("Ravavi", 510, 975, new(0, 2.6f, 0)),
        ("Duzuv", 1450, 975, new(-.5f, 2.8f, 0)),
        ("Vevuvu", 800, 992, new(0, 2.7f, 0)),
        ("Vadorezo", 1120, 992, new(-.1f, 1.9f, 0)),
    ];

    /// <summary>
    /// The order of speaking, which isn't the order in Places. Each name has to be in Places too,
    /// since the talk finds the speaker's body by it.
    /// </summary>
    private static readonly string[] Speakers = ["Ravavi", "Zarove", "Vizuvodad", "Vadorezo", "Duzuv", "Vevuvu"];

    public static Template Template { get; } = new(nameof(OndrelPurifiedCutsceneHandler), Build);

    private static void Build(SceneObject thing)
    {
        var ending = thing.Add<OndrelPurifiedCutsceneHandler>();
        ending.FinalCutsceneSFX = AssetsReference.Asset<SoundEvent>("FinalCutsceneMusic");
        ending.CreditsCanvasTemplate = CreditsScreen.FinalCutsceneTemplate;
        thing.When(ending.OnPlayTitleScreenBGMOndrelPurifiedCutscene, static () =>
            BackgroundMusic.InstanceOrNull?.OnPlayTitleScreenBGMOndrelPurifiedCutscene()
        );
        var heart = AddTalk(ending);
        var first = EndingPictures.Add(ending);
        heart.Prepares(first);
        // Runs on the picture's clock, so the Heart stays in sight until the first picture begins.
        first.At(0, () => heart.Object.IsHidden = true);

        ending.SkipButtonJoystickKeyboardGlyphFirst = AddSkip(ending.DialogueInputCanvasSceneObject, ending.SkipButtonPressed);
        // The second button has a screen of its own, off for now, as the first one's belongs to
        // the talk.
        var skip = Widgets.NewScreen("Skip", Layers.EndingSkip, thing);
        skip.SetActive(false);
        ending.SkipCutsceneButtonCanvasSceneObject = skip;
        ending.SkipButtonJoystickKeyboardGlyphSecond = AddSkip(skip, ending.SkipFinalCutsceneButtonPressed);

        var black = Widgets.NewScreen("Black", Layers.EndingCover, thing);
        Curtain.AddCloth(black);
        ending.FadeCanvasGroup = black.Add<FadeCanvasGroup>(static fade =>
        {
            fade.LinearCurve = true;
            fade.FadeDefaultDurationOverride = BlackSeconds;
        });
    }

    /// <summary>The goddess wakes among the six. The Heart behind them is the battle's own scenery.</summary>
    private static Tableau AddTalk(OndrelPurifiedCutsceneHandler ending)
    {
        var picture = Tableau.Add(ending.Object, "Heart", drifts: false);
        var view = picture.View;
        picture.Fade(view.PutGlow(Color.Hex("#FFF6DC"), 960, 300, 620), 1.8f, 1.6f, from: .35f);
        view.Put("props/shadow", 960, 740, .8f, alpha: .4f);
        var goddess = view.PutFigure("story/goddess", "GoddessAtPeace", 960, 700, 1.02f);
        // The clip is still GoddessAtPeace here, so she loops that once she has woken.
        picture.Perform(goddess, "GoddessWakes", 0, loop: goddess.Clip!);
        picture.Burst(2.4f, Place(960, 200));
        picture.Sound(2.4f, "GateSymbolLights");

        var talk = new Talk(ending.Object);
        talk.Handler.Enabled = false;
        talk.ClickLayer.SetActive(false);
        // Three lists in the order of Places, so that one index means the same hero in each. The
        // bodies are spread into their list at once and so made a single time; the dialogues then
        // take those very bodies.
        ending.Characters = [.. Places.Select(static place => Hero(place.Hero))];
        ending.PlayerSkeletonTemplateCutscenes = [.. Places.Select(place => AddPlace(view, place.Hero, place.X, place.Y))];
        ending.UnitDialogues =
        [
            .. ending.PlayerSkeletonTemplateCutscenes.Zip(Places, (hero, place) => talk.AddSpeaker(hero.Object, hero.Skeleton, place.Tip)),
        ];
        // AddSpeaker must have run by now, as the UnitDialogue is looked up on the body that it
        // was given. The query itself runs on the next line, when it is spread.
        var steps = Speakers.Select(name => Talk.Lines(view.Find(name)!.Get<UnitDialogue>()!, "EndingTalkOf" + name));
        talk.Handler.SetDialoguesAndResetIndexes([new([.. steps], ending.EndDialogueCutsceneGoToFinalCutscene)]);
        ending.DialogueHandler = talk.Handler;
        ending.DialogueInputCanvasSceneObject = talk.ClickLayer;
        ending.CutsceneCharacters = picture.Object;
        return picture;
    }

    /// <summary>Everybody looks towards the goddess.</summary>
    private static PlayerSkeletonTemplateCutscene AddPlace(SceneObject view, string hero, float x, float y)
    {
        var feet = UnitTemplates.Feet;
        // The given y is where the feet go, and one scene unit is 100 picture units. With a feet.Y
        // of -1, say, the spot is set 62 higher, and the figure, moved down by feet inside it,
        // stands on y again.
        var place = view.Spot(hero, x, y + 100 * feet.Y * HeroSize, HeroSize, isMirrored: x > 960);
        var shadow = place.NewSprite("props/shadow", 0, feet.Y).Transform;
        shadow.LocalScale = new(.7f);
        var figure = place.NewChild("Figure").Add<FigureRenderer>();
        figure.Transform.LocalPosition = feet;
        return place.Add<PlayerSkeletonTemplateCutscene>(template =>
        {
            template.Skeleton = figure;
            template.ShadowTransform = shadow;
        });
    }

    private static SkipButtonJoystickKeyboardGlyph AddSkip(SceneObject screen, Action skip)
    {
        SkipCutsceneButton.Add(AddCorner(screen), skip);
        return AddSkipRing(screen);
    }
}
