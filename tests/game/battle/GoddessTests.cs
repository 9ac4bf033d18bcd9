/*
 * Tests the goddess fight in its two phases, and other bosses that are followed by a second one.
 * FirstPhase sets up copies with chosen corruption whose dice do nothing, and SecondPhase starts
 * directly at SolsticeOndrel with four virtues ready, so the numbers a test reads come from its
 * own casts. In the first phase a fallen copy stays among the enemies as a ball, which IsBall
 * reads from its stats. The phase change is checked through the map history, where the second
 * stage must be recorded once.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class GoddessTests
{
    /// <summary>
    /// The corruption the player starts with in SecondPhase; Taken subtracts it again, so that
    /// tests see only what was added.
    /// </summary>
    private const int ForFourVirtues = 4;

    /// <summary>
    /// An enemy purifying itself by 0 changes nothing, so turns can pass without disturbing the
    /// counts.
    /// </summary>
    private static readonly ShownFace Harmless = new("EnemySelfPurify", 0);

    private static List<SceneObject> Standing => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    /// <summary>
    /// Counts visited nodes over the areas of the map history, so a phase change that ran twice
    /// would show as 2.
    /// </summary>
    private static int SecondStagesRecorded =>
        MapHandler
            .Instance.MapHistory.VisitedArea.SelectMany(static area => area.VisitedNodes)
            .Count(static node => node.LevelIndex == MapHistory.SecondBossIndex);

    private static bool IsSun => CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect.StateOne;

    [Fact]
    public void What_a_copy_gives_itself_reaches_the_other_copies_but_no_ball()
    {
        using var battle = FirstPhase(2, 50, 50);
        // Purify 2 uses up the first copy's corruption of 2 and makes it the ball that must
        // receive nothing.
        battle.Cast("Purify", 2, on: battle.Enemy).Give(battle.Enemies[1], "ThornEffect", 1);
        var giver = battle.Enemies[1];
        // The giver is also passed as the source. That makes it an effect the copy gives itself,
        // and the third copy gets 2 as well, while the thorns given from outside stay with one
        // copy.
        battle.Do(() => giver.Effects.AddEffect(battle.World.Assets.Find<Effect>("DoomEffect")!, 2, giver)).EndTurn();
        Assert.Equal([0, 2, 2], battle.Enemies.Select(enemy => battle.Amount(enemy, "DoomEffect")));
        Assert.Equal([0, 1, 0], battle.Enemies.Select(enemy => battle.Amount(enemy, "ThornEffect")));
        // Protection keeps the next point from the giver, which stays at 2, yet the other copy
        // still rises from 2 to 3.
        battle.Give(giver, "ProtectionEffect", 1);
        battle.Do(() => giver.Effects.AddEffect(battle.World.Assets.Find<Effect>("DoomEffect")!, 1, giver)).EndTurn();
        Assert.Equal([0, 2, 3], battle.Enemies.Select(enemy => battle.Amount(enemy, "DoomEffect")));
    }

    [Fact]
    public void Two_copies_that_fall_together_are_balls_and_return_after_three_turns_with_their_effects()
    {
        using var battle = FirstPhase(2, 2, 50);
        // Area purification of 2 fells the first two copies and leaves the third at 48, where it
        // still stands after three turns.
        battle.Give(battle.Enemy, "DoomEffect", 3).Cast("AreaPurify", 2);
        Assert.Equal([true, true, false], battle.Enemies.Select(IsBall));
        battle.EndTurn().EndTurn();
        Assert.Equal([true, true, false], battle.Enemies.Select(IsBall));
        battle.EndTurn();
        Assert.Equal([25, 25, 48], battle.Enemies.Select(static enemy => (int)enemy.Corruption.CurrentCorruption));
        Assert.Equal([3, 0, 0], battle.Enemies.Select(enemy => battle.Amount(enemy, "DoomEffect")));
    }

    [Fact]
    public void A_copy_that_falls_by_its_own_strike_returns_as_any_other_does()
    {
        using var battle = FirstPhase(2, 50, 50);
        // Whoever corrupts the player is purified.
        battle
            .Give(battle.Player, "VorpalPlateEffect", 9)
            .Do(() => battle.Enemy.Get<CorruptedAnimalCorruptionStats>()!.ModifyOverCorruption(12));
        Assert.True(IsBall(battle.Enemy));
        battle.EndTurn().EndTurn().EndTurn();
        Assert.False(IsBall(battle.Enemy));
    }

    [Fact]
    public void A_copy_that_falls_before_its_strike_makes_none_as_a_ball()
    {
        using var battle = FirstPhase(2, 50, 50);
        // Strike and fall happen in one call, so the copy is already a ball when the strike would
        // play out.
        battle.Do(() =>
        {
            battle.Enemy.Get<CorruptedAnimalCorruptionStats>()!.ModifyOverCorruption(12);
            battle.Enemy.Corruption.Purify(2);
        });
        Assert.True(IsBall(battle.Enemy));
    }

    [Fact]
    public void No_face_is_picked_for_the_die_of_a_copy_that_falls_as_the_precision_is_cast()
    {
        using var battle = FirstPhase(2, 50, 50);
        var die = battle.DieOf(battle.Enemy);
        // The copy falls after its die has been chosen but before the action takes effect, so the
        // action finds the die of a ball.
        BattleHandler.Instance.OnSpecificDiceCastedBeforeActionCasted.EventListeners += _ => battle.Enemy.Corruption.Purify(2);
        battle.Cast("Precision", choosing: die);
        // IsFree shows that the battle has not been left waiting for a face to be picked.
        Assert.Equal((true, true), (IsBall(battle.Enemy), BattleBot.IsFree));
    }

    /// <summary>
    /// With 20 she survives the purification of 2 and a heart breaks; with 2 she falls in the same
    /// call and it must not. Both hold with and without visual effects.
    /// </summary>
    [Theory]
    [InlineData(20, true, 1)]
    [InlineData(20, false, 1)]
    [InlineData(2, true, 0)]
    [InlineData(2, false, 0)]
    public void Her_wrath_breaks_a_heart_unless_she_falls_with_it(int corruption, bool isShown, int broken)
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy(corruption).Preparing(() => Show(isShown));
        var enemy = battle.Enemy;
        var hearts = PlayerData.Instance.CurrentPlayerHearts;
        battle.Do(() =>
        {
            battle.World.Assets.Find<BattleAction>("OndrelsWrathAction")!.Cast(enemy);
            enemy.Corruption.Purify(2);
        });
        Assert.Equal(hearts - broken, PlayerData.Instance.CurrentPlayerHearts);
    }

    /// <summary>
    /// The rows let all three fall at once, the last two together, or the last one alone.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 2, true)]
    [InlineData(2, 4, 4, true)]
    [InlineData(2, 2, 4, false)]
    public void The_last_fall_changes_the_phase_once_and_gives_back_the_hearts(int front, int middle, int back, bool isShown)
    {
        using var battle = FirstPhase(front, middle, back).Preparing(() => Show(isShown));
        // Set low so that the 3 expected below can only come from hearts being given back.
        battle.Do(static () => PlayerData.Instance.CurrentPlayerHearts = 1);
        // The back copy has the highest corruption, so its value sets the number of casts: 4 takes
        // two casts of 2.
        for (var left = back; left > 0; left -= 2)
            battle.Cast("AreaPurify", 2);
        Assert.Equal("SolsticeOndrel", Assert.Single(Standing).EnemyData.Name);
        Assert.Equal((1, 3, false), (SecondStagesRecorded, PlayerData.Instance.CurrentPlayerHearts, battle.IsWon));
        // Dice may have moved between piles by now, so the draw pool, the discard and the hand are
        // searched together, and the hexes are counted by distinct name.
        var hexes = PlayerDiceHolder
            .Instance.DrawPool.GetAllDices()
            .Concat(PlayerDiceHolder.Instance.Discard.GetAllDices())
            .Concat(battle.Hand.Select(static die => die.Dice));
        Assert.Equal(6, hexes.Where(static die => die.DiceTier.Name == DiceTier.Hex).DistinctBy(static die => die.DiceName).Count());
    }

    [Fact]
    public void The_last_copy_may_also_fall_in_her_own_turn()
    {
        using var battle = FirstPhase(2, 2, 4);
        // The cast fells two copies and leaves the third at 2; the relief must then fell it after
        // the player's turn has ended.
        battle.Cast("AreaPurify", 2).Give(battle.Enemies[2], "ReliefEffect", 9).EndTurn();
        Assert.Equal((1, 1, false), (SecondStagesRecorded, Standing.Count, battle.IsWon));
    }

    [Fact]
    public void The_sun_corrupts_on_every_fifth_cast_and_decays_in_her_third_turn()
    {
        using var battle = SecondPhase();
        var ondrel = battle.Enemy;
        // Two dice and two virtues make four casts, which must cost the player nothing; the virtue
        // cast next is the fifth.
        battle
            .Cast("Purify", 1, on: ondrel)
            .Cast("Purify", 1, on: ondrel)
            .Cast(battle.Virtue(0), on: ondrel)
            .Cast(battle.Virtue(1), on: ondrel);
        Assert.Equal(0, Taken(battle));
        battle.Cast(battle.Virtue(2), on: ondrel);
        Assert.Equal((2, 5), (Taken(battle), battle.Amount(ondrel, "CrimsonSolsticeEffect")));
        // Her hexes would have to be cast first.
        var states = GameStateManager.Instance;
        // The first turn's end must leave no decay and the second must leave 1.
        foreach (var decay in new[] { 0, 1 })
            Assert.Equal(decay, battle.Do(() => states.SetState(states.EndPlayerTurnState)).Amount(ondrel, "DecayEffect"));
    }

    [Fact]
    public void Four_virtues_make_her_the_moon_who_answers_enough_purification_with_her_die()
    {
        using var battle = SecondPhase();
        var ondrel = battle.Enemy;
        for (var slot = 0; slot < 4; slot++)
        {
            // Checked before each cast, so the first three virtues must leave her the sun and only
            // the fourth may turn her.
            Assert.True(IsSun);
            battle.Cast(battle.Virtue(slot), on: ondrel);
        }
        string[] counters = ["SingularityGoddessEffect", "CrimsonSolsticeEffect", "CrimsonEquinoxEffect"];
        Assert.False(IsSun);
        Assert.Equal([4, 0, 35], counters.Select(effect => battle.Amount(ondrel, effect)));
        // A known face makes her answer readable as exactly 3 corruption.
        battle.Show(battle.DieOf(ondrel), new("Corrupt", 3));
        // 34 is one short of the 35 on the counter, so she stays quiet. The 9 that follow cross
        // it, she answers once, and the counter is back at 35 with the surplus of 8 not carried
        // over.
        battle.Cast("Purify", 34, on: ondrel);
        Assert.Equal(0, Taken(battle));
        battle.Cast("Purify", 9, on: ondrel);
        Assert.Equal((3, 35), (Taken(battle), battle.Amount(ondrel, "CrimsonEquinoxEffect")));
        Assert.True(battle.Cast("Purify", 400, on: ondrel).IsWon);
    }

    [Fact]
    public void On_the_hidden_level_the_second_boss_follows_the_first_and_the_run_goes_on_until_it_falls()
    {
        using var battle = Arena.With("Vevuvu").AtBossOf(area: 2).Against("ReefWhale");
        // The second boss has to be named before the first falls, since the fall is what brings it
        // on.
        battle.Do(static () => PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = "BullGate").Do(() => Purify(battle.Enemy));
        var second = CurrentCorruptedAnimals.Instance.GetCorruptionSource()!;
        Assert.Equal("GateBull", second.EnemyData.Name);
        Assert.Equal((1, false, false), (SecondStagesRecorded, battle.IsWon, GameStateManager.Instance.RunEnded));
        Assert.True(battle.Do(() => Purify(second)).IsWon);
    }

    [Fact]
    public void The_second_boss_also_follows_one_that_declines_at_the_end_of_a_round()
    {
        using var battle = Arena.With("Vevuvu").AtBossOf(area: 2).Against("Voidsmith", rolls: Harmless);
        var decline = CorruptedAnimalEffectsList.Instance.DeclineEffect;
        // Leaves a single point of the effect, so that the end of the round, and not a blow,
        // brings the boss down.
        var allButOne = battle.Amount(battle.Enemy, decline.Name) - 1;
        battle.Do(static () => PlayerData.Instance.HiddenAnomalyLevelSecondBossPackageName = "BullGate");
        battle.Do(() => battle.Enemy.Effects.DecreaseEffect(decline, allButOne, activateFeedback: false)).EndTurn();
        Assert.Equal((1, false), (SecondStagesRecorded, battle.IsWon));
    }

    /// <summary>Some blows cost their owner as much as the enemy. A lost battle begins anew as it was saved on the map.</summary>
    [Theory, InlineData(1, true), InlineData(2, false)]
    public void A_run_is_saved_as_won_with_its_last_blow_unless_that_costs_the_last_heart(int heartsLost, bool isWon)
    {
        using var battle = Arena.With("Vevuvu").AtBossOf(area: 2).Against("ReefWhale");
        var enemy = battle.Enemy;
        // Read before the hearts are changed, as this is the state that a lost battle must
        // restore.
        var onMap = Saved();
        PlayerData.Instance.CurrentPlayerHearts = 2;
        // Called directly and not through Do, so the hearts are lost before the end of the battle
        // has played out.
        Purify(enemy);
        Assert.Equal((true, 2, 0), Saved());
        for (var lost = 0; lost < heartsLost; lost++)
            battle.World.Scenes.FindFirst<PlayerHearts>()!.OnPlayerLoseHeart();
        // Of 2 hearts, losing one leaves the run won with 1 heart and 1 counted as lost; losing
        // both brings back what was saved on the map.
        Assert.Equal(isWon ? (true, 1, 1) : onMap, Saved());

        (bool, int, int) Saved()
        {
            // Each call also moves the world on by one step before the file is read.
            battle.World.Step();
            var file = battle.World.Storage.Load(SaveSystem.SaveFileName);
            return (file.Get<bool>("RunWonSave"), file.Get<int>("CurrentHeartsSave"), file.Get<int>("HeartsLostOnBattleCounterSave"));
        }
    }

    private static int Taken(Arena battle) => (int)battle.Player.Corruption.CurrentCorruption - ForFourVirtues;

    private static void Purify(SceneObject enemy) =>
        enemy.Get<CorruptedAnimalCorruptionStats>()!.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);

    /// <summary>
    /// A fallen copy is not removed but marked by this flag, so its place in the list of enemies
    /// stays the same.
    /// </summary>
    private static bool IsBall(SceneObject enemy) => enemy.Get<CorruptedAnimalCorruptionStats>()!.InfinityCorruption;

    private static void Show(bool isShown)
    {
        VFXHandler.Instance.SetVFXDisabled(!isShown);
        SaveSystem.Instance.ScreenShakeSetting.Save(isShown);
    }

    /// <summary>
    /// Adds one copy for each number, in order, so the indices of Enemies match the arguments.
    /// </summary>
    private static Arena FirstPhase(params int[] corruptions)
    {
        var battle = Arena.With("Vevuvu").AtBossOf(MapHandler.OndrelsHeartIndex);
        // Faces are replaced on the enemy's data before the copies are added, so whatever they
        // roll does nothing.
        foreach (var die in battle.World.Assets.Find<CorruptedAnimalData>("OndrelAvatar")!.DiceList)
            die.DiceFaces = [.. die.DiceFaces.Select(static _ => Harmless.Create())];
        foreach (var corruption in corruptions)
            battle.Against("OndrelAvatar", corruption);
        return battle;
    }

    private static Arena SecondPhase()
    {
        var battle = Arena.With("Vevuvu").Against("SolsticeOndrel", rolls: Harmless).AtBossOf(MapHandler.OndrelsHeartIndex);
        battle.Corrupted(ForFourVirtues, of: 30);
        for (var slot = 0; slot < 4; slot++)
            battle.WithVirtue(slot, "Purify", 1);
        // With this flag set in the preparation, the battle starts in the second phase without the
        // first being fought.
        return battle.Preparing(static () => PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase = true);
    }
}
