using System.Collections;

namespace Ondrel;

/// <summary>Star shards, gained or lost.</summary>
public sealed class GoldReward : Reward
{
    private const string StarShardsRewardID = "StarShardsReward_D";

    private const float SecondsBeforeGain = .25f,
        SecondsAfterGain = 1.1f;

    /// <summary>Below zero, star shards are taken.</summary>
    public int GoldAmount { get; init; }

    /// <summary>The map stays as it is, and the star shards are saved at once.</summary>
    public bool GettingGoldOnMap { get; init; }

    public bool GettingGoldOnEventNoDelay { get; init; }

    /// <summary>In an event: whoever gave the reward decides how it goes on.</summary>
    public bool DontGoToEndOfBattleState { get; init; }

    /// <summary>In an event: its page comes back.</summary>
    public bool GoBackToEventsPanel { get; init; }

    /// <summary>
    /// What the player really gets or pays: no button may promise more than it gives. The history of runs tells the usual amount.
    /// </summary>
    public int RealAmount => GoldAmount > 0 && GameScenesUtils.IsBattleScene() ? PlayerData.Instance.GetEarnings(GoldAmount) : GoldAmount;

    public override string GetRewardName() => LocalizationManager.Instance.Format(StarShardsRewardID, RealAmount);

    public override void GetReward()
    {
        Debug.Log("-----------GET GOLD REWARD------------");
        if (GettingGoldOnMap)
        {
            Pay();
            SaveSystem.Instance.SaveGold(saveAndStoreCache: false);
            return;
        }
        GameStateManager.Instance.SetPlayerRewardStateState();
        var isAnimated = !GameplayHandler.Instance.DisableRewardsAnimation;
        RoutineHost.Instance.Run(
            GettingGoldOnEventNoDelay ? GiveInEvent()
            : GoldAmount > 0 ? Give(isAnimated)
            : Take(isAnimated)
        );
    }

    /// <summary>The flight shows what the player really gets, which run modifiers may have changed.</summary>
    private void Pay()
    {
        var player = PlayerData.Instance;
        var before = player.CurrentGold;
        player.ModifyGold(GoldAmount);
        if (!GameplayHandler.Instance.DisableRewardsAnimation)
            StarShardsFlight.Show(player.CurrentGold - before);
    }

    private IEnumerator GiveInEvent()
    {
        PlayerData.Instance.ModifyGold(GoldAmount);
        if (GoBackToEventsPanel)
            MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise();
        else if (!DontGoToEndOfBattleState)
        {
            yield return Wait.EndOfStep;
            GameStateManager.Instance.EndOfBattleState.GoToMapRoutineWithoutDelays = true;
            End();
        }
    }

    private IEnumerator Give(bool isAnimated)
    {
        yield return Wait.Frames(3);
        if (PlayerData.Instance.CanEarnGold)
        {
            Debug.Log("-----------GET GOLD REWARD NO CRIMSOMVAULT------------");
            if (isAnimated)
                yield return Wait.Seconds(SecondsBeforeGain);
            Pay();
            if (isAnimated)
                yield return Wait.Seconds(SecondsAfterGain);
            Debug.Log("-----------GET GOLD REWARD GO END OF BATTLE STATE------------");
        }
        End();
    }

    private IEnumerator Take(bool isAnimated)
    {
        PlayerData.Instance.ModifyGold(GoldAmount);
        if (isAnimated)
            yield return Wait.Seconds(SecondsAfterGain);
        End();
    }
}
