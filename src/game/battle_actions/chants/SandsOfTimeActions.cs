namespace Ondrel.BattleActions;

/// <summary>So much for each point of soul heat.</summary>
public sealed class BehenianHowlAction : GainSandsOfTimeBasedAction
{
    protected override CustomBattleActionDescription DefaultDescription => new BehenianHowlCustomDescription();

    public override int GetSandsOfTimeAmount(int amount) => amount * SoulHeat.Instance.SoulHeatCounter;

    public override bool CheckConditionToBeCasted(int actionValue) => GetSandsOfTimeAmount(actionValue) > 0;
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

/// <summary>A little for each unit with relief or affliction, and the face's value for each with both.</summary>
public sealed class SyphonHourglassAction : GainSandsOfTimeBasedAction
{
    [Range(1)]
    public int OneEffectSandsOfTimeAmount { get; init; } = 1;

    protected override CustomBattleActionDescription DefaultDescription => new SyphonHourglassCustomDescription();

    public override int GetSandsOfTimeAmount(int amount) =>
        CurrentActiveUnits.Instance.GetCurrentActiveUnits().Sum(unit => SandsFrom(unit.Effects, amount));

    private int SandsFrom(UnitEffects unit, int forBoth) =>
        (unit.IsEffectActive(EffectsList.Instance.ReliefEffect), unit.IsEffectActive(EffectsList.Instance.AfflictionEffect)) switch
        {
            (true, true) => forBoth,
            (false, false) => 0,
            _ => OneEffectSandsOfTimeAmount,
        };
}
