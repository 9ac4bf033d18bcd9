/*
 * Ends runs under chosen conditions and reads what they changed: open levels, experience,
 * characters and completion. End writes the run into the shared PlayerData, lets RunResults work
 * it out and then loads the progression anew; Of reads a character's part of it. The state is
 * reached through static instances, so what a test sets must be in place before End is called. Two
 * tests go without End and look at the score and the completion alone.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What finished runs leave behind. Each run is judged on what a restart finds, so nothing counts that wasn't saved.</summary>
public sealed class RunResultsTests : WholeGameTest
{
    /// <summary>
    /// Areas in which a run can end, and the highest levels that open by climbing. One more on each
    /// ladder, 12 and 7, is hidden.
    /// </summary>
    private const int Gate = 2,
        Heart = 3,
        TopAnomaly = 11,
        TopOndrel = 6;

    public RunResultsTests()
    {
        // The main menu is loaded and given ten steps before a test touches the shared instances.
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        world.Step(10);
    }

    private static PlayerData Player => PlayerData.Instance;

    private static PlayerScoreXPData Score => PlayerScoreXPData.Instance;

    private static IEnumerable<Character> All => CharactersList.Instance.Playable;

    /// <summary>A letter for each ladder that the screens show as opened: anomaly, goddess.</summary>
    [Theory]
    [InlineData(true, Gate, -1, -1, -1, -1, "A", 1, -1)]
    [InlineData(false, Gate, -1, -1, -1, -1, "", -1, -1)]
    [InlineData(true, Gate, 3, 3, 0, 2, "A", 4, 2)]
    [InlineData(true, Gate, 2, 3, 0, 2, "", 3, 2)]
    [InlineData(false, Heart, 3, 3, 2, 2, "A", 4, 2)]
    [InlineData(true, Heart, 3, 3, 2, 2, "AG", 4, 3)]
    [InlineData(true, Heart, 3, 3, 1, 2, "A", 4, 2)]
    [InlineData(true, Heart, TopAnomaly, TopAnomaly, 2, 2, "G", TopAnomaly, 3)]
    [InlineData(true, Heart, 3, 3, TopOndrel, TopOndrel, "A", 4, TopOndrel)]
    [InlineData(true, Heart, TopAnomaly, TopAnomaly, TopOndrel, TopOndrel, "", TopAnomaly, TopOndrel)]
    [InlineData(true, Heart, 12, 12, 7, 7, "", 12, 7)]
    public void Only_the_highest_open_level_opens_the_next(
        bool victory,
        int area,
        int anomaly,
        int openAnomaly,
        int ondrel,
        int openOndrel,
        string shown,
        int thenAnomaly,
        int thenOndrel
    )
    {
        Of("Vevuvu").Anomaly.UnlockedLevel = openAnomaly;
        Of("Vevuvu").Ondrel.UnlockedLevel = openOndrel;
        var results = End("Vevuvu", victory, area, anomaly, ondrel);
        // With 3 open, beating level 3 opens 4 but beating 2 opens nothing. A defeat at the Heart
        // still opens an anomaly level, but a goddess level needs a victory there. From -1 the
        // anomaly ladder goes straight to 1.
        Assert.Equal(shown, (results.AnomalyLevelUnlocked ? "A" : "") + (results.OndrelLevelUnlocked ? "G" : ""));
        Assert.Equal((thenAnomaly, thenOndrel), (Of("Vevuvu").Anomaly.UnlockedLevel, Of("Vevuvu").Ondrel.UnlockedLevel));
        // Ladders belong to one character, so another's stays closed.
        Assert.Equal(-1, Of("Zarove").Anomaly.UnlockedLevel);
        // A beaten level is noted even if it is below the highest open one. Level -1 means that
        // none was played, and nothing is noted.
        Assert.Equal((victory || area == Heart) && anomaly >= 0, Of("Vevuvu").Anomaly.DefeatedLevels.Contains(anomaly));
    }

    [Fact]
    public void Five_at_the_gate_wake_Duzuv_and_his_victory_opens_the_Heart_to_all()
    {
        foreach (var character in All.Where(static character => character.Name != "Duzuv"))
        {
            // Checked before each of the five runs, so four victories must not be enough.
            Assert.False(PlayerProgressionData.Instance.IsDuzuvUnlocked);
            End(character.Name, victory: true, Gate);
        }
        Assert.True(PlayerProgressionData.Instance.IsDuzuvUnlocked);
        // Her own victory at the Gate doesn't open the goddess ladder; Duzuv's does, for everyone.
        Assert.Equal(-1, Of("Vevuvu").Ondrel.UnlockedLevel);

        Assert.True(End("Duzuv", victory: true, Gate).OndrelLevelUnlocked);
        Assert.All(All, static one => Assert.Equal((1, 1), (Of(one.Name).Ondrel.CurrentLevel, Of(one.Name).Ondrel.UnlockedLevel)));
    }

    [Fact]
    public void The_last_to_beat_both_tops_reveals_the_hidden_levels_once()
    {
        foreach (var character in All)
        {
            character.CharacterProgression.Anomaly.UnlockedLevel = TopAnomaly;
            character.CharacterProgression.Ondrel.UnlockedLevel = TopOndrel;
        }
        // Lazy: the six runs are played when the next line reads the results. Reading them a
        // second time would play six more.
        var shown = All.Select(static one => End(one.Name, victory: true, Heart, TopAnomaly, TopOndrel).HiddenDifficultyLevelUnlocked);
        // Only the sixth run completes the set, so only that one reports the hidden levels.
        Assert.Equal([false, false, false, false, false, true], [.. shown]);
        var card = AssetsReference.Asset<DifficultyLevelUnlockedDescriptionData>("AnomalyLevelUnlocked");
        Assert.EndsWith("Unlocked: 12 of 12", card.GetLocalizedDescription());

        var again = End("Vevuvu", victory: true, Heart, TopAnomaly, TopOndrel);
        // They are open already, so the same victory isn't reported again.
        Assert.False(again.HiddenDifficultyLevelUnlocked);
        Assert.All(All, static one => Assert.Equal((12, 7), (Of(one.Name).Anomaly.UnlockedLevel, Of(one.Name).Ondrel.UnlockedLevel)));
    }

    [Theory]
    [InlineData(399, false, 399, "Vevuvu Vizuvodad")]
    [InlineData(5000, false, 5000, "Vevuvu Vizuvodad Zarove")]
    [InlineData(99000, false, 20000, "Vevuvu Vizuvodad Zarove")]
    [InlineData(5000, true, 0, "Vevuvu")]
    public void A_first_run_brings_experience_and_everybody_who_was_shown(int score, bool isDaily, int experience, string open)
    {
        // A daily run brings no experience and opens nobody.
        GameController.Instance.SetIsDailyRun(isDaily);
        End("Vevuvu", victory: true, Gate, score: score);
        // 5000 arrives in full, while 99000 is cut to 20000. Zarove is still closed at 399 and
        // open at 5000.
        Assert.Equal(experience, Of("Vevuvu").CharacterXP);
        Assert.Equal(
            open,
            string.Join(' ', All.Where(static one => one.CharacterProgression.CharacterUnlocked).Select(static one => one.Name))
        );
        Assert.True(Of("Vevuvu").OndrelHeartReached);
    }

    [Theory]
    [InlineData("Vevuvu", 100)]
    [InlineData("Vadorezo", 150)]
    public void The_score_adds_up_battles_by_kind_and_area_and_what_is_left_at_the_end(string hero, int forSacrifices)
    {
        Player.CurrentCharacter = AssetsReference.Asset<Character>(hero);
        Win(NodeEnum.BATTLEBOSS, area: 1);
        Win(NodeEnum.BATTLEHARD, area: 0);
        Win(NodeEnum.BATTLEHARD, area: 0);
        Win(NodeEnum.BATTLENORMAL, area: 0);
        // No gold and no goddess level, so neither adds points or a row.
        Player.CurrentGold = 0;
        Player.CurrentRunAnomalyLevel = 2;
        Player.CurrentRunOndrelLevel = -1;
        Score.HeartsSacrificedCounter = 2;
        Score.HeartsLostOnBattleCounter = 3;

        // 1620 for Vevuvu and 1670 for Vadorezo, whose two sacrifices count for 150 instead of
        // 100. Hearts lost in battle take points away.
        Assert.Equal(100 + 400 + 750 + 300 + forSacrifices - 30, Score.GetRunScoreXP());
        // The rows have an order of their own: the boss was beaten first but stands after the
        // battles, and the two hard ones share a row.
        Assert.Equal(
            [
                "High Reef: battles (1)",
                "High Reef: hard battles (2)",
                "Ruins: boss ",
                "Anomaly level (2)",
                "Hearts sacrificed (2)",
                "Hearts lost in battle (3)",
            ],
            Score.ScoreXPItemDatasRuntime.Select(static row => row.ScoreXPItemData.GetScoreXPItemLocalizedName(row.ScoreXPItemAmount))
        );

        static void Win(NodeEnum kind, int area)
        {
            // Must come first: the call below takes no arguments, so the kind and area have to be
            // set beforehand.
            Whereabouts.StandOn(kind, area);
            Score.NonOndrelBattleWonAddScoreXPItemData();
        }
    }

    [Fact]
    public void The_completion_is_a_hundred_once_everything_is_done()
    {
        var profile = PlayerProgressionData.Instance;
        profile.UnlockAllProgression();
        foreach (var achievement in AchievementsList.Instance.All)
            SaveSystem.Instance.SaveAchievementUnlocked(achievement.GetSaveKey(), saveAndStoreCache: false);
        // The achievements were only written as saved. Loading brings them into the list before
        // the percentage is worked out.
        AchievementsList.Instance.LoadAllAchievements(gameInitializer: null);

        profile.CalculatePlayerProgressionPercentage();

        Assert.Equal(100, profile.PlayerProgressionPercentage, precision: 2);
        Assert.All(All, static character => Assert.Equal(100, character.CharacterProgression.CharacterProgressionPercentage, precision: 2));
    }

    private static CharacterProgression Of(string name) => AssetsReference.Asset<Character>(name).CharacterProgression;

    /// <summary>
    /// Plays no battle, only the end of a run. A level of -1 means that its ladder wasn't played.
    /// </summary>
    private static RunResults End(string hero, bool victory, int area, int anomaly = -1, int ondrel = -1, int score = 0)
    {
        Player.CurrentCharacter = AssetsReference.Asset<Character>(hero);
        Player.CurrentRunAnomalyLevel = anomaly;
        Player.CurrentRunOndrelLevel = ondrel;
        Whereabouts.StandOn(NodeEnum.BATTLEBOSS, area);
        // Made only once the character, levels and place are set.
        RunResults results = new(victory);
        results.GainExperienceAndUnlock(score);
        results.CheckAndSaveAnomalyLevelAndOndrelLevelUnlocked();
        // Replaces what is in memory with what was saved, so a change that was never written fails
        // the test.
        PlayerProgressionData.Instance.LoadPlayerProgression();
        return results;
    }
}
