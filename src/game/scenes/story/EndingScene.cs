using static Ondrel.Scenes.Staging;

namespace Ondrel.Scenes;

/// <summary>The look of <see cref="OndrelPurifiedCutsceneHandler"/>: the talk in the Heart, its black, and the ways to skip.</summary>
public static class EndingScene
{
    private const float BlackSeconds = .8f,
        HeroSize = .62f,
        GoddessWakesSeconds = 3.6f;

    /// <summary>By their feet, from the back to the front, with the height of their bubbles above their middles.</summary>
    private static readonly (string Hero, float X, float Y, float Tip)[] Places =
    [
        ("Vizuvodad", 260, 850, 2.5f),
        ("Zarove", 1660, 850, 2.7f),
        ("Ravavi", 490, 950, 2.6f),
        ("Duzuv", 1440, 950, 2.8f),
        ("Vevuvu", 740, 1010, 2.6f),
        ("Vadorezo", 1170, 1010, 1.9f),
    ];

    private static readonly string[] Speakers = ["Ravavi", "Zarove", "Vizuvodad", "Vadorezo", "Duzuv", "Vevuvu"];

    public static void Build(SceneObject thing)
    {
        var ending = thing.Add<OndrelPurifiedCutsceneHandler>();
        ending.Enabled = false;
        ending.FinalCutsceneSFX = AssetsReference.Asset<SoundEvent>("FinalCutsceneMusic");
        ending.CreditsCanvasTemplate = CreditsScreen.FinalCutsceneTemplate;
        thing.When(ending.OnPlayTitleScreenBGMOndrelPurifiedCutscene, static () =>
            BackgroundMusic.InstanceOrNull?.OnPlayTitleScreenBGMOndrelPurifiedCutscene()
        );
        var heart = AddTalk(ending);
        var first = EndingPictures.Add(ending);
        heart.Prepares(first);
        first.At(0, () => heart.Object.IsHidden = true);

        ending.SkipButtonJoystickKeyboardGlyphFirst = AddSkip(ending.DialogueInputCanvasSceneObject, ending.SkipButtonPressed);
        var skip = Widgets.NewScreen("Skip", Layers.EndingSkip, thing);
        skip.SetActive(false);
        ending.SkipCutsceneButtonCanvasSceneObject = skip;
        ending.SkipButtonJoystickKeyboardGlyphSecond = AddSkip(skip, ending.SkipFinalCutsceneButtonPressed);

        var black = Widgets.NewScreen("Black", Layers.EndingCover, thing);
        Curtain.AddCloth(black);
        ending.FadeCanvasGroup = black.Add<FadeCanvasGroup>(static fade =>
        {
            fade.LinearCurve = true;
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = BlackSeconds;
        });
    }

    /// <summary>The goddess wakes among the six. The Heart behind them is the battle's own scenery.</summary>
    private static Tableau AddTalk(OndrelPurifiedCutsceneHandler ending)
    {
        var picture = Tableau.Add(ending.Object, "Heart", drifts: false);
        var view = picture.View;
        picture.Fade(view.PutGlow(Color.Hex("#FFF6DC"), 960, 340, 640), 1.8f, 1.6f, from: .35f);
        view.Put("props/shadow", 960, 790, .9f, alpha: .4f);
        var goddess = view.PutFigure("story/goddess", "GoddessAtPeace", 960, 780, 1.12f);
        picture.At(0, () => goddess.Play(ClipNamed("GoddessWakes"), isLooping: false));
        picture.At(GoddessWakesSeconds, () => goddess.Play(ClipNamed("GoddessAtPeace"), isLooping: true));
        picture.Burst(2.4f, Place(960, 230));
        picture.Sound(2.4f, "GateSymbolLights");

        var talk = new Talk(ending.Object);
        talk.Handler.Enabled = false;
        talk.ClickLayer.SetActive(false);
        ending.Characters = [.. Places.Select(static place => Hero(place.Hero))];
        ending.PlayerSkeletonTemplateCutscenes = [.. Places.Select(place => AddPlace(view, place.Hero, place.X, place.Y))];
        ending.UnitDialogues =
        [
            .. ending.PlayerSkeletonTemplateCutscenes.Zip(Places, (hero, place) => talk.AddSpeaker(hero.Object, new(0, place.Tip, 0))),
        ];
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
        SkipCutsceneButton.Add(new Box(screen).At(1072, 40, 800, 60).Row().Aligned(1, .5f), skip);
        return SkipButtonJoystickKeyboardGlyph.Add(new Box(screen).At(1072, 28, 800, 84));
    }
}
