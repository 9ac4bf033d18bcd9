namespace ZR;

/// <summary>What the stores and the consoles know an achievement by.</summary>
public readonly record struct AchievementData(string AchievementId, long StadiaAchievementId, int Ps4AchievementId, int Ps5AchievementId)
{
    public override string ToString() =>
        $"{nameof(AchievementData)} AchievementId:{AchievementId} StadiaAchievementId:{StadiaAchievementId} Ps4AchievementId:{Ps4AchievementId} Ps5AchievementId:{Ps5AchievementId}";
}
