/*
 * Answers each point of a battle for one enemy by asking the inherited effect helpers what is
 * active and triggering it in a fixed order. Initialize has to come first: it keeps the enemy's
 * data for the later phases and queues the starting effects as feedbacks. After that the battle
 * calls in through the overrides and public hooks for dice, turns, purifying, virtues and purging.
 * Several of these return whether anything reacted. Hidden numbers and changed action values are
 * passed on to the gauge and activation components.
 */
namespace Ondrel;

/// <summary>An enemy's effects: those that it brings along, and what it asks of them at each point of the battle.</summary>
public sealed class CorruptedAnimalEffects : UnitEffects
{
    /// <summary>
    /// One frame more than the wait for the corruption update, so that an answer to purifying comes
    /// after the update and not in the same frame.
    /// </summary>
    private const int FramesBeforeAnswer = BattleHandler.FramesToWaitToUpdateCorruption + 1;

    /// <summary>
    /// Has to be set from outside before the dice phase, since RenewBoost and the modifier methods
    /// use it without a null check.
    /// </summary>
    public CorruptedAnimalActivation CorruptedAnimalActivation { get; set; } = null!;

    public CorruptedAnimalCorruptionGauge CorruptedAnimalCorruptionGauge { get; set; } = null!;

    /// <summary>The enemy's Wave has broken.</summary>
    public bool WaveActivated { get; set; }

    /// <summary>
    /// Null until Initialize has run. The draw, purify and end-of-turns methods read it, so none of
    /// them may be called earlier.
    /// </summary>
    private CorruptedAnimalData Data { get; set; } = null!;

    private static CorruptedAnimalEffectsList Own => CorruptedAnimalEffectsList.Instance;

    private static RavaviOmensHandler Ravavi => RavaviOmensHandler.Instance;

    /// <summary>Whatever the enemy brings along is shown, and gained, one after another.</summary>
    public void Initialize(CorruptedAnimalData data, bool startBattleInitialize)
    {
        Data = data;
        Tray?.Object.IsHidden = false;
        // The object is shared by many enemies, so effects and queued feedbacks left from the last
        // one go first. Done after the loops below, this would wipe out what the new enemy has
        // just brought.
        RemoveAllEffectWithoutCallbacks();
        UnitFeedbackHandler.ClearFeedbacksActionList();
        // The queue keeps this order: effects of the difficulty, then those of an ambush, then the
        // enemy's own.
        foreach (var starting in DifficultyLevels.Instance.GetCurrentDifficultyLevelStartingEffects(data, startBattleInitialize))
            Bring(starting.Effect, starting.EffectAmount);
        // Without a TurnManager the comparison is null == true, which is false, so the enemy
        // starts as in a normal battle.
        var isAmbush = TurnManager.InstanceOrNull?.AmbushBattle == true;
        if (isAmbush)
        {
            Bring(Own.Ambush, EffectsValues.NO_VALUE);
            Bring(Own.HiddenEffect, EffectsValues.INFINITY);
        }
        // Levels beyond the list use its last entry: with 2 lists, level 5 gives index Min(5, 1) =
        // 1. An empty list would give index -1 and throw, which is why the data's Check demands at
        // least one.
        foreach (var starting in CorruptedAnimalData.AtCurrentLevel(data.StartingEffectsList).StartingEffects)
        {
            // Who is hidden for good can't hide any longer.
            if (!isAmbush || starting.Effect != Own.HiddenEffect)
                Bring(starting.Effect, starting.EffectAmount);
        }
        // Who joins a running battle starts the queue here, since the end of the InitializeBattle
        // state, which otherwise does so as a fallback, has already passed.
        if (!startBattleInitialize)
            UnitFeedbackHandler.EnqueueStartFeedbacksRoutineActionsQueueState();
        // The rows are given as functions, so dice and gauge are looked up when a row is asked
        // for. CorruptedAnimalInitializer sets up the dice only after this method has returned.
        UnitEffectsJoystickInput.InitializeUnitDetailJoystickInput(
            data.UnitDetailJoystickInput,
            new RowUnitDetailJoystickInput(() =>
                [
                    CorruptedAnimalCorruptionGauge.Object.Get<MouseOverButtons>(),
                    CorruptedAnimalCorruptionGauge.CorruptedAnimalOverCorruption,
                ]
            ),
            new RowUnitDetailJoystickInput(() => InputManager.FindDiceOf(Object))
        );
        // A Wave broken by the last enemy on this object must not count for the new one.
        WaveActivated = false;
    }

    public override bool OnBeforeDrawDicePhaseEffects()
    {
        var reacted = base.OnBeforeDrawDicePhaseEffects();
        Data.UnitsMiscData?.OnBeforeDrawDicePhaseEffects();
        reacted |= Hide(Own.HiddenEffect);
        reacted |= Hide(Own.HiddenCorruptionSourceLinkEffect);
        reacted |= RenewBoost();
        // Only the counter value 2 passes, so turns 1 and 3 leave the numbers as they are. With no
        // current battle the pattern is false and nothing is hidden.
        if (PlayerRunData.Instance.CurrentBattle is { BattleTurnCounter: 2 })
            reacted |= HideNumbers();
        return reacted | IsEffectActiveWithActivation(Own.SingularityGoddessEffect);
    }

    /// <summary>The player's turn is over.</summary>
    public bool EndPlayerTurnEffects() => IsEffectActiveRemoveEffect(EffectsList.ShadowMantleEffect);

    public void OnEndPlayerTurn()
    {
        // Relief moves to this moment only while the omen is held. OnEndTurnEffects tests the same
        // omen the other way round, so one of the two activates Relief, not both.
        if (!IsEffectActive(EffectsList.ReliefEffect) || !Ravavi.TaintedKhepreshOmenAction.IsHeld)
            return;
        Ravavi.TaintedKhepreshOmenAction.Call();
        IsEffectActiveWithActivation(EffectsList.ReliefEffect);
    }

    public override bool OnStartTurnEffects()
    {
        base.OnStartTurnEffects();
        ActivateRuinAndNefariousPulse();
        IsEffectActiveWithActivation(Own.DecayEffect);
        IsEffectActiveWithOptionalActivation(Own.DismalCycleEffect);
        // True even if no effect was active; the results of the base and of the calls above are
        // dropped.
        return true;
    }

    public override bool OnEndTurnEffects()
    {
        // Decline has to be at 2 or more: at 1 the test fails and Aphotic Instinct isn't activated
        // here.
        if (IsDeclineActiveGetAmount() > 1)
            IsEffectActiveWithActivation(Own.AphoticInstinctEffect, activateFeedback: true);
        // While the omen is held, && stops before Relief, which OnEndPlayerTurn has taken care of.
        // Otherwise Relief comes before the base's own end-of-turn effects.
        var reacted = !Ravavi.TaintedKhepreshOmenAction.IsHeld && IsEffectActiveWithActivation(EffectsList.ReliefEffect);
        reacted |= base.OnEndTurnEffects();
        return reacted | IsEffectActiveWithActivation(EffectsList.UnholyMistEffect, activateFeedback: true);
    }

    public override void OnStartCorruptPlayerState()
    {
        IsEffectActiveWithActivation(Own.RealityDisruptionEffect, activateFeedback: true);
        IsEffectActiveWithActivation(Own.CorruptedRepairEffect);
        base.OnStartCorruptPlayerState();
    }

    public override void OnEndOfAllTurns()
    {
        base.OnEndOfAllTurns();
        Data.UnitsMiscData?.OnEndOfAllTurns();
        IsEffectActiveWithActivation(Own.FabricateSentinelsEffect);
        foreach (var effect in (ReadOnlySpan<Effect>)[Own.DeclineEffect, Own.HatchingChrysalisEffect, Own.GrimAwakeningEffect])
            IsEffectActiveWithActivation(effect);
        IsEffectActiveWithActivation(Own.CorruptedDodgeEffect, activateFeedback: true);
        IsEffectActiveWithOptionalActivation(Own.DiceGorgerEffect);
        // Lowered last, so Disoriented still has its full amount while the effects above are
        // activated.
        IsEffectActiveAndDecreaseEffect(EffectsList.DisorientedEffect, 1);
    }

    /// <summary>Thorns answer before the purifying lands.</summary>
    public void OnPurifyEffectsBeforeCurrentCorruptionUpdate(float currentCorruption, SceneObject? source)
    {
        // Thorns need someone to strike and an enemy that still had corruption before this
        // purifying; at 0 or without a source they stay silent.
        if (currentCorruption <= 0 || source is null)
            return;
        IsEffectActiveWithActivationWithSource(EffectsList.ThornEffect, source);
        IsEffectActiveWithActivationWithSource(Own.ThornCorruptionSourceLinkEffect, source);
    }

    public override void OnPurifyEffects(float currentCorruption, SceneObject? source, int purifyAmount)
    {
        base.OnPurifyEffects(currentCorruption, source, purifyAmount);
        // ShowEffect serves as the test as well as the display, so the boss is dealt purification
        // only if the connection is active.
        if (ShowEffect(Own.EldritchConnectionEffect))
            Own.EldritchConnectionEffect.DealPurificationToBoss(purifyAmount);
        Data.UnitsMiscData?.CustomOnPurifyEffects();
        IsEffectActiveWithActivation(Own.OutbreakEffect);
        // The corruption is tested now, with the value passed in, but each answering effect is
        // looked up when the frames have passed. An effect lost in between no longer answers.
        if (currentCorruption > 0)
            RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeAnswer, () => AnswerPurifying(source, purifyAmount));
    }

    public override void OnSpecificDiceCasted(Dice dice)
    {
        ActivateDiceSpecificEffects(Own.NecroticPresenceEffect, dice);
        ActivateDiceSpecificEffects(Own.CorruptedMoonlightEffect, dice);
        IsEffectActiveWithActivation(Own.CrimsonSolsticeEffect);
        base.OnSpecificDiceCasted(dice);
    }

    /// <summary>The player has used a virtue.</summary>
    public void OnRuneCasted(RuneInstance runeInstance)
    {
        // A virtue has no unit behind it, so the effects that expect a source get null and must
        // cope with it.
        IsEffectActiveWithActivationWithSource(Own.SingularityGoddessEffect, source: null);
        IsEffectActiveWithActivation(Own.CrimsonSolsticeEffect);
        IsEffectActiveWithActivation(Own.DismalCycleEffect, activateFeedback: true);
        IsEffectActiveWithActivationWithSource(Own.ZavezsHelp, source: null);
        IsEffectActiveWithActivationWithSource(Own.VirtueEaterEffect, source: null);
        // Faces that the player is obliged to use don't wake Eldritch Influence.
        if (!runeInstance.ActionFace.MustUse)
            IsEffectActiveWithActivation(Own.EldritchInfluenceEffect, activateFeedback: true);
    }

    public void OnRerollEffects(int diceRerolledAmount)
    {
        if (IsEffectActive(Own.BladesOfPainEffect))
            Own.BladesOfPainEffect.ActivateAction(Object, diceRerolledAmount, 1);
    }

    /// <summary>The enemy has just been purified.</summary>
    public bool OnPurgedEffects()
    {
        var reacted = IsEffectActiveWithActivation(Own.CursedSpiritEffect);
        reacted |= IsEffectActiveWithActivation(Own.BlightedSoulEffect);
        reacted |= IsEffectActiveWithActivation(Own.CursedBubbleEffect, activateFeedback: true);
        reacted |= IsEffectActiveWithOptionalActivation(Own.DeepnessPresenceEffect, activateFeedback: true);
        reacted |= IsEffectActiveWithActivation(Own.DeathBombEffect);
        // If Cursed Spirit has already reacted, the single | still activates Wave; with || it
        // would be skipped. The |= lines above work the same way.
        return reacted | IsEffectActiveWithActivation(Own.WaveEffect);
    }

    public override void ToggleActionValueModifier(ActionValueModifier modifier) =>
        CorruptedAnimalActivation.ToggleActionValueModifier(modifier);

    public override void UpdateActionValueModifier() => CorruptedAnimalActivation.UpdateActionValueModifier();

    public void ToggleHideCorruption(bool hide) => CorruptedAnimalCorruptionGauge.ToggleHideCorruption(hide);

    public void ToggleHideOverCorruption(bool hide) => CorruptedAnimalCorruptionGauge.ToggleHideOverCorruption(hide);

    public bool IsSilencingAuraActive() => IsEffectActive(Own.SilencingAuraEffect);

    public bool IsSilencingAuraActiveWithActivation() => IsEffectActiveWithActivation(Own.SilencingAuraEffect);

    /// <summary>The enemy lives by its doom, and has none left.</summary>
    public bool IsAphoticInstinctActiveAndWithNoDoom(bool activateFeedback) =>
        !IsEffectActive(EffectsList.DoomEffect)
        && (activateFeedback ? ShowEffect(Own.AphoticInstinctEffect) : IsEffectActive(Own.AphoticInstinctEffect));

    public bool IsDiceGorgerActiveWithAtLeastOneAmount()
    {
        // Read before the activation, so the result tells what was there beforehand even if
        // activating changes the amount.
        var amount = IsEffectActiveGetAmount(Own.DiceGorgerEffect);
        IsEffectActiveWithActivation(Own.DiceGorgerEffect);
        return amount > 0;
    }

    /// <summary>
    /// Returns the amount of the effect, not a yes or no.
    /// </summary>
    public int IsDuskyConversionActive() => IsEffectActiveGetAmount(Own.DuskyConversion);

    public void IsDeepnessPresenceActiveWithActivation() => IsEffectActiveWithActivation(Own.DeepnessPresenceEffect);

    /// <summary>
    /// With an amount of 0 or less the effect isn't consulted and the result is false.
    /// </summary>
    public bool IsEnemyCursedSandsCheckCursedSands(DiceInstance die) =>
        IsEffectActiveGetAmount(Own.CursedSandsEffect) is > 0 and var amount && Own.CursedSandsEffect.CheckCursedSands(die, amount, this);

    /// <summary>Seconds until it can be seen again.</summary>
    public float IsHiddenActiveDecreaseAndLeaveHiddenAnimation() =>
        IsEffectActiveAndDecreaseEffect(Own.HiddenEffect, 1) ? Own.HiddenEffect.LeaveHiddenAnimationGetHiddenAnimationTime(Object) : 0;

    /// <summary>
    /// Without a critical amount the corruption comes back unchanged: 5 stays 5. Otherwise the
    /// effect works out the new value from both numbers.
    /// </summary>
    public int IsEnemyCriticalCorruptionCheckCritical(int corruptionAmount) =>
        IsEffectActiveGetAmount(Own.CorruptedCriticalEffect) is > 0 and var chance
            ? Own.CorruptedCriticalEffect.GetCorruptionAmount(chance, corruptionAmount, this)
            : corruptionAmount;

    public bool IsStunningAuraActive() => IsEffectActive(Own.StunningAuraEffect);

    public bool IsParalyzingAuraActive() => IsEffectActive(Own.ParalyzingAuraEffect);

    protected override void Start()
    {
        base.Start();
        Object.When(GameStateManager.Instance.InitializeBattleState.OnEndStateEvent, OnEndInitializeBattleState);
        // The player's effects must exist by now, or this enemy never subscribes to the end of the
        // player's turn.
        if (BattleHandler.Instance.PlayerEffects is { } player)
            Object.When(player.OnEndPlayerTurn, OnEndPlayerTurn);
    }

    /// <summary>
    /// The omen changes only the amount of Wave; other effects keep what was offered.
    /// </summary>
    protected override int GetOfferedAmount(Effect effect, int amount) =>
        effect == Own.WaveEffect ? VizuvodadOmensHandler.Instance.TridentOfDepthsWaveOmenAction.Change(amount) : amount;

    protected override void OnEffectOffered(Effect effect, int amount, SceneObject? source)
    {
        if (IsEffectActive(Own.OmniSoulEffect))
            Own.OmniSoulEffect.ShareEffectWithOtherOndrels(source, effect, amount, Object);
    }

    /// <summary>Relief is activated on its own, since a blessing can move it to the end of the player's turn.</summary>
    protected override bool ActivateRelief() => false;

    /// <summary>As the battle begins, the player has just seen what the enemy brings.</summary>
    private bool Hide(Effect hiding) => IsEffectActiveWithActivation(hiding, activateFeedback: IsAfterFirstTurn) && IsAfterFirstTurn;

    /// <summary>The second die is there for one turn at a time.</summary>
    private bool RenewBoost()
    {
        // The first match ends the test, so an enemy with both boosts activates only Boost.
        if (
            IsEffectActiveWithActivation(Own.BoostEffect, activateFeedback: true)
            || IsEffectActiveWithActivation(Own.BoostCorruptionSourceLinkEffect, activateFeedback: true)
        )
            return true;
        // Read before the boost is switched off, so losing the second die counts as a reaction,
        // while having had none doesn't.
        var wasBoosted = CorruptedAnimalActivation.IsBoosted;
        CorruptedAnimalActivation.Boosted(boost: false);
        return wasBoosted;
    }

    /// <summary>The player has seen the numbers for one turn, and has to remember them.</summary>
    private bool HideNumbers()
    {
        var hidesCorruption = IsEffectActiveWithOptionalActivation(Own.BlightedSoulEffect, activateFeedback: true);
        if (hidesCorruption)
            ToggleHideCorruption(hide: true);
        // Asked on its own line so that it runs even when Blighted Soul has already hidden the
        // corruption; an enemy can have both.
        var hidesOverCorruption = IsEffectActiveWithActivation(Own.ObscureEffect, activateFeedback: true);
        if (hidesOverCorruption)
            ToggleHideOverCorruption(hide: true);
        return hidesCorruption || hidesOverCorruption;
    }

    private int IsDeclineActiveGetAmount() => IsEffectActiveGetAmount(Own.DeclineEffect);

    /// <summary>A last resort: whoever fills the battle lets the enemies show what they bring.</summary>
    private void OnEndInitializeBattleState() => UnitFeedbackHandler.StartFeedbacksRoutineIfAnyFeedbackOnQueue();

    private void Bring(Effect? effect, int amount)
    {
        // Entries may come without an effect and are skipped. The others are only queued here, so
        // something has to start the queue afterwards.
        if (effect is not null)
            UnitFeedbackHandler.AddFeedbackAndEnqueueEffectFeedback(effect, amount);
    }

    /// <summary>Only who still stands strikes back.</summary>
    private void AnswerPurifying(SceneObject? source, int purifyAmount)
    {
        // The source can be null here, since OnPurifyEffects tests only the corruption before it
        // plans this call.
        IsEffectActiveWithActivationWithPurifyAmount(Own.CrimsonEquinoxEffect, purifyAmount, source);
        IsEffectActiveWithActivationWithSource(Own.VengefulStabEffect, source);
        IsEffectActiveWithActivationWithSource(Own.UncontrollableVeduzuEffect, source);
        IsEffectActiveWithActivation(Own.UnpredictableEffect);
    }
}
