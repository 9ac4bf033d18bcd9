namespace Ondrel.BattleActions;

/// <summary>Gives relief. The player's soul grows warmer by it, as it does by purifying.</summary>
public sealed class ReliefDefaultEffectAction : DefaultEffectAction
{
    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        if (BattleHandler.Instance.IsSourcePlayer(source))
            SoulHeat.Instance.ModifySoulHeat(1);
        base.AreaCastTargetAmount(targets, amount, source);
    }
}
