namespace Ondrel;

/// <summary>The soul's heat has no limit, and every change that ends above ten fires the blessing.</summary>
public sealed class FervorousSundialOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.FervorousSundialOmenAction, () => PopUpAndFire(target: null));
    }

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, ActionClause);
}
