namespace Ondrel;

public sealed class SoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        Texts.Format(
            id,
            Texts.GetLocalizedOpening("AtTheStartOfYourTurn") + Texts.GetLocalizedString("ResetSoulHeat").LowercaseFirst(),
            RavaviOmensHandler.Instance.FervorousSundialOmenAction.IsHeld ? "∞" : SoulHeat.MaxSoulHeat
        );
}

public sealed class EvilSoulHeatCustomButtonDescriptionData : CustomButtonDescriptionData
{
    public override string GetLocalizedDescription(string id) =>
        Texts.Format(id, EvilSoulHeat.EvilSoulHeatMaxCounter, Texts.GetLocalizedString("AtTheEndOfEnemiesTurn"));
}
