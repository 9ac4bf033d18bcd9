namespace Ondrel;

/// <summary>What kind of run is played, and how one begins.</summary>
public sealed class GameController
{
    public static GameController Instance => World.Current.Get<GameController>();

    /// <summary>Everybody plays the same run today: nothing that a player has changed counts in it.</summary>
    public bool IsDailyRun { get; private set; }

    /// <summary>A release build that has the developers' tools.</summary>
    public bool IsReleaseBuildWithDebug { get; set; }

    public void SetIsDailyRun(bool value) => IsDailyRun = value;

    /// <summary>Nothing of the last run is left.</summary>
    public void ResetAssetsToDefaultState()
    {
        var dice = PlayerDiceHolder.Instance;
        if (!IsDailyRun)
            PlayerRunData.Instance.GenerateSeed();
        MapHandler.Instance.OnResetToStartRunState();
        MapHandler.Instance.SetOverrideSetBattleScene(false);
        RepeatedEventsList.Instance.OnResetToStartRunState();
        PlayerData.Instance.OnResetToStartRunStateBeforeMapPopulate();
        MapHandler.Instance.PopulateMap();
        PlayerData.Instance.OnResetToStartRunState();
        PlayerRunData.Instance.OnResetToStartRunState();
        CurrentCompanions.Instance.OnResetToStartRunState();
        if (!IsDailyRun)
        {
            dice.DicePool.OnResetToStartRunState();
            DicesRewardsListsList.Instance.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        }
        PlayerCurrentOmens.Instance.OnResetToStartRunState();
        OmensListsList.Instance.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(IsDailyRun);
        foreach (var pile in (ReadOnlySpan<PlayerDiceInventoryData>)[dice.DrawPool, dice.Discard, dice.OncePerBattleDice])
            pile.OnResetToStartRunState();
        GameStateManager.InstanceOrNull?.DrawDiceState.OnResetToStartRunState();
    }
}
