namespace Ondrel;

/// <summary>Zarove's own blessing: her dodge never runs out, and her random purifies strike twice.</summary>
public sealed class ApianLampOmenData : GainSomethingWithDrawBackOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.ApianLampOmenDataActive, this);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            base.OmenConvertedDescription(),
            Texts.Format("DodgeCantBeLower", EffectsList.Instance.DodgeEffect.MinimumDodgeAmountOnZarove),
            GetOmenRawLocalizedDescription()
        );
}
