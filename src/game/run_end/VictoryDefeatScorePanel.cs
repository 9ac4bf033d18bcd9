namespace Ondrel;

/// <summary>
/// Leads through what a run has earned: score, experience, levels, ladders and a new character. Until the closing step all of
/// it is only shown. That step saves it together with the end of the run, so that nothing counts twice; a player who leaves
/// halfway takes it at once.
/// </summary>
public sealed class VictoryDefeatScorePanel : Component
{
    private const float DelayToStartGainXpAnimationWhenNoLevelUp = .6f;

    private RunResults results = null!;
    private int characterBeforeScoreLevel,
        characterLevel,
        runScoreXP,
        remainingXP;
    private bool victory;

    public Screen Screen { get; set; } = null!;

    public StepButton LevelUpButton { get; set; } = null!;

    public StepButton DifficultyLevelContinueButton { get; set; } = null!;

    public StepButton AfterVevuvuScoreXPAnimationContinueButton { get; set; } = null!;

    public TryAgainMainMenuButtonsHolder TryAgainMainMenuButtonsHolder { get; set; } = null!;

    public CharacterXPGaugePanel CharacterXPGaugePanel { get; set; } = null!;

    public ScoreXPPanel ScoreXPPanel { get; set; } = null!;

    public LevelUpPanel LevelUpPanel { get; set; } = null!;

    public UnlockablesPanel UnlockablesPanel { get; set; } = null!;

    /// <summary>The button that was offered last.</summary>
    public StepButton? CurrentButton { get; private set; }

    /// <summary>The player has come to the score: whoever leaves from here on leaves nothing to continue.</summary>
    public bool IsRunCounted { get; private set; }

    /// <summary>All is counted and saved: only the ways out are left.</summary>
    public bool IsRunClosed { get; private set; }

    private static Character Vevuvu => PlayerProgressionData.Instance.VevuvuCharacter;

    private static Character Vizuvodad => PlayerProgressionData.Instance.VizuvodadCharacter;

    private static PlayerData Player => PlayerData.Instance;

    private static bool IsAnomalyLadderLocked => !Player.CurrentCharacterProgression.Anomaly.IsOpen;

    private static bool IsVizuvodadJoining => Player.CurrentCharacter == Vevuvu && !Vizuvodad.CharacterProgression.CharacterUnlocked;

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
        this.victory = victory;
        Screen.IsOnlyWatched = () => !IsRunClosed && CurrentButton is not { IsOffered: true };
        Screen.Open();
        characterBeforeScoreLevel = Player.CurrentCharacter.GetCharacterLevel();
        characterLevel = characterBeforeScoreLevel;
        runScoreXP = PlayerScoreXPData.Instance.GetRunScoreXP();
        ScoreXPPanel.Initialize(runScoreXP);
        var characterCurrentLevelXP = IsAtMaxLevel ? 0 : Player.CurrentCharacter.GetCharacterCurrentLevelXP(characterLevel);
        CharacterXPGaugePanel.Initialize(characterLevel, characterCurrentLevelXP, NextLevelXP);
        results = new(victory);
        IsRunCounted = true;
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

    /// <summary>The anomaly's ladder is announced once, not again for each character who comes to it.</summary>
    public void ScoreAndXPAnimationsEndedCheckDifficultyLevelUnlocked()
    {
        var isLadderKnown =
            IsAnomalyLadderLocked && PlayerProgressionData.Instance.IsAnyCharacterWitUnlockedAnomalyLevelHigherThanMinusOne();
        if (results.OndrelLevelUnlocked || results.AnomalyLevelUnlocked && !isLadderKnown)
            Offer(DifficultyLevelContinueButton);
        else
            ScoreAndXPAnimationsEndedCheckCharacterUnlocked();
    }

    public void DifficultyLevelContinueButtonPressed()
    {
        DifficultyLevelContinueButton.Withdraw();
        var showsAnomaly = results.AnomalyLevelUnlocked && !(results.OndrelLevelUnlocked && IsAnomalyLadderLocked);
        UnlockablesPanel.InitializeDifficultyUnlockedOnly(showsAnomaly, results.OndrelLevelUnlocked, results.HiddenDifficultyLevelUnlocked);
    }

    public void ScoreAndXPAnimationsEndedCheckCharacterUnlocked()
    {
        if (IsVizuvodadJoining)
            Offer(AfterVevuvuScoreXPAnimationContinueButton);
        else
            AfterScoreXPAndCharacterUnlockedAnimationShowButtonsAndResetStartRun();
    }

    public void AfterVevuvuScoreXPAnimationContinueButtonPressed()
    {
        AfterVevuvuScoreXPAnimationContinueButton.Withdraw();
        UnlockablesPanel.InitializeCharacterUnlockedOnly(Vizuvodad);
    }

    public void AfterScoreXPAndCharacterUnlockedAnimationShowButtonsAndResetStartRun()
    {
        CloseRun();
        TryAgainMainMenuButtonsHolder.FadeCanvasGroup.Fade(toggle: true);
        InputManager.Instance.Lead<TryAgainMainMenuButtonsHolderJoystickInput>(lead => lead.Initialize(TryAgainMainMenuButtonsHolder));
    }

    /// <summary>
    /// The player leaves, and has earned all the same. What the levels open and nobody has seen yet is still to be discovered.
    /// </summary>
    protected override void OnDeactivated()
    {
        if (!IsRunCounted || IsRunClosed)
            return;
        AchievementsList.Instance.CheckScoreAchievements(runScoreXP);
        CloseRun();
        DicesRewardsListsList.Instance.LoadCompendiumStates();
        OmensListsList.Instance.LoadCompendiumStates();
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

    private void Offer(StepButton button)
    {
        CurrentButton = button;
        button.Offer();
        InputManager.Instance.Lead<VictoryDefeatScorePanelJoystickInput>(lead => lead.Initialize(this));
    }

    private void CloseRun()
    {
        results.GainExperienceAndUnlock(runScoreXP, IsVizuvodadJoining);
        EndOfTheRunSaving();
        var level = Player.CurrentCharacter.GetCharacterLevel();
        SendEndOfTheRunAnalytics(victory, runScoreXP, characterBeforeScoreLevel, level, isStartingNewRun: false);
        IsRunClosed = true;
    }

    /// <summary>
    /// Only now does the sentinel shop count as passed: that changes the first area, which a saved run must find as it was.
    /// </summary>
    private void EndOfTheRunSaving()
    {
        var saves = SaveSystem.Instance;
        saves.DeleteRunSeedSave(savingFeedback: true);
        var wasHeartEnabled = Player.CurrentRunOndrelsHeartEnabled;
        var ondrelLevel = Player.CurrentRunOndrelLevel;
        results.CheckAndSaveAnomalyLevelAndOndrelLevelUnlocked();
        SaveRunStatsComponent.Instance.SaveRunStats(victory, runScoreXP, wasHeartEnabled, ondrelLevel);
        if (!Player.DisableSentinelDiceTutorialRunWarning && CurrentCompanions.Instance.RuntimeCompanions.Count > 0)
            saves.SaveSentinelTutorialWarningPlayed(value: true);
        if (Player.SentinelShopTutorialShowed)
            saves.PassedSentinelShop.Save(value: true);
        saves.StoreCachedFile();
    }
}
