/*
 * Queues one routine that makes the inherited cast, waits three frames, lets the orb act and only
 * then runs the cancel check.
 */
using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>After the cast behind the gate, an orb acts.</summary>
public sealed class KarmicExchangeAction : BattleActionWithMinimumAstriumAction
{
    public StarAbility StarAbility { get; init; } = null!;

    public int KarmicOrbActivationAmount { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new KarmicExchangeActionCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        Queue.EnqueueAction(CastTargetAmountRoutine(target, amount, source));

    private IEnumerator CastTargetAmountRoutine(SceneObject target, int amount, SceneObject? source)
    {
        // The inherited cast is told to leave out its own cancel check, because the routine makes
        // that check itself once the orb has acted.
        DefaultCastTargetAmount(target, amount, source, ignoreCheckCancelAutoOnDiceCastedOnRuneCasted: true);
        yield return Wait.Frames(3);
        // Without a star instance the orb's part is skipped, but the cancel check below still
        // runs.
        if (DuzuvZizadudav.InstanceOrNull is { } stars)
            yield return stars.ActivateStarAbility(KarmicOrbActivationAmount, StarAbility);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
