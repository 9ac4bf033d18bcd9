namespace Ondrel.BattleActions;

/// <summary>Purifies an enemy and builds up its Wave. Once that is high enough, the action spends some of it on a bonus instead.</summary>
public abstract class PurifyMinimunWaveBaseAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public AreaPurifyCorruptEffect WaveEffect { get; init; } = null!;

    /// <summary>Names the effect in the description.</summary>
    public DefaultEffectAction WaveEffectAction { get; init; } = null!;

    /// <summary>What the target must hold already for the bonus.</summary>
    public int MinimunWaveAmount { get; init; }

    public int WaveAmountToApply { get; init; }

    public int WaveCost { get; init; }

    protected bool HasEnoughWave(SceneObject target) => target.Effects.IsEffectActiveGetAmount(WaveEffect) >= MinimunWaveAmount;

    protected void ApplyWave(SceneObject target) => target.Effects.AddEffect(WaveEffect, WaveAmountToApply);

    protected void SpendWave(SceneObject target)
    {
        if (WaveCost > 0)
            target.Effects.IsEffectActiveAndDecreaseEffect(WaveEffect, WaveCost);
    }
}
