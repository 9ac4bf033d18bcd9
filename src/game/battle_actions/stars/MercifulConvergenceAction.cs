/*
 * Queues one routine that gives the inherited effect with the face's value, waits three frames and
 * then activates the configured orb a fixed number of times.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Gives its effect, and then makes an orb act.</summary>
public sealed class MercifulConvergenceAction : StarRequirementEffectAction
{
    public StarAbility StarAbility { get; init; } = null!;

    public int KarmicOrbActivationAmount { get; init; } = 1;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        Queue.EnqueueAction(Cast());

        IEnumerator Cast()
        {
            DefaultCast(target, amount, source);
            yield return Wait.Frames(3);
            // The effect has been given by now, so a missing star instance costs only the orb's
            // activation.
            if (DuzuvZizadudav.InstanceOrNull is { } stars)
                yield return stars.ActivateStarAbility(KarmicOrbActivationAmount, StarAbility);
        }
    }
}
