namespace Ondrel;

/// <summary>All relief is larger, and that of enemies acts before they do.</summary>
public sealed class RegalKhepreshOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.TaintedKhepreshOmenAction, PopUp);
        Subscribe(RavaviOmensHandler.Instance.TaintedKhepreshReliefOmenAction, amount => amount + ActionValue);
    }

    public override string OmenConvertedDescription() =>
        Texts.Format(OmenIDDescription, Texts.GetLocalizedString("AtTheEndOfYourTurn").LowercaseFirst().RemoveLast(), ActionValue);
}
