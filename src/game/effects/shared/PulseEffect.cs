using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Hits everybody in the battle as its owner's turn begins, the owner too.</summary>
public sealed class PulseEffect : Effect
{
    /// <summary>The pulse corrupts instead of purifying.</summary>
    public bool CorruptionPulse { get; init; }

    /// <summary>Does what the pulse does, and lends it its sentence.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>The owner takes more corruption, as under torment.</summary>
    public bool IncreaseCorruptionReceived { get; init; }

    /// <summary>By how much; left out, by the amount of the pulse.</summary>
    public int? IncreaseCorruptionReceivedFixedAmount { get; init; }

    protected override bool HasOwnText => false;

    public int GetCorruptionIncreaseAmount(int effectAmount) =>
        IncreaseCorruptionReceived ? IncreaseCorruptionReceivedFixedAmount ?? effectAmount : 0;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueNefariousPulseDischargeRuinAction(PulseRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var text = Texts.GetLocalizedOpening("AtTheStartOfBearersTurn") + Clause(BattleAction, amount);
        return IncreaseCorruptionReceived
            ? text + "\n" + EffectsList.Instance.TormentEffect.GetEffectDescription(GetCorruptionIncreaseAmount(amount), owner)
            : text;
    }

    private IEnumerator PulseRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.2);
        PopUp(owner);
        yield return Wait.Seconds(.5);
        ShowActivation(owner);
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
            CorruptOrPurify(unit, amount, CorruptionPulse);
        yield return Wait.Seconds(.6);
    }
}
