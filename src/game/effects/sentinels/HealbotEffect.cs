using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The sentinel purifies the player when the turn ends; what is too much for the player hits an enemy.</summary>
public sealed class HealbotEffect : Effect
{
    private const float SecondsShown = 5;

    /// <summary>Lends the effect its sentence.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    public BattleActionToRandomEnemyOmenLogic BattleActionToRandomEnemyOmenLogic { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        GameStateManager.Instance.ActionsQueueState.EnqueueAfflictionReliefHealbotForcefulStreamAction(HealbotRoutine(effectAmount, owner));
        GameStateManager.Instance.SetActionsQueueState();
        return effectAmount;
    }

    public void PurificationExceedDealRandomEnemyPurification(int purificationAmount) =>
        BattleActionToRandomEnemyOmenLogic.ActivateOmen(null, purificationAmount);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.GetLocalizedAtTheEndOfYourTurn(withSpace: true)
        + BattleAction.GetActionDescription(ForAction(amount)).LowercaseFirst()
        + "\n"
        + GetLocalizedDescription();

    private IEnumerator HealbotRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.3);
        PlayEffectActivationSFX();
        SpawnVFX(GetVFXOwnerPosition(owner), SecondsShown);
        if (IsVFXEnabled() && IsThirdVFXEnabled())
            owner.Sentinel.TurnToPlace(GetThirdVFX(GetVFXOwnerPosition(owner), SecondsShown));
        owner.Effects.IsEffectActive(this, activateFeedback: true);
        BattleHandler.Instance.PlayerSceneObject!.Corruption.Purify(amount, modifier: CorruptionPurifyModifierEnum.HEALBOT);
        SpawnSecondVFXOnPlayerPosition(SecondsShown);
        yield return Wait.Seconds(.5);
    }
}
