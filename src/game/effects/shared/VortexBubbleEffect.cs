using System.Collections;

namespace Ondrel;

/// <summary>Bursts under a strong blow, or a strong purifying, and gives its owner more of the same.</summary>
public sealed class VortexBubbleEffect : Effect
{
    [Range(1)]
    public int PurifyCorruptAmountToTrigger { get; init; } = 1;

    /// <summary>It answers corruption.</summary>
    public bool CorruptedBubble { get; init; }

    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) =>
        Describe(amount, PurifyCorruptAmountToTrigger);

    public bool CheckVortexBubbleEffect(int purifyCorruptAmount) => purifyCorruptAmount >= PurifyCorruptAmountToTrigger;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueOnBeforeAllActionsAction(VortexBubbleRoutine(effectAmount, owner));
        return effectAmount;
    }

    private IEnumerator VortexBubbleRoutine(int amount, SceneObject owner)
    {
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1, activateFeedback: false);
        yield return Wait.Frames(2);
        if (
            owner.Corruption.CurrentCorruption > 0
            || CorruptedBubble && !CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(owner)
        )
        {
            ShowActivation(owner, 3);
            CorruptOrPurify(owner, amount, CorruptedBubble);
        }
        yield return Wait.Seconds(.2);
    }
}
