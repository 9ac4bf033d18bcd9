namespace Ondrel;

/// <summary>Swallows the first dice that the player uses in a round; they are gone for the battle.</summary>
public sealed class DiceGorgerEffect : EnemyEffect
{
    /// <summary>A die is eaten, if there is room for it.</summary>
    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (effectAmount <= 0)
            return UNCHANGED;
        if (owner.EnemyData.CorruptedAnimalName == "CorruptedChest")
        {
            owner.SpriteControl.PlayAnimation(AnimationType.Attack, AnimationChangeType.ReturnToIdleAnimation);
            PlayEffectActivationSFX();
        }
        owner.Effects.IsEffectActiveAndDecreaseEffect(this, 1, removeOnZero: false);
        return UNCHANGED;
    }

    /// <summary>The round is over, and the owner is hungry again.</summary>
    public override int OptionalActivateEffect(int effectAmount, SceneObject owner)
    {
        var eaten = StartingAmountOf(owner, effectAmount) - effectAmount;
        if (eaten > 0 && !owner.Corruption.IsDefeated())
            owner.Effects.AddEffect(this, eaten, gain: EffectGain.Renewed);
        return UNCHANGED;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var appetite = amount < 0 ? amount : StartingAmountOf(owner, amount);
        var rule = Describe(InText(appetite));
        return appetite < 2 ? rule : rule + "\n" + Texts.Format("RemainingDice", InText(amount));
    }
}
