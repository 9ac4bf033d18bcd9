/*
 * Checks the routines that run over time: curves, shakes and delayed calls, on an actor whose
 * scene object can be switched off. The tests count steps of 1/60 s; a curve records its progress
 * from 0 to 1 in one list and its end in a counter, so both the number of steps and the moment of
 * the end can be compared exactly.
 */
namespace Ondrel.Tests;

public sealed class CurveTests : GameTest
{
    private readonly List<float> times = [];
    private readonly Actor actor;
    private int ends;

    public CurveTests() => actor = new SceneObject("Actor").Add<Actor>();

    /// <summary>
    /// Run itself makes the first step, hence .25 before the world has moved. Three steps later the
    /// progress is 1, but the end action waits for one more.
    /// </summary>
    [Fact]
    public void Four_steps_are_four_quarters_and_the_end_comes_one_step_later()
    {
        actor.Run(Curve(4 / 60f));
        Assert.Equal([.25f], times);
        World.Step(3);
        Assert.Equal([.25f, .5f, .75f, 1], times);
        Assert.Equal(0, ends);
        World.Step();
        Assert.Equal((4, 1), (times.Count, ends));
    }

    /// <summary>
    /// The steps are seconds times 60 divided by the scale, rounded: .026 s is 1.56 and takes two,
    /// .02 s is 1.2 and takes one, and 1 s at scale .7 is 85.7 and takes 86. Even a curve of no
    /// length makes one step, at progress 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(.026f, 1, 2)]
    [InlineData(.02f, 1, 1)]
    [InlineData(1, 5, 12)]
    [InlineData(1, .7f, 86)]
    public void A_curve_ends_at_the_step_nearest_to_its_time(float seconds, float scale, int steps)
    {
        World.Clock.TimeScale = scale;
        actor.Run(Curve(seconds));
        World.Step(200);
        Assert.Equal((steps, 1f, 1), (times.Count, times[^1], ends));
    }

    /// <summary>
    /// The cut curve stops after two steps and never calls its end action. The second one adds its
    /// four steps although the component is disabled, which makes six steps and one end.
    /// </summary>
    [Fact]
    public void Leaving_the_scene_cuts_a_curve_and_switching_off_its_component_does_not()
    {
        actor.Run(Curve(4 / 60f));
        World.Step();
        actor.Object.SetActive(false);
        World.Step(10);
        Assert.Equal((2, 0), (times.Count, ends));
        actor.Object.SetActive(true);
        actor.Run(Curve(4 / 60f));
        actor.Enabled = false;
        World.Step(10);
        Assert.Equal((6, 1), (times.Count, ends));
    }

    /// <summary>
    /// The second shake is asked for while the first is still running, and its action never runs:
    /// the count rises by 1 a round, not by 101. A cut shake skips its action too but still puts
    /// the gauge back. Depth is not shaken, and neither random generator is advanced. The second
    /// round shows that the gauge can be shaken again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shake_returns_to_its_place_even_when_it_is_cut(bool isCut)
    {
        var gauge = new SceneObject("Gauge").Transform;
        gauge.LocalPosition = new(1, 2, 3);
        var before = (World.Random.Seeded.State, World.Random.Free.State);
        for (var round = 1; round <= 2; round++)
        {
            RoutineUtility.ShakeRoutine(actor, gauge, afterShakeAction: () => ends++);
            RoutineUtility.ShakeRoutine(actor, gauge, afterShakeAction: () => ends += 100);
            World.Step(5);
            Assert.NotEqual(new(1, 2, 3), gauge.LocalPosition);
            Assert.Equal(3, gauge.LocalPosition.Z);
            if (isCut)
                actor.Object.SetActive(false);
            World.Step(30);
            actor.Object.SetActive(true);
            Assert.Equal(new(1, 2, 3), gauge.LocalPosition);
            Assert.Equal(isCut ? 0 : round, ends);
        }
        Assert.Equal(before, (World.Random.Seeded.State, World.Random.Free.State));
    }

    /// <summary>
    /// At time scale 0 only the realtime call comes, and not before a step, even with a delay of 0.
    /// Stopping the Invoke type for the actor drops "paused" but spares the call owned by the host,
    /// the repeating one and the wait. After stopping all types, the last two steps add nothing.
    /// </summary>
    [Fact]
    public void Delayed_calls_follow_their_clock_and_their_owner()
    {
        List<string> called = [];
        World.Clock.TimeScale = 0;
        InvokeAlternatives.Invoke(actor, .01f, () => called.Add("paused"));
        InvokeAlternatives.InvokeRealtime(actor, 0, () => called.Add("real"));
        Assert.Empty(called);
        World.Step();
        World.Clock.TimeScale = 1;
        InvokeAlternatives.Invoke(RoutineHost.Instance, 0, () => called.Add("host"));
        InvokeAlternatives.InvokeRepeating(actor, 0, 0, () => called.Add("again"));
        actor.WaitUntil(() => true, () => called.Add("until"));
        InvokeAlternatives.StopInvoke(actor, InvokeAlternatives.InvokeType.Invoke);
        World.Step(2);
        InvokeAlternatives.StopInvoke(actor, InvokeAlternatives.InvokeType.All);
        World.Step(2);
        Assert.Equal(["real", "host", "again", "again", "until"], called);
    }

    /// <summary>
    /// Also shows that a null action is accepted. The registry may keep a few ended entries, but
    /// must not grow with the number of calls.
    /// </summary>
    [Fact]
    public void Ended_calls_are_forgotten()
    {
        for (var i = 0; i < 1000; i++)
        {
            InvokeAlternatives.Invoke(actor, 0, null);
            World.Step();
        }
        Assert.InRange(InvokeAlternatives.InvokeRoutine.Count, 0, 8);
    }

    /// <summary>
    /// Both routines last 1000 s, so neither ends while measured. The first ten steps are left out
    /// because starting up may allocate.
    /// </summary>
    [Fact]
    public void Steady_steps_of_a_curve_allocate_nothing()
    {
        var value = 0f;
        actor.Run(RoutineUtility.CurveRoutine(1000, (t, v) => value = t + v));
        RoutineUtility.ShakeRoutine(actor, actor.Transform, 1000);
        World.Step(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        World.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private System.Collections.IEnumerator Curve(float seconds) =>
        RoutineUtility.CurveRoutine(seconds, (t, _) => times.Add(t), () => ends++);
}
