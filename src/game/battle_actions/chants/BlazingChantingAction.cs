/*
 * Casts the draw, then the inherited chant, then the affliction on the same target. The face's
 * value goes to the affliction alone: DrawDiceAmount sets the draw, and the chanting effect sets
 * how much is purified.
 */
namespace Ondrel.BattleActions;

/// <summary>Draws, and leaves its target as afflicted as its face says.</summary>
public sealed class BlazingChantingAction : ChantingAction
{
    public AfflictionDefaultEffectAction AfflictionSameTargetAction { get; init; } = null!;

    public DrawAction DrawAction { get; init; } = null!;

    public int DrawDiceAmount { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new BlazingChantingCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        DrawAction.CastAmount(DrawDiceAmount, source);
        CastTarget(target, source);
        AfflictionSameTargetAction.CastTargetAmount(target, amount, source);
    }
}
