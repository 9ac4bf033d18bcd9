namespace Ondrel;

/// <summary>What an area looks and sounds like.</summary>
[Kind("areas")]
public sealed class AreaEnviromentData : DataAsset
{
    public Template? EnviromentTemplate { get; init; }

    /// <summary>The key of its name.</summary>
    [TextKey]
    public string AreaName { get; init; } = "";

    public SoundEvent? BattleEventReference { get; init; }

    public SoundEvent? BattleBossEventReference { get; init; }

    /// <summary>Takes the boss music's place once the goddess has fallen and returned.</summary>
    public SoundEvent? SecondPhaseEventReference { get; init; }

    /// <summary>Heard on the map; none is silence.</summary>
    public SoundEvent? MapAmbienceEventReference { get; init; }
}
