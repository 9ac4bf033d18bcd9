/*
 * Records finished runs the way the game does and checks what is left in the save. Record fills
 * the shared player and run state and calls the game's own recorder; Load and Values then read a
 * statistic back for one entry, which is either a character's name or Everyone. Each statistic is
 * stored under the entry, its key and "Data", while the runs themselves form a separate history.
 * The world comes from the base class, and the state set by one Record stays in place until the
 * next one changes it.
 */
using System.Globalization;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>What a finished run leaves in the saved game.</summary>
public sealed class StatisticsTests : TitleTest
{
    private const string Everyone = StatisticsData.AllCharacters;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static List<RunStatsData.RunData> History => RunStatsData.Instance.Datas;

    /// <summary>
    /// In "VVVDV" the streak goes 1, 2, 3, falls to 0 and ends at 1, while the best stays 3. In
    /// "DVD" the defeat before any victory leaves no trace in the best, which is 1.
    /// </summary>
    [Theory]
    [InlineData("V", 1, 1)]
    [InlineData("VVVDV", 1, 3)]
    [InlineData("VVDVVV", 3, 3)]
    [InlineData("DVD", 0, 1)]
    public void Streaks_count_from_the_first_victory_and_the_best_outlives_a_defeat(string runs, int current, int best)
    {
        foreach (var run in runs)
            Record(isVictory: run == 'V');

        foreach (var entry in (string[])["Vevuvu", Everyone])
        {
            Assert.Equal([$"{current}", $"{best}"], Values(entry, "CurrentWinStreak", "HighestWinStreak"));
            // The levels are the same in all these runs, so the streak that is bound to levels
            // must match the plain one.
            Assert.Equal([$"{current}", $"{best}"], Values(entry, "CurrentAnomalyAndOndrelWinStreak", "HighestAnomalyAndOndrelWinStreak"));
        }
    }

    [Fact]
    public void Another_character_starts_at_one_while_all_together_count_on()
    {
        Record();
        Record("Ravavi");

        Assert.Equal(["1", "1", "1"], Values("Ravavi", "TotalVictory", "CurrentWinStreak", "HighestWinStreak"));
        Assert.Equal(["2", "2", "2"], Values(Everyone, "TotalVictory", "CurrentWinStreak", "HighestWinStreak"));
        // Reads the raw text, since a changed key or JSON form would go unnoticed by asserts that
        // use GetValue.
        Assert.Equal("""{"value":1}""", Saves.LoadKey<string>("RavaviTotalVictoryData"));
    }

    [Fact]
    public void Whoever_has_never_played_has_no_streak_whichever_entry_was_looked_at_before()
    {
        Record();
        // The only character who has played comes third, so the last one would show a leftover "1"
        // if loading an entry without data kept the earlier value.
        foreach (var character in (string[])["Ravavi", "Zarove", "Vevuvu", "Duzuv"])
        {
            var streak = Load("CurrentAnomalyAndOndrelWinStreak", character);
            Assert.Equal(
                (character == "Vevuvu" ? "1" : "", character != "Vevuvu"),
                (streak.GetValue(), streak.GetCustomName() == "??????")
            );
        }
    }

    [Fact]
    public void Other_levels_begin_a_new_streak_and_its_label_names_them()
    {
        // Two wins at the same levels make a streak of 2; the third win has other levels and
        // starts at 1. The best keeps the levels it was reached at, and a goddess level of 0 isn't
        // named in the label.
        Record(anomaly: 2, goddess: 0);
        Record(anomaly: 2, goddess: 0);
        Record(anomaly: 3, goddess: 1);

        var current = Load("CurrentAnomalyAndOndrelWinStreak", "Vevuvu");
        var best = Load("HighestAnomalyAndOndrelWinStreak", "Vevuvu");
        Assert.Equal(("Current win streak (anomaly 3, goddess 1)", "1"), (current.GetCustomName(), current.GetValue()));
        Assert.Equal(("Best win streak (anomaly 2)", "2"), (best.GetCustomName(), best.GetValue()));
    }

    [Fact]
    public void A_streak_goes_on_as_a_ladder_opens_and_keeps_its_levels_when_a_defeat_ends_it()
    {
        // Going from -1 to 0 doesn't count as a change of levels, so the second win continues the
        // streak.
        Record(anomaly: -1, goddess: -1);
        Record(anomaly: 0, goddess: 0);
        Assert.Equal("2", Load("CurrentAnomalyAndOndrelWinStreak", "Vevuvu").GetValue());

        // Neither the other character's levels nor the -1 of the defeat may replace the 0 in the
        // label of the ended streak.
        Record("Ravavi", anomaly: 7, goddess: 3);
        Record(isVictory: false);
        var ended = Load("CurrentAnomalyAndOndrelWinStreak", "Vevuvu");
        Assert.Equal(("Current win streak (anomaly 0)", "0"), (ended.GetCustomName(), ended.GetValue()));
    }

    [Fact]
    public void Each_ending_keeps_its_own_records_and_the_best_character_stands_for_all()
    {
        Record(seconds: 100, score: 700);
        Record(seconds: 300, score: 500);
        Record("Ravavi", seconds: 200, score: 900);
        // Only this run has a goddess level above 0, so it goes to the purified records and leaves
        // the other ending's average at (100 + 300) / 2 = 200 seconds, or 3m 20s. Its length of
        // more than a day shows that hours don't wrap at 24.
        Record(seconds: 25 * 3600 + 61, score: 50, goddess: 1);
        // The purified win is already recorded, yet its total is blank before the next line marks
        // the heart as reached.
        Assert.Equal([""], Values(Everyone, "TotalOndrelPurifiedVictory"));
        PlayerData.Instance.CurrentCharacterProgression.OndrelHeartReached = true;

        Assert.Equal(
            ["2", "0h 1m 40s", "700", "0h 3m 20s"],
            Values(
                "Vevuvu",
                "TotalOndrelHeartReachedVictory",
                "FastestOndrelHeartReachedVictory",
                "HighestScoreOndrelHeartReachedVictory",
                "VictoryTimeAverageOndrelHeartReached"
            )
        );
        Assert.Equal(
            ["0h 1m 40s", "900", "25h 1m 1s"],
            Values(
                Everyone,
                "FastestOndrelHeartReachedVictoryOfAll",
                "HighestScoreOndrelHeartReachedVictoryOfAll",
                "FastestOndrelPurifiedVictoryOfAll"
            )
        );
        Assert.Equal("25h 1m 1s", History[^1].RunTime);
    }

    [Fact]
    public void Dice_are_counted_by_tier_and_averaged_over_victories_alone()
    {
        var die = world.Assets.All<PlayerDice>().First(static die => die.DiceTier.Name == DiceTier.Risky);
        foreach (var (amount, isVictory) in ((int, bool)[])[(12, true), (13, true), (40, false)])
        {
            // Clearing first makes the pool hold exactly the given amount when the run is
            // recorded.
            PlayerDiceHolder.Instance.DicePool.ClearAllDices();
            PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(die, amount, insertAsFirst: false, updateDicePoolText: false);
            Record(isVictory: isVictory);
        }

        // The defeat's 40 dice count as picked, 12 + 13 + 40 = 65, but not in the average, where
        // 12.5 is shown as 12.
        Assert.Equal(
            ["12", "65", "0"],
            Values(Everyone, "VictoryDicePoolSizeAverageStatistics", "RiskyDiceTierPicked", "SafeDiceTierPicked")
        );
    }

    [Theory, InlineData("{"), InlineData("""{"value":"many"}""")]
    public void A_damaged_entry_starts_again(string stored)
    {
        // One stored text is broken JSON and the other holds a word for a number; after either,
        // the next victory counts as the first.
        Saves.SaveKey("TotalVictoryData", stored);
        Record();
        Assert.Equal(["1"], Values(Everyone, "TotalVictory"));
    }

    [Fact]
    public void Erasing_leaves_no_entry_of_any_statistic_and_keeps_the_history()
    {
        var entries = CharactersList.Instance.Playable.Select(static character => character.CharacterName).ToList();
        foreach (var character in entries)
        {
            // Three kinds of run, a plain victory, a purified one and a defeat, so that each
            // statistic with a key gets written.
            Record(character);
            Record(character, goddess: 1);
            Record(character, isVictory: false);
        }
        var stored = world.Assets.All<StatisticsData>().Where(static statistic => statistic.Key != "").ToList();
        // Without this, the check after erasing would also pass for entries that had never been
        // stored.
        Assert.All(stored, static statistic => Assert.True(Saves.HasKey<string>($"Zarove{statistic.Key}Data")));
        Assert.Distinct(stored.Select(static statistic => statistic.Key));

        PlayerProgressionData.Instance.EraseStatistics();

        Expect.None(
            from statistic in stored
            where entries.Append(Everyone).Any(entry => Saves.HasKey<string>($"{entry}{statistic.Key}Data"))
            select $"{statistic.Name} can't be erased: list it in content/statistics_groups"
        );
        Assert.True(Saves.HasRunStats());
    }

    [Fact]
    public void The_hundred_and_first_run_removes_the_oldest_even_if_nobody_has_loaded_the_history()
    {
        History.AddRange(Enumerable.Range(0, 100).Select(static score => new RunStatsData.RunData { RunScoreXP = score }));
        Saves.SaveRunStats();
        // Empties only the memory. The recorder has to load the 100 saved runs before adding its
        // own, or the save would end up with a single run; then score 0 is dropped and 1 to 100
        // remain.
        History.Clear();

        Record(score: 100);

        Saves.LoadRunStats();
        Assert.Equal(Enumerable.Range(1, 100), History.Select(static run => run.RunScoreXP));
        Assert.True(DateTime.TryParseExact(History[^1].PlayedDate, "dd-MM-yyyy - HH:mm", CultureInfo.InvariantCulture, default, out _));
    }

    [Theory]
    [InlineData(false, false, RunTypeEnum.None)]
    [InlineData(false, true, RunTypeEnum.ModdedRun)]
    [InlineData(true, true, RunTypeEnum.DailyRun)]
    public void A_daily_run_stays_one_with_mods(bool isDaily, bool hasMods, RunTypeEnum kind)
    {
        // Both flags must be set before recording, as the kind is stored with the run; the daily
        // flag wins over mods.
        GameController.Instance.SetIsDailyRun(isDaily);
        GameController.Instance.IsModEnabled = hasMods;
        Record();
        Assert.Equal(kind, History[0].RunType);
    }

    /// <summary>
    /// A goddess level of -1 or 0 records the ordinary ending, anything above it the purified one.
    /// The character stays current afterwards, which matters to tests that then touch the current
    /// progression.
    /// </summary>
    private static void Record(
        string character = "Vevuvu",
        bool isVictory = true,
        int seconds = 60,
        int score = 0,
        int anomaly = -1,
        int goddess = -1
    )
    {
        PlayerData.Instance.CurrentCharacter = CharactersList.Instance.GetCharacter(character)!;
        PlayerData.Instance.CurrentRunAnomalyLevel = anomaly;
        PlayerRunData.Instance.RunTotalTime = seconds;
        SaveRunStatsComponent.Instance.SaveRunStats(isVictory, score, ondrelVictory: goddess > 0, goddess);
    }

    /// <summary>
    /// Loading changes the statistic itself, so read the result before loading the same name for
    /// another entry.
    /// </summary>
    private static StatisticsData Load(string name, string entry)
    {
        var statistic = AssetsReference.Asset<StatisticsData>(name);
        statistic.LoadStatisticsData(entry);
        return statistic;
    }

    /// <summary>
    /// Each value is read right after its own load, in the order of the names.
    /// </summary>
    private static List<string> Values(string entry, params string[] names) => [.. names.Select(name => Load(name, entry).GetValue())];
}
