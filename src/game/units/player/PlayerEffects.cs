/*
 * Runs the player's effects through a battle: Initialize adds the character's starting effects,
 * the turn hooks activate, shrink or remove effects in a fixed order, and EndOfBattleInitialize
 * clears them and adds the starting ones again. The effects themselves live in PlayerEffectsList
 * and EffectsList, while the amounts are kept by the UnitEffects base class. The many short
 * methods are questions for dice, virtues and other states. Several of them also spend, activate
 * or show the effect they ask about, so calling one twice can differ from calling it once.
 */
namespace Ondrel;

/// <summary>The player's effects: those that a battle begins with, and what actions, blessings and states ask about.</summary>
public sealed class PlayerEffects : UnitEffects
{
    /// <summary>Everything that the player's turn leaves behind has happened.</summary>
    public VoidEvent OnEndPlayerTurn { get; } = new();

    /// <summary>Added to the next chance that a die comes back.</summary>
    public int SandsOfTimeExtraChance { get; private set; }

    /// <summary>What keys and pads find above the effects of every character, from the lowest up.</summary>
    public IReadOnlyList<UnitDetailJoystickInput> GaugeDetails { get; set; } = [];

    /// <summary>
    /// Null while there is no panel initializer, so callers have to check it.
    /// </summary>
    public RunesPanel? RunesPanelReference => RunesPanelInitializer.InstanceOrNull?.RunesPanel;

    private static PlayerEffectsList Own => PlayerEffectsList.Instance;

    private static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    public void Initialize()
    {
        // Leftovers are dropped without their removal callbacks, before the starting effects are
        // added, so that the two do not pile up.
        if (ActiveEffectsList.Count > 0)
        {
            Debug.Log(
                "-----------------PLAYER EFFECTS Initialize: activeEffectsList.Count > 0 when it shouldnt, cleaning it-----------------------"
            );
            RemoveAllEffectWithoutCallbacks();
        }
        AddStartingEffects();
        var character = PlayerData.Instance.CurrentCharacter;
        character.StartingTemplate?.Create(Object);
        // The character's own entry goes first, followed by the gauges in their given order.
        UnitEffectsJoystickInput.InitializeUnitDetailJoystickInput([character.UnitDetailJoystickInput, .. GaugeDetails]);
    }

    /// <summary>No effect outlives its battle.</summary>
    public void EndOfBattleInitialize()
    {
        // The end-of-battle callbacks run while the effects are still listed. The list is then
        // emptied without callbacks, and the starting effects come back three frames later.
        ActivateOnRemoveEffectEndOfBattleCallback();
        RemoveAllEffectWithoutCallbacks();
        SoulHeat.Instance.ResetSoulHeat(decreaseInnerWarmth: false);
        this.InvokeAfterMultipleFrames(3, AddStartingEffects);
    }

    public void OnEndOfBattleEffects() => RemoveEffect(Own.HurricaneActiveEffect);

    public override bool OnBeforeBeforeDrawDicePhaseEffect() => ActivateRuinAndNefariousPulse();

    /// <summary>With the reactor's blessing only half of it goes, rounded down: a last point stays for good.</summary>
    public override bool RemoveLightShield()
    {
        // A false result means that the shield was left alone. Fortify is asked only when there is
        // a shield, so no point of it is spent on an empty one.
        var shield = IsEffectActiveGetAmount(EffectsList.LightShieldEffect);
        if (shield <= 0 || IsEffectActiveAndDecreaseEffect(EffectsList.FortifyEffect, 1))
            return false;
        var reactor = VadorezoOmensHandler.Instance.GlowingReactorOmenAction;
        if (reactor.IsHeld)
        {
            reactor.Call();
            // The amount was read before the blessing was called. A shield of 7 loses 3 and keeps
            // 4; a shield of 1 loses 0, and the result is still true.
            DecreaseEffect(EffectsList.LightShieldEffect, shield / 2);
            return true;
        }
        return base.RemoveLightShield();
    }

    /// <summary>
    /// Returns true whether or not any effect reacted, unlike the hooks for the end of the turn.
    /// </summary>
    public override bool OnStartTurnEffects()
    {
        base.OnStartTurnEffects();
        IsEffectActiveWithActivation(Own.SilencedEffect);
        IsEffectActiveWithActivation(Own.ParalyzeEffect, activateFeedback: true);
        ShowEffect(Own.PlayerBoostEffect);
        IsEffectActiveWithActivation(Own.FrenzyNextTurnEffect);
        IsEffectActiveWithActivation(Own.HurricaneNextTurnEffect);
        // Here inner warmth may be used up by the reset, whereas the reset at the end of a battle
        // leaves it alone.
        SoulHeat.Instance.ResetSoulHeat(decreaseInnerWarmth: true);
        IsEffectActiveWithActivation(Own.BloodySolsticeNextTurnEffect);
        IsEffectActiveWithActivation(Own.ConcentrationEffect, activateFeedback: true);
        IsEffectActiveAndDecreaseEffectByHalf(Own.FlammableChakramEffect);
        IsEffectActiveAndDecreaseEffectByHalf(Own.SoulStigmaEffect);
        CurrentCorruptedAnimals.Instance.IsCorruptedAnimalWithSilencingAuraWithActivation();
        return true;
    }

    /// <summary>
    /// Tells whether any effect reacted. The mantle is removed first and does not count towards the
    /// answer.
    /// </summary>
    public override bool OnEndTurnEffects()
    {
        RemoveEffect(EffectsList.ShadowMantleEffect);
        var reacted = IsEffectActiveWithActivation(EffectsList.UnholyMistEffect, activateFeedback: true);
        // The operator |= evaluates its right side even when reacted is already true. With || the
        // later effects would be skipped after the first reaction.
        reacted |= base.OnEndTurnEffects();
        reacted |= IsEffectActiveWithActivation(Own.InspiredEffect);
        reacted |= IsEffectActiveWithActivation(Own.ForcefulStreamEffect, activateFeedback: true);
        reacted |= IsEffectActiveWithActivation(Own.SunkenCurseEffect, activateFeedback: true);
        reacted |= IsEffectActiveRemoveEffect(Own.DecreaseEmpowerEffect, activateFeedback: false);
        reacted |= IsEffectActiveRemoveEffect(Own.FrenzyActiveEffect);
        // Raised after all the effects above, also when none of them reacted.
        OnEndPlayerTurn.Raise();
        return reacted;
    }

    /// <summary>
    /// Most of these effects lose one point, but the charging antennas lose half. As above, |=
    /// makes sure that each effect has its turn after an earlier one has reacted.
    /// </summary>
    public override bool OnEndTurnDecreaseEffects()
    {
        var reacted = base.OnEndTurnDecreaseEffects();
        reacted |= DecreaseByOne(Own.SilencedEffect);
        reacted |= DecreaseByOne(EffectsList.DisorientedEffect);
        reacted |= DecreaseByOne(Own.ReefSongEffect);
        reacted |= DecreaseByOne(Own.IridescentLightEffect);
        reacted |= IsEffectActiveAndDecreaseEffectByHalf(Own.ChargingAntennasEffect);
        reacted |= DecreaseByOne(Own.VowReinforcementEffect);
        reacted |= DecreaseByOne(Own.ShootingStarEnhanceEffect);
        return reacted;
    }

    public override void OnStartCorruptPlayerState()
    {
        // Put off by a frame, so the base class's work for this state, called below, is done
        // first.
        this.InvokeAfterFrame(() => IsEffectActiveWithActivation(Own.BloodySolsticeActiveEffect));
        base.OnStartCorruptPlayerState();
    }

    /// <summary>
    /// The base class goes first, then the effects that were to last through the enemies' turns are
    /// removed or reduced.
    /// </summary>
    public override void OnEndOfAllTurns()
    {
        base.OnEndOfAllTurns();
        RemoveEffect(Own.IndigoSoulEffect);
        DecreaseByOne(Own.NegativeFieldEffect);
        RemoveEffect(Own.HurricaneActiveEffect);
        IsEffectActiveWithActivation(Own.GlimmeringBreezeEffect);
        // Only a mirage has left it until now.
        IsEffectActiveWithActivation(Own.BloodySolsticeActiveEffect);
    }

    /// <summary>
    /// The prism needs corruption above 0, but the thorns ask only for a source. They can therefore
    /// answer a blow that added nothing, while corruption without a source gives them no target.
    /// </summary>
    public override void OnCorruptEffects(SceneObject? source, int corruptAmount)
    {
        base.OnCorruptEffects(source, corruptAmount);
        if (corruptAmount > 0)
            MiscOmensHandler.Instance.OnPlayerOrSentinelsCorruptedDivinePrismAction.Call(corruptAmount);
        if (source is not null)
            IsEffectActiveWithActivationWithSource(Own.ThornVadorezoLinkEffect, source);
    }

    /// <summary>
    /// The effects tied to particular dice come before the anomalies, which count the cast
    /// whichever die it was.
    /// </summary>
    public override void OnSpecificDiceCasted(Dice dice)
    {
        ActivateDiceSpecificEffects(Own.FavorableWindsEffect, dice);
        ActivateDiceSpecificEffects(Own.MoonlightEffect, dice);
        ActivateAnomalies();
    }

    /// <summary>A virtue was used.</summary>
    public void OnRuneCasted()
    {
        IsEffectActiveWithActivation(Own.ApexInstinctEffect, activateFeedback: true);
        ActivateAnomalies();
    }

    public void OnRerollEffects(int diceRerolledAmount)
    {
        // Without the effect its amount is not above 0, and the reroll passes without a reaction.
        if (IsEffectActiveGetAmount(Own.RollingStarsEffect) is > 0 and var amount)
            Own.RollingStarsEffect.ActivateAction(Object, diceRerolledAmount, amount);
    }

    /// <summary>
    /// The dice receive the modifier as it is. Virtues receive one too while the reef song is
    /// active and the panel exists, with the song's bonus on top: an amount of 2 and a bonus of 3
    /// give 5.
    /// </summary>
    public override void ToggleActionValueModifier(ActionValueModifier modifier)
    {
        var amount = modifier.ActionValueModifierAmount;
        var kind = modifier.BattleActionInteractionEnum;
        Debug.Log($"====TOGGLE ACTION VALUE MODIFIER: {kind} {amount} ====");
        Dice.TogglePlayerActionValueModifier(modifier);
        var song = Own.ReefSongEffect;
        if (IsEffectActive(song) && RunesPanelReference is { } panel)
            song.ToggleActionValueModifierOnRunes(new(amount + song.IncreaseVirtuesPurificationAmount, kind), panel);
    }

    public override void UpdateActionValueModifier() => Dice.UpdateActionValueModifier();

    /// <summary>
    /// An amount of 0 takes the modifier off. The panel is looked up a frame later, when the call
    /// runs, and may be gone by then, hence the null check.
    /// </summary>
    public void RemoveActionValueModifierFromRunes(BattleActionInteractionEnum kind) =>
        RoutineHost.Instance.InvokeAfterFrame(() => RunesPanelReference?.ToggleActionValueModifierVizuvodad(new(0, kind)));

    public void UpdateLinkEmpower() => IsEffectActiveWithActivation(Own.EmpowerVadorezoLinkEffect);

    /// <summary>
    /// Replaces an earlier extra chance instead of adding to it. The next check that goes through
    /// uses it up.
    /// </summary>
    public void SetSandsOfTimeExtraChance(int chance) => SandsOfTimeExtraChance = chance;

    /// <summary>Before every cast: whether its die will come back.</summary>
    public void CheckSandsOfTime()
    {
        // The result of the previous cast is cleared before the early return, so that it cannot
        // count for this die.
        ResetVariablesBeforeCheckSandsOfTime();
        // An effect of 20 and an extra chance of 10 make 30. Hourglass mastery lets the check go
        // ahead even with a chance of 0.
        var chance = IsEffectActiveGetAmount(Own.SandsOfTimeEffect) + SandsOfTimeExtraChance;
        if (chance <= 0 && !IsEffectActive(Own.HourglassMasteryEffect))
            return;
        Own.SandsOfTimeEffect.CheckSandsOfTime(chance, this);
        SandsOfTimeExtraChance = 0;
    }

    public void ResetVariablesBeforeCheckSandsOfTime() => Own.SandsOfTimeEffect.ResetVariablesBeforeCheckSandsOfTime();

    public bool IsSandsOfTimeTriggeredTriggerIt(DiceInstance die) => Own.SandsOfTimeEffect.IsSandsOfTimeTriggeredTriggerIt(die, this);

    public bool IsPlayerBoostActive() => IsEffectActive(Own.PlayerBoostEffect);

    public bool IsPlayerBoostActiveRemoveIt() => IsEffectActiveRemoveEffect(Own.PlayerBoostEffect);

    public void ActivatePlayerBoostPurification(int diceDiscardedAmount, bool removeBoost) =>
        Own.PlayerBoostEffect.ActivatePlayerBoostPurification(diceDiscardedAmount, Object, removeBoost);

    public bool IsPlayerLinkBoostActive() => IsEffectActive(Own.BoostVadorezoLinkEffect);

    public bool IsPlayerSilenced() => IsEffectActive(Own.SilencedEffect);

    public bool IsPlayerStunnedEffect() => IsEffectActive(Own.StunnedEffect);

    /// <summary>
    /// Asks and pays in one step: true means that a point was there and has been taken.
    /// IsPlayerStunnedEffect asks without paying.
    /// </summary>
    public bool IsPlayerStunnedEffectDecreaseEffect() => DecreaseByOne(Own.StunnedEffect);

    /// <summary>
    /// Reads the amount and leaves it as it is; the caller pays for what it used through the
    /// decreasing method that follows. The superpositioned, corrupted convert, corrupted knowledge
    /// and astrium effects are split in the same way.
    /// </summary>
    public int IsPlayerDazedGetAmount() => IsEffectActiveGetAmount(Own.DazedEffect);

    public void IsPlayerDazedDecreaseEffect(int amount) => IsEffectActiveAndDecreaseEffect(Own.DazedEffect, amount);

    public int IsPlayerSuperpositionedEffectGetAmount() => IsEffectActiveGetAmount(Own.SuperpositionedEffect);

    public void IsPlayerSuperpositionedEffectDecreaseEffect(int amount) =>
        IsEffectActiveAndDecreaseEffect(Own.SuperpositionedEffect, amount);

    public int IsPlayerCorruptedConvertGetAmount() => IsEffectActiveGetAmount(Own.CorruptedConvertEffect);

    public void IsPlayerCorruptedConvertDecreaseEffect(int amount) => IsEffectActiveAndDecreaseEffect(Own.CorruptedConvertEffect, amount);

    public int IsPlayerCorruptedKnowledgeGetAmount() => IsEffectActiveGetAmount(Own.CorruptedKnowledgeEffect);

    public void IsPlayerCorruptedKnowledgeDecreaseEffect(int amount) =>
        IsEffectActiveAndDecreaseEffect(Own.CorruptedKnowledgeEffect, amount);

    /// <summary>One point of it saves a heart.</summary>
    public bool IsPlayerIndigoSoul()
    {
        // The sight and sound of the rescue follow only when a point was really spent. To ask
        // without spending, use IsPlayerIndigoSoulWithoutDecrease.
        if (!DecreaseByOne(Own.IndigoSoulEffect))
            return false;
        Own.IndigoSoulEffect.SpawnEffectSecondVFX(Object);
        Own.IndigoSoulEffect.PlayEffectActivationSFX();
        return true;
    }

    public bool IsPlayerIndigoSoulWithoutDecrease() => IsEffectActive(Own.IndigoSoulEffect);

    public bool IsPlayerFrenzy() => IsEffectActive(Own.FrenzyActiveEffect);

    public int IsPlayerResearchGetAmount() => IsEffectActiveGetAmount(Own.ResearchEffect);

    public int IsPlayerBrillianceGetAmount() => IsEffectActiveGetAmount(Own.BrillianceEffect);

    public bool IsPlayerIridescentLightActivateIt() => IsEffectActiveWithActivation(Own.IridescentLightEffect, activateFeedback: true);

    /// <summary>
    /// Reading the percentage also activates the effect, through the method above. Without the
    /// effect the answer is 0.
    /// </summary>
    public int IsPlayerIridescentLightActivateItGetPurifyPercentageAmount() =>
        IsPlayerIridescentLightActivateIt() ? Own.IridescentLightEffect.PurifyPercentage : 0;

    /// <summary>
    /// Reads a flag on the critical effect and does not ask whether that effect is active.
    /// </summary>
    public bool IsPlayerCriticalIridescentLightAndCorruptComesFromConfuse() => Own.CriticalEffect.CriticalIridescentLight;

    /// <summary>The amount of a purifying, multiplied if it turns out to be critical.</summary>
    /// <param name="sentPur">The tempest pollen sends it, and no die.</param>
    /// <param name="source">The sentinel that purifies; none for the player.</param>
    public int IsPlayerCriticalCheckCritical(
        int purifyAmount,
        bool fierceSquall = false,
        bool sentPur = false,
        SceneObject? source = null
    ) =>
        IsEffectActiveGetAmount(Own.CriticalEffect) is > 0 and var chance
            ? Own.CriticalEffect.GetPurifyAmount(chance, purifyAmount, this, fierceSquall, sentPur, source)
            : purifyAmount;

    /// <summary>
    /// Null tells the caller that the player has no critical effect at present.
    /// </summary>
    public CriticalEffect? IsPlayerCriticalGetCriticalEffect() => IsEffectActive(Own.CriticalEffect) ? Own.CriticalEffect : null;

    public bool IsPlayerDoubtDispellerDecreaseEffect() => DecreaseByOne(Own.DoubtDispellerEffect);

    /// <summary>
    /// Asking also shows the effect, so this is not a silent test.
    /// </summary>
    public bool IsPlayerHurricane() => ShowEffectAtOnce(Own.HurricaneActiveEffect);

    public bool IsPlayerFierceSquall() => IsEffectActive(Own.FierceSquallEffect);

    public bool IsPlayerEolicDivinationAndDecreaseIt() => DecreaseByOne(Own.EolicDivinationEffect);

    public bool IsPlayerSkyPiercerActivateIt() => IsEffectActiveWithActivation(Own.SkyPiercerEffect);

    public void IsPlayerChargingAntennasActivateIt(SceneObject target)
    {
        if (IsEffectActiveGetAmount(Own.ChargingAntennasEffect) is > 0 and var amount)
            Own.ChargingAntennasEffect.ApplyDodge(amount, target);
    }

    /// <summary>
    /// Takes the whole effect away, not a single point, so a second call finds nothing.
    /// </summary>
    public bool IsPlayerChantingActiveRemove() => IsEffectActiveRemoveEffect(Own.ChantingEffect);

    /// <summary>
    /// Gives 0 while soul heat is below what the breath needs, even if the player has the effect.
    /// </summary>
    public int IsPlayerFireBreathGetAmount() =>
        Own.FireBreathEffect.IsSoulHeatOnMinimunToActivate() ? IsEffectActiveGetAmount(Own.FireBreathEffect) : 0;

    public bool IsPlayerBloodySolstice() => IsEffectActive(Own.BloodySolsticeActiveEffect);

    public bool IsHourglassMirageTurnActive() => IsEffectActiveWithActivation(Own.HourglassMirageEffect, activateFeedback: true);

    public bool IsFlammableChakramActive() => IsEffectActive(Own.FlammableChakramEffect);

    public void IsFlammableChakramActiveApplyRelief(SceneObject target)
    {
        if (IsEffectActiveGetAmount(Own.FlammableChakramEffect) is > 0 and var amount)
            Own.FlammableChakramEffect.ApplyRelief(target, amount);
    }

    public bool IsSoulStigmaEffectActiveWithActivation() => IsEffectActiveWithActivation(Own.SoulStigmaEffect);

    public bool IsDistortionHieroglyphActive() => IsEffectActive(Own.DistortionHieroglyph);

    public bool IsDistortionHieroglyphActiveAndDecreaseEffect() => DecreaseByOne(Own.DistortionHieroglyph);

    public bool IsInnerWarmthActive() => ShowEffect(Own.InnerWarmthEffect);

    /// <summary>
    /// The turn is checked first, so no point is spent during the first turn.
    /// </summary>
    public bool IsInnerWarmthActiveDecreaseIt() => IsAfterFirstTurn && DecreaseByOne(Own.InnerWarmthEffect);

    public int IsPlayerAstriumGetAmount() => IsEffectActiveGetAmount(Own.AstriumEffect);

    public void IsPlayerAstriumDecreaseEffect(int astriumCost) => IsEffectActiveAndDecreaseEffect(Own.AstriumEffect, astriumCost);

    public void IsPlayerAstriumRemoveEffect() => RemoveEffect(Own.AstriumEffect);

    /// <summary>The effect that doubles what the player gains does not double itself.</summary>
    protected override bool CanGainDouble(Effect effect) =>
        effect != Own.BloodySolsticeNextTurnEffect && effect != Own.BloodySolsticeActiveEffect;

    /// <summary>
    /// Entries without an effect are skipped. Both the beginning of a battle and the clean-up after
    /// one end here, so the two start from the same set.
    /// </summary>
    private void AddStartingEffects()
    {
        foreach (var starting in PlayerData.Instance.CurrentCharacter.StartingEffects)
            if (starting.Effect is { } effect)
                AddEffect(effect, starting.EffectAmount, gain: EffectGain.Unnoticed);
    }

    /// <summary>
    /// True when the effect was active and has lost a point, which is what lets callers use it as
    /// question and payment together.
    /// </summary>
    private bool DecreaseByOne(Effect effect) => IsEffectActiveAndDecreaseEffect(effect, 1);

    /// <summary>Anomalies count everything that the player does.</summary>
    private void ActivateAnomalies()
    {
        // Reached from dice and virtues alike, once for each use. All three are tried, since none
        // depends on the answer of another.
        IsEffectActiveWithActivation(Own.AnomalyLevelNineEffect);
        IsEffectActiveWithActivation(Own.AnomalyLevelTenEffect);
        IsEffectActiveWithActivation(Own.AnomalyLevelElevenEffect);
    }
}
