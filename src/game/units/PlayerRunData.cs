namespace Ondrel;

/// <summary>The run's seed, its time and its turns.</summary>
public sealed class PlayerRunData : DataAsset
{
    public static PlayerRunData Instance => World.Current.Get<PlayerRunData>();

    public void Execute() { }

    public void InitializeTurnsBattle() { }

    public void IncreaseBattleTurn() { }

    public void EndTurnsBattle() { }
}
