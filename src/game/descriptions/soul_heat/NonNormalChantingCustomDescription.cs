/*
 * Writes a chant's sentence and appends what the init-only flags ask for: extra chanting, extra
 * chanting counted by something, or the action's own text. Other descriptions take the bare
 * sentence from the static GetChantingDescriptionLocalized, which needs no instance and accepts a
 * plain BattleAction.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The chant's sentence, and what a kind of chant adds to it.</summary>
public sealed class NonNormalChantingCustomDescription : CustomBattleActionDescription<ChantingAction>
{
    public bool AppendActionDescription { get; init; }

    /// <summary>
    /// Has an effect only when AppendActionDescription is set and GainAdditionalChantingForEach is
    /// not; it swaps the space before the appended text for a line break.
    /// </summary>
    public bool AppendActionDescriptionWithNewParagraph { get; init; }

    public bool GainAdditionalChanting { get; init; }

    /// <summary>In place of the face's value.</summary>
    public int? FixedAdditionalChanting { get; init; }

    public bool GainAdditionalChantingForEach { get; init; }

    /// <inheritdoc cref="FixedAdditionalChanting"/>
    public int? FixedAdditionalChantingForEach { get; init; }

    /// <summary>
    /// These are the two cases in which Describe reads the action's own text.
    /// </summary>
    public override bool HasOwnText => AppendActionDescription || GainAdditionalChantingForEach;

    public static string GetChantingDescriptionLocalized(BattleAction action) =>
        SmartText.Format(PurifyCorruptCustomDescription.GetTargetCorruptPurifyLocalized(action), Localized("Chanting_D"));

    protected override string Describe(Amount amount, ChantingAction action)
    {
        var text = GetChantingDescriptionLocalized(action);
        var chanting = ChantingAction.ChantingEffect.GetEffectName();
        if (GainAdditionalChanting)
            text += "\n" + Texts.Format("GainAdditionalEffect", Shown(FixedAdditionalChanting), chanting);
        // The "for each" form wins over AppendActionDescription, since it already quotes the
        // action's own text.
        if (GainAdditionalChantingForEach)
            text +=
                "\n"
                + Texts.Format(
                    "GainAdditionalEffectForEach",
                    Shown(FixedAdditionalChantingForEach),
                    chanting,
                    GetRawLocalizedDescription(action)
                );
        else if (AppendActionDescription)
            text += (AppendActionDescriptionWithNewParagraph ? "\n" : Localized("Space")) + FillRaw(action, amount.InText);
        return text;

        // Only null falls back to the face's value, so a fixed amount of 0 is shown as 0.
        object Shown(int? fixedAmount) => new Amount(fixedAmount ?? amount.Base).InText;
    }
}
