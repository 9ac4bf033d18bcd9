/*
 * Turns purification left over on the player or a sentinel into the blessing's action, whose
 * strength is that excess divided by PurifyDivider.
 */
namespace Ondrel;

/// <summary>Fires with a share of the excess.</summary>
public sealed class AstriumSoulOmenData : PlayerAndSentinelsExceededPurifyOmenData
{
    [Range(1)]
    public int PurifyDivider { get; init; } = 2;

    public override string OmenConvertedDescription()
    {
        var action = BattleAction!.GetActionDescription(EffectsValues.UNLOCKABLES_VALUE).RemoveLast().LowercaseFirst()!;
        var share = Texts.Format(OmenIDDescription, PurifyDivider, Texts.GetLocalizedString("RoundedDown"));
        return GetPurifyReceiveThatExceedDescription(Texts.GetLocalizedWhereX(action, y: false, share));
    }

    protected override void ExceededPurifyAction(int exceededPurifyAmount)
    {
        PopUp();
        // Integer division drops the remainder, as the description says: an excess of 5 with a
        // divider of 2 gives 2.
        ActivateOmenWithoutCounter(exceededPurifyAmount / PurifyDivider, target: null);
    }
}
