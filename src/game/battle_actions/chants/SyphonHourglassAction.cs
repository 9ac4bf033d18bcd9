namespace Ondrel.BattleActions;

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
