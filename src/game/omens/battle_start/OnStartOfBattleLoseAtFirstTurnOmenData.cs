using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives an effect for the first turn only. The blessing's action must see to the loss; this class only tells of it.</summary>
public sealed class OnStartOfBattleLoseAtFirstTurnOmenData : OnStartOfBattleOmenData
{
    /// <summary>The gain, as the description speaks of it.</summary>
    public DefaultEffectAction DefaultEffectAction { get; init; } = null!;

    public override string OmenConvertedDescription() =>
        Lines(
            Join(GetStartOfBattleLocalizedDescription(), DefaultEffectAction.GetActionDescription(ActionValue).LowercaseFirst()),
            Join(
                Texts.GetLocalizedString("EndOfPlayerFirstTurnChant"),
                Texts.GetLocalizedDecreaseEffect(DefaultEffectAction.Effect, ActionValue).LowercaseFirst()
            )
        );
}
