namespace Ondrel.BattleActions;

/// <summary>Purifies and whets the fin. Every few casts the whetting pays off in Empower.</summary>
public sealed class SharpenFinAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public DefaultEffectAction SharpenFinEffectAction { get; init; } = null!;

    /// <summary>The cast that would bring the player to this many points gives Empower instead.</summary>
    public int SharpenFinAmountToTrigger { get; init; } = 3;

    public DefaultEffectAction EmpowerAction { get; init; } = null!;

    public int EffectAmount { get; init; } = 1;

    public Effect SharpenFinEffect => SharpenFinEffectAction.Effect;

    protected override CustomBattleActionDescription DefaultDescription => new SharpenFinCustomDescription();

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, purifyAmount, source);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        var points = player.Effects.ShowEffectGetAmount(SharpenFinEffect);
        if (points + 1 != SharpenFinAmountToTrigger)
        {
            SharpenFinEffectAction.CastTargetAmount(player, 1, source);
            return;
        }
        EmpowerAction.CastTargetAmount(player, EffectAmount, source);
        player.Effects.RemoveEffect(SharpenFinEffect);
    }
}
