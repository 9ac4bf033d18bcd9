namespace Ondrel;

/// <summary>
/// The effects standing on a unit, and the only way to ask about them, to give, raise, lower and take them. Nothing here
/// runs by itself: the battle calls the hooks at fixed points, and each asks for its effects in a fixed order. Asking for
/// one that the unit lacks is never an error.
/// <para>
/// A question whose name goes on does that too, if the unit has the effect: <see cref="IsEffectActiveWithActivation"/> sets it
/// off, and answers whether there was one. With activateFeedback, the effect's name rises over the unit. Methods that lower or
/// remove an effect do that by themselves, unless they are told not to.
/// </para>
/// </summary>
public class UnitEffects : Component
{
    private readonly List<EffectInstance> activeEffectsList = [];

    /// <summary>Where the icons are laid out.</summary>
    public GridLayout? IconGrid { get; set; }

    /// <summary>Holds the grid in a battle; a card has none.</summary>
    public EffectTray? Tray { get; set; }

    public UnitFeedbackHandler UnitFeedbackHandler { get; set; } = null!;

    public UnitEffectsJoystickInput UnitEffectsJoystickInput =>
        field ??= Object.Add<UnitEffectsJoystickInput>(input => input.UnitEffects = this);

    /// <summary>In the order of their arrival, each effect at most once.</summary>
    public IReadOnlyList<EffectInstance> ActiveEffectsList => activeEffectsList;

    protected static EffectsList EffectsList => EffectsList.Instance;

    /// <summary>The unit is only shown, where there is less room than in a battle.</summary>
    protected virtual bool IsOnCard => false;

    /// <summary>Defences with which a unit begins the battle last through the first turn.</summary>
    public static bool IsAfterFirstTurn => PlayerRunData.Instance.CurrentBattle is { BattleTurnCounter: > 1 };

    /// <summary>A turn begins, and the last one's shields are still up.</summary>
    /// <returns>
    /// Whether the player has seen something happen, so that the battle waits a moment. All hooks here that return a bool mean that.
    /// </returns>
    public virtual bool OnBeforeBeforeDrawDicePhaseEffect() => false;

    /// <summary>The last turn's shields go, before any blessing opens the new one.</summary>
    public virtual bool OnBeforeDrawDicePhaseEffects()
    {
        var reacted = IsEffectActiveRemoveEffect(EffectsList.IncorruptibleEffect);
        if (IsAfterFirstTurn)
        {
            reacted |= IsEffectActiveAndDecreaseEffect(EffectsList.BarrierEffect, 1);
            reacted |= RemoveLightShield();
        }
        reacted |= IsEffectActiveWithActivation(EffectsList.SafeguardEffect, activateFeedback: true);
        reacted |= IsEffectActiveWithActivation(EffectsList.DisorderedNextTurnEffect, activateFeedback: true);
        return reacted;
    }

    /// <summary>A unit with fortify loses a point of that instead, and keeps the shield.</summary>
    /// <returns>Whether the shield has become less.</returns>
    public virtual bool RemoveLightShield() =>
        !IsEffectActiveAndDecreaseEffect(EffectsList.FortifyEffect, 1) && IsEffectActiveRemoveEffect(EffectsList.LightShieldEffect);

    /// <summary>
    /// For the player's side the last thing before the draw, after which the battle always waits a moment. For an enemy the first thing
    /// in its own turn.
    /// </summary>
    public virtual bool OnStartTurnEffects() => true;

    /// <summary>Right after <see cref="OnStartTurnEffects"/>, and only for an enemy.</summary>
    public virtual void OnStartTurnDecreaseEffects() { }

    /// <summary>For the player's side once the hand has been discarded, for an enemy once its dice have acted.</summary>
    public virtual bool OnEndTurnEffects()
    {
        var reacted = IsEffectActiveWithActivation(EffectsList.AfflictionEffect);
        reacted |= ActivateRelief();
        reacted |= IsEffectActiveWithActivation(EffectsList.AgonyEffect);
        reacted |= IsEffectActiveWithActivation(EffectsList.HammerheadWillEffect, activateFeedback: true);
        return reacted;
    }

    /// <summary>After <see cref="OnEndTurnEffects"/>, which all of the player's side have first.</summary>
    public virtual bool OnEndTurnDecreaseEffects() => false;

    /// <summary>The enemies' turn begins, for every unit.</summary>
    public virtual void OnStartCorruptPlayerState() => IsEffectActiveAndDecreaseEffect(EffectsList.ElectrostaticFieldEffect, 1);

    /// <summary>All enemies have acted.</summary>
    public virtual void OnEndCorruptPlayerState() { }

    /// <summary>The round is over, and the next has not begun.</summary>
    public virtual void OnEndOfAllTurns() => IsEffectActiveAndDecreaseEffect(EffectsList.SmokeBombEffect, 1);

    /// <summary>Also after a purifying that did not land.</summary>
    public virtual void OnPurifyEffects(float currentCorruption, SceneObject? source, int purifyAmount) { }

    /// <summary>Also after a blow that was dodged or blocked.</summary>
    public virtual void OnCorruptEffects(SceneObject? source, int corruptAmount)
    {
        IsEffectActiveWithActivation(EffectsList.VendettaEffect, activateFeedback: true);
        if (source is not null)
            IsEffectActiveWithActivationWithSource(EffectsList.VorpalPlateEffect, source);
        if (IsEffectActive(EffectsList.CorruptedBubbleEffect) && EffectsList.CorruptedBubbleEffect.CheckVortexBubbleEffect(corruptAmount))
            IsEffectActiveWithActivation(EffectsList.CorruptedBubbleEffect);
    }

    public virtual void OnSpecificDiceCasted(Dice dice) { }

    public void OnSpecificDiceCastedBeforeActionCasted(Dice dice) => ActivateDiceSpecificEffects(EffectsList.ScarletSigilEffect, dice);

    public virtual void ToggleActionValueModifier(ActionValueModifier modifier) { }

    public virtual void UpdateActionValueModifier() { }

    /// <summary>Gives the unit an effect, or more of it.</summary>
    /// <param name="ignoreNegatableByEffectEnum">Nothing that the unit carries keeps the effect off.</param>
    public void AddEffect(
        Effect effect,
        int effectAmount,
        SceneObject? source = null,
        EffectGain gain = EffectGain.Usual,
        bool ignoreNegatableByEffectEnum = false
    )
    {
        var offered = GetOfferedAmount(effect, effectAmount);
        var gained = GetGainedAmount(effect, offered, source);
        if (ignoreNegatableByEffectEnum || !TryKeepOff(effect))
            Gain(effect, gained, source, gain);
        OnEffectOffered(effect, offered, source);
    }

    public void IncreaseEffect(EffectInstance instance, int amount, SceneObject? source, EffectGain gain)
    {
        if (gain.IsNamed && amount != EffectsValues.NO_VALUE)
            UnitFeedbackHandler.EnqueueIncreaseDecreaseEffectFeedbackAndPlay(instance.Effect, amount, gain.IsSeenAndHeard);
        instance.IncreaseEffect(amount, source, gain);
    }

    public void DecreaseEffect(Effect effect, int amount, bool activateFeedback = true)
    {
        if (amount == 0)
            Debug.Log($"UNIT EFFECT {Object.Name}: Trying to decrease effect: {effect.Name} by 0");
        else if (IsEffectActiveGetEffectInstance(effect) is { } instance)
            DecreaseEffect(instance, amount, activateFeedback);
        else
            Debug.LogMistake($"UNIT EFFECT {Object.Name}: Effect instance null, trying to decrease effect {effect.Name} by {amount}");
    }

    public void DecreaseEffect(EffectInstance instance, int amount, bool activateFeedback = true, bool removeOnZero = true)
    {
        if (instance.EffectAmount >= EffectsValues.INFINITY)
            return;
        // If nothing is left of the effect, its removal is shown instead.
        if (activateFeedback && (instance.EffectAmount > amount || !removeOnZero))
            UnitFeedbackHandler.EnqueueIncreaseDecreaseEffectFeedbackAndPlay(instance.Effect, -amount, gainingEffectVFXAndSFX: false);
        instance.DecreaseEffect(amount);
        if (instance.EffectAmount == 0 && removeOnZero)
            RemoveEffect(instance, activateFeedback);
    }

    public void RemoveEffect(Effect effect, bool activateFeedback = true)
    {
        if (IsEffectActiveGetEffectInstance(effect) is { } instance)
            RemoveEffect(instance, activateFeedback);
    }

    public void RemoveEffect(EffectInstance instance, bool activateFeedback = true)
    {
        if (!activeEffectsList.Contains(instance))
            return;
        var effect = instance.Effect;
        RemoveEffectWithCallbacks(instance);
        if (activateFeedback)
            UnitFeedbackHandler.EnqueueRemoveEffectFeedbackAndPlay(effect);
    }

    /// <summary>Each effect is told, and those that begin anew stay unless the unit is defeated.</summary>
    public void RemoveAllEffectsWithCallbacks() => ForEachFromLast(RemoveEffectWithCallbacks);

    /// <summary>No effect is told.</summary>
    public void RemoveAllEffectWithoutCallbacks() => ForEachFromLast(RemoveEffectWithoutCallbacks);

    /// <summary>Lets each effect put away what it has set up; the effects stay.</summary>
    public void ActivateOnRemoveEffectEndOfBattleCallback() =>
        ForEachFromLast(instance => instance.Effect.OnRemoveEffectEndOfBattle(instance.EffectAmount, Object));

    public void RemoveAllEffectsVFX() => ForEachFromLast(instance => instance.Effect.RemoveConstantVFX(Object));

    public EffectInstance? IsEffectActiveGetEffectInstance(Effect effect)
    {
        foreach (var instance in activeEffectsList)
            if (instance.Effect == effect)
                return instance;
        return null;
    }

    public bool IsEffectActive(Effect effect) => IsEffectActiveGetEffectInstance(effect) is not null;

    /// <summary>Zero without the effect.</summary>
    public int IsEffectActiveGetAmount(Effect effect) => IsEffectActiveGetEffectInstance(effect)?.EffectAmount ?? 0;

    /// <summary>The effect's name rises over the unit, after those that wait already. False without the effect.</summary>
    public bool ShowEffect(Effect effect)
    {
        if (!IsEffectActive(effect))
            return false;
        UnitFeedbackHandler.EnqueueEffectFeedbackAndPlay(effect);
        return true;
    }

    /// <summary>As <see cref="ShowEffect"/>, and answers with the amount.</summary>
    public int ShowEffectGetAmount(Effect effect) => ShowEffect(effect) ? IsEffectActiveGetAmount(effect) : 0;

    /// <summary>As <see cref="ShowEffect"/>, but the name waits for no other.</summary>
    public bool ShowEffectAtOnce(Effect effect)
    {
        if (!IsEffectActive(effect))
            return false;
        UnitFeedbackHandler.PlayFeedbackNotEnqueuing(effect);
        return true;
    }

    public bool IsEffectActiveWithActivation(Effect effect, bool activateFeedback = false)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        if (activateFeedback)
            ShowEffect(effect);
        instance.ActivateEffect();
        return true;
    }

    /// <summary>Sets off the second thing that the effect can do, see <see cref="Effect.OptionalActivateEffect"/>.</summary>
    public bool IsEffectActiveWithOptionalActivation(Effect effect, bool activateFeedback = false)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        if (activateFeedback)
            ShowEffect(effect);
        instance.OptionalActivateEffect();
        return true;
    }

    public bool IsEffectActiveWithActivationWithSource(Effect effect, SceneObject? source)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        instance.ActivateEffectWithSource(source);
        return true;
    }

    public bool IsEffectActiveWithActivationWithPurifyAmount(Effect effect, int purifyAmount, SceneObject? source)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        instance.ActivateEffectWithPurifyAmount(purifyAmount, source);
        return true;
    }

    public bool IsEffectActiveAndDecreaseEffect(Effect effect, int amount, bool activateFeedback = true, bool removeOnZero = true)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        DecreaseEffect(instance, amount, activateFeedback, removeOnZero);
        return true;
    }

    /// <summary>Of an odd amount, the larger half is lost.</summary>
    public bool IsEffectActiveAndDecreaseEffectByHalf(Effect effect) =>
        IsEffectActiveAndDecreaseEffect(effect, (IsEffectActiveGetAmount(effect) + 1) / 2);

    /// <summary>Answers with the amount before the loss.</summary>
    public int IsEffectActiveGetAmountAndDecreaseEffect(Effect effect, int amount, bool activateFeedback)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return 0;
        var before = instance.EffectAmount;
        DecreaseEffect(instance, amount, activateFeedback);
        return before;
    }

    public int IsEffectActiveGetAmountAndRemoveEffect(Effect effect)
    {
        var before = IsEffectActiveGetAmount(effect);
        RemoveEffect(effect);
        return before;
    }

    public bool IsEffectActiveRemoveEffect(Effect effect, bool activateFeedback = true)
    {
        if (IsEffectActiveGetEffectInstance(effect) is not { } instance)
            return false;
        RemoveEffect(instance, activateFeedback);
        return true;
    }

    public void ActivateDiceSpecificEffects(Effect effect, Dice dice) =>
        IsEffectActiveGetEffectInstance(effect)?.ActivateEffectWithSpecificDice(dice);

    public bool IsHornetDust() => IsEffectActive(EffectsList.HornetDustEffect);

    public int IsHornetDustGetAmount() => ShowEffectGetAmount(EffectsList.HornetDustEffect);

    public bool IsMinimizeActive() => IsEffectActive(EffectsList.MinimizeEffect);

    public bool IsMinimizeEffectActiveAndDecreaseEffect() =>
        ShowEffect(EffectsList.MinimizeEffect) && IsEffectActiveAndDecreaseEffect(EffectsList.MinimizeEffect, 1);

    public CorruptedEnhanceEffect GetCorruptedEnhanceEffect() => EffectsList.CorruptedEnhanceEffect;

    public bool IsCorruptedEnhanceActiveAndDecreaseEffect() =>
        ShowEffect(EffectsList.CorruptedEnhanceEffect) && IsEffectActiveAndDecreaseEffect(EffectsList.CorruptedEnhanceEffect, 1);

    public bool IsElectrostaticField() => IsEffectActive(EffectsList.ElectrostaticFieldEffect);

    public int IsAfflictionActiveGetAmount() => IsEffectActiveGetAmount(EffectsList.AfflictionEffect);

    public int IsFissionExpertiseGetAmount() => IsEffectActiveGetAmount(EffectsList.FissionExpertiseEffect);

    /// <summary>Only shows the effect's name.</summary>
    public void IsFissionExpertiseActive() => ShowEffect(EffectsList.FissionExpertiseEffect);

    /// <summary>Also shows the effect's name.</summary>
    public bool IsDisoriented() => ShowEffect(EffectsList.DisorientedEffect);

    public void RandomizeValue(Dice dice) => EffectsList.DisorientedEffect.RandomizeValue(dice);

    protected override void Start()
    {
        if (GameStateManager.InstanceOrNull is not { } states || BattleHandler.InstanceOrNull is not { } battle)
            return;
        Object
            .When(states.CorruptPlayerState.OnStartCorruptPlayerState, OnStartCorruptPlayerState)
            .When(states.CorruptPlayerState.OnEndCorruptPlayerState, OnEndCorruptPlayerState)
            .When(states.EndOfAllTurnState.OnEndOfAllTurns, OnEndOfAllTurns)
            .When(battle.OnSpecificDiceCastedBeforeActionCasted, OnSpecificDiceCastedBeforeActionCasted)
            .When(battle.OnSpecificDiceCasted, OnSpecificDiceCasted);
    }

    /// <summary>The player's side suffers them before the draw, an enemy when its own turn begins.</summary>
    protected bool ActivateRuinAndNefariousPulse()
    {
        var reacted = IsEffectActiveWithActivation(EffectsList.RuinEffect);
        return reacted | IsEffectActiveWithActivation(EffectsList.NefariousPulseEffect);
    }

    /// <summary>As the unit's turn ends. Enemies leave it out here, since a blessing can set their relief off earlier.</summary>
    protected virtual bool ActivateRelief() => IsEffectActiveWithActivation(EffectsList.ReliefEffect);

    /// <summary>A blessing can raise what enemies gain of an effect.</summary>
    protected virtual int GetOfferedAmount(Effect effect, int amount) => amount;

    /// <summary>
    /// Called whether the unit has gained the effect or kept it off. The amount is that of <see cref="GetOfferedAmount"/>, before the
    /// player's blessings and effects have changed it.
    /// </summary>
    protected virtual void OnEffectOffered(Effect effect, int amount, SceneObject? source) { }

    /// <summary>Whether bloody solstice may double the effect on this unit.</summary>
    protected virtual bool CanGainDouble(Effect effect) => true;

    protected void RemoveEffectWithoutCallbacks(EffectInstance instance)
    {
        activeEffectsList.Remove(instance);
        PoolHandler.Instance.StoreObject(instance.Object);
        SetIconSizes();
    }

    /// <summary>What the player's blessings and effects make of an amount. Outside a battle there are none.</summary>
    private int GetGainedAmount(Effect effect, int amount, SceneObject? source)
    {
        if (BattleHandler.InstanceOrNull is not { } battle)
            return amount;
        if (effect == EffectsList.LightShieldEffect)
            amount = VizuvodadOmensHandler.Instance.DenticleSuitLightShieldOmenAction.Change(amount);
        if (effect == EffectsList.ReliefEffect)
            amount = RavaviOmensHandler.Instance.TaintedKhepreshReliefOmenAction.Change(amount);
        var isDoubled =
            amount > 0
            && battle.IsSourcePlayer(source)
            && effect.NegatableByEffectEnum == ProtectionHollowSkinEnum.HOLLOWSKIN
            && battle.PlayerEffects!.IsPlayerBloodySolstice()
            && CanGainDouble(effect);
        return isDoubled ? amount * 2 : amount;
    }

    private void Gain(Effect effect, int amount, SceneObject? source, EffectGain gain)
    {
        if (IsEffectActiveGetEffectInstance(effect) is { } present)
        {
            IncreaseEffect(present, amount, source, gain);
            return;
        }
        var instance = PoolHandler.Instance.GetObject(UnitTemplates.EffectInstance, IconGrid?.Object ?? Object).Get<EffectInstance>()!;
        activeEffectsList.Add(instance);
        SetIconSizes();
        if (gain.IsNamed)
            UnitFeedbackHandler.EnqueueEffectFeedbackAndPlay(effect, amount, gain.IsSeenAndHeard);
        instance.Initialize(effect, amount, Object, source, gain);
    }

    /// <summary>What keeps an effect off is used for that, and so is less afterwards.</summary>
    private bool TryKeepOff(Effect effect) =>
        BattleHandler.InstanceOrNull is not null
        && effect.NegatableByEffectEnum switch
        {
            ProtectionHollowSkinEnum.HOLLOWSKIN => IsEffectActiveWithActivation(EffectsList.HollowSkinEffect, activateFeedback: true),
            ProtectionHollowSkinEnum.PROTECTION => IsEffectActiveWithActivation(EffectsList.ProtectionEffect, activateFeedback: true),
            _ => false,
        };

    private void RemoveEffectWithCallbacks(EffectInstance instance)
    {
        // Removed, the instance may at once serve another effect.
        var effect = instance.Effect;
        var amount = instance.EffectAmount;
        var startingAmount = instance.StartingAmount;
        RemoveEffectWithoutCallbacks(instance);
        if (effect.BeginsAnew && !Object.Corruption.IsDefeated())
            AddEffect(effect, startingAmount, gain: EffectGain.Renewed);
        else
            effect.RemoveEffect(amount, Object);
    }

    private void ForEachFromLast(Action<EffectInstance> action)
    {
        // One effect may take others along.
        for (var i = activeEffectsList.Count - 1; i >= 0; i--)
            if (i < activeEffectsList.Count)
                action(activeEffectsList[i]);
    }

    /// <summary>The more icons, the smaller; beyond eleven they no longer shrink.</summary>
    private void SetIconSizes()
    {
        if (IconGrid is not { } grid)
            return;
        var (cell, font, spacing, top) = activeEffectsList.Count switch
        {
            <= 4 when IsOnCard => (60, 42, new Vector2(0, -4), 5),
            <= 4 => (65, 42, new Vector2(0, -4), 15),
            <= 8 => (58, 36, new Vector2(0, -4), 5),
            <= 10 => (48, 30, new Vector2(2, -2), 3),
            _ => (38, 30, new Vector2(3, 4), -2),
        };
        grid.CellSize = new(cell);
        grid.Spacing = spacing;
        grid.Padding = grid.Padding with { Top = top };
        foreach (var instance in activeEffectsList)
            instance.SetEffectAmountTextFontSize(font);
        Tray?.Arrange(activeEffectsList);
    }
}
