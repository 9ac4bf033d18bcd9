/*
 * Fills two button descriptions with soul heat figures each time they are asked for, so they
 * follow the language and the state of the moment.
 */
namespace Ondrel;

public sealed class SoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    /// <summary>
    /// The reset sentence is lowered because it continues the turn phrase; a held Fervorous Sundial
    /// shows "∞" for the maximum.
    /// </summary>
    public override string GetLocalizedDescription(string id) =>
        SmartText.Format(
            Texts.GetLocalizedString(id),
            Texts.GetLocalizedAtTheStartOfYourTurn(withSpace: true) + Texts.GetLocalizedResetSoulHeat().LowercaseFirst(),
            RavaviOmensHandler.Instance.FervorousSundialOmenAction.IsHeld ? "∞" : SoulHeat.MaxSoulHeat
        );
}

public sealed class EvilSoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        SmartText.Format(
            Texts.GetLocalizedString(id),
            EvilSoulHeat.EvilSoulHeatMaxCounter,
            Texts.GetLocalizedAtTheEndOfEnemiesTurn(withSpace: false)
        );
}
