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

/// <summary>Any action is explained by what this effect says of itself.</summary>
public sealed class UseEffectAsDescriptionCustomDescription : CustomBattleActionDescription<BattleAction>
{
    public Effect Effect { get; init; } = null!;

    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, BattleAction action) => Effect.GetEffectDescription(amount.Total, null);

    protected override IEnumerable<Effect> EffectsOf(BattleAction action) => Effect.ExtraEffects;
}
