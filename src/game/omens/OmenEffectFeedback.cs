/*
 * Composes one line of text for an effect and plays it at a unit's position. The public methods
 * differ only in what they put before and after the effect's name; all end in Play, which sets
 * picture, text and colour before it starts the inherited PlayFeedback.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>Names an effect above a unit that gains it, has more or less of it, or loses it.</summary>
public sealed class OmenEffectFeedback : FeedbackInstance
{
    public void PlayEffectFeedback(Effect effect, int amount, Vector3 unitPosition) =>
        Play(effect, amount > 0 ? Number(amount) + " " : "", "", unitPosition);

    /// <summary>
    /// A change of 3 reads "+3 ", one of -3 reads "-3 " by its own sign, and from INFINITY on "∞ "
    /// has no plus.
    /// </summary>
    public void PlayIncreaseDecreaseEffectFeedback(Effect effect, Vector3 unitPosition, int amount) =>
        Play(effect, (amount is > 0 and < EffectsValues.INFINITY ? "+" : "") + Number(amount) + " ", "", unitPosition);

    public void PlayRemoveEffectFeedback(Effect effect, Vector3 unitPosition) =>
        Play(effect, "", "\n" + LocalizationManager.InstanceOrNull?.GetLocalizedString("WearOff"), unitPosition);

    private static string Number(int amount) => amount >= EffectsValues.INFINITY ? "∞" : amount.ToString(CultureInfo.InvariantCulture);

    private void Play(Effect effect, string before, string after, Vector3 unitPosition)
    {
        IconImage?.Sprite = effect.EffectSprite;
        ValueText.Text = before + (LocalizationManager.InstanceOrNull is null ? effect.Name : effect.GetEffectName()) + after;
        ValueText.Color = effect.EffectColor;
        PlayFeedback(unitPosition);
    }
}
