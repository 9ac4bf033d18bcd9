/*
 * Checks when routines go on, how they end and how game time and shown time run apart. A test
 * starts an iterator on host with Run and then steps the world by hand; a step is a sixtieth of a
 * second, so times can be told in steps. Waiting and Ending are the iterators that most tests
 * share: they leave words in seen, and StepsUntil counts the steps until a word turns up. The
 * world's log writes to seen too, which is how a failed routine is noticed.
 */
using System.Collections;

namespace Ondrel.Tests;

public sealed class RoutineTests : IDisposable
{
    private sealed class Host : Component;

    private readonly World world = new();
    private readonly Host host;
    private readonly List<string> seen = [];

    public RoutineTests()
    {
        world.Log.Sink = seen.Add;
        host = new SceneObject("Host").Add<Host>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Time in steps is seconds times 60 divided by the scale, rounded: .02 gives 1.2 and so 1
    /// step, .03 gives 1.8 and so 2, and 1 second at scale 5 gives 12. A wait of zero still takes
    /// one step.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 60)]
    [InlineData(.02, 1, 1)]
    [InlineData(.03, 1, 2)]
    [InlineData(1, 5, 12)]
    [InlineData(0, 1, 1)]
    public void A_wait_ends_at_the_step_nearest_to_its_time(double seconds, float scale, int steps)
    {
        world.Clock.TimeScale = scale;
        host.Run(Waiting(Wait.Seconds(seconds)));
        Assert.Equal(steps, StepsUntil("done"));
    }

    [Fact]
    public void Frames_are_steps_and_one_is_the_end_of_this_step()
    {
        host.Run(Waiting(Wait.Frames(1)));
        // The step is split in two to show that a wait of one frame ends in its second half.
        world.BeginStep();
        Assert.Empty(seen);
        world.FinishStep();
        Assert.Equal(["done"], seen);
        seen.Clear();
        host.Run(Waiting(Wait.Frames(7)));
        Assert.Equal(7, StepsUntil("done"));
    }

    [Fact]
    public void Time_standing_still_holds_game_time_only()
    {
        world.Clock.TimeScale = 0;
        host.Run(Waiting(Wait.Seconds(.1)));
        host.Run(Waiting(Wait.RealSeconds(.5), "real"));
        // Half a second of real time is 30 steps even at scale 0. The game wait has not moved in
        // the meantime, so it still needs its full 6 steps afterwards.
        Assert.Equal(30, StepsUntil("real"));
        Assert.Equal(["real"], seen);
        world.Clock.TimeScale = 1;
        Assert.Equal(6, StepsUntil("done"));
    }

    /// <summary>Held again while it stands, paused, and at another speed after that.</summary>
    [Fact]
    public void A_held_picture_stands_still_once_and_catches_up_with_the_game()
    {
        var clock = world.Clock;
        var seenSeconds = 0.0;
        var heldSteps = 0;
        for (var step = 0; step < 40; step++)
        {
            clock.TimeScale = step switch
            {
                < 3 => 2,
                < 9 => 0,
                _ => 1,
            };
            // Three requests for four steps each, the second made while the first still holds,
            // must together hold the picture for four steps only.
            if (step is 0 or 2 or 10)
                clock.HoldPicture(4 * Clock.StepSeconds);
            world.Step();
            seenSeconds += clock.SeenDelta;
            // In steps 3 to 8 the game stands still and Delta is 0, so these cannot count as held.
            if (clock.SeenDelta < clock.Delta)
                heldSteps++;
        }
        Assert.Equal(4, heldSteps);
        // What the picture missed while held is made up later, so both sums agree in the end.
        Assert.Equal(clock.Seconds, seenSeconds, .0001);
        Assert.Equal(clock.Delta, clock.SeenDelta);
    }

    [Fact]
    public void A_routine_dies_with_its_object_in_the_scene_but_not_with_its_component()
    {
        host.Run(Waiting(Wait.Seconds(.1)));
        host.Enabled = false;
        Assert.Equal(6, StepsUntil("done"));
        seen.Clear();
        host.Run(Waiting(Wait.Seconds(.1)));
        // Switching the object off ends the routine at once, which runs its finally block.
        // Switching it on again does not bring it back: 20 steps are far more than the 6 it
        // needed.
        host.Object.SetActive(false);
        host.Object.SetActive(true);
        world.Step(20);
        Assert.Equal(["cleaned"], seen);
    }

    /// <summary>The battle waits for its animations: none may leave it hanging.</summary>
    [Theory]
    [InlineData("done")]
    [InlineData("stopped")]
    [InlineData("failed")]
    [InlineData("gone")]
    public void However_a_routine_ends_whoever_waits_for_it_goes_on_in_the_same_step(string how)
    {
        var other = new SceneObject("Other").Add<Host>();
        var awaited = other.Run(Ending(how));
        host.Run(Waiting(awaited, "waiter"));
        // Ending waits three times, so after two steps it still runs in each case, and in the
        // third it returns or throws, or is ended from outside just before.
        world.Step(2);
        Assert.DoesNotContain("waiter", seen);
        if (how == "stopped")
            awaited.Stop();
        if (how == "gone")
            other.Object.DestroyNow();
        world.Step();
        Assert.Contains("waiter", seen);
        // Only the thrown exception is logged, together with the name of the object.
        Assert.Equal(how == "failed", seen.Exists(line => line.Contains("Other") && line.Contains("broken")));
    }

    [Fact]
    public void A_wait_after_an_ended_routine_takes_its_full_time()
    {
        host.Run(Steps());
        Assert.Equal(6, StepsUntil("done"));

        IEnumerator Steps()
        {
            // The inner routine ends without waiting. The step it was started in must not be taken
            // off the next wait, so .1 seconds remain 6 steps.
            yield return host.Run(Nothing());
            yield return Wait.Seconds(.1);
            seen.Add("done");
        }

        IEnumerator Nothing()
        {
            yield break;
        }
    }

    [Fact]
    public void A_routine_that_stops_itself_or_leaves_with_its_object_runs_on_to_its_next_wait_only()
    {
        Routine? own = null;
        // The lambda reads own only after the first yield, when Run has returned and the variable
        // is set.
        own = host.Run(Stopping(() => own!.Stop(), "stopped"));
        var leaving = host.Run(Stopping(() => host.Object.SetActive(false), "left"));
        world.Step(5);
        // Stopping does not cut the code short: the word after stop is still written, then the
        // next yield ends the routine and its finally block runs.
        Assert.Equal(["stopped", "cleaned", "left", "cleaned"], seen);
        Assert.True(own.HasEnded && leaving.HasEnded);
        Assert.Equal(0, world.Routines.Count);

        IEnumerator Stopping(Action stop, string word)
        {
            try
            {
                yield return null;
                stop();
                seen.Add(word);
                yield return null;
                seen.Add("never");
            }
            finally
            {
                seen.Add("cleaned");
            }
        }
    }

    private int StepsUntil(string word)
    {
        // Clear seen first if the word may already be in it, or the answer is 1 whatever happens.
        // After 999 steps without the word the result is -1.
        for (var step = 1; step < 1000; step++)
        {
            world.Step();
            if (seen.Contains(word))
                return step;
        }
        return -1;
    }

    private IEnumerator Waiting(object wait, string word = "done")
    {
        var finished = false;
        try
        {
            yield return wait;
            finished = true;
            seen.Add(word);
        }
        finally
        {
            // The finally block also runs when the iterator is disposed during its wait; finished
            // tells that apart from a normal end.
            if (!finished)
                seen.Add("cleaned");
        }
    }

    private static IEnumerator Ending(string how)
    {
        for (var step = 0; step < 3; step++)
            yield return null;
        if (how == "failed")
            throw new InvalidOperationException("broken");
        // These two cases would wait for good, so the test has to stop the routine or destroy its
        // object.
        while (how is "stopped" or "gone")
            yield return null;
    }
}
