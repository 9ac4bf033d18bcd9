namespace Ondrel;

/// <summary>The event of the golden chest that may bite.</summary>
public sealed class CorruptedChestBattleCustomEventSetup : CustomEventSetup
{
    /// <summary>Either chest gives this. Its figure is the one that the player finds.</summary>
    public required DiceClearingReward CorruptedChestClearingReward { get; init; }

    [Range(0, 100)]
    public int CorruptedChestChance { get; init; }

    /// <summary>One for each area; the last holds for those beyond.</summary>
    public IReadOnlyList<BattleCorruptedAnimals> CorruptedChestPackages { get; init; } = [];

    public required SoundEvent CorruptedChestRevealSFX { get; init; }

    public override void SetupScene()
    {
        MapHandler.Instance.SetClearingReward(CorruptedChestClearingReward, goToEndOfBattleState: false);
        new SceneObject(nameof(CorruptedChestBattleHandler)).Add<CorruptedChestBattleHandler>(handler => handler.Setup = this);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            CorruptedChestPackages.Count > 0
                && CorruptedChestPackages.All(static package => package.CorruptedAnimals is [{ UnitsMiscData: not null }]),
            "The chest fights alone, and tells of its fall through its UnitsMiscData",
            nameof(CorruptedChestPackages)
        );
    }
}
