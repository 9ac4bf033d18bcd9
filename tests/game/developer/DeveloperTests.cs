/*
 * Plays the developers' shortcuts in the whole game: the panel that opens with Control, Shift and
 * F1, and the keys that change the profile on the title. A test usually calls BeginRun, opens the
 * panel, picks something by Click or through a dropdown and steps the world until the change of
 * scene is over. PlayUntil lets a bot go on from there to a wanted state. The outcome is read from
 * the game's shared instances, such as MapHandler and PlayerDiceHolder, so the world must have
 * been stepped before they are asked.
 */
using Ondrel.GameStates;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The developers' keys, pressed in a run and on the title.</summary>
public sealed class DeveloperTests : WholeGameTest
{
    private readonly Mouse mouse;

    public DeveloperTests()
        : base(seed: 3)
    {
        mouse = new(world);
        // Gives every test a profile with the tutorial done; the test of the title's keys relies
        // on this to see F3 clear it.
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
    }

    /// <summary>
    /// Reads the names from the battle that is set up, not from the enemies in the scene, so
    /// defeated ones would still be listed.
    /// </summary>
    private static IEnumerable<string> CurrentEnemies => BattleCorruptedAnimals.Current.CorruptedAnimals.Select(static enemy => enemy.Name);

    [Theory]
    [InlineData("UrchinBed", 0, 0, true)]
    [InlineData("BullGate", 1, 11, false)]
    [InlineData("OndrelSecondPhase", 3, 2, false)]
    public void A_battle_of_the_list_is_fought_at_once_with_all_dice(string battle, int area, int level, bool isOnMap)
    {
        BeginRun(isOnMap);
        PressWithControlAndShift(Key.F1);
        Click(battle);
        world.Step(60 * 20);
        var enemies = AssetsReference.Asset<BattleCorruptedAnimals>(battle).CorruptedAnimals;
        // Equivalence ignores the order of the enemies. The count after it looks at the scene
        // itself, so both the chosen battle and what was really built are covered.
        Assert.Equivalent(enemies.Select(static enemy => enemy.Name), CurrentEnemies);
        Assert.Equal(enemies.Length, CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count);
        var map = MapHandler.Instance;
        Assert.Equal((area, level), (map.CurrentAreaIndex, map.CurrentAreaLevelIndex));
        // Every die of the player's pool must have been dealt into the battle's piles or the hand.
        Assert.Equal(PlayerDiceHolder.Instance.DicePool.GetAllDices().Count, DiceInRun());
    }

    [Fact]
    public void From_the_throne_of_the_goddess_the_run_goes_on_to_her_second_phase()
    {
        BeginRun();
        PressWithControlAndShift(Key.F1);
        Click("OndrelsThrone");
        world.Step(60 * 20);
        // After these keys the bot has to carry the run on from the throne until the second phase
        // stands ready.
        Press(Key.Q, Key.R);
        Assert.Null(ScreenStack.Current.Top);
        PlayUntil(IsSecondPhase);
        // Leaving for the main menu and continuing must lead back into the second phase, so the
        // check is made again after loading.
        Continue();
        Assert.True(IsSecondPhase());

        // Waits until the bot is free to act too, since the enemy may appear while the change is
        // still going on.
        static bool IsSecondPhase() =>
            BattleBot.IsFree
            && CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Any(static enemy => NameOf(enemy) == "SolsticeOndrel");
    }

    [Theory]
    [InlineData("VoidForge", false)]
    [InlineData("WhaleFall", true)]
    public void From_a_won_boss_a_jump_leads_to_an_event_and_back_to_the_map(string boss, bool isOnMap)
    {
        BeginRun();
        PressWithControlAndShift(Key.F1);
        Click(boss);
        world.Step(60 * 20);
        var states = GameStateManager.Instance;
        // Ends the boss battle without playing it: the mark is set first, because the state
        // entered next is what acts on it.
        states.ActionsQueueState.CorruptionSourcePurged = true;
        states.SetActionsQueueState();
        // The jump is tried from two places, right at the end of the battle and later from the
        // map.
        GameState state = isOnMap ? states.MapState : states.EndOfBattleState;
        PlayUntil(() => states.CurrentState == state);
        world.Step(60 * 5);
        PressWithControlAndShift(Key.F1);
        world.Scenes.FindFirst<EventsPanelDebug>()!.Dropdown.Value = 1;
        world.Step(60 * 10);
        Assert.True(MapHandler.Instance.IsEventSetup);
        // The event must be playable to its end and lead back to the map, not merely open.
        PlayUntil(static () => GameStateManager.Instance.CurrentState == GameStateManager.Instance.MapState);
    }

    [Fact]
    public void Blessings_dice_and_sentinels_are_gained_by_a_click_and_the_battle_goes_on()
    {
        BeginRun();
        var dice = DiceInRun();
        PressWithControlAndShift(Key.F1);
        // The panel of blessings may be hidden behind another tab, so inactive objects are
        // searched as well.
        var blessings = world.Scenes.FindFirst<GainSentinelDebug>()!.Object.Root.GetBelow<GainChantDebugPanel>(withInactive: true)!;
        // Remembered before the choice, because the icon offers a different blessing straight
        // afterwards.
        var gained = blessings.Icons[0].OmenInstance.OmenData;
        blessings.Icons[0].OmenInstanceChosen();
        Assert.NotEqual(gained, blessings.Icons[0].OmenInstance.OmenData);
        Click("Dice");
        world.Scenes.FindFirst<DicePreviewDebug>()!.DiceChosen();
        world.Scenes.FindFirst<GainDiceDebugPanel>()!.OnHideAllDicePanel();
        var sentinels = world.Scenes.FindFirst<GainSentinelDebug>()!;
        // The level is set before the sentinel is picked, since picking it is what adds it to the
        // run.
        sentinels.SentinelLevelDropdownValueChanged(2);
        sentinels.Dropdown.Value = 1;
        // The same keys close the panel again, which the last check confirms by finding no screen
        // on top.
        PressWithControlAndShift(Key.F1);
        world.Step(60 * 5);
        Assert.True(PlayerCurrentOmens.Instance.PlayerHasBlessing(gained));
        Assert.Equal(2, CurrentCompanions.Instance.RuntimeCompanions.Single().CompanionLevel);
        // A chosen die adds one, as the next test shows by itself; the other comes with the rest
        // of what was gained here.
        Assert.Equal(dice + 2, DiceInRun());
        Assert.Equal("ChooseActionState", $"{GameStateManager.Instance.CurrentState}");
        Assert.Null(ScreenStack.Current.Top);
    }

    [Fact]
    public void A_die_from_the_map_comes_along_into_a_battle_that_is_chosen_during_a_pause()
    {
        BeginRun(isOnMap: true);
        var pool = PlayerDiceHolder.Instance.DicePool;
        var dice = pool.GetAllDices().Count;
        // Opens the pause first, so the panel lies over another screen and the jump has to get
        // past both.
        InputManager.Instance.OptionsButtonPressed();
        world.Step(60);
        PressWithControlAndShift(Key.F1);
        Click("Dice");
        world.Scenes.FindFirst<DicePreviewDebug>()!.DiceChosen();
        world.Scenes.FindFirst<GainDiceDebugPanel>()!.OnHideAllDicePanel();
        world.Step(60);
        Click("UrchinBed");
        world.Step(60 * 20);
        Assert.Equal("ChooseActionState", $"{GameStateManager.Instance.CurrentState}");
        // The new die must be in the pool, which outlasts the battle, and also among the dice
        // dealt for this battle.
        Assert.Equal(dice + 1, pool.GetAllDices().Count);
        Assert.Equal(dice + 1, DiceInRun());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_event_of_the_list_opens(bool isOnMap)
    {
        BeginRun(isOnMap);
        var dice = PlayerDiceHolder.Instance.DicePool.GetAllDices().Count;
        PressWithControlAndShift(Key.F1);
        var events = world.Scenes.FindFirst<EventsPanelDebug>()!.Dropdown;
        events.Value = 1;
        world.Step(60 * 10);
        // Only the beginning is compared, as the name of the setup may go on after the text in the
        // list.
        Assert.StartsWith(events.Options[1], MapHandler.Instance.CurrentCustomEventSetup!.Name);
        Assert.True(MapHandler.Instance.IsEventSetup);
        Assert.Equal(dice, PlayerDiceHolder.Instance.DicePool.GetAllDices().Count);
    }

    [Theory]
    [InlineData(true, "Event")]
    [InlineData(false, "Event")]
    [InlineData(false, "UrchinBed")]
    public void A_jump_leaves_map_virtues_and_counters_as_they_were_and_the_next_place_is_its_own(bool isOnMap, string place)
    {
        BeginRun(isOnMap);
        // Adds a blessing with a counter of 2, so that a jump which counted it up or down would
        // show in the description.
        PlayerCurrentOmens.Instance.Add(AssetsReference.Asset<OmenData>("FallenStarOmenData"), 2);
        var before = DescribeRun();
        PressWithControlAndShift(Key.F1);
        if (place == "Event")
            world.Scenes.FindFirst<EventsPanelDebug>()!.Dropdown.Value = 1;
        else
            Click(place);
        // The description is compared while the event or battle is still open, before anything
        // that is played could change it.
        world.Step(60 * 20);
        Assert.Equal(before, DescribeRun());

        Press(Key.Q, Key.R);
        var map = MapHandler.Instance;
        var states = GameStateManager.Instance;
        PlayUntil(() => states.CurrentState == states.MapState);
        world.Step(60);
        // Moves the player to the first level whose first node is a shop and enters it. If
        // anything of the jump were still remembered, that would be set up instead of the shop.
        map.MapPlayerTracker.CurrentAreaLevelIndex = map.Map.MapLevels.FindIndex(static level =>
            level.NodeDatas[0].NodeEnum == NodeEnum.SHOP
        );
        map.MapPlayerTracker.CurrentNodeIndex = 0;
        map.SetBattleScene();
        Assert.True(map.IsShopSetup);
    }

    [Fact]
    public void An_ambush_of_the_list_brings_enemies_of_the_area()
    {
        BeginRun(isOnMap: true);
        PressWithControlAndShift(Key.F1);
        var events = world.Scenes.FindFirst<EventsPanelDebug>()!.Dropdown;
        // Looked up by its text, so the test does not depend on the order of the list.
        events.Value = events.Options.ToList().IndexOf("HardAmbush");
        world.Step(60 * 10);
        var battles = MapHandler.Instance.CurrentArea.ShuffleHardBattleCorruptedAnimals;
        // The enemies must match one of the area's hard battles, in the same order. Which one it
        // is depends on the shuffling, so any will do.
        Assert.Contains(battles, static battle => battle.CorruptedAnimals.Select(static enemy => enemy.Name).SequenceEqual(CurrentEnemies));
    }

    [Fact]
    public void Modifiers_are_set_for_the_character_that_is_chosen_now()
    {
        world.Scenes.Load("MainMenu");
        world.Step(60);
        PressWithControlAndShift(Key.F1);
        // Sets the modifier for the character the title starts with, Vevuvu, as the last check
        // shows.
        First().Value = true;
        ScreenStack.Current.Top!.Close();
        world.Step(60);
        PlayerData.Instance.CurrentCharacter = CharactersList.Instance.Playable.First(static character =>
            character.CharacterName == "Zarove"
        );
        PressWithControlAndShift(Key.F1);
        // The panel is opened anew and must show Zarove's choice, which is empty, while the one
        // for Vevuvu stays saved.
        Assert.False(First().Value);
        Assert.Single(SaveSystem.Instance.ChosenModifiers("Vevuvu").Load());

        // Searches the screen on top at each call, because the panel is built again after it was
        // closed.
        static Toggle First() => ScreenStack.Current.Top!.Content.GetBelow<Toggle>()!;
    }

    [Fact]
    public void Keys_on_the_title_change_the_profile()
    {
        world.Scenes.Load("MainMenu");
        world.Step(60);
        var saves = SaveSystem.Instance;
        PressWithControlAndShift(Key.F3);
        world.Step(120);
        Assert.False(saves.PlayedTutorial.Load());
        PressWithControlAndShift(Key.F4);
        world.Step(120);
        Assert.True(saves.PlayedTutorial.Load());
        PressWithControlAndShift(Key.F8);
        world.Step(120);
        Assert.True(saves.IsOndrelLevelTwoUnlockedOnVevuvu());
        // Adds a defeated level by hand, so that the empty list below can only come from the key
        // and not from a fresh profile.
        PlayerData.Instance.CurrentCharacterProgression.Ondrel.AddDefeated(0);
        PressWithControlAndShift(Key.F9);
        world.Step(120);
        Assert.False(saves.IsOndrelLevelTwoUnlockedOnVevuvu());
        Assert.Empty(PlayerData.Instance.CurrentCharacterProgression.Ondrel.DefeatedLevels);
        // Pressed without Control and Shift, F3 must do nothing, so the tutorial still counts as
        // played.
        world.Devices.Press(Key.F3);
        world.Step(2);
        Assert.True(saves.PlayedTutorial.Load());
    }

    /// <summary>
    /// Writes the run as text: one line for each level of the map, then the runes, then the
    /// blessings with their counters. Two descriptions are equal only if order and values are too,
    /// and a failure shows the line that differs.
    /// </summary>
    private static string DescribeRun() =>
        string.Join(
            "\n",
            [
                .. MapHandler.Instance.Map.MapLevels.Select(static level =>
                    string.Join(
                        " ",
                        level.NodeDatas.Select(static node => $"{node.NodeEnum}:{node.Event}{node.Reward}{node.BattlePackage}")
                    )
                ),
                .. PlayerCurrentRunes.Instance.Runes.Select(static rune => $"{rune.BattleAction?.Name} {rune.ActionValue}"),
                .. PlayerCurrentOmens.Instance.RuntimeOmens.Select(static omen => $"{omen.OmenData.Name} {omen.OmenCounter}"),
            ]
        );

    private static string NameOf(SceneObject enemy) => enemy.Get<CorruptedAnimalSpriteControl>()!.CorruptedAnimalData.Name;

    private void PlayUntil(Func<bool> isDone)
    {
        // Lets the bot play for 7200 steps at most. The condition is checked before each step, so
        // nothing is played if it holds already, and once more at the end, so running out of steps
        // fails the test.
        var bot = new Bot(world, new Careful(new(1)), isHurried: false, mouse);
        for (var steps = 60 * 120; steps > 0 && !isDone(); steps--)
        {
            bot.Step();
            world.Step();
        }
        Assert.True(isDone());
    }

    private void Continue()
    {
        GameController.Instance.GoToMainMenu();
        world.Step(60 * 5);
        GameController.Instance.ContinueGame();
        world.Step(60 * 20);
    }

    private static int DiceInRun()
    {
        // Counts the dice wherever a battle has put them: to be drawn, discarded or in the hand.
        // Dice of the Hex tier are left out, so that the sum can be compared with the player's own
        // pool.
        var dice = PlayerDiceHolder.Instance;
        return dice
            .DrawPool.GetAllDices()
            .Concat(dice.Discard.GetAllDices())
            .Concat(dice.HandDices.Select(static die => die.OriginalDice))
            .Count(static die => die.DiceTier.Name != DiceTier.Hex);
    }

    /// <summary>In the first battle, or before it.</summary>
    private void BeginRun(bool isOnMap = false)
    {
        // Loading the battle scene alone leaves the run on the map, while the gauntlet goes
        // straight into a battle. The wait afterwards covers loading and the opening.
        if (isOnMap)
            world.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
        else
            Gauntlet.Load(world);
        world.Step(60 * 10);
    }

    private void PressWithControlAndShift(Key key) => Press(Key.LeftControl, Key.LeftShift, key);

    private void Press(params Key[] keys)
    {
        // All keys are held together for two steps, so the game sees them as one combination. They
        // are let go in reverse, so Control and Shift outlast the key they belong to.
        foreach (var key in keys)
            world.Devices.Press(key);
        world.Step(2);
        foreach (var key in keys.Reverse())
            world.Devices.Release(key);
        world.Step(60);
    }

    private void Click(string name)
    {
        // Searches only the screen on top and takes the first button of that name. If no screen is
        // open or no button has the name, this throws, so a wrong order of steps shows at once.
        var button = ScreenStack.Current.Top!.Content.AllBelow<Button>().First(found => found.Object.Name == name);
        button.Click();
        // Takes the pointer away after the click, so that it doesn't rest on whatever appears
        // there next.
        mouse.Leave();
        world.Step(60);
    }
}
