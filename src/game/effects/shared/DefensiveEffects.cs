using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A defence. On the player or a sentinel, each gain sets off the player's Charged Body.</summary>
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

/// <summary>Each point holds off one of corruption, and is gone.</summary>
public sealed class LightShieldEffect : ArmorEffect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), Texts.GetLocalizedString(IsHalfKept ? "AndHalvesEachTurn" : "UntilStartOfYourNextTurn"));

    private static bool IsHalfKept => Texts.SpeaksToBearer && VadorezoOmensHandler.Instance.GlowingReactorOmenAction.IsHeld;
}

/// <summary>Each point holds off a whole blow, and is gone.</summary>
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

/// <summary>Holds off every purifying. A weaker one takes a point off it, any other breaks it.</summary>
public sealed class ReinforcedEffect : Effect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedThenDecreaseEffect(this, 1), InText(amount));

    protected override string AppendedDescription() => "";
}

/// <summary>Lowers every blow, or every purifying, by its amount, and is never used up.</summary>
public sealed class RockPlateThickSkinEffect : Effect;

/// <summary>Each point holds off one of purifying, and is gone.</summary>
public sealed class ShadowMantleEffect : Effect;

/// <summary>Whoever strikes its owner is struck by its amount.</summary>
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

/// <summary>Each point keeps one effect off its owner, and is gone.</summary>
public sealed class ProtectionEffect : Effect
{
    public override int ActivateEffect(int effectAmount, SceneObject owner) => effectAmount - 1;
}

/// <summary>The owner purifies by 1, whatever the action says.</summary>
public sealed class MinimizeEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        owner.Effects.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
}
