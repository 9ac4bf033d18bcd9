namespace Ondrel;

/// <summary>Switches for those who work on the game.</summary>
public sealed class EnemyDebug
{
    public static EnemyDebug Instance => World.Current.Get<EnemyDebug>();

    /// <summary>Every enemy that is set up from now on has a single point on both bars.</summary>
    public bool AllEnemiesOneHP { get; private set; }

    public void ToggleAllEnemiesOneHP(bool value) => AllEnemiesOneHP = value;
}
