using System.Collections;

namespace Ondrel;

/// <summary>A purifying of a certain strength, or such a blow, bursts it, and its owner is purified or corrupted once more.</summary>
public sealed class VortexBubbleEffect : Effect
{
    [Range(1)]
    public int PurifyCorruptAmountToTrigger { get; init; } = 1;

    /// <summary>The bubble answers corruption.</summary>
    public bool CorruptedBubble { get; init; }

    /// <summary>Says in general what a bubble does when it bursts.</summary>
    public Tag VortexBubbleCustomTag { get; init; } = null!;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            PurifyCorruptAmountToTrigger,
            Texts.GetLocalizedPurifyOrCorruptionWord(purify: !CorruptedBubble),
            InText(amount),
            Texts.GetLocalizedThenDecreaseEffect(this, 1),
            SmartText.Format(Texts.GetLocalizedString(VortexBubbleCustomTag.TagIDDescription), 1)
        );

    public bool CheckVortexBubbleEffect(int purifyCorruptAmount) => purifyCorruptAmount >= PurifyCorruptAmountToTrigger;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueOnBeforeAllActionsAction(VortexBubbleRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    private IEnumerator VortexBubbleRoutine(int amount, SceneObject owner)
    {
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1, activateFeedback: false);
        yield return Wait.Frames(2);
        var stats = owner.Corruption;
        if (stats.CurrentCorruption > 0 || CorruptedBubble && stats is not CorruptedAnimalCorruptionStats)
        {
            ShowActivation(owner);
            CorruptOrPurify(owner, amount, CorruptedBubble);
        }
        yield return Wait.Seconds(.2);
    }
}
