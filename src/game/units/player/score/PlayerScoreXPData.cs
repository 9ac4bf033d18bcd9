/*
 * Collects what a run has earned and turns it into one number. Won battles add entries to the
 * runtime list as they happen, while PlayerHearts only raises the two heart counters.
 * GetRunScoreXP then turns those counters, the gold and the levels into entries as well, sorts the
 * list and adds it up. OnResetToStartRunState has to come before the next run counts anything, or
 * the old entries and counters carry over.
 */
namespace Ondrel;

/// <summary>What the run will be worth at its end. The score is also the experience that the character gains.</summary>
[Kind("score")]
public sealed class PlayerScoreXPData : DataAsset
{
    public static PlayerScoreXPData Instance => AssetsReference.Asset<PlayerScoreXPData>(nameof(PlayerScoreXPData));

    /// <summary>What a won battle counts as, by the kind of its node and its area.</summary>
    public IReadOnlyList<BattleScoreXPItemDatasNodeEnum> BattleScoreXPItemDatasNodeEnums { get; init; } = [];

    public required ScoreXPItemData StarShardsScoreXPItemData { get; init; }

    public required ScoreXPItemData HeartsSacrificedShrineScoreXPItemData { get; init; }

    public required ScoreXPItemData HeartsLostBattleScoreXPItemData { get; init; }

    public required ScoreXPItemData OndrelFirstPhaseBattleScoreXPItemData { get; init; }

    public required ScoreXPItemData OndrelSecondPhaseBattleScoreXPItemData { get; init; }

    public required ScoreXPItemData AnomalyLevelScoreXPItemData { get; init; }

    public required ScoreXPItemData OndrelLevelScoreXPItemData { get; init; }

    /// <summary>In the order in which they were first counted, until the end of the run sorts them.</summary>
    public List<ScoreXPItemDataRuntime> ScoreXPItemDatasRuntime { get; } = [];

    [Lasts(Span.Run), Saved("HeartsSacrificedCounterSave"), Range(0, SaveSystem.MostCounted)]
    public int HeartsSacrificedCounter { get; set; }

    [Lasts(Span.Run), Saved("HeartsLostOnBattleCounterSave"), Range(0, SaveSystem.MostCounted)]
    public int HeartsLostOnBattleCounter { get; set; }

    public void OnResetToStartRunState()
    {
        State.Begin(Span.Run, this);
        // The list has no setter and no Lasts mark, so State.Begin passes over it and it is
        // emptied by hand.
        ScoreXPItemDatasRuntime.Clear();
    }

    public void IncreaseScoreXPItemData(ScoreXPItemData scoreXPItemData, int amount)
    {
        // A zero leaves no entry behind. Otherwise an item has a single entry that grows: counted
        // twice with 1, it stands once with 2.
        if (amount == 0)
            return;
        if (ScoreXPItemDatasRuntime.Find(entry => entry.ScoreXPItemData == scoreXPItemData) is { } counted)
            counted.ScoreXPItemAmount += amount;
        else
            ScoreXPItemDatasRuntime.Add(new(scoreXPItemData, amount));
    }

    public void NonOndrelBattleWonAddScoreXPItemData()
    {
        var map = MapHandler.Instance;
        var node = map.CurrentNodeData.NodeEnum;
        // An ambush counts as the kind of node it names itself; other events stay EVENT.
        if (node == NodeEnum.EVENT && map.CurrentCustomEventSetup is AmbushCustomEventSetup ambush)
            node = ambush.NodeEnum;
        var matches = BattleScoreXPItemDatasNodeEnums
            .Where(kind => kind.NodeEnum == node)
            .SelectMany(static kind => kind.BattleScoreXPItemDatas)
            .Where(area => area.AreaIndex == map.CurrentAreaIndex);
        // Each match counts once, and a node or area without a match adds nothing.
        foreach (var match in matches)
            IncreaseScoreXPItemData(match.ScoreXPItemData, 1);
    }

    public void OndrelFirstPhaseBattleWon() => IncreaseScoreXPItemData(OndrelFirstPhaseBattleScoreXPItemData, 1);

    public void OndrelSecondPhaseBattleWon() => IncreaseScoreXPItemData(OndrelSecondPhaseBattleScoreXPItemData, 1);

    /// <summary>Counts what only the end of a run can tell, so it is asked once for a run.</summary>
    public int GetRunScoreXP()
    {
        // These amounts are added to the entries, not set: with 30 gold, a second call would make
        // it 60.
        var player = PlayerData.Instance;
        IncreaseScoreXPItemData(StarShardsScoreXPItemData, player.CurrentGold);
        IncreaseScoreXPItemData(HeartsSacrificedShrineScoreXPItemData, HeartsSacrificedCounter);
        IncreaseScoreXPItemData(HeartsLostBattleScoreXPItemData, HeartsLostOnBattleCounter);
        // A level below zero becomes 0 and so gets no entry.
        IncreaseScoreXPItemData(AnomalyLevelScoreXPItemData, Math.Max(0, player.CurrentRunAnomalyLevel));
        IncreaseScoreXPItemData(OndrelLevelScoreXPItemData, Math.Max(0, player.CurrentRunOndrelLevel));
        // Smallest priority first. List.Sort is not stable, so entries of equal priority may
        // change places; the sum stays the same.
        ScoreXPItemDatasRuntime.Sort(
            static (one, other) => one.ScoreXPItemData.PriorityOnScoreXPList.CompareTo(other.ScoreXPItemData.PriorityOnScoreXPList)
        );
        // Penalties pull the sum down: 3 times 10 and 2 times -5 make 20.
        return ScoreXPItemDatasRuntime.Sum(static entry => entry.Score);
    }
}

public sealed class BattleScoreXPItemDatasNodeEnum
{
    public NodeEnum NodeEnum { get; init; }

    public IReadOnlyList<BattleScoreXPItemDatas> BattleScoreXPItemDatas { get; init; } = [];
}

public sealed class BattleScoreXPItemDatas
{
    /// <summary>
    /// Compared with the map's CurrentAreaIndex, which counts from 0; PlayerRunData keeps four
    /// areas, hence 3 as the highest.
    /// </summary>
    [Range(0, 3)]
    public int AreaIndex { get; init; }

    public required ScoreXPItemData ScoreXPItemData { get; init; }
}
