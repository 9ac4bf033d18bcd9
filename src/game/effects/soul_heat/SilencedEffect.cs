using System.Collections;

namespace Ondrel;

/// <summary>Shuts the player's virtues for the turn.</summary>
public sealed class SilencedEffect : Effect
{
    /// <summary>The turn in which it comes takes a point of it, and so is silent too.</summary>
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (TurnManager.IsPlayerTurn)
            ActivateEffect(effectAmount, owner);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueStartOfTurnAction(SilenceRoutine(owner));
        return UNCHANGED;
    }

    private IEnumerator SilenceRoutine(SceneObject owner)
    {
        yield return Wait.Seconds(.3);
        PopUpSilently(owner);
        PlayerCurrentRunes.Instance.DisableAllRunes();
        yield return Wait.Seconds(.6);
    }
}
