/*
 * Builds a ladder's description in two passes: the first lists the rungs up to the current level,
 * the second inserts the ladder's info text above them. Both must see the same kind of scene,
 * since a head line comes first only outside battle.
 */
namespace Ondrel;

/// <summary>Lists all that the chosen level of a ladder brings.</summary>
public sealed class DifficultyLevelDescriptionData : ButtonDescriptionData
{
    public DifficultyLevel DifficultyLevel { get; init; } = null!;

    public override string GetLocalizedDescription()
    {
        // Range throws on a negative count, hence the lower bound; level 3 lists rungs 1 to 3,
        // level 0 none.
        var level = Math.Clamp(DifficultyLevel.GetCurrentDifficultyLevelIndex(), 0, DifficultyLevel.HiddenLevel);
        var head = GameScenesUtils.IsBattleScene() ? "" : DifficultyLevel.GetUnlockedAmountLocalized() + "\n";
        return head
            + string.Concat(
                Enumerable.Range(1, level).Select(rung => $"- {DifficultyLevel.GetLocalizedDifficultyLevelDescription(rung)}\n")
            );
    }

    public override string GetAfterTintingLocalizedDescription(string description)
    {
        // Just past the head's line break; without one, -1 + 1 gives the very start.
        var place = GameScenesUtils.IsBattleScene() ? 0 : description.IndexOf('\n') + 1;
        return description.Insert(place, DifficultyLevel.GetDifficultyLevelInfoDescription() + "\n");
    }

    public override IReadOnlyList<Effect> GetEffects() =>
        [.. DifficultyLevel.GetDifficultyLevelEveryXTurnsEffects(), .. DifficultyLevel.GetDifficultyLevelEffectsForTags()];

    public override IReadOnlyList<Tag> GetTags() => DifficultyLevel.GetDifficultyLevelTagsForTags();
}
