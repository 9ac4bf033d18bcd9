namespace Ondrel;

/// <summary>Keeps the virtues that stand on the player's meter.</summary>
public sealed class RunesPanelInitializer
{
    public static RunesPanelInitializer Instance => World.Current.Get<RunesPanelInitializer>();

    public List<RuneInstance> RuneInstances { get; } = [];

    /// <summary>Shows the virtues of another meter on this one, each as if it were ready.</summary>
    public void InitializeAsPreviewOf(RunesPanelInitializer other) { }

    public void StoreRuneInstances() => RuneInstances.Clear();

    public void Initialize(object? runes) { }
}
