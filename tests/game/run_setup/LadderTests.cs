/*
 * Checks the two difficulty ladders, anomaly and Ondrel level, both by their effects in battle and
 * by the texts of their rungs. At saves the anomaly level for a character and queues the kind of
 * map node to stand on, and the test then picks an enemy. The Ondrel level is set later, through
 * Do, on the running game's player data. Named pulls the numbers out of a rung's description, so
 * texts can be compared with the values that the ladders return.
 */
using System.Text.RegularExpressions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class LadderTests
{
    private static DifficultyLevels Ladders => DifficultyLevels.Instance;

    /// <summary>
    /// Rungs add up: level 2 keeps the 8 percent of level 1 and adds the mantle. Hard battles
    /// double the mantle to 4, and bosses get 5 percent instead of 8.
    /// </summary>
    [Theory]
    [InlineData(0, NodeEnum.BATTLENORMAL, 0, 0)]
    [InlineData(1, NodeEnum.BATTLENORMAL, 8, 0)]
    [InlineData(2, NodeEnum.BATTLENORMAL, 8, 2)]
    [InlineData(2, NodeEnum.BATTLEHARD, 8, 4)]
    [InlineData(2, NodeEnum.BATTLEBOSS, 5, 2)]
    public void The_anomaly_strengthens_enemies_by_the_kind_of_battle(int level, NodeEnum kind, int percent, int mantle)
    {
        using var battle = At(level, kind).Against("SlagBoar");
        var least = battle.Enemy.EnemyData.StartingCorruptionList[0].MinValue;
        // Fractions are rounded up: a minimum of 30 with 8 percent gives 32.4 and so 33. Dividing
        // by a double keeps the fraction until then.
        Assert.Equal(Math.Ceiling(least * (100 + percent) / 100d), battle.Enemy.Corruption.CurrentCorruption);
        // Clamped, so a negative amount also counts as no mantle.
        Assert.Equal(mantle, Math.Max(0, battle.Amount(battle.Enemy, "ShadowMantleEffect")));
    }

    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void From_level_5_on_a_battle_starts_with_a_wound(int level, int wounds)
    {
        using var battle = At(level).AgainstDummy();
        // The wound may have been dealt already or still wait in the draw pool, so both are
        // searched.
        var dice = battle.Hand.Select(static die => die.Dice).Concat(PlayerDiceHolder.Instance.DrawPool.GetAllDices());
        Assert.Equal(wounds, dice.Count(static die => die.DiceName == "Wound"));
    }

    [Fact]
    public void Long_battles_corrupt_the_player_and_doom_the_enemies()
    {
        using var battle = At(7).AgainstDummy();
        List<(float Corruption, bool IsDoomed)> turns = [];
        for (var turn = 1; turn <= 7; turn++)
        {
            // Doom is read before the turn ends and corruption after it. Thus the enemy is doomed
            // from turn 6 on, while the player's first corruption comes with the end of turn 7.
            var isDoomed = battle.Amount(battle.Enemy, "DoomEffect") > 0;
            turns.Add((battle.EndTurn().Player.Corruption.CurrentCorruption, isDoomed));
        }
        Assert.Equal([0, 0, 0, 0, 0, 0, 1], turns.Select(static turn => turn.Corruption));
        // FindIndex counts from 0, hence the 1. If no turn were doomed it would give -1, and the
        // sum of 0 would fail.
        Assert.Equal(6, turns.FindIndex(static turn => turn.IsDoomed) + 1);
    }

    [Fact]
    public void A_reshuffle_corrupts_from_level_8_on()
    {
        using var battle = At(8).AgainstDummy();
        // The first turn ends without a reshuffle and leaves the player at 0; the second brings
        // one and costs 1.
        Assert.Equal(0, battle.EndTurn().Player.Corruption.CurrentCorruption);
        Assert.Equal(1, battle.EndTurn().Player.Corruption.CurrentCorruption);
    }

    [Fact]
    public void The_countdown_corrupts_on_its_last_cast_and_begins_anew()
    {
        using var battle = At(9).AgainstDummy(corruption: 50);
        // Shortens the countdown so that two casts remain. The first does nothing, the second
        // corrupts by 1 and sets the effect to 19. The dummy's 50 keeps the battle going through
        // both.
        battle.Do(() =>
            battle.Player.Effects.DecreaseEffect(PlayerEffectsList.Instance.AnomalyLevelNineEffect, 17, activateFeedback: false)
        );
        Assert.Equal(0, battle.Cast("Purify", 1, on: battle.Enemy).Player.Corruption.CurrentCorruption);
        Assert.Equal(1, battle.Cast("Purify", 1, on: battle.Enemy).Player.Corruption.CurrentCorruption);
        Assert.Equal(19, battle.Amount(battle.Player, "AnomalyLevelNineEffect"));
    }

    /// <summary>
    /// Counts aren't summed over rungs: level 6 still has the 2 oracles of level 3, and level 7
    /// replaces them with 6.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(6, 2)]
    [InlineData(7, 6)]
    public void The_highest_rung_with_oracles_shapes_the_heart(int level, int oracles)
    {
        using var battle = At(12).AgainstDummy().Do(() => PlayerData.Instance.CurrentRunOndrelLevel = level);
        var map = MapHandler.Instance;
        map.MapPlayerTracker = new() { CurrentAreaIndex = MapHandler.OndrelsHeartIndex };
        map.PopulateMap();
        Assert.Equal(oracles, map.Map.MapLevels.Count(static row => row.NodeDatas[0].NodeEnum == NodeEnum.BATTLECORRUPTEDORACLE));
        // The anomaly stands at 12 here, yet its ladder must give the player no starting effects
        // in this place.
        Assert.Empty(Ladders.AnomalyLevel.GetDifficultyLevelPlayerStartingEffects());
    }

    [Theory]
    [InlineData(5, "RecoverAllHeartsReward StarBlessingReward")]
    [InlineData(6, "StarBlessingReward")]
    public void The_rung_that_keeps_hearts_back_keeps_back_nothing_else(int level, string rewards)
    {
        using var battle = At(0).Under("BlessedPath").AgainstDummy().Do(() => PlayerData.Instance.CurrentRunOndrelLevel = level);
        var given = MapHandler.Instance.CorruptedOracleBattleReward.GetRewards().Select(static reward => reward.Name);
        // Joining the names checks order and number too, so a reward that was lost or added along
        // with the hearts would fail.
        Assert.Equal(rewards, string.Join(' ', given));
    }

    [Fact]
    public void A_rung_names_the_numbers_that_battles_use()
    {
        using var battle = At(2).AgainstDummy().Do(static () => PlayerData.Instance.CurrentRunOndrelLevel = 5);
        var whale = battle.World.Assets.Find<CorruptedAnimalData>("ReefWhale")!;
        var (anomaly, goddess) = (Ladders.AnomalyLevel, Ladders.OndrelLevel);
        // By the first theory these are 8 and 5. The text must name exactly these numbers, in this
        // order.
        Assert.Equal([Percent(anomaly, NodeEnum.BATTLENORMAL), Percent(anomaly, NodeEnum.BATTLEBOSS)], Named(anomaly, 1));
        Assert.Equal(
            [Amount(anomaly, NodeEnum.BATTLENORMAL), Amount(anomaly, NodeEnum.BATTLEHARD), Amount(anomaly, NodeEnum.BATTLEBOSS)],
            Named(anomaly, 2)
        );
        Assert.Equal([Percent(goddess, NodeEnum.BATTLENORMAL)], Named(goddess, 2));
        Assert.Equal([Amount(goddess, NodeEnum.BATTLENORMAL)], Named(goddess, 5));

        static int Percent(DifficultyLevel ladder, NodeEnum kind)
        {
            // The ladder's answer depends on the node the player stands on, so the node is set
            // first.
            Whereabouts.StandOn(kind);
            // Rounded before the cast, because a float such as 0.08 times 100 may fall just short
            // of 8 and would be cut to 7.
            return (int)MathF.Round(ladder.GetDifficultyLevelIncreaseMaxCorruptionPercentage() * 100);
        }

        int Amount(DifficultyLevel ladder, NodeEnum kind)
        {
            Whereabouts.StandOn(kind);
            // Single also demands that the ladder gives exactly one starting effect.
            return ladder.GetDifficultyLevelStartingEffects(whale, startOfBattle: true).Single().EffectAmount;
        }
    }

    [Fact]
    public void A_stronger_enemy_is_overcorrupted_as_much_sooner_as_its_rung_says()
    {
        using var battle = At(3).AgainstDummy().Do(static () => { });
        var areas = MapHandler.Instance.AreaOrder.Take(MapHandler.OndrelsHeartIndex);
        var enemies = areas
            .SelectMany(static area => area.GetAllBattleCorruptedAnimals())
            .SelectMany(static met => met.CorruptedAnimals)
            .Distinct();
        var promised = Named(Ladders.AnomalyLevel, 3).First();
        // An enemy passes only with exactly two limits whose difference is the number in the text:
        // 20 and 17 fit a promised 3. Lists of another length count as failures.
        Expect.None(enemies.Where(enemy => enemy.MaxOverCorruptionList is not [var usual, var sooner] || usual - sooner != promised));
    }

    [Fact]
    public void Every_rung_says_what_it_does_in_every_language()
    {
        using var battle = At(0).AgainstDummy().Do(static () => { });
        List<string> texts = [];
        for (var language = 0; language < GameContent.Languages.Count; language++)
        {
            battle.World.Speak(language);
            // AddRange reads the texts at once, while this language is in force; a lazy query
            // would read them all in the last one.
            foreach (var ladder in new[] { Ladders.AnomalyLevel, Ladders.OndrelLevel })
                texts.AddRange(
                    Enumerable.Range(0, ladder.DifficultyLevelDatas.Count).Select(ladder.GetLocalizedDifficultyLevelDescription)
                );
        }
        // Catches missing texts, placeholders that weren't filled in, failed lookups and doubled
        // full stops.
        Expect.None(texts.Where(static text => text == "" || text.Contains('{') || text.Contains("failed") || text.Contains("..")));
    }

    /// <summary>
    /// Takes each run of digits in the order of the text, in the language in force. Signs are
    /// dropped, and a decimal such as 1.5 would come out as 1 and 5.
    /// </summary>
    private static IEnumerable<int> Named(DifficultyLevel ladder, int rung) =>
        Regex.Matches(ladder.GetLocalizedDifficultyLevelDescription(rung), @"\d+").Select(static number => int.Parse(number.Value));

    private static Arena At(int anomaly, NodeEnum kind = NodeEnum.BATTLENORMAL)
    {
        var arena = Arena.With("Vevuvu");
        PlayerData.Instance.CurrentCharacter.CharacterProgression.Anomaly.CurrentLevel = anomaly;
        // The level is written to the save as well, so it also holds if the progression is loaded
        // again.
        SaveSystem.Instance.SaveCharacterProgression(PlayerData.Instance.CurrentCharacter);
        // The wound need not be cast.
        arena.Preparing(static () => RunModifiersManager.Instance.GoddessTrickeryRunModifierActive = true);
        return arena.Preparing(() => Whereabouts.StandOn(kind));
    }
}
