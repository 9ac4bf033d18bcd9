using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Hits everybody in the battle as its owner's turn begins, him too.</summary>
public sealed class PulseEffect : Effect
{
    /// <summary>It corrupts instead of purifying.</summary>
    public bool CorruptionPulse { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueNefariousPulseDischargeRuinAction(PulseRoutine(effectAmount, owner));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    private IEnumerator PulseRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.2);
        owner.Effects.IsEffectActive(this, activateFeedback: true);
        yield return Wait.Seconds(.5);
        ShowActivation(owner, 5);
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
            CorruptOrPurify(unit, amount, CorruptionPulse);
        yield return Wait.Seconds(.6);
    }
}
