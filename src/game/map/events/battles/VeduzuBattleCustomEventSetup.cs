namespace Ondrel;

/// <summary>The event in which Veduzu runs wild.</summary>
public sealed class VeduzuBattleCustomEventSetup : CustomEventSetup
{
    /// <summary>Holds a <see cref="VeduzuBattleFakeReward"/> and nothing else.</summary>
    public required ClearingReward VeduzuBattleFakeClearingReward { get; init; }

    public required ClearingReward VeduzuBattlePlayerPurifiedVeduzuClearingReward { get; init; }

    /// <summary>Veduzu and Zavez. As the source of corruption Veduzu is never shuffled, and always stands second.</summary>
    public required BattleCorruptedAnimals VeduzuBattleBattleCorruptedAnimals { get; init; }

    public required SoundEvent AntiquarianScreamingSFX { get; init; }

    public override void SetupScene()
    {
        MapHandler.Instance.SetClearingReward(VeduzuBattleFakeClearingReward, goToEndOfBattleState: false);
        new SceneObject(nameof(VeduzuBattleHandler)).Add<VeduzuBattleHandler>(handler => handler.Setup = this);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            VeduzuBattleFakeClearingReward.Rewards is [VeduzuBattleFakeReward],
            "After the battle, only the story goes on",
            nameof(VeduzuBattleFakeClearingReward)
        );
        check.That(
            VeduzuBattleBattleCorruptedAnimals.CorruptedAnimals
                is [{ CorruptionSource: true, IgnoreCorruptionSourcePositioning: false, UnitsMiscData: not null }, _],
            "Veduzu comes first, as a source of corruption with UnitsMiscData, and Zavez second",
            nameof(VeduzuBattleBattleCorruptedAnimals)
        );
    }
}

/// <summary>Gives nothing: it hands the stage back to the story once the battle is over.</summary>
public sealed class VeduzuBattleFakeReward : Reward
{
    public override void GetReward()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        RewardChannels.Current.OnVeduzuBattleEnded.Raise();
    }
}
