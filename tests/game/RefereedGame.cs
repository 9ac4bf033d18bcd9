using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A game that can be closed, and opened again on what it has saved. Whatever the referee finds fails the test.</summary>
internal abstract class RefereedGame : IDisposable
{
    private World.Scope scope;
    private Referee referee = null!;

    protected RefereedGame(int seed) => Open(Game.NewWorld(seed));

    public static bool IsOnMap => MapManager.InstanceOrNull is { IsWaitingForChoice: true };

    public World World { get; private set; } = null!;

    /// <summary>In steps.</summary>
    protected abstract int LongestWait { get; }

    /// <summary>Tells where the game stands still.</summary>
    protected virtual string Whereabouts => $"Still in {GameStateManager.InstanceOrNull?.CurrentState?.Name}";

    public void Dispose()
    {
        scope.Dispose();
        World.Dispose();
    }

    /// <summary>The new world has the saved game, and no scene.</summary>
    protected void Reopen(int seed)
    {
        Dispose();
        var next = Game.NewWorld(seed);
        next.Storage.Save(SaveSystem.SaveFileName, World.Storage.Load(SaveSystem.SaveFileName));
        Open(next);
    }

    protected void StepUntil(Func<bool> isDone, Action beforeStep)
    {
        for (var steps = 0; !isDone(); steps++)
        {
            Assert.True(steps < LongestWait, Whereabouts);
            beforeStep();
            World.Step();
            referee.Step();
            Assert.True(referee.Failure is null, referee.Failure);
        }
    }

    private void Open(World world)
    {
        World = world;
        scope = world.Enter();
        world.Get<View>().IsWatched = false;
        referee = new(world);
    }
}
