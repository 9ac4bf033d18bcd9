/*
 * Builds the opening cutscene from a chain of pictures, a screen with one caption panel, skip
 * hints and a settings screen. The IntroCutsceneHandler ties them together through a fade-in
 * timeline, a fade-out timeline and a list of actions. When a caption has faded out, the handler
 * is asked to run its next action, which switches on the following picture and calls for its
 * caption, or goes to the main menu. Build switches the first picture on only after the handler's
 * fields are filled.
 */
namespace Ondrel.Scenes;

/// <summary>What a new player sees first: four pictures, each with a caption that waits to be dismissed.</summary>
public static class IntroScene
{
    private const float CaptionInSeconds = .5f,
        CaptionOutSeconds = .25f;

    public static void Build()
    {
        var input = Managers.Add().Get<InputManager>()!;
        AssetsReference.Instance.MainCameraReference.Set(new SceneObject("Camera").Add<Camera>());
        var pictures = IntroPictures.Add(new("Pictures"));
        foreach (var (before, next) in pictures.Zip(pictures.Skip(1)))
            next.Follows(before);

        var screen = Widgets.NewScreen("Intro", Layers.StoryWords);
        var cloth = screen.NewCover("Cloth");
        cloth.Add<HitRect>();
        var intro = cloth.Add<IntroCutsceneHandler>();
        // Turns and exits share one list: with four pictures, the first three actions show
        // pictures 1, 2 and 3, and the fourth leaves for the main menu.
        intro.AfterTextAnimationAction = [.. pictures.Skip(1).Select(Turn), GameController.Instance.GoToMainMenu];
        AddCaptions(screen, intro);
        AddHints(screen, intro);
        AddSettings(screen, intro, input);
        // No action turns to the first picture, so its own timeline calls for the first caption at
        // 0 seconds. This has to stay below the wiring of captions and hints.
        pictures[0].At(0, intro.NextCutsceneText).Object.SetActive(true);
        Widgets.AddFocusFrame();
        Curtain.Add();

        Action Turn(Tableau next) =>
            () =>
            {
                next.Object.SetActive(true);
                intro.NextCutsceneText();
            };
    }

    private static void AddCaptions(SceneObject screen, IntroCutsceneHandler intro)
    {
        intro.CutsceneTextID = "Intro";
        intro.Delay = .6f;
        var (text, panel) = Staging.AddCaption(screen, intro.CutsceneTextID + 1);
        intro.CutsceneText = text;
        var appear = screen.Add<Timeline>();
        appear.Fade(panel, 0, CaptionInSeconds);
        intro.CutsceneTextTween = appear.At(CaptionInSeconds, intro.SetCanExecuteTextFade);
        var vanish = screen.Add<Timeline>();
        vanish.Sound(0, "CaptionTurns");
        vanish.Fade(panel, 0, CaptionOutSeconds, from: 1, to: 0);
        // Comes at .25 seconds, when the panel has reached alpha 0, so the picture turns once the
        // caption is gone.
        intro.FadeOutCutsceneTextTweenAnimation = vanish.At(CaptionOutSeconds, () => intro.InvokeAfterTextAnimationAction(delay: 0));
    }

    private static void AddHints(SceneObject screen, IntroCutsceneHandler intro)
    {
        var corner = Staging.AddCorner(screen);
        var hint = corner.Row(Gaps.Lines).Aligned(1, .5f);
        var click = hint.Text("ClickOr").Bold().Soft().Inked().Object.Get<LocalizedLabel>()!;
        var key = hint.Row(Gaps.Lines).Aligned(1, .5f);
        key.Glyph(InputConsts.Action.Select);
        key.Text("GoOn").Bold().Soft().Inked();
        intro.MouseVersionTextSceneObject = hint.Object;
        // From then on the hint speaks of the click alone: the key's half is hidden and the label
        // gets another text key.
        intro.OnGoneOn = () =>
        {
            key.Object.SetActive(false);
            click.Key = "ClickToGoOn";
        };
        SkipCutsceneButton.Add(corner, GameController.Instance.GoToMainMenu);

        var ring = Staging.AddSkipRing(screen);
        var press = new Box(ring.Object).Row(Gaps.Lines).Aligned(1, .5f);
        press.Glyph(InputConsts.Action.Select);
        press.Text("GoOn").Bold().Inked();
        press.Object.SiblingIndex = 0;
        press.Object.Get<LayoutGroup>()!.Padding = new(0, 0, Gaps.Padding, 0);
        intro.SkipButtonJoystickKeyboardGlyph = ring;
        intro.JoystickVersionTextSceneObject = press.Object;
    }

    private static void AddSettings(SceneObject screen, IntroCutsceneHandler intro, InputManager input)
    {
        var (settings, panel) = SettingsScreen.Add();
        settings.Veil();
        settings.Object.Add<OptionsCanvas>(options =>
        {
            options.SettingsPanel = panel;
            options.FadeCanvasGroup = settings.Fade;
        });
        settings.Fade.OnFadeOutStarted.Add(intro.OnExitSettingsButtonPressed);
        var button = new Box(screen).At(48, 40, 76, 60).IconButton("icons/gear", Open, size: 60);
        button.IsFocusable = false;
        intro.SettingsButtonImages = button.Object.AllBelow<Image>(withInactive: true);
        screen.When(input.OnEscapePress, Open);

        // The gear and Escape both end here, so one guard keeps either from opening the settings
        // twice or while the cutscene can't pause.
        void Open()
        {
            if (settings.IsOpen || !IntroCutsceneHandler.CanPause)
                return;
            input.OptionsButtonPressed();
            settings.Open();
        }
    }
}
