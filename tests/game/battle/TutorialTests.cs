/*
 * Plays the tutorial from a first start to the map and checks its lines, light, tasks, dice and
 * saves under many ways of playing. FirstStart owns the game; a test usually plays until a certain
 * line or free choice comes up, then acts through the simulated hand, the devices or the game's
 * own states and looks at the result. Line, Tutorial and IsOnMap come from static imports, and the
 * properties below read the running game anew at each access, so their values change as it goes
 * on. Conditions must be awaited in the order in which the lesson reaches them.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using Hollowlantern.Core;
using Ondrel.Look;
using static Ondrel.Tests.FirstStart;
using static Ondrel.Tests.RefereedGame;

namespace Ondrel.Tests;

public sealed class TutorialTests
{
    /// <summary>
    /// Names of the task lines, not their text. One test translates them to recognise which task is
    /// on show, and at its end demands that each of them has come up.
    /// </summary>
    private static readonly string[] Tasks =
    [
        "TutorialFirstTask",
        "TutorialMustUseTask",
        "TutorialSecondTask",
        "TutorialVirtuesTask",
        "TutorialDrawTask",
        "TutorialRoomTask",
        "TutorialConvertTask",
    ];

    private static GameStateManager States => GameStateManager.Instance;

    private static IReadOnlyList<DiceInstance> Hand => PlayerDiceHolder.Instance.HandDices;

    private static SceneObject Player => BattleHandler.Instance.PlayerSceneObject!;

    /// <summary>
    /// Falls back to 0 while there is no battle, so conditions on the turn can be polled between
    /// battles without failing.
    /// </summary>
    private static int Turn => PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter ?? 0;

    /// <summary>
    /// Takes the first active enemy and throws if there is none, so use it only once a battle has
    /// been set up.
    /// </summary>
    private static SceneObject Antiquarian => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];

    private static Label OwnMeter => RunesPanelInitializer.Instance.RunesPanel.Gauge!.AmountText;

    /// <summary>
    /// The index is the slot, as in TutorialBattles.DrawSlot. A slot may hold null, hence the
    /// null-forgiving marks where a test relies on one.
    /// </summary>
    private static List<RuneInstance?> Virtues => RunesPanelInitializer.Instance.RuneInstances;

    /// <summary>
    /// Searches the whole active scene at each access, so the count is right straight after a cast,
    /// when a pointer may just have gone.
    /// </summary>
    private static List<RuneInstanceTutorial> Pointers =>
        [.. World.Current.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<RuneInstanceTutorial>())];

    [Fact]
    public void Every_line_is_heard_once_with_its_subject_in_the_light_and_the_real_run_follows()
    {
        using var game = new FirstStart();
        List<string> heard = [];
        var lit = 0;
        game.PlayUntil(() =>
        {
            // The condition doubles as an observer. It notes a line only when it differs from the
            // last one noted, so a line that stays for many steps counts once, while one that
            // returns after another is noted twice and fails the comparison below.
            if (Line is { } line && line != heard.LastOrDefault())
            {
                heard.Add(line);
                lit += AssertLight(line);
            }
            return IsOnMap;
        });

        // The line that asks for the preview is no click's to end, and the other is for a lost battle.
        string[] unheard = ["TutorialOpenPreview", "TutorialPlayerLoseGame"];
        // The expected names come from the assets themselves, so a new line whose name starts with
        // Tutorial fails this test until it is either heard or listed as unheard.
        var written = game
            .World.Assets.All<DialogueData>()
            .Select(static lines => lines.Name)
            .Where(static name => name.StartsWith("Tutorial"));
        Assert.Equal(written.Except(unheard).Order(), heard.Order());
        // AssertLight gives 1 for each line that has a subject. It knows six of them, so a smaller
        // sum means that one was not reached.
        Assert.Equal(6, lit);
        Assert.True(AssetsReference.Asset<AchievementData>("VeduzusSaviorAchievementData").IsUnlocked());
        // The dice lent for the lesson must be gone from the pool once the real run starts, and
        // the runes below must be the character's own again.
        Assert.DoesNotContain(PlayerDiceHolder.Instance.DicePool.GetAllDices(), static die => die is PlayerDice { Tutorial: true });
        Assert.Equal(
            PlayerData.Instance.CurrentCharacter.CharacterRunes.DefaultRunes.Select(static virtue => virtue.BattleAction),
            PlayerCurrentRunes.Instance.Runes.Select(static virtue => virtue.BattleAction)
        );
    }

    /// <summary>Shortcuts would act in the dark below the lesson.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_somebody_speaks_no_key_does_anything_to_the_battle(bool withPad)
    {
        Queue<Key> keys = new([Key.Alpha1, Key.Alpha5, Key.F1, Key.F7, Key.Space, Key.Q, Key.E, Key.P, Key.V, Key.C, Key.M]);
        foreach (var key in (ReadOnlySpan<Key>)[Key.F, Key.Tab, Key.PageUp, Key.PageDown])
            keys.Enqueue(key);
        List<string> findings = [];
        // A press may go on to the next line, and there are fewer lines than keys.
        while (keys.Count > 0)
            PlayLessons();
        Expect.None(findings);

        void PlayLessons()
        {
            // Each round is a fresh first start that takes keys from the shared queue. When the
            // map is reached the round returns, and the outer loop opens another game for the keys
            // that are left.
            using var game = new FirstStart(usesPad: withPad);
            while (keys.Count > 0)
            {
                game.PlayUntil(static () => IsOnMap || Line is not null && SpokenLesson.IsPlayerHeld);
                if (IsOnMap)
                    return;
                // Both are taken before the press, because the key may end the line, and the
                // finding has to name the one it was pressed at.
                var (line, key) = (Line, keys.Dequeue());
                game.Play(hand =>
                {
                    hand.Tap(key);
                    hand.Wait(3);
                });
                // Findings are gathered instead of asserted at once, so that a single run reports
                // every key that did something.
                if (Doings() is { Length: > 0 } doings)
                    findings.Add($"{key} at {line}: {doings}");
            }
        }

        // Each check gives a phrase or an empty string. When nothing has happened, only blanks are
        // joined, and trimming leaves the empty string that the caller takes for no finding.
        static string Doings() =>
            string.Join(
                    ' ',
                    (ReadOnlySpan<string>)
                        [
                            BattleHandler.Instance.CurrentActionInstance is { } held ? $"holds {held.Object.Name}" : "",
                            ScreenStack.Current.Top is { } screen ? $"opens {screen.Object.Name}" : "",
                            MapManager.InstanceOrNull is { IsOpened: true } ? "opens the map" : "",
                            InputManager.Instance.OnMouseRightClickPreviewDice.DicePreviewOn ? "opens a die" : "",
                        ]
                )
                .Trim();
    }

    /// <summary>The player reads at a usual speed. A click that is too early for a line that is still being typed would count, too.</summary>
    [Theory]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX)]
    [InlineData(LanguagesIndexes.GERMAN_INDEX)]
    [InlineData(LanguagesIndexes.FRENCH_INDEX)]
    [InlineData(LanguagesIndexes.SPANISH_INDEX)]
    [InlineData(LanguagesIndexes.PT_BR_INDEX)]
    [InlineData(LanguagesIndexes.RUSSIAN_INDEX)]
    public void The_first_die_is_thrown_within_22_seconds_and_four_clicks(int language)
    {
        // Four English words.
        const float LettersPerSecond = 24,
            SecondsForClick = .5f,
            SecondsForDrag = 3;
        using var game = new FirstStart();
        game.PlayUntil(static () => Tutorial is not null);
        game.World.Get<LocalizationSettings>().Select(language);
        // The clock starts once the tutorial is there and the language chosen, so loading does not
        // count against the 22 seconds.
        var start = game.World.Clock.RealSeconds;
        var clicks = 0;
        while (true)
        {
            game.WaitUntil(static () => Line is not null || BattleBot.IsFree);
            // Charges the reading time of the bubble on show. A text of 48 letters costs 2
            // seconds. The task, which is there when the choice is already free, is charged as
            // well, because the loop ends only after this.
            Spend(Tutorial!.Object.AllBelow<DialogueBox>().Single().DialogueText.PlainText.Length / LettersPerSecond);
            if (Line is null)
                break;
            clicks++;
            Spend(SecondsForClick);
            game.Play(static hand => hand.Click(static () => new Vector2(0, 4)));
        }
        Spend(SecondsForDrag);
        game.Play(static hand => hand.Cast(new(Hand[0], CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0], [])));
        // The lower bound fails a run in which no line was met at all, which would otherwise pass
        // as very quick.
        Assert.InRange(clicks, 1, 4);
        Assert.InRange(game.World.Clock.RealSeconds - start, 0, 22);

        // Turns seconds into whole steps and drops the fraction, so half a second is half of
        // StepsPerSecond, rounded down.
        void Spend(float seconds) => game.Play(hand => hand.Wait((int)(seconds * Clock.StepsPerSecond)));
    }

    [Theory]
    [InlineData(Key.Return)]
    [InlineData(Key.Space)]
    [InlineData(Key.Tab)]
    [InlineData(Key.P)]
    [InlineData(null)]
    public void Whatever_is_pressed_beside_the_mouse_shows_the_whole_line_and_then_goes_on(Key? key)
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialWelcome");
        // A few steps only, so that the line has begun but is still being typed when the first
        // press comes.
        game.Play(static hand => hand.Wait(5));
        var bubble = Tutorial!.Object.AllBelow<DialogueBox>().Single();
        Press();
        // The first press must complete the text and leave the line standing. Only the second may
        // end it.
        Assert.Equal((true, "TutorialWelcome"), (bubble.TextShowed, Line));
        Press();
        Assert.Null(Line);

        void Press() =>
            game.Play(hand =>
            {
                // The null case of the theory stands for the right mouse button, which has no Key
                // of its own.
                if (key is { } pressed)
                    hand.Tap(pressed);
                else
                    hand.RightClick(static () => new Vector2(0, 4));
                hand.Wait(2);
            });
    }

    [Fact]
    public void The_antiquarian_s_ravings_stay_until_the_dice_have_been_thrown()
    {
        using var game = new FirstStart();
        // Waits until the dice have come to rest in the hand, since the ravings must still be on
        // show at exactly that moment.
        game.PlayUntil(static () => Hand.Count > 0 && Hand.All(static die => die.DiceState == DiceState.OnHand));
        var raving = game.World.Scenes.FindFirst<DialogueBox>();
        Assert.Equal(UnitDialogue.GetLocalizedDialogue("TutorialRaves"), raving?.DialogueText.PlainText);
        game.WaitUntil(static () => Line is not null);
        // The bubble found before is checked, not a new search, so the first spoken line can't be
        // mistaken for it.
        Assert.False(raving!.Object.IsActive);
    }

    [Fact]
    public void All_that_a_line_speaks_of_stands_in_the_light_at_last_and_nothing_is_left_out_for_who_is_faster()
    {
        using var game = new FirstStart();
        // The calls follow the order of the lesson. Each one plays on in the same game, so a line
        // that had already passed would not be met again.
        AssertShown("TutorialTurns", static () => Hand[0], static () => Move.DiceOf(Antiquarian)[0]);
        AssertShown("TutorialFaces", static () => Hand[0], static () => Hand[^1]);
        AssertShown(
            "TutorialMeters",
            static () => World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>()!.GaugeFill,
            static () => OwnMeter,
            static () => World.Current.Scenes.FindFirst<PlayerHearts>()!.Object.Get<HeartRow>()!.Hearts[0]
        );
        AssertShown(
            "TutorialOverCorruption",
            static () => World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>()!.OverCorruptedGaugeFill,
            static () => World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>()!.CorruptedAnimalOverCorruption
        );

        // A second pass with a player who does not linger. The meter is still hidden when its line
        // begins, and must have appeared by the time the choice is free, even though nobody waited
        // for it.
        game.Restart();
        game.PlayUntil(static () => Line == "TutorialMeters");
        Assert.True(IsMeterHidden());
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.False(IsMeterHidden());

        static bool IsMeterHidden() => RunesPanelInitializer.Instance.RunesPanel.Object.Parent!.IsHidden;

        // Subjects are passed as functions so that they are looked up at each check. At the time
        // of the call, dice and gauges of a later line may not exist yet.
        void AssertShown(string line, params Func<Component>[] subjects)
        {
            game.PlayUntil(() => Line == line);
            // All subjects have to be lit at the same moment while the line is still the same one.
            // Being lit one after the other is not enough.
            game.WaitUntil(() => Line == line && subjects.All(static subject => Tutorial!.IsLit(Gestures.PlaceOf(subject().Object))));
        }
    }

    /// <summary>A click anywhere goes on all the same.</summary>
    [Fact]
    public void While_a_line_waits_the_mouse_can_ask_about_what_is_lit_but_about_nothing_in_the_dark()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialMeters");
        var gauge = World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>()!.Object.Get<ZoomableInstance>()!;
        // The gauge belongs to what this line lights and the die does not, so the pair tests both
        // sides of the rule at once.
        Assert.Equal((true, false), (IsExplained(gauge), IsExplained(Hand[0])));
        game.PlayUntil(static () => Line == "TutorialVirtues");
        Assert.Equal((true, false), (IsExplained(Virtues[TutorialBattles.DrawSlot]!), IsExplained(gauge)));
        // Asking for the explanation only moved the mouse, so the line must still be there.
        Assert.Equal("TutorialVirtues", Line);
        game.Play(static hand =>
        {
            // The first may only end the typing.
            hand.Click(Virtues[TutorialBattles.DrawSlot]!.Object);
            hand.Click(Virtues[TutorialBattles.DrawSlot]!.Object);
        });
        Assert.NotEqual("TutorialVirtues", Line);

        bool IsExplained(ZoomableInstance thing)
        {
            // Moves the mouse directly and clicks nothing, which would end the line. The steps
            // after it give the description time to open.
            new Mouse(game.World).MoveTo(Gestures.PlaceOf(thing.Object));
            game.World.Step(60);
            return thing.ActionDescriptionPanel is not null;
        }
    }

    [Fact]
    public void Once_finished_it_returns_neither_with_the_next_battle_nor_with_the_next_start()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => IsOnMap);
        // Plays from the map into the next battle up to its first free choice, where a tutorial
        // that came back would be seen.
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.Null(Tutorial);

        game.Restart();
        game.World.Step(2);
        GameController.Instance.NewGame();
        // Waits for either outcome, so a tutorial that wrongly returns is caught by the assertion
        // instead of being played through.
        game.WaitUntil(static () => IsOnMap || Tutorial is not null);
        Assert.Null(Tutorial);
    }

    [Theory]
    [InlineData("wild", 1)]
    [InlineData("wild", 2)]
    [InlineData("wild", 3)]
    [InlineData("wild", 4)]
    [InlineData("careless", 5)]
    [InlineData("careless", 6)]
    [InlineData("careful", 7, true)]
    [InlineData("careless", 8, true)]
    [InlineData("careless", 9, true)]
    public void No_way_of_playing_keeps_the_player_from_the_map(string skill, int seed, bool usesPad = false)
    {
        using var game = new FirstStart(seed, skill, usesPad);
        // The map alone is not enough here: the tutorial object must be gone as well before the
        // saved flag is checked.
        game.PlayUntil(static () => IsOnMap && Tutorial is null);
        Assert.True(SaveSystem.Instance.PlayedTutorial.Load());
    }

    /// <summary>A save that is older than the tutorial may have anybody chosen.</summary>
    [Theory]
    [InlineData("Ravavi")]
    [InlineData("Duzuv")]
    [InlineData("Vizuvodad")]
    [InlineData("Vadorezo")]
    [InlineData("Zarove")]
    public void Every_character_gets_through(string character)
    {
        using var game = new FirstStart();
        game.World.Step(2);
        // The character has to be set before NewGame, which starts the run with whoever is chosen.
        PlayerData.Instance.CurrentCharacter = AssetsReference.Asset<Character>(character);
        GameController.Instance.NewGame();
        // Makes sure that the tutorial has really begun for this character before it is played to
        // its end.
        game.WaitUntil(static () => Line is not null);
        game.PlayUntil(static () => IsOnMap);
        Assert.Equal(character, PlayerData.Instance.CurrentCharacter.Name);
    }

    [Theory]
    [InlineData(false, Key.Escape)]
    [InlineData(true, Key.Escape)]
    [InlineData(true, Key.Return)]
    public void A_pause_holds_every_line_whatever_is_clicked_and_does_not_hurry_the_next(bool usesPad, Key leave)
    {
        using var game = new FirstStart(usesPad: usesPad);
        string? last = null;
        while (!IsOnMap)
        {
            // Asks for a line other than the last one paused at, so each line gets one pause and
            // the loop moves on towards the map.
            game.PlayUntil(() => IsOnMap || (Line is not null && Line != last));
            if (IsOnMap)
                break;
            game.Play(static hand => hand.Tap(Key.Escape));
            game.WaitUntil(static () => InputManager.Instance.IsPaused);
            // Read when the pause is already in force. The clicks and the leaving key that follow
            // must not change it.
            last = Line;
            game.Play(hand =>
            {
                // With a pad, that would press what the pause offers.
                for (var click = 0; click < 6 && !usesPad; click++)
                    hand.Click(static () => new Vector2(-8, 3));
                hand.Wait(30);
                hand.Tap(leave);
            });
            game.WaitUntil(static () => !InputManager.Instance.IsPaused);
            // The same line after the pause shows that no press got through to it, and the time
            // scale of 1 shows that the game neither stands still nor runs faster.
            Assert.Equal((last, 1), (Line, game.World.Clock.TimeScale));
        }
    }

    [Fact]
    public void With_keys_the_focus_is_on_the_virtue_that_the_task_asks_for()
    {
        using var game = new FirstStart(usesPad: true);
        game.PlayUntil(static () => Line == "TutorialFreeVirtue");
        game.PlayUntil(static () => BattleBot.IsFree);
        var focus = InputManager.Instance.CurrentZoomableInstance!;
        // The focus must be there without any key having been pressed for it, or a player without
        // a mouse would have to search for the virtue.
        Assert.Equal(Virtues[TutorialBattles.ConvertSlot], focus);
        // It lights up a moment later, and then the key is named, clear of the tooltip.
        game.World.Step(60);
        var prompts = World
            .Current.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<BattleJoystickKeyboardGlyphPanel>())
            .Single();
        var tooltip = focus.ActionDescriptionPanel!.Column.Object.GetDrawnOutline();
        Assert.Equal(1, prompts.FadeCanvasGroup.CanvasGroupAlpha);
        // The key's frame is compared with the tooltip as drawn, because both appear around the
        // same virtue.
        Assert.False(tooltip.Intersects(prompts.JoystickKeyboardGlyphs[0].GlyphFrame.GetDrawnOutline()));
    }

    [Fact]
    public void A_key_that_is_pressed_once_more_after_the_last_line_picks_up_no_die()
    {
        using var game = new FirstStart(usesPad: true);
        game.PlayUntil(static () => Line == "TutorialPreview");
        // Ends directly after the press that closed the last line, which is the moment when one
        // more press is likely.
        while (!BattleBot.IsFree)
            Press();
        // Each press takes 12 steps, 4 down and 8 up, so these two cover the first 24 steps of the
        // free choice. Both must be ignored, while the press after a further 60 steps has to pick
        // up the first die.
        for (var press = 0; press < 2; press++)
        {
            Press();
            Assert.Null(BattleHandler.Instance.CurrentActionInstance);
        }
        game.Play(static hand => hand.Wait(60));
        Press();
        Assert.Equal(Hand[0], BattleHandler.Instance.CurrentActionInstance);

        void Press()
        {
            // Goes to the device itself with fixed lengths, so the timing against the end of the
            // line is known.
            game.World.Devices.Press(Key.Return);
            game.World.Step(4);
            game.World.Devices.Release(Key.Return);
            game.World.Step(8);
        }
    }

    [Theory]
    [InlineData("TutorialWelcome")]
    [InlineData("TutorialPreview")]
    [InlineData("TutorialOverCorruption")]
    [InlineData("TutorialFarewell")]
    public void A_game_that_is_closed_before_the_end_starts_it_again(string line)
    {
        using var game = new FirstStart();
        game.PlayUntil(() => Line == line);
        game.Restart();
        game.PlayUntil(static () => Line is not null || IsOnMap);
        // Whatever line the game was closed at, the lesson begins from its first one. Nothing of
        // its progress is taken up again.
        Assert.Equal("TutorialWelcome", Line);
        game.PlayUntil(static () => IsOnMap);
    }

    [Theory]
    [InlineData("TutorialMeters")]
    [InlineData("TutorialVirtues")]
    public void The_task_stays_in_sight_while_the_player_tries_and_goes_with_the_turn(string lineBefore)
    {
        using var game = new FirstStart();
        game.PlayUntil(() => Line == lineBefore);
        game.PlayUntil(static () => BattleBot.IsFree);
        // A cast on the player himself is a try that leaves the enemy alone, and after it the task
        // must still be there.
        Cast(game, Hand[0], Player);
        game.Play(static hand => hand.Wait(600));
        Assert.Single(Tutorial!.Object.AllBelow<DialogueBox>());
        // Sets the state directly, so the turn ends even where the button would not allow it yet.
        States.SetState(States.EndPlayerTurnState);
        game.Play(static hand => hand.Wait(20));
        Assert.Empty(Tutorial.Object.AllBelow<DialogueBox>());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whoever_does_what_is_asked_loses_no_heart(int seed)
    {
        using var game = new FirstStart(seed);
        HashSet<string> done = [];
        // The lesson leads through two turns of each battle.
        while (!done.Contains("TutorialConvertTask") || Turn == 2)
        {
            game.PlayUntil(static () => BattleBot.IsFree);
            Assert.Equal(PlayerData.Instance.CurrentPlayerMaxHearts, PlayerData.Instance.CurrentPlayerHearts);
            var asked = Tutorial!.Object.AllBelow<DialogueBox>().FirstOrDefault()?.DialogueText.PlainText;
            // Finds the task by comparing translated texts. No bubble, or one with another text,
            // gives the empty string, which leads to the fallback moves below and does no harm in
            // the set.
            var task = Tasks.FirstOrDefault(task => UnitDialogue.GetLocalizedDialogue(task) == asked) ?? "";
            done.Add(task);
            var star = Hand.FirstOrDefault(static die => die.ActionFace.IsPurifyCorruptAction(corrupt: false));
            var drop = Hand.FirstOrDefault(static die => die.ActionFace.MustUse);
            // Does what the task asks. Without a known task, a die that must be used goes to the
            // player first and a purifying one to the antiquarian otherwise. With neither in hand
            // there is no move, and the turn is ended.
            var move = task switch
            {
                "TutorialVirtuesTask" => new Move(Virtues[TutorialBattles.PurifySlot]!, Antiquarian, []),
                "TutorialDrawTask" => new(Virtues[TutorialBattles.DrawSlot]!, Target: null, []),
                "TutorialConvertTask" => new(Virtues[TutorialBattles.ConvertSlot]!, Target: null, [drop!]),
                "TutorialFirstTask" => new(star!, Antiquarian, []),
                "TutorialRoomTask" => new(star!, Player, []),
                _ when (drop ?? star) is { } die => new(die, die == drop ? Player : Antiquarian, []),
                _ => null,
            };
            if (move is null)
                States.SetState(States.EndPlayerTurnState);
            else
                game.Play(hand =>
                {
                    hand.Cast(move);
                    hand.Wait(30);
                });
        }
        // Demands that all the tasks were among those seen. The set may hold more, such as the
        // empty string.
        Assert.Superset(Tasks.ToHashSet(), done);
    }

    [Theory]
    [InlineData(0, "TutorialFreeTask")]
    [InlineData(1, "TutorialRoomTask")]
    public void Stars_are_asked_for_the_player_only_if_they_can_t_free_him_at_once(int corruptionLeft, string task)
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialPreview");
        game.PlayUntil(static () => BattleBot.IsFree);
        var player = Player.Corruption;
        // Leaves room for a single point, so that the enemy's blow threatens a heart and the
        // lesson has a reason to warn.
        player.SetCorruption(player.MaxCorruption - 1, player.MaxCorruption);
        var stars = Hand.Where(static die => die.ActionFace.IsPurifyCorruptAction(corrupt: false));
        // Sets the enemy's corruption in relation to the stars in hand. If they add up to 5, the
        // case of 0 sets 5, which they can clear at once, and the case of 1 sets 6, which leaves a
        // point over, so the player needs room instead.
        Antiquarian.Corruption.SetCorruption(stars.Sum(static die => die.ActionFace.ActionValue) + corruptionLeft, 50);

        // Calls the start of the choice again, because the task was picked before the corruption
        // was changed.
        Tutorial!.OnStartChooseActionState();

        var said = Tutorial.Object.AllBelow<DialogueBox>().Select(static bubble => bubble.DialogueText.PlainText);
        Assert.Contains(UnitDialogue.GetLocalizedDialogue(task), said);
    }

    /// <summary>His die shows at least 1, and a full meter costs the heart.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, 1, false)]
    public void A_heart_is_at_stake_only_if_the_blow_reaches_it_through_the_shield(int roomLeft, int shield, bool isAtStake)
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialPreview");
        game.PlayUntil(static () => BattleBot.IsFree);
        var blow = Antiquarian.Get<CorruptedAnimalActivation>()!.BasicDiceInstance!.ActionFace.ModifiedActionValue;
        var player = Player.Corruption;
        // With a maximum of 10 and a blow of 3, no room left means 7, and the blow fills the
        // meter. One point of room means 6, and the blow stops at 9. A shield of 1 has the same
        // effect from 7.
        player.SetCorruption(player.MaxCorruption - blow - roomLeft, player.MaxCorruption);
        if (shield > 0)
            Player.Effects.AddEffect(EffectsList.Instance.LightShieldEffect, shield);

        Tutorial!.OnStartChooseActionState();

        string[] warnings = [UnitDialogue.GetLocalizedDialogue("TutorialRoomTask"), UnitDialogue.GetLocalizedDialogue("TutorialFreeTask")];
        var said = Tutorial.Object.AllBelow<DialogueBox>().Select(static bubble => bubble.DialogueText.PlainText);
        // Either warning will do, since which of the two is given depends on the stars in hand.
        // Only whether there is one matters here.
        Assert.Equal(isAtStake, said.Intersect(warnings).Any());
        // Working out the danger must not use up the shield, so its amount is compared after the
        // lesson has decided.
        Assert.Equal(shield, Player.Effects.IsEffectActiveGetAmount(EffectsList.Instance.LightShieldEffect));
    }

    /// <summary>Both bubbles would stand at the same place.</summary>
    [Fact]
    public void The_task_makes_room_for_what_the_player_s_character_remarks_and_comes_back()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        // Kept so that the end of the test can tell the same task from any other that might take
        // its place.
        var task = Assert.Single(SaidByLesson());
        BattleHandler.Instance.OnShowThenHideDialogueCustomizedPlayer.Raise(UnitDialogue.GetLocalizedDialogue("MyHandIsFull"));
        game.Play(static hand => hand.Wait(30));
        Assert.Empty(SaidByLesson());
        // Waits for the character's remark to be over instead of for a fixed time, then gives the
        // task a moment to open again.
        game.WaitUntil(static () => !Player.Get<UnitDialogue>()!.IsSpeakingInPassing);
        game.Play(static hand => hand.Wait(30));
        Assert.Equal([task], SaidByLesson());

        // Evaluated anew at each call, so the three assertions see the bubbles of their own
        // moment.
        static IEnumerable<string> SaidByLesson() => Tutorial!.Object.AllBelow<DialogueBox>().Select(static bubble => bubble.Line);
    }

    /// <summary>While a press only goes on to the next line, no die may look as if it could be taken.</summary>
    [Fact]
    public void The_dice_light_up_once_they_can_be_used()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialPreview");
        Assert.Equal(0, BrightestOutline());
        game.PlayUntil(static () => BattleBot.IsFree);
        game.Play(static hand => hand.Wait(30));
        Assert.Equal(1, BrightestOutline());

        // Takes the brightest die, so 0 proves that none of the hand is lit. An empty hand would
        // throw.
        static float BrightestOutline() =>
            Hand.Max(static die => ((DiceInstanceOutlineHandler)die.ActionInstanceOutlineHandler).Outline.Alpha);
    }

    [Fact]
    public void The_button_that_ends_the_turn_speaks_of_no_sentinels_before_there_are_any()
    {
        using var game = new FirstStart();
        // Needs a turn in which a corrupting die is in hand, as the expected sentence speaks of
        // exactly that.
        game.PlayUntil(static () => BattleBot.IsFree && Hand.Any(static die => die.ActionFace.MustUse));
        var button = AssetsReference.Asset<ButtonDescriptionData>("EndTurnButton");
        button.OnButtonHover();
        Assert.Equal("Use all corrupting dice first.", button.ButtonDescription);
        // The same description must change as soon as there is a sentinel, so it has to depend on
        // the companions now present and not on the tutorial.
        CurrentCompanions.Instance.AddCompanion(new(AssetsReference.Asset<CompanionData>("KettleFrog"), 0));
        Assert.Contains("sentinels", button.ButtonDescription);
    }

    /// <summary>What the panel asks for would lie under the bubble.</summary>
    [Fact]
    public void The_task_makes_room_while_a_die_is_chosen()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialFreeVirtue");
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.Single(Tutorial!.Object.AllBelow<DialogueBox>());
        var convert = Virtues[TutorialBattles.ConvertSlot]!;
        game.Play(hand =>
        {
            hand.Click(convert.Object);
            hand.Wait(20);
        });
        // The virtue is held and waits for a die to be chosen, and meanwhile the bubble is gone.
        Assert.Equal((convert, 0), (BattleHandler.Instance.CurrentActionInstance, Tutorial.Object.AllBelow<DialogueBox>().Count()));
        // Escape gives up the choice. Nothing was converted, so the task still applies and has to
        // return.
        game.Play(static hand => hand.Tap(Key.Escape));
        game.WaitUntil(static () => BattleBot.IsFree);
        Assert.Single(Tutorial.Object.AllBelow<DialogueBox>());
    }

    [Fact]
    public void A_game_that_is_closed_between_the_tutorial_and_the_real_run_has_nothing_to_continue()
    {
        using var game = new FirstStart();
        // Stops as soon as the tutorial counts as played, which comes before the map, and closes
        // the game in that gap.
        game.PlayUntil(static () => SaveSystem.Instance.PlayedTutorial.Load());
        game.Restart();
        // The flag is kept, but there is no seed of a run, so the next start has nothing to offer
        // for continuing and must lead to a new run.
        Assert.Equal((true, false), (SaveSystem.Instance.PlayedTutorial.Load(), SaveSystem.Instance.HasRunSeedKey()));
        game.PlayUntil(static () => IsOnMap);
    }

    [Fact]
    public void The_real_run_and_the_profile_keep_nothing_of_it_but_its_achievement()
    {
        var taught = SaveOnFirstMap(withTutorial: true);
        var untaught = SaveOnFirstMap(withTutorial: false);
        // Keys are compared together with their values, so a key that exists in both saves but
        // differs is reported, too. Both games use the same seed and skill, which leaves the
        // tutorial as the difference.
        Assert.Equal(["RunSeedSave", "UnlockedAchievementsSave"], taught.Except(untaught).Select(static key => key.Name).Order());

        static List<(string Name, string Value)> SaveOnFirstMap(bool withTutorial)
        {
            using var game = new FirstStart(seed: 5, "careless");
            // Set before anything is played. A tutorial that counts as played is skipped, hence
            // the negation.
            SaveSystem.Instance.PlayedTutorial.Save(!withTutorial);
            game.PlayUntil(static () => IsOnMap);
            // The save is cached, so it has to be stored, and the game moved on a step, before the
            // storage is read.
            SaveSystem.Instance.StoreCachedFile();
            game.World.Step();
            var keys = JsonNode.Parse(game.World.Storage.Load(SaveSystem.SaveFileName).ToString())!.AsObject();
            return [.. keys.Select(static key => (key.Key, $"{key.Value?.ToJsonString()}"))];
        }
    }

    [Fact]
    public void No_key_opens_a_panel_whose_button_is_covered_or_hidden()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialTurns");
        // Three moments with different keys: while a line is spoken, during the free choice, and
        // while a preview is asked for. A key is listed for a moment in which its panel must stay
        // shut.
        AssertNothingOpens(Key.P, Key.Q, Key.C, Key.V, Key.M);
        game.PlayUntil(static () => BattleBot.IsFree);
        AssertNothingOpens(Key.P, Key.C, Key.V, Key.M);
        game.PlayUntil(static () => Tutorial!.IsAskingForDicePreview);
        AssertNothingOpens(Key.E);

        void AssertNothingOpens(params Key[] keys)
        {
            foreach (var key in keys)
            {
                game.Play(hand =>
                {
                    hand.Tap(key);
                    hand.Wait(30);
                });
                // Checked after a wait, so a panel that opens with a delay is caught as well, and
                // the message names the key.
                Assert.True(ScreenStack.Current.Top is null, $"{key} has opened a panel");
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_developer_can_skip_it(bool isDebugBuild)
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line is not null);
        // Only ever switches the flag on. In the false case it keeps the value that the game
        // started with.
        GameController.Instance.IsReleaseBuildWithDebug |= isDebugBuild;
        // The key stays down for the whole five seconds, since it is not released in between. In
        // the other case the same long press must do nothing.
        game.World.Devices.Press(Key.Q);
        game.Play(static hand => hand.Wait(5 * Clock.StepsPerSecond));
        Assert.Equal((isDebugBuild, isDebugBuild), (SaveSystem.Instance.PlayedTutorial.Load(), Tutorial is null));
    }

    [Fact]
    public void The_last_heart_comes_back_and_the_battle_goes_on()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        PlayerData.Instance.CurrentPlayerHearts = 1;
        // With one heart left and a full meter, the corrupting die cast next costs the last heart.
        Player.Get<PlayerCorruptionStats>()!.IncreaseCorruptionToMax();
        Cast(game, Hand[^1], Player);
        // All hearts must come back, not just one, and the lesson must go on with its task to the
        // end.
        game.WaitUntil(static () => PlayerData.Instance.CurrentPlayerHearts == PlayerData.Instance.CurrentPlayerMaxHearts);
        Assert.Single(Tutorial!.Object.AllBelow<DialogueBox>());
        game.PlayUntil(static () => IsOnMap);
    }

    [Fact]
    public void The_player_s_meter_tells_of_virtues_only_once_there_are_any()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.DoesNotContain("virtue", Explain());
        game.PlayUntil(static () => Line == "TutorialVirtues");
        Assert.Contains("virtue", Explain());

        // Reads the text from the nearest element above the meter that reacts to the mouse, as the
        // label itself holds only the number.
        static string Explain() => OwnMeter.Object.GetAbove<MouseOverButtons>()!.ButtonDescriptionData!.ButtonDescription;
    }

    [Fact]
    public void The_antiquarian_s_gauge_explains_and_frames_the_lower_bar_only_once_he_has_one()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        // In the first battle the antiquarian has no second bar, so no word of it is explained and
        // the frame ends above the place where it would be.
        Assert.Equal((0, false), (CountExplainedWords(), IsLowerBarFramed()));
        game.PlayUntil(static () => Line == "TutorialVirtues");
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.Equal((1, true), (CountExplainedWords(), IsLowerBarFramed()));

        static CorruptedAnimalCorruptionGauge FindGauge() => World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>()!;

        static int CountExplainedWords() => FindGauge().Object.Get<MouseOverButtons>()!.ButtonDescriptionData!.GetTags().Count;

        // Compares the lower edge of the frame with the middle of the lower bar. The frame counts
        // as including the bar if it reaches further down than that.
        static bool IsLowerBarFramed() =>
            FindGauge().Object.GetOutline().Y < FindGauge().OverCorruptedGaugeFill.Object.GetDrawnOutline().Center.Y;
    }

    /// <summary>Between the two battles, too, when he is to be looked at once more.</summary>
    [Fact]
    public void His_die_lies_in_front_of_the_antiquarian_wherever_the_camera_rests()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        // Kept in a variable, because the same antiquarian is to be followed beyond this battle,
        // when the list of active enemies may have changed.
        var antiquarian = Antiquarian;
        var bar = antiquarian.GetBelow<CorruptedAnimalCorruptionGauge>()!.GaugeFill.Object.GetOutline();
        Assert.Equal(Move.DiceOf(antiquarian)[0].Transform.Position.X, bar.Center.X, .1f);
        HashSet<(float Camera, float Way)> seen = [];
        var (camera, rest) = (0f, 0);
        game.PlayUntil(() =>
        {
            var now = game.World.Get<View>().StageToTable(Vector3.Zero).X;
            // Counts the steps for which the camera has not moved. Only above 5 does it count as
            // resting, so places passed on the way are not recorded.
            rest = now == camera ? rest + 1 : 0;
            camera = now;
            if (rest > 5 && antiquarian.Get<CorruptedAnimalActivation>()!.BasicDiceInstance is { DiceState: DiceState.OnHand } die)
                seen.Add((camera, MathF.Round(die.Transform.Position.X - antiquarian.Transform.Position.X - camera, 2)));
            return Line == "TutorialVirtues";
        });
        // Three resting places of the camera must have been seen, or the single distance below
        // would prove little.
        Assert.Equal(3, seen.Count);
        Assert.Single(seen.Select(static place => place.Way).Distinct());
    }

    [Fact]
    public void The_second_turn_waits_for_a_preview_and_one_that_was_open_before_does_not_count()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Turn == 1 && TurnManager.Instance.CurrentTurn == TurnManager.Instance.EnemyTurn);
        var enemyDie = Move.DiceOf(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0])[0];
        // Opens a preview in the enemy's turn, before the lesson has asked for one. The request
        // must come all the same.
        game.Play(hand => hand.RightClick(() => Gestures.PlaceOf(enemyDie.Object)));
        Assert.True(InputManager.Instance.OnMouseRightClickPreviewDice.DicePreviewOn);
        game.WaitUntil(static () => Tutorial!.IsAskingForDicePreview);
        game.Play(static hand => hand.Wait(20));
        var asking = Tutorial!.Object.AllBelow<DialogueBox>().Single();
        // The request is still being typed, so the click that follows can only complete its text
        // and does not answer it.
        Assert.False(asking.TextShowed);
        game.Play(static hand =>
        {
            hand.Click(static () => new Vector2(0, 4));
            hand.Wait(2);
        });
        // Whatever else is tried, the request is made again, in full.
        Assert.True(asking.TextShowed);
        game.Play(static hand =>
        {
            hand.Drag(Hand[0].Object, static () => Gestures.OnStage(Player));
            hand.Tap(Key.Space);
            hand.Wait(120);
        });
        // Still asking, and still five dice in hand: neither the drag nor the key that ends the
        // turn had any effect.
        Assert.Equal((true, 5), (Tutorial!.IsAskingForDicePreview, Hand.Count));
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.Equal(2, Turn);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Neither_the_button_nor_its_key_ends_the_turn_before_the_lit_virtues_are_cast(bool withKey)
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialVirtues");
        game.PlayUntil(static () => BattleBot.IsFree);
        // Corrupting dice have to be used before a turn can end. With them gone, only the uncast
        // virtues can be what holds it back.
        while (Hand.FirstOrDefault(static die => die.ActionFace.MustUse) is { } corrupt)
            Cast(game, corrupt, Player);
        var button = game.World.Scenes.FindFirst<EndTurnButton>()!.Object;

        EndTurn();
        // The attempt leaves the game in the free choice, the button is off, and one pointer
        // stands at each of the two virtues.
        Assert.Equal((true, false, 2), (States.IsOnChooseActionState, button.IsActive, Pointers.Count));
        game.Play(static hand => hand.Wait(600));
        var said = Assert.Single(Tutorial!.Object.AllBelow<DialogueBox>()).DialogueText.Text;
        Assert.Equal(UnitDialogue.GetLocalizedDialogue("TutorialUseVirtues"), said);
        Cast(game, Virtues[TutorialBattles.PurifySlot]!, Player);
        // One virtue is not enough: a pointer goes, but the button stays off until the second has
        // been cast.
        Assert.Equal((false, 1), (button.IsActive, Pointers.Count));
        Cast(game, Virtues[TutorialBattles.DrawSlot]!, target: null);
        Assert.Equal((true, 0), (button.IsActive, Pointers.Count));
        Assert.Equal(["Gleam", "Gleam", "Gleam", "Gleam"], Hand.Select(static die => die.Dice.DiceName));
        // The same gesture as before now succeeds, which shows that the first attempt failed
        // because of the virtues and not because of the way it was made.
        EndTurn();
        game.WaitUntil(static () => Line == "TutorialFreeVirtue");
        Assert.Equal("Fog", Hand[^1].Dice.DiceName);

        void EndTurn()
        {
            // With the key, the mouse is held at a neutral place for the same 45 steps, so both
            // cases last equally long. Releasing a key that was not pressed is harmless in the
            // other case.
            if (withKey)
                game.World.Devices.Press(Key.Space);
            game.Play(hand => hand.Hold(() => withKey ? Vector2.Zero : Gestures.PlaceOf(button), steps: 45));
            game.World.Devices.Release(Key.Space);
        }
    }

    [Fact]
    public void A_player_who_never_converts_is_shown_how_in_the_third_turn()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialFreeVirtue");
        // With this in the bag, the third hand is sure to hold a die to convert.
        PlayerDiceHolder.Instance.DrawPool.IncreaseDiceAmount(
            AssetsReference.Asset<PlayerDice>("SpeckDie"),
            1,
            insertAsFirst: true,
            updateDicePoolText: true
        );
        // The die goes into the whole pool as well as the draw pool, so that the two agree about
        // what the player owns.
        PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(
            AssetsReference.Asset<PlayerDice>("SpeckDie"),
            1,
            insertAsFirst: true,
            updateDicePoolText: true
        );
        game.PlayUntil(static () => BattleBot.IsFree);
        Assert.Empty(Pointers);
        // Ends the second turn without a conversion, which is what makes the lesson point at the
        // way to do it in the third.
        States.SetState(States.EndPlayerTurnState);
        game.WaitUntil(static () => Turn == 3 && BattleBot.IsFree);
        Assert.Single(Pointers);
        game.Play(static hand =>
        {
            hand.Click(Hand[0].Object);
            hand.Wait(5);
        });
        // Taking up a die is enough to make the pointer go. Nothing has to be converted for that.
        Assert.Empty(Pointers);
    }

    [Fact]
    public void Zavez_speaks_up_once_a_turn_when_the_first_battle_drags_on()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        List<int> warnedIn = [];
        // Notes the turn of each remark, so a second one in the same turn would show as a repeated
        // number.
        DialogueChannels.Current.OnShowThenHideDialogueCustomizedZavez.EventListeners += _ => warnedIn.Add(Turn);
        for (var turn = 2; turn <= 5; turn++)
        {
            States.SetState(States.EndPlayerTurnState);
            game.PlayUntil(() => Turn == turn && BattleBot.IsFree);
            // Acts in each turn, since the remark must not be made again when the choice becomes
            // free after a cast.
            Cast(game, Hand[0], Player);
        }
        // Turns 2 and 3 pass in silence, and then there is one remark in each turn.
        Assert.Equal([4, 5], warnedIn);
    }

    /// <summary>Turn after turn, the die of the antiquarian puts a heart at stake.</summary>
    [Fact]
    public void The_guide_waits_with_the_task_until_Zavez_has_spoken()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => BattleBot.IsFree);
        for (var turn = 2; turn <= 4; turn++)
        {
            States.SetState(States.EndPlayerTurnState);
            // The meter is changed while the dice are drawn, before the choice opens and the
            // lesson picks its task. One point of room is then too little for the blow.
            game.PlayUntil(() => Turn == turn && TurnManager.Instance.CurrentTurn == TurnManager.Instance.DrawTurn);
            var meter = Player.Get<PlayerCorruptionStats>()!;
            meter.SetCorruption(meter.MaxCorruption - 1, meter.MaxCorruption);
            game.PlayUntil(static () => BattleBot.IsFree);
        }
        List<string> said = [];
        // Watches twelve seconds step by step, so that even a short overlap of two bubbles is
        // found.
        for (var steps = 0; steps < 12 * Clock.StepsPerSecond; steps++)
        {
            game.World.Step();
            // One bubble may still be closing while the next opens.
            var open = Tutorial!.Object.AllBelow<DialogueBox>().Where(static bubble => Math.Abs(bubble.Transform.LocalScale.X) > .8f);
            string[] lines = [.. open.Select(static bubble => bubble.DialogueText.PlainText)];
            Assert.True(lines.Length <= 1, string.Join(" and ", lines));
            // Adds only texts not noted before, which leaves them in the order of their first
            // appearance.
            said.AddRange(lines.Except(said));
        }
        // The order counts: the warning comes first, and the task follows once it is over.
        Assert.Equal(((string[])["PurifyEnemyWarning", "TutorialRoomTask"]).Select(UnitDialogue.GetLocalizedDialogue), said);
    }

    [Fact]
    public void Leaving_for_the_title_in_a_lesson_starts_it_again_with_the_next_run()
    {
        using var game = new FirstStart();
        game.PlayUntil(static () => Line == "TutorialMeters");
        var first = Tutorial;
        GameController.Instance.GoToMainMenu();
        // A new tutorial object is demanded, because the old one might still show its line while
        // the title screen loads.
        game.PlayUntil(() => Tutorial != first && Line is not null);
        Assert.Equal("TutorialWelcome", Line);
        game.PlayUntil(static () => IsOnMap);
    }

    /// <summary>
    /// Casts without further choices and returns only when the player is free again, so the caller
    /// can read hand and pointers at once. It fits only casts that lead back to a free choice.
    /// </summary>
    private static void Cast(FirstStart game, ActionInstance thing, SceneObject? target)
    {
        game.Play(hand =>
        {
            hand.Cast(new(thing, target, []));
            hand.Wait(30);
        });
        game.WaitUntil(static () => BattleBot.IsFree);
        game.Play(static hand => hand.Wait(5));
    }

    /// <returns>1 if the line is about something that is lit.</returns>
    private static int AssertLight(string line)
    {
        // May be null when no gauge is in the scene. Only the lines that name it as a subject or
        // neighbour rely on it.
        var gauge = World.Current.Scenes.FindFirst<CorruptedAnimalCorruptionGauge>();
        (Component Inside, Component Outside)? subject = line switch
        {
            "TutorialTurns" => (Hand[^1], gauge!),
            "TutorialFaces" => (Hand[0], Hand[^1]),
            "TutorialMeters" => (gauge!.GaugeFill, Hand[0]),
            // The stage may still shake then, and the gauge's other bar is so near that it would slip into the light.
            "TutorialOverCorruption" => (gauge!.OverCorruptedGaugeFill, gauge.CorruptionStats),
            "TutorialVirtues" => (Virtues[TutorialBattles.DrawSlot]!, gauge!),
            "TutorialFreeVirtue" => (Virtues[TutorialBattles.ConvertSlot]!, Virtues[TutorialBattles.PurifySlot]!),
            _ => null,
        };
        // A line without an entry has no subject, does not match the pattern and counts as 0.
        if (subject is not var (inside, outside))
            return 0;
        Assert.True(Tutorial!.IsDark && Tutorial.IsLit(Gestures.PlaceOf(inside.Object)), $"{line} leaves its subject in the dark");
        // The second component is a neighbour that must stay dark, which keeps the light from
        // simply covering everything.
        Assert.False(Tutorial.IsLit(Gestures.PlaceOf(outside.Object)), $"{line} lights more than its subject");
        var number = OwnMeter.GetSeenOutline();
        // Compares two opposite corners of the number. Both lit or both dark is fine, but one of
        // each means that the edge of the light runs through it.
        Assert.True(
            Tutorial.IsLit(number.Position) == Tutorial.IsLit(number.TopRight),
            $"The light of {line} cuts through the meter's number"
        );
        return 1;
    }
}
