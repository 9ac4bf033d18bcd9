/*
 * Casts three effects on one unit in a fixed order, the first two through the base class.
 */
namespace Ondrel.BattleActions;

public sealed class VolatileReactionAction : GainTwoEffectsAction
{
    public DefaultEffectAction ThirdEffectAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new VolatileReactionCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        base.CastTargetAmount(target, amount, source);
        // Uses the value of the cast, since the overrides of the base class apply to the first two
        // effects alone.
        ThirdEffectAction.CastTargetAmount(target, amount, source);
    }
}
