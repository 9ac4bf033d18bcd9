/*
 * Decides whether something must still be kept from the player, with one condition for each
 * subclass. IsHidden asks the current progress at every call and stores nothing, so the answer
 * changes as soon as the progress does. The base class hides nothing.
 */
namespace Ondrel;

/// <summary>Keeps an achievement or a statistic from telling of something that the player has yet to find.</summary>
[Kind("hidden_handlers")]
public class AchievementDataHiddenHandler : DataAsset
{
    public virtual bool IsHidden() => false;
}

public sealed class AchievementUnlockedAchievementDataHiddenHandler : AchievementDataHiddenHandler
{
    public AchievementData AchievementData { get; init; } = null!;

    public override bool IsHidden() => !AchievementData.IsUnlocked();
}

public sealed class AllCharactersReachedOndrelHeartAchievementDataHiddenHandler : AchievementDataHiddenHandler
{
    public override bool IsHidden() => !CharactersList.Instance.AllCharactersReachedOndrelHeart();
}

public sealed class AtLeastOneCharactersReachedOndrelHeartAchievementDataHiddenHandler : AchievementDataHiddenHandler
{
    /// <summary>
    /// Once one of several characters has got there, this reveals, while the handler that waits for
    /// all of them still hides.
    /// </summary>
    public override bool IsHidden() => CharactersList.Instance.NoCharactersReachedOndrelHeart();
}

public sealed class CharacterUnlockedAchievementDataHiddenHandler : AchievementDataHiddenHandler
{
    public Character Character { get; init; } = null!;

    public override bool IsHidden() => !Character.CharacterProgression.CharacterUnlocked;
}
