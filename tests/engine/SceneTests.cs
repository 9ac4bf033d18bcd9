/*
 * Checks the order in which components wake, become active, start and step, and that it holds when
 * their callbacks change the scene meanwhile. Add builds an object with an Actor, which writes
 * each call as name and word into seen, such as "a.wake", and then runs an optional action in
 * which a test does its mischief. The last test is about positions between steps and needs no
 * actors.
 */
namespace Ondrel.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> seen = [];

    public SceneTests() => world.Log.Sink = seen.Add;

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_new_scene_wakes_as_a_whole_before_anything_in_it_starts()
    {
        world.Scenes.Register("Two", () =>
        {
            var first = Add("a");
            // This one is switched off after its component was added and still does not show up in
            // the result, so waking must wait until the whole scene is built.
            Add("b", first.Object).Object.SetActive(false);
            Add("c");
        });
        world.Scenes.Load("Two");
        world.Step(2);
        // The calls come in rounds: no actor gets the next kind before all the active ones have
        // had the last. Of the two steps run, only one reaches them as a step.
        Assert.Equal("a.wake c.wake a.on c.on a.start c.start a.step c.step", string.Join(' ', seen));
    }

    [Theory]
    [InlineData("moves the next away")]
    [InlineData("destroys the next")]
    [InlineData("switches itself off")]
    [InlineData("switches its parent off and on")]
    public void Whatever_a_callback_does_to_its_neighbours_the_others_get_theirs(string what)
    {
        var parent = Add("parent").Object;
        // With the parent off, the three children are added without becoming active. They all do
        // so together later, which lets meddler interfere in the middle of that round.
        parent.SetActive(false);
        var meddler = Add("meddler", parent);
        var next = Add("next", parent);
        var last = Add("last", parent);
        meddler.Activated = () =>
        {
            // Cleared first, because the last case activates meddler again from inside its own
            // callback and would otherwise go on without end.
            meddler.Activated = null;
            switch (what)
            {
                case "moves the next away":
                    next.Object.SetParent(null);
                    break;
                case "destroys the next":
                    next.Object.DestroyNow();
                    break;
                case "switches itself off":
                    meddler.Object.SetActive(false);
                    break;
                default:
                    parent.SetActive(false);
                    parent.SetActive(true);
                    break;
            }
        };
        parent.SetActive(true);
        Assert.True(last.IsActive);
        Assert.Equal(what != "destroys the next", next.IsActive);
        Assert.Equal(what != "switches itself off", meddler.IsActive);
        // Each actor must have one more "on" than "off" if it is active, and equally many if not.
        // When the parent goes off and on, meddler gets on, off, on: 2 - 1 = 1. A callback given
        // twice or left out would upset the count.
        foreach (var actor in new[] { meddler, next, last })
            Assert.Equal(
                actor.IsActive ? 1 : 0,
                seen.Count(line => line == actor.Object.Name + ".on") - seen.Count(line => line == actor.Object.Name + ".off")
            );
    }

    [Fact]
    public void A_farewell_may_destroy_its_parent_and_save_a_neighbour()
    {
        var parent = Add("parent").Object;
        var saved = Add("saved", parent);
        var rescuer = Add("rescuer", parent);
        rescuer.Deactivated = () =>
        {
            // The order matters: saved has to leave before its parent is destroyed, or it would go
            // with it. All this happens while rescuer is itself being destroyed.
            saved.Object.SetParent(null);
            parent.DestroyNow();
        };
        rescuer.Object.DestroyNow();
        Assert.True(parent.IsDestroyed);
        Assert.True(rescuer.IsDestroyed);
        Assert.True(saved.IsActive);
        Assert.Equal([saved.Object], world.Scenes.Active.Objects);
    }

    [Fact]
    public void When_a_scene_ends_every_farewell_finds_the_others_still_there()
    {
        Actor first = null!,
            last = null!;
        world.Scenes.Register("Next", () => { });
        first = Add("first");
        last = Add("last");
        // Each farewell looks at the other actor, so whichever goes first, both must be told
        // goodbye before either is destroyed.
        first.Deactivated = () => seen.Add($"first sees last: {last.IsAlive()}");
        last.Deactivated = () => seen.Add($"last sees first: {first.IsAlive()}");
        world.Scenes.Load("Next");
        // The change of scene asked for by Load is carried out within this step.
        world.Step();
        Assert.Contains("first sees last: True", seen);
        Assert.Contains("last sees first: True", seen);
        Assert.True(first.IsDestroyed && last.IsDestroyed);
    }

    [Fact]
    public void On_fast_displays_things_glide_between_steps_but_appear_where_they_are_put()
    {
        world.Clock.BlendsPictures = true;
        var parent = new SceneObject("Parent");
        var child = parent.NewChild("Child").Transform;
        parent.Transform.Position = new(10, 0, 0);
        // A thing placed before its first step is drawn where it is, not on the way from zero. The
        // child is looked at throughout, to show that it follows its parent's movement.
        Assert.Equal(10, child.Drawn(.5f).Translation.X);
        world.Step();
        parent.Transform.Position = new(20, 0, 0);
        parent.Transform.Position = new(30, 0, 0);
        // The position changes at once, but the picture glides from where the last step left it:
        // halfway from 10 to 30 is 20. Gliding from the value set in between, 20, would give 25.
        Assert.Equal((30, 20), (child.Position.X, child.Drawn(.5f).Translation.X));
        parent.SetActive(false);
        parent.SetActive(true);
        parent.Transform.Position = new(50, 0, 0);
        // Switching off and on makes the object appear anew, so it jumps to 50 instead of gliding
        // there.
        Assert.Equal((50, 50), (child.Position.X, child.Drawn(.5f).Translation.X));
        world.Step();
        Assert.Equal(50, child.Drawn(.5f).Translation.X);
    }

    /// <summary>
    /// Seen is set while the component is being added, as Wake already writes to it.
    /// </summary>
    private Actor Add(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Actor>(actor => actor.Seen = seen);

    private sealed class Actor : Component
    {
        public List<string> Seen { get; set; } = null!;

        public Action? Activated { get; set; }

        public Action? Deactivated { get; set; }

        protected override void Wake() => Note("wake");

        protected override void Start() => Note("start");

        protected override void Step() => Note("step");

        protected override void OnActivated()
        {
            // Written before the action runs, so that an "off" caused by the action comes after
            // its "on".
            Note("on");
            Activated?.Invoke();
        }

        protected override void OnDeactivated()
        {
            Note("off");
            Deactivated?.Invoke();
        }

        private void Note(string what) => Seen.Add($"{Object.Name}.{what}");
    }
}
