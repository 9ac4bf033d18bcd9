using System.Collections;

namespace Ondrel;

/// <summary>Starts a battle and ends it, knows who is who, and lets the player's character speak up.</summary>
public sealed partial class BattleHandler : ReferenceSingleton<BattleHandler>
{
    /// <summary>Frames in which blows on a unit are judged together.</summary>
    public const int FramesToWaitToUpdateCorruption = 6;

    private const int FramesForTheScene = 10,
        FramesForTheEnemies = 3;

    private const float SecondsBeforeContinuing = .5f;

    private bool forcedCurrentBattleCorruptedAnimals;

    /// <summary>What the character has last asked the player to use before the turn ends.</summary>
    private string reminder = "";

    public VoidEvent OnHideHeartIcon { get; } = new();

    public VoidEvent OnEnableTurnCounterText { get; } = new();

    public VoidEvent OnEnableDrawPoolAndDiscardCounterText { get; } = new();

    /// <summary>The enemies of the coming battle take their places.</summary>
    public VoidEvent OnPopulateEnemies { get; } = new();

    public VoidEvent OnEndOfBattleInitialize { get; } = new();

    /// <summary>The player's character says it.</summary>
    public StringEvent OnShowThenHideDialogueCustomizedPlayer { get; } = new();

    public SceneObject? PlayerSceneObject => CurrentActiveUnits.Instance.PlayerSceneObject;

    public PlayerEffects? PlayerEffects => PlayerSceneObject?.Get<PlayerEffects>();

    /// <summary>What the open tooltip describes.</summary>
    public ActionInstance? ActionDescriptionActionInstance { get; set; }

    /// <summary>The die for which somebody works out what its action would do now.</summary>
    public Dice? PreviewedDie { get; set; }

    /// <summary>The coming battle is that of a saved run.</summary>
    public bool InitializingBattleFromContinue { get; set; }

    /// <summary>Shown in the tooltip of a virtue that can be used once more.</summary>
    public Tag RefreshedTag => field ??= AssetsReference.Asset<Tag>();

    public bool Boost { get; set; }

    public bool LinkBoost { get; set; }

    public bool RollingStars { get; set; }

    public bool BottledAuroraTriggered { get; set; }

    private static BattleCorruptedAnimals CurrentBattleCorruptedAnimals => BattleCorruptedAnimals.Current;

    private static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    private static MapHandler Map => MapHandler.Instance;

    private static bool IsFirstAreaOfFirstRun =>
        Map.CurrentAreaIndex == 0 && PlayerData.Instance.IsFirstRunOf("Vevuvu") && !GameController.Instance.IsDailyRun;

    /// <summary>Starts the battle of the place where the player is. One that follows another there keeps bag and enemies.</summary>
    public void InitializeBattle(bool ambushBattle, bool resetDiceBagAndDiscard, bool dontPickCorruptedAnimalsToBattle)
    {
        JustDiscardedDice = null;
        OnHideHeartIcon.Raise();
        OnEnableTurnCounterText.Raise();
        OnEnableDrawPoolAndDiscardCounterText.Raise();
        if (resetDiceBagAndDiscard)
        {
            Dice.DrawPool.SetInventoryItems(Dice.DicePool.InventoryItems);
            Dice.Discard.OnResetToStartRunState();
            Dice.OncePerBattleDice.OnResetToStartRunState();
        }
        TurnManager.Instance.AmbushBattle = ambushBattle;
        Run(Begin());

        IEnumerator Begin()
        {
            yield return Wait.Frames(FramesForTheScene);
            Dice.InitializeBattle();
            GameStateManager.Instance.ResetGameStateSOs();
            if (!dontPickCorruptedAnimalsToBattle)
                PickCorruptedAnimalsToBattle();
            yield return Wait.Frames(FramesForTheEnemies);
            if (InitializingBattleFromContinue)
            {
                InitializingBattleFromContinue = false;
                yield return Wait.Seconds(SecondsBeforeContinuing);
            }
            InitializeBattleGameStateManager();
        }
    }

    public void InitializeBattleGameStateManager()
    {
        if (IsOnOndrelFirstPhaseBattle())
        {
            Debug.Log("IsOnOndrelFirstPhaseBattle()");
            Run(OndrelFirstPhaseSplittingHandler.Instance.OndrelSplittingAnimation());
        }
        else
            GameStateManager.Instance.InitializeBattle();
    }

    public bool IsOnOndrelFirstPhaseBattle()
    {
        var hasFallen = PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase;
        var isFirstPhase = Map.IsOnOndrelsHeart && Map.BossBattle && !hasFallen;
        Debug.Log($"---****----mapHandler.IsOnOndrelsHeart: {Map.IsOnOndrelsHeart}");
        Debug.Log($"---****----mapHandler.BossBattle: {Map.BossBattle}");
        Debug.Log($"---****----playerData.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase: {hasFallen}");
        Debug.Log($"---****----IsOnOndrelFirstPhaseBattle: {isFirstPhase}");
        return isFirstPhase;
    }

    /// <summary>These are met next, whoever waits there.</summary>
    public void SetForcedCurrentBattleCorruptedAnimals(BattleCorruptedAnimals package)
    {
        CurrentBattleCorruptedAnimals.CorruptedAnimals = [.. package.CorruptedAnimals];
        forcedCurrentBattleCorruptedAnimals = true;
    }

    public void PickCorruptedAnimalsToBattle()
    {
        CurrentCorruptedAnimals.Instance.StoreAllCorruptedAnimals();
        if (PickPackage() is { } package)
            SetForcedCurrentBattleCorruptedAnimals(package);
        OnPopulateEnemies.Raise();
        MenuManagerCanvasGroup.InstanceOrNull?.SetOnIsOnBattle(true);
        forcedCurrentBattleCorruptedAnimals = false;
    }

    /// <summary>A victory that is taken up again still names whom it has freed.</summary>
    public void RecallCorruptedAnimals()
    {
        if (PickPackage() is { } package)
            CurrentBattleCorruptedAnimals.CorruptedAnimals = [.. package.CorruptedAnimals];
    }

    /// <summary>Nothing of a battle outlives it.</summary>
    public void EndOfBattleInitialize()
    {
        ClearDrawTurnFlags();
        // A late blow may have won the battle while the player was holding a die.
        SetCurrentActionInstance(null);
        PlayerEffects?.EndOfBattleInitialize();
        CurrentCorruptedAnimals.Instance.StoreAllCorruptedAnimals();
        CurrentCompanions.Instance.EndOfBattleInitialize();
        PlayerSceneObject?.Get<PlayerCorruptionStats>()!.EndOfBattleInitialize();
        StartBattleStartEndTurnOmensHandler.Instance.RestartOmensEndOfBattle();
        OnEndOfBattleInitialize.Raise();
        MenuManagerCanvasGroup.InstanceOrNull?.SetOnIsOnBattle(false);
        RunModifiersManager.Instance.EndOfBattleInitialize();
    }

    public void ClearDrawTurnFlags()
    {
        Boost = false;
        LinkBoost = false;
        RollingStars = false;
        BottledAuroraTriggered = false;
    }

    public bool IsSourcePlayer(SceneObject? source) => source is not null && source == PlayerSceneObject;

    public bool IsSourceCompanions(SceneObject? source) =>
        source is not null && CurrentCompanions.Instance.ActiveCompanions.Contains(source);

    public bool IsSourcePlayerOrCompanions(SceneObject? source) => IsSourcePlayer(source) || IsSourceCompanions(source);

    public bool IsSourceEnemy(SceneObject? source) =>
        source is not null && CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(source);

    public bool IsTargetSentinel(SceneObject? target) => IsSourceCompanions(target);

    public bool IsTargetEnemy(SceneObject? target) => IsSourceEnemy(target);

    /// <summary>
    /// Tells once a run how many dice the hand can hold, and once that it is full. A line that another one would keep away waits for
    /// the next time.
    /// </summary>
    public void OnStartChooseActionState()
    {
        if (PlayerSceneObject?.Get<UnitDialogue>() is { IsSpeakingInPassing: true })
            return;
        var player = PlayerData.Instance;
        var amount = Dice.HandDices.Count;
        var isNearlyFull = amount is 6 or 7;
        if (isNearlyFull && !player.HandLimitWarningShowedInThisRun)
        {
            player.HandLimitWarningShowedInThisRun = true;
            Say("MyHandIsAboutToGetFull");
        }
        if (amount == PlayerDiceManager.Instance.HandLimit && !player.HandFullWarningShowedInThisRun)
        {
            player.HandFullWarningShowedInThisRun = true;
            Say("MyHandIsFull");
        }
    }

    /// <summary>Reminds a new player of the sentinels' dice and the virtues that are still unused.</summary>
    public void OnMouseOverEndTurn()
    {
        reminder = FindReminder();
        if (reminder.Length > 0)
            OnShowThenHideDialogueCustomizedPlayer.Raise(reminder);
    }

    /// <summary>The player has used something that it names.</summary>
    public void TakeHeededReminderBack()
    {
        if (FindReminder() != reminder)
            TakeReminderBack();
    }

    /// <summary>It has been heeded, or the player has ended the turn all the same.</summary>
    public void TakeReminderBack() => PlayerSceneObject?.Get<UnitDialogue>()?.TakeBack(reminder);

    /// <summary>A line for each kind that is still unused.</summary>
    private static string FindReminder()
    {
        List<string> lines = [];
        if (!PlayerData.Instance.DisableSentinelDiceTutorialRunWarning && CurrentCompanions.Instance.IsAnyPlayableNonMustUseActions())
            lines.Add(LocalizationManager.Instance.GetLocalizedString("SentinelsDieNotUsedWarning"));
        if (IsFirstAreaOfFirstRun && PlayerCurrentRunes.Instance.IsAnyPlayableNonMustUseActions())
            lines.Add(LocalizationManager.Instance.GetLocalizedString("VirtuesNotUsedWarning"));
        return string.Join('\n', lines);
    }

    /// <summary>The player's character says how many dice the hand can hold.</summary>
    private void Say(string key) =>
        OnShowThenHideDialogueCustomizedPlayer.Raise(LocalizationManager.Instance.Format(key, PlayerDiceManager.Instance.HandLimit));

    /// <summary>None when the enemies are settled already.</summary>
    private BattleCorruptedAnimals? PickPackage()
    {
        var player = PlayerData.Instance;
        if (CurrentBattleCorruptedAnimals.DebugBattle && !forcedCurrentBattleCorruptedAnimals)
            return CurrentBattleCorruptedAnimals.Package ? CurrentBattleCorruptedAnimals.BattleCorruptedAnimalsPackage : null;
        if (Map.BossBattle && player.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss)
            return FindPackage(player.HiddenAnomalyLevelSecondBossPackageName);
        if (IsFirstAreaOfFirstRun && FirstRunBattles.Instance.GetPackageName() is not "" and var name)
            return FindPackage(name);
        return forcedCurrentBattleCorruptedAnimals ? null : FindPackage(Map.CurrentNodeData.BattlePackage);
    }

    /// <summary>A map can name a battle that no longer exists: then the first that does is fought.</summary>
    private static BattleCorruptedAnimals FindPackage(string name)
    {
        var battles = BattleCorruptedAnimalsList.Instance;
        if (battles.GetEnemyPackage(name) is { } found)
            return found;
        Debug.LogWarning($"There is no battle {name}");
        return battles.EnemiesPackages[0];
    }
}
