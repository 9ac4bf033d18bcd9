namespace Ondrel;

/// <summary>The next times that the player corrupts by 1, it is by more.</summary>
public sealed class CorruptedEnhanceEffect : Effect
{
    public int NewCorruptionValue { get; init; } = 1;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), NewCorruptionValue);

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
}
