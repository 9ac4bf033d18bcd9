/*
 * Keeps an enemy's corruption and the over-corruption meter beside it, and carries out its defeat.
 * Purify and Corrupt turn away blows on an enemy that has left and let effects and omens act; the
 * overridden hooks then change the value, feed the meter and choose the reaction. The gauge is
 * told of changes and decides on the extra attack, so OverCorrupted is read from there.
 * EnemyIsDefeated makes the defeat happen once, until Initialize or one of the two animated
 * refills clears it. CorruptedAnimalCorruptionGauge must be assigned before Initialize.
 */
namespace Ondrel;

/// <summary>
/// An enemy's corruption: at zero it is purified. Beside it runs a second meter, which all corruption that the enemy
/// takes in fills up; when it is full, the enemy strikes out of turn.
/// </summary>
public sealed class CorruptedAnimalCorruptionStats : CorruptionStats
{
    /// <summary>The meter of an enemy that can't be purified.</summary>
    public const int INFINITY_CORRUPTION_VALUE = 999;

    /// <summary>
    /// Two frames more than BattleHandler's own wait, so that CheckWave looks at the corruption
    /// after that wait is over.
    /// </summary>
    private const int FramesBeforeWave = BattleHandler.FramesToWaitToUpdateCorruption + 2;

    public CorruptedAnimalCorruptionGauge CorruptedAnimalCorruptionGauge { get; set; } = null!;

    public CorruptedAnimalData CorruptedAnimalData { get; private set; } = null!;

    public float CurrentOverCorruption { get; private set; }

    public float MaxOverCorruption { get; private set; }

    public bool InfinityCorruption { get; private set; }

    public bool DisableOverCorruptionForTutorial { get; set; }

    public bool OverCorrupted => CorruptedAnimalCorruptionGauge.OverCorrupted;

    private bool EnemyIsDefeated { get; set; }

    private CorruptedAnimalEffects CorruptedAnimalEffects => (CorruptedAnimalEffects)UnitEffects;

    private CorruptedAnimalSpriteControl CorruptedAnimalSpriteControl => (CorruptedAnimalSpriteControl)SpriteControl;

    private static CorruptedAnimalEffectsList Own => CorruptedAnimalEffectsList.Instance;

    /// <summary>
    /// The order matters: the endless state is derived from the corruption just set, and the gauge
    /// comes last because it reads all of these values. With AllEnemiesOneHP even an endless enemy
    /// starts at 1 and so can be purified.
    /// </summary>
    public void Initialize(CorruptedAnimalData data, bool startBattleInitialize)
    {
        CorruptedAnimalData = data;
        if (EnemyDebug.Instance.AllEnemiesOneHP)
            SetOnePoint();
        else
            SetStartingValues(startBattleInitialize);
        CurrentOverCorruption = 0;
        EnemyIsDefeated = false;
        InfinityCorruption = CurrentCorruption == INFINITY_CORRUPTION_VALUE;
        CorruptedAnimalCorruptionGauge.Initialize(startBattleInitialize);
    }

    /// <summary>
    /// Passing false keeps the exchange at the start of a battle from being made again, and adds
    /// the blessing to the maximum here.
    /// </summary>
    public void OnToggleEnemyOneHP() => Initialize(CorruptedAnimalData, startBattleInitialize: false);

    /// <summary>
    /// Changes the rule but not the picture: the gauge keeps its own endless state until it is
    /// initialized or refilled.
    /// </summary>
    public void SetInfinityCorruption(bool value) => InfinityCorruption = value;

    public float GetOverCorruptionPercentage() => CurrentOverCorruption / MaxOverCorruption;

    /// <summary>
    /// The flag counts too, so an enemy stays defeated even if a late corruption lifts its value
    /// above zero.
    /// </summary>
    public override bool IsDefeated() => CurrentCorruption <= 0 || EnemyIsDefeated;

    /// <summary>A queued blow can come too late: a blessing or an effect may have freed the enemy since it was aimed.</summary>
    private bool HasLeft => !Object.IsActive;

    /// <summary>
    /// Returns what has landed, which the base class works out. Effects are told of the blow first,
    /// while the old corruption still stands; achievements and the reactions in OnPurified follow
    /// only if something landed.
    /// </summary>
    public override int Purify(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        if (HasLeft)
            return 0;
        CorruptedAnimalEffects.OnPurifyEffectsBeforeCurrentCorruptionUpdate(CurrentCorruption, source);
        // The dodge is tried only with a chance above zero. A dodged blow still goes through the
        // base class, as NOT_LANDED, but skips the omen and OnPurified.
        if (
            UnitEffects.IsEffectActiveGetAmount(Own.CorruptedDodgeEffect) is > 0 and var chance
            && Own.CorruptedDodgeEffect.CheckDodgePurify(chance, UnitEffects, source)
        )
            return base.Purify(NOT_LANDED, source, modifier, playSFX);
        var landed = base.Purify(amount, source, modifier, playSFX);
        // Called even when the blow came to nothing, as long as it wasn't passed in as NOT_LANDED.
        if (amount != NOT_LANDED)
            PurifyOmensHandler.Instance.OnEnemyPurifiedSyzygyStarDealCorruption.Call(Object);
        // INFINITY_PURIFY is a marker and not an amount, so it is let through by name and handed
        // on as 999 below.
        if (landed is not (> 0 or EffectsValues.INFINITY_PURIFY))
            return landed;
        PlayerData.Instance.CurrentCharacter.CharacterAchievement.OnEnemyPurified(landed, this, source);
        OnPurified(landed == EffectsValues.INFINITY_PURIFY ? INFINITY_CORRUPTION_VALUE : landed, source);
        return landed;
    }

    public override int Corrupt(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        if (HasLeft)
            return 0;
        // CanGrow decides by the modifier whether the omen may change the amount; otherwise it
        // goes on as it came.
        if (CanGrow(modifier))
            amount = MiscOmensHandler.Instance.OnEnemyCorruptedDecimatorSkullModifier.Change(amount);
        return base.Corrupt(amount, source, modifier, playSFX);
    }

    /// <summary>
    /// A boss comes back, or turns into something else. Whether it can be purified is for <see cref="SetInfinityCorruption"/> to say.
    /// </summary>
    public void ModifyMaxCorruption(
        float newCurrentCorruption,
        float newMaxCorruption,
        float extraFillDuration,
        bool changingToInfinityCorruption
    )
    {
        CurrentCorruption = newCurrentCorruption;
        MaxCorruption = newMaxCorruption;
        // Lets an enemy that had been defeated be defeated again; with the flag still set,
        // EnemyDefeated would only play the reaction to a purifying.
        EnemyIsDefeated = false;
        // Comes after the new values, because the gauge compares the new maximum with 999 and
        // counts up to the new corruption.
        CorruptedAnimalCorruptionGauge.ModifyMaxCorruptionAnimatedFill(extraFillDuration, changingToInfinityCorruption);
    }

    public void ModifyMaxOverCorruptionAnimatedFill(float newCurrentOverCorruption, float newMaxOverCorruption, float extraFillDuration)
    {
        CurrentOverCorruption = newCurrentOverCorruption;
        MaxOverCorruption = newMaxOverCorruption;
        EnemyIsDefeated = false;
        CorruptedAnimalCorruptionGauge.ModifyMaxOverCorruptionAnimatedFill(extraFillDuration);
    }

    public void ModifyMaxOverCorruption(int amount)
    {
        // The gauge divides by the maximum, so it stays at 1 or more: 3 with an amount of -5
        // becomes 1. What is in the meter isn't changed, so lowering 6 to 4 with 4 taken in makes
        // it full, and the update below can start the strike.
        MaxOverCorruption = Math.Clamp(MaxOverCorruption + amount, 1, 99);
        CorruptedAnimalCorruptionGauge.ModifyMaxOverCorruption();
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    public void ModifyMaxOverCorruptionExactlyNewAmountAndZero(int amount)
    {
        // The amount is taken without a clamp and must be above zero, since the gauge divides by
        // it. Emptying the meter also opens the gauge's latch in the update.
        MaxOverCorruption = amount;
        CurrentOverCorruption = 0;
        CorruptedAnimalCorruptionGauge.ModifyMaxOverCorruption();
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    public void ModifyOverCorruption(int amount)
    {
        // Goes past the tutorial switch and the effect that ChangeCurrentCorruption asks about;
        // the update may start the strike at once.
        TakeIn(amount);
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    /// <summary>Any purifying frees it now, and any corruption makes it strike.</summary>
    public void LeaveOnePoint()
    {
        // The meter's maximum falls to 1 while its content stays, so an enemy that had already
        // taken in 3 counts as full in the update that follows.
        SetOnePoint();
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    /// <summary>Whatever there was to play has been played: an enemy that has struck out of turn begins anew.</summary>
    public void OnActionsOnQueueEnded()
    {
        // A meter that is partly filled is kept for later; only one that has led to a strike is
        // emptied.
        if (OverCorrupted)
            SetOverCorruptionToZero();
    }

    public void InstantlyDefeatEnemy(bool minionDefeatedByBossDefeat)
    {
        CurrentCorruption = 0;
        // The corruption is zero by now, so this skips the base class and only refreshes the
        // gauge.
        UpdateCorruption();
        if (minionDefeatedByBossDefeat)
            EnemyDefeated(minionDefeatedByBossDefeat: true);
        else
            PurifiedMoreThanCorrupted();
    }

    public void EnemyDefeated(bool minionDefeatedByBossDefeat)
    {
        // Further blows on a defeated enemy only play the reaction; without this, it would be
        // removed and counted towards victory twice.
        if (EnemyIsDefeated)
        {
            SpriteControl.OnReceivePurify();
            return;
        }
        EnemyIsDefeated = true;
        if (UnitEffects.IsEffectActive(Own.OmniSoulEffect))
        {
            // One of the goddess's bodies stays in the battle, as a ball.
            var carried = UnitEffects.ActiveEffectsList.ToArray();
            CorruptedAnimalSpriteControl.OnReceiveFatalDamage(minionDefeatedByBossDefeat);
            Own.OmniSoulEffect.OneOndrelDefeatedTurnIntoBall(Object, carried);
            // Leaves before the removal below, so this body remains among the active enemies and
            // isn't reported to RunVictory here.
            return;
        }
        CorruptedAnimalSpriteControl.OnReceiveFatalDamage(minionDefeatedByBossDefeat);
        if (CorruptedAnimalData.CorruptionSource)
            GameStateManager.Instance.ActionsQueueState.CorruptionSourcePurged = true;
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Remove(Object);
        RunVictory.OnEnemyDefeated();
    }

    protected override void Start() =>
        Object
            .When(GameStateManager.Instance.ActionsQueueState.OnActionsOnQueueEnded, OnActionsOnQueueEnded)
            .When(EnemyChannels.Current.OnToggleEnemyOneHP, OnToggleEnemyOneHP);

    protected override int GetPurifyAmountWithDefensiveModifiers(int amount) =>
        base.GetPurifyAmountWithDefensiveModifiers(
            Math.Max(amount - UnitEffects.ShowEffectGetAmount(Own.SkinCorruptionSourceLinkEffect), 0)
        );

    protected override int GetAfterMinimizePurifyModifier(int amount, SceneObject? source)
    {
        // The omens change the amount first, so the expertise added below isn't altered by them.
        amount = PurifyOmensHandler.Instance.OnEnemiesReceivePurifyModifiers.Change(amount);
        var player = BattleHandler.Instance.PlayerEffects;
        if (
            UnitEffects.IsFissionExpertiseGetAmount() is not (> 0 and var expertise)
            || player is null
            || player.IsPlayerAstriumGetAmount() <= 0
        )
            return amount;
        // The bonus costs the player one Astrium: a blow of 6 with an expertise of 2 becomes 8.
        // The next call is made for what it does, as its result isn't used.
        player.IsPlayerAstriumDecreaseEffect(1);
        UnitEffects.IsFissionExpertiseActive();
        return amount + expertise;
    }

    protected override void OnCorruptionBlocked(int corruptionBlockedAmount, SceneObject? source)
    {
        if (BattleHandler.Instance.IsSourcePlayerOrCompanions(source))
            VadorezoOmensHandler.Instance.OnEnemyCorruptionBlocked.Call(Object, corruptionBlockedAmount);
    }

    protected override void ChangeCurrentCorruption(int amount, CorruptionPurifyModifierEnum modifier)
    {
        // Purifying leaves an endless enemy's value alone, while corruption still goes on to the
        // meter.
        if (amount < 0 && InfinityCorruption)
            return;
        // A defeated enemy whose value has risen above zero is put back to zero, and its meter
        // takes nothing in.
        if (amount > 0 && EnemyIsDefeated && CurrentCorruption > 0)
        {
            CurrentCorruption = 0;
            return;
        }
        base.ChangeCurrentCorruption(amount, modifier);
        // Only corruption fills the meter here, not purifying. && binds before ||, so
        // AFFLICTIONRELIEF is left out only while the Ethereal Plume omen is held.
        if (
            amount <= 0
            || DisableOverCorruptionForTutorial
            || modifier == CorruptionPurifyModifierEnum.AFFLICTIONRELIEF && RavaviOmensHandler.Instance.EtherealPlumeOmenAction.IsHeld
        )
            return;
        // Asked last because it gives feedback, which should appear only when the meter would
        // really have grown.
        if (IsKeptFromOverCorrupting())
            return;
        Debug.Log($"Change Current Corruption - Over Corruption Before Change {CurrentOverCorruption}");
        TakeIn(amount);
        Debug.Log($"Change Current Corruption - Over Corruption After Change {CurrentOverCorruption}");
    }

    /// <summary>A purified enemy keeps what it was purified beyond zero, so that a late corruption doesn't raise it again.</summary>
    protected override void UpdateCorruption()
    {
        if (!IsDefeated())
        {
            base.UpdateCorruption();
            Debug.Log($"UpdateCorruption - currentOverCorruption: {CurrentOverCorruption}");
        }
        // Outside the condition, so that a defeated enemy's bar still goes down to zero.
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    protected override void CorruptedMoreThanPurified() => SpriteControl.OnReceiveCorruption();

    protected override void PurifiedMoreThanCorrupted()
    {
        if (CurrentCorruption <= 0)
            EnemyDefeated(minionDefeatedByBossDefeat: false);
        else
            SpriteControl.OnReceivePurify();
    }

    private void SetOverCorruptionToZero()
    {
        Debug.Log($"SetOverCorruptionToZero - currentOverCorruption: {CurrentOverCorruption}");
        CurrentOverCorruption = 0;
        // The update is what clears OverCorrupted, since the gauge does so on finding the meter at
        // zero.
        CorruptedAnimalCorruptionGauge.UpdateCorruptionGauge();
    }

    private void SetOnePoint()
    {
        SetCorruption(1, 1);
        MaxOverCorruption = 1;
    }

    private void SetStartingValues(bool startBattleInitialize)
    {
        var level = DifficultyLevels.Instance.GetCurrentDifficultyLevelModifyEnemiesHighestIndex();
        var range = CorruptedAnimalData.GetStartingCorruption(level, MapHandler.Instance.CurrentAreaIndex);
        // Rounded up, so that a battle starts with a whole number; the same value serves as
        // current and maximum.
        var corruption = MathF.Ceiling(ModifiedStart(GetStartingCorruption(range), startBattleInitialize));
        SetCorruption(corruption, corruption);
        var maxOverCorruption = CorruptedAnimalData.GetMaxOverCorruption(level);
        // At the start of a battle, the blessing adds its amount by itself.
        MaxOverCorruption = startBattleInitialize
            ? maxOverCorruption
            : StartBattleStartEndTurnOmensHandler.Instance.CrypticMementoOmenAction.Change(maxOverCorruption);
    }

    /// <summary>The further the player has come within the area, the more. An ambush comes before the enemy has grown.</summary>
    private static float GetStartingCorruption(RangedInt range)
    {
        var levels = MapHandler.Instance.BattleIndexes;
        // Also keeps the division below from meeting zero, which a single battle in the area would
        // cause.
        if (TurnManager.InstanceOrNull?.AmbushBattle == true || range.MaxValue == 0 || levels.Count < 2)
            return range.MinValue;
        // Stays 0, and so gives the minimum, if the current level isn't among the battles. If it
        // is listed twice, the later place counts.
        var place = 0;
        for (var i = 0; i < levels.Count; i++)
            if (levels[i] == MapHandler.Instance.CurrentAreaLevelIndex)
                place = i;
        // From 20 to 30 over five battles, the third has place 2: 20 + 10 * 2 / 4 = 25. The cast
        // to float keeps the fraction.
        return range.MinValue + (range.MaxValue - range.MinValue) * (float)place / (levels.Count - 1);
    }

    /// <summary>What the difficulty and the player's own wishes make of it. What never ends stays as it is.</summary>
    private float ModifiedStart(float corruption, bool startBattleInitialize)
    {
        var modifiers = RunModifiersManager.Instance;
        // Returns before any increase, because the value must remain exactly 999 for Initialize to
        // recognize it as endless.
        if (corruption == INFINITY_CORRUPTION_VALUE)
        {
            if (CorruptedAnimalData.CorruptedAnimalName == "Voidsmith")
                modifiers.GrimExchangeRunModifier?.VoidsmithBattle(Object);
            return corruption;
        }
        if (!CorruptedAnimalData.IgnoreAnomalyLevelStartingCorruptionModifier)
            corruption += MathF.Ceiling(corruption * DifficultyLevels.Instance.GetCurrentDifficultyLevelIncreaseMaxCorruptionPercentage());
        // Builds on the increase above, each rounded up by itself: 30 with .25 and then .5 becomes
        // 38 and then 57.
        corruption += MathF.Ceiling(corruption * modifiers.MonstrousVitalityRunModifierAmount);
        // Whoever comes later gets nothing for it.
        return startBattleInitialize && modifiers.GrimExchangeRunModifier is { } exchange
            ? exchange.Exchange(Object, corruption)
            : corruption;
    }

    /// <summary>
    /// Runs the effects that answer a purifying that has landed; an infinite one arrives here as
    /// 999.
    /// </summary>
    private void OnPurified(int amount, SceneObject? source)
    {
        if (UnitEffects.IsEffectActive(Own.HatchingChrysalisEffect))
            Own.HatchingChrysalisEffect.IncreaseSerenity(Object);
        if (UnitEffects.IsEffectActive(Own.AphoticInstinctEffect))
            Own.AphoticInstinctEffect.DecreaseDoom(UnitEffects, amount);
        if (UnitEffects.IsEffectActive(Own.VortexBubbleEffect) && Own.VortexBubbleEffect.CheckVortexBubbleEffect(amount))
            UnitEffects.IsEffectActiveWithActivation(Own.VortexBubbleEffect);
        // Started on the RoutineHost rather than on this component; CheckWave looks again at
        // defeat and effect, as both may have changed in the meantime.
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeWave, CheckWave);
        // With this effect purifying fills the meter too. The question about being kept from it
        // comes second, as it gives feedback.
        if (UnitEffects.IsEffectActive(Own.DeepnessPresenceEffect) && !IsKeptFromOverCorrupting())
            TakeIn(amount);
        if (UnitEffects.IsEffectActive(Own.UncontrollableVeduzuEffect))
            Own.UncontrollableVeduzuEffect.VeduzuPurified(source, this);
    }

    private void CheckWave()
    {
        if (!IsDefeated() && UnitEffects.IsEffectActiveGetAmount(Own.WaveEffect) is > 0 and var amount)
            Own.WaveEffect.CheckWaveTrigger(amount, Object);
    }

    private bool IsKeptFromOverCorrupting() => UnitEffects.IsEffectActiveWithActivation(Own.DontOvercorruptEffect, activateFeedback: true);

    /// <summary>
    /// The surplus is lost: 4 and 3 more with a maximum of 5 gives 5.
    /// </summary>
    private void TakeIn(int amount) => CurrentOverCorruption = Math.Min(CurrentOverCorruption + amount, MaxOverCorruption);
}
