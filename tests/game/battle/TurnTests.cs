/*
 * Plays whole battles through the Arena helper and checks what ending a turn sets off: the order
 * of the turns, what becomes of the hand, when the battle is won, and which enemies are picked. A
 * test arranges hand, effects or enemies first, subscribes to an event if it needs to count
 * something, and only then ends the turn or forces a state. The managers are reached through
 * static instances, so the arena has to exist before they are touched, and it is disposed with the
 * test.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What happens between the press of End turn and the next free choice.</summary>
public sealed class TurnTests
{
    private static GameStateManager States => GameStateManager.Instance;

    [Fact]
    public void Draw_player_and_enemies_each_announce_their_turn()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        List<string> banners = [];
        // The listener is added before EndTurn, so the list starts with the enemies' turn and
        // holds nothing of the player's first one.
        battle.Do(() => TurnManager.Instance.OnTurnChange.EventListeners += banners.Add).EndTurn();
        Assert.Equal(["EnemyTurn", "DrawTurn", "PlayerTurn"], banners);
    }

    [Fact]
    public void A_lesson_opens_only_its_first_turn_itself()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var lesson = new PlayerTurnTutorial();
        var opened = 0;
        lesson.OnPlayerTurnTutorialStartedSkipPlayerStartTurn.EventListeners += _ =>
        {
            opened++;
            // The listener itself moves the game on to the free choice. Two turns are ended, but
            // the count stays at 1, so the second turn has to open in the usual way.
            States.SetChooseActionState();
        };
        battle.Do(() => TurnManager.Instance.SetPlayerTurnTutorial(lesson)).EndTurn().EndTurn();
        Assert.Equal((1, true), (opened, TurnManager.IsPlayerTurn));
    }

    [Fact]
    public void Every_requiem_die_that_is_left_unused_swells_the_song()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        battle.Show(battle.Hand[0], new("SeaRequiem", 1));
        battle.Show(battle.Hand[1], new("SeaRequiem", 1));
        // Three dice show the same face, but this one is kept from being discarded. The expected
        // amount of 2 therefore comes from the other two alone.
        battle.Show(battle.Hand[2], new("SeaRequiem", 1)).SetDisableDiscard(true);
        battle.EndTurn();
        Assert.Equal(2, battle.Amount(battle.Player, "SeaRequiemEffect"));
    }

    [Fact]
    public void A_die_that_is_drawn_as_the_turn_ends_is_there_in_the_next()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        // Counted before the effects are given, so that the last assertion measures exactly one
        // die more than the opening hand.
        var usual = battle.Hand.Count;
        foreach (var effect in new[] { "HurricaneActiveEffect", "AutoDodgeEffect", "AfflictionEffect" })
            battle.Give(battle.Player, effect, 1);
        battle.EndTurn();
        // The counter at 2 proves that the next turn was really reached, so the extra die is not
        // one seen in the middle of the old turn.
        Assert.Equal((2, usual + 1), (PlayerRunData.Instance.CurrentBattle!.BattleTurnCounter, battle.Hand.Count));
    }

    [Theory, InlineData("TimeDistortion", true), InlineData("GoddessTrickery", false)]
    public void The_button_that_ends_the_turn_says_whether_the_dice_stay(string modifier, bool doStay)
    {
        using var battle = Arena.With("Vevuvu").Under(modifier);
        var usual = battle.Hand.Count;
        var text = AssetsReference.Asset<EndTurnDescriptionData>("EndTurnButton").ButtonDescription;
        // The same flag is checked against the text and against the hand after the turn, so
        // wording and behaviour can't drift apart for either modifier.
        Assert.Equal(doStay, text.Contains("stay in your hand"));
        Assert.Equal(doStay, battle.EndTurn().Hand.Count > usual);
    }

    [Fact]
    public void Whoever_frees_the_last_enemy_as_the_turn_ends_is_spared_the_rest_of_it()
    {
        using var battle = Arena.With("Vadorezo").Holding("BrightResonator", "PerpetualClock").AgainstDummy(2).Corrupted(5);
        battle.Give(battle.Player, "LightShieldEffect", 2).Give(battle.Player, "AfflictionEffect", 9);
        // Read after the effects are in place and just before the turn ends, so that a heart lost
        // at any point of the ending shows up as a difference.
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        battle.EndTurn();
        Assert.Equal((true, hearts), (battle.IsWon, PlayerData.Instance.CurrentPlayerHearts));
    }

    [Theory]
    [InlineData("CorruptedLightning")]
    [InlineData("RandomCorruptedLightning")]
    [InlineData("CorruptedLightning", "Veduzu")]
    public void An_enemys_storm_ends_with_the_battle(string storm, string? source = null)
    {
        using var battle = Arena.With("Vevuvu").Corrupted(4);
        var face = new ShownFace(storm, 9);
        if (source is null)
            battle.AgainstDummy(2, rolls: face);
        else
            // Whoever stands beside a source of corruption need not be freed.
            battle.Against(source, 2, rolls: face).AgainstDummy();
        // Given to the player before the enemies roll their storm. The test expects the battle to
        // be won during the enemies' turn with the hearts unchanged.
        battle.Give(battle.Player, "VorpalPlateEffect", 5);
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        battle.EndTurn();
        Assert.Equal((true, hearts), (battle.IsWon, PlayerData.Instance.CurrentPlayerHearts));
    }

    [Fact]
    public void A_unit_that_arrives_between_two_phases_takes_part_in_the_second()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var sentinel = new SceneObject("Sentinel", battle.Player).Add<Watcher>();
        var sentinels = CurrentCompanions.Instance.ActiveCompanions;
        var entries = 0;
        States.StartPlayerTurnState.OnStateChangeVoid.EventListeners += _ =>
        {
            // Counts how often the start state is entered within this one turn change. The
            // sentinel joins at the fourth entry, after earlier phases have passed without it, and
            // so can be counted only in what follows.
            if (++entries == 4)
                sentinels.Add(sentinel.Object);
        };
        // Drawing empties the list of sentinels, so a count made there or later can't come from
        // this one.
        States.DrawDiceState.OnStateChangeVoid.EventListeners += _ => sentinels.Clear();
        battle.EndTurn();
        Assert.Equal(1, sentinel.TurnsStarted);
    }

    [Theory]
    [InlineData(NodeEnum.BATTLENORMAL)]
    [InlineData(NodeEnum.BATTLEBOSS)]
    public void A_purged_source_ends_the_battle_without_a_victory_while_others_stand_and_leaves_no_die(NodeEnum node)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        // This die would outlast an ordinary discard, so an empty hand at the end shows that the
        // end of the battle removes even such dice.
        battle.Hand[0].SetDisableDiscard(true);
        Whereabouts.StandOn(node);
        BattleCorruptedAnimals.Current.CorruptedAnimals =
        [
            battle.World.Assets.All<CorruptedAnimalData>().First(static enemy => enemy.CorruptionSource),
        ];
        var victories = 0;
        States.EndPlayerTurnState.OnPlayerBattleVictory.EventListeners += _ => victories++;
        battle.Do(static () =>
        {
            // The flag has to be set before the queue state is entered, as that entry is what
            // makes the game act on it.
            States.ActionsQueueState.CorruptionSourcePurged = true;
            States.SetActionsQueueState();
        });
        Assert.Equal((true, 0, 0), (battle.IsWon, victories, battle.Hand.Count));
    }

    /// <summary>The map names the first battle of the content; the others have to win against that.</summary>
    [Theory]
    [InlineData(0, false, false, 1)]
    [InlineData(9, false, false, 0)]
    [InlineData(0, true, false, 2)]
    [InlineData(0, true, true, 3)]
    public void A_first_run_a_second_boss_and_a_developer_each_overrule_the_map(int experience, bool isSecondBoss, bool isDebug, int met)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy().Do(static () => Whereabouts.StandOn(NodeEnum.BATTLENORMAL));
        var packages = BattleCorruptedAnimalsList.Instance.EnemiesPackages;
        var current = BattleCorruptedAnimals.Current;
        // Each rule gets a package of its own: 0 from the map, 1 for a first run, 2 for the second
        // boss, 3 for the developer. The index that is met thus tells which rule has won. With no
        // experience and the second boss set, for example, package 2 beats package 1.
        Whereabouts.StandOn(NodeEnum.BATTLEBOSS, package: packages[0].Name);
        FirstRunBattles.Instance.FirstBattleOverrideCorruptedAnimalPackageName = packages[1].Name;
        PlayerData.Instance.CurrentCharacter.CharacterProgression.CharacterXP = experience;
        PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = packages[2].Name;
        PlayerData.Instance.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss = isSecondBoss;
        current.DebugBattle = isDebug;
        current.Package = true;
        current.BattleCorruptedAnimalsPackage = packages[3];
        BattleHandler.Instance.PickCorruptedAnimalsToBattle();
        // Compared as sets, because the order in which the enemies are placed does not matter
        // here.
        Assert.Equal(packages[met].CorruptedAnimals.ToHashSet(), current.CorruptedAnimals.ToHashSet());
    }

    private sealed class Watcher : UnitEffects
    {
        public int TurnsStarted { get; private set; }

        /// <summary>
        /// Only counts the calls, which is how the test learns that the sentinel took part in the
        /// start of a turn.
        /// </summary>
        public override bool OnStartTurnEffects()
        {
            TurnsStarted++;
            return false;
        }
    }
}
