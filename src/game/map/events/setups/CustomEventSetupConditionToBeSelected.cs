/*
 * Decides whether an event may be drawn for the player, from the blessings, dice and companions
 * held at that moment. The blessing lists shut the event out, while each flag that is set adds a
 * demand, and all demands must be met. The fountain asks for its price on top of these.
 */
namespace Ondrel;

/// <summary>What a player must have, or must not have, to come across an event.</summary>
[Kind("event_conditions")]
public class CustomEventSetupConditionToBeSelected : DataAsset
{
    public IReadOnlyList<OmenData> BlessingsThatMuteEventWhenPlayerHasAnyOfThem { get; init; } = [];

    public IReadOnlyList<OmenData> BlessingsThatMuteEventWhenPlayerHasAllOfThem { get; init; } = [];

    public bool AnyDiceOnPool { get; init; }

    public bool AnyStarterDieOnPool { get; init; }

    public bool AtLeastOneDieThatIsNotAStarterOnPool { get; init; }

    public bool HaveAtLeastOneSentinel { get; init; }

    public virtual bool CheckConditionToBeSelected()
    {
        var held = PlayerCurrentOmens.Instance;
        var pool = PlayerDiceHolder.Instance.DicePool;
        var starter = DiceTier.StarterDieTier;
        var all = BlessingsThatMuteEventWhenPlayerHasAllOfThem;
        // The second list is counted first, so that an empty one mutes nobody.
        var isMuted =
            held.PlayerHasAnyOfThisBlessings(BlessingsThatMuteEventWhenPlayerHasAnyOfThem)
            || (all.Count > 0 && held.PlayerHasAllOfTheseBlessings(all));
        // A flag that is not set passes without a look at the pool or the companions.
        return !isMuted
            && (!AnyDiceOnPool || pool.GetDicesAmount() > 0)
            && (!AnyStarterDieOnPool || pool.GetDiceAmountFromSpecificTier(starter) > 0)
            && (!AtLeastOneDieThatIsNotAStarterOnPool || pool.GetDiceAmountExceptSpecificTier(starter) > 0)
            && (!HaveAtLeastOneSentinel || CurrentCompanions.Instance.HasCompanions);
    }
}

/// <summary>The fountain is found only by a player who can pay it in one way or the other.</summary>
public sealed class MysteriousFountainConditionToBeSelected : CustomEventSetupConditionToBeSelected
{
    public required MysteriousFountainLoseStarShardsEventAction MysteriousFountainLoseStarShardsEventAction { get; init; }

    public override bool CheckConditionToBeSelected()
    {
        var player = PlayerData.Instance;
        // With exactly 1 heart only gold can pay: at a price of 50, 49 gold fails and 50 passes.
        // Any other number of hearts passes whatever the gold.
        var canPay =
            player.CurrentPlayerHearts != 1 || player.CurrentGold >= MysteriousFountainLoseStarShardsEventAction.LoseStarShardsAmount;
        return canPay && base.CheckConditionToBeSelected();
    }
}
