namespace Ondrel;

/// <summary>All relief is larger, and that of enemies acts before they do.</summary>
public sealed class RegalKhepreshOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(static slot => RavaviOmensHandler.Instance.TaintedKhepreshOmenAction = slot, PopUp);
        Occupy<Func<int, int>>(
            static slot => RavaviOmensHandler.Instance.TaintedKhepreshReliefOmenAction = slot,
            amount => amount + ActionValue
        );
    }

    public override string OmenConvertedDescription() =>
        Format(OmenIDDescription, Texts.GetLocalizedAtTheEndOfYourTurn(withSpace: false).LowercaseFirst().RemoveLast(), ActionValue);
}
