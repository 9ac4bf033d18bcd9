using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Charges up the player's body whenever the player's side puts it on.</summary>
public abstract class ArmorEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        EffectIncreased(effectAmount, owner, source);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (BattleHandler.InstanceOrNull is { } battle && battle.IsSourcePlayerOrCompanions(owner))
            battle.PlayerEffects?.IsEffectActiveWithActivation(PlayerEffectsList.Instance.ChargedBodyEffect);
    }
}

/// <summary>Swallows corruption point by point.</summary>
public sealed class LightShieldEffect : ArmorEffect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), Texts.GetLocalizedString("UntilStartOfYourNextTurn"));
}

/// <summary>Swallows a whole blow, however hard.</summary>
public sealed class BarrierEffect : ArmorEffect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedThenDecreaseEffect(this, 1));
}

/// <summary>Nothing corrupts its owner until the next draw.</summary>
public sealed class IncorruptibleEffect : Effect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedString("UntilStartOfYourNextTurn"));
}

/// <summary>Holds off purifying until something as strong as itself breaks it.</summary>
public sealed class ReinforcedEffect : Effect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedThenDecreaseEffect(this, 1), InText(amount));

    protected override string AppendedDescription() => "";
}

/// <summary>Takes the same from every blow, or from every purifying, and is never used up.</summary>
public sealed class RockPlateThickSkinEffect : Effect;

/// <summary>Swallows purifying point by point.</summary>
public sealed class ShadowMantleEffect : Effect;

/// <summary>Answers whoever strikes its owner.</summary>
public sealed class ThornEffect : Effect
{
    /// <summary>The thorns answer with corruption instead of purifying.</summary>
    public bool CorruptedThorn { get; init; }

    /// <summary>The action that the answer resembles. It is never cast: an answer with a caster could be answered in turn.</summary>
    public BattleAction? BattleAction { get; init; }

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (source is null || source == owner)
            return UNCHANGED;
        VisualEffect.Thorns.Throw(owner, source, CorruptedThorn ? Colors.BlightLight : Colors.Pure);
        CorruptOrPurify(source, effectAmount, CorruptedThorn);
        return UNCHANGED;
    }
}

/// <summary>Keeps one effect after another off its owner.</summary>
public sealed class ProtectionEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}

/// <summary>Whatever the owner purifies with is only 1.</summary>
public sealed class MinimizeEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
}
