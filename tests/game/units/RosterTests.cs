/*
 * Plays the battles of the maps to see that none of them gets stuck, and checks some of the
 * enemies' content. Battles lists the names for the big theory, which shows every face of the
 * enemies' last dice and then fills every bar. The other tests look at the arrows on action
 * pictures and at the orbs of one enemy, the oracle, which wake with his turn and vanish with him.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The enemies and battles that the maps hold, as the content has them.</summary>
public sealed class RosterTests
{
    private const int Plenty = 900;

    public static TheoryData<string> Battles
    {
        get
        {
            // The names are read in a world of their own, as the theory's data is needed outside
            // any battle. The list is filled before that world is disposed.
            using var world = Workshop.NewWorld(1);
            using var _ = world.Enter();
            return
            [
                .. AreaEnumsList
                    .Instance.AreaEnums.SelectMany(static area => area.GetAllBattleCorruptedAnimals())
                    .Where(static battle => !battle.CorruptedAnimals[0].AnimationData.OndrelFirstPhase)
                    .Select(static battle => battle.Name)
                    .Distinct(),
            ];
        }
    }

    /// <summary>
    /// Read anew on every access, so enemies that have fallen or joined since are accounted for.
    /// </summary>
    private static List<SceneObject> Standing => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    [Theory]
    [MemberData(nameof(Battles))]
    public void Every_face_and_every_full_bar_gives_the_turn_back(string name)
    {
        // The player's bar is made large enough to outlast six turns of blows, and the sentinel's
        // die shows a plain face so that it doesn't disturb the battle.
        using var battle = Arena.With("Vevuvu").WithSentinel("BastionTurtle", rolls: Arena.PlainFace).Corrupted(0, of: Plenty);
        foreach (var enemy in BattleCorruptedAnimalsList.Instance.GetEnemyPackage(name)!.CorruptedAnimals)
            battle.Against(enemy.Name);
        var enemies = battle.Enemies;
        for (var face = 0; face < 6 && !battle.IsWon; face++)
        {
            // The enemies of the start are asked for, but one that has fallen or has no die is
            // passed over.
            foreach (var enemy in enemies.Where(Standing.Contains))
                if (battle.DieOf(enemy) is { } die)
                    battle.Show(die, ShownFace.Of(enemy.EnemyData.DiceList[^1].DiceFaces[face]));
            // Hexes and spoilt dice must be cast before the turn can end.
            while (battle.Hand is [var die, ..])
                battle.Cast(battle.Show(die, Arena.PlainFace), on: battle.Player);
            battle.EndTurn();
        }
        // Copied, because filling a bar can take an enemy out of the very list that is walked
        // through.
        foreach (var enemy in Standing.ToArray())
            if (!battle.IsWon)
                battle.Do(() => ((CorruptedAnimalCorruptionStats)enemy.Corruption).ModifyOverCorruption(Plenty));
        Assert.True(battle.IsWon || BattleBot.IsFree);
    }

    [Fact]
    public void Only_what_an_enemy_does_to_itself_wears_the_returning_arrow()
    {
        using var world = Workshop.NewWorld(1);
        var misleading = world
            .Assets.All<CorruptedAnimalData>()
            .SelectMany(static enemy => enemy.DiceList.SelectMany(static die => die.DiceFaces))
            .SelectMany(static face => new[] { face.BattleAction, face.SecondBattleAction })
            .Where(static action => action?.BattleActionSprite?.Name.Contains("/self:") == true)
            .Where(static action => action!.EnemyActionLogic?.Name != "EnemyActionLogic_SelfTarget");
        Assert.Empty(misleading.Select(static action => action!.Name).Distinct());
    }

    [Fact]
    public void The_oracles_orb_acts_when_his_turn_begins()
    {
        using var battle = Arena
            .With("Vevuvu")
            .Corrupted(0, of: Plenty)
            .Against("CorruptedDuzuv", rolls: new("Miss", EffectsValues.NO_VALUE));
        var wakings = 0;
        battle.Player.When(Constellation.Evil.OnActivateStarAbility, _ => wakings++);
        // Two rounds, two wakings: the orb acts once for each turn of his.
        battle.EndTurn().EndTurn();
        Assert.Equal(2, wakings);
    }

    [Fact]
    public void The_oracles_orbs_turn_with_a_virtue_and_go_with_him()
    {
        // The dummy keeps the battle going when the oracle falls, so that the orbs' end isn't just
        // the end of the battle.
        using var battle = Arena.With("Vevuvu").WithVirtue(0, "Purify", 1).Against("CorruptedDuzuv", 5).AgainstDummy();
        var oracle = battle.Enemy;
        var ring = battle.World.Scenes.FindFirst<DuzuvZizadudav>()!;
        var before = ring.ActiveStarAbilityInstance;
        battle.Cast(battle.Virtue(0), on: oracle);
        Assert.NotSame(before, ring.ActiveStarAbilityInstance);
        battle.Cast("Purify", 50, on: oracle);
        Assert.Null(battle.World.Scenes.FindFirst<DuzuvZizadudav>());
    }
}
