using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A unit's corruption, which is its health read backwards: the player purifies enemies, enemies corrupt the player's side.
/// Every amount goes through <see cref="Purify"/> or <see cref="Corrupt"/>, where effects and blessings change it one after
/// the other. In another order, the same blow would be worth more or less.
/// </summary>
public abstract class CorruptionStats : Component
{
    /// <summary>An amount that never reached the unit.</summary>
    public const int NOT_LANDED = -1;

    /// <summary>
    /// What stands for a purifying without end: where effects and blessings still change its amount, and where a blessing counts it.
    /// </summary>
    private const int EndlessToChange = 9999,
        EndlessToCount = 999;

    /// <summary>How tall a low unit is, and how much higher than there the numbers of the tallest begin.</summary>
    private const float LowTop = .9f,
        HighestFace = .5f,
        HeightOfRow = .85f;

    private const float SecondsOfNumber = 1.6f;

    private readonly Queue<Number> feedbacks = [];
    private readonly HitRows hitRows = new();
    private Routine? updateCorruptionDelayRoutine,
        spawnFeedbackRoutine;
    private FeedbackDirectionEnum feedbackDirection = (FeedbackDirectionEnum)World.Current.Random.Looks.Int(0, 2);
    private bool oldCorruptionRegistered,
        corrupted,
        purified;

    /// <summary>Writes to the log what lands.</summary>
    public bool Verbose { get; set; }

    public SpriteControl SpriteControl { get; set; } = null!;

    public UnitEffects UnitEffects { get; set; } = null!;

    /// <summary>May lie beyond both ends until the blows of this moment have been judged.</summary>
    public float CurrentCorruption { get; protected set; }

    public float MaxCorruption { get; protected set; }

    public float GetCorruptionPercentage => CurrentCorruption / MaxCorruption;

    /// <summary>The corruption before the first blow of this moment.</summary>
    protected float OldCorruption { get; private set; }

    protected static EffectsList EffectsList => EffectsList.Instance;

    private static AchievementData HeavyPurgerAchievementData => AssetsReference.Asset<AchievementData>();

    private bool IsPlayer => this is PlayerCorruptionStats;

    /// <summary>How much higher a tall unit's face is than that of a low one.</summary>
    private float HeightOfFace => Math.Clamp(SpriteControl.Top * UnitTemplates.PixelSize - LowTop, 0, HighestFace);

    /// <summary>
    /// Answers with the amount that landed: <see cref="NOT_LANDED"/> after a dodge, or
    /// <see cref="EffectsValues.INFINITY_PURIFY"/>.
    /// </summary>
    public virtual int Purify(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        var isEndless = amount != NOT_LANDED && modifier == CorruptionPurifyModifierEnum.ELDRITCHCONNECTIONINFINITY;
        if (amount != NOT_LANDED)
            amount = LandPurifying(isEndless ? EndlessToChange : amount, source, modifier);
        UnitEffects.OnPurifyEffects(CurrentCorruption, source, amount);
        if (isEndless)
            amount = EffectsValues.INFINITY_PURIFY;
        if (amount is > 0 or EffectsValues.INFINITY_PURIFY)
        {
            CountPurifying(amount, source);
            if (playSFX)
                BattleActionsList.Instance.PurifyAction.PlaySFX();
            purified = true;
            ShowLanded(amount, isPurify: true);
            UpdateCorruptionLater(modifier);
        }
        if (Verbose)
            Debug.LogFormat("{0}: purified by {1}", Object.Name, amount);
        return amount;
    }

    /// <summary>Answers with the amount that landed, or <see cref="NOT_LANDED"/> after a dodge.</summary>
    public virtual int Corrupt(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        if (!IsPlayer && amount != NOT_LANDED && IsDodged(amount, source, modifier))
            amount = NOT_LANDED;
        if (amount != NOT_LANDED)
            amount = LandCorruption(amount, source, modifier);
        UnitEffects.OnCorruptEffects(source, amount);
        if (amount > 0)
        {
            if (playSFX)
                BattleActionsList.Instance.CorruptAction.PlaySFX();
            corrupted = true;
            ShowLanded(amount, isPurify: false);
            UpdateCorruptionLater(modifier);
        }
        if (Verbose)
            Debug.LogFormat("{0}: corrupted by {1}", Object.Name, amount);
        return amount;
    }

    public virtual bool IsDefeated() => false;

    /// <summary>What is left of a purifying after the unit's defences.</summary>
    protected virtual int GetPurifyAmountWithDefensiveModifiers(int amount)
    {
        amount -= UnitEffects.ShowEffectGetAmount(EffectsList.ThickSkinEffect);
        if (amount <= 0)
            return 0;
        if (UnitEffects.IsEffectActiveGetAmount(EffectsList.ReinforcedEffect) is > 0 and var reinforced)
        {
            UnitEffects.IsEffectActiveGetAmountAndDecreaseEffect(
                EffectsList.ReinforcedEffect,
                reinforced > amount ? 1 : reinforced,
                activateFeedback: true
            );
            return 0;
        }
        return AfterShield(EffectsList.ShadowMantleEffect, amount);
    }

    protected virtual int GetAfterMinimizePurifyModifier(int amount, SceneObject? source) => amount;

    /// <summary>What is left of a blow after the unit's defences, which wear down by it.</summary>
    protected virtual int GetCorruptionAmountWithDefensiveModifiers(int amount, CorruptionPurifyModifierEnum modifier, SceneObject? source)
    {
        if (modifier != CorruptionPurifyModifierEnum.ANOMALY)
            amount = Math.Max(0, amount - UnitEffects.ShowEffectGetAmount(EffectsList.RockPlateEffect));
        if (UnitEffects.IsEffectActiveWithActivation(EffectsList.IncorruptibleEffect, activateFeedback: true))
            return 0;
        if (IsPlayer && BattleHandler.Instance.IsSourcePlayerOrCompanions(source))
            VadorezoOmensHandler.Instance.GlowingReactorOmenAction.Call();
        if (!IsLightShieldPassed(modifier, source))
            amount = AfterShield(EffectsList.LightShieldEffect, amount);
        return amount > 0 && UnitEffects.IsEffectActiveGetAmountAndDecreaseEffect(EffectsList.BarrierEffect, 1, activateFeedback: true) > 0
            ? 0
            : amount;
    }

    protected virtual void OnCorruptionBlocked(int corruptionBlockedAmount, SceneObject? source) { }

    protected virtual int GetCorruptionAmountWithCorruptionIncreaseModifiers(int amount) => amount;

    /// <summary>A blow that lands has grown on its way.</summary>
    protected virtual void ShowCorruptionIncrease() { }

    protected virtual void ChangeCurrentCorruption(int amount, CorruptionPurifyModifierEnum modifier) => CurrentCorruption += amount;

    /// <summary>The blows of this moment are over: brings the corruption back between its ends.</summary>
    protected virtual void UpdateCorruption(CorruptionPurifyModifierEnum modifier) =>
        CurrentCorruption = Math.Clamp(CurrentCorruption, 0, MaxCorruption);

    protected virtual void CorruptedMoreThanPurified() { }

    protected virtual void PurifiedMoreThanCorrupted() { }

    /// <summary>Begins anew: what was still to be judged belongs to the unit's last life.</summary>
    public void SetCorruption(float current, float max)
    {
        updateCorruptionDelayRoutine?.Stop();
        ForgetBlows();
        CurrentCorruption = current;
        MaxCorruption = max;
    }

    /// <summary>What a blow grows to before anything holds it off, or would grow to if it landed.</summary>
    protected int GetCorruptionWithOffensiveModifiers(int amount, CorruptionPurifyModifierEnum modifier)
    {
        if (
            modifier
            is CorruptionPurifyModifierEnum.ANOMALY
                or CorruptionPurifyModifierEnum.FORCEFULSTREAM
                or CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION
        )
            return amount;
        amount +=
            UnitEffects.IsEffectActiveGetAmount(EffectsList.TormentEffect)
            + UnitEffects.IsEffectActiveGetAmount(EffectsList.VendettaEffect);
        amount = GetCorruptionAmountWithCorruptionIncreaseModifiers(DoubledByAuras(amount));
        return UnitEffects.IsEffectActive(EffectsList.SmokeBombEffect) ? amount * 2 : amount;
    }

    /// <summary>A unit in smoke has a chance to be missed, and after that its own to dodge.</summary>
    protected bool IsDodged(int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        var dodge = EffectsList.DodgeEffect;
        var smoke = EffectsList.SmokeBombEffect;
        var blow = GetCorruptionWithOffensiveModifiers(amount, modifier);
        if (UnitEffects.IsEffectActive(smoke) && dodge.CheckDodge(smoke.DodgePercentage, UnitEffects, normalDodge: false, blow, source))
        {
            UnitEffects.ShowEffect(smoke);
            return true;
        }
        return UnitEffects.IsEffectActiveGetAmount(dodge) is > 0 and var chance
            && dodge.CheckDodge(chance, UnitEffects, normalDodge: true, blow, source);
    }

    /// <summary>
    /// Answers with what was taken off. <see cref="EffectsValues.INFINITY_PURIFY"/> takes nothing off: it is cast only on units
    /// whose corruption has no end either.
    /// </summary>
    private int LandPurifying(int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        var isFromPlayer = BattleHandler.Instance.IsSourcePlayer(source);
        if (isFromPlayer && source!.Effects.IsMinimizeActive())
            amount = 1;
        if (amount >= 0)
        {
            amount = GetPurifyAmount(amount, source, isFromPlayer, modifier);
            RegisterOldCorruption();
            ChangeCurrentCorruption(-amount, modifier);
        }
        if (isFromPlayer)
            VizuvodadOmensHandler.Instance.AncientHelmOmenAction.Call(amount == EffectsValues.INFINITY_PURIFY ? EndlessToCount : amount);
        return amount;
    }

    /// <summary>Answers with what the unit has taken in.</summary>
    private int LandCorruption(int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        var grown = GetCorruptionWithOffensiveModifiers(amount, modifier);
        if (grown > amount)
            ShowCorruptionIncrease();
        amount = grown;
        if (modifier != CorruptionPurifyModifierEnum.PIERCE)
        {
            var left = GetCorruptionAmountWithDefensiveModifiers(amount, modifier, source);
            if (amount > left)
            {
                ShowBlocked(amount - left, isPurify: false);
                OnCorruptionBlocked(amount - left, source);
            }
            amount = left;
        }
        if (IsPlayer)
            amount = MiscOmensHandler.Instance.OnPlayerCorruptedFinalModifier.Change(amount);
        RegisterOldCorruption();
        ChangeCurrentCorruption(amount, modifier);
        return amount;
    }

    private static void CountPurifying(int amount, SceneObject? source)
    {
        PlayerData.Instance.CurrentCharacter.CharacterAchievement.OnUnitPurified(amount, source);
        PlayerData.Instance.SetHighestPurification(amount);
        HeavyPurgerAchievementData.UnlockAt(amount == EffectsValues.INFINITY_PURIFY ? EffectsValues.INFINITY : amount);
    }

    private int GetPurifyAmount(int amount, SceneObject? source, bool isFromPlayer, CorruptionPurifyModifierEnum modifier)
    {
        var omens = PurifyOmensHandler.Instance;
        amount = omens.OnAnyTargetReceivePurifyModifiers.Change(amount);
        amount = GetAfterMinimizePurifyModifier(amount, source);
        if (isFromPlayer)
        {
            if (!UnitEffects.IsHornetDust())
                EffectsList.HornetDustEffect.CheckIfAnotherEnemyIsHornetDustAndRemoveIt(Object);
            amount += UnitEffects.IsHornetDustGetAmount();
            amount = omens.OnPlayerDealPurifyOnTargetModifier.Change(amount, Object);
        }
        amount = DoubledByAuras(amount + UnitEffects.IsEffectActiveGetAmount(EffectsList.SerenityEffect));
        if (isFromPlayer)
            amount = omens.OnPlayerDealPurifyFinalModifier.Change(amount);
        // Blessings may take more than there is, and a purifying must never corrupt.
        amount = Math.Max(0, amount);
        if (modifier == CorruptionPurifyModifierEnum.PIERCE)
            return amount;
        var left = GetPurifyAmountWithDefensiveModifiers(amount);
        if (left != amount)
            ShowBlocked(amount - left, isPurify: true);
        return left;
    }

    private static int DoubledByAuras(int amount) =>
        (int)Math.Min((long)amount << CurrentActiveUnits.Instance.IsHypersensitiveAuraEffectActiveGetAmount(), EffectsValues.INFINITY);

    /// <summary>The shield loses all that came, and holds off as much as it was.</summary>
    private int AfterShield(Effect shield, int amount) =>
        Math.Max(0, amount - UnitEffects.IsEffectActiveGetAmountAndDecreaseEffect(shield, amount, activateFeedback: false));

    private bool IsLightShieldPassed(CorruptionPurifyModifierEnum modifier, SceneObject? source) =>
        IsPlayer
        && (
            BattleHandler.Instance.IsSourcePlayerOrCompanions(source) && VadorezoOmensHandler.Instance.GlowingReactorOmenAction.IsHeld
            || RavaviOmensHandler.Instance.BehenianHourglassActive.IsHeld && modifier == CorruptionPurifyModifierEnum.AFFLICTIONRELIEF
        );

    private void RegisterOldCorruption()
    {
        if (oldCorruptionRegistered)
            return;
        OldCorruption = CurrentCorruption;
        oldCorruptionRegistered = true;
    }

    private void ForgetBlows()
    {
        oldCorruptionRegistered = false;
        corrupted = false;
        purified = false;
    }

    private void UpdateCorruptionLater(CorruptionPurifyModifierEnum modifier)
    {
        if (updateCorruptionDelayRoutine is not { HasEnded: false })
            updateCorruptionDelayRoutine = RoutineHost.Instance.Run(UpdateCorruptionDelay(modifier));
    }

    /// <summary>All blows of a moment are judged together: one reaction, to what they come to.</summary>
    private IEnumerator UpdateCorruptionDelay(CorruptionPurifyModifierEnum modifier)
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption);
        UpdateCorruption(modifier);
        var change = CurrentCorruption.CompareTo(OldCorruption);
        // Blows that leave the corruption where it was are answered all the same.
        if (change == 0)
            change =
                corrupted ? 1
                : purified ? -1
                : 0;
        // What the reaction itself brings about is a moment of its own.
        updateCorruptionDelayRoutine = null;
        ForgetBlows();
        if (change > 0)
            CorruptedMoreThanPurified();
        else if (change < 0)
            PurifiedMoreThanCorrupted();
    }

    private void ShowLanded(int amount, bool isPurify) => Show(new(amount, isPurify));

    private void ShowBlocked(int amount, bool isPurify) => Show(new(amount, isPurify, IsBlocked: true));

    private void Show(Number number)
    {
        feedbacks.Enqueue(number);
        if (spawnFeedbackRoutine is not { HasEnded: false })
            spawnFeedbackRoutine = RoutineHost.Instance.Run(SpawnPurifyCorruptFeedbacks());
    }

    /// <summary>Numbers rise to the left and to the right in turn, faster when there are many.</summary>
    private IEnumerator SpawnPurifyCorruptFeedbacks()
    {
        Object.HideName(SecondsOfNumber);
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption);
        var pause = Wait.Seconds(feedbacks.Count > 2 ? .1 : .2);
        while (feedbacks.TryDequeue(out var next))
        {
            var feedback = PoolHandler
                .Instance.GetObject(next.IsBlocked ? UnitTemplates.BlockedFeedback : UnitTemplates.PurifyCorruptFeedback)
                .Get<PurifyCorruptTextFeedback>()!;
            feedback.Lift = next.IsBlocked ? 0 : HeightOfFace + hitRows.Next(World.Clock.Seconds) * HeightOfRow;
            if (next.IsBlocked)
                feedback.PlayBlockFeedback(next.IsPurify, next.Amount, Transform.Position, feedbackDirection);
            else
                feedback.PlayPurifyCorruptFeedback(next.Amount, next.IsPurify, Transform.Position, feedbackDirection);
            feedbackDirection = 1 - feedbackDirection;
            yield return pause;
        }
    }

    /// <summary>Rises beside the unit: what has landed, or what was held off.</summary>
    private readonly record struct Number(int Amount, bool IsPurify, bool IsBlocked = false);
}
