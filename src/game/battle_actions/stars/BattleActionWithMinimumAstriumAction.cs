/*
 * Wraps another action so that it can be cast only with enough astrium, and if set, with an orb in
 * the star. The conditions are checked before the cast and not again during it. Each kind of cast
 * shows its visual, runs the inner action when that lands, then settles the astrium: first the
 * gain, then the cost. Casts on a target, with a value alone, or with neither differ only in how
 * they call the inner action and in where the visual appears.
 */
namespace Ondrel.BattleActions;

/// <summary>Another action behind a gate of astrium, which it may also give and cost.</summary>
public class BattleActionWithMinimumAstriumAction : BattleAction
{
    public BattleAction BattleAction { get; init; } = null!;

    public int MinimumAstriumAmount { get; init; }

    /// <summary>The face's value is the astrium that it needs.</summary>
    public bool VariableMinimumAstriumAmount { get; init; }

    /// <summary>Paid after the cast. <see cref="AstriumEffect.Full"/> stands for all of it.</summary>
    public int AstriumCost { get; init; }

    public bool DisableAstriumCostDescription { get; init; }

    /// <summary>The other action is cast without a value.</summary>
    public bool NoActionValueAction { get; init; }

    /// <summary>Above zero, the other action gets this in place of the face's value.</summary>
    public int FixedActionValue { get; init; }

    /// <summary>Names an orb that has to be in the star as well.</summary>
    public StarRequirementAction? StarRequirementAction { get; init; }

    /// <summary>Gives <see cref="GainAstriumAmount"/> after the cast, and before the cost is paid.</summary>
    public DefaultEffectAction? GainAstriumEffectAction { get; init; }

    public int GainAstriumAmount { get; init; }

    public float VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new BattleActionWithMinimumAstriumActionCustomDescription();

    private static PlayerEffects PlayerEffects => BattleHandler.Instance.PlayerEffects!;

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public static int GetAstriumAmount() => PlayerEffects.IsPlayerAstriumGetAmount();

    /// <summary>
    /// The requirement is separate from the cost: a face can need 5 astrium and take only 2, or
    /// take none.
    /// </summary>
    public bool CheckAstriumAmount(int actionValue) =>
        GetAstriumAmount() >= (VariableMinimumAstriumAmount ? actionValue : MinimumAstriumAmount);

    /// <summary>
    /// Comparing with false lets a missing star requirement pass, since the null-conditional call
    /// then gives null. The inner action's own condition has to hold too, and it is asked with the
    /// face's value even if a fixed value is cast later.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        StarRequirementAction?.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum) != false
        && CheckAstriumAmount(actionValue)
        && BattleAction.CheckConditionToBeCasted(actionValue, playerHand, diceOwnerEnum);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        ShowThenCast(target, () => DefaultCastTargetAmount(target, amount, source, ignoreCheckCancelAutoOnDiceCastedOnRuneCasted: false));

    public override void CastAmount(int amount, SceneObject? source) => ShowThenCast(source, () => DefaultCastAmount(amount, source));

    public override void Cast(SceneObject? source)
    {
        if (IsDelayedByVFX(VfxDelay))
        {
            ShowThenCast(source, () => DefaultCast(source));
            return;
        }
        // Without a visual to wait for, interaction is blocked at once and the cast follows a
        // frame later, unlike the other two casts, which then run immediately.
        States.SetNoInteractionState();
        RoutineHost.Instance.InvokeAfterFrame(() => DefaultCast(source));
    }

    public void CheckGainAstrium() =>
        GainAstriumEffectAction?.CastTargetAmount(PlayerEffects.Object, GainAstriumAmount, PlayerEffects.Object);

    /// <summary>
    /// The marker for the full cost is compared first, so that it removes the whole effect and is
    /// not subtracted as a number. A cost of zero takes nothing.
    /// </summary>
    public void CheckAstriumCost()
    {
        if (AstriumCost == AstriumEffect.Full)
            PlayerEffects.IsPlayerAstriumRemoveEffect();
        else if (AstriumCost > 0)
            PlayerEffects.IsPlayerAstriumDecreaseEffect(AstriumCost);
    }

    /// <summary>
    /// Derived classes can pass true for the last parameter to leave out the closing auto-cancel
    /// check, for instance to make that call themselves.
    /// </summary>
    protected void DefaultCastTargetAmount(
        SceneObject target,
        int actionValue,
        SceneObject? source,
        bool ignoreCheckCancelAutoOnDiceCastedOnRuneCasted
    )
    {
        if (NoActionValueAction)
            BattleAction.CastTarget(target, source);
        else
            BattleAction.CastTargetAmount(target, ValueOf(actionValue), source);
        // Settled after the inner cast has been called, so the cost is not yet taken when that
        // action starts.
        SettleAstrium();
        if (!ignoreCheckCancelAutoOnDiceCastedOnRuneCasted)
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }

    private void DefaultCastAmount(int actionValue, SceneObject? source)
    {
        if (NoActionValueAction)
            BattleAction.Cast(source);
        else
            BattleAction.CastAmount(ValueOf(actionValue), source);
        SettleAstrium();
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }

    private void DefaultCast(SceneObject? source)
    {
        BattleAction.Cast(source);
        SettleAstrium();
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }

    /// <summary>
    /// With a fixed value of 4, a face showing 2 casts 4; with zero, it casts 2.
    /// </summary>
    private int ValueOf(int actionValue) => FixedActionValue > 0 ? FixedActionValue : actionValue;

    private void SettleAstrium()
    {
        // The gain comes first and can help to pay: 3 held, 2 gained and a cost of 4 leave 1.
        CheckGainAstrium();
        CheckAstriumCost();
    }

    /// <summary>
    /// The visual falls back to the player when there is no unit to show it on, as when a cast
    /// without a target has no source.
    /// </summary>
    private void ShowThenCast(SceneObject? shownOn, Action cast)
    {
        if (IsDelayedByVFX(VfxDelay))
            ShowThenLand(VfxDelay, () => ShowOn(shownOn ?? PlayerEffects.Object), cast);
        else
            cast();
    }
}
