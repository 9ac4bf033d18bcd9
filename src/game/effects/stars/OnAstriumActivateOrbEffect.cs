/*
 * Queues a routine that sets off the orb's ability as many times as the effect's amount, pausing
 * after each. The count is fixed when it is queued, so later changes to the effect do not alter
 * it.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Makes an orb act each time astrium goes off.</summary>
public sealed class OnAstriumActivateOrbEffect : Effect
{
    private const float Pause = .4f;

    public StarAbility StarAbility { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        Queue.EnqueueAction(ActivateOrb(effectAmount));
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        PlayerEffectsList.Instance.AstriumEffect.DescribeWhenTriggered(StarAbility.GetLocalizedActivation(amount));

    private IEnumerator ActivateOrb(int times)
    {
        // Enemies are checked before each activation, and once none is active the remaining ones
        // are dropped.
        for (var i = 0; i < times && Enemies.IsAnyEnemyActive(); i++)
        {
            StarAbility.OnActivateStarAbility();
            yield return Wait.Seconds(Pause);
        }
    }
}
