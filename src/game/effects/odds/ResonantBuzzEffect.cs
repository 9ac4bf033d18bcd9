/*
 * Passes purifying on to OmenLogic as BattleAction, scaled by Multiplier alone: with a Multiplier
 * of 2, 5 goes on as 10.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Random purifying that hits the player goes on to the enemies.</summary>
public sealed class ResonantBuzzEffect : Effect
{
    public BattleAction BattleAction { get; init; } = null!;

    [Range(1)]
    public int Multiplier { get; init; } = 1;

    public OmenLogic OmenLogic { get; init; } = null!;

    public void DealPurification(int purificationAmount) => OmenLogic.ActivateOmen(BattleAction, purificationAmount * Multiplier);

    /// <summary>
    /// Quotes the action at Multiplier, which is what one point of purifying becomes.
    /// </summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(InText(amount), LanguagesIndexes.RemoveLastIfDotOrComma(BattleAction.GetActionDescription(Multiplier)));
}
