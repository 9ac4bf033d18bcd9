namespace Ondrel.BattleActions;

/// <summary>Trades dice for as many new ones, and a Light Shield for each.</summary>
public sealed class CleromancyAction : GiveUpDiceAction
{
    public DefaultEffectAction LightShieldAction { get; init; } = null!;

    public int AmountOfLightShieldPerDice { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new CleromancyCustomDescription();

    public override void Cast(SceneObject? source)
    {
        var holder = PlayerDiceHolder.Instance;
        var count = DiceList.Count;
        var player = BattleHandler.Instance.PlayerSceneObject!;
        var shield = AmountOfLightShieldPerDice * count;
        if (holder.DrawPool.GetDicesAmount() + holder.Discard.GetDicesAmount() > 0)
        {
            States.SetActionQueueLock(true);
            LightShieldAction.DefaultCast(player, shield, source);
            States.DrawDiceState.DrawActionCast(count, spectralHarvesterDraw: false);
        }
        else
            LightShieldAction.CastTargetAmount(player, shield, source);
        DiscardChosenDice();
        ResetVariables();
    }
}
