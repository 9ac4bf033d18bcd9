/*
 * Manages the effects a sentinel carries in battle or shows on a card. Initialize and the end of a
 * battle clear the effects at once and add the new ones a frame later through Rebuild, while an
 * upgrade changes the present ones in place. At a break SavePreviousEffects keeps a copy, which
 * the next Initialize merges in if asked to and then discards. The turn hooks set off single
 * effects and report whether something reacted, and the links' feedback flag is shared by the
 * sentinels.
 */
namespace Ondrel;

/// <summary>A sentinel's effects. They are built anew from the run's record whenever the sentinel begins a life.</summary>
public sealed class CompanionEffects : UnitEffects
{
    /// <summary>What the sentinel carried when it broke.</summary>
    private readonly List<StartingEffect> previousEffects = [];
    /// <summary>
    /// The rebuild that is still waiting for its frame, kept so that a later one can stop it.
    /// </summary>
    private Routine? rebuilding;

    /// <summary>Off on a card, which shows effects without setting them off.</summary>
    public bool CompanionForBattle { get; set; } = true;

    /// <summary>The sentinel is about to be replaced, so a break is not played.</summary>
    public bool JustRecycled { get; set; }

    /// <summary>
    /// Makes the next Initialize add what was saved at the break. It is cleared with the saved
    /// effects, so it holds for one rebuild.
    /// </summary>
    public bool NextTimeRepairedRestorePreviousEffects { get; set; }

    /// <summary>The sentinel comes back with two dice.</summary>
    public bool WasBoosted { get; set; }

    protected override bool IsOnCard => !CompanionForBattle;

    private static CompanionEffectsList Own => CompanionEffectsList.Instance;

    private CompanionAbility Ability => Object.Sentinel.CompanionAbility;

    public void Initialize(RuntimeCompanion companion, bool effectFeedback)
    {
        if (CompanionForBattle)
            JustRecycled = false;
        RemoveAllEffects(nameof(Initialize));
        Rebuild(effectFeedback, () =>
        {
            // Read when the frame has passed and not when Initialize is called, so changes made to
            // the record in between are included.
            var effects = companion.GetCombinedEffects();
            if (CompanionForBattle && NextTimeRepairedRestorePreviousEffects)
                effects.AddRange(GetPreviousEffectsBeyond(effects));
            AddEffects(effects, effectFeedback);
            // Comes after the saved effects have been copied into the list above, since it empties
            // the list they come from.
            ResetPreviousEffectsVariables();
        });
    }

    public void EndOfBattleInitializeAliveCompanion(List<StartingEffect> startingEffects)
    {
        ResetPreviousEffectsVariables();
        JustRecycled = false;
        // Rebuild sets this too, but only after the removal, which is to run with the flag already
        // on.
        ToggleLinksNoFeedback(value: true);
        RemoveAllEffects(nameof(EndOfBattleInitializeAliveCompanion));
        Rebuild(effectFeedback: false, () => AddEffects(startingEffects, effectFeedback: false));
    }

    /// <summary>Raises the effects to those of the new level and drops what the list lacks. Nothing is lowered.</summary>
    public void UpdateUpgradedCompanionEffects(List<StartingEffect> startingEffects)
    {
        List<StartingEffect> missing = [];
        foreach (var wanted in startingEffects)
        {
            if (IsEffectActiveGetEffectInstance(wanted.Effect!) is not { } present)
                missing.Add(wanted);
            else if (present.EffectAmount < wanted.EffectAmount)
                missing.Add(new(wanted.Effect, wanted.EffectAmount - present.EffectAmount));
        }
        // Goes through a copy, because each removal changes the active list.
        foreach (var instance in ActiveEffectsList.Reverse().ToList())
            if (!startingEffects.Exists(wanted => wanted.Effect == instance.Effect))
                RemoveEffectWithoutCallbacks(instance);
        AddEffects(missing, effectFeedback: true);
    }

    public void SavePreviousEffects()
    {
        WasBoosted = Ability.IsBoosted;
        // New entries are made because GetPreviousEffectsBeyond later changes their amounts, which
        // must not touch the live effects. They are appended, and ResetPreviousEffectsVariables is
        // what empties the list.
        previousEffects.AddRange(ActiveEffectsList.Select(static instance => new StartingEffect(instance.Effect, instance.EffectAmount)));
    }

    public void ResetPreviousEffectsVariables()
    {
        WasBoosted = false;
        previousEffects.Clear();
        NextTimeRepairedRestorePreviousEffects = false;
    }

    /// <summary>The links are shared, so this holds for every sentinel.</summary>
    public void ToggleLinksNoFeedback(bool value)
    {
        foreach (var link in Own.Links)
            link.NoFeeback = value;
    }

    public void ActivateAreaPurifyCorruptOnBreakEffects(bool recycle)
    {
        // Set before the two effects go off, because CompanionCompletelyCorrupted reads it if they
        // fill this very sentinel.
        JustRecycled = recycle;
        IsEffectActiveWithActivation(Own.RandiantBombEffect);
        IsEffectActiveWithActivation(Own.CorruptionBlastEffect);
    }

    public void CheckBoostStartOfTurnRepair() => IsEffectActiveWithActivation(Own.BoostEffect, activateFeedback: true);

    public override bool OnBeforeBeforeDrawDicePhaseEffect() => ActivateRuinAndNefariousPulse();

    public override bool OnBeforeDrawDicePhaseEffects()
    {
        var reacted = base.OnBeforeDrawDicePhaseEffects();
        // The dice go back to their default state before Optimize puts its new action on them.
        Ability.RestoreDiceToDefaultState();
        if (IsEffectActiveAndDecreaseEffect(Own.OptimizeEffect, 1))
        {
            Ability.TurnPurifiesIntoNewAction(Own.OptimizeEffect);
            reacted = true;
        }
        // Boost going off leaves the dice boosted; without it the boost of the last turn is taken
        // away below.
        if (IsEffectActiveWithActivation(Own.BoostEffect, activateFeedback: true))
            return true;
        // Has to be read before the next line ends the boost, so that losing one counts as a
        // reaction.
        reacted |= Ability.IsBoosted;
        Ability.Boosted(boost: false);
        return reacted;
    }

    public override bool OnStartTurnEffects()
    {
        IsEffectActiveWithActivation(Own.DischargeEffect);
        IsEffectActiveWithActivation(Own.AutoTurretEffect);
        return base.OnStartTurnEffects();
    }

    public override bool OnEndTurnEffects()
    {
        var reacted = IsEffectActiveWithActivation(Own.HealbotEffect);
        RemoveEffect(EffectsList.ShadowMantleEffect);
        // The |= operator runs its right side even when something has already reacted, so no
        // effect is skipped. A short-circuiting || would skip them.
        reacted |= IsEffectActiveWithActivation(EffectsList.UnholyMistEffect, activateFeedback: true);
        reacted |= base.OnEndTurnEffects();
        return reacted;
    }

    public override bool OnEndTurnDecreaseEffects() => IsEffectActiveAndDecreaseEffect(EffectsList.DisorientedEffect, 1);

    public override void OnCorruptEffects(SceneObject? source, int corruptAmount)
    {
        base.OnCorruptEffects(source, corruptAmount);
        // The base class hears of every amount, but the omens react to real corruption alone. The
        // first gets double, so 4 is passed on as 8.
        if (corruptAmount <= 0)
            return;
        MiscOmensHandler.Instance.OnPlayerOrSentinelsCorruptedDivinePrismAction.Call(corruptAmount * 2);
        VadorezoOmensHandler.Instance.OnSentinelsCorruptedActivateShiningApparatus.Call(Object);
    }

    public override void ToggleActionValueModifier(ActionValueModifier modifier) => Ability.ToggleActionValueModifier(modifier);

    public override void UpdateActionValueModifier() => Ability.UpdateActionValueModifier();

    public int IsBoostLinkEffectActiveGetAmount() => IsEffectActiveGetAmount(Own.BoostLinkEffect);

    /// <summary>How many kinds of link the sentinel carries.</summary>
    public int IsLinksActiveGetAmount() => Own.Links.Count(link => IsEffectActive(link));

    public int IsLinkActiveGetCorruptionIncreaseAmount(VadorezoLinkEffect link) =>
        IsEffectActive(link) ? link.GetCorruptionIncreaseAmount(IsEffectActiveGetAmount(link)) : 0;

    /// <summary>
    /// Added by CompanionCorruptionStats to a blow that lands. A link the sentinel does not carry
    /// counts 0, so links worth 1 and 2 make a blow of 5 into 7.
    /// </summary>
    public int GetLinksCorruptionIncreaseAmount() => Own.Links.Sum(IsLinkActiveGetCorruptionIncreaseAmount);

    protected override void Start()
    {
        if (CompanionForBattle)
            base.Start();
    }

    private void RemoveAllEffects(string occasion)
    {
        if (CompanionForBattle)
            RemoveAllEffectsWithCallbacks();
        else
            RemoveAllEffectWithoutCallbacks();
        // Effects can be left over after the callbacks have run. They are dropped without
        // callbacks, so that the rebuild starts from an empty list.
        if (ActiveEffectsList.Count == 0)
            return;
        Debug.Log(
            $"-----------------COMPANION EFFECTS {occasion}: activeEffectsList.Count > 0 when it shouldnt, cleaning it-----------------------"
        );
        RemoveAllEffectWithoutCallbacks();
    }

    /// <summary>Of two rebuilds in one step only the later one counts: both would give every effect twice.</summary>
    private void Rebuild(bool effectFeedback, Action addEffects)
    {
        ToggleLinksNoFeedback(!effectFeedback);
        rebuilding?.Stop();
        // RoutineHost does the waiting, so the sentinel may be gone when the frame has passed,
        // hence the check.
        rebuilding = RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            if (this.IsAlive())
                addEffects();
            // Runs even if the sentinel is gone, because the links are shared and would otherwise
            // stay without feedback for the others. A rebuild that was stopped never gets here,
            // but the one that replaced it does.
            RoutineHost.Instance.InvokeAfterFrame(() => ToggleLinksNoFeedback(value: false));
        });
    }

    private void AddEffects(List<StartingEffect> effects, bool effectFeedback)
    {
        // A card shows icons whatever feedback was asked for.
        var gain =
            !CompanionForBattle ? EffectGain.IconOnly
            : effectFeedback ? EffectGain.Usual
            : EffectGain.Unnamed;
        foreach (var entry in effects)
            AddEffect(entry.Effect!, entry.EffectAmount, gain: gain);
    }

    /// <summary>What the sentinel had when it broke, less what it is given anyway.</summary>
    private List<StartingEffect> GetPreviousEffectsBeyond(List<StartingEffect> given)
    {
        // Saved 5 and given 2 leaves 3 to restore; saved 2 and given 3 leaves nothing; an effect
        // that is not given stays whole. Removing the covered entries first keeps the remaining
        // amounts above zero.
        foreach (var entry in given)
        {
            previousEffects.RemoveAll(previous => previous.Effect == entry.Effect && previous.EffectAmount <= entry.EffectAmount);
            foreach (var previous in previousEffects.Where(previous => previous.Effect == entry.Effect))
                previous.ModifyEffectAmount(previous.EffectAmount - entry.EffectAmount);
        }
        return previousEffects;
    }
}
