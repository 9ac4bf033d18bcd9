/*
 * Makes an effect act at once on the units that carry it, without adding any. Casts on one unit or
 * with a value all end in AreaCastTarget, which closes interaction, activates the effect on each
 * target and gives control back. The derived action first afflicts the player and then takes the
 * same path.
 */
namespace Ondrel.BattleActions;

/// <summary>Makes an effect that units carry act now.</summary>
public class TriggerEffectAction : BattleAction
{
    public Effect Effect { get; init; } = null!;

    /// <summary>What the effect loses once it has acted. Like the two below, the effect reads this itself.</summary>
    [Range(0)]
    public int DecreaseEffectAmount { get; init; }

    /// <summary>The effect acts with half of its amount.</summary>
    public bool UseHalfOfTheEffect { get; init; }

    public bool RoundedUp { get; init; }

    public bool DecreaseEffect => DecreaseEffectAmount > 0;

    protected override CustomBattleActionDescription DefaultDescription => new TriggerEffectCustomDescription();

    /// <summary>
    /// It is enough that one active unit carries the effect. CheckCondition then asks the same of a
    /// single target.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        CurrentActiveUnits.Instance.IsAnyTargetWithEffect(Effect);

    public override bool CheckCondition(SceneObject target, int actionValue) => target.Effects.IsEffectActive(Effect);

    public override void CastTarget(SceneObject target, SceneObject? source) => AreaCastTarget([target], source);

    /// <summary>
    /// The value of the cast is dropped, because the effect acts with the amount that the unit
    /// carries.
    /// </summary>
    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        AreaCastTarget(targets, source);

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        // Called for the activation; the result is not used.
        foreach (var target in targets)
            target.Effects.IsEffectActiveWithOptionalActivation(Effect);
        // Control comes back only after the frames that the corruption update needs, since the
        // effect may have changed corruption.
        States.TryEnterChooseActionState(WaitForFramesType.WaitToUpdateCorruptionFrames);
    }
}

/// <summary>The caster suffers first.</summary>
public sealed class SelflessIgniteAction : TriggerEffectAction
{
    public AfflictionDefaultEffectAction AfflictionDefaultEffectAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new SelflessIgniteCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The affliction falls on the player, whoever the source is. With a value of zero or less,
        // or without a player, this step is skipped and the effect is still triggered.
        if (amount > 0 && BattleHandler.Instance.PlayerSceneObject is { } player)
            AfflictionDefaultEffectAction.CastTargetAmount(player, amount, source);
        // Triggered after the affliction, so a player who is also the target already carries it.
        // The value is not needed any more.
        CastTarget(target, source);
    }
}
