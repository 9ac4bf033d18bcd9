/*
 * Judges a won run as it stands at that moment and unlocks the achievements it has earned.
 * FinalVictoryPanel calls Check once the victory is shown. Check reads the player, map, score,
 * sentinels, blessings and dice from their shared instances, and hands the last three to a helper
 * each. Goals with a plain condition are unlocked directly, while those that depend on a reached
 * number pass it to UnlockAt.
 */
namespace Ondrel;

/// <summary>The goals that are judged when a run is won, at the gate or in the Heart.</summary>
public static class FinalVictoryAchievements
{
    private static PlayerData Player => PlayerData.Instance;

    private static AchievementData OndrelsSaviorsAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData PurificationAvatarAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData AnomalyControlAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData AnomalyMasterAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData UnbeatableAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData ArtificerAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData SentinelPhobicAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData FavoredbytheCosmosAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData SkepticalAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData PocketZizadudavAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData ZizadudavofHoldingAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData UnepicHeroAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData DiceSpecialistAchievementData => AssetsReference.Asset<AchievementData>();

    public static void Check()
    {
        // These goals need a victory in the Heart; all the others count at the gate as well.
        if (MapHandler.Instance.IsOnOndrelsHeart)
            CheckHeart();
        // Both anomaly goals are given the same level, and each is judged by its own data.
        AnomalyControlAchievementData.UnlockAt(Player.CurrentRunAnomalyLevel);
        AnomalyMasterAchievementData.UnlockAt(Player.CurrentRunAnomalyLevel);
        // A single heart lost in any battle that the counter has recorded rules this out.
        if (PlayerScoreXPData.Instance.HeartsLostOnBattleCounter == 0)
            UnbeatableAchievementData.Unlock();
        CheckSentinels(CurrentCompanions.Instance);
        CheckBlessings(PlayerCurrentOmens.Instance.GetOmenDataList());
        CheckDice(PlayerDiceHolder.Instance.DicePool);
    }

    private static void CheckHeart()
    {
        // A character without an achievement of its own is passed over.
        Player.CurrentCharacter.CharacterAchievement.HeroAchievementData?.Unlock();
        if (CharactersList.Instance.AllCharactersDefeatedOndrel())
            OndrelsSaviorsAchievementData.Unlock();
        PurificationAvatarAchievementData.UnlockAt(Player.CurrentRunOndrelLevel);
    }

    private static void CheckSentinels(CurrentCompanions sentinels)
    {
        // Full levels alone are not enough, as two sentinels are required as well.
        if (sentinels.IsAllCompanionsOnMaxLevelAndHasTwoCompanions())
            ArtificerAchievementData.Unlock();
        if (!sentinels.HasCompanions)
            SentinelPhobicAchievementData.Unlock();
    }

    private static void CheckBlessings(List<OmenData> blessings)
    {
        FavoredbytheCosmosAchievementData.UnlockAt(blessings.Count);
        // An empty list passes this test too, so a run without any blessing counts just like one
        // with starter blessings only.
        if (blessings.TrueForAll(static blessing => blessing.OmenTier == OmenTier.Starter))
            SkepticalAchievementData.Unlock();
    }

    private static void CheckDice(PlayerDiceInventoryData pool)
    {
        var amount = pool.GetDicesAmount();
        // This goal asks for few dice, so the amount is compared here as an upper limit: with a
        // limit of 5, a pool of 5 still earns it and 6 does not.
        if (amount <= PocketZizadudavAchievementData.AchievementVariableAmount)
            PocketZizadudavAchievementData.Unlock();
        ZizadudavofHoldingAchievementData.UnlockAt(amount);
        if (pool.GetDiceAmountFromSpecificTier(DiceTier.EpicDiceTier) == 0)
            UnepicHeroAchievementData.Unlock();
        // Starter dice are left out of the count. Starters alone give 0 and starters with one
        // other tier give 1, which both pass; two other tiers give 2 and fail.
        if (pool.GetDifferentDiceTierList().Count(tier => tier != DiceTier.StarterDieTier) <= 1)
            DiceSpecialistAchievementData.Unlock();
    }
}
