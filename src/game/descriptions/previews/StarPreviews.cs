using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>How much of its effect the player's astrium is worth.</summary>
public sealed class GainEffectBasedOnAstriumPreviewDescription : PreviewDescription<GainEffectBasedOnAstriumAction>
{
    protected override int AmountOf(Amount amount, GainEffectBasedOnAstriumAction action) =>
        GainEffectBasedOnAstriumAction.GetEffectAmount(description: true);
}

/// <summary>How often the orb would act.</summary>
public sealed class ActivateStarBasedOnEffectPreviewDescription : PreviewDescription<ConjureAction>
{
    protected override int AmountOf(Amount amount, ConjureAction action) => action.GetActivateAmount(amount.Base);
}
