/*
 * Plays the end of a run from the creation of the won or lost screen to the last buttons, and
 * checks what is shown, what is earned and what the save file holds. A test sets the stage with
 * Begin, adjusts the state it cares about, lets PressThrough click until the run is closed, and
 * often ends with WaysOut, which waits for the closing buttons. PressThrough writes its walk down
 * as a string, one entry per click-through that Describe puts into words, so an expected text such
 * as "LevelUp; 2 cards" is an ordered list of stops. State lives in the game's singletons, so it
 * must be changed after Begin and before PressThrough creates the screen.
 */
using System.Text.RegularExpressions;
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

/// <summary>The screens at the end of a run, pressed through with the mouse.</summary>
public sealed class RunEndTests
{
    /// <summary>
    /// The first bounds the rounds of PressThrough, so that a screen that stays open fails instead
    /// of hanging. The second is how long a screen gets to open or close before the stack is
    /// examined.
    /// </summary>
    private const int MostClicks = 40,
        StepsToSettle = 150;

    /// <summary>
    /// Looked up at each use, so after a new run has begun this may be another object than before.
    /// </summary>
    private static PlayerData Player => PlayerData.Instance;

    private static CharacterProgression Progression => Player.CurrentCharacterProgression;

    private static VictoryDefeatScorePanel Score => PlayerLoseVictoryPanel.Instance.VictoryDefeatScorePanel;

    /// <summary>
    /// Gauge and total follow from xp plus score. For 1900 + 3200 = 5100, the levels cost 400, 1600
    /// and 3000, together 5000, which leaves "Level 3, 100/4000 xp"; the start lay between 400 and
    /// 2000, so two levels are announced. The total stops at 20,000, so 19,000 + 5000 gains one
    /// level and 20,000 + 5000 none.
    /// </summary>
    [Theory]
    [InlineData("Zarove", 0, 399, "", "Level 0, 399/400 xp", 399)]
    [InlineData("Zarove", 0, 400, "LevelUp; 2 cards", "Level 1, 0/1600 xp", 400)]
    [InlineData("Vadorezo", 100, 2000, "LevelUp; 2 cards; LevelUp; 10 cards", "Level 2, 100/3000 xp", 2100)]
    [InlineData("Zarove", 1900, 3200, "LevelUp; 8 cards; Ravavi; LevelUp; 7 cards", "Level 3, 100/4000 xp", 5100)]
    [InlineData("Zarove", 19_000, 5000, "LevelUp; 1 cards", "Max level", 20_000)]
    [InlineData("Zarove", 20_000, 5000, "", "Max level", 20_000)]
    public void Each_level_that_the_score_reaches_is_shown_with_what_it_opens(
        string character,
        int xp,
        int score,
        string shown,
        string gauge,
        int xpAfter
    )
    {
        using var run = Begin(character, xp, score);
        Assert.Equal(shown, PressThrough(run, victory: false));
        Assert.Equal((gauge, xpAfter), (GaugeText(), Progression.CharacterXP));
        Assert.Equal(["TryAgain", "LeaveBattle"], WaysOut(run));
    }

    /// <summary>
    /// In an ordinary run 100 + 2000 would pass two levels. Here the score still reads 2000, while
    /// the xp stays at 100 and no panel follows the first.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_run_with_changed_rules_shows_its_score_and_moves_no_gauge(bool isDaily)
    {
        using var run = Begin("Zarove", xp: 100, score: 2000);
        if (isDaily)
            GameController.Instance.SetIsDailyRun(true);
        else
            RunModifiersHandler.Instance.ActiveRunModifiers.Add(RunModifiersHandler.Instance.AllRunModifiersList[0]);
        Assert.Equal("", PressThrough(run, victory: false));
        Assert.Equal(("2000", "Level 0, 100/400 xp", 100), (Score.ScoreXPPanel.ScoreXPText.Text, GaugeText(), Progression.CharacterXP));
    }

    [Theory]
    [InlineData(false, "GoOn; Vizuvodad")]
    [InlineData(true, "")]
    public void Only_the_first_run_with_Vevuvu_shows_Vizuvodad(bool wasUnlocked, string shown)
    {
        // A score of 50 stays below the 400 of the first level, so no level-up mixes with the
        // panel under test.
        using var run = Begin("Vevuvu", xp: 0, score: 50);
        var vizuvodad = AssetsReference.Asset<Character>("Vizuvodad").CharacterProgression;
        // Replaces the true that Begin has set, and so must come after it.
        vizuvodad.CharacterUnlocked = wasUnlocked;
        Assert.Equal(shown, PressThrough(run, victory: false));
        Assert.True(vizuvodad.CharacterUnlocked);
    }

    /// <summary>
    /// The second row differs from the first only in what the other characters have reached, and
    /// that alone silences the news. The last two differ only in the goddess level: 1 brings
    /// DailyRun along, 2 does not.
    /// </summary>
    [Theory]
    [InlineData("Zarove", 2, -1, -1, false, "GoOn; AnomalyLevel")]
    [InlineData("Zarove", 2, -1, -1, true, "")]
    [InlineData("Duzuv", 2, -1, -1, true, "GoOn; OndrelLevel")]
    [InlineData("Zarove", 3, 1, 1, true, "Ending; GoOn; AnomalyLevel OndrelLevel DailyRun")]
    [InlineData("Zarove", 3, 1, 2, true, "Ending; GoOn; AnomalyLevel OndrelLevel")]
    public void A_victory_shows_the_rungs_that_are_news(string character, int area, int anomaly, int goddess, bool isKnown, string shown)
    {
        // At 20,000 the gauge is full, so no level-up gets between the rungs.
        using var run = Begin(character, xp: 20_000, score: 50);
        foreach (var other in CharactersList.Instance.Playable)
            other.CharacterProgression.Anomaly.UnlockedLevel = isKnown ? 1 : -1;
        // Must follow the loop, which would otherwise overwrite the level of the played character
        // with that of the others.
        Progression.Anomaly.UnlockedLevel = anomaly;
        Progression.Ondrel.UnlockedLevel = goddess;
        Player.CurrentRunAnomalyLevel = anomaly;
        Player.CurrentRunOndrelLevel = goddess;
        MapHandler.Instance.MapPlayerTracker.CurrentAreaIndex = area;
        SaveSystem.Instance.IsOndrelDefeated.Save(value: true);
        Assert.Equal(shown, PressThrough(run, victory: true));
        // After a victory there is no TryAgain, unlike after a defeat.
        Assert.Equal(["LeaveBattle"], WaysOut(run));
    }

    /// <summary>
    /// The disk is looked at after every step and within the last: up to the score there is a run to continue, and from then on all that
    /// it has earned. Only what the player sees for the first time still comes to it.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Killed_at_any_moment_the_game_has_saved_either_the_run_or_all_that_it_has_earned(bool isWon)
    {
        using var run = Begin("Vevuvu", xp: 0, score: 2100);
        var saves = SaveSystem.Instance;
        // Undoes the default of Begin, so that the unlocking is among the things this run earns
        // and the file must hold.
        AssetsReference.Asset<Character>("Vizuvodad").CharacterProgression.CharacterUnlocked = false;
        // Puts the starting state and a run to continue on disk. Without them the first looks
        // would not find the pair (true, 0) that is expected below.
        saves.SaveCharacterProgression(PlayerData.Instance.CurrentCharacter);
        saves.SaveRunSeed(saveAndStoreCache: true);
        run.World.Step();
        List<(bool IsScoreOpen, bool CanContinue, int XP, string All)> seen = [];
        // Looks at the end of each write as well, since a step may hold several writes and the
        // state between them would escape a look taken once a step.
        run.World.Scenes.Find("UpperHUDCanvas")!.When(saves.OnStopSave, Look);
        PressThrough(run, isWon, eachStep: Look);
        WaysOut(run);
        Look();
        // Distinct keeps the order of first appearance, so the file goes from "run there, nothing
        // earned" to "run gone, everything earned". A write that removed the run before the xp was
        // stored would add a third pair, (false, 0).
        Assert.Equal([(true, 0), (false, 2100)], seen.Select(static file => (file.CanContinue, file.XP)).Distinct());
        // The step in which the score opens ends with the write, and nothing is left for later ones.
        Assert.InRange(seen.Count(static file => file is { IsScoreOpen: true, CanContinue: true }), 0, 1);
        // Once the run is gone, all looks must find the same text; a reward written late would
        // make a second one.
        var earned = Assert.Single(seen.Where(static file => !file.CanContinue).Select(static file => file.All).Distinct());
        Assert.Contains("\"VizuvodadUnlockedCharacterSave\":true", earned);

        void Look()
        {
            // Reads the stored file and not the game's memory, because only the file survives a
            // kill.
            var file = run.World.Storage.Load(SaveSystem.SaveFileName);
            // Cuts out the lists whose keys begin with Discovered. They still grow while panels
            // are shown and would make equal files look different.
            var all = Regex.Replace(file.ToString(), """Discovered\w+":\[.*?\]""", "");
            seen.Add((RunEndBot.IsScoreOpen, file.Has("RunSeedSave"), file.Get<int>("VevuvuXPSave"), all));
        }
    }

    [Fact]
    public void At_every_button_the_pause_and_the_upper_bar_open_and_give_the_way_back()
    {
        using var run = Begin("Vevuvu", xp: 0, score: 500);
        AssetsReference.Asset<Character>("Vizuvodad").CharacterProgression.CharacterUnlocked = false;
        // Stray runs before the clicks at every stop, so the walk must come out the same as if the
        // player had not strayed.
        Assert.Equal("LevelUp; 2 cards; GoOn; Vizuvodad", PressThrough(run, victory: false, atEachButton: Stray));
        WaysOut(run);
        // PressThrough returns once no button is left to press, so the closing buttons need a
        // visit of their own.
        Stray();

        void Stray()
        {
            Visit("Pause", static gestures => gestures.Tap(Key.Escape));
            // The dice pool is tried only while the screen of unlocked things is closed; the pause
            // is tried at every stop.
            if (!Score.UnlockablesPanel.Screen.IsOpen)
                Visit("DicePool", static gestures => gestures.Click(BattleReferences.Instance.DicePoolButton.Value!.Object));
        }

        void Visit(string screen, Action<Gestures> open)
        {
            // Compared by reference at the end: the way back must lead to the very screen that was
            // left, not to a new one like it.
            var before = ScreenStack.Current.Top;
            run.Play(open).World.Step(StepsToSettle);
            Assert.Equal(screen, ScreenStack.Current.Top!.Object.Name);
            run.Play(static gestures => gestures.Tap(Key.Escape)).World.Step(StepsToSettle);
            Assert.Same(before, ScreenStack.Current.Top);
        }
    }

    [Fact]
    public void A_press_hurries_the_counting_of_the_score()
    {
        // With the press, the rest of the counting may take at most half the steps, but at least
        // one, so the press must not end it outright.
        Assert.InRange(CountSteps(isPressed: true), 1, CountSteps(isPressed: false) / 2);

        static long CountSteps(bool isPressed)
        {
            using var run = Begin("Zarove", xp: 0, score: 300);
            RunEndScreen.LostTemplate.Create();
            run.Until(static () => RunEndBot.Button is not null).Play(static gestures => gestures.Click(RunEndBot.Button!.Object));
            run.World.Step(30);
            // Clicks at the default position instead of on a button: a press anywhere is meant to
            // hurry the count.
            if (isPressed)
                run.Play(static gestures => gestures.Click(static () => default));
            // Read after the press, so the steps of the gesture itself are not counted.
            var start = run.World.Clock.Steps;
            run.Until(static () => RunEndBot.IsRunClosed);
            return run.World.Clock.Steps - start;
        }
    }

    [Theory]
    [InlineData("plain", 500)]
    [InlineData("continued", 500)]
    [InlineData("modified", 0)]
    [InlineData("daily", 0)]
    public void Trying_again_begins_a_run_of_the_same_kind_without_the_last_score(string kind, int xp)
    {
        using var run = Begin("Zarove", xp: 0, score: 500, arena => kind switch
            {
                "continued" => arena.Continued(),
                "modified" => arena.Under(RunModifiersHandler.Instance.AllRunModifiersList[0].Name),
                _ => arena,
            });
        // Held on to now, because the property would ask the singletons of the next run.
        var progression = Progression;
        GameController.Instance.SetIsDailyRun(kind == "daily");
        PressThrough(run, victory: false);
        WaysOut(run);
        var ended = GameStateManager.Instance;
        run.Play(static gestures => gestures.Click(Score.TryAgainMainMenuButtonsHolder.TryAgainButton.Object));
        // The old manager can still be there, or none at all, while scenes change. The new run
        // counts as begun when another instance has a state.
        run.Until(() => GameStateManager.InstanceOrNull is { CurrentState: not null } states && states != ended);
        Assert.False(RunEndBot.IsRunOver);
        Assert.Empty(PlayerScoreXPData.Instance.ScoreXPItemDatasRuntime);
        // The xp column serves twice: 500 is the amount kept from the ended run, and being above
        // zero it says that the new run earns experience too.
        Assert.Equal(
            (xp, xp > 0, kind == "daily"),
            (progression.CharacterXP, RunModifiersHandler.Instance.EarnsExperience, GameController.Instance.IsDailyRun)
        );
        Assert.True(SaveSystem.Instance.HasRunSeedKey());
    }

    /// <summary>
    /// Without the panels, a single call on the continue button must open the same dice, so the
    /// opening cannot depend on what the player gets to see.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_level_opens_its_own_dice_for_the_next_try_and_none_that_only_begin_alike(bool isShown)
    {
        using var run = Begin("Vevuvu", xp: 1900, score: 200);
        DicesRewardsListsList.Instance.LoadCompendiumStates();
        if (isShown)
            PressThrough(run, victory: false);
        else
            RunEndScreen.LostTemplate.Create().Get<PlayerLoseVictoryPanel>()!.ContinueButtonPressed();
        // The filter runs only when the assertion enumerates it, and so reads the states as they
        // are then.
        var locked = DicesRewardsListsList
            .Instance.GetDiceRewardsList(Player.CurrentCharacter)!
            .GetAllDice(getDiceMod: false)
            .OfType<PlayerDice>()
            .Where(static die => die.CompendiumItemState == CompendiumItemState.Locked);
        Assert.Equal(["Grimoire", "Witching Hour"], locked.Select(static die => die.GetModdedName()).Order());
    }

    [Fact]
    public void Every_family_of_dice_that_a_level_opens_is_presented_by_its_own_first_face()
    {
        using var run = Arena.With("Vevuvu");
        // The names and faces of a level are parallel lists: face number index must look like the
        // first face of the first die that GetDiceOfFace gives for that index.
        foreach (var character in CharactersList.Instance.Playable)
        foreach (var level in character.CharacterProgression.CharacterLevelUnlockables)
            Assert.Equal(
                level.DiceNames.Select((_, index) => ShownFace.Of(level.GetDiceOfFace(index, character)[0].GetDiceFaces()[0]).ToString()),
                level.DiceFaces.Select(static face => ShownFace.Of(face).ToString())
            );
    }

    /// <summary>
    /// Runs setUp on the arena first and then sets the run's values. The score is handed over as
    /// gold. Vizuvodad starts unlocked, so a run with Vevuvu shows no extra panel unless a test
    /// locks it again.
    /// </summary>
    private static Arena Begin(string character, int xp, int score, Func<Arena, Arena>? setUp = null)
    {
        var run = Arena.With(character);
        setUp?.Invoke(run);
        return run.Do(() =>
        {
            Progression.CharacterXP = xp;
            Player.CurrentGold = score;
            Player.CurrentRunAnomalyLevel = 0;
            AssetsReference.Asset<Character>("Vizuvodad").CharacterProgression.CharacterUnlocked = true;
        });
    }

    /// <summary>Each button is clicked twice, as an eager player does.</summary>
    /// <returns>What has waited for the player after the first panel.</returns>
    private static string PressThrough(Arena run, bool victory, Action? eachStep = null, Action? atEachButton = null)
    {
        (victory ? RunEndScreen.WonTemplate : RunEndScreen.LostTemplate).Create();
        List<string> shown = [];
        for (var clicks = 0; clicks < MostClicks; clicks++)
        {
            // The condition also does work: it lets the caller look and clicks any talk away,
            // since a talk left open would keep the next button from coming.
            run.Until(() =>
            {
                eachStep?.Invoke();
                StoryTalkBot.Talk?.OnMouseClicked();
                return RunEndBot.Button is not null || RunEndBot.IsRunClosed;
            });
            // No button here means that the run is closed. The first entry is dropped, so ""
            // stands for a walk with nothing after the first panel.
            if (RunEndBot.Button is not { } button)
                return string.Join("; ", shown.Skip(1));
            atEachButton?.Invoke();
            // Words and place are taken before the clicks, because the first click may remove the
            // button. The second then still lands on the same spot, where it could hit whatever
            // comes next.
            var waiting = Describe(button);
            var place = Gestures.PlaceOf(button.Object);
            run.Play(gestures =>
            {
                gestures.Click(() => place);
                gestures.Click(() => place);
            });
            // After the ending, the black that fades away takes the first clicks.
            if (!button.IsOffered)
                shown.Add(waiting);
        }
        throw new ArenaException("The run never closes after " + string.Join("; ", shown));
    }

    /// <summary>
    /// Tells the stops apart by their button. Those outside the unlockables panel go by object
    /// name, such as LevelUp. The panel itself yields a character's name up to the comma, the names
    /// of its cards if the backdrop is active, or else only their number.
    /// </summary>
    private static string Describe(StepButton button)
    {
        var panel = Score.UnlockablesPanel;
        if (button == PlayerLoseVictoryPanel.Instance.ContinueButton)
            return "Ending";
        if (button != panel.ContinueButton)
            return button.Object.Name;
        if (panel.UnlockedCharacter.Object.IsActive)
            return panel.UnlockedCharacter.CharacterNameText.Text.Split(',')[0];
        var cards = panel.UnlockablesHolder.Object.Children.Where(static card => card.IsActive).ToList();
        // A button may be offered only once the cards have faded in completely.
        Assert.Equal(1, panel.UnlockablesHolderFadeCanvasGroup.CanvasGroupAlpha);
        return panel.Backdrop.IsActive ? string.Join(' ', cards.Select(static card => card.Name)) : $"{cards.Count} cards";
    }

    private static string GaugeText()
    {
        var gauge = Score.CharacterXPGaugePanel;
        // At the highest level the xp text is inactive, which leaves "Max level" alone.
        return gauge.CharacterLevelText.Text + (gauge.CharacterXPText.Object.IsActive ? ", " + gauge.CharacterXPText.Text : "");
    }

    /// <summary>
    /// The wait happens at the call, even where the result is ignored, and some tests rely on that.
    /// Rewritten with yield, it would wait only once somebody enumerates.
    /// </summary>
    private static IEnumerable<string> WaysOut(Arena run)
    {
        var holder = Score.TryAgainMainMenuButtonsHolder;
        run.Until(() => holder.MainMenuButton.Object.Get<Button>()!.IsUsable);
        return holder.Object.AllBelow<Button>().Select(static button => button.Object.Name);
    }
}
