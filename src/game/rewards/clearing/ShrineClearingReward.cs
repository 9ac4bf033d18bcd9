/*
 * Gives a pooled shrine its prayers, figure and loop sound when the base class's SpawnRewardProp
 * calls InitializeRewardProp, and refuses content with more prayers than the prop can hold, or
 * with none.
 */
namespace Ondrel;

/// <summary>A shrine. It gives nothing by itself: the prayer that the player chooses names the rewards.</summary>
public sealed class ShrineClearingReward : ClearingReward
{
    /// <summary>
    /// Without a template SpawnRewardProp does nothing, and there would be no shrine to pray at.
    /// </summary>
    public ShrineClearingReward() => RewardPropTemplate = ShrineProp.Template;

    public required ButtonCustomEventSetup ButtonCustomEventSetup { get; init; }

    public required string ShrineFigure { get; init; }

    public SoundEvent? ShrineSFXLoopSFX { get; init; }

    protected override void InitializeRewardProp(SceneObject prop) =>
        prop.Get<ShrineProp>()!.Initialize(ButtonCustomEventSetup, ShrineFigure, ShrineSFXLoopSFX);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        CheckFigure(check, ShrineFigure, nameof(ShrineFigure));
        check.That(
            ButtonCustomEventSetup.EventButtonDatas.Count is > 0 and <= ShrineProp.MostPrayers,
            "A shrine has from one to four prayers",
            nameof(ButtonCustomEventSetup)
        );
    }
}
