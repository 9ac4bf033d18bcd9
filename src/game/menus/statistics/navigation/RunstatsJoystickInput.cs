/*
 * Moves one focus over the parts of a run's page, kept as the current part and a line and element
 * within it. An arrow goes through Move, which first tries the same part and then the next part
 * that holds anything; leaving at the top closes the navigation. Scroll then brings the new line
 * into view. Opening a card starts one of two other inputs, and Step stays idle until that one
 * closes and has set the indexes here. Turning to another run resets the place and enters the new
 * run a frame later.
 */
using RunLines = System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyList<Ondrel.ZoomableInstance>>;

namespace Ondrel;

/// <summary>
/// Leads keys or a pad over everything that a past run shows, as if it all lay in one grid. The shoulder buttons turn to other runs,
/// and dice and sentinels open their card.
/// </summary>
public sealed class RunstatsJoystickInput : BaseJoystickInput
{
    public const float SCROLL_SPEED_DURATION = .15f;

    /// <summary>The modifiers stand above the path from this item on.</summary>
    private const int FirstItemBelowModifiers = 11;

    private CanvasRunStats canvasRunstats = null!;
    private Action? onFinished;
    private State currentState;
    private int lineIndex,
        elementIndex;
    private Tween? tweenerNavigation;

    /// <summary>The parts of a run, from the top. The virtues and the modifiers stand beside each other.</summary>
    private enum State
    {
        /// <summary>
        /// Stands for no place yet, and in GetNextState for no way on. The order of these values
        /// matters, since CountLinesAbove steps back through them with part - 1.
        /// </summary>
        None,
        Virtues,
        Modifiers,
        Path,
        Blessings,
        Sentinels,
        Dice,
        Exit,
    }

    private bool IsCardOpen =>
        InputManager.Navigation<RunstatsDicePreviewJoystickInput>().Enabled
        || InputManager.Navigation<RunstatsCompanionPreviewJoystickInput>().Enabled;

    private int TotalLineZoommables => CountLinesAbove(State.Exit);

    /// <summary>
    /// Gives null for a state without lines and for indexes that don't fit. A focus that isn't null
    /// therefore proves the indexes valid, which MoveWithinState relies on.
    /// </summary>
    public override ZoomableInstance? GetCurrentZoomableInstance() =>
        LinesOf(currentState).ElementAtOrDefault(lineIndex)?.ElementAtOrDefault(elementIndex).OrNull();

    public void Initialize(CanvasRunStats canvasRunstats, Action onFinished)
    {
        this.canvasRunstats = canvasRunstats;
        this.onFinished = onFinished;
        canvasRunstats.Arrows.FadeGlyphs(value: true);
        Enabled = true;
        Reset();
    }

    /// <summary>To the first thing of the run, once it is in its place.</summary>
    public void Reset()
    {
        SetSelectedElementIndex(0, 0);
        currentState = State.None;
        this.InvokeAfterFrame(() =>
        {
            // From None, Down leads to the first part that holds something. The state is checked
            // again because the player may have moved or left during the wait; if the run has
            // nothing to show, Move closes the navigation.
            if (Enabled && currentState == State.None)
                Move(Arrow.Down);
        });
    }

    public void SetSelectedElementIndex(int lineIndex, int elementIndex) => (this.lineIndex, this.elementIndex) = (lineIndex, elementIndex);

    public void Disable()
    {
        if (!Enabled)
            return;
        // The cards go first, because closing one writes the selected indexes that the focus is
        // read from.
        InputManager.Navigation<RunstatsCompanionPreviewJoystickInput>().Disable();
        InputManager.Navigation<RunstatsDicePreviewJoystickInput>().Disable();
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        canvasRunstats.Arrows.FadeGlyphs(value: false);
        canvasRunstats.SelectPrompt.SetActive(true);
        Enabled = false;
        // The press that leads out must not mean anything to the screen around the run.
        InputManager.InvokeAfterFrame(onFinished);
    }

    public void NextRun() => TurnTo(canvasRunstats.Arrows.NextButton);

    public void PreviousRun() => TurnTo(canvasRunstats.Arrows.PreviousButton);

    protected override void Step()
    {
        if (!IsLeading || IsCardOpen)
            return;
        if (GetArrow() is { } arrow)
            Move(arrow);
        else if (InputManager.GetSelectButtonUp())
            OpenCard();
        else if (InputManager.GetPlayButtonUp() || InputManager.GetCancelButtonUp() || InputManager.GetStartButtonUp())
            Disable();
        else if (InputManager.GetRightShoulderButtonUp())
            NextRun();
        else if (InputManager.GetLeftShoulderButtonUp())
            PreviousRun();
        else if (tweenerNavigation is not { IsPlaying: true })
            KeepFocus();
    }

    /// <summary>Where a direction leads from a part; nowhere, unless it is said here.</summary>
    private static State GetNextState(State from, Arrow arrow) =>
        (from, arrow) switch
        {
            (State.None, Arrow.Down) => State.Virtues,
            (State.Virtues, Arrow.Right) => State.Modifiers,
            (State.Modifiers, Arrow.Left) => State.Virtues,
            (State.Virtues or State.Modifiers, Arrow.Up) => State.Exit,
            (State.Virtues or State.Modifiers, Arrow.Down) => State.Path,
            (State.Path, Arrow.Up) => State.Virtues,
            (State.Path, Arrow.Down) => State.Blessings,
            (State.Blessings, Arrow.Up) => State.Path,
            (State.Blessings, Arrow.Down) => State.Sentinels,
            (State.Sentinels, Arrow.Up) => State.Blessings,
            (State.Sentinels, Arrow.Down) => State.Dice,
            (State.Dice, Arrow.Up) => State.Sentinels,
            _ => State.None,
        };

    private RunLines LinesOf(State state) =>
        state switch
        {
            State.Virtues => canvasRunstats.Virtues.Lines,
            State.Modifiers => canvasRunstats.Modifiers.Lines,
            State.Path => canvasRunstats.Paths.Lines,
            State.Blessings => canvasRunstats.Blessings.Lines,
            State.Sentinels => canvasRunstats.Sentinels.Lines,
            State.Dice => canvasRunstats.Dice.Lines,
            _ => [],
        };

    /// <summary>
    /// The virtues and modifiers share their lines, so only the longer of the two counts. With 2
    /// lines of virtues, 1 of modifiers and 3 of path, the blessings start at 2 + 3 = 5.
    /// </summary>
    private int CountLinesAbove(State part) =>
        part switch
        {
            <= State.Modifiers => 0,
            State.Path => Math.Max(LinesOf(State.Virtues).Count, LinesOf(State.Modifiers).Count),
            _ => CountLinesAbove(part - 1) + LinesOf(part - 1).Count,
        };

    private void Move(Arrow arrow)
    {
        // Kept from before the move, because it helps to choose the element in the new line and
        // still has to lose its hover once the indexes point elsewhere.
        var focus = GetCurrentZoomableInstance();
        var isMoved = MoveWithinState(arrow, focus) || MoveToNextState(arrow, focus);
        if (!isMoved)
        {
            if (focus is null)
                Disable();
            return;
        }
        focus?.EndHover();
        // A move to Exit counts as moved but has already closed the navigation, so there is
        // nothing to scroll to.
        if (!Enabled)
            return;
        canvasRunstats.SelectPrompt.SetActive(GetCurrentZoomableInstance() is CompendiumItem);
        Scroll();
    }

    private bool MoveWithinState(Arrow arrow, ZoomableInstance? focus)
    {
        if (focus is null)
            return false;
        var lines = LinesOf(currentState);
        if (arrow is Arrow.Left or Arrow.Right)
        {
            var next = elementIndex + (arrow == Arrow.Right ? 1 : -1);
            // Failing at the end of a line isn't final: Move then asks for the next part, which is
            // how Right leads from the virtues to the modifiers.
            if (next < 0 || next >= lines[lineIndex].Count)
                return false;
            elementIndex = next;
            return true;
        }
        var nextLine = lineIndex + (arrow == Arrow.Down ? 1 : -1);
        if (lines.ElementAtOrDefault(nextLine) is not { } line)
            return false;
        (lineIndex, elementIndex) = (nextLine, line.IndexOfNearest(focus));
        return true;
    }

    /// <summary>Past all parts that this run doesn't have.</summary>
    private bool MoveToNextState(Arrow arrow, ZoomableInstance? focus)
    {
        var next = GetNextState(currentState, arrow);
        if (next == State.Virtues && GoesToModifiers())
            next = State.Modifiers;
        for (; next != State.None; next = GetNextState(next, arrow))
        {
            if (next == State.Exit)
            {
                Disable();
                return true;
            }
            // Left from the modifiers of a run without virtues is turned back to the modifiers by
            // GoesToModifiers. Skipping the current part keeps that from counting as a move.
            if (next != currentState && TryEnter(next, arrow, focus))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Without virtues, the way to them leads to the modifiers instead. From the path, element 11
    /// and those after it go up to the modifiers if there are some, while element 10 goes up to the
    /// virtues.
    /// </summary>
    private bool GoesToModifiers() =>
        LinesOf(State.Virtues).Count == 0
        || currentState == State.Path && elementIndex >= FirstItemBelowModifiers && LinesOf(State.Modifiers).Count > 0;

    private bool TryEnter(State state, Arrow arrow, ZoomableInstance? focus)
    {
        var lines = LinesOf(state);
        if (lines.Count == 0)
            return false;
        var line = arrow switch
        {
            Arrow.Down => 0,
            Arrow.Up => lines.Count - 1,
            _ => lineIndex < lines.Count ? lineIndex : 0,
        };
        currentState = state;
        lineIndex = line;
        elementIndex = focus is null ? 0 : lines[line].IndexOfNearest(focus);
        return true;
    }

    private void Scroll()
    {
        var last = TotalLineZoommables - 1;
        // Position 1 is the top and 0 the bottom. With 9 lines in all and 4 above the focus, the
        // target is 1 - 4 / 8 = .5; a single line gives 1 without dividing by zero.
        var target = last > 0 ? 1 - (CountLinesAbove(currentState) + lineIndex) / (float)last : 1;
        tweenerNavigation?.Kill();
        var view = canvasRunstats.ScrollView;
        if (view.CanScroll && view.Position != target)
            tweenerNavigation = view.TweenPosition(target, SCROLL_SPEED_DURATION);
    }

    private void OpenCard()
    {
        if (GetCurrentZoomableInstance() is not CompendiumItem item)
        {
            World.Focus.Refuse();
            return;
        }
        item.EndHover();
        // The click comes before Initialize, which reads from the canvas what is open. A
        // CompendiumItem outside the dice is treated as a sentinel.
        item.OnClick();
        if (currentState == State.Dice)
            InputManager.Navigation<RunstatsDicePreviewJoystickInput>().Initialize(canvasRunstats.RunStatsDicePreviewCanvas);
        else
            InputManager.Navigation<RunstatsCompanionPreviewJoystickInput>().Initialize(canvasRunstats.RunStatsCompanionPreviewCanvas);
    }

    private void TurnTo(Button arrow)
    {
        if (!arrow.Interactable)
            return;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        // Reset's move waits a frame, so it enters the lines of the run that the click turns to,
        // not those shown now.
        Reset();
        arrow.Click();
    }
}
