namespace Ondrel;

/// <summary>A shopkeeper takes the blessing's value off every price, in percent.</summary>
public sealed class VeduzusZavezGiftOmenData : OmenData
{
    /// <summary>In the forge shop; else in the sentinel shop.</summary>
    public bool VeduzuGift { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        var hub = MiscOmensHandler.Instance;
        Subscribe(VeduzuGift ? hub.VeduzusGiftDiscountAmount : hub.ZavezsGiftDiscountAmount, ActionValue);
    }
}
