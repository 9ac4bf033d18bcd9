/*
 * Turns the rows of the current area into map levels, using a random sequence that starts anew
 * from the run's seed and the area's index. PopulateMap empties the map, seeds, fills the rows in
 * climbing order and adds the boss level. Packages draws the battles, and one list of picked names
 * passes through rows and ambushes so that a battle repeats only when its pool is used up. The
 * battle indexes and the player's position come last, because both are worked out from the
 * finished levels.
 */
namespace Ondrel;

/// <summary>
/// Builds an area's map from the run's seed. A continued run builds it again, and a daily run builds it for every player:
/// one draw more, or two in another order, and it is another map.
/// </summary>
public sealed partial class MapHandler
{
    /// <summary>The telescope and the chest, which a character of level 0 doesn't get.</summary>
    private const int StartingLevels = 2;

    /// <summary>The level that holds nothing but star shards in a character's first run.</summary>
    private const int FirstStarShardsLevel = 3;

    /// <summary>
    /// Looked up on first read, then kept. Nodes store only its name, which SetBattleScene turns
    /// back into the reward.
    /// </summary>
    public ClearingReward NormalBattleReward => field ??= AssetsReference.Asset<ClearingReward>();

    public ClearingReward HardBattleReward => field ??= AssetsReference.Asset<ClearingReward>();

    public ClearingReward CorruptedOracleBattleReward => field ??= AssetsReference.Asset<ClearingReward>();

    public ClearingReward BossBattleReward => field ??= AssetsReference.Asset<ClearingReward>();

    private RewardLocation StarShardLocation => field ??= AssetsReference.Asset<RewardLocation>("StarShards");

    private static Character Character => PlayerData.Instance.CurrentCharacter;

    /// <summary>
    /// The tracker must already hold the new area's index, since the choice of area, the seed and
    /// the first row all depend on it.
    /// </summary>
    public void PopulateMap()
    {
        Debug.Log("-----PopulateMap-----");
        // What was to happen on leaving the last shop belongs to the old map; clearing it also
        // makes IsShopVisited false.
        onLastNodeExit = null;
        // Has to come before CurrentArea is read below, which on the Heart takes its area from
        // this array.
        if (IsOnOndrelsHeart)
            Ladders.OndrelLevel.InitializeOndrelsHeartLevelAreaOrder(AreaOrder);
        Map.MapLevels.Clear();
        SeedArea();
        List<string> picked = [];
        // Skipped rows leave no gap in the map: when 2 are skipped, row 2 of the area becomes
        // level 0 of the map. PopulateMapLevel gets the area's index, so its own comparisons count
        // the skipped rows.
        var first = CurrentAreaIndex == 0 && !Character.IsStartingStarBlessingAndDiceUnlocked() ? StartingLevels : 0;
        for (var index = first; index < CurrentArea.AreaLevels.Count - 1; index++)
            PopulateMapLevel(index, picked);
        PopulateBossLevel();
        PopulateBattleIndexes();
        ClampPosition();
    }

    /// <summary>The battles that an ambush of that name can be in this area.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> FindAmbushers(string ambush) =>
        ambush.Contains("Hard")
            ? CurrentArea.ShuffleHardBattleCorruptedAnimals
            : SharedPoolOr(CurrentArea.GetNormalBattleCorruptedAnimalsFromAreaLevelsButBoss());

    /// <summary>
    /// Each area gets its own sequence: seed 100 gives 102 in area 2. RedrawEvent calls this too,
    /// so its redraws start from the same point each time.
    /// </summary>
    private void SeedArea() => RandomUtilities.SetEngineRandomSeed(PlayerRunData.Instance.GetSeed() + CurrentAreaIndex);

    private void PopulateMapLevel(int index, List<string> picked)
    {
        var nodes = AddLevel();
        var level = CurrentArea.AreaLevels[index];
        if (level.IsBattleLevel)
        {
            nodes.AddRange(Enumerable.Range(0, level.BattleNormalAmount + level.BattleHardAmount).Select(static _ => new NodeData()));
            // Nodes leave this second list as they are filled, so none is filled twice and the
            // level's own list stays whole.
            var blank = nodes.Duplicate();
            // Normal battles take nodes from the front, and hard ones get what is left: with 2
            // normal and 1 hard, nodes 0 and 1 are normal and node 2 is hard.
            PopulateNormalBattle(picked, level, blank);
            PopulateHardBattle(picked, level, blank);
        }
        else if (level.AreaLevelEnum == AreaLevelEnum.FIXEDLOCATION)
            nodes.Add(PopulateLocation(picked, level.Locations[0]));
        else if (
            index == FirstStarShardsLevel
            && CurrentAreaIndex == 0
            && Character.CharacterProgression.CharacterXP == 0
            && !GameController.Instance.IsDailyRun
            && Saves.PassedSentinelShop.Load()
        )
            nodes.Add(PopulateLocation(picked, StarShardLocation));
        else
            PopulateLocations(picked, level, nodes);
    }

    private void PopulateLocations(List<string> picked, AreaLevel level, List<NodeData> nodes)
    {
        // A copy, because the shuffle would otherwise reorder the area's own data and change what
        // later builds start from.
        List<Location> locations = [.. level.Locations];
        locations.Shuffle(seeded: true);
        List<Location> used = [];
        foreach (var location in locations)
            nodes.Add(PopulateLocation(picked, location is RandomLocation random ? DrawUnused(random, used) : location));
    }

    /// <summary>Run modifiers put events, and so ambushes, even where the area has no other place to go.</summary>
    private NodeData PopulateLocation(List<string> picked, Location location)
    {
        var node = location.GetNodeData();
        // The node stays an event though it now names a battle, which is why PopulateBattleIndexes
        // has to rule events out.
        if (node.NodeEnum == NodeEnum.EVENT && node.Event.Contains("Ambush"))
            node.BattlePackage = new Packages(FindAmbushers(node.Event), picked).Draw();
        return node;
    }

    private static Location DrawUnused(RandomLocation random, List<Location> used)
    {
        // Checked before drawing, since the loop below could never end once every location is
        // used. In that case the first draw stands, even though it repeats one.
        var isExhausted = random.Locations.All(used.Contains);
        if (isExhausted)
            Debug.Log($"Every location of {random.Name} stands in this level already.");
        var location = random.GetLocation();
        while (!isExhausted && used.Contains(location))
            location = random.GetLocation();
        used.Add(location);
        return location;
    }

    private IReadOnlyList<BattleCorruptedAnimals> SharedPoolOr(IReadOnlyList<BattleCorruptedAnimals> own) =>
        CurrentArea.ShuffleBattleCorruptedAnimals is { Count: > 0 } shared ? shared : own;

    private void PopulateNormalBattle(List<string> picked, AreaLevel level, List<NodeData> blank)
    {
        // Each row starts with the full pool again; only the picked names carry over from earlier
        // rows.
        var packages = new Packages(SharedPoolOr(level.BattleCorruptedAnimals), picked);
        for (var i = 0; i < level.BattleNormalAmount; i++)
        {
            var node = blank.PopFirst();
            node.NodeEnum = NodeEnum.BATTLENORMAL;
            node.Reward = NormalBattleReward.Name;
            node.BattlePackage = packages.Draw();
        }
    }

    private void PopulateHardBattle(List<string> picked, AreaLevel level, List<NodeData> blank)
    {
        var packages = new Packages(CurrentArea.ShuffleHardBattleCorruptedAnimals, picked);
        for (var i = 0; i < level.BattleHardAmount; i++)
        {
            // The battle is drawn before the node. Both use the seeded sequence, so swapping them
            // would change the map.
            var package = packages.Draw();
            var node = blank.PopRandom(seeded: true);
            node.NodeEnum = level.CorruptedOracleBattle ? NodeEnum.BATTLECORRUPTEDORACLE : NodeEnum.BATTLEHARD;
            node.Reward = (level.CorruptedOracleBattle ? CorruptedOracleBattleReward : HardBattleReward).Name;
            node.BattlePackage = package;
        }
    }

    private void PopulateBossLevel()
    {
        // Bosses keep a picked list of their own. Both draws share it, so the second boss differs
        // from the first as long as the pool holds two.
        var bosses = new Packages(CurrentArea.AreaLevels[^1].BattleCorruptedAnimals, picked: []);
        AddLevel()
            .Add(
                new()
                {
                    NodeEnum = NodeEnum.BATTLEBOSS,
                    Reward = BossBattleReward.Name,
                    BattlePackage = bosses.Draw(),
                }
            );
        if (IsOnOndrelsHeart || !Ladders.AnomalyLevel.IsDoubleBossDifficultyLevelActive())
            return;
        // Being the last draw of the build, it leaves the levels the same whether or not a second
        // boss is asked for.
        PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = bosses.Draw();
    }

    private void PopulateBattleIndexes()
    {
        BattleIndexes.Clear();
        // The first node speaks for its level, as a battle row holds nothing but battles. The
        // indexes count the map's levels, not the area's rows.
        for (var level = 0; level < Map.MapLevels.Count; level++)
            if (Map.MapLevels[level].NodeDatas[0] is { BattlePackage: not "", NodeEnum: not NodeEnum.EVENT })
                BattleIndexes.Add(level);
    }

    /// <summary>
    /// A run may have been saved on a map that had more levels or nodes than this one: the boss is then next, or is being fought.
    /// </summary>
    private void ClampPosition()
    {
        var tracker = MapPlayerTracker;
        var levels = Map.MapLevels;
        // With 10 levels the boss is at 9. A saved level of 12 becomes 9 during a battle, and
        // otherwise 8, from where the boss is next.
        if (tracker.CurrentAreaLevelIndex >= levels.Count)
            tracker.CurrentAreaLevelIndex = levels.Count - (Saves.OnBattle.Load() ? 1 : 2);
        // A level of -1 means that no node is entered yet, and the node index is then left alone.
        if (tracker.CurrentAreaLevelIndex >= 0)
            tracker.CurrentNodeIndex = Math.Clamp(tracker.CurrentNodeIndex, 0, levels[tracker.CurrentAreaLevelIndex].NodeDatas.Count - 1);
    }

    /// <summary>
    /// The list returned is the level's own, already in the map, so callers fill the map by adding
    /// to it.
    /// </summary>
    private List<NodeData> AddLevel()
    {
        var level = new MapLevel();
        Map.MapLevels.Add(level);
        return level.NodeDatas;
    }

    /// <summary>Draws the battles of a pool that the area doesn't have yet; only when none is left, one that it has.</summary>
    private sealed class Packages(IReadOnlyList<BattleCorruptedAnimals> pool, List<string> picked)
    {
        /// <summary>
        /// A copy to draw from; the pool itself stays whole for the fallback in Draw.
        /// </summary>
        private readonly List<BattleCorruptedAnimals> left = [.. pool];

        /// <summary>
        /// Names picked elsewhere are dropped on the way: with A, B and C in the pool and A already
        /// picked, popping A leads to another pop, and B or C is returned and recorded.
        /// </summary>
        public string Draw()
        {
            while (left.Count > 0)
            {
                var name = left.PopRandom(seeded: true).Name;
                if (picked.Contains(name))
                    continue;
                picked.Add(name);
                return name;
            }
            Debug.Log($"The area has used all of {string.Join(", ", pool)}: one is met twice.");
            return pool.PickRandom(seeded: true).Name;
        }
    }
}
