namespace Ondrel;

/// <summary>Lets the player pick a die of the pool, and gives copies of it.</summary>
public sealed class DuplicateDiceReward : ConfirmReward
{
    private const string DuplicateDiceXTimesID = "DuplicateDiceXTimes",
        DuplicateAnyDieXTimesID = "DuplicateAnyDieXTimes";

    [Range(1)]
    public int DuplicateDiceAmount { get; init; } = 1;

    /// <summary>Epic dice can be picked too.</summary>
    public bool AnyDie { get; init; }

    /// <summary>What the player reads who has no die that can be copied.</summary>
    public string? Obstacle =>
        DuplicateDicePanel.FindDice(withEpic: AnyDie).Count > 0
            ? null
            : LocalizationManager.Instance.GetLocalizedString("OptionNoDieToDuplicate");

    public override string GetRewardName() =>
        SmartText.Format(
            LocalizationManager.Instance.GetLocalizedString(AnyDie ? DuplicateAnyDieXTimesID : DuplicateDiceXTimesID),
            DuplicateDiceAmount
        );

    public override void GetReward(Action? onAfterConfirmingAction) =>
        OpenPanel(isAtOnce: MapHandler.Instance.IsShopSetup || MapHandler.Instance.IsEventSetup, () =>
        {
            DuplicateDicePoolCanvas.Take().SetOnAfterConfirmingAction(onAfterConfirmingAction);
            var channels = PoolEditChannels.Current;
            for (var i = 0; i < DuplicateDiceAmount; i++)
                (AnyDie ? channels.OnDuplicateAnyDiceReward : channels.OnDuplicateDiceReward).Raise();
        });
}
