namespace Ondrel.GameStates;

/// <summary>The player stands on the map and chooses where to go.</summary>
public sealed class MapState : GameState
{
    public VoidEvent OnGoToMap { get; } = new();

    public override void OnStartState()
    {
        base.OnStartState();
        OnGoToMap.Raise();
    }
}
