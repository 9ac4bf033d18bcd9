/*
 * Checks how events travel from a raise to their listeners, whether these are wired to scene
 * objects, added directly or fired by trigger components, and how shared references guard or
 * forget their values. Handlers write to one list in the order in which they run; comparing that
 * list catches calls that are missing, superfluous or out of order. Where a component or a removal
 * needs time, the test steps the world before it looks.
 */
using TewkerMoss.TewkerTools.Components.Timers;

namespace Ondrel.Tests;

public sealed class ChannelTests : GameTest
{
    /// <summary>
    /// The field names matter: the test of unheard channels expects this kind of channel to be
    /// reported as "onBell".
    /// </summary>
    private readonly BoolEvent onLamp = new();
    private readonly VoidEvent onBell = new();
    private readonly List<string> heard = [];

    /// <summary>
    /// Only two of the four rounds are heard: the first raise, and the round after the parent is
    /// active again. Switching off the parent is enough to silence the panel, and destroying the
    /// panel silences it for good.
    /// </summary>
    [Fact]
    public void A_wire_holds_exactly_while_its_object_is_in_the_scene()
    {
        var button = new Response();
        var panel = new SceneObject("Panel", new SceneObject("Screen"))
            .When(onLamp, on => heard.Add($"lamp {on}"))
            .When(onBell, () => heard.Add("bell"))
            .When(button, () => heard.Add("button"));
        onLamp.Raise(true);
        panel.Parent!.SetActive(false);
        RaiseAll();
        panel.Parent!.SetActive(true);
        RaiseAll();
        panel.Destroy();
        World.Step();
        RaiseAll();
        Assert.Equal(["lamp True", "lamp False", "bell", "button"], heard);

        void RaiseAll()
        {
            onLamp.Raise(false);
            onBell.Raise();
            button.Invoke();
        }
    }

    /// <summary>
    /// In the first raise First switches itself off and creates Late, yet Second is still reached
    /// and Late is not. The second raise skips First and reaches Late, after Second because it
    /// joined later.
    /// </summary>
    [Fact]
    public void Who_leaves_or_joins_during_a_raise_changes_only_the_next_one()
    {
        var first = new SceneObject("First");
        first.When(onBell, () =>
        {
            heard.Add("first");
            first.SetActive(false);
            new SceneObject("Late").When(onBell, () => heard.Add("late"));
        });
        new SceneObject("Second").When(onBell, () => heard.Add("second"));
        onBell.Raise();
        Assert.Equal(["first", "second"], heard);
        onBell.Raise();
        Assert.Equal(["first", "second", "second", "late"], heard);
    }

    /// <summary>
    /// The lamp is first raised with nobody listening but is heard later, so it is not reported;
    /// one hearing is enough.
    /// </summary>
    [Fact]
    public void A_channel_that_is_raised_and_never_heard_is_named()
    {
        onBell.Raise();
        onLamp.Raise(true);
        new SceneObject("Lamp").When(onLamp, _ => { });
        onLamp.Raise(false);
        Assert.Equal(
            ["onBell"],
            World.Get<RaisedChannels>().All.Where(static channel => !channel.WasHeard).Select(channel => channel.Name)
        );
    }

    /// <summary>
    /// Writing 5 twice tells the listeners twice, even though the second write changes nothing.
    /// ChangeAmount is refused: the value stays 5 instead of becoming 7, no listener hears of it
    /// and one line is logged.
    /// </summary>
    [Fact]
    public void A_shared_number_tells_every_accepted_write_and_refuses_the_others()
    {
        var gold = new IntReference(3, "gold") { ExternalSet = false, AllowBothSets = true };
        gold.EventListeners += amount => heard.Add($"{amount}");
        gold.SetValue(5);
        gold.SetValue(5);
        gold.ChangeAmount(2);
        Assert.Equal((5, "5 5"), (gold.Value, string.Join(' ', heard)));
        Assert.EndsWith("Cannot set gold from external source, because bool externalSet is false", Assert.Single(Lines));
    }

    /// <summary>
    /// A step lasts 1/60 s, so the timer of .05 s needs about three steps and the countdown of .1 s
    /// about six. Two, three and ten steps therefore separate the start, the timer with the key,
    /// and the countdown. Each slice of the list skips what was checked before.
    /// </summary>
    [Fact]
    public void Triggers_answer_when_their_time_or_key_comes()
    {
        var thing = new SceneObject("Triggers");
        onLamp.EventListeners += on => heard.Add($"lamp {on}");
        thing.Add<BoolEventRaiser>(raiser => raiser.BoolEventDatas = [(onLamp, true), (onLamp, false)]);
        thing.Add<BindableEventInstance>(start => start.InvokeOnStart = true).Event.Add(() => heard.Add("start"));
        thing
            .Add<TimerRoutine>(timer =>
            {
                timer.Duration = .05f;
                timer.StartTimeOnEnable = true;
            })
            .OnTimerEnd.Add(() => heard.Add("timer"));
        thing.Add<KeyCodeEvent>(key => key.Key = Key.Space).Event.Add(() => heard.Add("key"));
        thing.Add<TimerBehaviour>(timer => timer.Duration = .1f).OnTimerEnd.Add(() => heard.Add("countdown"));
        World.Step(2);
        Assert.Equal(["start", "lamp True", "lamp False"], heard);
        World.Devices.Press(Key.Space);
        World.Step(3);
        Assert.Equal(["key", "timer"], heard[3..]);
        World.Step(10);
        Assert.Equal(["countdown"], heard[5..]);
        // The countdown takes its own component off the object once it has ended.
        Assert.Null(thing.Get<TimerBehaviour>());
    }

    [Fact]
    public void A_variable_forgets_what_has_been_destroyed()
    {
        var place = new TransformReference();
        var thing = new SceneObjectReference();
        var held = new SceneObject("Held");
        place.Set(held.Transform);
        held.Add<Assign<SceneObject>>(assign =>
        {
            assign.Reference = thing;
            assign.Value = held;
        });
        World.Step();
        // Assign hands over its value and then removes itself, so nothing is left on the object.
        Assert.Empty(held.Components);
        Assert.Same(held, thing.Value);
        // Destroyed at once and not at the next step, so both references must already read as null
        // in the lines below.
        held.DestroyNow();
        Assert.Null(thing.Value);
        Assert.Null(place.Value);
    }
}
