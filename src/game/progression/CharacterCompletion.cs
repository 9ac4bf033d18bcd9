/*
 * Works out a character's completion as a sum of weighted shares, with the weights taken from
 * PlayerProgressionData. GetCharacterNonNeutralPercentage covers what belongs to the character's
 * own runs, and SetCharacterPercentageProgression adds achievements and discoveries to it and
 * stores the total on the character. PlayerProgressionData calls both when it works out the figure
 * for the whole game.
 */
namespace Ondrel;

/// <summary>How much of all that a character offers is done.</summary>
public static class CharacterCompletion
{
    private static PlayerProgressionData Weights => PlayerProgressionData.Instance;

    extension(Character character)
    {
        /// <summary>What the character's victories, experience and ladders are worth.</summary>
        public float GetCharacterNonNeutralPercentage()
        {
            var progression = character.CharacterProgression;
            var ladders = DifficultyLevels.Instance;
            // With every part complete this comes to 10 + 10 + 20 + 15 + 11 + 2 + 2 = 70. The
            // other 30 are for achievements and discoveries, which the whole-game figure adds once
            // and not per character.
            return (progression.OndrelHeartReached ? Weights.OndrelsHeartReachedPercentage : 0)
                + (character.CharacterAchievement.HasDefeatedOndrel ? Weights.OndrelDefeatedPercentage : 0)
                + Share.Of(progression.CharacterXP, progression.GetXPSumAmount()) * Weights.CharacterLevelUpPercentage
                + GetClimbedShare(progression.Anomaly, ladders.AnomalyLevel) * Weights.AnomalyLevelPercentage
                + GetClimbedShare(progression.Ondrel, ladders.OndrelLevel) * Weights.OndrelLevelPercentage
                + (progression.Anomaly.IsHiddenLevelDefeated ? Weights.HiddenDifficultyLevelsPercentage : 0)
                + (progression.Ondrel.IsHiddenLevelDefeated ? Weights.HiddenDifficultyLevelsPercentage : 0);
        }

        // Only sets the value on the progression; nothing is saved here. The achievements' figure
        // is multiplied by its weight of 15, so it has to be a fraction up to 1 for the total to
        // stay within 100.
        public void SetCharacterPercentageProgression() =>
            character.CharacterProgression.CharacterProgressionPercentage =
                character.GetCharacterNonNeutralPercentage()
                + AchievementsList.Instance.GetCharacterUnlockedAchievementsPercentage(character) * Weights.AchievementsPercentage
                + GetDiscoveredShare(character) * Weights.DiscoverSystemPercentage;
    }

    /// <summary>The share of the visible levels that are beaten: all below the highest that is unlocked.</summary>
    private static float GetClimbedShare(LadderProgress progress, DifficultyLevel ladder) =>
        progress.UnlockedLevel <= 0 ? 0
        : progress.IsTopDefeated ? 1
        : Share.Of(progress.UnlockedLevel - 1, ladder.MaxNonHiddenLevel);

    private static float GetDiscoveredShare(Character character)
    {
        var blessings = OmensListsList.Instance;
        var dice = AllPlayerDicesList.Instance;
        var sentinels = CompanionsListsList.Instance;
        // Found and all must count the same three kinds, or the share no longer ends at 1.
        var found =
            blessings.GetCharacterBlessingsDiscoveredAmount(character)
            + dice.GetAllPlayerDiceDiscoveredFromCharacterTotal(character)
            + sentinels.GetCharacterSentinelDiscoveredAmount(character);
        // A character without a list of blessings adds 0, but a list of sentinels must exist.
        var all =
            (blessings.GetOmensList(character)?.OmenDatas.Count() ?? 0)
            + dice.GetAllPlayerDiceFromCharacterTotalWithoutTutorialAndDebug(character)
            + sentinels.GetCompanionsList(character)!.Companions.Count();
        return Share.Of(found, all);
    }
}
