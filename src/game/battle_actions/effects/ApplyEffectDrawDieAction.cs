/*
 * Draws a fixed number of dice and gives one unit an effect whose strength is the value of the
 * cast.
 */
namespace Ondrel.BattleActions;

/// <summary>An effect, and new dice.</summary>
public sealed class ApplyEffectDrawDieAction : BattleAction
{
    public BattleAction EffectAction { get; init; } = null!;

    public DrawAction DrawAction { get; init; } = null!;

    public int DrawDiceAmount { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new ApplyEffectDrawDieCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The draw is started before the effect is cast. It takes its number from DrawDiceAmount,
        // so a cast worth 5 still draws one die by default.
        DrawAction.CastAmount(DrawDiceAmount, source);
        EffectAction.CastTargetAmount(target, amount, source);
        ShowOn(target);
    }
}
