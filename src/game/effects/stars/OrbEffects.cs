using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>On an enemy: each purifying that it takes burns one of the player's astrium, and is stronger for it.</summary>
public sealed class FissionExpertiseEffect : Effect
{
    /// <summary>What is burnt.</summary>
    public Effect Effect { get; init; } = null!;

    /// <summary>Only quoted in the description.</summary>
    public Effect SerenityEffect { get; init; } = null!;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            SerenityEffect.GetEffectDescription(amount, owner).LowercaseFirst()!.RemoveLast(),
            Texts.GetLocalizedThenDecreaseEffect(Effect, 1)
        );
}

/// <summary>Tells the devotion orb whom to shield next. The orb reads it and uses it up.</summary>
public sealed class OnNextCastDevotionOrbEffect : Effect
{
    /// <summary>Only quoted in the description.</summary>
    public BattleAction BattleAction { get; init; } = null!;

    protected override bool HasOwnText => false;

    public override string GetLocalizedDescription()
    {
        var code = LanguagesIndexes.IsCurrentLanguageLatinLanguage ? Amount.Future : EffectsValues.NO_VALUE;
        var gain = BattleAction.GetActionDescription(code).LowercaseFirst()!.RemoveLast();
        return Texts.Format("OnNextCastDevotionOrbBase", gain, "{0}");
    }
}

/// <summary>So many times the cosmic orb strikes all enemies. The orb reads it and uses it up.</summary>
public sealed class CosmicExpansionEffect : Effect
{
    /// <summary>Only quoted in the description.</summary>
    public BattleAction PurifyAction { get; init; } = null!;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var code = LanguagesIndexes.IsCurrentLanguageLatinLanguage ? Amount.Future : Amount.Open;
        var purify = PurifyAction.GetActionDescription(code).LowercaseFirst()!;
        return Describe(InText(amount), LanguagesIndexes.IsCurrentLanguageKorean ? purify.Replace("의 ", "") : purify);
    }
}
