namespace Ondrel;

/// <summary>Acts only while the player has enough soul heat.</summary>
public abstract class OnSoulHeatHitValueEffects : Effect
{
    [Range(0)]
    public int SoulHeatToTrigger { get; init; }

    public bool IsSoulHeatOnMinimunToActivate() => SoulHeat.Instance.SoulHeatCounter >= SoulHeatToTrigger;

    /// <summary>The heat has changed, and the player carries this effect.</summary>
    public virtual void OnSoulHeatHitValue(PlayerEffects playerEffects)
    {
        if (!IsSoulHeatOnMinimunToActivate())
            return;
        PopUpSilently(playerEffects.Object);
        ActivateEffect();
    }

    protected virtual void ActivateEffect() { }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(InText(amount), SoulHeatToTrigger);
}

/// <summary>Adds to the player's purifying while there is enough heat.</summary>
public sealed class FireBreathEffect : OnSoulHeatHitValueEffects
{
    public override void OnSoulHeatHitValue(PlayerEffects playerEffects)
    {
        base.OnSoulHeatHitValue(playerEffects);
        var icon = playerEffects.IsEffectActiveGetEffectInstance(this);
        if (IsSoulHeatOnMinimunToActivate())
            icon?.PlayBlinkingFeedback();
        else
            icon?.StopBlinkingFeedback();
    }
}
