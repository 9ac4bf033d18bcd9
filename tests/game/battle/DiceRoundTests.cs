/*
 * Drives a battle's dice through real game steps and checks where they end up: hand, bag
 * (DrawPool), pile (Discard) or the once-per-battle pile. The constructor builds a battle with a
 * full bag; a test then narrows the bag or pile where it needs known dice, calls Draw, acts on the
 * hand and steps the world before asserting. Draw and WaitForChoice return only when the state
 * machine has reached the choose-action state, so the hand can be read after them. Pools, turn and
 * states are shared game objects, which makes the order of calls matter.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>Dice on their way from the bag to the hand, to the piles and back, thrown for real.</summary>
public sealed class DiceRoundTests : BattleTest
{
    /// <summary>
    /// The character is chosen before the pools are reset and filled. The bag is loaded last from
    /// DicePool, so that every die owned starts in the bag.
    /// </summary>
    public DiceRoundTests()
    {
        DiceTable.Template.Create();
        NewBeast();
        Managers.Add<DiceDiscardingHandler>();
        PlayerData.Instance.CurrentCharacter = World.Assets.Find<Character>("Vevuvu")!;
        Holder.DicePool.OnResetToStartRunState();
        DicesRewardsListsList.Instance.PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(dailyRun: false);
        Holder.InitializeBattle();
        Holder.DrawPool.SetInventoryItems(Holder.DicePool.InventoryItems);
    }

    [Fact]
    public void A_bag_that_runs_short_is_filled_from_the_pile_within_the_same_draw()
    {
        var all = Holder.DrawPool.GetAllDices();
        // Two dice in the bag and four in the pile make six. A draw of five takes both from the
        // bag, then three of the four that refill it, leaving one in the bag and none in the pile.
        Holder.DrawPool.SetInventoryItems([new(all[0], 1), new(all[^1], 1)]);
        Holder.Discard.SetInventoryItems([new(all[4], 4)]);
        Draw();
        Assert.Equal(
            [all[0], all[4], all[4], all[4], all[^1]],
            Holder.HandDices.Select(static die => die.OriginalDice).OrderBy(all.IndexOf)
        );
        Assert.Equal((1, 0), (Holder.DrawPool.GetDicesAmount(), Holder.Discard.GetDicesAmount()));
    }

    [Fact]
    public void A_draw_that_joins_another_does_not_bring_its_chosen_dice_again()
    {
        Draw();
        TurnManager.Instance.SetTurn(TurnManager.Instance.PlayerTurn);
        var draw = States.DrawDiceState;
        var chosen = Holder.DrawPool.GetAllDices()[0];
        // The chosen die is taken out of the bag here, by the test, before it is handed to the
        // draw; otherwise it would exist twice.
        Holder.DrawPool.DecreaseDiceAmount(chosen, 1, updateDicePoolText: false);
        draw.DrawSpecificDice([chosen], drawFromDiscard: false, sagesCardDraw: false);
        // The second draw has to be cast while the first is still under way, so this stops as soon
        // as the draw state is entered instead of waiting for the choice.
        while (!States.IsOnDrawDicesState)
            World.Step();
        draw.DrawActionCast(1, spectralHarvesterDraw: true);
        WaitForChoice();
        // Five from the opening draw, one chosen and one from the joined draw. Bringing the chosen
        // die again would give eight.
        Assert.Equal(7, Holder.HandDices.Count);
    }

    [Fact]
    public void No_die_is_lost_or_doubled_in_two_hundred_turns()
    {
        GameplayHandler.Instance.OnBattleSpeedChanged(3);
        // The fixed seed repeats the same sequence of choices on each run, so a failing turn can
        // be reproduced.
        var random = new Random(1);
        var onceABattle = World.Assets.Find<PlayerDice>("Eureka++Die")!;
        // Added to DicePool before the bag is loaded from it, so both sides of the later
        // comparison contain these three dice.
        Holder.DicePool.IncreaseDiceAmount(onceABattle, 3, insertAsFirst: true, updateDicePoolText: false);
        Holder.DrawPool.SetInventoryItems(Holder.DicePool.InventoryItems);
        for (var turn = 0; turn < 200; turn++)
        {
            Draw();
            if (random.Next(2) == 0)
                Forge(Holder.HandDices[random.Next(Holder.HandDices.Count)]);
            if (random.Next(3) == 0)
            {
                States.DrawDiceState.DrawActionCast(random.Next(1, 5), spectralHarvesterDraw: false);
                WaitForChoice();
            }
            // The list is copied first because disposing of dice can change the hand during the
            // loop.
            foreach (var die in Holder.HandDices.Where(_ => random.Next(2) == 0).ToList())
                die.DisposeAction();
            if (random.Next(4) > 0)
                DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn.Raise([.. Holder.HandDices]);
            // Between 2 and 59 steps, so the dice are also counted at uneven moments, not only
            // once everything has settled.
            World.Step(random.Next(2, 60));
            Assert.Equal(
                Count(Holder.DicePool.GetAllDices()),
                Count([
                    .. Holder.HandDices.Select(static die => die.OriginalDice),
                    .. Holder.DrawPool.GetAllDices(),
                    .. Holder.Discard.GetAllDices(),
                    .. Holder.OncePerBattleDice.GetAllDices(),
                ])
            );
        }
        // Proves that the run did exercise refills, the once-per-battle pile and forging; without
        // these the count above could hold trivially.
        Assert.True(
            Holder.ShuffledPoolAmount > 50 && Holder.OncePerBattleDice.GetDicesAmount() > 0 && PlayerData.Instance.DiceFacesForgedAmount > 5
        );
    }

    /// <summary>The dice all purify with five faces and corrupt with one.</summary>
    [Theory]
    [InlineData(nameof(PlayerEffectsList.DazedEffect), 2, "RandomPurifyAction", 3)]
    [InlineData(nameof(PlayerEffectsList.CorruptedKnowledgeEffect), 4, "AreaCorruptAction", 1)]
    [InlineData(nameof(PlayerEffectsList.CorruptedConvertEffect), 9, "CorruptAction", 3)]
    public void A_state_of_the_player_rewrites_as_many_drawn_dice_as_there_is_of_it(string effect, int amount, string becomes, int value)
    {
        var moonbeam = World.Assets.Find<PlayerDice>("MoonbeamDie")!;
        var own = PlayerEffectsList.Instance;
        // Attribute arguments must be constants, so the effect arrives as a name and is looked up
        // here; Single throws unless exactly one matches.
        Effect state = new Effect[] { own.DazedEffect, own.CorruptedKnowledgeEffect, own.CorruptedConvertEffect }.Single(state =>
            state.Name == effect
        );
        Holder.DrawPool.SetInventoryItems([new(moonbeam, 5)]);
        Give(Player, state, amount);
        Draw();
        // Each rewritten die uses up one of the state: 2 rewrites two dice and leaves 0, while 9
        // rewrites all five drawn and leaves 4.
        Assert.Equal(
            Math.Min(5, amount),
            Holder.HandDices.Count(die =>
                die.Dice.GetDiceFaces().Any(face => face.BattleAction!.Name == becomes && face.ActionValue == value)
            )
        );
        Assert.Equal(Math.Max(0, amount - 5), Amount(Player, state));
        // The rewriting must stay on the drawn dice; the asset they come from keeps its own
        // action.
        Assert.Equal("PurifyAction", moonbeam.DiceFaces[0].BattleAction!.Name);
    }

    [Fact]
    public void Chaotic_faces_are_those_of_one_other_die()
    {
        var plain = World.Assets.Find<PlayerDice>("MoonbeamDie")!;
        var chaos = new ChaoticAction { UseFixedStartingEpicPercentage = true, StartingEpicPercentage = 100 };
        // Copies, so that putting the chaotic action on two faces leaves the asset intact for the
        // comparison below.
        var faces = plain.CopyDiceFacesAsNewInstances();
        faces[1].BattleAction = chaos;
        faces[4].BattleAction = chaos;
        Holder.DrawPool.SetInventoryItems([
            new(
                new Dice
                {
                    DiceName = "Chaos",
                    DiceTier = plain.DiceTier,
                    DiceFaces = faces,
                },
                1
            ),
        ]);
        // With the pile empty, the single die in the bag is the only one that can be drawn, so
        // index 0 is certain to be it.
        Holder.Discard.ClearAllDices();
        Draw();
        var drawn = Holder.HandDices[0].Dice.GetDiceFaces();
        // Both chaotic faces must match the same epic die at their own positions, 1 and 4; two
        // different source dice would fail.
        Assert.Contains(World.Assets.All<PlayerDice>(), other =>
            other.DiceTier.Name == DiceTier.Epic && IsSame(other.DiceFaces[1], drawn[1]) && IsSame(other.DiceFaces[4], drawn[4])
        );
        Assert.All([0, 2, 3, 5], i => Assert.True(IsSame(plain.DiceFaces[i], drawn[i])));
        // The die in the bag keeps its chaotic action, since only the drawn instance is rewritten.
        Assert.Same(chaos, faces[1].BattleAction);

        static bool IsSame(DiceFace a, DiceFace b) => a.BattleAction == b.BattleAction && a.ActionValue == b.ActionValue;
    }

    [Fact]
    public void A_rebound_brings_the_next_used_die_back_into_the_bag()
    {
        Draw();
        var rebound = PlayerEffectsList.Instance.AstralReboundEffect;
        var inBag = Holder.DrawPool.GetDicesAmount();
        Give(Player, rebound, 1);
        foreach (var die in Holder.HandDices.Take(2).ToList())
            die.DisposeAction();
        World.Step(60);
        // Of the two used dice one returns to the bag and spends the rebound, and the other goes
        // to the pile.
        Assert.Equal((inBag + 1, 1, 0), (Holder.DrawPool.GetDicesAmount(), Holder.Discard.GetDicesAmount(), Amount(Player, rebound)));
    }

    [Fact]
    public void A_rebound_waits_for_a_die_that_can_come_back()
    {
        Draw();
        var rebound = PlayerEffectsList.Instance.AstralReboundEffect;
        Give(Player, rebound, 1);
        var die = Holder.HandDices[0];
        // With this action the used die goes to the once-per-battle pile, so the rebound finds
        // nothing to return and stays at 1.
        die.ActionFace.BattleAction = Action("ForgeAction");
        die.DisposeAction();
        World.Step(60);
        Assert.Equal((1, 1), (Holder.OncePerBattleDice.GetDicesAmount(), Amount(Player, rebound)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_die_that_waits_for_its_blow_lies_on_a_pile_only_if_it_left_the_hand(bool isUsedUp)
    {
        Draw();
        var die = Holder.HandDices[0];
        var anchor = new PurgingAnchorAction { PurifyAction = BattleActionsList.Instance.PurifyAction };
        die.ActionFace.BattleAction = anchor;
        Battle.SetCurrentActionInstance(die);
        anchor.CastTargetAmount(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0], 1, Player);
        if (isUsedUp)
            die.DisposeAction();
        World.Step(60);
        // The blow is cast in both cases. A die not disposed of is still in the hand, so the pile
        // must stay empty.
        Assert.Equal(isUsedUp ? [die.OriginalDice] : [], Holder.Discard.GetAllDices());
    }

    /// <summary>By name and by how much of them was changed for good.</summary>
    private static IEnumerable<string> Count(IEnumerable<Dice> dice) =>
        dice.GroupBy(static die => $"{die.DiceName} with {die.GetForgedFaces().Count} forged")
            .Select(static group => $"{group.Count()} {group.Key}")
            .Order();

    /// <summary>
    /// Does nothing when the die fails the condition, so a turn that tries to forge may change no
    /// face.
    /// </summary>
    private static void Forge(DiceInstance die)
    {
        var eureka = (EurekaAction)Action("Eureka");
        if (!eureka.CheckCondition(die))
            return;
        eureka.DiceSelected(die);
        eureka.ConvertKickOmen();
    }

    private void Draw()
    {
        TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.DrawTurn);
        States.SetState(States.DrawDiceState);
        WaitForChoice();
    }

    /// <summary>
    /// Steps at least once before looking, so a choose state left from before the call is not
    /// accepted at once. After 3000 steps the test fails and names the state it is stuck in.
    /// </summary>
    private void WaitForChoice()
    {
        for (var step = 0; step < 3000; step++)
        {
            World.Step();
            if (States.IsOnChooseActionState)
                return;
        }
        Assert.Fail($"Still in {States.CurrentState}");
    }
}
