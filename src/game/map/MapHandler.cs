namespace Ondrel;

/// <summary>The map of the current area, and where the player stands on it.</summary>
public sealed partial class MapHandler
{
    public const int OndrelsHeartIndex = 3;

    public static MapHandler Instance => World.Current.Get<MapHandler>();

    public MapPlayerTracker MapPlayerTracker { get; set; } = new();

    public Map Map { get; } = new();

    public MapHistory MapHistory { get; } = new();

    public MapPaths MapPaths { get; } = new();

    /// <summary>The levels of this map on which a battle is certain, in climbing order.</summary>
    public List<int> BattleIndexes { get; } = [];

    /// <summary>The last is replaced by the Heart that the goddess's ladder asks for.</summary>
    public AreaEnum[] AreaOrder =>
        field ??= [
            AssetsReference.Asset<AreaEnum>("HighReef"),
            AssetsReference.Asset<AreaEnum>("VarudedeveRuins"),
            AssetsReference.Asset<AreaEnum>("GroundZero"),
            AssetsReference.Asset<AreaEnum>("OndrelsHeart"),
        ];

    public int CurrentAreaIndex => MapPlayerTracker.CurrentAreaIndex;

    public int CurrentAreaLevelIndex => MapPlayerTracker.CurrentAreaLevelIndex;

    /// <summary>The first node, before any is entered.</summary>
    public int CurrentNodeIndex
    {
        get
        {
            if (MapPlayerTracker.CurrentNodeIndex != MapHistory.NO_INDEX)
                return MapPlayerTracker.CurrentNodeIndex;
            Debug.Log("------ GetCurrentNodeIndex trying to get a -1 index. Fallback to index 0 --------");
            return 0;
        }
    }

    public bool IsStartingNewArea => CurrentAreaLevelIndex == MapHistory.NO_INDEX;

    public bool IsOnOndrelsHeart => CurrentAreaIndex == OndrelsHeartIndex;

    /// <summary>The run ends with this area's boss.</summary>
    public bool IsInLastArea =>
        CurrentAreaIndex == (PlayerData.Instance.CurrentRunOndrelsHeartEnabled ? OndrelsHeartIndex : OndrelsHeartIndex - 1);

    /// <summary>Until a run has ended in which the player saw a sentinel shop, the first area is the one that leads through it.</summary>
    public AreaEnum CurrentArea =>
        CurrentAreaIndex == 0 && !Saves.PassedSentinelShop.Load() ? FirstTimePlayingAreaEnum : AreaOrder[CurrentAreaIndex];

    /// <summary>Only while a node is entered.</summary>
    public NodeData CurrentNodeData => Map.MapLevels[CurrentAreaLevelIndex].NodeDatas[CurrentNodeIndex];

    public bool BossBattle => IsOn(NodeEnum.BATTLEBOSS);

    public bool CorruptedOracleBattle => IsOn(NodeEnum.BATTLECORRUPTEDORACLE);

    public bool CorruptionSourceBattle => CurrentBattle.IsCorruptionSourceBattle();

    private static BattleCorruptedAnimals CurrentBattle => BattleCorruptedAnimals.Current;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    private AreaEnum FirstTimePlayingAreaEnum => field ??= AssetsReference.Asset<AreaEnum>("FirstHighReef");

    public bool IsPlayerAtTheBeginningOfTheFirstChapterMap() =>
        MapPlayerTracker is { CurrentAreaIndex: 0, CurrentAreaLevelIndex: -1, CurrentNodeIndex: -1 };

    /// <summary>The levels whose first node has enemies, ambushes included.</summary>
    public int GetBattleAmount() => Map.MapLevels.Count(static level => level.NodeDatas[0].BattlePackage != "");

    /// <summary>The digits of the area times 100, of the level and of the node.</summary>
    public string GetIndexesConcatenated() => $"{CurrentAreaIndex * 100}{Math.Max(0, CurrentAreaLevelIndex)}{CurrentNodeIndex}";

    /// <summary>Every node of a run has its own, so that the node comes out the same whenever it is begun anew.</summary>
    public int GetSeedWithCurrentMapPlayerTracker() => PlayerRunData.Instance.GetSeed() + int.Parse(GetIndexesConcatenated());

    /// <summary>Every reward of a node has its own.</summary>
    public int GetSeedWithCurrentMapPlayerTrackerAndCurrentClearingRewardCount() =>
        PlayerRunData.Instance.GetSeed() + int.Parse($"{GetIndexesConcatenated()}{CurrentReward?.RewardsCounter ?? 0}");

    private bool IsOn(NodeEnum kind) => !IsStartingNewArea && CurrentNodeData.NodeEnum == kind;
}
