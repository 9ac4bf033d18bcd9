/*
 * Adds a bonus that depends on the tier of the die being cast: TakeBonus looks the tier up in the
 * list, and the base class adds the result to the purify.
 */
namespace Ondrel;

public sealed class PhotonGloveValues
{
    public DiceTier DiceTier { get; init; } = null!;

    public int PurifyIncreaseAmount { get; init; }
}

/// <summary>Adds to the purification of dice of certain tiers.</summary>
public sealed class PhotonGloveOmenData : PurifyBonusOmenData
{
    public IReadOnlyList<PhotonGloveValues> PhotonGloveValues { get; init; } = [];

    public override string OmenConvertedDescription() =>
        Lines([
            .. PhotonGloveValues.Select(entry =>
                SmartText.Format(GetBaseDescription(), entry.DiceTier.GetLocalizedDiceTierWithDie(), entry.PurifyIncreaseAmount)
            ),
        ]);

    protected override int TakeBonus()
    {
        // Anything but a die gives a null tier, which matches no entry whose tier is set, so the
        // bonus is then 0.
        var tier = (BattleHandler.Instance.LateCurrentActionInstance as DiceInstance)?.Dice.DiceTier;
        // The order of the list matters: of two entries for one tier, the first is paid.
        if (PhotonGloveValues.FirstOrDefault(entry => entry.DiceTier == tier) is not { } bonus)
            return 0;
        Icon?.PlayOmenShakeFeedback();
        return bonus.PurifyIncreaseAmount;
    }
}
