using System.Collections;

namespace Ondrel.GameStates;

/// <summary>
/// Entered first when a battle is won, and again each time a reward has ended: it books the victory, gives the node's
/// rewards one by one, saves the run and leads back to the map.
/// </summary>
public sealed class EndOfBattleState : GameState
{
    private const int GateAreaIndex = 2,
        FramesBeforeMap = 3;

    /// <summary>A new character's first offers are set beforehand. They come with the first two rewards, so many with each.</summary>
    private const int FirstOffersOfAReward = 2;

    private const float SecondsBeforeVictory = .8f,
        SecondsBeforeEventRewards = .4f,
        SecondsBeforeMap = .5f,
        SecondsUntilMapCovers = .25f;

    private BattleVictoryPanel? battleVictoryPanel;
    private bool isGivingReward;

    public VoidEvent OnPlayerVictory { get; } = new();

    /// <summary>Whoever was purified and is still on the stage can go.</summary>
    public VoidEvent OnStoreAllCorruptedAnimalsPurified { get; } = new();

    /// <summary>The map hides the stage by now.</summary>
    public VoidEvent OnEnteredMap { get; } = new();

    /// <summary>False when the rewards begin.</summary>
    public BoolEvent OnFadeVictoryPanel { get; } = new();

    /// <summary>Tells that the run is won.</summary>
    public Template FinalVictoryPanelTemplate { get; set; } = null!;

    public Template OndrelsGateTemplate { get; set; } = null!;

    /// <summary>Hexes don't follow the player into a battle that comes straight after another.</summary>
    public bool RemoveStatusDiceBetweenBattle { get; set; } = true;

    public bool MoveAllDiceOnDiscardToBag { get; set; } = true;

    /// <summary>A battle is won, and its rewards still come before the map.</summary>
    public bool IsVictoryBooked { get; private set; }

    /// <summary>The reward that was given last.</summary>
    public Reward? CurrentReward { get; private set; }

    /// <summary>Nothing is left to watch: the map comes without the usual pause.</summary>
    public bool GoToMapRoutineWithoutDelays { get; set; }

    /// <summary>The rewards were an event's, and the event goes on after them.</summary>
    public bool GoBackToEventsPanelInsteadOfMap { get; set; }

    /// <summary>A battle was won on a node that is no battle node.</summary>
    public bool EventBattleVictory { get; set; }

    private static AchievementData PurificationPioneerAchievementData => AssetsReference.Asset<AchievementData>();

    private static MapHandler Map => MapHandler.Instance;

    private static PlayerData Player => PlayerData.Instance;

    private static bool AreRewardsAnimated => !GameplayHandler.Instance.DisableRewardsAnimation;

    private static bool IsGoddessNext => Map.IsOnOndrelsHeart && Map.CurrentAreaLevelIndex == Map.Map.MapLevels.Count - 2;

    public override void OnStartState()
    {
        base.OnStartState();
        GameplayHandler.Instance.ResetTimeScale();
        if (!IsVictoryBooked && (Map.IsBattleSetup || EventBattleVictory))
            BookVictory();
        else if (!isGivingReward)
            NextReward();
    }

    public override void OnReset()
    {
        IsVictoryBooked = false;
        isGivingReward = false;
        CurrentReward = null;
        GoToMapRoutineWithoutDelays = false;
        GoBackToEventsPanelInsteadOfMap = false;
        EventBattleVictory = false;
    }

    public void CollectAllRewardsButtonPressed()
    {
        OnFadeVictoryPanel.Raise(false);
        NextReward();
    }

    public void NextReward()
    {
        Debug.Log("-----------NEXT REWARD------------");
        if (Map.CurrentReward is not { } rewards || !rewards.IsAnyRewardLeft())
            AllRewardsCollectedGoToMapOrToOndrelsGate();
        else
            Give(rewards);
    }

    /// <param name="destroyOndrelsGateAction">Called once the Heart's map hides the gate.</param>
    public void EnterOndrelsHeart(System.Action destroyOndrelsGateAction) =>
        RoutineHost.Instance.Run(GoToMapRoutine(destroyOndrelsGateAction));

    /// <param name="ondrelsGate">The run ends at the closed gate, and its last victory has been celebrated already.</param>
    public void RunPlayerFinalVictoryRoutine(bool ondrelsGate)
    {
        CurrentCompanions.Instance.StoreCompanionsDice();
        FinalVictoryPanelTemplate.Create();
        if (!ondrelsGate)
            OnPlayerVictory.Raise();
    }

    /// <summary>Between two battles that follow each other without the map.</summary>
    public IEnumerator ResetPlayerDiceBag(bool makeDiceBagMatchDicePoolAfterMovingDice)
    {
        var dice = PlayerDiceHolder.Instance;
        dice.DrawPool.InventoryItems.AddRange(dice.OncePerBattleDice.InventoryItems);
        dice.OncePerBattleDice.ClearAllDices();
        dice.DrawPool.RemoveAfterBattleDice();
        dice.Discard.RemoveAfterBattleDice();
        if (RemoveStatusDiceBetweenBattle)
        {
            dice.DrawPool.RemoveAllStatusDice();
            dice.Discard.RemoveAllStatusDice();
        }
        if (MoveAllDiceOnDiscardToBag)
            yield return ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: false);
        if (makeDiceBagMatchDicePoolAfterMovingDice)
            dice.DrawPool.SetInventoryItems(dice.DicePool.InventoryItems);
    }

    public static void CalculateScoresXP()
    {
        var node = Map.CurrentNodeData.NodeEnum;
        var isBattle =
            node is NodeEnum.BATTLENORMAL or NodeEnum.BATTLEHARD or NodeEnum.BATTLEBOSS or NodeEnum.BATTLECORRUPTEDORACLE
            || (node == NodeEnum.EVENT && TurnManager.Instance.AmbushBattle);
        if (isBattle && (!Map.IsOnOndrelsHeart || Map.CorruptedOracleBattle))
            PlayerScoreXPData.Instance.NonOndrelBattleWonAddScoreXPItemData();
    }

    private static void SaveRun()
    {
        var saves = SaveSystem.Instance;
        CountFirstOffers();
        Player.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss = false;
        saves.SaveRedrawnEvents();
        saves.SaveDiceInventoryCompanionOmenPlayerRun();
        saves.OnBattle.Save(value: false);
    }

    private static void CountFirstOffers()
    {
        var progression = Player.CurrentCharacterProgression;
        if (
            !RunModifiersHandler.Instance.EarnsExperience
            || Map.CurrentAreaIndex != 0
            || progression.FirstChestPicksCounter is not (0 or FirstOffersOfAReward)
        )
            return;
        progression.FirstChestPicksCounter += FirstOffersOfAReward;
        SaveSystem.Instance.SaveCharacterProgression(Player.CurrentCharacter);
    }

    private void BookVictory()
    {
        States.EndOfBattleStateQueueLock = true;
        AnalyticsManager.BattleEndedAnalytics(victory: true);
        CalculateScoresXP();
        // Whoever takes up a victory again has fought no battle since.
        if (PlayerRunData.Instance.CurrentBattle is not null)
            Player.CurrentCharacter.CharacterAchievement.OnStartEndOfBattleState();
        if (Map is { CurrentAreaIndex: 0, CurrentAreaLevelIndex: 0 })
            PurificationPioneerAchievementData.Unlock();

        var isHeartOpen = Player.CurrentRunOndrelsHeartEnabled;
        var isLastBoss = Map is { BossBattle: true, IsInLastArea: true };
        IsVictoryBooked = !isLastBoss;
        if (isLastBoss && !isHeartOpen)
            AnalyticsManager.StarShardsPerAreaAnalytics(endOfBattleStateCalling: true);
        if (isLastBoss && isHeartOpen)
            RunPlayerFinalVictoryRoutine(ondrelsGate: false);
        else
            RoutineHost.Instance.Run(ResetEndOfBattleAndSpawnBattleVictoryPanel(noReward: isLastBoss));
    }

    private IEnumerator ResetEndOfBattleAndSpawnBattleVictoryPanel(bool noReward)
    {
        if (noReward)
            CurrentCompanions.Instance.StoreCompanionsDice();
        else
        {
            BattleHandler.Instance.EndOfBattleInitialize();
            TurnManager.Instance.EndOfBattleInitialize();
        }
        if (AreRewardsAnimated)
            yield return Wait.Seconds(EventBattleVictory ? SecondsBeforeEventRewards : SecondsBeforeVictory);
        if (EventBattleVictory || Map.CorruptedOracleBattle)
        {
            EventBattleVictory = false;
            // No panel leaves room for last words here: they would lie over what comes now.
            DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
            NextReward();
            yield break;
        }
        battleVictoryPanel = PoolHandler.Instance.GetObject(BattleVictoryPanel.Template).Get<BattleVictoryPanel>()!;
        battleVictoryPanel.Initialize(noReward);
        OnPlayerVictory.Raise();
    }

    /// <summary>
    /// A reward ends by opening the lock. One that ends while it is still being given has to wait for the cursor to move
    /// on, or it would be given again without end.
    /// </summary>
    private void Give(ClearingReward rewards)
    {
        States.EndOfBattleStateQueueLock = true;
        CurrentReward = rewards.GetCurrentReward();
        Debug.Log($"-----------CURRENT REWARD: {CurrentReward}");
        isGivingReward = true;
        rewards.GetReward();
        isGivingReward = false;
        rewards.IncreaseRewardsCounter();
        Debug.Log($"-----------CURRENT REWARD COUNTER: {rewards.RewardsCounter}");
        if (rewards.GetNextReward() is { } next)
            Debug.Log($"-----------NEXT REWARD: {next}");
        if (!States.EndOfBattleStateQueueLock)
            NextReward();
    }

    private void AllRewardsCollectedGoToMapOrToOndrelsGate()
    {
        if (Map is { BossBattle: true, CurrentAreaIndex: GateAreaIndex })
            battleVictoryPanel!.GoToOndrelsGate(noReward: false);
        else
            GoToMap();
    }

    private void GoToMap() => RoutineHost.Instance.Run(GoToMapRoutine(destroyOndrelsGateAction: null));

    /// <summary>To the Heart's map, if there is a gate to leave behind; else back to the one that the player came from.</summary>
    private IEnumerator GoToMapRoutine(System.Action? destroyOndrelsGateAction)
    {
        if (GoBackToEventsPanelInsteadOfMap)
        {
            MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise();
            GoBackToEventsPanelInsteadOfMap = false;
            yield break;
        }
        if (destroyOndrelsGateAction is not null || GoToMapRoutineWithoutDelays || !AreRewardsAnimated)
            yield return Wait.Frames(FramesBeforeMap);
        else
            yield return Wait.Seconds(SecondsBeforeMap);
        IsVictoryBooked = false;
        SaveRun();
        States.SetState(States.MapState);
        if (Map.IsPlayerAtTheBeginningOfTheFirstChapterMap())
            RunModifiersManager.Instance.DraftDiceRunModifier?.EndedDraftingDice();

        yield return Wait.Seconds(SecondsUntilMapCovers);
        OnStoreAllCorruptedAnimalsPurified.Raise();
        OnEnteredMap.Raise();
        if (destroyOndrelsGateAction is not null)
            destroyOndrelsGateAction();
        else if (IsGoddessNext)
            MapChannels.Current.OnChangeToOndrelFirstPhaseScenario.Raise();
        GoToMapRoutineWithoutDelays = false;
    }
}
