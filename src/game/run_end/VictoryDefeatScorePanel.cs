namespace Ondrel;

/// <summary>
/// Leads through what a run has earned: score, experience, levels, ladders and a new character. All of it is saved together with
/// the end of the run before any is shown, so that nothing is lost or counts twice, however the game is closed.
/// </summary>
public sealed class VictoryDefeatScorePanel : Component
{
    private const float DelayToStartGainXpAnimationWhenNoLevelUp = .6f;

    private RunResults results = null!;
    private int characterLevel,
        remainingXP;

    public Screen Screen { get; set; } = null!;

    public StepButton LevelUpButton { get; set; } = null!;

    public StepButton DifficultyLevelContinueButton { get; set; } = null!;

    public StepButton AfterVevuvuScoreXPAnimationContinueButton { get; set; } = null!;

    public TryAgainMainMenuButtonsHolder TryAgainMainMenuButtonsHolder { get; set; } = null!;

    public CharacterXPGaugePanel CharacterXPGaugePanel { get; set; } = null!;

    public ScoreXPPanel ScoreXPPanel { get; set; } = null!;

    /// <summary>Tells why the gauge doesn't move.</summary>
    public SceneObject NoExperienceNote { get; set; } = null!;

    public LevelUpPanel LevelUpPanel { get; set; } = null!;

    public UnlockablesPanel UnlockablesPanel { get; set; } = null!;

    /// <summary>The button that was offered last.</summary>
    public StepButton? CurrentButton { get; private set; }

    /// <summary>All has been shown: only the ways out are left.</summary>
    public bool IsRunClosed { get; private set; }

    private static PlayerData Player => PlayerData.Instance;

    private bool IsAtMaxLevel => characterLevel == CharacterProgression.MaxLevel;

    private int NextLevelXP => IsAtMaxLevel ? 0 : Player.CurrentCharacter.GetCharacterNextLevelXP(characterLevel);

    /// <summary>The game sends nothing to anybody.</summary>
    public static void SendEndOfTheRunAnalytics(
        bool victory,
        int runScoreXP,
        int characterBeforeScoreLevel,
        int characterLevel,
        bool isStartingNewRun
    ) { }

    public void Initialize(bool victory)
    {
        Screen.IsOnlyWatched = () => !IsRunClosed && CurrentButton is not { IsOffered: true };
        Screen.Open();
        characterLevel = Player.CurrentCharacter.GetCharacterLevel();
        var characterCurrentLevelXP = IsAtMaxLevel ? 0 : Player.CurrentCharacter.GetCharacterCurrentLevelXP(characterLevel);
        CharacterXPGaugePanel.Initialize(characterLevel, characterCurrentLevelXP, NextLevelXP);
        var runScoreXP = PlayerScoreXPData.Instance.GetRunScoreXP();
        ScoreXPPanel.Initialize(runScoreXP);
        NoExperienceNote.SetActive(!IsAtMaxLevel && !RunModifiersHandler.Instance.EarnsExperience);
        // The gauge has been shown as it was; only now may anything be earned.
        EarnAndSave(victory, runScoreXP);
        this.Invoke(DelayToStartGainXpAnimationWhenNoLevelUp, () => ScoreXPPanel.PlayScoreList(AfterScoreList));

        void AfterScoreList()
        {
            if (IsAtMaxLevel || !RunModifiersHandler.Instance.EarnsExperience)
                ScoreAndXPAnimationsEndedCheckDifficultyLevelUnlocked();
            else
                FillGaugeTo(characterCurrentLevelXP + runScoreXP);
        }
    }

    public void LevelUpButtonPressed() => LevelUpButton.Withdraw();

    public void GaugeZoomOutAnimationEnded()
    {
        ScoreXPPanel.FadeCanvasGroup.Fade(toggle: true);
        // Also with nothing left to gain: the gauge would go on naming the step of the level that is over.
        CharacterXPGaugePanel.Initialize(characterLevel, 0, NextLevelXP);
        if (remainingXP > 0 && !IsAtMaxLevel)
            FillGaugeTo(remainingXP);
        else
            ScoreAndXPAnimationsEndedCheckDifficultyLevelUnlocked();
    }

    public void ScoreAndXPAnimationsEndedCheckDifficultyLevelUnlocked()
    {
        if (results.ShowsAnomalyLevel || results.OndrelLevelUnlocked)
            Offer(DifficultyLevelContinueButton);
        else
            ScoreAndXPAnimationsEndedCheckCharacterUnlocked();
    }

    public void DifficultyLevelContinueButtonPressed()
    {
        DifficultyLevelContinueButton.Withdraw();
        UnlockablesPanel.InitializeDifficultyUnlockedOnly(
            results.ShowsAnomalyLevel,
            results.OndrelLevelUnlocked,
            results.HiddenDifficultyLevelUnlocked
        );
    }

    public void ScoreAndXPAnimationsEndedCheckCharacterUnlocked()
    {
        if (results.IsVizuvodadJoining)
            Offer(AfterVevuvuScoreXPAnimationContinueButton);
        else
            AfterScoreXPAndCharacterUnlockedAnimationShowButtonsAndResetStartRun();
    }

    public void AfterVevuvuScoreXPAnimationContinueButtonPressed()
    {
        AfterVevuvuScoreXPAnimationContinueButton.Withdraw();
        UnlockablesPanel.InitializeCharacterUnlockedOnly(PlayerProgressionData.Instance.VizuvodadCharacter);
    }

    public void AfterScoreXPAndCharacterUnlockedAnimationShowButtonsAndResetStartRun()
    {
        IsRunClosed = true;
        TryAgainMainMenuButtonsHolder.FadeCanvasGroup.Fade(toggle: true);
        InputManager.Instance.Lead<TryAgainMainMenuButtonsHolderJoystickInput>(lead => lead.Initialize(TryAgainMainMenuButtonsHolder));
    }

    /// <param name="levelXP">Counted from the start of the level that the gauge shows; what is beyond its end waits for the next.</param>
    private void FillGaugeTo(int levelXP)
    {
        var step = NextLevelXP;
        if (levelXP < step)
        {
            CharacterXPGaugePanel.GainXPAnimation(levelXP, ScoreAndXPAnimationsEndedCheckDifficultyLevelUnlocked);
            return;
        }
        characterLevel++;
        remainingXP = levelXP - step;
        LevelUpPanel.Initialize(characterLevel);
        CharacterXPGaugePanel.GainXPAnimation(step, () => Offer(LevelUpButton));
    }

    private void EarnAndSave(bool victory, int runScoreXP)
    {
        results = new(victory);
        results.GainExperienceAndUnlock(runScoreXP);
        EndOfTheRunSaving(victory, runScoreXP);
        SendEndOfTheRunAnalytics(
            victory,
            runScoreXP,
            characterBeforeScoreLevel: characterLevel,
            Player.CurrentCharacter.GetCharacterLevel(),
            isStartingNewRun: false
        );
    }

    private void Offer(StepButton button)
    {
        CurrentButton = button;
        button.Offer();
        InputManager.Instance.Lead<VictoryDefeatScorePanelJoystickInput>(lead => lead.Initialize(this));
    }

    /// <summary>
    /// Only now does the sentinel shop count as passed: that changes the first area, which a saved run must find as it was.
    /// </summary>
    private void EndOfTheRunSaving(bool victory, int runScoreXP)
    {
        var saves = SaveSystem.Instance;
        saves.DeleteRunSeedSave(savingFeedback: true);
        var wasHeartEnabled = Player.CurrentRunOndrelsHeartEnabled;
        var ondrelLevel = Player.CurrentRunOndrelLevel;
        AchievementsList.Instance.CheckScoreAchievements(runScoreXP);
        results.CheckAndSaveAnomalyLevelAndOndrelLevelUnlocked();
        SaveRunStatsComponent.Instance.SaveRunStats(victory, runScoreXP, wasHeartEnabled, ondrelLevel);
        if (!Player.DisableSentinelDiceTutorialRunWarning && CurrentCompanions.Instance.RuntimeCompanions.Count > 0)
            saves.SaveSentinelTutorialWarningPlayed(value: true);
        if (Player.SentinelShopTutorialShowed)
            saves.PassedSentinelShop.Save(value: true);
        saves.StoreCachedFile();
    }
}
