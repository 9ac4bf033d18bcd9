/*
 * The bonus and the blinking icon depend on the same check for exactly one heart: the base class
 * asks for the bonus at each purify, and the hub reports changes of the hearts.
 */
namespace Ondrel;

/// <summary>Adds to the player's purification while only one heart is left.</summary>
public sealed class AzimuthRingOmenData : PurifyBonusOmenData
{
    private static bool IsOnLastHeart => PlayerData.Instance.CurrentPlayerHearts == 1;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(PurifyHub.OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback, ShowWhetherItHolds);
        // The hook tells only of later changes, so a blessing gained on the last heart needs this
        // first check to blink.
        ShowWhetherItHolds();
    }

    public override string OmenConvertedDescription() =>
        Join(GetOmenRawLocalizedDescription(), GetDealAdditionalPurifyLocalizedDescription(ActionValue));

    protected override int TakeBonus() => TakeBonusIf(IsOnLastHeart);

    private void ShowWhetherItHolds() => Icon?.ToggleBlinkingFeedback(IsOnLastHeart);
}
