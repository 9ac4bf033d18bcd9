namespace Ondrel.Tests;

/// <summary>A world with the managers that stand in every scene of the game, and everything it logs.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        World.Log.Sink = Lines.Add;
        Managers = new SceneObject("Managers");
        Pool = Managers.Add<PoolHandler>();
        Managers.Add<RoutineHost>();
        Managers.Add<RunModifiersManager>();
    }

    protected World World { get; } = new();

    protected SceneObject Managers { get; }

    protected PoolHandler Pool { get; }

    protected List<string> Lines { get; } = [];

    public virtual void Dispose() => World.Dispose();

    /// <summary>Something that can own routines.</summary>
    protected sealed class Actor : Component;
}
