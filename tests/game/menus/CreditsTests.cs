/*
 * Opens the credits and the patch notes through the settings, by mouse and keys, and checks how
 * they scroll and which screen is on top after they close. OnTop reads the screen stack,
 * RiseInASecond measures the speed of the credits, and Hold keeps a key down long enough to scroll
 * a page to its end.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The credits and the patch notes, as the settings open them.</summary>
public sealed class CreditsTests : TitleTest
{
    private static string OnTop => ScreenStack.Current.Top!.Object.Name;

    private CreditsCanvas Credits => world.Scenes.FindFirst<CreditsCanvas>()!;

    [Fact]
    public void The_names_rise_twice_as_fast_under_the_mouse_and_begin_anew_when_opened_again()
    {
        Click("Settings", "Accessibility", "Credits");
        var start = Credits.CreditsHolder.LocalPosition.Y;
        Assert.Equal(25, RiseInASecond(), .1);
        mouse.MoveTo(default);
        mouse.Press();
        Assert.Equal(50, RiseInASecond(), .1);
        mouse.Release();
        Assert.Equal(25, RiseInASecond(), .1);

        Press(Key.Escape);
        Assert.Equal("Settings", OnTop);
        // The settings still show the Accessibility page, so one click is enough.
        Click("Credits");
        Assert.Equal(start, Credits.CreditsHolder.LocalPosition.Y, .1);
    }

    [Fact]
    public void Once_the_last_line_has_left_they_close_and_say_so()
    {
        Click("Settings", "Accessibility", "Credits");
        // Kept in a variable because it is still read after the credits have closed.
        var credits = Credits;
        var ends = 0;
        credits.Object.When(credits.OnCreditsScrollingEnded, () => ends++);
        // Fast enough for the last line to leave within the four seconds below.
        credits.Speed = 1000;
        world.Step(4 * Clock.StepsPerSecond);
        Assert.Equal((1, "Settings"), (ends, OnTop));
        // How far the holder has risen beyond its own height. The range leaves room for the long
        // steps at this speed.
        Assert.InRange(credits.CreditsHolder.LocalPosition.Y - credits.CreditsHolder.Size.Y, 800, 820);
    }

    [Fact]
    public void In_a_paused_battle_they_roll_on_and_each_escape_closes_one_screen()
    {
        Gauntlet.Load(world);
        world.Step(12 * Clock.StepsPerSecond);
        var enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];
        Press(Key.Escape);
        Click("Settings", "Accessibility", "Credits");
        // The names must rise at their usual speed although the battle is paused.
        Assert.Equal(25, RiseInASecond(), .1);
        Assert.True(enemy.IsHidden);
        // The first Escape closes the credits and the second the settings. The game stays paused
        // until a third closes the pause screen.
        foreach (var screen in (string[])["Settings", "Pause"])
        {
            Press(Key.Escape);
            Assert.Equal((screen, true), (OnTop, InputManager.Instance.IsPaused));
        }
        Press(Key.Escape);
        Assert.Equal((false, false), (InputManager.Instance.IsPaused, enemy.IsHidden));
    }

    [Fact]
    public void Keys_scroll_the_patch_notes_to_both_ends_and_no_further()
    {
        Click("Settings", "PatchNotes");
        var page = world.Scenes.FindFirst<PatchNotesCanvas>()!;
        var view = page.Content.Parent!.Get<ScrollView>()!;
        Assert.Equal(
            PatchNotesList.Instance.Data.Select(static data => data.Title),
            page.Content.AllBelow<PatchNotesInfo>().Select(static entry => entry.Title.Text)
        );
        // Position 1 is the top and 0 the bottom, so Up must change nothing here.
        Press(Key.UpArrow, Key.UpArrow);
        Assert.Equal(1, view.Position, .01);
        Hold(Key.DownArrow);
        Assert.Equal(0, view.Position, .01);
        Hold(Key.UpArrow);
        Assert.Equal(1, view.Position, .01);
        Press(Key.Escape);
        Assert.Equal("Settings", OnTop);
    }

    [Fact]
    public void Keys_reach_the_patch_notes_and_the_select_key_does_not_close_the_credits()
    {
        Click("Settings", "Accessibility", "Credits");
        Press(Key.Tab, Key.Return);
        // Return must not act on the credits, which stay on top until Escape.
        Assert.Equal("Credits", OnTop);
        Press(Key.Escape);
        Press([.. Enumerable.Repeat(Key.DownArrow, 9), Key.Return]);
        Assert.Equal("PatchNotes", OnTop);
    }

    /// <summary>
    /// Two steps pass before measuring, so that a click or press just made has taken effect.
    /// </summary>
    private float RiseInASecond()
    {
        world.Step(2);
        var before = Credits.CreditsHolder.LocalPosition.Y;
        world.Step(Clock.StepsPerSecond);
        return Credits.CreditsHolder.LocalPosition.Y - before;
    }

    private void Hold(Key key)
    {
        world.Devices.Press(key);
        world.Step(6 * Clock.StepsPerSecond);
        world.Devices.Release(key);
        world.Step(20);
    }
}
