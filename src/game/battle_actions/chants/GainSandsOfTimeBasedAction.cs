/*
 * Plays sound and effect, then gives the target the amount that GetSandsOfTimeAmount makes of the
 * face's value. Subclasses override that method. CastTarget has no value and passes 0, which suits
 * those whose result doesn't depend on it.
 */
namespace Ondrel.BattleActions;

/// <summary>Gives sands of time, as many as a kind of it works out.</summary>
public abstract class GainSandsOfTimeBasedAction : BattleAction
{
    public DefaultEffectAction GainSandsOfTimeEffectAction { get; init; } = null!;

    public virtual int GetSandsOfTimeAmount(int amount) => 0;

    public override void CastTarget(SceneObject target, SceneObject? source) => Give(target, 0, source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) => Give(target, amount, source);

    private void Give(SceneObject target, int amount, SceneObject? source)
    {
        PlaySFX();
        SpawnVFXOnPlayerPosition();
        GainSandsOfTimeEffectAction.CastTargetAmount(target, GetSandsOfTimeAmount(amount), source);
    }
}
