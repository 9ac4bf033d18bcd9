/*
 * Holds two effects that only add a description here, since the actions they mark hold the numbers
 * and the name they quote.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Counts the player's casts of Sharpen Fin.</summary>
public sealed class SharpenFinEffect : Effect
{
    public SharpenFinAction SharpenFinAction { get; init; } = null!;

    /// <summary>
    /// The threshold and the amount are read from the action, so the text follows the action's
    /// values and not this effect's current count.
    /// </summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(
            SharpenFinAction.SharpenFinAmountToTrigger,
            SharpenFinAction.EmpowerAction.GetActionDescription(SharpenFinAction.EffectAmount).LowercaseFirst().RemoveLast(),
            Texts.GetLocalizedLoseAllEffect(this).LowercaseFirst()
        );
}

/// <summary>Marks a unit that the Indigo Rite has touched.</summary>
public sealed class IndigoRiteEffect : Effect
{
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedString(IndigoRiteAction.IndigoRiteBaseID));
}
