/*
 * Plays whole runs with bots, and checks that none fails and that the channels raised on the way
 * have listeners. Other tests build a small battle with Arena, give a die another face through
 * Show, list the moves with Move.Find or Move.FindAll, and compare what the Careful bot chooses
 * with what is expected. A choice of null means that the bot would rather cast nothing. The last
 * test breaks the game on purpose, to prove that the arena notices. The whole runs are shared by
 * two tests, while each battle belongs to one test and is disposed with it.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Whole runs with the mouse and with a pad, and the bots that play them.</summary>
public sealed class BotTests
{
    /// <summary>Channels that owe nobody anything.</summary>
    private static readonly string[] NeedNoListener =
    [
        // Every state and turn tells that it begins and ends, and most of them concern nobody.
        "OnStateChange",
        "OnStateChangeVoid",
        "OnEndStateEvent",
        "OnStartTurnEvent",
        "OnEndTurnEvent",
        // Not every pile shows a counter.
        "OnDicePoolChange",
        "OnDicePoolChangeNoShake",
        // Only bosses and their surroundings listen.
        "OnReceiveFatalDamage",
        "OnStoreAllCorruptedAnimalsPurified",
        // Only what a node has left on the stage listens.
        "OnEnteredMap",
        // Only a panel that a purchase has opened listens, and only shops show prices.
        "OnAfterConfirmPurchaseButtonPressed",
        "OnUpdateCosts",
        // Only a panel that an event's option has opened listens.
        "OnShowBackButtonHideSkipButtonDiceReward",
        // Only a conversation that is still going on listens.
        "OnHideDialogueInputCanvas",
        "OnHideAllDialogueBoxes",
        // The hearts that the player looks at between two battles need no counter beside them.
        "OnUpdateCurrentHearts",
        // Prompts that are out of sight are drawn when they come.
        "OnUpdateGlyphs",
        // On the title no battle is there to follow a setting.
        "OnDisableVFXToggle",
        "OnScreenShakeToggle",
    ];

    /// <summary>
    /// Whole runs are costly, so they are played once, when the first of the two tests that read
    /// them asks. The careful bot plays one run for each character, with seeds that count up from
    /// 1, and three runs with fixed characters follow: a careless one, a wild one, and one with a
    /// pad and a saved game. The careful runs must stay in front, because a test reads
    /// Runs.Value[0] as one of them.
    /// </summary>
    private static readonly Lazy<BotRun[]> Runs = new(static () =>
        Bots.PlayAll([
            .. Bots.Characters(new Words([])).Select(static (name, index) => new BotRun(seed: 1 + index, "careful", name)),
            new(seed: 2, "careless", "Vizuvodad"),
            new(seed: 3, "wild", "Zarove"),
            new(seed: 4, "careful", "Vevuvu") { UsesPad = true, SavedGame = new() },
        ])
    );

    [Fact]
    public void Whole_runs_are_played_without_a_failure()
    {
        // The failures are listed with their seeds before the count of battles is checked, so a
        // run that broke off is reported as such and not as a lost battle.
        Expect.None(Runs.Value.Where(static run => run.Failure is not null).Select(static run => $"Seed {run.Seed}: {run.Failure}"));
        Assert.True(Runs.Value[0].Battles.Count >= 2, "The careful bot has lost its first battle");
    }

    [Fact]
    public void Every_channel_that_is_raised_is_heard()
    {
        // Groups each raise of all runs by the channel's name. One raise without a listener is
        // enough to report a channel: heard, heard, unheard still counts as unheard.
        var raised = Runs.Value.SelectMany(static run => run.Channels).ToLookup(static it => it.Name, static it => it.WasHeard);
        var unheard = raised.Where(static heard => heard.Contains(false)).Select(static heard => heard.Key);
        Expect.None(
            unheard
                .Except(NeedNoListener)
                .Select(static name => $"The channel {name} is raised and never heard: wire it, or name it in NeedNoListener")
        );
    }

    /// <summary>
    /// The expected value is the kind of unit aimed at, and null stands for no cast at all. In the
    /// LoseHeart case moves do exist, as the check for an empty list makes sure, and the bot must
    /// turn all of them down.
    /// </summary>
    [Theory]
    [InlineData("PurifiedLightning", 3, TargetEnum.ENEMY)]
    [InlineData("TwinSmash", 2, TargetEnum.ENEMY)]
    [InlineData("PlayerSelfLightShield", 3, TargetEnum.PLAYER)]
    [InlineData("LoseHeart", EffectsValues.NO_VALUE, null)]
    public void The_careful_bot_aims_by_what_it_has_tried(string action, int value, TargetEnum? expected)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(rolls: new("Corrupt", 2));
        List<Move> moves = [.. Move.Find(battle.Show(battle.Hand[0], new(action, value)))];
        Assert.NotEmpty(moves);
        var move = new Careful(new(1)).Choose(moves);
        Assert.Equal(expected, move is null ? null : Move.KindOf(move.Target!));
    }

    /// <summary>A hair too little, and the bot would not see that the die ends an enemy.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    [InlineData(17)]
    public void A_value_between_the_tried_ones_is_judged_to_the_point(int value) =>
        Assert.Equal(-value, new Trial(new("PurifyAction", value), TargetEnum.ENEMY).Outcome.Now.Aimed);

    /// <summary>
    /// The same die and enemy are tried with and without the blessing, so the blessing alone makes
    /// the difference. Without it the expected target is null: the bot passes.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_careful_bot_afflicts_a_sentinel_only_for_the_scarab(bool hasScarab)
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("BastionTurtle", rolls: Arena.PlainFace);
        if (hasScarab)
            battle.Holding("RoyalScarab");
        var move = new Careful(new(1)).Choose([.. Move.Find(battle.Show(battle.Hand[0], new("Affliction", 1)))]);
        Assert.Equal(hasScarab ? battle.Sentinels[0] : null, move?.Target);
    }

    [Fact]
    public void The_careful_bot_uses_its_virtue_then_refreshes_it_and_only_then_casts_weaker_dice()
    {
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 5).AgainstDummy(50);
        var refresh = battle.Show(battle.Hand[0], new("Refresh"));
        // Each cast changes the battle that the next choice is made in. The virtue comes first,
        // the refresh is worth casting only once the virtue is used, and then the virtue is chosen
        // again. Every round offers all moves, so weaker dice are there to be chosen wrongly.
        foreach (var expected in (ActionInstance[])[battle.Virtue(0), refresh, battle.Virtue(0)])
        {
            var move = new Careful(new(1)).Choose(Move.FindAll())!;
            Assert.Same(expected, move.Thing);
            battle.Cast(move);
        }
    }

    /// <summary>The first enemy is the weaker, and would be the choice but for what it asks.</summary>
    [Theory]
    [InlineData("ThornEffect", "Purify", 1)]
    [InlineData("VendettaEffect", "Corrupt", 1)]
    [InlineData("DecayEffect", "Corrupt", 1)]
    [InlineData("OmniSoulEffect", "Purify", 1)]
    [InlineData("SerenityEffect", "Purify", 0)]
    public void The_careful_bot_answers_what_an_enemy_asks(string effect, string action, int expected)
    {
        // The enemies start at 20 and 30. An expected 1 means that the effect drives the bot past
        // the weaker enemy, and 0 that it stays with it. The player gets corruption of their own
        // only in the cases that cast Corrupt.
        using var battle = Arena.With("Vevuvu").Corrupted(action == "Corrupt" ? 6 : 0).AgainstDummy(20).AgainstDummy(30);
        var amount = effect == "DecayEffect" ? 98 : 2;
        battle.Give(battle.Enemy, effect, amount);
        // Here both enemies carry the effect, so having it can't be what tells them apart: the bot
        // must still go for the second.
        if (effect == "OmniSoulEffect")
            battle.Give(battle.Enemies[1], effect, amount);
        var move = new Careful(new(1)).Choose([.. Move.Find(battle.Show(battle.Hand[0], new(action, 2)))]);
        Assert.Same(battle.Enemies[expected], move?.Target);
    }

    [Fact]
    public void The_careful_bot_beats_down_the_voidsmiths_doom_to_the_last_turn()
    {
        using var battle = Arena.With("Vevuvu").Corrupted(1, of: 900).Against("Voidsmith");
        // The bot is asked at least once, and then again after each turn until the battle is won.
        // The player's corruption is set back to 1 of 900 every time, so that the blows of earlier
        // turns can't add up and sway the choice or end the battle.
        do
        {
            battle.Do(() => battle.Player.Corruption.SetCorruption(1, 900));
            var move = new Careful(new(1)).Choose([.. Move.Find(battle.Show(battle.Hand[0], new("Purify", 5)))]);
            Assert.Same(battle.Enemy, move?.Target);
        } while (!battle.EndTurn().IsWon);
    }

    /// <summary>
    /// Only the enemy's coming blow differs. With a blow of 1 the bot can afford to corrupt the
    /// player for the virtue's sake; with a blow of 5 the same die must go to the enemy.
    /// </summary>
    [Theory]
    [InlineData(1, TargetEnum.PLAYER)]
    [InlineData(5, TargetEnum.ENEMY)]
    public void The_careful_bot_corrupts_the_player_to_open_a_virtue_unless_that_costs_a_heart(int blow, TargetEnum expected)
    {
        using var battle = Arena.With("Vizuvodad").WithVirtue(2, "Purify", 4).AgainstDummy(50, rolls: new("Corrupt", blow));
        var move = new Careful(new(1)).Choose([.. Move.Find(battle.Show(battle.Hand[0], new("Corrupt", 2)))]);
        Assert.Equal(expected, Move.KindOf(move!.Target!));
    }

    /// <summary>Dice that stay in the hand leave no room for others, and the battle would never end.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(8, true)]
    public void The_careful_bot_makes_room_in_a_crowded_hand(int stayingDice, bool isCast)
    {
        using var battle = Arena.With("Vevuvu").Corrupted(1).AgainstDummy(50);
        // The turn has to end after the amount is raised, since the larger hand comes only with
        // the next draw. Only then are there enough dice to turn into staying ones.
        battle.Do(() => PlayerDiceHolder.Instance.UpdateDrawDicesAmount(8)).EndTurn();
        foreach (var die in battle.Hand.Take(stayingDice))
            battle.Show(die, new("LingeringSelfCorrupt", 1));
        // Offers only the dice that stay in the hand, so the bot chooses between casting one of
        // them and casting nothing. With one such die it must hold back, and with eight it must
        // make room.
        var moves = Move.FindAll().FindAll(static move => move.Thing is DiceInstance { DisableDiscard: true });
        Assert.Equal(isCast, new Careful(new(1)).Choose(moves) is not null);
    }

    [Fact]
    public void The_careful_bot_drafts_more_than_its_favourite_die()
    {
        using var battle = Arena.With("Vevuvu");
        // Sorted by worth from low to high, without the dice that are worth nothing. The pool then
        // holds only the best die, and the bot must still take the poorest one instead of refusing
        // it.
        Dice[] dice = [.. battle.World.Assets.All<PlayerDice>().Where(static die => Worth.Of(die) > 0).OrderBy(Worth.Of)];
        PlayerDiceHolder.Instance.DicePool.SetInventoryItems([new(dice[^1], 1)]);
        Assert.Same(dice[0], new Careful(new(1)).Choose([dice[0]]));
    }

    [Fact]
    public void The_careful_bot_spends_heat_last()
    {
        using var battle = Arena.With("Ravavi").AgainstDummy(90);
        battle.Do(static () => SoulHeat.Instance.ModifySoulHeat(5));
        var reader = battle.Show(battle.Hand[0], new("ScorchingSands", 1));
        // Lets the bot empty its hand down to one die. The die that reads the heat must be the one
        // left over, and the bot must then still want to cast it.
        while (battle.Hand.Count > 1)
            battle.Cast(new Careful(new(1)).Choose(Move.FindAll())!);
        Assert.Same(reader, new Careful(new(1)).Choose(Move.FindAll())?.Thing);
    }

    /// <summary>
    /// Each text does two jobs: it picks the fault below, and it must appear in the message that
    /// the arena throws. For the unknown text and scene it is also the missing name itself.
    /// </summary>
    [Theory]
    [InlineData("shows")]
    [InlineData("was lost")]
    [InlineData("was doubled")]
    [InlineData("NoSuchText")]
    [InlineData("NoSuchScene")]
    [InlineData("stands still")]
    [InlineData("WARNING")]
    public void The_referee_sees_what_must_never_happen(string finding)
    {
        using var battle = Arena.With("Vevuvu");
        // The fault concerns the second die while the first is cast, so the referee has to look
        // beyond the die in play.
        var die = battle.Hand[1];
        var bag = PlayerDiceHolder.Instance.DrawPool;
        // "stands still" has no arm of its own and falls to the last one, which leaves the game in
        // a state without interaction. A new finding needs its own arm, or it would test that
        // state again.
        Action fault = finding switch
        {
            "shows" => () => die.ActionFace.ActionValue++,
            "was lost" => () => bag.DecreaseDiceAmount(die.OriginalDice, 1, updateDicePoolText: true),
            "was doubled" => () => bag.IncreaseDiceAmount(die.OriginalDice, 1, insertAsFirst: false, updateDicePoolText: true),
            "NoSuchText" => () => LocalizationManager.Instance.GetLocalizedString(finding),
            "NoSuchScene" => () => battle.World.Scenes.Load(finding),
            "WARNING" => static () => Debug.LogWarning("The game does without something"),
            _ => GameStateManager.Instance.SetNoInteractionState,
        };
        Assert.Contains(finding, Assert.Throws<ArenaException>(() => battle.Do(fault).Cast(battle.Hand[0], on: battle.Enemy)).Message);
    }
}
