namespace Ondrel;

public enum NodeEnum
{
    BATTLE,
    HARDBATTLE,
    BATTLEBOSS,
}

/// <summary>Where the player is in the run.</summary>
public sealed class MapHandler
{
    private const int OndrelsHeart = 3;

    public static MapHandler Instance => World.Current.Get<MapHandler>();

    /// <summary>The last area is Ondrel's Heart.</summary>
    public int CurrentAreaIndex { get; set; }

    /// <summary>How far he has come in this area.</summary>
    public int CurrentAreaLevelIndex { get; set; }

    /// <summary>How many levels this area has; none before there is a map.</summary>
    public int AreaLevelsAmount { get; set; }

    /// <summary>The areas stand in the content in the order of a run.</summary>
    public AreaEnviromentData? CurrentAreaEnviromentData =>
        World.Current.Assets.All<AreaEnviromentData>().ElementAtOrDefault(CurrentAreaIndex);

    public NodeData CurrentNodeData { get; set; } = new(NodeEnum.BATTLE, "");

    public CustomEventSetup? CurrentCustomEventSetup { get; set; }

    public bool IsTutorialSetup { get; set; }

    /// <summary>The levels of this area on which somebody is fought.</summary>
    public IReadOnlyList<int> BattleIndexes { get; set; } = [];

    public bool IsOndrelsHeart => CurrentAreaIndex == OndrelsHeart;

    public bool BossBattle => CurrentNodeData.NodeEnum == NodeEnum.BATTLEBOSS;

    /// <summary>The battle is over once its boss or oracle is purified.</summary>
    public bool IsBossOrCorruptedOracleBattle => BossBattle;

    public bool CorruptionSourceBattle => AssetsReference.Instance.CurrentBattleCorruptedAnimals.IsCorruptionSourceBattle();

    public BattleSetup BattleSetup { get; } = new();

    public void ResetCurrentRewardCounter() { }

    /// <summary>Every battle of a run has its own, so that it comes out the same whenever it is begun anew.</summary>
    public int GetSeedWithCurrentMapPlayerTracker() => PlayerRunData.Instance.GetSeed() + CurrentAreaIndex * 100 + CurrentAreaLevelIndex;
}

/// <summary>A place on the map, and who waits there.</summary>
public sealed record NodeData(NodeEnum NodeEnum, string BattlePackage);
