using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Whenever a battle waits for the player, nothing lies over a button, and what has the focus answers.</summary>
public sealed class WaitingTests
{
    private const int StepsToOpenTooltip = 45,
        StepsToAnswer = 20,
        MostSteps = 180;

    /// <summary>So much of a button may be covered.</summary>
    private const float Sliver = .1f;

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

    private static DiceTargetCastSpacePanel? Panel => DiceTargetCastSpacePanel.InstanceOrNull;

    [Theory, MemberData(nameof(Moments))]
    public void Nothing_is_in_the_way(string moment, Key[] way)
    {
        using var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, "ConvertAction", 2)
            .WithSentinel("TinBeetle", rolls: new("CorruptAction", 1))
            .AgainstDummy(corruption: 2, rolls: new("CorruptAction", 1));
        foreach (var (die, action) in battle.Hand.Zip(["CorruptAction", "CorruptAction", "CorruptAction", "SeekAction", "PurifyAction"]))
            battle.Show(die, new(action, action == "SeekAction" ? EffectsValues.NO_VALUE : 2));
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

    private static IEnumerable<Key> Right(int times) => Enumerable.Repeat(Key.RightArrow, times);

    private static void Check(string moment)
    {
        World.Step(MostSteps);
        List<string> findings = [];
        foreach (var item in FindPlaces())
        {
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
        Input.CurrentZoomableInstance?.EndHover();
        Input.GoToZoomableInstance(item);
    }

    /// <summary>The focus of a screen, or of somebody who aims, stays where it is.</summary>
    private static List<ZoomableInstance?> FindPlaces()
    {
        List<ZoomableInstance?> places = [.. AllOf<ZoomableInstance>().Where(Input.IsInVerticalList)];
        // The button ends the choice.
        return ScreenStack.Current.Top is not null || places.Count == 0
            ? [null]
            : [.. places.OrderBy(static item => item == Panel?.CastZoom)];
    }

    private static IEnumerable<string> FindCovered()
    {
        var top = ScreenStack.Current.Top;
        var buttons = AllOf<Button>().FindAll(button => button.IsUsable && (top is null || button.Object.GetAbove<Screen>() == top));
        IEnumerable<(SceneObject Thing, Rect Outline)> covers =
        [
            .. AllOf<ActionDescriptionPanel>()
                .Where(static tooltip => tooltip.CanvasGroup.Alpha > 0)
                .Select(static tooltip => (tooltip.Object, tooltip.Column.Object.GetDrawnOutline())),
            .. AllOf<DialogueBox>().Select(static bubble => (bubble.Object, bubble.Object.GetDrawnOutline())),
            .. top is null ? AllOf<DiceInstance>().Select(static die => (die.Object, die.Object.GetOutline())) : [],
        ];
        return from button in buttons
            from cover in covers
            where ShareOf(button.Object.GetOutline(), cover.Outline) > Sliver
            select $"{cover.Thing.Name} covers {button.Object.Name}";
    }

    private static float ShareOf(Rect button, Rect cover)
    {
        var width = Math.Min(button.XMax, cover.XMax) - Math.Max(button.X, cover.X);
        var height = Math.Min(button.YMax, cover.YMax) - Math.Max(button.Y, cover.Y);
        return Math.Max(width, 0) * Math.Max(height, 0) / (button.Width * button.Height);
    }

    /// <summary>Something changes or is heard. Afterwards all is as it was.</summary>
    private static bool Answers(ZoomableInstance? item)
    {
        for (var step = 0; step < MostSteps && IsHeard(); step++)
            World.Step();
        var (before, isChoosing, chosen) = (Look(), Panel?.IsChoosing == true, Panel?.Chosen);
        World.Devices.Press(Key.Return);
        World.Step();
        World.Devices.Release(Key.Return);
        var answers = false;
        for (var step = 0; step < StepsToAnswer && !answers; step++)
        {
            World.Step();
            answers = Look() != before || IsHeard();
        }
        World.Step(StepsToOpenTooltip);
        if (isChoosing && item != Panel!.CastZoom && !Panel.Chosen.SequenceEqual(chosen!))
        {
            MoveTo(item!);
            Tap(Key.Return);
        }
        for (var presses = 0; presses < 3 && !isChoosing && Look() != before; presses++)
            Tap(presses == 0 ? Key.Backspace : Key.Escape);
        return answers;
    }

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

    private static void Tap(Key key)
    {
        World.Devices.Press(key);
        World.Step(2);
        World.Devices.Release(key);
        World.Step(StepsToOpenTooltip);
    }
}
