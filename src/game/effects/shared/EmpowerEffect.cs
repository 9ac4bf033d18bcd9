namespace Ondrel;

/// <summary>Raises the values of its owner's dice, for one kind of action.</summary>
public sealed class EmpowerEffect : Effect
{
    public BattleActionInteractionEnum BattleActionInteractionEnum { get; init; }

    /// <summary>An outbreak gives doom, and its visual stays for as long as the doom does.</summary>
    public bool Doom { get; init; }

    /// <summary>It applies a frame later, for dice that are still to come.</summary>
    public bool WaitFewFramesToApply { get; init; }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectDecreased(int effectAmount, SceneObject owner) => ActivateEffect(effectAmount, owner);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (WaitFewFramesToApply)
            RoutineHost.Instance.InvokeAfterFrame(() => Apply(GetCarriedAmount(owner), owner));
        else
            Apply(GetCarriedAmount(owner), owner);
        return UNCHANGED;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner) => Remove(effectAmount, owner, left: GetCarriedAmount(owner));

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => Remove(effectAmount, owner, left: 0);

    private void Remove(int effectAmount, SceneObject owner, int left)
    {
        Apply(left, owner);
        base.RemoveEffect(effectAmount, owner);
        if (Doom)
            CorruptedAnimalEffectsList.Instance.OutbreakEffect.StoreLastingVFX(owner);
    }

    /// <summary>
    /// The player may have the effect twice, directly and through a sentinel's link, but dice know one modifier of a kind.
    /// </summary>
    private int GetCarriedAmount(SceneObject owner) =>
        owner
            .Effects.ActiveEffectsList.Where(it =>
                it.Effect == this || (it.Effect as VadorezoVadorezoLinkEffect)?.VadorezoLinkEffect == this
            )
            .Sum(static it => it.EffectAmount);

    private void Apply(int amount, SceneObject owner) => owner.Effects.ToggleActionValueModifier(new(amount, BattleActionInteractionEnum));
}
