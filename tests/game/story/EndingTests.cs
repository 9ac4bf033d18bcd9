/*
 * Plays the ending from its talk to the victory panel, watched or skipped at different moments,
 * and checks that it leaves the same state behind. The constructor opens the sample with the talk
 * and finds the handler that the tests then follow. Time passes through Until, which steps the
 * gestures and the world until a condition holds and notes on the way whether credits were
 * rolling. Wait is an Until whose condition is a number of clock steps.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class EndingTests : WholeGameTest
{
    /// <summary>
    /// The limit for a single Until: ten minutes of game time, after which the test fails instead
    /// of running forever.
    /// </summary>
    private const int MostSteps = 600 * Clock.StepsPerSecond;

    private readonly Gestures gestures;
    private readonly OndrelPurifiedCutsceneHandler ending;
    /// <summary>
    /// Once true it stays true, so credits that came and went between two checks are still known
    /// of.
    /// </summary>
    private bool haveCreditsRolled;

    public EndingTests()
    {
        // Has to exist before the sample is opened, because opening it calls Wait, which steps the
        // gestures.
        gestures = new(new(world));
        Sample.All.Single(static sample => sample.Name == nameof(StorySamples.EndingTalk)).Open(world, seconds => Wait(seconds));
        ending = world.Scenes.FindFirst<OndrelPurifiedCutsceneHandler>()!;
    }

    private static PlayerLoseVictoryPanel Victory => PlayerLoseVictoryPanel.Instance;

    private bool AreCreditsRolling => ending.OrNull() is not null && world.Scenes.FindFirst<CreditsCanvas>() is not null;

    /// <param name="skipsAfter">Seconds into the pictures; below 0 they are watched.</param>
    [Theory]
    [InlineData(true, false, -1, true)]
    [InlineData(false, false, -1, false)]
    [InlineData(true, false, 1, false)]
    [InlineData(true, true, 1, false)]
    [InlineData(true, false, 6.5, false)]
    [InlineData(true, false, 13.5, false)]
    [InlineData(true, false, 22, false)]
    [InlineData(false, false, 22, false)]
    [InlineData(true, false, 22.7, true)]
    public void Watched_or_skipped_at_any_moment_it_ends_alike(bool isFirst, bool withRing, double skipsAfter, bool rollsCredits)
    {
        if (!isFirst)
            SaveSystem.Instance.IsOndrelDefeated.Save(value: true);
        if (withRing)
            InputManager.Instance.ChangeToKeyboardOrJoystick();
        Assert.False(Victory.Screen.IsOpen);
        // Six is the number of different speakers, not of lines, as HearTalkOut collects names in
        // a set.
        if (skipsAfter < 0)
            Assert.Equal(6, HearTalkOut().Count);
        else
        {
            Skip(ending.DialogueInputCanvasSceneObject, withRing);
            Until(() => ending.FinalCutscene.IsActive);
            Wait(skipsAfter);
            Skip(ending.SkipCutsceneButtonCanvasSceneObject, withRing);
        }
        Until(static () => RunEndBot.Button is not null);
        // Whatever was still under way would show by now.
        Wait(30);

        // The rows place the start of the credits between 22 and 22.7 seconds into the pictures. A
        // skip at 22 comes before them and leaves them unseen; at 22.7 they have begun and count
        // as shown.
        Assert.Equal((rollsCredits, false), (haveCreditsRolled, AreCreditsRolling));
        // Whoever left before the credits is shown them after the next victory.
        Assert.Equal(rollsCredits || !isFirst, SaveSystem.Instance.IsOndrelDefeated.Load());
        Assert.Equal((true, false, false), (ending.Scene7.IsActive, ending.Scene8.IsActive, ending.CutsceneCharacters.IsActive));
        Assert.Equal((0, false), (ending.FadeCanvasGroup.CanvasGroupAlpha, BattleHandler.Instance.PlayerSceneObject!.IsHidden));
        Assert.True(world.Scenes.FindFirst<OndrelsHeartScenario>()!.OndrelPurifiedSceneObject.IsActive);
        if (withRing)
            gestures.Tap(Key.Return);
        else
            gestures.Click(Victory.ContinueButton.Object);
        Wait(2);
        Assert.False(Victory.Outcome.IsActive);
    }

    [Fact]
    public void Nothing_pauses_before_the_last_black_has_lifted()
    {
        ending.SkipButtonPressed();
        Until(() => ending.FinalCutscene.IsActive);
        ending.SkipFinalCutsceneButtonPressed();
        // Escape is tapped again whenever the last tap is done, so the game pauses at the first
        // moment it can. By then the panel must be open and the black gone.
        Until(() =>
        {
            if (gestures.IsIdle)
                gestures.Tap(Key.Escape);
            return InputManager.Instance.IsPaused;
        });
        Assert.Equal((true, 0), (Victory.Screen.IsOpen, ending.FadeCanvasGroup.CanvasGroupAlpha));
    }

    private HashSet<string> HearTalkOut()
    {
        HashSet<string> speakers = [];
        // Each click is played to its end before the talk is looked up again, since the click may
        // have closed it.
        while (StoryTalkBot.Talk is { } talk)
        {
            speakers.Add(talk.CurrentDialogueSequence.UnitDialogueGetter.Object.Name);
            gestures.Click(talk.Object);
            Until(() => gestures.IsIdle);
        }
        return speakers;
    }

    private void Skip(SceneObject screen, bool withRing)
    {
        // With the ring, cancel has to be held, and 1.1 seconds are enough to fill it. Without it,
        // the button on the screen is clicked.
        if (withRing)
        {
            world.Devices.Press(Key.Backspace);
            Wait(1.1);
            world.Devices.Release(Key.Backspace);
            return;
        }
        gestures.Click(screen.Find("SkipStory")!);
        gestures.Click(screen.Find("SkipStory")!);
    }

    private void Wait(double seconds)
    {
        var end = world.Clock.Steps + seconds * Clock.StepsPerSecond;
        Until(() => world.Clock.Steps >= end);
    }

    private void Until(Func<bool> isDone)
    {
        // The condition is asked before the first step, so one that already holds costs no time.
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < MostSteps, "The ending stands still");
            // Gestures go first, so that their input is there for the step of the world that
            // follows.
            gestures.Step();
            world.Step();
            haveCreditsRolled |= AreCreditsRolling;
        }
    }
}
