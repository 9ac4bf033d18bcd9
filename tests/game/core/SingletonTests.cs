/*
 * Checks two kinds of singleton, one that is added to a scene object by hand and one that is made
 * when it is first asked for, and the log that takes lines from other threads. Instance hands out
 * the one in charge, and InstanceOrNull asks without making one. The thread log holds its lines
 * back until World.Step prints them.
 */
namespace Ondrel.Tests;

public sealed class SingletonTests : GameTest
{
    private sealed class Clerk : ReferenceSingleton<Clerk>;

    private sealed class Porter : AutomatedSingleton<Porter>;

    [Fact]
    public void The_first_live_one_is_it_until_it_is_gone()
    {
        Assert.Equal(typeof(Clerk).FullName, Clerk.Name);
        var first = new SceneObject("First").Add<Clerk>();
        new SceneObject("Second").Add<Clerk>();
        Assert.Same(first, Clerk.Instance);
        Assert.EndsWith($"Instance value overwritten at {typeof(Clerk).FullName}. First -> Second", Assert.Single(Lines));
        first.Object.DestroyNow();
        // The second clerk is still there but doesn't take over; the next one to be added does.
        Assert.Null(Clerk.InstanceOrNull);
        var third = new SceneObject("Third").Add<Clerk>();
        Assert.Same(third, Clerk.Instance);
    }

    [Fact]
    public void A_manager_can_be_made_by_the_first_who_asks()
    {
        Assert.Null(Porter.InstanceOrNull);
        var made = Porter.Instance;
        Assert.Equal(typeof(Porter).FullName, Porter.Name);
        var second = new SceneObject("Second").Add<Porter>();
        // A latecomer has its whole object switched off, while the one that Instance made stays in
        // charge.
        Assert.False(second.Object.IsActive);
        Assert.Same(made, Porter.Instance);
    }

    [Fact]
    public void A_scene_loaded_again_brings_its_own_managers_without_a_word()
    {
        World.Scenes.Register("Office", () => new SceneObject("Desk").Add<Clerk>());
        World.Scenes.Load("Office");
        World.Step();
        var before = Clerk.Instance;
        World.Scenes.Load("Office");
        World.Step();
        Assert.NotSame(before, Clerk.Instance);
        // With an instance, Name is the name of its object; before there was one, it was the
        // type's full name.
        Assert.Equal("Desk", Clerk.Name);
        Assert.Empty(Lines);
    }

    [Fact]
    public async Task Lines_of_other_threads_are_printed_in_order_by_the_next_step()
    {
        var log = new ZRThreadLog<SingletonTests>();
        Lines.Clear();
        await Task.Run(
            () =>
            {
                for (var i = 0; i < 300; i++)
                    log.Debug($"{i}");
            },
            TestContext.Current.CancellationToken
        );
        Assert.Empty(Lines);
        World.Step();
        Assert.Equal(300, Lines.Count);
        Assert.EndsWith("ZRThreadLogManager - [DEBUG] - SingletonTests - 299", Lines[^1]);
        ZRLogOff();
        log.Debug("silent");
        World.Step();
        Assert.Equal(300, Lines.Count);

        void ZRLogOff()
        {
            // Code after an await may run on another thread, so the world is entered before the
            // setting is changed, and left as the function returns.
            using var _ = World.Enter();
            ZRCore.LogDebug = false;
        }
    }
}
