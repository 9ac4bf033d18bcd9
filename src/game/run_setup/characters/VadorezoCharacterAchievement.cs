namespace Ondrel;

/// <summary>Counts the different sentinels that the tinkerer has had in a run.</summary>
public sealed class VadorezoCharacterAchievement : CharacterAchievement
{
    private static VarideruvidivuzoAchievementData VarideruvidivuzoAchievementData =>
        AssetsReference.Asset<VarideruvidivuzoAchievementData>();

    public override void NewCompanionAcquired(CompanionData companionData) =>
        VarideruvidivuzoAchievementData.NewCompanionAcquiredAddToVarideruvidivuzoCompanionsCollectedList(companionData);
}
