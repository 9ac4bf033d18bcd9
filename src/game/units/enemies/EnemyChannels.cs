namespace Ondrel;

/// <summary>What all enemies tell on, and listen to, whichever pooled object they are.</summary>
public sealed class EnemyChannels
{
    public static EnemyChannels Current => World.Current.Get<EnemyChannels>();

    public VoidEvent OnBossDefeated { get; } = new();

    /// <summary>Veduzu has fallen: true if the player's side did it, false if another enemy did.</summary>
    public BoolEvent OnVeduzuPurifiedByPlayer { get; } = new();

    /// <summary>For developers: <see cref="EnemyDebug.AllEnemiesOneHP"/> has changed.</summary>
    public VoidEvent OnToggleEnemyOneHP { get; } = new();

    /// <summary>For developers: the battle at hand has been given other enemies.</summary>
    public VoidEvent OnChangeBattlePackageDebug { get; } = new();
}
