/*
 * Purifies the units that carry the sigil, by their own amount, each time dice are converted.
 */
namespace Ondrel;

/// <summary>The bearers are purified whenever the player converts dice.</summary>
public sealed class TwilightSigilEffect : Effect
{
    /// <summary>Once for each conversion.</summary>
    public void Activate(int diceConvertedAmount)
    {
        foreach (var unit in CurrentActiveUnits.Instance.GetCurrentActiveUnits())
        {
            if (unit.Effects.ShowEffectGetAmount(this) is not (> 0 and var amount))
                continue;
            // Purifies in separate steps, not in one sum: an amount of 3 with 2 dice converted
            // gives two purifications of 3, and no dice give none.
            for (var i = 0; i < diceConvertedAmount; i++)
                unit.Corruption.Purify(amount);
        }
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(Texts.GetLocalizedEffectOwnerReceiveFormatted(purify: true, InText(amount)));
}
