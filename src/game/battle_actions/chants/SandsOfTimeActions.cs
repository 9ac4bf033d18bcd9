namespace Ondrel.BattleActions;

/// <summary>Gives the face's value for each point of soul heat.</summary>
public sealed class BehenianHowlAction : GainSandsOfTimeBasedAction
{
    protected override CustomBattleActionDescription DefaultDescription => new BehenianHowlCustomDescription();

    public override int GetSandsOfTimeAmount(int amount) => amount * SoulHeat.Instance.SoulHeatCounter;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        GetSandsOfTimeAmount(actionValue) > 0;
}

/// <summary>As much as a chant would purify; the face's value goes to the song.</summary>
public sealed class QuicksandDanceAction : GainSandsOfTimeBasedAction
{
    public DefaultEffectAction GainChantingEffectAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new QuicksandDanceCustomDescription();

    public override int GetSandsOfTimeAmount(int amount) => ChantingAction.PurifyAmount();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        CastTarget(target, source);
        GainChantingEffectAction.CastTargetAmount(target, amount, source);
    }
}
