namespace Ondrel;

/// <summary>
/// Does one thing to the run when it is given. A reward of a node ends by entering the end of battle again, which gives
/// the next; one that opens a panel leaves that to the panel.
/// </summary>
[Kind("rewards")]
public abstract class Reward : DataAsset
{
    private const int LastChapter = 3;

    /// <summary>The name as it is shown, or its key where the class looks it up.</summary>
    public string RewardName { get; init; } = "";

    /// <summary>Needed by every reward that a battle gives.</summary>
    public RewardPreview? Preview { get; init; }

    /// <summary>Gives it to the player.</summary>
    public abstract void GetReward();

    public virtual string GetRewardName() => RewardName;

    /// <summary>Names so many of the same at once.</summary>
    public virtual string GetRewardName(int amount) =>
        amount == 1 ? GetRewardName() : SmartText.Format(LocalizationManager.Instance.GetLocalizedString(RewardName + "Multiple"), amount);

    public virtual RewardPreview? GetPreview() => Preview;

    /// <summary>On to the next reward of the node.</summary>
    protected static void End() => GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();

    /// <summary>Chapters count from 1, and Ondrel's Heart is also a part of the last one.</summary>
    protected static bool IsMutedInThisChapter(IReadOnlyList<int> chapterMute)
    {
        var map = MapHandler.Instance;
        return chapterMute.Contains(map.CurrentAreaIndex + 1) || (map.IsOnOndrelsHeart && chapterMute.Contains(LastChapter));
    }
}

/// <summary>A reward whose panel asks before it changes anything.</summary>
public abstract class ConfirmReward : Reward
{
    private const float SecondsBeforePanel = .6f;

    public sealed override void GetReward() => GetReward(onAfterConfirmingAction: null);

    /// <summary>The action runs once the player has confirmed: a shop takes its price then.</summary>
    public abstract void GetReward(Action? onAfterConfirmingAction);

    /// <summary>The scene is seen for a moment before a panel covers it.</summary>
    protected static void OpenPanel(bool isAtOnce, Action open)
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        InvokeAlternatives.InvokeNowOrLater(isAtOnce || GameplayHandler.Instance.DisableRewardsAnimation ? 0 : SecondsBeforePanel, open);
    }
}
