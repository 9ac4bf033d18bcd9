namespace Ondrel;

/// <summary>The hub for Ravavi's blessings: affliction, relief, soul heat and sand.</summary>
public sealed class RavaviOmensHandler
{
    public static RavaviOmensHandler Instance => OmenHubs.Current.Ravavi;

    /// <summary>Giving affliction counts as corrupting, and affliction passes through a light shield.</summary>
    public Hook<OmenData> BehenianHourglassActive { get; } = new();

    /// <summary>Once for each cast that corrupts or afflicts.</summary>
    public Hook<Action<int>> OnPlayerOrSentinelCorruptAfflictionSingleTimeOmenActions { get; } = new();

    /// <summary>Once for each target of such a cast.</summary>
    public Hook<Action<SceneObject, int>> OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions { get; } = new();

    /// <summary>Once for each enemy that such a cast hits.</summary>
    public Hook<Action<int>> OnPlayerSentinelCorruptAfflictionEnemyMultipleTimesOmenActions { get; } = new();

    /// <summary>The relief of enemies acts as the player's turn ends, not with their own.</summary>
    public Hook<Action> TaintedKhepreshOmenAction { get; } = new();

    /// <summary>Whenever a unit gains relief.</summary>
    public Hook<Func<int, int>> TaintedKhepreshReliefOmenAction { get; } = new();

    /// <summary>A sentinel gains relief.</summary>
    public Hook<Action> GoddessCartoucheOmenAction { get; } = new();

    /// <summary>The soul's heat has changed, and stands at so much.</summary>
    public Hook<Action<int>> BoneKhopeshOmenAction { get; } = new();

    /// <summary>Affliction corrupts an enemy. It does so twice as much, and never over-corrupts, while such a blessing is held.</summary>
    public Hook<Action> EtherealPlumeOmenAction { get; } = new();

    /// <summary>So much chanting is lost.</summary>
    public Hook<Action<int>> SingingUrnOmenAction { get; } = new();

    /// <summary>With the relief for which the player had no corruption left.</summary>
    public Hook<Action<int>> SlateOfPlentyOmenAction { get; } = new();

    /// <summary>The sands of time bring back a sentinel's die.</summary>
    public Hook<Action> HourglassModuleOmenAction { get; } = new();

    /// <summary>How likely they are to do so, in percent.</summary>
    public Hook<int> HourglassModuleAdditionalChance { get; } = new();

    /// <summary>The soul's heat passes its limit, and may.</summary>
    public Hook<Action> FervorousSundialOmenAction { get; } = new();
}
