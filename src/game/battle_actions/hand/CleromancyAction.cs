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
        var draws = count > 0 && holder.DrawPool.GetDicesAmount() + holder.Discard.GetDicesAmount() > 0;
        if (draws)
            States.SetActionQueueLock(true);
        LightShieldAction.CastTargetAmount(BattleHandler.Instance.PlayerSceneObject!, AmountOfLightShieldPerDice * count, source);
        if (draws)
            States.DrawDiceState.DrawActionCast(count, spectralHarvesterDraw: false);
        DiscardChosenDice();
        ResetVariables();
    }
}
