namespace Ondrel.BattleActions;

/// <summary>Gives an effect as strong as its face, and the player gains one hex die.</summary>
public sealed class EffectGainStatusDiceAction : HexedAction
{
    public BattleAction EffectAction { get; init; } = null!;

    /// <summary>The face's value is the number of hexes instead, and the effect has <see cref="EffectAmount"/>.</summary>
    public bool AmountAsStatusDiceAmount { get; init; }

    public int EffectAmount { get; init; }

    /// <summary>A player who has a hex already, in the hand or in a pile, gains no other.</summary>
    public bool OnlyAddIfNoHexDieOnDicePool { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new EffectGainStatusDiceCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        EffectAction.CastTargetAmount(target, GetEffectAmount(amount), source);
        GainHexes(amount, source);
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        EffectAction.AreaCastTargetAmount(targets, GetEffectAmount(amount), source);
        GainHexes(amount, source);
    }

    public int GetEffectAmount(int amount) => AmountAsStatusDiceAmount ? EffectAmount : amount;

    public int GetHexAmount(int amount) => AmountAsStatusDiceAmount ? amount : 1;

    private void GainHexes(int amount, SceneObject? source)
    {
        if (!OnlyAddIfNoHexDieOnDicePool || PlayerDiceHolder.Instance.GetDiceByTypeAmount().GetValueOrDefault(DiceTier.Hex) == 0)
            GainHexesLater(GetHexAmount(amount), source);
    }
}
