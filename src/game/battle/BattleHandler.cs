using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Starts a battle and does what every cast needs before and after it.</summary>
public sealed class BattleHandler : ReferenceSingleton<BattleHandler>
{
    /// <summary>Frames in which blows on a unit are judged together.</summary>
    public const int FramesToWaitToUpdateCorruption = 6;

    private const int FramesForTheScene = 10,
        FramesForTheEnemies = 3;

    private const float SecondsBeforeContinuing = .5f;

    /// <summary>In hundredths.</summary>
    private const int CertainChance = 100;

    private bool forcedCurrentBattleCorruptedAnimals;
    private bool purgingIncenseActivated;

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

    /// <summary>Which die is about to act.</summary>
    public DiceEvent OnSpecificDiceCastedBeforeActionCasted { get; } = new();

    /// <summary>Which die has acted.</summary>
    public DiceEvent OnSpecificDiceCasted { get; } = new();

    /// <summary>What is being cast.</summary>
    public ActionInstance? CurrentActionInstance { get; private set; }

    /// <summary>The die that is held or being cast. None for a virtue.</summary>
    public DiceInstance? CastDie => CurrentActionInstance as DiceInstance;

    /// <summary>What was cast last, also once that is over.</summary>
    public ActionInstance? LateCurrentActionInstance { get; private set; }

    /// <summary>Whom a purifying at random hits as well.</summary>
    public SceneObject? RandomPurifySecondTarget { get; set; }

    public SceneObject? PlayerSceneObject => CurrentActiveUnits.Instance.PlayerSceneObject;

    public PlayerEffects? PlayerEffects => PlayerSceneObject?.Get<PlayerEffects>();

    /// <summary>What the open tooltip describes.</summary>
    public ActionInstance? ActionDescriptionActionInstance { get; set; }

    /// <summary>The coming battle is that of a saved run.</summary>
    public bool InitializingBattleFromContinue { get; set; }

    /// <summary>The die that was cast last, if it went to the discard pile.</summary>
    public Dice? JustDiscardedDice { get; set; }

    /// <summary>Shown in the tooltip of a virtue that can be used once more.</summary>
    public Tag RefreshedTag => field ??= AssetsReference.Asset<Tag>();

    public bool Boost { get; set; }

    public bool LinkBoost { get; set; }

    public bool RollingStars { get; set; }

    public bool BottledAuroraTriggered { get; set; }

    private static BattleCorruptedAnimals CurrentBattle => AssetsReference.Instance.CurrentBattleCorruptedAnimals;

    private static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    private static AchievementData EndlessTricksAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData VirtuousWarriorAchievementData => AssetsReference.Asset<AchievementData>();

    private static MapHandler Map => MapHandler.Instance;

    private static bool IsFirstAreaOfFirstRun => Map.CurrentAreaIndex == 0 && PlayerData.Instance.IsFirstRunOf("Vevuvu");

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
        CurrentBattle.CorruptedAnimals = [.. package.CorruptedAnimals];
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

    public void SetCurrentActionInstance(ActionInstance? instance)
    {
        CurrentActionInstance = instance;
        if (instance is not null)
            LateCurrentActionInstance = instance;
    }

    /// <summary>Tells once a run how many dice the hand can hold, and once that it is full.</summary>
    public void OnStartChooseActionState()
    {
        var player = PlayerData.Instance;
        var amount = Dice.HandDices.Count;
        if (amount is 6 or 7 && !player.HandLimitWarningShowedInThisRun)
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
        List<string> warnings = [];
        if (!PlayerData.Instance.DisableSentinelDiceTutorialRunWarning && CurrentCompanions.Instance.IsAnyPlayableNonMustUseActions())
            warnings.Add("SentinelsDieNotUsedWarning");
        if (IsFirstAreaOfFirstRun && PlayerCurrentRunes.Instance.IsAnyPlayableNonMustUseActions())
            warnings.Add("VirtuesNotUsedWarning");
        if (warnings.Count > 0)
            reminder = Say(warnings);
    }

    /// <summary>The player has ended the turn all the same.</summary>
    public void OnEndPlayerTurn() => PlayerSceneObject?.Get<UnitDialogue>()?.TakeBack(reminder);

    /// <summary>A hex that was cast now stays in the hand.</summary>
    public void PurgingIncenseActivated() => purgingIncenseActivated = true;

    /// <summary>Tells everybody concerned that a die or a virtue was used.</summary>
    public void OnDiceCastedOrOnRuneCasted()
    {
        if (LateCurrentActionInstance is DiceInstance die)
            OnDiceCasted(die.Dice);
        else if (LateCurrentActionInstance is RuneInstance rune)
            OnRuneCasted(rune);
    }

    public void BeforeActionCasted()
    {
        var cast = CurrentActionInstance!;
        cast.ActionFace.BattleAction!.BeforeActionCasted();
        if (cast is not DiceInstance die)
            return;
        MiscOmensHandler.Instance.OnSpecificDiceUsedBeforeCastActions.Call(die.Dice.DiceTier);
        OnSpecificDiceCastedBeforeActionCasted.Raise(die.Dice);
        if (IsLeftToItsAction(die) || PlayerEffects is not { } player)
            return;
        if (IsOfSentinel(die))
            CheckSandsOfTimeForSentinel(player);
        else if (!IsHex(die) && !die.ActionFace.BattleAction!.OncePerBattle)
            player.CheckSandsOfTime();
    }

    /// <summary>
    /// The one way in which a die or a virtue that was picked up is cast, whichever device aimed it. The targets are the chosen
    /// unit, the <see cref="GameStates.GameState.Targets"/> of the aiming state, or none.
    /// </summary>
    public void Cast(ActionInstance instance, List<SceneObject> targets)
    {
        var face = instance.ActionFace;
        var logic = instance.GetDiceActionLogic()!;
        var states = GameStateManager.Instance;
        var aiming = states.CurrentState;
        var target = logic.Aim == CastAim.Unit ? targets.FirstOrDefault() : null;
        SetCurrentActionInstance(instance);
        // Not every cast checks the sands of time, and no die may come back because the die before it was lucky.
        PlayerEffects?.ResetVariablesBeforeCheckSandsOfTime();
        // A die for a random unit is used up even when there is no such unit.
        if (logic.Aim != CastAim.Unit || target is not null)
        {
            BeforeActionCasted();
            logic.CastFirstAction(face, targets, instance.ActionOwner);
            SecondAction(face)?.DiceSecondActionLogic?.OnDrop(face, target, instance.ActionOwner);
            foreach (var unit in targets)
                unit.Get<TargetInstance>()?.OnClick();
        }
        ActionCasted();
        // The action changed no state, so the battle is still aiming: give control back to the player.
        if (states.CurrentState == aiming)
            states.SetChooseActionState();
    }

    /// <summary>The die is used up, unless its action or the sands of time keep it.</summary>
    public void ActionCasted()
    {
        var cast = CurrentActionInstance!;
        var face = cast.ActionFace;
        if (IsOfSentinel(cast))
            cast.ActionOwner?.Sentinel.CompanionAbility.PlayActivationAnimation();
        else
            PlayerSceneObject?.Get<PlayerSpriteControl>()?.PlayAttackOrSkillAnimation();
        if (face.BattleAction?.CancelAutoOnDiceCastedOnRuneCasted != true && SecondAction(face)?.CancelAutoOnDiceCastedOnRuneCasted != true)
            OnDiceCastedOrOnRuneCasted();
        var isKept = cast is DiceInstance die && TryKeep(die);
        if (!isKept)
            cast.DisposeAction();
        SetCurrentActionInstance(null);
        purgingIncenseActivated = false;
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
    }

    private static BattleAction? SecondAction(ActionFace face) => face.EnableSecondAction ? face.SecondBattleAction : null;

    private static bool IsLeftToItsAction(DiceInstance die) =>
        die.ActionFace.BattleAction?.DisableAutoDispose == true || SecondAction(die.ActionFace)?.DisableAutoDisposeAsSecondAction == true;

    private static bool IsHex(DiceInstance die) => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER && die.Dice.DiceTier.Name == DiceTier.Hex;

    private static bool IsOfSentinel(ActionInstance cast) => cast.DiceOwnerEnum == DiceOwnerEnum.COMPANION;

    /// <summary>The sands pass a sentinel's die by, unless they are certain or a blessing brings them.</summary>
    private static void CheckSandsOfTimeForSentinel(PlayerEffects player)
    {
        if (player.SandsOfTimeExtraChance != CertainChance)
        {
            var chance = RavaviOmensHandler.Instance.HourglassModuleAdditionalChance.Sum();
            if (chance <= 0)
            {
                player.ResetVariablesBeforeCheckSandsOfTime();
                return;
            }
            player.SetSandsOfTimeExtraChance(chance);
        }
        player.CheckSandsOfTime();
    }

    private void OnDiceCasted(Dice dice)
    {
        OnSpecificDiceCasted.Raise(dice);
        MiscOmensHandler.Instance.OnSpecificDiceUsedActions.Call(dice.DiceTier);
        Dice.DiceUsedAmount = CountTowards(EndlessTricksAchievementData, Dice.DiceUsedAmount);
    }

    private void OnRuneCasted(RuneInstance rune)
    {
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray())
            enemy.Get<CorruptedAnimalEffects>()?.OnRuneCasted(rune);
        PlayerEffects?.OnRuneCasted();
        VizuvodadOmensHandler.Instance.OnPlayerPlayVirtueOmenAction.Call();
        Dice.VirtuesUsedAmount = CountTowards(VirtuousWarriorAchievementData, Dice.VirtuesUsedAmount);
        PlayerData.Instance.VirtuesUsedAmount++;
    }

    /// <summary>The count after one more cast. It stands still once its achievement is unlocked.</summary>
    private static int CountTowards(AchievementData achievement, int count)
    {
        if (achievement.IsUnlocked())
            return count;
        achievement.UnlockAt(count + 1);
        return count + 1;
    }

    /// <summary>The player's character says these texts, one a line. Any may name how many dice the hand can hold.</summary>
    private string Say(params IEnumerable<string> keys)
    {
        var hand = PlayerDiceManager.Instance.HandLimit;
        var line = string.Join('\n', keys.Select(key => LocalizationManager.Instance.Format(key, hand)));
        OnShowThenHideDialogueCustomizedPlayer.Raise(line);
        return line;
    }

    /// <summary>Whether a cast die stays in play. Sands that keep it are played now.</summary>
    private bool TryKeep(DiceInstance die)
    {
        if (IsLeftToItsAction(die) && !(IsOfSentinel(die) && die.ActionFace.BattleAction is InvokeAction))
            return true;
        if (die.DiceOwnerEnum == DiceOwnerEnum.PLAYER && die.ActionFace.BattleAction?.OncePerBattle == true)
            return false;
        return IsHex(die)
            ? purgingIncenseActivated || CurrentCorruptedAnimals.Instance.IsAnyWithEnemyCursedSandsCheckCursedSands(die)
            : PlayerEffects?.IsSandsOfTimeTriggeredTriggerIt(die) == true;
    }

    /// <summary>None when the enemies are settled already.</summary>
    private BattleCorruptedAnimals? PickPackage()
    {
        var player = PlayerData.Instance;
        if (CurrentBattle.DebugBattle && !forcedCurrentBattleCorruptedAnimals)
            return CurrentBattle.Package ? CurrentBattle.BattleCorruptedAnimalsPackage : null;
        if (Map.BossBattle && player.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss)
            return FindPackage(player.HiddenAnomalyLevelSecondBossPackageName);
        if (IsFirstAreaOfFirstRun && GetFirstRunPackageName() is not "" and var name)
            return FindPackage(name);
        return forcedCurrentBattleCorruptedAnimals ? null : FindPackage(Map.CurrentNodeData.BattlePackage);
    }

    private static string GetFirstRunPackageName()
    {
        var progression = PlayerProgressionData.Instance;
        return Map.CurrentAreaLevelIndex switch
        {
            0 => progression.FirstBattleOverrideCorruptedAnimalPackageName,
            2 => progression.SecondBattleOverrideCorruptedAnimalPackageName,
            5 when Map.CurrentNodeData.NodeEnum == NodeEnum.BATTLEHARD => progression.ThirdBattleHardOverrideCorruptedAnimalPackageName,
            5 => progression.ThirdBattleOverrideCorruptedAnimalPackageName,
            _ => "",
        };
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
