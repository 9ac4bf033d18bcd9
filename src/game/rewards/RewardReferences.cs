/*
 * Holds settable references that scene objects are put into and rewards read from, so a reader
 * must expect an empty Value, as OmenReward does.
 */
namespace Ondrel;

/// <summary>The panels and props of the scene in play, for the rewards, which outlive it.</summary>
public sealed class RewardReferences
{
    public static RewardReferences Instance => World.Current.Get<RewardReferences>();

    public SceneObjectReference EventsPanel { get; } = new();

    public SceneObjectReference EventBattleHandler { get; } = new();

    public SceneObjectReference DiceRewardPanel { get; } = new();

    /// <summary>
    /// OmenReward creates the panel and sets it here when it finds none, then keeps using it.
    /// </summary>
    public SceneObjectReference OmenRewardPanel { get; } = new();

    public SceneObjectReference CompanionRewardPanel { get; } = new();

    public SceneObjectReference ChestRewardProp { get; } = new();

    public SceneObjectReference TelescopeRewardProp { get; } = new();

    public SceneObjectReference ShrineProp { get; } = new();

    public SceneObjectReference BattleVictoryPanel { get; } = new();
}
