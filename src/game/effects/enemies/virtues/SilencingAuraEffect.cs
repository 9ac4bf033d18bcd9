/*
 * Queues a routine for the start of the turn that disables the player's runes, and tells the runes
 * when the aura goes. ActivateEffect itself disables nothing.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Uses up all virtues when the player's turn begins.</summary>
public sealed class SilencingAuraEffect : AuraEffects
{
    /// <summary>The silence lasts while another minion carries the aura.</summary>
    public bool CheckIfOtherSentinelWithSameEffect { get; init; }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueStartOfTurnAction(SilenceRoutine(owner));
        return UNCHANGED;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        // Without the flag each removal reaches the runes; with it, only one after which no minion
        // has this effect.
        if (!CheckIfOtherSentinelWithSameEffect || !Enemies.IsAnyMinionWithEffect(this))
            PlayerCurrentRunes.Instance.SilencingAuraRemovedActivateRunes();
    }

    private static IEnumerator SilenceRoutine(SceneObject owner)
    {
        // Tested when the routine runs, not when it is queued, so an owner defeated in between
        // silences nothing.
        if (owner.Corruption.IsDefeated())
            yield break;
        yield return Wait.Seconds(.3);
        Enemies.PlayFeedbackOfCorruptedAnimalWithSilencingAura();
        PlayerCurrentRunes.Instance.DisableAllRunes();
        yield return Wait.Seconds(.6);
    }
}
