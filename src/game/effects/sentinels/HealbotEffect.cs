/*
 * Lets a sentinel purify the player through a queued routine, with a separate method that sends
 * the excess to a random enemy. The routine plays its feedback first and purifies after it, using
 * the amount the effect had when it was activated.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The sentinel purifies the player when the turn ends; what is too much for the player hits an enemy.</summary>
public sealed class HealbotEffect : Effect
{
    /// <summary>Only quoted in the description.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    public BattleActionToRandomEnemyOmenLogic BattleActionToRandomEnemyOmenLogic { get; init; } = null!;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAfflictionReliefHealbotForcefulStreamAction(HealbotRoutine(effectAmount, owner));
        return UNCHANGED;
    }

    /// <summary>
    /// Expects only the part that was too much for the player, since it passes the number on
    /// unchanged. No action is given, so the logic has to purify by itself.
    /// </summary>
    public void PurificationExceedDealRandomEnemyPurification(int purificationAmount) =>
        BattleActionToRandomEnemyOmenLogic.ActivateOmen(battleAction: null, purificationAmount);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.GetLocalizedOpening("AtTheEndOfYourTurn")
        + BattleAction.GetActionDescription(ForAction(amount)).LowercaseFirst()
        + "\n"
        + GetLocalizedDescription();

    private IEnumerator HealbotRoutine(int amount, SceneObject owner)
    {
        yield return Wait.Seconds(.3);
        PlayEffectActivationSFX();
        SpawnVFXOn(owner);
        // The third visual is optional, so both switches are checked before the sentinel turns to
        // it.
        if (IsVFXEnabled() && IsThirdVFXEnabled())
            owner.Sentinel.TurnToPlace(GetThirdVFX(GetVFXOwnerPosition(owner)));
        PopUp(owner);
        // The full amount goes in without a cap here, and the modifier marks the healbot as its
        // source.
        BattleHandler.Instance.PlayerSceneObject!.Corruption.Purify(amount, modifier: CorruptionPurifyModifierEnum.HEALBOT);
        SpawnSecondVFXOnPlayerPosition();
        yield return Wait.Seconds(.5);
    }
}
