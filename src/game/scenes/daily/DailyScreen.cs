/*
 * Builds the daily run's screen: sky, character and name on the left, clock and run panel on the
 * right. The builders create the widgets and hand most of them to the canvas, whose code fills
 * them later. Channel events show and hide the canvas. Its start button leads through the canvas
 * to a question, and confirming that question freezes the canvas. What depends on the day's
 * character waits for the canvas's OnPopulated event.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>
/// The look of the <see cref="DailyRunCanvas"/>: the day's character at home before the rising sun, and the run beside it.
/// </summary>
public static class DailyScreen
{
    /// <summary>Of a modifier.</summary>
    public static readonly Vector2 RowSize = new(497, ModifierHorizontalLayout.Height);

    /// <summary>
    /// The shared middle of sun, planet and name plate; the figure stands 4 to the right of it.
    /// Changing it moves the whole group together.
    /// </summary>
    private const float SunX = 390;

    public static DailyRunCanvas Add()
    {
        var screen = Screen.Over("Daily", Layers.Characters);
        var canvas = screen.Object.Add<DailyRunCanvas>();
        var channels = RunSetupChannels.Current;
        AddSky(screen);
        AddCharacter(screen, canvas);
        screen.At(56, 48, 700, 84).Title("DailyRun").Left();
        AddClock(screen, canvas);
        AddPanel(screen, canvas);
        // The button only raises the channel's event; the canvas does the hiding in the handler
        // connected below.
        screen.BackButton(channels.OnHideDailyRunCanvas.Raise);
        screen.Prompts(x: 530, (InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        if (GameController.Instance.IsReleaseBuildWithDebug)
            AddDebugButton(screen, canvas);

        canvas.DailyRunPanelDicePreview = RunPreviews.AddDice<DailyRunPanelDicePreview>(screen.Content);
        var question = Questions.AddDailyRun();
        screen
            .Object.When(channels.OnShowDailyRunCanvas, canvas.OnShowDailyRunCanvas)
            .When(channels.OnHideDailyRunCanvas, canvas.OnHideDailyRunCanvas)
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ => canvas.OnInputChangedToMouseToggleObjects())
            .When(canvas.OnEnterDailyRunNewGamePanel, question.OnEnterDailyRunNewGamePanel)
            .When(question.OnConfirmed, canvas.Freeze);
        return canvas;
    }

    private static void AddSky(Screen screen)
    {
        screen.Content.NewPicture("daily/sky").IsPointerTarget = true;
        screen.Content.NewPicture("title/stars").Pivoted();
        // A box without size serves as a point, so the chart and the rays share one centre and
        // turn around it.
        var sun = screen.Around(SunX, 560, 0, 0).Object;
        var chart = sun.NewPicture("title/chart");
        chart.Transform.LocalScale = new(.81f);
        // At .6 degrees a second the chart takes 600 seconds for a turn. The rays below turn the
        // other way and need 240.
        chart.Object.Add<Turning>(static turn => turn.DegreesPerSecond = .6f);
        sun.NewPicture("daily/rays").Object.Add<Turning>(static turn => turn.DegreesPerSecond = -1.5f);
    }

    private static void AddCharacter(Screen screen, DailyRunCanvas canvas)
    {
        // The holder lies below the screen's lower edge at 1080, further down by the length of the
        // arm. The planet is taken from the pool once, while the screen is built, and is only
        // initialized anew afterwards.
        var holder = screen.Around(SunX, 1190 + PlanetCharSelectionScreen.ArmLength, 0, 0).Object;
        var planet = PoolHandler.Instance.GetObject(PlanetCharSelectionScreen.Template, holder).Get<PlanetCharSelectionScreen>()!;
        planet.Rotation = PlanetCharSelectionScreen.UprightRotation;
        // The figure's root hangs in a holder of no size, because its local position is
        // overwritten for each character. The offset is thus counted from the holder and not from
        // the screen.
        var root = screen.Around(SunX + 4, 820, 0, 0).Object.NewRect("Character", 0, 0);
        root.Object.NewPicture("interface/shadow").SetAlpha(.6f);
        var figure = root.Object.NewFigure();
        var plate = screen.Around(SunX, 906, 320, 76).On("interface/panel-small", padding: default, Widgets.Overhang);
        canvas.CharacterNameText = plate.At(Gaps.Lines, 0, 288, 76).Value(size: 44).Bold().Gold();

        // The current character is read at this moment and not when the screen is built, so
        // planet, place, size and animation follow whoever the canvas was populated with.
        screen.Object.When(canvas.OnPopulated, () =>
        {
            var character = PlayerData.Instance.CurrentCharacter;
            planet.Initialize(character);
            root.LocalPosition = new(character.SkeletonPositionOffset, 0);
            root.LocalScale = character.SkeletonFinalScale;
            character.AnimationData!.ShowIdle(figure);
        });
    }

    private static void AddClock(Screen screen, DailyRunCanvas canvas)
    {
        canvas.DateText = screen.At(800, 64, 300, 60).Value(size: 40).Bold().Inked().Left();
        // The row is aligned to its right end at 1100 + 764 = 1864, which leaves the same 56 to
        // the screen's edge as the title has on the left.
        var row = screen.At(1100, 64, 764, 60).Row(12).Aligned(1, .5f);
        row.Text("NextRunIn").Bold().Soft().Inked();
        row.Picture("icons/hourglass", size: 44);
        canvas.TimeLeftText = row.Value(size: 40).Bold().Gold().Inked();
    }

    private static void AddPanel(Screen screen, DailyRunCanvas canvas)
    {
        var panel = screen.At(792, 126, 1080, 876).On("interface/panel", padding: default, Widgets.Overhang);
        var rows = panel.At(Gaps.Padding, 8, 1000, 830).Column(Gaps.Tight);
        rows.Section("HeartsAndVirtues");
        canvas.Meter = new(rows.Area().Sized(height: 106).Object, VirtueTemplates.MenuVirtue);

        var dice = rows.Column(Gaps.Tight);
        canvas.DiceBlock = dice.Object;
        // Without a key the heading has no fixed text; the canvas gets the label to write it.
        canvas.DiceNumberText = dice.Section(key: null);
        canvas.DiceItemsGridLayoutGroup = dice.Grid(3, new(328, 52)).Object.Get<GridLayout>()!;

        // Section returns the label, and its parent is the heading's own line. The note is added
        // there, so it stands beside the word and not in a new row of the column.
        var heading = rows.Section("Modifiers").Object.Parent!;
        new Box(heading).Text("ModifiersEarnNothing", TextSizes.Least).Soft();
        // Two rows of 497 and the gap of 5 make 999, which just fits the column's width of 1000. A
        // wider RowSize needs a wider panel.
        canvas.ModifiersGridLayoutGroup = rows.Grid(2, RowSize, gap: 5).Object.Get<GridLayout>()!;

        // Centred on the panel, as 340 + 200 is half of 1080. It ends at 928 and so hangs 52 over
        // the panel's lower edge at 876.
        var start = panel.At(340, 848, 400, 80).Object.NewButton("Start", 0, 0, 400, 80, isPrimary: true);
        start.WithWordSize(TextSizes.Head).Object.Localize();
        start.OnClick.Add(canvas.OnClickStartDailyRunButton);
        // The three blocks before the start button have no entries here. They hold their places in
        // the order, so the button is the fourth block.
        canvas.Focus = panel.Object.Add<FocusBlocks>(focus => focus.Blocks = [new(), new(), new(), FocusBlock.Of(start)]);
    }

    private static void AddDebugButton(Screen screen, DailyRunCanvas canvas)
    {
        var debug = screen.Object.Add<RunModifiersDebugCanvas>();
        screen.At(1612, 996, 260, 60).Button("AnotherDay", debug.RandomizeDailyRunButtonPressed);
        screen.Object.When(debug.OnPopulateDailyRunDebug, canvas.OnPopulateDailyRunDebug);
    }
}
