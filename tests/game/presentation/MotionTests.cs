/*
 * Plays motion and switching components and checks the state of their objects after a set number
 * of steps, 60 to the second. Tests that ask for order or timing collect words in the heard list,
 * through callbacks or through Step, a component that only logs its direction. The corners and the
 * batches show in the objects themselves.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class MotionTests : GameTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_player_starts_its_targets_in_turn_and_tells_when_the_last_has_arrived()
    {
        SceneObject[] things = [new("First"), new("Second")];
        var player = Managers.Add<TransformFXPlayer>(player =>
        {
            player.DelayBeforePlayingForward = .1f;
            player.DelayBetweenTargetsForward = .1f;
            player.MotionEffect = new ScaleFX
            {
                DurationForward = .2f,
                EasingForward = Ease.Linear,
                DurationReverse = 0,
            };
        });
        player.AfterPlayCallback.Add(() => heard.Add("there"));
        player.Play();
        World.Step(60);
        // Without targets nothing arrives, so the callback stays silent however long one waits.
        Assert.Empty(heard);

        foreach (var thing in things)
            player.AddTarget(thing.Transform);
        player.Play();
        World.Step(17);
        // About .3 seconds in, the first, begun at .1, has had its whole .2 seconds, and the
        // second, begun at .2, is halfway. Rounding absorbs the part of a step.
        Assert.Equal((1, .5f), (MathF.Round(things[0].Transform.LocalScale.X, 1), MathF.Round(things[1].Transform.LocalScale.X, 1)));
        Assert.Empty(heard);
        World.Step(13);
        // The second arrives at .1 + .1 + .2 = .4 seconds, 24 steps. By step 30 the callback has
        // come once, not once for each target.
        Assert.Equal(["there"], heard);
        player.PlayReverse();
        World.Step(2);
        Assert.Equal(Vector3.Zero, things[1].Transform.LocalScale);
    }

    [Fact]
    public void A_sequence_turns_its_steps_round_and_keeps_its_pace_where_one_is_missing()
    {
        var sequencer = Managers.Add<FXSequencer>(sequencer =>
        {
            sequencer.DelayAtStart = .5f;
            sequencer.DelayBetweenCallbacks = .25f;
            sequencer.Steps = [new(new Step(heard)), new(null), new(new Step(heard), IsReverse: true)];
        });
        sequencer.Play();
        World.Step(31);
        Assert.Equal(["forward"], heard);
        World.Step(30);
        // The empty step keeps its place: the third is due at .5 + 2 * .25 = 1 second, step 60,
        // not at .75.
        Assert.Equal(["forward", "back"], heard);
        sequencer.PlayInverted();
        World.Step(70);
        Assert.Equal(["forward", "back", "back", "forward"], heard);
    }

    [Fact]
    public void Corners_follow_clockwise_from_the_top()
    {
        var corners = new CanvasSetPositionAsPolygonVertexFX { Radius = 100 };
        var first = SceneObject.NewRect("First");
        var second = SceneObject.NewRect("Second");
        foreach (var thing in (ReadOnlySpan<SceneObject>)[first, second])
            Managers.Get<RoutineHost>()!.Run(corners.Play((RectTransform)thing.Transform, null));
        Assert.Equal((0, 100), Place(first));
        // A sixth of a turn on: 100 * sin 60° = 86.6 and 100 * cos 60° = 50. Both plays must use
        // the same effect object.
        Assert.Equal((87, 50), Place(second));
        // An angle may be read as 300 rather than -60, so the upper half is brought below zero
        // first.
        Assert.Equal(-60, second.Transform.Angles.Z is var turn && turn > 180 ? turn - 360 : turn, .01f);

        static (float, float) Place(SceneObject thing) =>
            ((RectTransform)thing.Transform).AnchoredPosition is var at ? (MathF.Round(at.X), MathF.Round(at.Y)) : default;
    }

    [Fact]
    public void A_batch_takes_others_along_and_shows_what_it_both_shows_and_hides()
    {
        var shown = new SceneObject("Shown");
        var hidden = new SceneObject("Hidden");
        var both = new SceneObject("Both");
        var batch = Managers.Add<BatchToggleActive>();
        var other = Managers.Add<BatchToggleActive>();
        batch.ObjectsToEnable.Add(both);
        batch.ObjectsToDisable.AddRange([hidden, both]);
        batch.BatchesToPlayReverse.Add(other);
        other.ObjectsToDisable.Add(shown);
        batch.Play();
        // Where an object is in both lists, the one to enable decides, here and in reverse. The
        // other batch runs against this one, so its object to disable is shown now and hidden
        // below.
        Assert.Equal((true, false, true), (shown.IsActive, hidden.IsActive, both.IsActive));
        batch.PlayReverse();
        Assert.Equal((false, true, false), (shown.IsActive, hidden.IsActive, both.IsActive));
    }

    private sealed class Step(List<string> heard) : IPlayableComponent
    {
        public void Play() => heard.Add("forward");

        public void PlayReverse() => heard.Add("back");
    }
}
