namespace Ondrel;

/// <summary>What a console has started the game for.</summary>
public enum ActivityType
{
    None,
    MainActivity,
    DailyRun,
}

/// <summary>Knows what kind of run is played, begins or continues it, and leads from scene to scene.</summary>
public sealed class GameController
{
    public static GameController Instance => World.Current.Get<GameController>();

    /// <summary>The title may offer to continue.</summary>
    public VoidEvent OnTurnContinueGameButtonOn { get; } = new();

    public VoidEvent OnStopCurrentBGM { get; } = new();

    public VoidEvent OnLeaveBattleScene { get; } = new();

    /// <summary>False only once a saved run has been loaded: a battle scene that is opened alone begins a run.</summary>
    public bool IsNewRun { get; private set; } = true;

    /// <summary>Everybody plays the same run today: nothing that a player has changed counts in it.</summary>
    public bool IsDailyRun { get; private set; }

    public bool IsModEnabled { get; set; }

    /// <summary>A release build that has the developers' tools.</summary>
    public bool IsReleaseBuildWithDebug { get; set; }

    public ActivityType ActivityType { get; private set; }

    public bool LaunchingActivity => ActivityType != ActivityType.None;

    /// <summary>A console has asked for the daily run while a normal run is loaded, or the other way round.</summary>
    public bool IsAnotherActivityWanted =>
        ActivityType == (IsDailyRun ? ActivityType.MainActivity : ActivityType.DailyRun)
        && ConsoleActivities.Named(IsDailyRun ? ConsoleActivities.MAIN_ACTIVITY_NAME : ConsoleActivities.DAILYRUN_ACTIVITY_NAME)
            == ActivityType;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static PlayerData Player => PlayerData.Instance;

    private static MapHandler Map => MapHandler.Instance;

    private static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    public void SetIsNewRun(bool value) => IsNewRun = value;

    public void SetIsDailyRun(bool value) => IsDailyRun = value;

    /// <summary>The player has left a run, or has only looked at the daily one: its rules are no longer in force.</summary>
    public void LeaveRun()
    {
        if (IsDailyRun)
        {
            // It has shown what the player's levels still keep locked.
            DicesRewardsListsList.Instance.LoadCompendiumStates();
            OmensListsList.Instance.LoadCompendiumStates();
        }
        IsDailyRun = false;
        RunModifiersHandler.Instance.ActiveRunModifiers.Clear();
    }

    public void BeginActivityLaunch(ActivityType activity) => ActivityType = activity;

    public void EndActivityLaunch() => ActivityType = ActivityType.None;

    public void SetupContinueButton()
    {
        if (Saves.HasRunSeedKey() && Saves.PlayedTutorial.Load())
            OnTurnContinueGameButtonOn.Raise();
    }

    public void NewGame() => GoToBattleScene(isNewRun: true);

    /// <summary>A run that can't be restored leads back to the title.</summary>
    public void ContinueGame()
    {
        var isLoaded = LoadRun();
        if (isLoaded)
        {
            GoToBattleScene(isNewRun: false);
            OnStopCurrentBGM.Raise();
        }
        else
        {
            World.Current.Get<Notices>().Add(new("NoticeRunLost", Detail: ""));
            GoToMainMenu();
        }
    }

    public void TryAgain()
    {
        if (IsDailyRun)
            DailyRunHandler.Instance.TryAgain();
        else
            GoToBattleScene(isNewRun: true);
    }

    public void GoToBattleScene(bool isNewRun)
    {
        IsNewRun = isNewRun;
        TransitionCanvas.Instance.FadeTransitionLoadSceneAsync(GameScenesUtils.BATTLE_SCENE);
        ConsoleActivities.UpdateMainActivity();
        ConsoleActivities.UpdateDailyRunActivity();
        EndActivityLaunch();
    }

    public void GoToMainMenu() => GoTo(GameScenesUtils.MAIN_MENU);

    public void GoToIntroCutscene() => GoTo(GameScenesUtils.INTRO_CUTSCENE);

    /// <summary>Writes nothing: the run was saved at its last save point.</summary>
    public void SaveBattleSceneAndGoToNextScene(int nextScene) =>
        RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            OnLeaveBattleScene.Raise();
            Map.SetOverrideSetBattleScene(false);
            BattleCorruptedAnimals.Current.DebugBattle = false;
            SFXHandler.Instance.StopAllSFX();
            InputManager.Instance.SetPauseGame(false);
            BackgroundMusic.Instance.OnStopCurrentBGM();
            BackgroundMusic.Instance.GameResume();
            TransitionCanvas.Instance.FadeTransitionLoadSceneAsync(nextScene);
        });

    /// <returns>Whether the saved run could be restored.</returns>
    public bool LoadRun()
    {
        Dice.Discard.OnResetToStartRunState();
        Dice.DrawPool.OnResetToStartRunState();
        return Saves.LoadRunData();
    }

    /// <summary>Nothing of the last run is left. Each step reads what the steps before it have set.</summary>
    public void ResetAssetsToDefaultState()
    {
        if (!IsDailyRun)
            PlayerRunData.Instance.GenerateSeed();
        ResetMap();
        ResetPlayer();
        ResetBelongings();
        PlayerScoreXPData.Instance.OnResetToStartRunState();
        GameStateManager.InstanceOrNull?.DrawDiceState.OnResetToStartRunState();
        OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(value: false);
        OmensListsList.Instance.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(IsDailyRun);
        if (!IsDailyRun)
            DicesRewardsListsList.Instance.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Saves.SaveRunData();
    }

    /// <summary>What a save doesn't hold is built again from what it does.</summary>
    public void InitializeAssetsContinueBattleSceneInitializer()
    {
        PlayerRunData.Instance.OnContinueRun();
        Saves.GiveStandInDice();
        OmensListsList.Instance.PopulateCurrentCharacterUnlockedOmenTierOmenDatas(IsDailyRun);
        DicesRewardsListsList.Instance.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(IsDailyRun);
        Map.PopulateMap();
        Player.OnContinueRun();
        RepeatedEventsList.Instance.OnContinueRun();
    }

    /// <summary>A new player's run begins with the tutorial.</summary>
    public void CheckTutorial()
    {
        if (!Saves.PlayedTutorial.Load())
            SetIsOnTutorial();
    }

    public void SetIsOnTutorial()
    {
        Map.SetOverrideSetBattleScene(true);
        Map.SetTutorialSetup();
        Map.MapPlayerTracker.CurrentNodeIndex = 0;
        Map.MapPlayerTracker.CurrentAreaLevelIndex = 0;
        Saves.OnBattle.Save(value: true);
    }

    /// <summary>The sets from mods that the character's last run was played with are dropped.</summary>
    public void ResetModsInBattle()
    {
        foreach (var kind in Enum.GetValues<ModSetKind>())
            Saves.ModSetBattle(kind, Player.CurrentCharacter.CharacterName).Delete();
    }

    /// <summary>The sets from mods that are chosen for the character become those of the run.</summary>
    public void SaveSetModSelection()
    {
        var character = Player.CurrentCharacter.CharacterName;
        foreach (var kind in Enum.GetValues<ModSetKind>())
            if (Saves.ModSetSelection(kind, character).Load() is { } chosen)
                Saves.ModSetBattle(kind, character).Save(chosen);
    }

    private static void ResetMap()
    {
        Map.OnResetToStartRunState();
        Map.SetOverrideSetBattleScene(false);
        RepeatedEventsList.Instance.OnResetToStartRunState();
        // The events are saved before the map draws its own: a continued run draws the same ones again.
        Saves.SaveRepeatedEvents(saveAndStoreCache: false);
        Player.OnResetToStartRunStateBeforeMapPopulate();
        Map.PopulateMap();
        Saves.OnBattle.Save(value: false);
    }

    private static void ResetPlayer()
    {
        Player.OnResetToStartRunState();
        Saves.ResetActiveStarIndexIntReference();
        PlayerRunData.Instance.OnResetToStartRunState();
    }

    /// <summary>A daily run keeps the dice and the virtues of its day.</summary>
    private void ResetBelongings()
    {
        if (!IsDailyRun)
            Dice.DicePool.OnResetToStartRunState();
        foreach (var pile in (ReadOnlySpan<PlayerDiceInventoryData>)[Dice.DrawPool, Dice.Discard, Dice.OncePerBattleDice])
            pile.OnResetToStartRunState();
        PlayerCurrentOmens.Instance.OnResetToStartRunState();
        CurrentCompanions.Instance.OnResetToStartRunState();
        if (!IsDailyRun)
            PlayerCurrentRunes.Instance.OnResetToStartRunState();
    }

    private void GoTo(int scene)
    {
        if (GameScenesUtils.IsBattleScene())
            SaveBattleSceneAndGoToNextScene(scene);
        else
            TransitionCanvas.Instance.FadeTransitionLoadSceneAsync(scene);
    }
}
