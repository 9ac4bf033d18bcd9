namespace Ondrel;

/// <summary>Acts when the player's purification in one turn adds up to its mark exactly. To pass the mark spends the blessing.</summary>
public sealed class AncientHelmOmenData : OncePerTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VizuvodadOmensHandler.Instance.AncientHelmOmenAction, AddUp);
    }

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, TriggerAmount, ActionClause.RemoveLast());

    private void AddUp(int purifyAmount)
    {
        if (AlreadyUsed)
            return;
        SetCounter(Counter + purifyAmount);
        if (Counter < TriggerAmount)
        {
            Icon?.UpdateOmenCounter();
            return;
        }
        Rest();
        if (Counter > TriggerAmount)
            return;
        PopUp();
        ActivateOmenWithoutCounter(target: null);
    }
}
