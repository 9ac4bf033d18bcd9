/*
 * Tests when achievements are earned, how they survive in the saved game and how the statistics
 * screen shows them. Each test has a fresh world, in which the constructor loads the main menu and
 * picks Vevuvu as the character. Goal finds an achievement by its name, Keep puts some into the
 * save without unlocking them, and Earned reads back what the list holds as unlocked. The base
 * class fails a test at its end if the world has logged a failure.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class AchievementTests : WholeGameTest
{
    public AchievementTests()
    {
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        world.Step();
        Player.CurrentCharacter = Find<Character>("Vevuvu");
    }

    private static AchievementsList List => AchievementsList.Instance;

    private static PlayerData Player => PlayerData.Instance;

    /// <summary>
    /// Worked out anew at each reading and sorted, so the expected lists have to be in order too.
    /// These are the keys of the save, which can differ from the asset's name: the goal
    /// "ZaroveChampion" has the key "ChampionZarove".
    /// </summary>
    private static string[] Earned =>
        [.. List.All.Where(static goal => goal.IsUnlocked()).Select(static goal => goal.GetSaveKey()).Order()];

    [Theory]
    [InlineData("mods")]
    [InlineData("modifier")]
    [InlineData("daily")]
    [InlineData("virtues")]
    [InlineData("character")]
    public void Only_a_plain_run_of_the_right_character_earns_anything(string change)
    {
        // Each case spoils the run in one way only. The same goal is earned by Vevuvu in the next
        // test, so an empty list here is due to that one change.
        GameController.Instance.IsModEnabled = change == "mods";
        GameController.Instance.SetIsDailyRun(change == "daily");
        if (change == "modifier")
            RunModifiersHandler.Instance.ActiveRunModifiers.Add(RunModifiersHandler.Instance.AllRunModifiersList[0]);
        if (change == "virtues")
            SaveSystem.Instance.VirtuesOfRun("Vevuvu").Save(new());
        if (change == "character")
            Player.CurrentCharacter = Find<Character>("Zarove");
        Goal("Prestidigitation").Unlock();
        Assert.Empty(Earned);
    }

    [Fact]
    public void Each_character_has_an_entry_of_its_own_which_is_found_again()
    {
        Goal("ZaroveChampion").Unlock();
        Goal("Prestidigitation").Unlock();
        // The list in memory is emptied first, so whatever is found afterwards was loaded from the
        // save.
        List.UnlockedAchievements = [];
        List.LoadAllAchievements(gameInitializer: null);
        Assert.Equal(["ChampionZarove", "Prestidigitation"], Earned);
        // This share runs from 0 to 1, unlike the progression percentages below, which run to 100.
        Assert.Equal(1 / 6f, List.GetCharacterUnlockedAchievementsPercentage(Player.CurrentCharacter));
        // If two goals had the same key, earning one would bring the other after loading.
        Assert.Equal(List.All.Count(), List.All.DistinctBy(static goal => goal.GetSaveKey()).Count());
    }

    [Fact]
    public void What_a_developer_locks_again_stays_locked_in_the_saved_game()
    {
        Keep([Goal("Unbeatable"), Goal("Skeptical"), Goal("ZaroveChampion")]);
        Goal("Skeptical").Lock();
        Assert.Equal(["ChampionZarove", "Unbeatable"], Earned);
        Restart();
        Assert.Equal(["ChampionZarove", "Unbeatable"], Earned);
        List.LockAllAchievements();
        Assert.Empty(Earned);
        Restart();
        Assert.Empty(Earned);

        // Plays a restart within the same world: after two steps the cache is made anew and the
        // goals are loaded again. Without it the test would see only what the list still had in
        // memory.
        void Restart()
        {
            world.Step(2);
            SaveSystem.Instance.CreateCache();
            List.LoadAllAchievements(gameInitializer: null);
        }
    }

    [Fact]
    public void A_player_who_has_done_everything_is_at_a_hundred_percent_after_a_restart()
    {
        var profile = PlayerProgressionData.Instance;
        profile.UnlockAllProgression();
        Keep(List.All);
        // The states are loaded before the percentage is calculated, so that it rests on them. The
        // property read below is only as fresh as the last calculation.
        DicesRewardsListsList.Instance.LoadCompendiumStates();
        OmensListsList.Instance.LoadCompendiumStates();
        CompanionsListsList.Instance.LoadDiscoveredSentinels();
        profile.CalculatePlayerProgressionPercentage();
        Assert.Equal(100, profile.PlayerProgressionPercentage, .001f);
        Assert.All(CharactersList.Instance.Playable, static character =>
            Assert.Equal(100, character.CharacterProgression.CharacterProgressionPercentage, .001f)
        );
    }

    [Fact]
    public void The_last_achievement_brings_the_arch_oracle()
    {
        // Three goals are left open, the Arch Oracle among them. The first unlocking leaves one
        // ordinary goal and must not bring it yet; the second leaves none and does.
        Keep(List.All.Except([Goal("Unbeatable"), Goal("Skeptical"), List.ArchOracleAchievementData!]));
        Goal("Unbeatable").Unlock();
        Assert.False(List.ArchOracleAchievementData!.IsUnlocked());
        Goal("Skeptical").Unlock();
        Assert.True(List.ArchOracleAchievementData.IsUnlocked());
        Assert.Equal(1, List.GetUnlockedAchievementsPercentage());
    }

    [Fact]
    public void A_bare_victory_at_the_gate_earns_the_goals_of_doing_without()
    {
        // The run has only its starting dice and the character's default omens. The whole list is
        // compared, so a goal earned too much fails the test as well as a missing one.
        PlayerDiceHolder.Instance.DicePool.OnResetToStartRunState();
        PlayerCurrentOmens.Instance.SetOmens(Player.CurrentCharacter.CharacterOmens.DefaultOmens);
        Player.CurrentRunAnomalyLevel = 5;
        FinalVictoryAchievements.Check();
        Assert.Equal(
            ["AnomalyControl", "DiceSpecialist", "PocketZizadudav", "SentinelPhobic", "Skeptical", "Unbeatable", "UnepicHero"],
            Earned
        );
    }

    [Fact]
    public void A_rich_victory_of_the_last_hero_earns_the_goals_of_plenty()
    {
        string[] heroes = [.. CharactersList.Instance.Playable.Select(static character => character.Name + "Hero")];
        // The first playable character's goal is left out. It has to be that of Vevuvu, who plays
        // here: then this victory earns both HeroVevuvu and, as the last hero's, OndrelsSaviors.
        Keep(heroes.Skip(1).Select(Goal));
        // Has to be read before the check, because only what is new since then is compared.
        var before = Earned;
        MapHandler.Instance.MapPlayerTracker.CurrentAreaIndex = MapHandler.OndrelsHeartIndex;
        Player.CurrentRunOndrelLevel = 6;
        PlayerScoreXPData.Instance.HeartsLostOnBattleCounter = 1;
        // Makes a pool of 31 + 1 = 32 dice.
        PlayerDiceHolder.Instance.DicePool.SetInventoryItems([
            new(Find<PlayerDice>("NightWatchDie"), 31),
            new(Find<PlayerDice>("Aegis+++Die"), 1),
        ]);
        // Take gives fewer without complaint if the content has less than 12 omens of this tier.
        PlayerCurrentOmens.Instance.SetOmens(world.Assets.All<OmenData>().Where(static omen => omen.OmenTier == OmenTier.Star).Take(12));
        foreach (var name in (string[])["DartWren", "BastionTurtle"])
            CurrentCompanions.Instance.RuntimeCompanions.Add(new(Find<CompanionData>(name), CompanionData.MaxLevel));
        FinalVictoryAchievements.Check();
        Assert.Equal(
            ["Artificer", "FavoredByTheCosmos", "HeroVevuvu", "OndrelsSaviors", "PurificationAvatar", "ZizadudavOfHolding"],
            Earned.Except(before)
        );
    }

    [Fact]
    public void The_screen_masks_what_is_hidden_and_follows_the_language()
    {
        Keep([Goal("WhaleSong"), Goal("DuzuvMastery"), Goal("ArchOracle")]);
        var screen = Scenes.StatisticsScreen.Add();
        screen.Open();
        // The tab is opened and a step passes before its canvas is looked for, as that search,
        // unlike this one, doesn't ask for inactive objects.
        screen.Object.GetBelow<Tabs>(withInactive: true)!.Open(2);
        world.Step();
        var tab = screen.Object.GetBelow<CanvasAchievements>()!;
        var rows = tab.AchievementsPanels.SelectMany(static panel => panel.AchievementInstanceArray).ToList();
        var whale = rows.Single(static row => row.AchievementData.Id == "WhaleSong");
        var secret = rows.Single(static row => row.AchievementData == Goal("DuzuvMastery"));

        // The whale counts for the first battle too.
        Assert.Equal($"4/{rows.Count}", tab.UnlockedTMP.Text);
        // DuzuvMastery is kept above and counts among the 4, and yet its row is masked: being
        // earned doesn't uncover a hidden goal by itself.
        Assert.Equal(
            ("Win against the Reef Whale.", whale.AchievementData.AchievementSprite),
            (whale.DescriptionTMP.Text, whale.Icon.Sprite)
        );
        Assert.Equal(("??????", "??????"), (tab.AchievementsPanels[^1].TitleTMP.Text, secret.NameTMP.Text));
        Assert.NotEqual(secret.AchievementData.AchievementSprite, secret.Icon.Sprite);

        // The rows are the same objects as before, so their texts have to change in place, while
        // the mask stays. A brace left in a description would be a placeholder that nobody has
        // filled.
        world.Speak(LanguagesIndexes.GERMAN_INDEX);
        world.Step();
        Assert.Equal(("Walgesang", "??????"), (whale.NameTMP.Text, secret.NameTMP.Text));
        Assert.DoesNotContain(rows, static row => row.DescriptionTMP.Text.Length == 0 || row.DescriptionTMP.Text.Contains('{'));
    }

    private static T Find<T>(string name)
        where T : DataAsset => AssetsReference.Asset<T>(name);

    /// <summary>
    /// Goal("Skeptical") looks for the asset "SkepticalAchievementData".
    /// </summary>
    private static AchievementData Goal(string name) => Find<AchievementData>(name + nameof(AchievementData));

    /// <summary>
    /// Writes the keys straight into the save and then loads the list from it. As Unlock isn't
    /// called, neither its conditions nor its consequences come into play, such as the arrival of
    /// the Arch Oracle.
    /// </summary>
    private static void Keep(IEnumerable<AchievementData> earned)
    {
        foreach (var goal in earned)
            SaveSystem.Instance.SaveAchievementUnlocked(goal.GetSaveKey(), saveAndStoreCache: false);
        List.LoadAllAchievements(gameInitializer: null);
    }
}
