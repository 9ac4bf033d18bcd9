/*
 * Walks through every listed screen with the arrow keys and checks that whatever takes the focus
 * reacts to Return. FindPlaces explores a screen in one world and returns, for each kind of focus,
 * the keys that lead to it. The theory then replays each of these ways in a fresh world, where it
 * looks for buttons under the tooltip and calls Answers. An answer is a change in what Look
 * returns or a sound on one of two buses. The lesson test uses the same check on units to which it
 * moves the focus itself.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>
/// Whatever keys or a pad come to does something when it is pressed, or tells that it can't. Its tooltip leaves the buttons in sight.
/// </summary>
public sealed class SelectTests
{
    /// <summary>
    /// All of these count world steps except MostPresses, which limits the key presses of one
    /// exploration.
    /// </summary>
    private const int StepsToAnswer = 25,
        StepsToMove = 26,
        StepsToOpenTooltip = 20,
        LongestSound = 180,
        LongestWait = 600,
        MostPresses = 400;

    /// <summary>
    /// The order decides which untried arrow is pressed first and which of two equally short ways
    /// is found.
    /// </summary>
    private static readonly Key[] Arrows = [Key.DownArrow, Key.RightArrow, Key.UpArrow, Key.LeftArrow];

    /// <summary>Developers have a mouse, and in a run another lead has this choice.</summary>
    private static readonly string[] Unled = ["Developer", "SentinelChoice"];

    /// <summary>Each screen and, by the keys that lead there, what it asks in between.</summary>
    public static TheoryData<string, Key[]> Moments
    {
        get
        {
            TheoryData<string, Key[]> moments = new()
            {
                { "PadBattle", [Key.Return] },
                { "PadBattle", [Key.Tab] },
                { "Precision", [Key.Backspace] },
            };
            // The names in Unled are compared as prefixes, so one entry leaves out a whole group
            // of samples.
            foreach (var sample in Sample.All)
                if (!Array.Exists(Unled, sample.Name.StartsWith))
                    moments.Add(sample.Name, []);
            return moments;
        }
    }

    [Theory, MemberData(nameof(Moments))]
    public void All_that_has_the_focus_answers_and_its_tooltip_hides_no_button(string sample, Key[] before)
    {
        // The exploration is finished before the parallel part begins. Each place then opens its
        // own world, so pressing Return at one can't disturb another, and all faults are reported
        // together.
        Expect.None(FindPlaces(sample, before).AsParallel().SelectMany(place => FindWrong(place.Key, place.Value)));

        List<string> FindWrong(string place, Key[] way)
        {
            using var world = Open(sample, [.. before, .. way]);
            using var _ = world.Enter();
            world.Step(StepsToOpenTooltip);
            // The tooltip has to be examined before Answers, whose Return may close it or change
            // the screen.
            List<string> wrong = [.. FindHiddenButtons(world).Select(button => $"The tooltip of {place} hides {button.Object.Name}")];
            if (!Answers(world))
                wrong.Add($"{place} is silent after {string.Join(", ", way)}");
            return wrong;
        }
    }

    [Theory, InlineData("TutorialPreview"), InlineData("TutorialVirtues"), InlineData("TutorialFreeVirtue")]
    public void So_do_the_units_in_a_lesson(string lineBefore)
    {
        using var game = new FirstStart(usesPad: true);
        game.PlayUntil(() => FirstStart.Line == lineBefore);
        game.PlayUntil(static () => BattleBot.IsFree && !GameStateManager.Instance.DisableCurrentStateInput);
        var input = InputManager.Instance;
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
        {
            // The hover is ended by hand because the focus jumps straight to the unit instead of
            // being led there by keys.
            input.CurrentZoomableInstance?.EndHover();
            input.GoToZoomableInstance(unit.Get<TargetUnitZoomableInstance>()!);
            game.World.Step(StepsToMove);
            Assert.True(Answers(game.World), unit.Name);
            // Backs out of what Return may have begun, before the focus goes to the next unit.
            Press(game.World, Key.Backspace);
        }
    }

    /// <summary>One of each kind, and the shortest way to it.</summary>
    private static Dictionary<string, Key[]> FindPlaces(string sample, Key[] before)
    {
        using var world = Open(sample, before);
        using var _ = world.Enter();
        // A map of the moves made so far: which place each arrow led to from each place.
        Dictionary<(Component From, Key Key), Component> ways = [];
        Dictionary<string, Key[]> places = [];
        var start = FindFocus(world);
        // Each round notes the place in focus and then makes one press towards the nearest place
        // with an untried arrow. It ends when no such place can be reached, when the focus is lost
        // or after MostPresses.
        for (var presses = 0; presses < MostPresses && FindFocus(world) is { } focus; presses++)
        {
            // TryAdd keeps the first way found to a kind, the shortest among the moves known at
            // that time.
            if (FindWay(start!, place => place == focus) is { } wayHere)
                places.TryAdd(KindOf(focus), wayHere);
            if (FindWay(focus, place => FindUntried(place) is not null) is not { } way)
                break;
            // An empty way means that the focus itself has an untried arrow. For a way of Down,
            // Right only Down is pressed, and the next round plans again from wherever the focus
            // really went.
            var key = way.Length > 0 ? way[0] : FindUntried(focus)!.Value;
            Press(world, key);
            // A press that loses the focus is noted as staying in place, so it still counts as
            // tried.
            ways[(focus, key)] = FindFocus(world) ?? focus;
        }
        return places;

        // The cast to Key? makes FirstOrDefault return null when all four arrows are tried, not
        // the enum's default key.
        Key? FindUntried(Component place) =>
            Arrows.Where(key => !ways.ContainsKey((place, key))).Select(static key => (Key?)key).FirstOrDefault();

        // A breadth-first search over the known moves, so the first match has the fewest presses.
        // The starting place is tested too and gives an empty way; null means that nothing wanted
        // can be reached.
        Key[]? FindWay(Component from, Predicate<Component> isWanted)
        {
            HashSet<Component> seen = [from];
            Queue<(Component Place, Key[] Way)> open = new([(from, [])]);
            while (open.TryDequeue(out var at))
            {
                if (isWanted(at.Place))
                    return at.Way;
                foreach (var key in Arrows)
                    if (ways.TryGetValue((at.Place, key), out var next) && seen.Add(next))
                        open.Enqueue((next, [.. at.Way, key]));
            }
            return null;
        }
    }

    /// <summary>
    /// The caller owns the world and must dispose it. It must also enter it again, since the entry
    /// made here ends on return.
    /// </summary>
    private static World Open(string sample, Key[] way)
    {
        var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Sample.Open(world, sample, withPad: true);
        world.Step(3 * Clock.StepsPerSecond);
        if (InputManager.InstanceOrNull is { IsJoystickBeingUsed: false } input)
            input.ChangeToKeyboardOrJoystick();
        // Waits in strides of 26 steps until something has the focus and no gesture is being read.
        // With a limit of 600 that is at most 24 strides, or 624 steps.
        for (var step = 0; step < LongestWait && (FindFocus(world) is null || PadGestures.IsReading); step += StepsToMove)
            world.Step(StepsToMove);
        foreach (var key in way)
            Press(world, key);
        return world;
    }

    /// <summary>Buttons that could be pressed if no tooltip lay over them.</summary>
    private static HashSet<Button> FindHiddenButtons(World world)
    {
        List<Rect> tooltips =
        [
            .. world
                .Scenes.Active.Objects.SelectMany(static top => top.AllBelow<ActionDescriptionPanel>())
                .Where(static tooltip => tooltip.CanvasGroup.Alpha > .5f)
                .SelectMany(static tooltip => new[] { tooltip.Column, tooltip.ExtraColumn })
                .Where(static column => column.Object.IsActive)
                .Select(static column => column.Object.GetDrawnOutline()),
        ];
        HashSet<Button> hidden = [];
        List<(Button? Button, Rect Outline)> above = [];
        // Goes through the scene order backwards, so that whatever is already in the list of
        // things above lies over the present one.
        foreach (var (what, around) in new SceneOrder().Collect(world).ToArray().Reverse())
        {
            if (!what.IsPointerTarget || !around.BlocksPointer || IsTransparent(what.Object))
                continue;
            var outline = what.Object.OnScreen(what.GetHitRect());
            var button = what.Object.GetAbove<Button>();
            // A button counts as hidden when its centre lies under a tooltip and nothing else
            // covers that point. Other parts of the same button don't count as cover, and the
            // focused button is exempt.
            if (
                button is { IsUsable: true }
                && button != world.Focus.Shown
                && tooltips.Exists(tooltip => tooltip.Contains(outline.Center))
                && !above.Exists(thing => thing.Button != button && thing.Outline.Contains(outline.Center))
            )
                hidden.Add(button);
            // Things without a button are added as well, since a plain panel also keeps the
            // pointer from what is below.
            above.Add((button, outline));
        }
        return hidden;

        // Tooltips must be passed over here. Otherwise they would count as cover themselves, and
        // the buttons below them would not be reported.
        static bool IsTransparent(SceneObject thing) =>
            thing.GetAbove<ActionDescriptionPanel>() is not null || thing.GetAbove<MouseInputBlockerCanvas>() is not null;
    }

    private static Component? FindFocus(World world) => world.Focus.Shown ?? (Component?)HighlightCursorCanvas.InstanceOrNull?.Highlighted;

    /// <summary>
    /// The on or off at the end makes a usable and an unusable control of the same type two kinds,
    /// so both get tried. Where no Control is found the value is null, which counts as on.
    /// </summary>
    private static string KindOf(Component focus)
    {
        var isUsable = focus is MouseOverButtons button ? button.IsButtonClickable() : focus.Object.GetAbove<Control>()?.IsUsable;
        return $"{focus.Object.Parent?.Name} > {focus.GetType().Name} ({(isUsable == false ? "off" : "on")})";
    }

    private static void Press(World world, Key key)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(StepsToMove);
    }

    private static bool Answers(World world)
    {
        // Lets earlier sounds fade first, because a sound left over from moving the focus would
        // pass for an answer.
        for (var step = 0; step < LongestSound && IsHeard(world); step++)
            world.Step();
        var before = Look(world);
        world.Devices.Press(Key.Return);
        world.Step(2);
        world.Devices.Release(Key.Return);
        for (var step = 0; step < StepsToAnswer; step++)
        {
            world.Step();
            if (Look(world) != before || IsHeard(world))
                return true;
        }
        return false;
    }

    /// <summary>
    /// The elements are typed as object, so comparing two looks compares references. Another state,
    /// screen or focus is a change, but a new value inside the same object is not.
    /// </summary>
    private static (object?, object?, object?, object?, object?) Look(World world) =>
        (
            world.Scenes.Active,
            GameStateManager.InstanceOrNull?.CurrentState,
            ScreenStack.Current.Top,
            BattleHandler.InstanceOrNull?.CurrentActionInstance,
            FindFocus(world)
        );

    private static bool IsHeard(World world) => world.Sounds.Bus("bus:/SFX").Count + world.Sounds.Bus("bus:/UI").Count > 0;
}
