/*
 * Registers itself in a hook list, and answers with a new list that has the star blessing after
 * the battle's own rewards.
 */
namespace Ondrel;

/// <summary>Every battle also gives a star blessing.</summary>
public sealed class BlessedPathRunModifier : RunModifier
{
    public required OmenReward StarBlessingReward { get; init; }

    public override void Initialize() => Hooks.BlessedPathRunModifier.Add(this);

    public IReadOnlyList<Reward> GetBattleModifiedRewards(IReadOnlyList<Reward> rewards) => [.. rewards, StarBlessingReward];
}
