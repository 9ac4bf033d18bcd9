/*
 * Hands its chest figure and golden flag to the chest prop, whose template the constructor sets so
 * that the base class's SpawnRewardProp can fetch one from the pool and call InitializeRewardProp.
 */
namespace Ondrel;

/// <summary>A chest of dice.</summary>
public sealed class DiceClearingReward : ClearingReward
{
    public DiceClearingReward() => RewardPropTemplate = ChestRewardProp.Template;

    public required string ChestFigure { get; init; }

    /// <summary>The chest is golden.</summary>
    public bool EpicDie { get; init; }

    protected override void InitializeRewardProp(SceneObject prop) =>
        prop.Get<ChestRewardProp>()!.InitializeChest(ChestFigure, EpicDie, corruptedChestBattle: false);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        CheckFigure(check, ChestFigure, nameof(ChestFigure));
    }
}
