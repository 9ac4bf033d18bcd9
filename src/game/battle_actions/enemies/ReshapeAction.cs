/*
 * Turns dice faces of the targets into a given action with a given value. An area cast repeats the
 * single cast for each target.
 */
namespace Ondrel.BattleActions;

/// <summary>What the dice of units show becomes another action, for the whole battle.</summary>
public sealed class ReshapeAction : BattleAction
{
    public BattleAction ActionToTransfigure { get; init; } = null!;

    public int ActionValue { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ReshapeCustomDescription();

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        foreach (var target in targets)
            CastTarget(target, source);
    }

    public override void CastTarget(SceneObject target, SceneObject? source)
    {
        target.SpriteControl.OnBlink();
        // The faces change whether or not visual effects are on; the returned dice only serve to
        // show it.
        var changed = target.DiceActivation.TransfigureDiceFace(ActionToTransfigure, ActionValue);
        if (!IsVFXEnabled())
            return;
        PlaySFX();
        // Each changed die carries its own visual effect, while the sound plays once for each
        // target.
        foreach (var die in changed)
            die.Carry(GetVFX(die.Transform.Position));
    }
}
