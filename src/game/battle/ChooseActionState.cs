namespace Ondrel.GameStates;

/// <summary>The player is free to cast his dice or to end his turn.</summary>
public sealed class ChooseActionState : GameState
{
    public void OnCorruptionSourcePurged() { }
}
