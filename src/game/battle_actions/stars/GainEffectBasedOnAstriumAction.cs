namespace Ondrel.BattleActions;

/// <summary>One astrium, unless that would set it off, and then an effect of half the player's astrium.</summary>
public sealed class GainEffectBasedOnAstriumAction : BattleAction
{
    public DefaultEffectAction GainAstriumAction { get; init; } = null!;

    public DefaultEffectAction GainEffectAction { get; init; } = null!;

    public float VfxDelay { get; init; } = .5f;

    protected override CustomBattleActionDescription DefaultDescription => new GainEffectBasedOnAstriumCustomDescription();

    /// <param name="description">Counts the astrium that the cast is about to give.</param>
    public static int GetEffectAmount(bool description)
    {
        var astrium = BattleHandler.Instance.PlayerEffects!.IsPlayerAstriumGetAmount();
        if (description && astrium < AstriumEffect.Full)
            astrium++;
        return (astrium + 1) / 2;
    }

    public override void CastTarget(SceneObject target, SceneObject? source) =>
        ShowThenLand(VfxDelay, () => ShowOn(target), () => DefaultCast(target, source));

    private void DefaultCast(SceneObject target, SceneObject? source)
    {
        if (target.Effects.IsEffectActiveGetAmount(GainAstriumAction.Effect) < AstriumEffect.Full)
            GainAstriumAction.CastTargetAmount(target, 1, source);
        GainEffectAction.CastTargetAmount(target, GetEffectAmount(description: false), source);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
    }
}
