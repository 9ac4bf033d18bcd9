using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Saves a heart. The player's meter asks for it.</summary>
public sealed class IndigoSoulEffect : Effect
{
    /// <summary>Only quoted in the description: the meter runs empty though the heart stays, and the virtues come back.</summary>
    public RefreshAction RefreshAction { get; init; } = null!;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(RefreshAction.GetActionDescription(EffectsValues.NO_VALUE).RemoveLast(), InText(amount));
}
