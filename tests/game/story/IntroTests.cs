/*
 * Plays the introduction with clicks, keys, the skip button and the ring that fills while cancel
 * is held, and checks where it leads, when it pauses and whether its texts fit. The constructor
 * loads the scene and waits two seconds, so that the tests begin with the first caption on the
 * screen. Gestures are carried out over the steps that follow them, which is why a Wait comes
 * after them; Hold works on the keys directly.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class IntroTests : WholeGameTest
{
    private readonly Gestures gestures;

    public IntroTests()
    {
        gestures = new(new(world));
        world.Scenes.Load("IntroCutscene");
        Wait(2);
    }

    private static IntroCutsceneHandler Intro => IntroBot.Intro!;

    private string Scene => world.Scenes.Active.Name;

    [Theory, InlineData("clicks"), InlineData("keys"), InlineData("button"), InlineData("ring")]
    public void Watched_or_skipped_it_leads_to_the_title_and_is_not_due_again(string way)
    {
        if (way == "ring")
            InputManager.Instance.ChangeToKeyboardOrJoystick();
        if (way == "button")
            gestures.Click(world.Scenes.Find("SkipStory")!);
        else if (way == "ring")
            Hold(Key.Backspace, 1.1);
        List<(int Caption, string Picture)> seen = [];
        // Nine rounds are the limit, so a story that doesn't go on ends in a wrong list and not in
        // an endless loop. The caption is noted before the input that leaves it, hence the count
        // from 1 to 4.
        while (way is "clicks" or "keys" && IntroBot.Intro is not null && seen.Count < 9)
        {
            seen.Add((Intro.Counter, world.Scenes.FindFirst<Tableau>()!.Object.Name));
            if (way == "clicks")
                gestures.Click(Intro.Object);
            else
                gestures.Tap(Key.Return);
            Wait(2);
        }
        Wait(2);
        // The button and the ring skip before the loop, which they don't enter, so nothing is
        // seen.
        Assert.Equal(way is "clicks" or "keys" ? [(1, "Drawing"), (2, "Slumber"), (3, "Fall"), (4, "Throw")] : [], seen);
        Assert.Equal(("MainMenu", 1, false), (Scene, world.Clock.TimeScale, InputManager.Instance.IsPaused));
        Assert.True(SaveSystem.Instance.IntroductionCutscene.Load());
    }

    /// <summary>A key goes on before it is named, too.</summary>
    [Fact]
    public void Only_the_device_that_was_used_last_is_told_how_to_go_on()
    {
        Assert.Equal((true, false), Hints());
        gestures.Tap(Key.Return);
        Wait(2);
        // The one key press has both moved the story on to the second caption and exchanged the
        // hints.
        Assert.Equal((2, (false, true)), (Intro.Counter, Hints()));
        gestures.Click(Intro.Object);
        Wait(1);
        Assert.Equal((true, false), Hints());

        static (bool ForMouse, bool ForKeys) Hints() =>
            (Intro.MouseVersionTextSceneObject.IsActive, Intro.JoystickVersionTextSceneObject.IsActive);
    }

    [Fact]
    public void Clicks_count_only_once_a_caption_has_appeared()
    {
        // Five clicks come within little more than a second. The first leads on to caption 2, and
        // the others must be lost while that one is still appearing.
        for (var i = 0; i < 5; i++)
        {
            gestures.Click(Intro.Object);
            Wait(.25);
        }
        Wait(3);
        Assert.Equal(2, Intro.Counter);
    }

    /// <summary>
    /// Held for 0.6 and 0.5 seconds, the ring would have its 1.1 in sum, which is enough in one go,
    /// but the pause of 0.2 has drained some of it. With 0.7 the second hold makes up for the loss.
    /// </summary>
    [Theory, InlineData(.5, "IntroCutscene"), InlineData(.7, "MainMenu")]
    public void The_ring_drains_while_cancel_is_let_go_and_fills_on_from_there(double secondHold, string scene)
    {
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        Hold(Key.Backspace, .6);
        Wait(.2);
        Hold(Key.Backspace, secondHold);
        Wait(2);
        Assert.Equal(scene, Scene);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_settings_stop_the_story_until_they_are_closed(bool withKeys)
    {
        if (withKeys)
            InputManager.Instance.ChangeToKeyboardOrJoystick();
        gestures.Tap(Key.Escape);
        Wait(1);
        // The settings stop the game's time, and closing them has to bring it back to 1 with the
        // story still at its first caption.
        Assert.Equal((0, "Settings"), (world.Clock.TimeScale, ScreenStack.Current.Top?.Object.Name));
        gestures.Tap(Key.Escape);
        Wait(1);
        Assert.Equal((1, false, null, 1), (world.Clock.TimeScale, InputManager.Instance.IsPaused, ScreenStack.Current.Top, Intro.Counter));
    }

    [Fact]
    public void Behind_the_curtain_nothing_pauses()
    {
        InputManager.Instance.ChangeToKeyboardOrJoystick();
        GameController.Instance.GoToIntroCutscene();
        // Four short presses, spread over 0.4 seconds while the scene is being changed. None of
        // them may leave the game paused once the introduction is waiting for the player.
        for (var i = 0; i < 4; i++)
        {
            Hold(Key.Escape, .05);
            Wait(.05);
        }
        Wait(3);
        Assert.Equal((1, false, true), (world.Clock.TimeScale, InputManager.Instance.IsPaused, Intro.IsWaitingForPlayer));
    }

    [Fact]
    public void Captions_fit_into_two_lines_and_Skip_into_its_button_in_every_language()
    {
        string[] keys = ["Intro1", "Intro2", "Intro3", "Intro4", "EndingBeasts", "EndingBlot", "EndingSleep"];
        var label = Intro.CutsceneText.Object.Get<Label>()!;
        // Collected over all languages, so that one run names every text that doesn't fit.
        List<string> findings = [];
        foreach (var code in GameContent.Languages)
        {
            Workshop.Speak(world, code);
            foreach (var key in keys)
            {
                Intro.CutsceneText.Key = key;
                // Gives the label time to lay out the new text before it is measured.
                world.Step(2);
                if (label.LineCount > 2 || label.ShownFontSize < 32)
                    findings.Add($"{code}: {key} has {label.LineCount} lines of size {label.ShownFontSize}");
            }
            var skip = world.Scenes.Find("SkipStory")!.GetBelow<Label>()!;
            // A size below the maximum means that the text had to be shrunk to fit into the
            // button.
            if (skip.ShownFontSize < skip.MaximumFontSize)
                findings.Add($"{code}: '{skip.Text}' has {skip.ShownFontSize} of {skip.MaximumFontSize}");
        }
        Expect.None(findings);
    }

    private void Hold(Key key, double seconds)
    {
        world.Devices.Press(key);
        Wait(seconds);
        world.Devices.Release(key);
    }

    private void Wait(double seconds)
    {
        // Counts its own rounds and not the game's time, so it also ends while the settings hold
        // the time scale at 0. A fraction of a step is rounded up to a whole one.
        for (var i = 0; i < seconds * Clock.StepsPerSecond; i++)
        {
            gestures.Step();
            world.Step();
        }
    }
}
