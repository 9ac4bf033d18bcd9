/*
 * Connects a run's record of a sentinel with the parts that show and play it: sprite, dice,
 * corruption, effects and repair counter. The ways to set it up differ in which parts they touch,
 * but they go through ShowRecord first, since level, data and dice are read from the record it
 * stores. Effects are a separate step, so that a newcomer can slide in before it gets them.
 * Upgrades and added effects change the record first, then the sentinel on the screen, then wait
 * for the feedback before the game goes on.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Sets a sentinel up from the run's record: for its first day, after a repair, at a new level, or on a card.</summary>
public sealed class CompanionInitializer : Component
{
    /// <summary>
    /// A count and not a flag, because several upgrades of one sentinel can overlap.
    /// </summary>
    private int upgradesUnderWay;

    /// <summary>Off on a card, which has neither dice nor a broken form.</summary>
    public bool CompanionForBattle { get; set; }

    public CompanionCorruptionStats CompanionCorruptionStats { get; set; } = null!;

    public CompanionSpriteControl CompanionSpriteControl { get; set; } = null!;

    public CompanionEffects CompanionEffects { get; set; } = null!;

    public CompanionAbility CompanionAbility { get; set; } = null!;

    public Label CompanionLevelText { get; set; } = null!;

    public SceneObject CorruptionGaugeLevelAndEffects { get; set; } = null!;

    /// <summary>What is hit where the sentinel stood, once it is broken.</summary>
    public TargetInstance CompanionFaintedTargetInstance { get; set; } = null!;

    public SentinelAutoRepairHUD SentinelAutoRepairHUD { get; set; } = null!;

    /// <summary>
    /// Set by ShowRecord. Until then the properties that read level, data or dice have nothing to
    /// read from.
    /// </summary>
    public RuntimeCompanion RuntimeCompanion { get; private set; } = null!;

    /// <summary>The sentinel's place, 0 on the left. It keeps it while broken.</summary>
    public int PositioningIndex { get; private set; }

    public StartingEffect? StartingEffectToAdd { get; set; }

    public CompanionData CompanionData => RuntimeCompanion.CompanionData;

    public int CompanionLevel => RuntimeCompanion.CompanionLevel;

    public CompanionSFXData? CompanionSFXData => CompanionData.CompanionSFXData;

    /// <summary>
    /// Decided by the shared list and not by the corruption, so it can lag behind a break that is
    /// still being played.
    /// </summary>
    public bool IsBroken => CurrentCompanions.Instance.DecayedCompanions.Contains(Object);

    public bool IsShowingFeedback => CompanionEffects.UnitFeedbackHandler.SpawnFeedbackRoutine is { HasEnded: false };

    public bool IsUpgrading => upgradesUnderWay > 0;

    private static AchievementData LoyalPartnerAchievementData => AssetsReference.Asset<AchievementData>();

    private static RepairAction RepairAction => AssetsReference.Asset<RepairAction>();

    private static SoundEvent SentinelUpgrade => AssetsReference.Asset<SoundEvent>();

    private CompanionDice LevelDice => RuntimeCompanion.LevelEntry.CompanionDice;

    public void InitializeCompanionWithoutEffects(RuntimeCompanion companion, int positioningIndex)
    {
        PositioningIndex = positioningIndex;
        ShowRecord(companion);
        CompanionSpriteControl.Initialize(CompanionData);
        // A card stops here, with neither dice nor a repair counter to prepare.
        if (!CompanionForBattle)
            return;
        CompanionAbility.Initialize(LevelDice);
        SentinelAutoRepairHUD.ResetSentinelBrokenTurnsCounter();
    }

    public void InitializeCompanionEffects(bool effectFeedback) => CompanionEffects.Initialize(RuntimeCompanion, effectFeedback);

    public void InitializeCompanionEntirely(RuntimeCompanion companion)
    {
        InitializeCompanionWithoutEffects(companion, PositioningIndex);
        InitializeCompanionEffects(effectFeedback: true);
    }

    /// <summary>Another sentinel takes over the place and the die that lies there.</summary>
    public void InitializeCompanionEntirelyWithoutStoreDiceRecycle(RuntimeCompanion companion)
    {
        ShowRecord(companion);
        CompanionSpriteControl.Initialize(CompanionData);
        CompanionAbility.InitializeWithoutStoreDice(LevelDice, tryStoreBoostedDice: true);
        SentinelAutoRepairHUD.ResetSentinelBrokenTurnsCounter();
        InitializeCompanionEffects(effectFeedback: true);
    }

    public void InitializeCompanionEntirelyRepairAction(bool startOfTurnRepair)
    {
        SentinelAutoRepairHUD.ResetSentinelBrokenTurnsCounter();
        ShowRecord(RuntimeCompanion);
        // At the start of a turn, CheckSentinelBrokenTurnsCounter has already stood the sprite up.
        if (!startOfTurnRepair)
            CompanionSpriteControl.InitializeRepairBrokenCompanion();
        CompanionAbility.Initialize(LevelDice);
        InitializeCompanionEffects(effectFeedback: true);
    }

    /// <summary>For a card that shows the same sentinel at another level.</summary>
    public void InitializeCompanionNoSpriteControl(RuntimeCompanion companion)
    {
        ShowRecord(companion);
        InitializeCompanionEffects(effectFeedback: true);
    }

    /// <summary>What ties a sentinel to the player is turned one way in the left place, and the other way in the right.</summary>
    public void TurnToPlace(SceneObject visual) => visual.GetFirstChild().Transform.SetLocalEulerAnglesZ(PositioningIndex == 0 ? -170 : 10);

    public void RemoveAllCompanionEffectsWithCallbacks() => CompanionEffects.RemoveAllEffectsWithCallbacks();

    public void EndOfBattleInitialize()
    {
        SentinelAutoRepairHUD.ResetSentinelBrokenTurnsCounter();
        // A broken or hidden sentinel is stood up and built anew from the record; one still
        // standing merely has its effects replaced.
        if (CompanionCorruptionStats.IsDefeated() || !Object.IsActive)
        {
            CorruptionGaugeLevelAndEffects.SetActive(true);
            StandUp();
            // Cleared before the rebuild, which would otherwise be able to restore what was saved
            // at the break.
            CompanionEffects.ResetPreviousEffectsVariables();
            InitializeCompanionEffects(effectFeedback: false);
        }
        else
            CompanionEffects.EndOfBattleInitializeAliveCompanion(RuntimeCompanion.GetCombinedEffects());
        // Has to follow the check above, because without corruption IsDefeated no longer tells who
        // was broken.
        CompanionCorruptionStats.EndOfBattleInitialize();
        CompanionAbility.Initialize(LevelDice);
    }

    /// <summary>Counts one more turn for a broken sentinel. True when that sets off its repair.</summary>
    public bool CheckSentinelBrokenTurnsCounter()
    {
        if (!SentinelAutoRepairHUD.CheckSentinelBrokenTurnsCounter())
            return false;
        // The method returns true at once, and the repair itself follows after the delay.
        // RoutineHost does the waiting, as the sentinel's own object is switched off while it is
        // broken.
        RoutineHost.Instance.Invoke(SentinelAutoRepairHUD.DelayToRepairSentinel, () =>
        {
            StandUp();
            RepairAction.InitializeCompanion(CompanionFaintedTargetInstance.Object, startOfTurnRepair: true);
            // Rebuild adds the effects a frame after the repair, so the check for Boost waits a
            // frame too, or it would find nothing.
            RoutineHost.Instance.InvokeAfterFrame(CompanionEffects.CheckBoostStartOfTurnRepair);
        });
        return true;
    }

    /// <summary>As bought in the shop. The offered level stays as it is, since it prices the sentinels that are on sale.</summary>
    public void UpgradeCompanion(Action? afterUpgradeAction) => Run(UpgradeCompanionRoutine(1, afterUpgradeAction));

    /// <summary>As a reward, which ends with the last of its upgrades.</summary>
    public void UpgradeCompanionXTimes(int upgradeAmount)
    {
        // Opens the reward before the upgrade starts, since EndUpgradeRewardIfDone does nothing
        // unless one is open. Opening it a second time changes nothing.
        CompanionPanel.Instance.BeginUpgradeReward();
        Run(UpgradeCompanionRoutine(upgradeAmount, CompanionPanel.Instance.EndUpgradeRewardIfDone));
    }

    /// <summary>As the outcome of an event.</summary>
    public void MaxUpgradeCompanion()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        // Adding the whole maximum reaches the top from every level, because the routine caps the
        // sum: with a maximum of 3, level 1 gives 4 and ends at 3.
        Run(UpgradeCompanionRoutine(CompanionData.MaxLevel, MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise));
    }

    public void UpdateUpgradedCompanion()
    {
        CheckLoyalPartnerAchievement();
        // The sentinel keeps its effects, so its new die keeps what they add to the faces.
        CompanionAbility.StoreDice();
        CompanionAbility.InitializeWithoutStoreDiceWithoutResettingEmpowerAndHideDiceface(LevelDice);
        // Besides the new level and maximum, this sets the corruption back to 0.
        ShowRecord(RuntimeCompanion);
        CompanionEffects.UpdateUpgradedCompanionEffects(RuntimeCompanion.GetCombinedEffects());
    }

    public void CheckLoyalPartnerAchievement()
    {
        if (RuntimeCompanion.IsOnMaxLevel)
            LoyalPartnerAchievementData.Unlock();
    }

    public IEnumerator PowerUpFeedbackRoutine(bool playSentinelUpgrade)
    {
        if (playSentinelUpgrade)
            SFXHandler.InstanceOrNull?.PlaySFX(SentinelUpgrade);
        CompanionSpriteControl.PlayVisualEffect(VisualEffectType.Blink);
        VFXHandler.Instance.SpawnVFX(VisualEffect.SentinelPowerUp.Template, Transform.Position);
        // Effects gained just before may still be announcing themselves, and the fixed pause
        // counts from the end of that.
        yield return Wait.Until(() => !IsShowingFeedback);
        if (GameplayHandler.Instance.DisableRewardsAnimation)
            yield return Wait.Seconds(.4);
        else
            yield return Wait.Seconds(VFXHandler.AreEffectsOn ? 1.5 : .8);
    }

    public void OnChooseCompanionToAddStartingEffect(StartingEffect startingEffect) => StartingEffectToAdd = startingEffect;

    /// <summary>
    /// OnChooseCompanionToAddStartingEffect has to come first, as it stores the effect that is used
    /// here.
    /// </summary>
    public void CompanionChosenToAddStartingEffect() => Run(AddStartingEffectRoutine(StartingEffectToAdd!));

    private IEnumerator AddStartingEffectRoutine(StartingEffect startingEffect)
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        // The effect goes into the record as well as onto the sentinel; without the record it
        // would be lost at the next rebuild.
        RuntimeCompanion.AddStartingEffect(startingEffect);
        CompanionEffects.AddEffect(startingEffect.Effect!, startingEffect.EffectAmount);
        yield return PowerUpFeedbackRoutine(playSentinelUpgrade: true);
        MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise();
    }

    private IEnumerator UpgradeCompanionRoutine(int levelUpAmount, Action? afterUpgradeAction)
    {
        var level = Math.Min(CompanionData.MaxLevel, CompanionLevel + levelUpAmount);
        // Raised before the first wait, so that IsUpgrading holds as soon as the routine has
        // started.
        upgradesUnderWay++;
        // Gets the new level while the record still holds the old one, so it has to come before
        // the next line.
        RuntimeCompanion.UpdateStartingEffectsCompanionUpgraded(level);
        // The record rises before the pause and the screen after it. A second upgrade started
        // meanwhile therefore builds on the new level, and two single steps add up to two.
        RuntimeCompanion.CompanionLevel = level;
        yield return Wait.Seconds(.5);
        UpdateUpgradedCompanion();
        yield return PowerUpFeedbackRoutine(playSentinelUpgrade: true);
        // Lowered before the action, because EndUpgradeRewardIfDone asks whether a sentinel is
        // still upgrading. The other way round, this one would keep its own reward open.
        upgradesUnderWay--;
        afterUpgradeAction?.Invoke();
    }

    private void ShowRecord(RuntimeCompanion companion)
    {
        // Stored first, since the level shown below is read from it.
        RuntimeCompanion = companion;
        if (CompanionForBattle)
            CorruptionGaugeLevelAndEffects.SetActive(true);
        // Levels count from 0 in the record and from 1 on the screen.
        CompanionLevelText.Text = $"{CompanionLevel + 1}";
        CompanionCorruptionStats.Initialize(companion.LevelEntry.MaxCorruption, 0);
    }

    private void StandUp()
    {
        CompanionSpriteControl.EndOfBattleInitializeBrokenCompanion();
        VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.SentinelRepair.Template, Transform.Position);
    }
}
