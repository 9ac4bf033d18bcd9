namespace Ondrel.Tests;

/// <summary>A world that knows all of the game's scenes and content. A failure in its log fails the test.</summary>
public abstract class WholeGameTest : IDisposable
{
    private protected readonly World world;
    private readonly World.Scope scope;

    protected WholeGameTest(int seed = 1)
    {
        world = Game.NewWorld(seed);
        scope = world.Enter();
    }

    public virtual void Dispose()
    {
        var failure = world.Log.FirstFailure;
        scope.Dispose();
        world.Dispose();
        Assert.True(failure is null, failure);
    }
}
