using System.Collections;

namespace Ondrel;

/// <summary>Shuts the player's virtues for the turn.</summary>
public sealed class SilencedEffect : Effect
{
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
