namespace Ondrel;

/// <summary>
/// Counts down by what the player does, again and again while its owner stands.
/// The effect's text has the whole count in the first line, and what is left of it below.
/// </summary>
public abstract class RepeatingCountdownEffect : EnemyEffect
{
    /// <summary>Owners whose count has ended and who have not yet done what follows. Nothing counts for them meanwhile.</summary>
    protected HashSet<SceneObject> AlreadyActivated { get; } = [];

    public override bool BeginsAnew => true;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => AlreadyActivated.Remove(owner);

    /// <summary>The icon warns of the last step.</summary>
    protected void CountDown(int effectAmount, SceneObject owner)
    {
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1, removeOnZero: false);
        if (effectAmount == 2)
            owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        amount < 0
            ? SmartText.Format(GetLocalizedDescription().Split('\n')[0], InText(amount))
            : Describe(InText(StartingAmountOf(owner, amount)), InText(amount));
}
