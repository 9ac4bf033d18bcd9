/*
 * Fills the text found under the given id with a counter's limit and the moment at which something
 * happens to it. The two classes pass these in opposite order, so their texts number the places
 * differently.
 */
namespace Ondrel;

public sealed class SoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    /// <summary>A blessing takes it away.</summary>
    public static object Limit => RavaviOmensHandler.Instance.FervorousSundialOmenAction.IsHeld ? "∞" : SoulHeat.MaxSoulHeat;

    /// <summary>
    /// Place 0 takes the sentence about the reset, lowercased at its start because it runs on from
    /// the opening, and place 1 takes the limit.
    /// </summary>
    public override string GetLocalizedDescription(string id) =>
        Texts.Format(
            id,
            Texts.GetLocalizedOpening("AtTheStartOfYourTurn") + Texts.GetLocalizedString("ResetSoulHeat").LowercaseFirst(),
            Limit
        );
}

public sealed class EvilSoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        Texts.Format(id, EvilSoulHeat.EvilSoulHeatMaxCounter, Texts.GetLocalizedString("AtTheEndOfEnemiesTurn"));
}
