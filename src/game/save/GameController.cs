namespace Ondrel;

/// <summary>What kind of run is played.</summary>
public sealed class GameController
{
    public static GameController Instance => World.Current.Get<GameController>();

    /// <summary>Everybody plays the same run today: nothing that a player has changed counts in it.</summary>
    public bool IsDailyRun { get; private set; }

    public void SetIsDailyRun(bool value) => IsDailyRun = value;
}
