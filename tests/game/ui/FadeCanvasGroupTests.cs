/*
 * Checks the order in which a fade calls its hooks and its action, and what the screen is like at
 * each call. NewFade builds the screen and makes every hook call Note, which adds a name and the
 * current State to the list seen. The tests compare that list, or only the names in it, after a
 * number of steps. A full fade is over within 26 steps, so shorter waits look into the middle of
 * one.
 */
namespace Ondrel.Tests;

/// <summary>Each hook and action notes what the screen is like at that moment.</summary>
public sealed class FadeCanvasGroupTests : GameTest
{
    private readonly List<string> seen = [];
    private readonly SceneObject screen;

    public FadeCanvasGroupTests() => screen = SceneObject.NewRect("Screen");

    [Fact]
    public void A_fade_in_calls_the_action_before_its_last_hook()
    {
        var fade = NewFade(it => it.DisableInteractionDuringFadeIn = true);
        Assert.Equal("hidden", State());
        fade.Fade(toggle: true, () => Note("action"));
        World.Step(11);
        Assert.Equal("seen, blocks", State());
        Assert.Equal(.75f, fade.CanvasGroupAlpha, .01f);
        World.Step(15);
        // The screen is usable only after the last hook: "in end" doesn't have it yet, but the
        // state read afterwards does.
        Assert.Equal(["in: hidden", "action: seen, blocks", "in end: seen, blocks"], seen);
        Assert.Equal("seen, usable, blocks", State());
    }

    [Fact]
    public void A_fade_out_calls_the_action_last_when_nothing_is_left()
    {
        var fade = NewFade(it =>
        {
            it.StartFadeCanvasEnabledAndWithFullAlpha = true;
            it.DisableSceneObjectAfterFadeOut = true;
        });
        fade.Fade(toggle: false, () => Note("action"));
        // The pointer is let through between the fifth and the sixth step, long before the screen
        // is gone.
        World.Step(5);
        Assert.Equal("seen, usable, blocks", State());
        World.Step();
        Assert.Equal("seen, usable", State());
        World.Step(20);
        // The last hook still finds the object active and the canvas on. Both go off before the
        // action, which therefore notes "gone".
        Assert.Equal(["out: seen, usable, blocks", "out end: hidden, canvas, usable", "action: gone"], seen);
        seen.Clear();
        // Without a duration the alpha is 1 at once. The first hook still runs before that, and
        // the last one comes only with the next steps.
        fade.Fade(toggle: true, fadeDurationOverride: 0);
        Assert.Equal(1, fade.CanvasGroupAlpha);
        Assert.Equal(["in: hidden, usable"], seen);
        World.Step(2);
        Assert.Equal("in end: seen, usable, blocks", seen[^1]);
    }

    [Fact]
    public void The_last_fade_wins_and_the_one_it_stops_stays_silent()
    {
        var fade = NewFade(it => it.StartFadeCanvasEnabledAndWithFullAlpha = true);
        fade.Fade(toggle: false, () => Note("never"));
        World.Step(10);
        var alpha = fade.CanvasGroupAlpha;
        fade.OnFade(toggle: true);
        // The new fade goes on from the alpha that the old one had reached, without a jump.
        Assert.InRange(fade.CanvasGroupAlpha, alpha, alpha + .1f);
        World.Step(30);
        Assert.Equal("seen, usable, blocks", State());
        // The stopped fade calls neither its last hook nor its action.
        Assert.Equal(["out", "in", "in end"], seen.Select(line => line.Split(':')[0]));
    }

    /// <summary>A prompt that answers its own end with the next fade must not be switched off by the old one.</summary>
    [Fact]
    public void A_fade_started_from_a_hook_is_the_only_one()
    {
        var fade = NewFade(it => it.StartFadeCanvasEnabledAndWithFullAlpha = true);
        // The end of the first fade out starts a fade in, whose action starts a second fade out.
        // That action comes before the last hook, so "in end" is never noted.
        fade.OnFadeOutEnded.Add(() => fade.Fade(toggle: true, () => fade.Fade(toggle: false, () => Note("last"))));
        fade.Fade(toggle: false, () => Note("never"));
        World.Step(2 * 26);
        // Done while the second fade out runs, or its end would start another round. This also
        // removes the hook that notes "out end", so the list closes with "out" and "last".
        fade.OnFadeOutEnded.Clear();
        World.Step(40);
        Assert.Equal(["out", "out end", "in", "out", "last"], seen.Select(line => line.Split(':')[0]));
        Assert.Equal("hidden, usable", State());
    }

    [Fact]
    public void A_pause_holds_only_the_release_of_the_pointer()
    {
        var fade = NewFade(it =>
        {
            it.StartFadeCanvasEnabledAndWithFullAlpha = true;
            it.FadeOutWithSmallAlpha = true;
        });
        World.Clock.TimeScale = 0;
        fade.Fade(toggle: false);
        World.Step(40);
        // The fade itself runs on while the clock stands still. With FadeOutWithSmallAlpha it ends
        // just above 0, and only the release of the pointer waits for the clock.
        Assert.Equal(.000001f, fade.CanvasGroupAlpha);
        Assert.True(fade.CanvasGroup.BlocksPointer);
        World.Clock.TimeScale = 1;
        World.Step(10);
        Assert.False(fade.CanvasGroup.BlocksPointer);
    }

    private FadeCanvasGroup NewFade(Action<FadeCanvasGroup> setUp)
    {
        screen.Add<Canvas>();
        // Canvas and group must be on the object before the fade, which works on both. They start
        // unusable, like a hidden screen.
        screen.Add<CanvasGroup>(it =>
        {
            it.Interactable = false;
            it.BlocksPointer = false;
        });
        var fade = screen.Add(setUp);
        // A screen that starts out visible must also be usable and block the pointer, or its fade
        // out would have nothing to take away.
        if (fade.StartFadeCanvasEnabledAndWithFullAlpha)
        {
            fade.CanvasGroup.Interactable = true;
            fade.CanvasGroup.BlocksPointer = true;
        }
        // Added before a test adds its own hooks, so a note comes ahead of whatever that test's
        // hook sets off.
        fade.OnFadeInStarted.Add(() => Note("in"));
        fade.OnFadeInEnd.Add(() => Note("in end"));
        fade.OnFadeOutStarted.Add(() => Note("out"));
        fade.OnFadeOutEnded.Add(() => Note("out end"));
        return fade;
    }

    private void Note(string what) => seen.Add($"{what}: {State()}");

    /// <summary>
    /// Describes the screen in words. Alpha 0 with the canvas still on and the group interactable
    /// gives "hidden, canvas, usable", while the smallest alpha above 0 counts as seen.
    /// </summary>
    private string State()
    {
        // Nothing else is told of an inactive object, whatever its group and canvas hold.
        if (!screen.IsActive)
            return "gone";
        var group = screen.Get<CanvasGroup>()!;
        var canvas = screen.Get<Canvas>()!;
        var isSeen = group.Alpha > 0 && canvas.Enabled;
        return (isSeen ? "seen" : "hidden")
            + (!isSeen && canvas.Enabled ? ", canvas" : "")
            + (group.Interactable ? ", usable" : "")
            + (group.BlocksPointer ? ", blocks" : "");
    }
}
