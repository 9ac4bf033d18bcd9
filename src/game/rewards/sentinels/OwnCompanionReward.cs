namespace Ondrel;

/// <summary>Does something to one of the run's own sentinels, and asks which only where there is a choice.</summary>
public abstract class OwnCompanionReward : Reward
{
    protected static CurrentCompanions Current => CurrentCompanions.Instance;

    protected static CompanionChannels Channels => CompanionChannels.Current;

    protected virtual bool HasTaker => Current.ActiveCompanions.Count > 0;

    /// <summary>Of two sentinels, the only one that the reward is good for.</summary>
    protected virtual SceneObject? ObviousTaker => null;

    public override void GetReward()
    {
        if (!HasTaker)
        {
            Debug.Log($"{Name} finds no sentinel.");
            EndWithoutTaker();
        }
        else if (Current.ActiveCompanions is [var only])
            GiveTo(only.Sentinel);
        else if (ObviousTaker is { } taker)
            GiveTo(taker.Sentinel);
        else
            LetPlayerChoose();
    }

    protected static void BackToEvent() => MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise();

    protected abstract void GiveTo(CompanionInitializer sentinel);

    protected abstract void LetPlayerChoose();

    /// <summary>The reward ends where it would have ended with a sentinel.</summary>
    protected virtual void EndWithoutTaker() => BackToEvent();
}
