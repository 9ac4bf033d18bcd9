namespace Ondrel;

public sealed class VevuvuCharacterAchievement : CharacterAchievement
{
    private AchievementData PlagueDoctorAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    private SadisticPlanAchievementData SadisticPlanAchievementData => field ??= AssetsReference.Asset<SadisticPlanAchievementData>();

    public override void OnStartEndOfBattleState() => PlagueDoctorAchievementData.Unlock();

    public override void OnEnemyPurified(
        int purifyAmount,
        CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats,
        SceneObject? source
    ) => SadisticPlanAchievementData.SadisticPlanUnlock(corruptedAnimalCorruptionStats, source);
}

public sealed class VizuvodadCharacterAchievement : CharacterAchievement
{
    private AchievementData BoundlessasOceanAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    public override void OnEnemyPurified(
        int purifyAmount,
        CorruptedAnimalCorruptionStats corruptedAnimalCorruptionStats,
        SceneObject? source
    )
    {
        if (purifyAmount == EffectsValues.INFINITY_PURIFY)
            BoundlessasOceanAchievementData.Unlock();
    }
}

public sealed class VadorezoCharacterAchievement : CharacterAchievement
{
    public override void NewCompanionAcquired(CompanionData companionData) =>
        PlayerData.Instance.VarideruvidivuzoAchievementData.NewCompanionAcquiredAddToVarideruvidivuzoCompanionsCollectedList(companionData);
}

public sealed class ZaroveCharacterAchievement : CharacterAchievement
{
    private CriticalTwistAchievementData CriticalTwistAchievementData => field ??= AssetsReference.Asset<CriticalTwistAchievementData>();

    public override void OnUnitPurified(int purifyAmount, SceneObject? source) =>
        CriticalTwistAchievementData.CriticalTwistUnlock(purifyAmount, source);
}

public sealed class DuzuvCharacterAchievement : CharacterAchievement
{
    private AchievementData ReflexiveMindAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    public override void OnStartEndOfBattleState() => ReflexiveMindAchievementData.Unlock();
}
