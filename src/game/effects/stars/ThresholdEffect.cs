namespace Ondrel;

/// <summary>Gathers until there is enough of it, and then goes off. Every gain and every activation asks whether there is.</summary>
public abstract class ThresholdEffect : Effect
{
    protected override bool HasOwnText => false;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => EffectIncreased(effectAmount, owner, null);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        EffectIncreased(effectAmount, owner, null);
        return UNCHANGED;
    }

    /// <summary>"Whenever this triggers", and then the sentence.</summary>
    public string DescribeWhenTriggered(string? sentence) => Texts.Format("WhenTriggered", GetEffectName(), sentence);

    protected static void ActivateAll(IReadOnlyList<Effect> effects, SceneObject owner)
    {
        foreach (var effect in effects)
            owner.Effects.IsEffectActiveWithActivation(effect, activateFeedback: true);
    }

    protected string DescribeThreshold(string threshold, string sentence) =>
        Texts.GetLocalizedWhenReachEffectActivateBaseFormatted(threshold, this, sentence, threshold);

    /// <summary>The pop-up names the effect, and not what it loses.</summary>
    protected void Spend(int amount, SceneObject owner)
    {
        PopUp(owner);
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, amount, activateFeedback: false);
    }

    protected void ShowGathering(SceneObject owner)
    {
        PlayEffectActivationSFX();
        SpawnVFXOn(owner);
    }

    protected void ShowGoingOff(SceneObject owner)
    {
        PlaySecondEffectActivationSFX();
        SpawnSecondVFXOn(owner);
    }
}
