/*
 * Describes actions that give something and also bring hexes, by joining the descriptions of their
 * inner actions. HexedCustomDescription fixes the order, gain first and price second, and
 * subclasses supply only the two parts. The class for drawing with a hex does not derive from it
 * because it needs the opposite order.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What is gained, and on a line of its own the hexes that it costs.</summary>
public abstract class HexedCustomDescription<T> : CustomBattleActionDescription<T>
    where T : BattleAction
{
    public override bool HasOwnText => false;

    /// <summary>
    /// Sealed so that each subclass keeps the two-line order; both parts get the same amount, and
    /// each decides whether to use it.
    /// </summary>
    protected sealed override string Describe(Amount amount, T action) => Gain(amount, action) + "\n" + Price(amount, action);

    protected abstract string Gain(Amount amount, T action);

    protected abstract string Price(Amount amount, T action);
}

public sealed class CursedPredictionCustomDescription : HexedCustomDescription<CursedPredictionAction>
{
    /// <summary>
    /// The precision is described with NO_VALUE because the face's value counts the hexes, which
    /// Price tells.
    /// </summary>
    protected override string Gain(Amount amount, CursedPredictionAction action) =>
        action.PrecisionAction.GetActionDescription(EffectsValues.NO_VALUE);

    protected override string Price(Amount amount, CursedPredictionAction action) => action.HexAction.GetActionDescription(amount.Base);
}

/// <summary>The hex comes first, for it may be among the dice that are drawn.</summary>
public sealed class PenumbraGlareCustomDescription : CustomBattleActionDescription<DrawGainHexDieAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The number of hexes comes from the action, and the face's value goes to the draw.
    /// </summary>
    protected override string Describe(Amount amount, DrawGainHexDieAction action) =>
        LineAbove(action.HexAction, action.HexAmount) + action.DrawAction.GetActionDescription(amount.Base);
}

public sealed class ActionGainVariableHexDieActionCustomDescription : HexedCustomDescription<ActionGainVariableHexDieAction>
{
    /// <summary>
    /// The gain is passed 0, since the face's value belongs to the hexes in Price.
    /// </summary>
    protected override string Gain(Amount amount, ActionGainVariableHexDieAction action) => action.BattleAction.GetActionDescription(0);

    protected override string Price(Amount amount, ActionGainVariableHexDieAction action) =>
        action.HexAction.GetActionDescription(amount.Base);

    protected override IEnumerable<Effect> EffectsOf(ActionGainVariableHexDieAction action) => action.BattleAction.GetEffects();
}

/// <summary>
/// Both numbers are worked out by the action from the one base value, so gain and price can differ
/// on the same face.
/// </summary>
public sealed class EffectGainStatusDiceCustomDescription : HexedCustomDescription<EffectGainStatusDiceAction>
{
    protected override string Gain(Amount amount, EffectGainStatusDiceAction action) =>
        action.EffectAction.GetActionDescription(action.GetEffectAmount(amount.Base));

    protected override string Price(Amount amount, EffectGainStatusDiceAction action)
    {
        var hexes = action.HexAction.GetActionDescription(action.GetHexAmount(amount.Base));
        // With the condition, the hex sentence becomes the second half of "if you have no such
        // die", which is why its first letter is lowered; without it, the sentence stands alone.
        return action.OnlyAddIfNoHexDieOnDicePool
            ? Texts.Format("IfYouHaveNoSpecificDie", DiceTier.WithinSentence(Localized("HexDie")), hexes.LowercaseFirst())
            : hexes;
    }

    /// <summary>
    /// Only the gain's effects are listed; those of the hex action are not.
    /// </summary>
    protected override IEnumerable<Effect> EffectsOf(EffectGainStatusDiceAction action) => action.EffectAction.GetEffects();
}
