/*
 * Follows sentinels through their battles: how they are drawn and loaded, cast their dice, break,
 * are repaired, rise a level and share effects with the player. Each test builds an Arena, often
 * through WithWren, and chains casts whose amounts are small enough to add up by hand. Current
 * holds the sentinels as the game keeps them, with lists for the active and the decayed;
 * battle.Sentinels holds the units in their places. Comparing the two shows that both sides agree.
 * EffectsOf sorts the effects of a unit for comparison.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class SentinelTests
{
    /// <summary>
    /// On an enemy this takes 3 off its count, so every cast of such a die can be read from the
    /// dummy.
    /// </summary>
    private static readonly ShownFace Purify = new("PurifyAction", 3);

    private static CurrentCompanions Current => CurrentCompanions.Instance;

    /// <summary>
    /// In order of place: the first is the sentinel on the left.
    /// </summary>
    private static string[] Owned => [.. Current.RuntimeCompanions.Select(static owned => owned.CompanionData.Name)];

    [Fact]
    public void TheTinkererStartsWithTwoDifferentSentinelsOfThoseOpenToTheCharacter()
    {
        using var battle = Arena.With("Vadorezo");
        Assert.Equal(4, battle.Hand.Count);
        Current.DebugCompanions = false;
        HashSet<string> seen = [];
        // Many runs are drawn because the last assertion wants every discovered sentinel to have
        // turned up at least once, and none besides.
        for (var run = 0; run < 60; run++)
        {
            Current.OnResetToStartRunState();
            Assert.Equal(2, Owned.Distinct().Count());
            seen.UnionWith(Owned);
        }
        Assert.Contains("CogAnt", seen);
        Assert.DoesNotContain("UnknownDevice", seen);
        Assert.DoesNotContain("InkwellMouse", seen);
        Assert.Equal(seen.Order(), CompanionsListsList.Instance.DiscoveredSentinels.Order());
    }

    [Fact]
    public void AModsSetIsFilledUpWithRandomSentinelsAndAModifierGivesToAll()
    {
        using var battle = Arena.With("Vadorezo").Under("Overclocked");
        var character = PlayerData.Instance.CurrentCharacter;
        // The set names one sentinel for two places, so the second has to be drawn.
        var set = new SentinelSetInfo("set") { Sentinels = [CompanionsListsList.Instance.GetCompanionData("UnknownDevice")!] };
        character.CharacterCompanions.CustomCompanionsList.Add(new("mod") { SentinelSetInfosList = { set } });
        // The choice is saved before the companions are loaded, as loading is what has to follow
        // it.
        battle.Do(() => SaveSystem.Instance.ModSetBattle(ModSetKind.Sentinels, character.CharacterName).Save(new("mod", "set")));
        battle.Do(Current.LoadCompanions);
        Assert.Equal(("UnknownDevice", 2), (Owned[0], Owned.Length));
        Assert.All(Current.RuntimeCompanions, static owned =>
            Assert.Contains(owned.StartingEffectsAdded, static start => start.Effect is BoostEffect)
        );
    }

    [Fact]
    public void OnlyAnUnusedDieSaysThatItMustBeUsed()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("LensSpider", rolls: new("Corrupt", 2)).AgainstDummy(20);
        var die = battle.DieOf(battle.Sentinels[0]);
        Assert.Contains("Must be used", battle.ReadTooltip(die));
        battle.Cast(die, on: battle.Enemy);
        Assert.DoesNotContain("Must be used", battle.ReadTooltip(die));
    }

    [Fact]
    public void ItsDieIsCastOnceATurnAndAgainAfterARearming()
    {
        using var battle = WithWren().AgainstDummy(20);
        var wren = battle.Sentinels[0];
        battle.Cast(battle.DieOf(wren), on: battle.Enemy);
        Assert.False(battle.TryCast(new(battle.DieOf(wren), battle.Enemy, [])));
        battle.Cast("RearmAction", on: wren).Cast(battle.DieOf(wren), on: battle.Enemy);
        battle.Cast("AreaRearmAction").Cast(battle.DieOf(wren), on: battle.Enemy);
        battle.EndTurn().Cast(battle.DieOf(wren), on: battle.Enemy);
        // Four casts of 3 reach the enemy: 20 - 12 = 8. The refused one costs nothing, and both
        // ways of rearming count one sentinel each.
        Assert.Equal(8, battle.Enemy.Corruption.CurrentCorruption);
        Assert.Equal(2, PlayerDiceHolder.Instance.RearmedSentinelAmount);
    }

    [Fact]
    public void ItsCorruptFaceKeepsTheTurnFromEnding()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("DartWren", rolls: new("CorruptAction", 1));
        // The arena refuses to end the turn while the corrupt face is unused. The same turn ends
        // once the die has been cast.
        Assert.Throws<ArenaException>(() => battle.EndTurn());
        battle.Cast(battle.DieOf(battle.Sentinels[0]), on: battle.Enemy).EndTurn();
    }

    [Fact]
    public void BrokenInTheFirstTurnItStandsInItsPlaceAtTheStartOfTheFourth()
    {
        using var battle = WithWren().WithSentinel("BastionTurtle", rolls: Purify);
        var wren = battle.Sentinels[0];
        battle.Cast("CorruptAction", 9, on: wren);
        // The counter is read before each turn ends. After 3, 2 and 1 the sentinel is back when
        // the fourth turn starts.
        foreach (var left in (string[])["3", "2", "1"])
        {
            Assert.Equal([wren], Current.DecayedCompanions);
            Assert.Equal(left, wren.Sentinel.SentinelAutoRepairHUD.AutoRepairCounter.Text);
            battle.EndTurn();
        }
        Assert.Equal(battle.Sentinels, Current.ActiveCompanions);
        Assert.Equal("4 / 4", wren.Sentinel.CompanionCorruptionStats.CompanionCorruptionGauge.CorruptionAmountText.Text);
        // A sentinel that comes back by itself isn't counted among the repaired.
        Assert.Equal(0, PlayerDiceHolder.Instance.RepairedSentinelAmount);
        battle.Cast(battle.DieOf(wren), on: battle.Enemy);
    }

    [Fact]
    public void ABlowOnABrokenSentinelDoesNotBreakItAgain()
    {
        using var battle = WithWren();
        var wren = battle.Sentinels[0];
        // The scrapping breaks it already, and the blow of 1 falls on what is left. One break is
        // counted, and the sentinel is listed once.
        battle.Cast("ScrappingAction", 1, on: wren).Do(() => wren.Corruption.Corrupt(1));
        Assert.Equal([wren], Current.DecayedCompanions);
        Assert.Equal(1, PlayerDiceHolder.Instance.BrokenSentinelAmount);
    }

    [Fact]
    public void AfterABattleBothStandInTheirPlacesWithTheirStartingEffects()
    {
        using var battle = WithWren(("VorpalPlateEffect", 2)).WithSentinel("BastionTurtle", rolls: Purify).AgainstDummy(5);
        var wren = battle.Sentinels[0];
        var turtle = battle.Sentinels[1];
        // The barrier belongs to this battle and has to be gone afterwards, unlike the wren's
        // plate. The wren is broken before the last cast wins the battle, so it has to be restored
        // by the battle's end.
        battle.Give(turtle, "BarrierEffect", 1).Cast("CorruptAction", 9, on: wren).Cast("PurifyAction", 20, on: battle.Enemy);
        // Both are waited for, because standing again and having the effects back need not come at
        // the same moment.
        battle.Until(() => Current.DecayedCompanions.Count == 0 && wren.Effects.ActiveEffectsList.Count > 0);
        Assert.Equal([wren, turtle], Current.ActiveCompanions);
        Assert.Equal(0, wren.Corruption.CurrentCorruption);
        Assert.Equal(2, battle.Amount(wren, "VorpalPlateEffect"));
        Assert.Empty(turtle.Effects.ActiveEffectsList);
    }

    [Fact]
    public void GainedEffectsAddToThoseOfTheLevelAndOutlastSavingAndALevelUp()
    {
        using var battle = Arena
            .With("Vevuvu")
            .WithSentinel("BurrHedgehog", level: 2, Purify, ("VorpalPlateEffect", 1), ("EmpowerEffect", 3));
        var hedgehog = battle.Sentinels[0];
        // Of the three plates one was gained, so two come from level 2. The empowering 3 is all
        // gained and lifts the die's 3 to 6.
        Assert.Equal((3, 3), (battle.Amount(hedgehog, "VorpalPlateEffect"), battle.Amount(hedgehog, "EmpowerEffect")));
        Assert.Equal(6, battle.DieOf(hedgehog).ActionFace.ModifiedActionValue);

        var isDone = false;
        battle.Give(hedgehog, "BarrierEffect", 1);
        hedgehog.Sentinel.UpgradeCompanion(() => isDone = true);
        battle.Until(() => isDone);
        // The barrier given during the battle doesn't outlast the level up, and a rock plate has
        // joined. The gained amounts are neither lost nor added twice.
        string[] expected = ["EmpowerEffect 3", "RockPlateEffect 1", "VorpalPlateEffect 3"];
        Assert.Equal(expected, EffectsOf(hedgehog));
        Assert.Equal(10, hedgehog.Corruption.MaxCorruption);

        SaveSystem.Instance.SaveCompanion();
        SaveSystem.Instance.LoadCompanion();
        var loaded = Assert.Single(Current.RuntimeCompanions);
        // Another object shows that the sentinel was really rebuilt from the save and isn't the
        // one still in memory.
        Assert.NotSame(hedgehog.Sentinel.RuntimeCompanion, loaded);
        Assert.Equal(expected, loaded.GetCombinedEffects().Select(static it => $"{it.Effect!.Name} {it.EffectAmount}").Order());
    }

    [Fact]
    public void ALevelUpKeepsWhatEmpowersTheDie()
    {
        using var battle = WithWren(("EmpowerEffect", 2));
        var wren = battle.Sentinels[0].Sentinel;
        var isDone = false;
        wren.UpgradeCompanion(() => isDone = true);
        battle.Until(() => isDone);
        // Exactly one modifier of 2: a level up that dropped it or applied it a second time would
        // fail here.
        Assert.Equal(2, Assert.Single(wren.CompanionAbility.ActionValueModifiers).ActionValueModifierAmount);
    }

    /// <summary>
    /// The sentinel has taken 1 before the action, so its meter is neither empty nor full. The
    /// dummy then loses 4, 6 and 3 of its 20.
    /// </summary>
    [Theory]
    [InlineData("ScrappingAction", 4, 16)]
    [InlineData("EnduringScrappingAction", 2, 14)]
    [InlineData("RestorationBurstAction", 3, 17)]
    public void WhatFollowsAScrappingOrABurstCountsTheSentinelsMeter(string action, int value, int left)
    {
        using var battle = WithWren().AgainstDummy(20);
        battle.Cast("CorruptAction", 1, on: battle.Sentinels[0]).Cast(action, value, on: battle.Sentinels[0]);
        Assert.Equal(left, battle.Enemy.Corruption.CurrentCorruption);
    }

    /// <summary>
    /// The wren starts with a plate of 1 and is given 2 more before it breaks. An enduring repair
    /// keeps all 3, and the others go back to the 1 it started with. The last two also take their
    /// value from the enemy: 20 - 2 and 20 - 3.
    /// </summary>
    [Theory]
    [InlineData("RepairAction", EffectsValues.NO_VALUE, 1, 20)]
    [InlineData("EnduringRepairAction", 2, 3, 20)]
    [InlineData("OverhaulAction", 2, 1, 18)]
    [InlineData("ArmedRepairAction", 3, 1, 17)]
    public void ARepairedSentinelHasADieToCast(string action, int value, int plate, int enemy)
    {
        using var battle = WithWren(("VorpalPlateEffect", 1)).AgainstDummy(20);
        var wren = battle.Sentinels[0];
        battle.Give(wren, "VorpalPlateEffect", 2).Do(() => wren.Corruption.Corrupt(4));
        // A broken sentinel can't be aimed at as a unit here; the repair is cast on its remains.
        battle.Cast(action, value, on: battle.RemainsOf(wren));
        Assert.Equal((plate, enemy), (battle.Amount(wren, "VorpalPlateEffect"), (int)battle.Enemy.Corruption.CurrentCorruption));
        // The cast itself is the check: without a die that can be used it would not go through.
        battle.Cast(battle.DieOf(wren), on: battle.Enemy);
    }

    [Fact]
    public void RecyclingKeepsPlaceAndLevelAndEmpowersEverySecondNewcomer()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("DartWren", level: 1, Purify).WithSentinel("BastionTurtle", rolls: Purify);
        var left = battle.Sentinels[0];
        battle.Cast("RecycleAction", on: left);
        Assert.DoesNotContain(Owned[0], (string[])["DartWren", "BastionTurtle"]);
        Assert.Equal(0, battle.Amount(left, "EmpowerEffect"));
        // The first newcomer came without an empowering effect and the second has 1. This time the
        // sentinel is broken first, so recycling is shown to work on remains too.
        battle.Cast("ScrappingAction", 1, on: left).Cast("RecycleAction", on: battle.RemainsOf(left));
        Assert.Equal(battle.Sentinels, Current.ActiveCompanions);
        Assert.Equal((1, 1), (left.Sentinel.CompanionLevel, battle.Amount(left, "EmpowerEffect")));
        // The unit on the field and the entry that is kept for the run have to be the same
        // sentinel after the exchange.
        Assert.Same(Current.RuntimeCompanions[0], left.Sentinel.RuntimeCompanion);
        Assert.True(battle.DieOf(left).ActionEnabled);
    }

    [Fact]
    public void TurretAndHealbotActEveryTurnAndTheHealbotPassesOnWhatIsSpare()
    {
        using var battle = WithWren(("AutoTurretEffect", 2), ("HealbotEffect", 3)).Corrupted(1).AgainstDummy(20);
        // The turret has already shot for 2 when the first turn begins.
        Assert.Equal(18, battle.Enemy.Corruption.CurrentCorruption);
        battle.EndTurn();
        // The turret takes another 2, which leaves 16. Of the healbot's 3 the player needs 1, and
        // the spare 2 go to the enemy: 14.
        Assert.Equal((0, 14), (battle.Player.Corruption.CurrentCorruption, battle.Enemy.Corruption.CurrentCorruption));
    }

    [Fact]
    public void WhatTwoHealbotsSpareIsHeardOfAsAWhole()
    {
        using var battle = WithWren(("HealbotEffect", 3))
            .WithSentinel("BastionTurtle", rolls: Purify, gained: ("HealbotEffect", 2))
            .AgainstDummy(20);
        List<int> heard = [];
        battle.Do(() => PurifyOmensHandler.Instance.OnPlayerAndSentinelsExceededPurify.Add(heard.Add)).EndTurn();
        // The player needs no healing, so 3 and 2 are both spare. The first number heard has to be
        // 5 and not 3, and the enemy drops from 20 to 15.
        Assert.Equal((5, 15), (heard[0], (int)battle.Enemy.Corruption.CurrentCorruption));
    }

    [Fact]
    public void BoostGivesASecondDieAndOptimizeOtherFacesForAsManyTurns()
    {
        using var battle = WithWren(("BoostEffect", 2), ("OptimizeEffect", 1));
        // Boost lasts two turns and optimize one. So the first turn has two dice with the other
        // face, the second two with the usual one, and the third a single die.
        foreach (var (dice, action) in ((int, string)[])[(2, "AreaPurifyAction"), (2, "PurifyAction"), (1, "PurifyAction")])
        {
            Assert.Equal(
                Enumerable.Repeat(action, dice),
                Move.DiceOf(battle.Sentinels[0]).Select(static die => die.ActionFace.BattleAction!.Name)
            );
            battle.EndTurn();
        }
    }

    [Fact]
    public void LinksAddUpOnThePlayerCostTheSentinelAndEndWithIt()
    {
        using var battle = WithWren().WithSentinel("BastionTurtle", rolls: Purify);
        var wren = battle.Sentinels[0];
        var turtle = battle.Sentinels[1];
        battle.Cast("SentinelLinkEmpowerAction", 2, on: wren).Cast("SentinelLinkEmpowerAction", 3, on: turtle);
        battle.Give(turtle, "SentinelBoostLinkEffect", 1);
        // The links add 2 and 3 to a face of 2.
        Assert.Equal(7, battle.Hand[0].ActionFace.ModifiedActionValue);
        // A blow of 3 would not break a wren that can take 4, so the break shows that the link has
        // cost it something.
        battle.Cast("CorruptAction", 3, on: wren);
        Assert.True(wren.Sentinel.IsBroken);
        Assert.Equal(5, battle.Hand[0].ActionFace.ModifiedActionValue);
        // The turtle's boost link still stands and adds one die to the usual five.
        Assert.Equal(6, battle.EndTurn().Hand.Count);
    }

    [Fact]
    public void ALinkWithoutAValueLastsWhileEitherSentinelCarriesIt()
    {
        using var battle = WithWren().WithSentinel("BastionTurtle", rolls: Purify);
        var link = CompanionEffectsList.Instance.ThornLinkEffect;
        // Without a value the link can't be counted down, so the number of carriers has to decide
        // whether it stays.
        link.HideEffectValue = true;
        foreach (var unit in battle.Sentinels)
            battle.Give(unit, link.Name, 1);
        // The first to break leaves the other as a carrier, and the player keeps the link. With
        // the second it goes.
        foreach (var (unit, isKept) in battle.Sentinels.Zip([true, false]))
        {
            battle.Do(() => unit.Corruption.Corrupt(9));
            Assert.Equal(isKept, battle.Player.Effects.IsEffectActive(link.Effect));
        }
    }

    [Fact]
    public void APowerLinkComesAndGoesBesideThePlayersOwnEmpower()
    {
        using var battle = WithWren();
        var wren = battle.Sentinels[0];
        battle.Give(battle.Player, "EmpowerEffect", 3).Give(wren, "SentinelEmpowerLinkEffect", 1);
        // The face of 2 gets 3 from the player's own empower and 1 from the link. A further 1
        // makes 7, and the broken wren takes only the link's 1 away again.
        Assert.Equal(6, battle.Hand[0].ActionFace.ModifiedActionValue);
        battle.Give(battle.Player, "EmpowerEffect", 1);
        Assert.Equal(7, battle.Hand[0].ActionFace.ModifiedActionValue);
        battle.Do(() => wren.Corruption.Corrupt(9));
        Assert.Equal(6, battle.Hand[0].ActionFace.ModifiedActionValue);
    }

    [Fact]
    public void LinksThatASentinelBringsWorkFromTheFirstTurnAndAreNotDoubledByTheBattlesEnd()
    {
        using var battle = WithWren(
                ("SentinelThornLinkEffect", 2),
                ("SentinelSkinLinkEffect", 1),
                ("SentinelEmpowerLinkEffect", 1),
                ("SentinelBoostLinkEffect", 1)
            )
            .AgainstDummy(20);
        // What the sentinel carries appears on the player as a counterpart with another name and
        // the same amount.
        string[] mirrors =
        [
            "BoostVadorezoLinkEffect 1",
            "EmpowerVadorezoLinkEffect 1",
            "SkinVadorezoLinkEffect 1",
            "ThornVadorezoLinkEffect 2",
        ];
        Assert.Equal(mirrors, EffectsOf(battle.Player));
        // The boost gives a sixth die, and the empower lifts a face from 2 to 3.
        Assert.Equal((6, 3), (battle.Hand.Count, battle.Hand[0].ActionFace.ModifiedActionValue));
        battle.Do(() => battle.Player.Corruption.Corrupt(3, battle.Enemy));
        // The blow of 3 names the enemy as its source. The skin lets 2 of it through, and the
        // thorns give 2 back: 20 - 2 = 18.
        Assert.Equal((2, 18), (battle.Player.Corruption.CurrentCorruption, battle.Enemy.Corruption.CurrentCorruption));
        // Winning gives the sentinels their starting effects anew, and that is when the mirrors
        // could be added a second time.
        battle.Cast("PurifyAction", 30, on: battle.Enemy).Play(static gestures => gestures.Wait(300));
        Assert.Equal(mirrors, EffectsOf(battle.Player));
    }

    [Fact]
    public void TheyFallWithThePlayerWithoutCountingAsBroken()
    {
        using var battle = WithWren(("SentinelThornLinkEffect", 1)).WithSentinel("BastionTurtle", rolls: Purify);
        var wren = battle.Sentinels[0];
        var turtle = battle.Sentinels[1];
        battle.Do(() => turtle.Corruption.Corrupt(9));
        // A single blow costs no more than one heart, so blows are dealt until the battle is lost.
        while (!battle.IsLost)
            battle.Do(() => battle.Player.Corruption.Corrupt(9));
        battle.Play(static gestures => gestures.Wait(120));
        // The turtle was broken before the defeat and is still listed. The wren falls as well, but
        // it is not entered among the decayed.
        Assert.Equal([turtle], Current.DecayedCompanions);
        Assert.True(wren.Sentinel.CompanionSpriteControl.IsAnimationPlaying(AnimationType.Die));
        Assert.DoesNotContain(battle.Sentinels, static unit => unit.Sentinel.SentinelAutoRepairHUD.IsActive);
    }

    [Fact]
    public void ThePlayersBoostDrawsOnceAndDiceBeyondTheHandPurify()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(20);
        battle.Cast("PlayerSelfBoostAction", 2, on: battle.Player).Cast("PlayerSelfBoostAction", 3, on: battle.Player).EndTurn();
        // The boosts add up to 5, so ten dice would be drawn for a hand of eight. The two beyond
        // it take 2 each from the enemy: 20 - 4 = 16. The turn after has the usual five again.
        Assert.Equal((8, 16), (battle.Hand.Count, (int)battle.Enemy.Corruption.CurrentCorruption));
        Assert.Equal(5, battle.EndTurn().Hand.Count);
    }

    [Fact]
    public void ChaoticFacesAreOthersForEveryRollAndTheRestStay()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("UnknownDevice");
        var faces = battle.DieOf(battle.Sentinels[0]).Dice.GetDiceFaces();
        Assert.DoesNotContain(faces, static face => face.BattleAction is ChaoticAction);
        // The face at index 5 isn't a chaotic one and has to survive the exchange.
        Assert.IsType<CorruptAction>(faces[5].BattleAction);
    }

    [Fact]
    public void EveryActionOnTheirDiceCanBeCastByASentinelAndTheBattleGoesOn()
    {
        List<ShownFace> faces;
        // This arena serves only to read the faces from the assets and is closed before the
        // battles begin. One face per action is enough, since the action is what is tried.
        using (Arena.With("Vevuvu"))
            faces =
            [
                .. World
                    .Current.Assets.All<CompanionDice>()
                    .SelectMany(static die => die.DiceFaces)
                    .Where(static face => face.BattleAction is not ChaoticAction)
                    .DistinctBy(static face => face.BattleAction)
                    .Select(ShownFace.Of),
            ];
        Assert.All(faces, static face =>
        {
            using var battle = WithWren()
                .WithSentinel("BastionTurtle", rolls: Purify)
                .AgainstDummy(90, rolls: new("CorruptAction", 1))
                .AgainstDummy(4);
            // The battle is laid out so that different kinds of action find something to work on:
            // a corrupting die in the hand, a broken sentinel beside a whole one, and two enemies.
            battle.Show(battle.Hand[0], new("CorruptAction", 1));
            battle.Do(() => battle.Sentinels[1].Corruption.Corrupt(9));
            var die = battle.Show(battle.DieOf(battle.Sentinels[0]), face);
            battle.Cast(Move.Find(die).First());
            // Some actions ask for a face before they finish, and the battle would wait for the
            // answer.
            if (battle.IsPickingFace)
                battle.Pick(0);
            var isThrownAgain = face.Action == "CopycatAction";
            // After a copycat the die is still there and can be used again. After any other action
            // it must be spent.
            Assert.Equal(isThrownAgain, die.Object.IsActive && die.ActionEnabled);
            // The state is set directly, because the arena's own way to end a turn refuses while
            // certain dice are unused.
            battle.Do(static () => GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState));
        });
    }

    [Fact]
    public void ADieThatIsThrownOnItsWayHomeHoldsUpNoLaterCast()
    {
        using var battle = WithWren().AgainstDummy();
        var die = battle.DieOf(battle.Sentinels[0]);
        // All three calls run in one go, so the throw starts while the way home is still under
        // way.
        battle.Do(() =>
        {
            die.GoBackToOriginalPositionAnimation(returningToHandAfterDrag: false, static () => { });
            die.SetupDiceToRoll();
            die.DiceRolling.RollDice();
        });
        battle.Until(() => die.DiceState == DiceState.FinishedRolling).Do(die.PlayAnimationAfterDiceDrawCompanionsAndEnemies);
        battle.Cast("PlayerSelfLightShield", 1, on: battle.Player);
        // The later cast has to go through, and the die must not stay marked as busy by the
        // movement that was cut short.
        Assert.False(die.IsBeingWorkedOn);
    }

    /// <summary>
    /// Sorted by text, so that the order in which effects were gained doesn't matter to a
    /// comparison.
    /// </summary>
    private static IEnumerable<string> EffectsOf(SceneObject unit) =>
        unit.Effects.ActiveEffectsList.Select(static it => $"{it.Effect.Name} {it.EffectAmount}").Order();

    /// <summary>
    /// The wren can take 4 and its die shows a purifying 3. The sums in the tests rest on both
    /// numbers.
    /// </summary>
    private static Arena WithWren(params (string, int)[] gained) =>
        Arena.With("Vevuvu").WithSentinel("DartWren", rolls: Purify, gained: gained);
}
