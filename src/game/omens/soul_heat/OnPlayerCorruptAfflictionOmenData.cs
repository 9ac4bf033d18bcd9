/*
 * Supplies the minimum and its wording; subclasses subscribe themselves and must call
 * IsMinimunCorruptAmount.
 */
namespace Ondrel;

/// <summary>Answers when the player's side corrupts or afflicts by enough.</summary>
public abstract class OnPlayerCorruptAfflictionOmenData : OmenData
{
    public int MinimunCorruptAfflictionAmount { get; init; }

    public bool IsMinimunCorruptAmount(int amount) => amount >= MinimunCorruptAfflictionAmount;

    /// <summary>
    /// A minimum of 0 or 1 uses the wording without a threshold; 2 or more uses the other.
    /// </summary>
    public override string OmenConvertedDescription() =>
        Join(
            Texts.Format(
                MinimunCorruptAfflictionAmount < 2 ? "CorruptAfflictionChant" : "CorruptAfflictionMinimunChant",
                MinimunCorruptAfflictionAmount
            ),
            GetBaseDescription()
        );
}
