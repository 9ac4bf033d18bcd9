using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Raises the values of its owner's dice, for one kind of action.</summary>
public sealed class EmpowerEffect : Effect
{
    public BattleActionInteractionEnum BattleActionInteractionEnum { get; init; }

    /// <summary>An outbreak gives doom, and its visual stays for as long as the doom does.</summary>
    public bool Doom { get; init; }

    /// <summary>For dice that are only about to be there.</summary>
    public bool WaitFewFramesToApply { get; init; }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectDecreased(int effectAmount, SceneObject owner) => ActivateEffect(effectAmount, owner);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (WaitFewFramesToApply)
            InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => Apply(effectAmount, owner));
        else
            Apply(effectAmount, owner);
        return effectAmount;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        Apply(0, owner);
        base.RemoveEffect(effectAmount, owner);
        if (Doom)
            CorruptedAnimalEffectsList.Instance.OutbreakEffect.StoreLastingVFX(owner, 2);
    }

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveEffect(effectAmount, owner);

    private void Apply(int amount, SceneObject owner) => owner.Effects.ToggleActionValueModifier(new(amount, BattleActionInteractionEnum));
}
