using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The corrupted enemy rolls its dice again. Of the enemies that one cast corrupts, only the first does.</summary>
public sealed class DisturbingCosmolabeOmenData : OnPlayerCorruptEnemyOmenData
{
    private const int FramesBeforeReroll = 3;
    private const float SecondsAfterReroll = .1f;

    /// <summary>A reroll waits in the queue.</summary>
    private bool alreadyActivated;

    public RerollAction RerollAction { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        alreadyActivated = false;
        // A battle that ends drops its queue, and the reroll with it.
        Subscribe(StartEndHub.EndOfBattleOmenActions, () => alreadyActivated = false);
    }

    public override void ActivateOmen(SceneObject? target)
    {
        if (alreadyActivated)
            return;
        alreadyActivated = true;
        GameStateManager.Instance.ActionsQueueState.EnqueueAfterAction(ActivateReroll(target!));
    }

    private IEnumerator ActivateReroll(SceneObject enemy)
    {
        yield return Wait.Frames(FramesBeforeReroll);
        if (!enemy.Corruption.IsDefeated())
        {
            if (enemy.Get<UnitsDiceActivation>() is { BasicDiceInstance: not null } owner)
            {
                var dice = owner.GetDiceInstancesToRoll(ignoreDisabledActions: false);
                RerollAction.ExternalCast(dice, RollDiceActionType.EXTERNALREROLL, source: null);
                BattleHandler.Instance.PlayerEffects?.OnRerollEffects(dice.Count);
            }
            yield return Wait.Seconds(SecondsAfterReroll);
        }
        alreadyActivated = false;
    }
}
