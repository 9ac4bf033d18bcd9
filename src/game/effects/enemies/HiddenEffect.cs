using System.Collections;

namespace Ondrel;

/// <summary>Nobody sees what its owner is about to do.</summary>
public sealed class HiddenEffect : Effect
{
    /// <summary>Seconds until the owner is seen again; none if it shows itself at once.</summary>
    public float LeaveHiddenAnimationGetHiddenAnimationTime(SceneObject owner) => 0;

    /// <summary>An ambush hides them until the battle ends.</summary>
    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) =>
        amount is Shown { Number: >= EffectsValues.INFINITY } ? LocalizationManager.Instance.GetLocalizedString("HiddenInf_D") : Describe();

    protected override string AppendedDescription() => "\n" + LocalizationManager.Instance.GetLocalizedString("HiddenRemovedByReroll");

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.Get<CorruptedAnimalActivation>()!.HideDiceFace(hideDiceFace: true);
        ShowActivation(owner, 3);
        return effectAmount;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        owner.Get<CorruptedAnimalActivation>()!.HideDiceFace(hideDiceFace: false);
        base.RemoveEffect(effectAmount, owner);
    }
}
