/*
 * Turns the end of a run into lasting progress. The constructor compares the run with the
 * progression as it stood before and keeps the answers, so it must run before
 * GainExperienceAndUnlock and CheckAndSaveAnomalyLevelAndOndrelLevelUnlocked, which change that
 * progression. The first of these deals with experience and new characters, the second with the
 * two ladders and what was defeated. The closing screens can still read the kept answers
 * afterwards.
 */
namespace Ondrel;

/// <summary>
/// What a finished run earns. Making one only works out what will open, for the closing screens to show after it has been saved.
/// </summary>
public sealed class RunResults
{
    private readonly bool victory;
    private readonly bool isOnHeart = MapHandler.Instance.IsOnOndrelsHeart;
    /// <summary>
    /// Held from the moment of creation, but some calls to Profile ask PlayerData for the current
    /// character again, so that one must not change before the results are recorded.
    /// </summary>
    private readonly Character character = PlayerData.Instance.CurrentCharacter;
    private readonly int runAnomalyLevel = PlayerData.Instance.CurrentRunAnomalyLevel,
        runOndrelLevel = PlayerData.Instance.CurrentRunOndrelLevel;

    public RunResults(bool victory)
    {
        this.victory = victory;
        // A win in the Heart at the top of both ladders can open only the hidden levels, and both
        // ladders share that one answer. Otherwise a win, or a fall in the Heart, can open an
        // anomaly level, while an Ondrel level also needs the win. A defeat elsewhere leaves all
        // three false.
        if (victory && isOnHeart && IsAtBothTops)
        {
            HiddenDifficultyLevelUnlocked = IsLastToBeatBothTops;
            AnomalyLevelUnlocked = HiddenDifficultyLevelUnlocked;
            OndrelLevelUnlocked = HiddenDifficultyLevelUnlocked;
        }
        else if (victory || isOnHeart)
        {
            AnomalyLevelUnlocked = OpensNextLevel(Anomaly, runAnomalyLevel);
            OndrelLevelUnlocked = victory && OpensOndrelLevel();
        }
        // A character whose ladder is already open sees each new level. At a first opening it is
        // shown only if no Ondrel level opens in the same run and no playable character has the
        // ladder yet.
        ShowsAnomalyLevel =
            AnomalyLevelUnlocked
            && (Progression.Anomaly.IsOpen || !OndrelLevelUnlocked && !Profile.IsAnyCharacterWitUnlockedAnomalyLevelHigherThanMinusOne());
        // Kept as a value because the question would answer no once Vizuvodad has been unlocked.
        IsVizuvodadJoining =
            character == Profile.VevuvuCharacter
            && !Profile.VizuvodadCharacter.CharacterProgression.CharacterUnlocked
            && RunModifiersHandler.Instance.EarnsExperience;
    }

    public bool AnomalyLevelUnlocked { get; }

    /// <summary>The anomaly's ladder is announced once, not again for each character who comes to it.</summary>
    public bool ShowsAnomalyLevel { get; }

    public bool OndrelLevelUnlocked { get; }

    public bool HiddenDifficultyLevelUnlocked { get; }

    /// <summary>After the first run with Vevuvu, whatever its score.</summary>
    public bool IsVizuvodadJoining { get; }

    private static PlayerProgressionData Profile => PlayerProgressionData.Instance;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static DifficultyLevel Anomaly => DifficultyLevels.Instance.AnomalyLevel;

    private static DifficultyLevel Ondrel => DifficultyLevels.Instance.OndrelLevel;

    private static AchievementData SixSidedMasteryAchievementData => AssetsReference.Asset<AchievementData>();

    private CharacterProgression Progression => character.CharacterProgression;

    private bool IsAtBothTops => runAnomalyLevel == Anomaly.MaxNonHiddenLevel && runOndrelLevel == Ondrel.MaxNonHiddenLevel;

    /// <summary>
    /// Read afresh each time, and false as soon as RecordVictoryOnHeart has set the character's
    /// flag.
    /// </summary>
    private bool IsLastToBeatBothTops =>
        !Progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime
        && Profile.AllCharactersButCurrentDefeatedMaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime();

    public void GainExperienceAndUnlock(int runScoreXP)
    {
        // Stands before the check for experience, so a win in a run that earns none can still
        // bring Duzuv in.
        if (victory && Profile.AllCharactersButDuzuvAndCurrentCharacterReachedOndrelHeart())
            Profile.UnlockDuzuv();
        if (!RunModifiersHandler.Instance.EarnsExperience)
            return;
        if (character.GetCharacterLevel() < CharacterProgression.MaxLevel)
        {
            // Experience stops at the sum of all levels: with 950 of 1000, a score of 100 gives
            // 1000.
            Progression.CharacterXP = Math.Min(Progression.CharacterXP + runScoreXP, Progression.GetXPSumAmount());
            Saves.SaveCharacterProgression(character);
            DicesRewardsListsList.Instance.LoadCompendiumStates();
            OmensListsList.Instance.LoadCompendiumStates();
            if (IsVizuvodadJoining)
                Profile.UnlockCharacter(Profile.VizuvodadCharacter, unlock: true);
            // A first run can be good enough to show a level's character too, and whoever is shown must be there.
            var level = character.GetCharacterLevel();
            if (Progression.GetCharacterLevelUnlockablesUnlockCharacterOnCurrentOrLowerLevels(level)?.Character is { } joining)
                Profile.UnlockCharacter(joining, unlock: true);
        }
        // The level is read again, as the experience just gained may have reached the top. A
        // character who was there already skips the block above but still comes to the
        // achievements.
        if (character.GetCharacterLevel() < CharacterProgression.MaxLevel)
            return;
        character.CharacterAchievement.MasteryAchievementData?.Unlock();
        if (Profile.AllCharactersOnMaxLevel())
            SixSidedMasteryAchievementData.Unlock();
    }

    public void CheckAndSaveAnomalyLevelAndOndrelLevelUnlocked()
    {
        if (AnomalyLevelUnlocked)
            OpenAnomalyLevel();
        if (victory && isOnHeart)
            RecordVictoryOnHeart();
        else if (victory || isOnHeart)
        {
            // Whoever falls in the Heart has beaten the three chapters before it all the same.
            RecordDefeated(Anomaly, runAnomalyLevel);
            // In this branch a win means a run that ended outside the Heart, which is what opens
            // the gate.
            if (victory)
                RecordGateReached();
        }
        // Comes after the recording above, so that the levels and defeats set there are in the
        // save.
        Saves.SaveCharacterProgression(character);
        Saves.ShareAnomalyAndOndrelLevelBetweenAllCharacters();
    }

    /// <summary>
    /// Only the highest level that is open opens another, and never the hidden one. A run without a level opens the ladder.
    /// </summary>
    private bool OpensNextLevel(DifficultyLevel ladder, int runLevel) =>
        runLevel == Progression.On(ladder).UnlockedLevel && runLevel != ladder.MaxNonHiddenLevel && runLevel != ladder.HiddenLevel;

    /// <summary>
    /// Outside the Heart only Duzuv's win can announce the ladder, and only while it is closed.
    /// RecordGateReached then does the opening, if all characters have reached the Heart.
    /// </summary>
    private bool OpensOndrelLevel() =>
        isOnHeart ? OpensNextLevel(Ondrel, runOndrelLevel) : !Progression.Ondrel.IsOpen && character == Profile.DuzuvCharacter;

    /// <summary>
    /// A first opening sets the unlocked level to 1, and a later one moves it up by one, as from 3
    /// to 4. At the top level nothing is added here, since RecordVictoryOnHeart raises the levels
    /// of all characters together and this one would rise twice.
    /// </summary>
    private void OpenAnomalyLevel()
    {
        if (!Progression.Anomaly.IsOpen)
        {
            Progression.Anomaly.CurrentLevel = 0;
            Progression.Anomaly.UnlockedLevel = 1;
        }
        else if (runAnomalyLevel != Anomaly.MaxNonHiddenLevel)
            Progression.Anomaly.UnlockedLevel++;
    }

    private void RecordGateReached()
    {
        // Recorded first, so that the question about all characters counts this one. A ladder that
        // is already open is left alone, or its progress would fall back to 1.
        Profile.OndrelHeartReachedCurrentCharacter();
        if (Profile.AllCharactersReachedOndrelHeart() && !Progression.Ondrel.IsOpen)
            CharactersList.Instance.SetAllCharactersCurrentAndUnlockedOndrelLevel(1);
    }

    private void RecordVictoryOnHeart()
    {
        RecordDefeated(Anomaly, runAnomalyLevel);
        RecordDefeated(Ondrel, runOndrelLevel);
        if (OndrelLevelUnlocked && runOndrelLevel != Ondrel.MaxNonHiddenLevel)
            Progression.Ondrel.UnlockedLevel++;
        if (!IsAtBothTops || Progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime)
            return;
        // Must be asked before the flag below is set, because the answer depends on the flag still
        // being false. The return above keeps a repeated win from raising everyone's levels again.
        if (IsLastToBeatBothTops)
            CharactersList.Instance.IncreaseAllCharactersUnlockedAnomalyLevelAndOndrelLevel();
        Progression.MaxNonHiddenAnomalyAndOndrelDefeatedAtTheSameTime = true;
    }

    private void RecordDefeated(DifficultyLevel ladder, int runLevel)
    {
        var progress = Progression.On(ladder);
        progress.AddDefeated(runLevel);
        // The flags are only ever added to: a later win on a lower level does not take back a
        // beaten top.
        progress.IsTopDefeated |= runLevel == ladder.MaxNonHiddenLevel;
        progress.IsHiddenLevelDefeated |= runLevel == ladder.HiddenLevel;
        Progression.ShareLowestLevel();
    }
}
