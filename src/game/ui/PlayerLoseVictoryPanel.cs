namespace Ondrel;

/// <summary>Tells that the run is won or lost.</summary>
public sealed class PlayerLoseVictoryPanel : Component
{
    public void Initialize(bool victory) { }
}
