/*
 * Explains an effect action with the description of its effect, and reports that effect's
 * ExtraEffects, not the effect itself. It shares its action type with EffectCustomDescription, so
 * the table in ActionDescriptions can't hold both.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action is explained by what its effect says of itself.</summary>
public sealed class DefaultEffectAsDescriptionCustomDescription : CustomBattleActionDescription<DefaultEffectAction>
{
    public bool UseAmount { get; init; }

    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, DefaultEffectAction action) =>
        action.Effect.GetEffectDescription(UseAmount ? amount.Total : EffectsValues.NO_VALUE, null);

    protected override IEnumerable<Effect> EffectsOf(DefaultEffectAction action) => action.Effect.ExtraEffects;
}
