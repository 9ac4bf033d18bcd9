namespace Ondrel.BattleActions;

/// <summary>Counts an effect of the player's, and may change the player's effects before or after the blow.</summary>
public class PurifyEffectAmountAction : PurifyCorruptWithMultiplierActions
{
    public Effect Effect { get; init; } = null!;

    public bool RemoveEffectAfterUse { get; init; }

    /// <summary>Cast on the player.</summary>
    public BattleAction? GainEffectAction { get; init; }

    public int GainEffectAmount { get; init; }

    /// <summary>How much of the counted effect the player loses.</summary>
    [Range(0)]
    public int SpendEffectAmount { get; init; }

    public bool ModifyEffectsBeforePurify { get; init; }

    public bool SpendEffect => SpendEffectAmount > 0;

    protected override CustomBattleActionDescription DefaultDescription => new PurifyEffectAmountCustomDescription();

    /// <summary>A preview counts what the cast will give first as given.</summary>
    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview)
    {
        if (!IsOnBattleScene || BattleHandler.Instance.PlayerEffects is not { } player)
            return 0;
        var isGainToCome = checkConditionToBeCastedOrPreview && GainEffectAction is not null && ModifyEffectsBeforePurify;
        return player.IsEffectActiveGetAmount(Effect) + (isGainToCome ? GainEffectAmount : 0);
    }

    protected override void BeforePurify(SceneObject? source)
    {
        if (ModifyEffectsBeforePurify)
            ModifyEffects(source);
    }

    protected override void AfterPurify(SceneObject? source)
    {
        if (!ModifyEffectsBeforePurify)
            ModifyEffects(source);
    }

    private void ModifyEffects(SceneObject? source)
    {
        var player = BattleHandler.Instance.PlayerSceneObject!;
        if (RemoveEffectAfterUse)
            player.Effects.RemoveEffect(Effect);
        GainEffectAction?.CastTargetAmount(player, GainEffectAmount, source);
        if (SpendEffect)
            player.Effects.DecreaseEffect(Effect, SpendEffectAmount);
    }
}
