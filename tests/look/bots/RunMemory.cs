using System.Text.Json.Nodes;

namespace Ondrel.Look;

/// <summary>
/// What a player would remember of a run when the window is closed. It is held against the run that is continued in a
/// fresh world, and reads the game's state, not the save, so that it also notices what was never saved.
/// </summary>
internal sealed class RunMemory
{
    private KeyStore file = new();
    private Dictionary<string, string> belongings = [],
        broughtToMap = [],
        beforeVictory = [],
        whereabouts = [];
    private int lastLevel,
        heartsOfVictory;
    private string? enemies,
        difference;
    private bool wasOnMap,
        hadVault,
        wasInSecondStage,
        mustGoOnOnMap,
        hasSavedAgain,
        isContinuing;

    private static GameStateManager States => GameStateManager.Instance;

    private static PlayerScoreXPData Score => PlayerScoreXPData.Instance;

    /// <summary>None before the last boss has fallen.</summary>
    private static int HeartsOfVictory => PlayerData.Instance.IsRunWon ? PlayerData.Instance.CurrentPlayerHearts : 0;

    private static bool IsOnMap => States.CurrentState == States.MapState;

    public static bool IsInSecondStage =>
        PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase
        || PlayerData.Instance.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss;

    public static string Enemies => Join(BattleCorruptedAnimals.Current.CorruptedAnimals.Select(static enemy => enemy.Name));

    /// <summary>Ends the world as closing its window does, and keeps its save.</summary>
    public void Close(World world)
    {
        // A run that hasn't been taken up yet is still as it was remembered.
        if (!isContinuing && GameStateManager.InstanceOrNull is { } states)
        {
            whereabouts = Whereabouts();
            mustGoOnOnMap = IsOnMap && !SaveSystem.Instance.OnBattle.Load();
            enemies = states.IsOnChooseActionState ? Enemies : null;
        }
        world.Dispose();
        file = world.Storage.Load(SaveSystem.SaveFileName);
        isContinuing = true;
        hasSavedAgain = false;
    }

    public void Reopen(World world) => world.Storage.Save(SaveSystem.SaveFileName, file);

    /// <summary>After each step of a world in which the run's scene is up.</summary>
    /// <returns>How the continued run differs, if it does.</returns>
    public string? Step()
    {
        if (isContinuing)
            return Compare();
        var map = MapHandler.Instance;
        var wasRewardedOnMap = map.CurrentAreaLevelIndex != lastLevel && map.CurrentReward is { DontGoToBattleScene: true };
        // The run is also saved between the two stages of a boss's battle.
        var hasWonFirstStage = IsInSecondStage && !wasInSecondStage;
        // A run that is won is saved at once, and again with each heart that its last blow still costs.
        var isVictorySaved = HeartsOfVictory > 0 && HeartsOfVictory != heartsOfVictory;
        if (isVictorySaved && heartsOfVictory == 0)
            beforeVictory = broughtToMap;
        // With the last heart the victory is lost, and what was saved before it is back.
        var isVictoryLost = heartsOfVictory > 0 && PlayerData.Instance.CurrentPlayerHearts == 0;
        heartsOfVictory = HeartsOfVictory;
        // The vault bursts a moment after Ground Zero's map has come, and saves what it has changed.
        var hasVault = MiscOmensHandler.Instance.CrimsonVaultOmenActive.IsHeld;
        var hasVaultBurst = hadVault && !hasVault && IsOnMap;
        hadVault = hasVault;
        if (hasWonFirstStage || isVictorySaved || hasVaultBurst || IsOnMap && (!wasOnMap || wasRewardedOnMap))
            broughtToMap = Belongings();
        else if (isVictoryLost)
            broughtToMap = beforeVictory;
        wasInSecondStage = IsInSecondStage;
        wasOnMap = IsOnMap;
        // The run is saved whenever the player comes to the map; what was bought in a shop, only once its level is left.
        var isAtShop = !map.IsStartingNewArea && map.CurrentNodeData.NodeEnum == NodeEnum.SHOP;
        if (!isAtShop || map.CurrentAreaLevelIndex != lastLevel)
            belongings = broughtToMap;
        lastLevel = map.CurrentAreaLevelIndex;
        return null;
    }

    public static Dictionary<string, string> Belongings() =>
        new()
        {
            ["character"] = PlayerData.Instance.CurrentCharacter.Name,
            ["hearts"] = $"{PlayerData.Instance.CurrentPlayerHearts} of {PlayerData.Instance.CurrentPlayerMaxHearts}",
            ["star shards"] = $"{PlayerData.Instance.CurrentGold}",
            ["score"] = Join(Score.ScoreXPItemDatasRuntime.Select(static row => $"{row.ScoreXPItemData.Name} {row.ScoreXPItemAmount}")),
            ["hearts that count"] = $"{Score.HeartsLostOnBattleCounter} lost and {Score.HeartsSacrificedCounter} sacrificed",
            ["levels"] = $"{PlayerData.Instance.CurrentRunAnomalyLevel} and {PlayerData.Instance.CurrentRunOndrelLevel}",
            ["dice"] = Join(
                PlayerDiceHolder
                    .Instance.DicePool.GetAllDices()
                    .Select(static die => $"{die.DiceName} ({Join(die.GetDiceFaces().Select(ShownFace.Of))})")
                    .Order()
            ),
            ["sentinels"] = Join(
                CurrentCompanions.Instance.RuntimeCompanions.Select(static sentinel =>
                    $"{sentinel.CompanionData.Name} {sentinel.CompanionLevel} "
                    + $"({Join(sentinel.GetCombinedEffects().Select(static start => $"{start.Effect?.Name} {start.EffectAmount}"))})"
                )
            ),
            ["blessings"] = Join(
                PlayerCurrentOmens.Instance.GetOmenDataList().Select(static blessing => $"{blessing.Name} {CounterOf(blessing)}")
            ),
            ["virtues"] = Join(
                PlayerCurrentRunes.Instance.NonShuffledRunes.Select(static virtue => $"{virtue.BattleAction?.Name} {virtue.ActionValue}")
            ),
            ["modifiers"] = Join(RunModifiersHandler.Instance.ActiveRunModifiers.Select(static modifier => modifier.Name)),
        };

    /// <summary>
    /// The helmet's counter only mirrors the pool, and lags behind while a new die is flying to it. In a run that is won, none
    /// counts any more, but the last blow still moves some.
    /// </summary>
    private static int CounterOf(OmenData blessing) =>
        blessing is DicesmithHelmetOmenData || PlayerData.Instance.IsRunWon ? 0 : blessing.Counter;

    private static string Join(IEnumerable<object?> things) => string.Join(", ", things);

    /// <summary>The event of a node that has been entered may have been drawn anew.</summary>
    private static Dictionary<string, string> Whereabouts()
    {
        var map = MapHandler.Instance;
        var nodes = map.Map.MapLevels.SelectMany(
            (level, index) =>
                level.NodeDatas.Select(node =>
                    $"{node.NodeEnum} {node.BattlePackage}{node.Reward}{(index > map.CurrentAreaLevelIndex ? node.Event : "")}"
                )
        );
        return new()
        {
            ["place"] = $"{map.CurrentAreaIndex}/{map.CurrentAreaLevelIndex}/{map.MapPlayerTracker.CurrentNodeIndex}",
            ["stage"] = IsInSecondStage ? "second" : "first",
            ["map"] = Join(nodes),
            ["path"] = Join(map.MapHistory.VisitedArea.SelectMany(static area => area.VisitedNodes)),
        };
    }

    private static string? FindDifference(Dictionary<string, string> before, Dictionary<string, string> now) =>
        before
            .Where(fact => fact.Value != now.GetValueOrDefault(fact.Key))
            .Select(fact => $"The continued run differs in its {fact.Key}: {now.GetValueOrDefault(fact.Key)} instead of {fact.Value}")
            .FirstOrDefault();

    private static Dictionary<string, string> Keys(KeyStore store) =>
        JsonNode.Parse(store.ToString())!.AsObject().ToDictionary(static key => key.Key, static key => $"{key.Value?.ToJsonString()}");

    private string? Compare()
    {
        // A wild bot may have begun a new run instead.
        if (GameController.Instance.IsNewRun)
            return Finish(finding: null);
        // The last look before the map or the node takes over is the one that counts.
        if (!World.Current.Scenes.FindFirst<BattleSceneInitializer>()!.IsSceneSet)
        {
            difference = FindDifference(belongings, Belongings()) ?? FindDifference(whereabouts, Whereabouts());
            return hasSavedAgain ? null : FindDifferenceInSavingAgain();
        }
        if (difference is not null || States.CurrentState is null)
            return difference;
        if (mustGoOnOnMap && !IsOnMap)
            return $"A run that was closed on the map goes on in {States.CurrentState.Name}";
        if (enemies is null)
            return Finish(finding: null);
        if (IsOnMap)
            return "A run that was closed in a battle goes on on the map";
        return States.IsOnChooseActionState
            ? Finish(Enemies == enemies ? null : $"The battle against {enemies} goes on against {Enemies}")
            : null;
    }

    private string? Finish(string? finding)
    {
        isContinuing = false;
        wasOnMap = false;
        wasInSecondStage = IsInSecondStage;
        heartsOfVictory = HeartsOfVictory;
        broughtToMap = belongings;
        lastLevel = MapHandler.Instance.CurrentAreaLevelIndex;
        return finding;
    }

    /// <summary>What has been loaded must give the same save again, before a blessing has had its say on the hearts.</summary>
    private string? FindDifferenceInSavingAgain()
    {
        hasSavedAgain = true;
        var saves = SaveSystem.Instance;
        saves.StoreCachedFile();
        saves.PerformSave();
        var before = Keys(World.Current.Storage.Load(SaveSystem.SaveFileName));
        saves.SaveDiceInventoryCompanionOmenPlayerRun();
        saves.SaveRunes();
        saves.PerformSave();
        return FindDifference(before, Keys(World.Current.Storage.Load(SaveSystem.SaveFileName)));
    }
}
