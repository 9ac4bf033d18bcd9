/*
 * Raises the levels of sentinels as a reward, either one that is singled out or several through an
 * event. The two classes for one sentinel only fill in the steps of OwnCompanionReward.GetReward,
 * which gives to a lone sentinel directly, then tries the obvious taker, and only then asks the
 * player. The other two raise an event with the amount and leave the rest to its listeners.
 */
namespace Ondrel;

public sealed class CompanionUpgradeReward : OwnCompanionReward
{
    [Range(1, CompanionData.MaxLevel)]
    public int CompanionUpgradeAmount { get; init; } = 1;

    /// <summary>Between two sentinels at the top the player could neither choose nor back out.</summary>
    protected override bool HasTaker => base.HasTaker && !Current.IsAllCompanionsOnMaxLevelAndHasTwoCompanions();

    /// <summary>
    /// Asked only when there is more than one sentinel; null passes the choice to the player.
    /// </summary>
    protected override SceneObject? ObviousTaker => Current.IsOneCompanionAlreadyOnMaxLevelGetTheOtherCompanion();

    protected override void GiveTo(CompanionInitializer sentinel) => sentinel.UpgradeCompanionXTimes(CompanionUpgradeAmount);

    protected override void LetPlayerChoose() => Channels.OnChooseCompanionUpgrade.Raise(CompanionUpgradeAmount);

    /// <summary>
    /// Calls End in place of the base's return to the event.
    /// </summary>
    protected override void EndWithoutTaker() => End();
}

/// <summary>An event's gift: one sentinel rises to the top at once.</summary>
public sealed class CompanionMaxUpgradeReward : OwnCompanionReward
{
    protected override SceneObject? ObviousTaker => Current.IsOneCompanionAlreadyOnMaxLevelGetTheOtherCompanion();

    protected override void GiveTo(CompanionInitializer sentinel) => sentinel.MaxUpgradeCompanion();

    protected override void LetPlayerChoose() => Channels.OnChooseCompanionToMaxUpgrade.Raise();
}

public sealed class AllCompanionUpgradeReward : Reward
{
    [Range(1, CompanionData.MaxLevel)]
    public int CompanionUpgradeAmount { get; init; } = 1;

    public override void GetReward() => CompanionChannels.Current.OnGainAllCompanionUpgradeReward.Raise(CompanionUpgradeAmount);
}

public sealed class RandomCompanionUpgradeReward : Reward
{
    [Range(1, CompanionData.MaxLevel)]
    public int CompanionUpgradeAmount { get; init; } = 1;

    public override void GetReward() => CompanionChannels.Current.OnGainRandomCompanionUpgradeReward.Raise(CompanionUpgradeAmount);
}
