using System.Collections;

namespace Ondrel;

/// <summary>Draws whatever strikes at random. Only one unit carries it.</summary>
public sealed class ElectrostaticFieldEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        CurrentActiveUnits.Instance.IsUnitWithElectrostaticField(except: owner)?.Get<UnitEffects>()!.RemoveEffect(this, true);
}

/// <summary>The player purifies its owner better. It settles on one enemy, and moves on with the player's aim.</summary>
public sealed class HornetDustEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => CheckIfAnotherEnemyIsHornetDustAndRemoveIt(owner);

    public void CheckIfAnotherEnemyIsHornetDustAndRemoveIt(SceneObject unitPurified)
    {
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            if (enemy != unitPurified) enemy.Get<UnitEffects>()!.RemoveEffect(this, true);
    }

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveEffect(effectAmount, owner);
}

/// <summary>Bursts under a strong blow, or a strong purifying, and gives its owner more of the same.</summary>
public sealed class VortexBubbleEffect : Effect
{
    [Range(1)]
    public int PurifyCorruptAmountToTrigger { get; init; } = 1;

    /// <summary>It answers corruption.</summary>
    public bool CorruptedBubble { get; init; }

    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) => Describe(amount, PurifyCorruptAmountToTrigger);

    public bool CheckVortexBubbleEffect(int purifyCorruptAmount) => purifyCorruptAmount >= PurifyCorruptAmountToTrigger;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueOnBeforeAllActionsAction(VortexBubbleRoutine(effectAmount, owner));
        return effectAmount;
    }

    private IEnumerator VortexBubbleRoutine(int amount, SceneObject owner)
    {
        owner.Get<UnitEffects>()!.IsEffectActiveAndDecreaseEffect(this, 1, false);
        yield return Wait.Frames(2);
        if (owner.Get<CorruptionStats>()!.CurrentCorruption > 0 || CorruptedBubble && !CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(owner))
        {
            ShowActivation(owner, 3);
            CorruptOrPurify(owner, amount, CorruptedBubble);
        }
        yield return Wait.Seconds(.2);
    }
}
