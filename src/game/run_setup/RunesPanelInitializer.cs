namespace Ondrel;

/// <summary>Keeps the virtues that stand on the player's meter.</summary>
public sealed class RunesPanelInitializer
{
    public static RunesPanelInitializer Instance => World.Current.Get<RunesPanelInitializer>();

    public List<RuneInstance> RuneInstances { get; } = [];
}
