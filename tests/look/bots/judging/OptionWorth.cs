/*
 * Puts a price in star shards on an event's option, so that unlike offers can be compared by one
 * number. The public Of matches the option's type; options that carry a ClearingReward go on to
 * the overload that sums its rewards, each priced by the last overload. Prices depend on the
 * player's present hearts, dice and sentinels, so the same option can be worth more or less later
 * in a run.
 */
namespace Ondrel.Look;

/// <summary>What an event's option or a prayer is worth, in star shards. Walking on is worth nothing.</summary>
internal static class OptionWorth
{
    /// <summary>
    /// These share the scale of GoldReward, whose amount counts one for one, so changing one shifts
    /// it against plain shards too.
    /// </summary>
    private const float StarBlessing = 90,
        EpicDie = 100,
        BetterDie = 45,
        SentinelLevel = 40,
        Curse = -120;

    /// <summary>The fewer are left, the dearer each one is.</summary>
    private static float Heart => 330f / PlayerData.Instance.CurrentPlayerHearts;

    private static List<RuntimeCompanion> Sentinels => CurrentCompanions.Instance.RuntimeCompanions;

    /// <summary>
    /// Costs are taken off the gain, so a result can be negative. A fountain that takes 30 shards
    /// is worth 45 - 15 = 30. A dive for 2 blessings at 50 percent, with 3 hearts left, is worth 90
    /// - 110 = -20. An option of a type not listed counts as 0, like walking on.
    /// </summary>
    public static float Of(EventAction option) =>
        option switch
        {
            RewardEventAction gift => Of(gift.ClearingReward),
            TempleOfTheBlindGodOmenDataEventAction temple => Of(temple.ClearingReward),
            // The other blessings of events take something away first.
            OmenDataEventAction blessing => blessing.OmenData is OnNewRuneOmenData { AddRune: true, LoseRune: false } ? StarBlessing : 10,
            ForgeDiceRewardEventAction forge => BetterDie + forge.ForgeDiceReward.DiceFace.ActionValue,
            ElderDicesmithEventAction bargain => Of(bargain.Reward) - bargain.DiceToDestroyAmount * BetterDie,
            MysteriousFountainLoseStarShardsEventAction fountain => StarBlessing / 2 - fountain.LoseStarShardsAmount / 2f,
            MysteriousFountainLoseHeartEventAction dive => dive.StarBlessingAmount * StarBlessing * dive.GainStarBlessingChance / 100
                - Heart,
            SentinelJunkyardEventAction => Sentinels.Sum(static sentinel => EpicDie - (sentinel.CompanionLevel + 3) * SentinelLevel),
            ForsakenPlanetariumEventAction => StarBlessing,
            StartingEffectToSentinelEventAction or DiceCageEventAction or DicesmithStatueGainRandomDiceEventAction => BetterDie,
            _ => 0,
        };

    private static float Of(ClearingReward rewards) => rewards.GetRewards().Sum(Of);

    /// <summary>
    /// Some rewards count only while they can be used: shards if gold can be earned, a sentinel if
    /// there is room, a destroyed die if the pool stays at or above its minimum. Unlisted rewards
    /// count as a better die, not as nothing.
    /// </summary>
    private static float Of(Reward reward) =>
        reward switch
        {
            GoldReward shards => PlayerData.Instance.CanEarnGold ? shards.GoldAmount : 0,
            GainHeartReward => Heart,
            SacrificeHeartReward => -Heart,
            OmenReward blessing => blessing.SpecificOmenDataReward is CursedFlagOmenData ? Curse : StarBlessing,
            DiceReward => EpicDie,
            DuplicateDiceReward copies => copies.DuplicateDiceAmount * BetterDie,
            DestroyDiceReward => PlayerDiceHolder.Instance.DicePool.GetDicesAmount() > PoolEditBot.FewestDice ? BetterDie : 0,
            CompanionReward => Sentinels.Count < CurrentCompanions.MaxCompanions ? 3 * SentinelLevel : 0,
            CompanionDuplicateReward => Sentinels.Count == 1 ? 3 * SentinelLevel : 0,
            CompanionMaxUpgradeReward => SentinelLevel
                * (CompanionData.MaxLevel - Sentinels.Min(static sentinel => sentinel.CompanionLevel)),
            AllCompanionUpgradeReward => SentinelLevel * Sentinels.Count(static sentinel => !sentinel.IsOnMaxLevel),
            _ => BetterDie,
        };
}
