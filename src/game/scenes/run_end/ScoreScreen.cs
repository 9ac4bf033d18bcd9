/*
 * Builds the score that follows the end of a run and wires its parts together, while the panels it
 * fills hold the behaviour. Add makes the sheet, the dial, the unlockables and the level-up on two
 * screens, hands them to VictoryDefeatScorePanel, and then links clicks and zooms to the methods
 * that answer them. A level-up therefore travels from button to dial to panels without those parts
 * calling one another. RunEndScreen calls Add and borrows Gilded and AddBurst, and
 * UnlockablesScreen borrows AddRays.
 */
namespace Ondrel.Scenes;

/// <summary>
/// The look of the <see cref="VictoryDefeatScorePanel"/>: the sheet at the left, the dial at the right, and the level-up over both.
/// </summary>
public static class ScoreScreen
{
    /// <summary>
    /// The last buttons' 720 holds two of 320 with 80 over for the gap; three side by side would
    /// need at least 960.
    /// </summary>
    private const float SheetWidth = 720,
        SheetTop = 96,
        BelowPrompt = 176,
        SheetBottom = 1032,
        RowHeight = 76,
        RingRadius = 218,
        RingDegrees = 304,
        LastButtonsWidth = 720;

    /// <summary>Clockwise from the top.</summary>
    private const float RingStartDegrees = 360 - RingDegrees / 2;

    private static readonly Template Row = new(nameof(ScoreXPItemInstance), BuildRow) { IsRect = true };

    /// <summary>
    /// Offsets from the middle of the screen: 960 + 420 = 1380, the x on which the note, the step
    /// buttons and the last buttons are centred. If the dial moves, they have to move with it.
    /// </summary>
    private static readonly Vector2 DialAtScore = new(420, 100),
        DialAtLevelUp = new(-560, 140);

    private static VisualEffect LevelUpBurst => AssetsReference.Asset<VisualEffect>();

    /// <summary>
    /// The order matters: the rays exist before AddGauge puts a fade on them, and the unlockables
    /// before AddLevelUp, which takes them as an argument.
    /// </summary>
    public static VictoryDefeatScorePanel Add(SceneObject parent, bool isWon)
    {
        var screen = Screen.Over("Score", Layers.Score, parent);
        screen.Content.Add<HitRect>();
        var score = screen.Object.Add<VictoryDefeatScorePanel>();
        var rays = screen.Content.NewRect("Rays", DialAtScore.X, DialAtScore.Y).Object;
        AddRays(rays);
        score.Screen = screen;
        score.ScoreXPPanel = AddSheet(screen);
        score.CharacterXPGaugePanel = AddGauge(screen, rays);
        score.NoExperienceNote = screen.Around(1380, 826, 880, 48).Text("ModifiersEarnNothing").Bold().Soft().Inked().Object;
        score.UnlockablesPanel = UnlockablesScreen.Add(parent, Layers.Unlockables);
        score.UnlockablesPanel.VictoryDefeatScorePanel = score;
        score.LevelUpPanel = AddLevelUp(screen, score.UnlockablesPanel);
        score.CharacterXPGaugePanel.LevelUpPanel = score.LevelUpPanel;
        score.LevelUpButton = Step("LevelUp", score.LevelUpButtonPressed);
        score.DifficultyLevelContinueButton = Step("GoOn", score.DifficultyLevelContinueButtonPressed);
        score.AfterVevuvuScoreXPAnimationContinueButton = Step("GoOn", score.AfterVevuvuScoreXPAnimationContinueButtonPressed);
        score.TryAgainMainMenuButtonsHolder = AddLastButtons(screen.Around(1380, 916, LastButtonsWidth, 80).Row(Gaps.Padding), isWon);

        var gauge = score.CharacterXPGaugePanel;
        // A click on the level-up button sends the sheet away and starts the zoom. When the dial
        // has zoomed in, the gauge and the level-up panel hear of it; when it has zoomed out, the
        // gauge and the score panel do. Dial is set in AddGauge, so this must come after it.
        screen
            .Object.When(score.LevelUpButton.Button.OnClick, score.ScoreXPPanel.LevelUpButtonPressedFadeOutScoreXPPanel)
            .When(score.LevelUpButton.Button.OnClick, gauge.LevelUpButtonPressedPlayGaugeZoomAnimation)
            .When(gauge.Dial!.OnZoomedIn, gauge.GaugeZoomAnimationEnded)
            .When(gauge.Dial.OnZoomedIn, score.LevelUpPanel.GaugeZoomAnimationEnded)
            .When(gauge.Dial.OnZoomedOut, gauge.GaugeZoomOutAnimationEnded)
            .When(gauge.Dial.OnZoomedOut, score.GaugeZoomOutAnimationEnded);
        return score;

        // The three step buttons share one place, centred on 1210 + 170 = 1380, and would cover
        // one another if shown together.
        StepButton Step(string key, Action act) => StepButton.Add(screen.At(1210, 876, 340, 80), key, act);
    }

    public static void BuildRow(SceneObject thing)
    {
        var row = new Box(thing).Row(Gaps.Lines);
        thing.Add<LayoutElement>(static element =>
        {
            // A minimum of 0 lets a crowded column press its rows below their preferred height
            // instead of running over.
            element.MinHeight = 0;
            element.PreferredHeight = RowHeight;
        });
        thing.Add<ScoreXPItemInstance>(item =>
        {
            item.ScoreXPItemNameText = row.Value().Left();
            item.ScoreXPItemNameText.Wraps = false;
            var leader = row.Area().Sized(height: 24).Grows().Object;
            leader.Add<Mask>();
            // The dots hang from the right edge, next to the value, and the mask cuts off what
            // sticks out towards the name. A long name thus shortens the leader without shifting
            // the dots.
            leader.NewPicture("run-end/dots").Pinned(new(1, .5f), y: -7).Rect.Pivot = new(1, .5f);
            item.ScoreXPItemValueText = row.Value().Bold().Right();
            item.ScoreXPItemValueText.Wraps = false;
            item.FadeCanvasGroup = thing.Add<FadeCanvasGroup>();
        });
    }

    /// <summary>Light that goes round once a minute.</summary>
    public static void AddRays(SceneObject parent)
    {
        var rays = parent.NewPicture("run-end/rays");
        rays.Transform.LocalScale = new(2);
        rays.Object.Add<Turning>(static turn => turn.DegreesPerSecond = -6);
    }

    public static SceneObject AddBurst(SceneObject parent)
    {
        var burst = parent.NewChild("Burst");
        // The effect is measured in units and the screen in pixels, so without this scale it would
        // be far too small to see.
        burst.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        LevelUpBurst.AddTo(burst);
        return burst;
    }

    /// <summary>
    /// Changes the label it is given and returns the same one, so it can wrap a label just being
    /// made. Wrapping is turned off, so the text has to fit on one line.
    /// </summary>
    public static Label Gilded(Label label)
    {
        label.Color = Colors.Boon;
        label.Wraps = false;
        label.Outline = new(Colors.Ink, .1f);
        label.Shadow = new(Colors.Ink, .1f, Right: .025f, Down: .06f);
        return label.Bold();
    }

    private static FadeCanvasGroup SeenAtFirst(SceneObject thing) =>
        thing.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);

    /// <summary>The sheet hangs below the blessings, however many lines they take, and below the prompt that leads to them.</summary>
    private static ScoreXPPanel AddSheet(Screen screen)
    {
        // The lower of the two wins, and the foot stays at 1032. A tray of 60 gives 156, so the
        // sheet starts at 176 and is 856 high; a tray of 120 gives 216 and 816.
        var top = Math.Max(BelowPrompt, SheetTop + BlessingBar.TrayHeight);
        var height = SheetBottom - top;
        var sheet = screen.At(200, top, SheetWidth, height).On("interface/parchment", padding: default, Widgets.Overhang);
        var chart = sheet.Object.NewPicture("title/chart", 0, -24);
        chart.Transform.LocalScale = new(.62f);
        chart.Color = Color.Hex("#A8743F").WithAlpha(.25f);
        sheet.At(56, 22, SheetWidth - 112, 80).Text("Score", TextSizes.Title).Bold().Color = Colors.Ink;
        sheet.At(56, 96, SheetWidth - 112, 24).Object.NewPlate("run-end/rule");
        var total = sheet.At(40, height - 132, SheetWidth - 80, 96).Row().On("interface/panel-small", new(40, 0, 40, 0), Widgets.Overhang);
        total.Text("ScoreTotal", TextSizes.Head).Bold().Left().Grows();
        total.Object.SetActive(false);
        return sheet.Object.Add<ScoreXPPanel>(panel =>
        {
            panel.ScoreXPItemInstanceTemplate = Row;
            // The rows end at 128 + height - 284 = height - 156, which leaves 24 above the total
            // at height - 132.
            panel.ScoreXPItemInstancesHolder = sheet.At(56, 128, SheetWidth - 112, height - 284).Column(0).Object;
            panel.ScoreXPText = total.Value(size: TextSizes.Title).Bold().Gold();
            panel.ScoreXPTextHolder = total.Object;
            panel.FadeCanvasGroup = SeenAtFirst(sheet.Object);
        });
    }

    /// <summary>
    /// The rays lie outside the gauge's object and are handed in, so the dial can fade them without
    /// fading itself.
    /// </summary>
    private static CharacterXPGaugePanel AddGauge(Screen screen, SceneObject rays)
    {
        var thing = screen.Content.NewRect("Gauge", DialAtScore.X, DialAtScore.Y).Object;
        var dial = thing.Add<XPDial>();
        dial.Canvas = thing.Add<Canvas>(Layers.Score.ApplyTo);
        dial.ScorePosition = DialAtScore;
        dial.LevelUpPosition = DialAtLevelUp;
        dial.CharacterAvatarRaysFadeCanvasGroup = SeenAtFirst(rays);
        thing.NewPicture("run-end/crown").Object.Add<Turning>(static turn => turn.DegreesPerSecond = 2);
        thing.NewPicture("run-end/dial");
        dial.CharacterAvatar = thing.NewPicture("clans/rim");
        dial.CharacterAvatar.Object.Add<TooltipObstacle>();
        dial.CharacterAvatar.Rect.SizeDelta = new(364);
        var fill = thing.NewPicture("run-end/dial-fill");
        fill.Fill = FillMethod.Round;
        // The ring spans 304 degrees and leaves a gap of 56 at the bottom. Clockwise from the top
        // it runs from 360 - 152 = 208 round to 152. Positive angles turn the other way, hence the
        // minus.
        fill.Transform.LocalAngles = new(0, 0, -RingStartDegrees);
        thing.NewPicture("run-end/dial-marks");
        var start = thing.NewRect("Start", 0, 0);
        start.LocalAngles = fill.Transform.LocalAngles;
        // The arm's parent already points at the start of the ring, so the arm's own angle of 0
        // means an empty gauge.
        dial.SparkArm = start.Object.NewRect("Spark", 0, 0);
        dial.SparkArm.Object.NewPicture("run-end/spark", 0, RingRadius);

        var plate = new Box(thing).At(-160, 212, 320, 144).Column(0).On("interface/panel", new(16), Widgets.Overhang).Aligned(.5f, .5f);
        dial.LevelBackgroundFadeCanvasGroup = SeenAtFirst(plate.Object);
        return thing.Add<CharacterXPGaugePanel>(gauge =>
        {
            gauge.Dial = dial;
            gauge.CharacterXPGauge = fill;
            // A full level covers 304 / 360 = .844 of the circle, and a half-full one .422. A fill
            // of 1 would run on into the gap.
            gauge.FullFillAmount = RingDegrees / 360;
            gauge.CharacterLevelText = plate.Value(size: 48).Bold().Gold().Sized(height: 64);
            gauge.CharacterXPText = plate.Value(size: TextSizes.Button).Bold();
        });
    }

    private static LevelUpPanel AddLevelUp(Screen screen, UnlockablesPanel unlockables)
    {
        // Stands where the dial goes at level-up, and its children count from there. That is why
        // the night is moved back by (560, -140), to the middle of the screen.
        var thing = screen.Content.NewRect("LevelUp", DialAtLevelUp.X, DialAtLevelUp.Y).Object;
        thing.SetActive(false);
        // Without the sheet before it, the battle would show through the words.
        thing
            .NewCover("Night", -DialAtLevelUp.X, -DialAtLevelUp.Y)
            .Add<Plain>(static night => night.Color = RunEndScreen.Dusk.WithAlpha(.85f));
        AddRays(thing);
        var chart = thing.NewPicture("title/chart");
        chart.Transform.LocalScale = new(1.35f);
        chart.SetAlpha(.4f);
        chart.Object.Add<Turning>(static turn => turn.DegreesPerSecond = 1.5f);
        var burst = AddBurst(thing);

        var words = new Box(thing).At(-360, 346, 720, 250);
        return thing.Add<LevelUpPanel>(panel =>
        {
            panel.UnlockablesPanel = unlockables;
            panel.CharacterLevelUpVFX = burst;
            panel.FadeCanvasGroup = thing.Add<FadeCanvasGroup>(static fade =>
            {
                fade.DisableSceneObjectAfterFadeOut = true;
                // Tied to the dial's zoom, so a change of ZoomSeconds changes both.
                fade.FadeDefaultDurationOverride = XPDial.ZoomSeconds;
            });
            panel.YouveReachedAndLevelTexts = words.Object.Add<FadeCanvasGroup>();
            panel.CharacterNameText = words.At(0, 0, 720, 64).Value(size: 48).Bold().Inked();
            words.At(0, 60, 720, 40).Text("HasReachedLevel", TextSizes.Button).Bold().Soft().Inked();
            var level = words.At(0, 96, 720, 150).Row(Gaps.Buttons);
            panel.LevelText = Gilded(level.Text("Level", 112)).Object;
            panel.MaxLevelText = Gilded(level.Text("MaxLevelReached", 76)).Object;
            panel.LevelNumberText = Gilded(level.Value(size: 112));
        });
    }

    /// <summary>After a victory the way to the title stands alone, and is the golden one.</summary>
    private static TryAgainMainMenuButtonsHolder AddLastButtons(Box row, bool isWon)
    {
        // The buttons are bound to the controller that exists now, not looked up again at the
        // click.
        var game = GameController.Instance;
        row.Object.SetActive(false);
        row.At(0, StepButton.PromptTop, LastButtonsWidth, 56).Prompts((InputConsts.Action.Select, "Select"));
        return row.Object.Add<TryAgainMainMenuButtonsHolder>(holder =>
        {
            holder.TryAgainButton = Way("TryAgain", game.TryAgain, isPrimary: true);
            holder.NewRunButton = Way("NewGame", game.NewGame, isPrimary: false);
            holder.MainMenuButton = Way("LeaveBattle", game.GoToMainMenu, isPrimary: isWon);
            holder.FadeCanvasGroup = row.Object.Add<FadeCanvasGroup>(static fade =>
            {
                fade.DisableSceneObjectAfterFadeOut = true;
                // The row lies across the place of the step buttons, so a hasty second click there
                // could otherwise choose a way out.
                fade.DisableInteractionDuringFadeIn = true;
            });
        });

        MouseOverButtons Way(string key, Action act, bool isPrimary) =>
            row.Button(key, act, isPrimary).Sized(320, 80).WithWordSize(StepButton.WordSize).Object.Add<MouseOverButtons>();
    }
}
