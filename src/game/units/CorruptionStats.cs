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
    /// <summary>
    /// In place of an amount that never reached the unit. Those who dodge a blow on its way pass it on: nothing lands, but what
    /// answers a blow still does.
    /// </summary>
    public const int NOT_LANDED = -1;

    /// <summary>The amount of a purifying without end, where effects and blessings need a number to change.</summary>
    private const int EndlessToChange = 9999;

    /// <summary>The amount of a purifying without end, for the blessing that adds up what the player purifies.</summary>
    private const int EndlessToCount = 999;

    /// <summary>Numbers begin higher above a unit that is taller than this, but only up to <see cref="MostLift"/> higher.</summary>
    private const float TopOfLowUnit = .9f,
        MostLift = .5f;

    /// <summary>From one line of numbers to the next, when hits follow each other quickly.</summary>
    private const float HeightOfRow = .85f;

    private const float SecondsOfNumber = 1.6f;

    private readonly Queue<FloatingNumber> feedbacks = [];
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

    /// <summary>From 0 to 1.</summary>
    public float GetCorruptionPercentage => CurrentCorruption / MaxCorruption;

    /// <summary>The corruption before the first blow of this moment.</summary>
    protected float OldCorruption { get; private set; }

    protected static EffectsList EffectsList => EffectsList.Instance;

    private static AchievementData HeavyPurgerAchievementData => AssetsReference.Asset<AchievementData>();

    private bool IsPlayer => this is PlayerCorruptionStats;

    /// <summary>How much higher the unit's numbers begin than those of a low one.</summary>
    private float LiftOfNumbers => Math.Clamp(SpriteControl.Top * UnitTemplates.PixelSize - TopOfLowUnit, 0, MostLift);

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
        // The unit's effects have answered what was taken off. All others hear that there was no end to it.
        if (isEndless)
            amount = EffectsValues.INFINITY_PURIFY;
        if (amount is > 0 or EffectsValues.INFINITY_PURIFY)
        {
            CountPurifying(amount, source);
            if (playSFX)
                BattleActionsList.Instance.PurifyAction.PlaySFX();
            purified = true;
            ShowLanded(amount, isPurify: true);
            UpdateCorruptionLater();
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
        // The player has had the chance to dodge before this is called.
        if (!IsPlayer && amount != NOT_LANDED && IsDodged(amount, modifier))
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
            UpdateCorruptionLater();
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
        // It holds off the whole purifying, and loses a single point unless the purifying is as large as itself.
        if (UnitEffects.IsEffectActiveGetAmount(EffectsList.ReinforcedEffect) is > 0 and var reinforced)
        {
            UnitEffects.DecreaseEffect(EffectsList.ReinforcedEffect, reinforced > amount ? 1 : reinforced);
            return 0;
        }
        return AfterShield(EffectsList.ShadowMantleEffect, amount);
    }

    /// <summary>
    /// What only some kinds of units make of a purifying. It comes after the player's minimize effect, which has then already made
    /// the amount 1.
    /// </summary>
    protected virtual int GetAfterMinimizePurifyModifier(int amount, SceneObject? source) => amount;

    /// <summary>What is left of a blow after the unit's defences, which wear down by it.</summary>
    protected virtual int GetCorruptionAmountWithDefensiveModifiers(int amount, CorruptionPurifyModifierEnum modifier, SceneObject? source)
    {
        if (modifier != CorruptionPurifyModifierEnum.ANOMALY)
            amount = Math.Max(0, amount - UnitEffects.ShowEffectGetAmount(EffectsList.RockPlateEffect));
        if (UnitEffects.IsEffectActiveWithActivation(EffectsList.IncorruptibleEffect, activateFeedback: true))
            return 0;
        if (!IsLetThroughLightShield(modifier, source))
            amount = AfterShield(EffectsList.LightShieldEffect, amount);
        return amount > 0 && UnitEffects.IsEffectActiveGetAmountAndDecreaseEffect(EffectsList.BarrierEffect, 1, activateFeedback: true) > 0
            ? 0
            : amount;
    }

    protected virtual void OnCorruptionBlocked(int corruptionBlockedAmount, SceneObject? source) { }

    protected virtual int GetCorruptionAmountWithCorruptionIncreaseModifiers(int amount) => amount;

    /// <summary>Effects have made a blow larger that is about to land.</summary>
    protected virtual void ShowCorruptionIncrease() { }

    protected virtual void ChangeCurrentCorruption(int amount, CorruptionPurifyModifierEnum modifier) => CurrentCorruption += amount;

    /// <summary>The blows of this moment are over: brings the corruption back between its ends.</summary>
    protected virtual void UpdateCorruption() => CurrentCorruption = Math.Clamp(CurrentCorruption, 0, MaxCorruption);

    protected virtual void CorruptedMoreThanPurified() { }

    protected virtual void PurifiedMoreThanCorrupted() { }

    /// <summary>Whether blessings and links may make a blow larger. The texts of some say that nothing does.</summary>
    protected static bool CanGrow(CorruptionPurifyModifierEnum modifier) =>
        modifier is not (CorruptionPurifyModifierEnum.ANOMALY or CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION);

    /// <summary>Begins anew: what was still to be judged belongs to the unit's last life.</summary>
    public void SetCorruption(float current, float max)
    {
        updateCorruptionDelayRoutine?.Stop();
        ForgetBlows();
        CurrentCorruption = current;
        MaxCorruption = max;
    }

    /// <summary>
    /// What a blow is worth after the effects that make it larger, and before those that hold it off. This only asks: nothing is
    /// used up or shown.
    /// </summary>
    protected int GetCorruptionWithOffensiveModifiers(int amount, CorruptionPurifyModifierEnum modifier)
    {
        if (!CanGrow(modifier) || modifier == CorruptionPurifyModifierEnum.FORCEFULSTREAM)
            return amount;
        amount +=
            UnitEffects.IsEffectActiveGetAmount(EffectsList.TormentEffect)
            + UnitEffects.IsEffectActiveGetAmount(EffectsList.VendettaEffect);
        amount = GetCorruptionAmountWithCorruptionIncreaseModifiers(DoubledByAuras(amount));
        return UnitEffects.IsEffectActive(EffectsList.SmokeBombEffect) ? amount * 2 : amount;
    }

    /// <summary>Smoke may hide the unit. If not, it may still dodge, which lowers its chance by what the blow was worth.</summary>
    protected bool IsDodged(int amount, CorruptionPurifyModifierEnum modifier)
    {
        var dodge = EffectsList.DodgeEffect;
        var smoke = EffectsList.SmokeBombEffect;
        var blow = GetCorruptionWithOffensiveModifiers(amount, modifier);
        if (UnitEffects.IsEffectActive(smoke) && dodge.CheckDodge(smoke.DodgePercentage, UnitEffects, normalDodge: false, blow))
        {
            UnitEffects.ShowEffect(smoke);
            return true;
        }
        return UnitEffects.IsEffectActiveGetAmount(dodge) is > 0 and var chance
            && dodge.CheckDodge(chance, UnitEffects, normalDodge: true, blow);
    }

    /// <summary>Answers with what was taken off, or with <see cref="EffectsValues.INFINITY_PURIFY"/>.</summary>
    private int LandPurifying(int amount, SceneObject? source, CorruptionPurifyModifierEnum modifier)
    {
        var isFromPlayer = BattleHandler.Instance.IsSourcePlayer(source);
        if (isFromPlayer && source!.Effects.IsMinimizeActive())
            amount = 1;
        // An endless purifying, which is a negative number, takes nothing off: the corruption of its targets has no end either.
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

    /// <summary>What the blessings and effects of both sides leave of a purifying.</summary>
    private int GetPurifyAmount(int amount, SceneObject? source, bool isFromPlayer, CorruptionPurifyModifierEnum modifier)
    {
        var omens = PurifyOmensHandler.Instance;
        amount = omens.OnAnyTargetReceivePurifyModifiers.Change(amount);
        amount = GetAfterMinimizePurifyModifier(amount, source);
        if (isFromPlayer)
        {
            // The dust is lost when the player purifies another enemy than its bearer. A cast that hits both still finds it.
            if (!UnitEffects.IsHornetDust())
                RoutineHost.Instance.InvokeAfterFrame(() =>
                    EffectsList.HornetDustEffect.CheckIfAnotherEnemyIsHornetDustAndRemoveIt(Object)
                );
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

    /// <summary>Each point of the shield holds off one of the amount, and is used up by it.</summary>
    private int AfterShield(Effect shield, int amount) =>
        Math.Max(0, amount - UnitEffects.IsEffectActiveGetAmountAndDecreaseEffect(shield, amount, activateFeedback: false));

    /// <summary>Two blessings let some of what corrupts the player through the light shield. The reactor's shows when it does.</summary>
    private bool IsLetThroughLightShield(CorruptionPurifyModifierEnum modifier, SceneObject? source)
    {
        if (!IsPlayer)
            return false;
        var reactor = VadorezoOmensHandler.Instance.GlowingReactorOmenAction;
        if (reactor.IsHeld && BattleHandler.Instance.IsSourcePlayerOrCompanions(source))
        {
            reactor.Call();
            return true;
        }
        return modifier == CorruptionPurifyModifierEnum.AFFLICTIONRELIEF && RavaviOmensHandler.Instance.BehenianHourglassActive.IsHeld;
    }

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

    private void UpdateCorruptionLater()
    {
        if (updateCorruptionDelayRoutine is not { HasEnded: false })
            updateCorruptionDelayRoutine = RoutineHost.Instance.Run(UpdateCorruptionDelay());
    }

    /// <summary>All blows of a moment are judged together: one reaction, to what they come to.</summary>
    private IEnumerator UpdateCorruptionDelay()
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption);
        UpdateCorruption();
        var change = CurrentCorruption.CompareTo(OldCorruption);
        // Blows that leave the corruption where it was are answered all the same, and corruption comes first.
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

    private void Show(FloatingNumber number)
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
            feedback.Lift = next.IsBlocked ? 0 : LiftOfNumbers + hitRows.Next(World.Clock.Seconds) * HeightOfRow;
            if (next.IsBlocked)
                feedback.PlayBlockFeedback(next.IsPurify, next.Amount, Transform.Position, feedbackDirection);
            else
                feedback.PlayPurifyCorruptFeedback(next.Amount, next.IsPurify, Transform.Position, feedbackDirection);
            feedbackDirection = 1 - feedbackDirection;
            yield return pause;
        }
    }

    /// <summary>Rises beside the unit: what has landed, or what was held off.</summary>
    private readonly record struct FloatingNumber(int Amount, bool IsPurify, bool IsBlocked = false);
}
