/*
 * Brings the game to moments of choice, then measures what overlaps and tries whether Return has
 * an effect. The tests for battles and rewards hand over to Check, which visits the places from
 * FindPlaces, lets tooltips open, asks FindCovered for overlaps and asks Answers to press the key.
 * The shop test has its own loop, but shares FindTooltips and ShareOf. Findings are collected and
 * asserted at the end, so one run lists them together. The helpers read World.Current and
 * singletons, so the battle or node has to stay alive until the checks are over.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>
/// Whenever the player has to choose, nothing lies over a button or what the choice is about, and what has the focus answers.
/// </summary>
public sealed class WaitingTests
{
    /// <summary>
    /// Counted in world steps. MostSteps serves both as the time to let a scene settle and as the
    /// upper bound when waiting for sounds to end.
    /// </summary>
    private const int StepsToOpenTooltip = 45,
        StepsToAnswer = 20,
        MostSteps = 180;

    /// <summary>So much of a button may be covered.</summary>
    private const float Sliver = .1f;

    /// <summary>So much of a price tag is the rim below its number.</summary>
    private const float Rim = .2f;

    /// <summary>Each with the keys that lead there from the first die in the hand.</summary>
    public static TheoryData<string, Key[]> Moments =>
        new()
        {
            { "In the turn", [] },
            { "Aiming", [Key.Return] },
            { "Choosing dice", [Key.C, Key.Return] },
            { "With one of two dice", [Key.C, Key.Return, Key.Return] },
            { "With two dice", [Key.C, Key.Return, Key.Return, Key.Return] },
            { "Searching the bag", [.. Right(3), Key.Return, Key.Return] },
            { "After the victory", [.. Right(4), Key.Return, Key.Return] },
        };

    private static World World => World.Current;

    private static InputManager Input => InputManager.Instance;

    /// <summary>
    /// Null outside a battle that has this panel, which is why callers compare with `== true` or
    /// use `?.`.
    /// </summary>
    private static DiceTargetCastSpacePanel? Panel => DiceTargetCastSpacePanel.InstanceOrNull;

    [Theory, MemberData(nameof(Moments))]
    public void Nothing_is_in_the_way(string moment, Key[] way)
    {
        var setup = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "ConvertAction", 2)
            .WithSentinel("TinBeetle", rolls: new("CorruptAction", 1));
        // Victory has to be in reach of the few keys of its row, so that moment gets one enemy;
        // the others get three, which also puts more gauges on the screen to be covered.
        for (var enemies = moment == "After the victory" ? 1 : 3; enemies > 0; enemies--)
            setup.AgainstDummy(corruption: 2, rolls: new("CorruptAction", 1));
        using var battle = setup;
        // Zip pairs dice and actions in order and stops at the shorter list, so a hand of fewer
        // than five dice simply leaves the last actions out. SeekAction is shown without a value,
        // the others with 2.
        foreach (var (die, action) in battle.Hand.Zip(["CorruptAction", "CorruptAction", "CorruptAction", "SeekAction", "PurifyAction"]))
            battle.Show(die, new(action, action == "SeekAction" ? EffectsValues.NO_VALUE : 2));
        // The key sequences count from the first die, so the focus must be there before any key is
        // tapped; `Right(3)` then leads to the fourth die, which shows SeekAction.
        battle.Do(() => MoveTo(battle.Hand[0]));
        foreach (var key in way)
            Tap(key);
        Check(moment);
    }

    [Theory, InlineData("SafeChest"), InlineData("Telescope"), InlineData("DuplicateDie")]
    public void Nothing_is_in_the_way_of_rewards(string reward)
    {
        using var node = new NodeTest(reward, withPad: true);
        Check(reward);
    }

    /// <summary>What is pointed at in a shop doesn't hide the prices to compare it with.</summary>
    [Theory, InlineData("ForgeShop"), InlineData("EpicShop"), InlineData("SentinelShop")]
    public void Prices_are_left_in_sight(string shop)
    {
        using var node = new NodeTest(shop);
        World.Step(MostSteps);
        List<string> findings = [];
        // Taken once before the loop: the same wares are both what is pointed at and what must
        // stay readable.
        var wares = AllOf<ShopItemInstance>().FindAll(static item => item.IsShopItemInstanceActive);
        foreach (var thing in wares.SelectMany(static item => item.Object.AllBelow<ZoomableInstance>()))
        {
            // Hovering is started and ended by hand for each thing, with time after both, so that
            // the tooltip of one is gone before the next is measured.
            thing.BeginHover();
            World.Step(StepsToOpenTooltip);
            findings.AddRange(
                from ware in wares
                from tooltip in FindTooltips()
                where ShareOf(ware.PriceTagSceneObject.GetDrawnOutline(), tooltip.Outline) > Rim
                select $"That of {thing.Object.Name} covers the price of {ware.Object.Name}"
            );
            thing.EndHover();
            World.Step(StepsToOpenTooltip);
        }
        // Without wares the loop would find nothing and the test would pass without having looked
        // at anything.
        Assert.NotEmpty(wares);
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    private static IEnumerable<Key> Right(int times) => Enumerable.Repeat(Key.RightArrow, times);

    private static void Check(string moment)
    {
        World.Step(MostSteps);
        List<string> findings = [];
        foreach (var item in FindPlaces())
        {
            // Null stands for the focus as the screen or the aiming player has it; moving it would
            // test another situation.
            if (item is not null)
                MoveTo(item);
            World.Step(StepsToOpenTooltip);
            var place = $"{moment}, at {item?.Object.Name ?? "the focus"}";
            findings.AddRange(FindCovered().Select(covered => $"{place}: {covered}"));
            if (!Answers(item))
                findings.Add($"{place}: Select does nothing");
        }
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    private static void MoveTo(ZoomableInstance item)
    {
        // The old hover is ended first, so that its tooltip isn't counted against the new place.
        Input.CurrentZoomableInstance?.EndHover();
        Input.GoToZoomableInstance(item);
    }

    /// <summary>The focus of a screen, or of somebody who aims, stays where it is.</summary>
    private static List<ZoomableInstance?> FindPlaces()
    {
        // With a screen on top, or nothing in the list, the result is a single null, so Check
        // still runs once. Otherwise false sorts before true, which puts the panel's cast button
        // last and leaves the others in their order; without a panel nothing equals null and the
        // order is unchanged.
        List<ZoomableInstance?> places = [.. AllOf<ZoomableInstance>().Where(Input.IsInVerticalList)];
        // The button ends the choice.
        return ScreenStack.Current.Top is not null || places.Count == 0
            ? [null]
            : [.. places.OrderBy(static item => item == Panel?.CastZoom)];
    }

    private static IEnumerable<string> FindCovered()
    {
        var top = ScreenStack.Current.Top;
        // A button without a CanvasGroup counts as visible, since null doesn't match `{ Alpha: 0
        // }`. Under an open screen just the buttons of that screen matter.
        var buttons = AllOf<Button>()
            .FindAll(button =>
                button.IsUsable
                && button.Object.Get<CanvasGroup>() is not { Alpha: 0 }
                && (top is null || button.Object.GetAbove<Screen>() == top)
            );
        List<(SceneObject Thing, Rect Outline)> tooltips = FindTooltips();
        // Dice count as covers only while no screen is open. Tooltips and speech bubbles are
        // measured by what is drawn, dice by their plain outline.
        IEnumerable<(SceneObject Thing, Rect Outline)> covers =
        [
            .. tooltips,
            .. AllOf<DialogueBox>().Select(static bubble => (bubble.Object, bubble.Object.GetDrawnOutline())),
            .. top is null ? AllOf<DiceInstance>().Select(static die => (die.Object, die.Object.GetOutline())) : [],
        ];
        var covered =
            from button in buttons
            from cover in covers
            where ShareOf(button.Object.GetOutline(), cover.Outline) > Sliver
            select $"{cover.Thing.Name} covers {button.Object.Name}";
        // The second query looks at tooltips alone, not at bubbles or dice, and is skipped under a
        // screen. Both queries are lazy and run when Check adds them to its findings.
        return covered.Concat(
            from thing in top is null ? FindSubjectsOfChoice() : []
            from tooltip in tooltips
            where ShareOf(thing.GetOutline(), tooltip.Outline) > Sliver
            select $"{tooltip.Thing.Name} covers {thing.Parent!.Name}/{thing.Name}"
        );
    }

    /// <summary>
    /// Panels faded out entirely stay in the scene, so they are left out by their alpha. The
    /// outline is that of the column, not of the panel's own object.
    /// </summary>
    private static List<(SceneObject Thing, Rect Outline)> FindTooltips() =>
        [
            .. AllOf<ActionDescriptionPanel>()
                .Where(static tooltip => tooltip.CanvasGroup.Alpha > 0)
                .Select(static tooltip => (tooltip.Object, tooltip.Column.Object.GetDrawnOutline())),
        ];

    /// <summary>The enemies' gauges and what the keys do, and while dice are chosen those of the sentinels and what is asked.</summary>
    private static List<SceneObject> FindSubjectsOfChoice()
    {
        List<SceneObject> things =
        [
            .. AllOf<CorruptedAnimalCorruptionGauge>().Select(static gauge => gauge.Object),
            .. AllOf<BattleJoystickKeyboardGlyphPanel>()
                .Where(static row => row.FadeCanvasGroup.CanvasGroupAlpha > 0)
                .SelectMany(static row => row.JoystickKeyboardGlyphs)
                .Select(static prompt => prompt.GlyphFrame)
                .Where(static prompt => prompt.IsActive),
        ];
        // The dice of companions and the labels directly under "Banner" matter only while dice are
        // being chosen, so they are added just then.
        if (Panel?.IsChoosing == true)
            things.AddRange([
                .. AllOf<DiceInstance>().Where(static die => die.DiceOwnerEnum == DiceOwnerEnum.COMPANION).Select(static die => die.Object),
                .. Panel
                    .Object.AllBelow<Label>()
                    .Where(static label => label.Object.Parent!.Name == "Banner")
                    .Select(static label => label.Object),
            ]);
        return things;
    }

    /// <summary>
    /// The part of the first rectangle that the second overlaps, from 0 to 1. A button of 100 by 40
    /// with an overlap of 50 by 20 gives 1000 / 4000 = 0.25, which is above Sliver. The order of
    /// the arguments matters, because the area of the first is the divisor and must not be zero.
    /// </summary>
    private static float ShareOf(Rect button, Rect cover)
    {
        var width = Math.Min(button.XMax, cover.XMax) - Math.Max(button.X, cover.X);
        var height = Math.Min(button.YMax, cover.YMax) - Math.Max(button.Y, cover.Y);
        // Width and height are clamped one by one: for rectangles apart in both directions both
        // are negative, and their product would look like an overlap.
        return Math.Max(width, 0) * Math.Max(height, 0) / (button.Width * button.Height);
    }

    /// <summary>Something changes or is heard. Afterwards all is as it was.</summary>
    private static bool Answers(ZoomableInstance? item)
    {
        // Sounds still playing from the move would pass for an answer, so they are given up to
        // MostSteps to end.
        for (var step = 0; step < MostSteps && IsHeard(); step++)
            World.Step();
        // Taken before the key is pressed; the comparison and the undoing below both depend on it.
        var (before, isChoosing, chosen) = (Look(), Panel?.IsChoosing == true, Panel?.Chosen);
        World.Devices.Press(Key.Return);
        World.Step();
        World.Devices.Release(Key.Return);
        var answers = false;
        // Stops at the first change or sound, since a short sound may be over by the end of the
        // wait.
        for (var step = 0; step < StepsToAnswer && !answers; step++)
        {
            World.Step();
            answers = Look() != before || IsHeard();
        }
        World.Step(StepsToOpenTooltip);
        // Return on a die changes what is chosen, so a second Return on the same die takes that
        // back. The cast button is excepted, because it doesn't toggle a die.
        if (isChoosing && item != Panel!.CastZoom && !Panel.Chosen.SequenceEqual(chosen!))
        {
            MoveTo(item!);
            Tap(Key.Return);
        }
        // Outside a choice of dice the way back is Backspace, then Escape at most twice, ending as
        // soon as the state looks as before.
        for (var presses = 0; presses < 3 && !isChoosing && Look() != before; presses++)
            Tap(presses == 0 ? Key.Backspace : Key.Escape);
        return answers;
    }

    /// <summary>
    /// Comparing two of these with `!=` goes element by element and by reference, so another object
    /// in any place counts as a change. Missing singletons give null, which equals null.
    /// </summary>
    private static (object?, object?, object?, object?) Look() =>
        (
            GameStateManager.Instance.CurrentState,
            ScreenStack.Current.Top,
            BattleHandler.InstanceOrNull?.CurrentActionInstance,
            HighlightCursorCanvas.InstanceOrNull?.Highlighted
        );

    private static bool IsHeard() => World.Sounds.Bus("bus:/SFX").Count + World.Sounds.Bus("bus:/UI").Count > 0;

    private static List<T> AllOf<T>()
        where T : Component => [.. World.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<T>())];

    /// <summary>
    /// The key is held for two steps so that the game can notice it, and the wait afterwards lets
    /// whatever it opened appear before the next key.
    /// </summary>
    private static void Tap(Key key)
    {
        World.Devices.Press(key);
        World.Step(2);
        World.Devices.Release(key);
        World.Step(StepsToOpenTooltip);
    }
}
