/*
 * Ties casting to the orb that is in the star. StarRequirementAction makes the comparison,
 * StarRequirementEffectAction passes its own check on to such an action, and
 * MercifulConvergenceAction builds on that to give an effect and then activate an orb from a
 * queued routine.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Can only be cast while a certain star shines for the player.</summary>
public class StarRequirementAction : BattleAction
{
    public StarAbility StarAbilityToUse { get; init; } = null!;

    /// <summary>
    /// Without a star instance the left side is null, so a configured star is never matched and the
    /// cast is refused.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue) => DuzuvZizadudav.InstanceOrNull?.StarAbility == StarAbilityToUse;
}

/// <summary>Gives an effect under its star.</summary>
public class StarRequirementEffectAction : DefaultEffectAction
{
    public StarRequirementAction StarRequirementAction { get; init; } = null!;

    /// <summary>
    /// The nested requirement alone decides; the inherited check is not consulted.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue) => StarRequirementAction.CheckConditionToBeCasted(actionValue);
}

/// <summary>And makes a star act.</summary>
public sealed class MercifulConvergenceAction : StarRequirementEffectAction
{
    public StarAbility StarAbility { get; init; } = null!;

    public int KarmicOrbActivationAmount { get; init; } = 1;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        EnqueueAction(Cast());

        IEnumerator Cast()
        {
            // The effect is given before the frames are waited out, so the orb acts after it.
            DefaultCast(target, amount, source, effectFeedback: true, gainingEffectVFXAndSFX: true);
            yield return Wait.Frames(3);
            if (DuzuvZizadudav.InstanceOrNull is { } stars)
                yield return stars.ActivateStarAbility(KarmicOrbActivationAmount, StarAbility);
        }
    }
}
