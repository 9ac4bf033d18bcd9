/*
 * Follows the player from the title into a run: the question on collecting data, the menu, the
 * choice of a character and level, and what happens to a saved run. Tests prepare progress on
 * shared instances such as PlayerData and SaveSystem, then click or press their way through the
 * screens and read the outcome from the scene or from those same instances. Where a test steps the
 * world itself, it waits for an animation or a scene change. Lore can be used only once the
 * character screen exists.
 */
using Ondrel.Look;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>From the first press on the title into a run.</summary>
public sealed class TitleTests : TitleTest
{
    private static PlayerData Player => PlayerData.Instance;

    private CharacterLorePanel Lore => world.Scenes.FindFirst<CharacterLorePanel>()!;

    [Theory]
    [InlineData("AgreementYes", true, "Started")]
    [InlineData("AgreementNo", false, null)]
    public void The_answer_on_collecting_data_is_kept_and_told_to_the_service(string answer, bool isGiven, string? told)
    {
        List<string> lines = [];
        // Set before the question appears, so that no line logged in answer to the click is
        // missed.
        world.Log.Sink = lines.Add;
        MenuSamples.Agreement();
        world.Step(60);
        Click(answer);
        Assert.Equal(isGiven, SaveSystem.Instance.Agreement.Load());
        Assert.Equal(told is not null, lines.Exists(line => line.EndsWith($"Analytics Service {told} Data Collection =====")));
        Assert.NotEqual("AgreementQuestion", ScreenStack.Current.Top?.Object.Name);
    }

    [Fact]
    public void Escape_leaves_the_question_on_collecting_data_unanswered()
    {
        MenuSamples.Agreement();
        world.Step(60);
        Press(Key.Escape, Key.Escape);
        Assert.Equal("AgreementQuestion", ScreenStack.Current.Top?.Object.Name);
        // An unanswered question must leave no saved value at all, since a stored false is how a
        // refusal is kept.
        Assert.False(SaveSystem.Instance.Agreement.Exists);
    }

    [Fact]
    public void The_cursor_lights_an_entry_only_once_it_has_arrived()
    {
        var cursor = world.Scenes.FindFirst<TitleMenuCursor>()!;
        var settings = Find("Settings")!.Get<TitleMenuItem>()!;
        mouse.MoveTo(Gestures.PlaceOf(settings.Object));
        // After four steps the cursor is still on its way and keeps its default look. The
        // highlight of cursor and label is due only at the entry, within .01 of its position.
        world.Step(4);
        Assert.Equal(cursor.DefaultSprite, cursor.Image.Sprite);
        world.Step(60);
        Assert.Equal((cursor.HighlightSprite, settings.HighlightColor), (cursor.Image.Sprite, settings.LabelText.Color));
        Assert.InRange((cursor.Transform.Position - settings.Transform.Position).Length(), 0, .01f);
        mouse.Leave();
        world.Step(30);
        Assert.Equal((cursor.DefaultSprite, settings.DefaultColor), (cursor.Image.Sprite, settings.LabelText.Color));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Entries_that_have_to_be_earned_stay_unnamed_and_shut_until_then(bool isEarned)
    {
        // The profile has to be saved before the scene is loaded, because the menu decides from it
        // what has been earned.
        new Profile(OndrelLevel: isEarned ? 2 : 1).Save();
        world.Scenes.Load("MainMenu");
        world.Step(60);
        if (!isEarned)
            CharactersList.Instance.LockAllCharacters();
        Click("TitleButton");
        var entries = world.Scenes.FindFirst<TitleMenuCursor>()!.MenuItems.ToDictionary(static entry => entry.Object.Name);
        var daily = entries["DailyRun"];
        var compendium = entries["Compendium"];

        // Switched on by hand, so that its button and label can be checked in both cases whether
        // or not the menu shows the entry.
        compendium.Object.SetActive(true);
        world.Step(10);

        Assert.Equal((isEarned, isEarned), (daily.Object.Get<Button>()!.Enabled, daily.LabelText.Text != "??????"));
        // Any character may earn it.
        var hint = daily.Hint?.ButtonDescription;
        Assert.Equal(isEarned, hint is null);
        // The comparison with true turns a missing hint into no match, so the same check holds for
        // the earned case, where there is no hint.
        Expect.None(CharactersList.Instance.Playable.Where(character => hint?.Contains(character.LocalizedCharacterName) == true));
        Assert.Equal((isEarned, isEarned), (compendium.Object.Get<Button>()!.Enabled, compendium.LabelText.IsActive));
    }

    [Fact]
    public void A_saved_run_can_be_continued_and_is_given_up_only_when_the_player_agrees()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        OpenTitle();
        // Nothing has been saved yet, so there is no run to continue.
        Assert.Null(Find("ContinueGame"));
        Click("NewGame", "Zarove", "Play");
        Assert.Equal((true, "Zarove"), (GameScenesUtils.IsBattleScene(), Player.CurrentCharacter.Name));

        OpenTitle();
        // Starting with another character while a run is saved brings up a question. Keeping the
        // run and going back twice reaches the title again, where the run of Zarove goes on as an
        // old one.
        Click("NewGame", "Duzuv", "Play", "KeepRun", "Back", "Back", "ContinueGame");
        Assert.Equal((false, "Zarove"), (GameController.Instance.IsNewRun, Player.CurrentCharacter.Name));

        OpenTitle();
        Click("NewGame", "Duzuv", "Play");
        // Play alone starts nothing here, because the question is still waiting for an answer. The
        // following click on NewGame is that answer, and only then does the run of Duzuv replace
        // the saved one.
        Assert.True(GameScenesUtils.IsMainMenu());
        Click("NewGame");
        Assert.Equal(
            (true, true, "Duzuv"),
            (GameScenesUtils.IsBattleScene(), GameController.Instance.IsNewRun, Player.CurrentCharacter.Name)
        );
    }

    [Fact]
    public void Keys_begin_at_the_run_that_waits()
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        Click("NewGame", "Vevuvu", "Play");
        OpenTitle();
        // Pressed and released through the device, with the key held for two steps. The longer
        // wait lets the menu open and place the focus, which must be on the saved run and not on a
        // new game.
        world.Devices.Press(Key.Return);
        world.Step(2);
        world.Devices.Release(Key.Return);
        world.Step(60);
        Assert.Equal("ContinueGame", world.Focus.Shown?.Object.Name);
    }

    [Fact]
    public void Keys_go_on_from_the_character_that_was_clicked()
    {
        CharactersList.Instance.GetCharacter("Zarove")!.CharacterProgression.CharacterUnlocked = true;
        OpenTitle();
        Click("NewGame", "Zarove");
        // No arrow key is used, so the run starts with Zarove only if the keys take over from the
        // click.
        Press(Key.Return, Key.Return);
        Assert.Equal("Zarove", PlayerData.Instance.CurrentCharacter.Name);
    }

    [Theory, InlineData("NewGame", "Duzuv", "Play"), InlineData("DailyRun", "Start")]
    public void A_saved_run_that_is_won_is_never_given_up(params string[] wayToAnother)
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        OpenTitle();
        Click("NewGame", "Zarove", "Play");
        // The win is saved before the title is opened, as the title must find a finished run
        // there. Either way to another run then has to leave it in place to be continued.
        Player.IsRunWon = true;
        SaveSystem.Instance.SaveRunWon(saveAndStoreCache: true);
        OpenTitle();
        Click(wayToAnother);
        Click("ContinueGame");
        Assert.Equal(("BattleScene", "Zarove"), (world.Scenes.Active.Name, Player.CurrentCharacter.Name));
        // Neither flag may be left over from the attempt to start the other run, the daily one
        // included.
        Assert.Equal((false, false), (GameController.Instance.IsNewRun, GameController.Instance.IsDailyRun));
    }

    [Theory]
    [InlineData(ActivityType.MainActivity, "BattleScene")]
    [InlineData(ActivityType.DailyRun, "MainMenu")]
    public void A_requested_activity_continues_only_a_run_of_its_kind(ActivityType activity, string scene)
    {
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        Click("NewGame", "Vevuvu", "Play");
        OpenTitle();
        // The saved run is an ordinary one. A request for the main activity therefore continues
        // it, while a request for the daily run stays in the menu with the daily run chosen. The
        // request is used up in both cases, which is why the type is None afterwards.
        GameController.Instance.BeginActivityLaunch(activity);
        world.Scenes.FindFirst<MainMenuPlatformSpecific>()!.LaunchActivity();
        world.Step(3 * Clock.StepsPerSecond);
        Assert.Equal((scene, ActivityType.None), (world.Scenes.Active.Name, GameController.Instance.ActivityType));
        Assert.Equal(scene == "MainMenu", GameController.Instance.IsDailyRun);
    }

    [Fact]
    public void However_quickly_the_player_chooses_one_planet_and_one_mist_remain()
    {
        Click("NewGame");
        var screen = world.Scenes.FindFirst<CharacterSelectionScreen>()!;
        foreach (var character in CharactersList.Instance.Playable)
        {
            // One step between two choices gives a planet no time to leave before the next
            // arrives, so the arrivals and departures overlap.
            screen.ChooseCharacterButtonPressed(character);
            world.Step();
        }
        world.Step(60);
        Assert.Equal((1, 1), Shown());
        // Choosing again two steps after going back catches the panel while it is closing. An
        // alpha of 1 shows that the closing fade did not win over the opening one.
        screen.BackButtonLoreToMainPressed();
        world.Step(2);
        screen.ChooseCharacterButtonPressed(Player.CurrentCharacter);
        world.Step(90);
        Assert.Equal(((1, 1), 1f), (Shown(), screen.PlanetPanelFadeCanvasGroup.CanvasGroupAlpha));
        Click("Back");
        Assert.Equal((0, 0), Shown());

        (int, int) Shown() => (screen.Object.AllBelow<PlanetCharSelectionScreen>().Count, screen.Object.AllBelow<PlanetMist>().Count);
    }

    /// <summary>
    /// Level 2 of 4 is in the list of defeated levels, so it has the beaten badge and both ways
    /// open. Level 12 is the hidden top, with no way up. Values out of range are drawn to the
    /// nearest end: -1 looks like 0, and 40 of 99 looks like 12.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0", "clans/anomaly-level", false, false)]
    [InlineData(2, 4, "2", "clans/anomaly-beaten", true, true)]
    [InlineData(12, 12, "?", "clans/anomaly-hidden", true, false)]
    [InlineData(-1, 3, "0", "clans/anomaly-level", false, true)]
    [InlineData(40, 99, "?", "clans/anomaly-hidden", true, false)]
    public void A_ladder_shows_its_level_and_the_ways_from_there(int level, int unlocked, string sign, string badge, bool down, bool up)
    {
        var progression = Player.CurrentCharacterProgression;
        progression.Anomaly.CurrentLevel = level;
        progression.Anomaly.UnlockedLevel = unlocked;
        progression.Anomaly.DefeatedLevels = [2];
        Click("NewGame", Player.CurrentCharacter.Name);
        var ladder = Lore.AnomalyDifficultyLevelPanel;
        Assert.Equal((sign, badge), (ladder.DifficultyLevelLevelText.Text, ladder.DifficultyLevelImage.Sprite!.Name));
        Assert.Equal((down, up), (ladder.PreviousDifficultyLevelButton.IsActive, ladder.NextDifficultyLevelButton.IsActive));
        // The other ladder was given no progress, so it must stay unnamed and shut whatever the
        // first one shows.
        var locked = Lore.OndrelDifficultyLevelPanel;
        Assert.Equal(("??????", false), (locked.DifficultyLevelTitleText.Text, locked.NextDifficultyLevelButton.IsActive));
    }

    [Fact]
    public void A_new_player_has_one_character_and_no_ladder_and_has_completed_nothing()
    {
        Assert.Equal("Vevuvu", Assert.Single(CharactersList.Instance.Playable, IsOpen).Name);
        Click("NewGame", "Vevuvu");
        foreach (var ladder in new[] { Lore.AnomalyDifficultyLevelPanel, Lore.OndrelDifficultyLevelPanel })
            Assert.False(ladder.NextDifficultyLevelButton.IsActive);
        Click("Play");
        // Without a ladder a run has the level -1, which is distinct from level 0.
        Assert.Equal((-1, -1), (Player.CurrentRunAnomalyLevel, Player.CurrentRunOndrelLevel));
        Assert.Equal(0, Player.CurrentCharacter.GetCharacterNonNeutralPercentage());

        static bool IsOpen(Character character) => character.CharacterProgression.CharacterUnlocked;
    }

    [Fact]
    public void A_level_that_is_chosen_is_saved_explained_and_played()
    {
        var progression = Player.CurrentCharacterProgression;
        progression.Anomaly.CurrentLevel = 0;
        progression.Anomaly.UnlockedLevel = 2;
        // Two clicks on the arrow lead from level 0 to 2, the highest that is unlocked.
        Click("NewGame", Player.CurrentCharacter.Name, "frame/chevron-right", "frame/chevron-right");
        var tooltip = AssetsReference.Asset<ButtonDescriptionData>("AnomalyLevelBadge");
        string[] lines = tooltip.GetAfterTintingLocalizedDescription(tooltip.GetLocalizedDescription()).TrimEnd().Split('\n');
        // Six characters are enough to recognise a line. The range throws on a shorter one, so an
        // empty line in between would fail the test too.
        Assert.Equal(["Unlock", "Anomal", "- Enem", "- Enem"], lines.Select(static line => line[..6]));
        // Overwrites the level in memory and loads the progress again. It is 2 afterwards only if
        // the clicks have saved it.
        progression.Anomaly.CurrentLevel = 0;
        SaveSystem.Instance.LoadPlayerProgression();
        Click("Play");
        Assert.Equal(2, Player.CurrentRunAnomalyLevel);
    }

    [Theory]
    [InlineData(-1, "Anomaly level 1 unlocked")]
    [InlineData(4, "Anomaly level 5 unlocked")]
    [InlineData(11, "Hidden anomaly level unlocked")]
    public void The_level_that_a_run_opens_is_named(int runLevel, string name)
    {
        Player.CurrentRunAnomalyLevel = runLevel;
        Assert.Equal(name, AssetsReference.Asset<ButtonDescriptionData>("AnomalyLevelUnlocked").GetLocalizedName());
    }

    [Theory]
    [InlineData(0, 1, false, 0)]
    [InlineData(10000, 0, true, 10)]
    [InlineData(0, 11, false, 15f * 10 / 11)]
    [InlineData(20000, 11, true, 35)]
    public void Experience_and_beaten_levels_count_towards_completion(int experience, int unlocked, bool isTopBeaten, float share)
    {
        var progression = Player.CurrentCharacterProgression;
        var profile = PlayerProgressionData.Instance;
        var before = profile.PlayerProgressionPercentage;
        progression.CharacterXP = experience;
        progression.Anomaly.UnlockedLevel = unlocked;
        progression.Anomaly.IsTopDefeated = isTopBeaten;
        profile.CalculatePlayerProgressionPercentage();
        Assert.Equal(share, Player.CurrentCharacter.GetCharacterNonNeutralPercentage(), .001f);
        // One character makes up a sixth of the whole profile. Comparing with the value from
        // before leaves out whatever else the profile counts.
        Assert.Equal(before + share / 6, profile.PlayerProgressionPercentage, .001f);
    }
}
