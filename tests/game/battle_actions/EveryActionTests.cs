/*
 * Runs each battle action of the game's assets through a real cast and gathers what goes wrong.
 * The base class holds the one test: it opens a world, keeps the actions that IsCastSo accepts and
 * hands them one by one to Try. A subclass supplies those two, and its Try builds battles, mostly
 * through FurnishedBattle, and casts with the shared helpers. Problems travel as ArenaException,
 * which FailuresOf turns into messages, so the test goes on to the next action.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>
/// Casts every action in every way that it has. The arena throws if the choice doesn't come back, a die is lost or doubled,
/// or a face shows something else. Each way is a class of its own, so that they run side by side.
/// </summary>
public abstract class EveryActionTests
{
    [Fact]
    public void No_action_fails()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var actions = world.Assets.All<BattleAction>().Where(IsCastSo).ToList();
        // Without this, a filter that matches nothing would let the test pass with no action cast.
        Assert.NotEmpty(actions);
        Expect.None(actions.SelectMany(FailuresOf));
    }

    private protected abstract bool IsCastSo(BattleAction action);

    /// <summary>
    /// Reports a problem by throwing ArenaException. Another type of exception isn't caught by
    /// FailuresOf and ends the whole test at that action.
    /// </summary>
    private protected abstract void Try(BattleAction action);

    /// <summary>
    /// Only for actions whose GetDiceActionLogic(2) isn't null, which the caller's IsCastSo has to
    /// ensure.
    /// </summary>
    private protected static ShownFace FaceOf(BattleAction action) =>
        new(action.Name, FurnishedBattle.ValueFor(action, action.GetDiceActionLogic(2)!));

    /// <summary>A new battle for each kind of unit or die at which the first die of the hand can be aimed.</summary>
    private protected static void CastOnEveryKindOfTarget(Func<Arena> newBattle)
    {
        // The number of kinds is known only once a battle stands, so 1 lets the loop begin. With
        // three kinds it becomes 3 and battles follow for 0, 1 and 2; with no move it becomes 0
        // and the loop ends without a cast. Since moves[kind] is looked up in a fresh battle,
        // newBattle must offer the same kinds in the same order each time.
        var kinds = 1;
        for (var kind = 0; kind < kinds; kind++)
        {
            using var battle = newBattle();
            var moves = Move.Find(battle.Hand[0]).DistinctBy(KindOf).ToList();
            kinds = moves.Count;
            if (kinds > 0)
                Cast(battle, moves[kind]);
        }

        // A move without a unit is told apart by the owner of its first chosen die. Moves with
        // neither share the key null and so count as one kind.
        static object? KindOf(Move move) => move.Target is { } unit ? Move.KindOf(unit) : move.Chosen.FirstOrDefault()?.DiceOwnerEnum;
    }

    private protected static void Cast(Arena battle, Move move)
    {
        var uses = 0;
        // Subscribed before the cast, or a use told during it would be missed.
        BattleHandler.Instance.OnSpecificDiceCasted.EventListeners += _ => uses++;
        battle.Cast(move);
        // An action may ask for several choices in a row, so this answers until neither a search
        // nor a face choice is open.
        while (battle.IsSearching || battle.IsPickingFace)
            battle.Pick();
        if (uses != 1)
            throw new ArenaException($"Blessings and effects were told {uses} times that the die was used");
    }

    private string[] FailuresOf(BattleAction action)
    {
        try
        {
            Try(action);
            return [];
        }
        catch (ArenaException failure)
        {
            return [$"{action.Name}: {failure.Message}"];
        }
    }
}

/// <summary>Without visual effects too, where many actions take another path. Only here may the game refuse a face.</summary>
public sealed class EveryActionInABareBattleTests : EveryActionTests
{
    private protected override bool IsCastSo(BattleAction action) => action.GetDiceActionLogic(2) is not null;

    /// <summary>
    /// The face and the character are worked out once, outside the factory, so that the battles for
    /// the different kinds of target are alike.
    /// </summary>
    private protected override void Try(BattleAction action)
    {
        var face = FaceOf(action);
        var character = FurnishedBattle.CharacterFor(action);
        CastOnEveryKindOfTarget(() =>
        {
            var battle = Arena.With(character).AgainstDummy(rolls: new("Corrupt", 1));
            battle.Show(battle.Hand[0], face);
            VFXHandler.Instance.SetVFXDisabled(true);
            return battle;
        });
    }
}

/// <summary>
/// ToCast tries its twists until the face has a move and throws if none gives one, so here an
/// action that can't be cast is a failure.
/// </summary>
public sealed class EveryActionInAFurnishedBattleTests : EveryActionTests
{
    private protected override bool IsCastSo(BattleAction action) => action.GetDiceActionLogic(2) is not null;

    private protected override void Try(BattleAction action)
    {
        var face = FaceOf(action);
        var character = FurnishedBattle.CharacterFor(action);
        CastOnEveryKindOfTarget(() => FurnishedBattle.ToCast(face, character));
    }
}

public sealed class EveryActionAsASecondActionTests : EveryActionTests
{
    private protected override bool IsCastSo(BattleAction action) => action.DiceSecondActionLogic is not null;

    private protected override void Try(BattleAction action)
    {
        // The first action stays that of the plain face, and only the second is the one under
        // test.
        var face = Arena.PlainFace with
        {
            Second = action.Name,
            SecondValue = FurnishedBattle.ValueFor(action, action.DiceSecondActionLogic!),
        };
        var character = FurnishedBattle.CharacterFor(action);
        CastOnEveryKindOfTarget(() =>
        {
            var battle = FurnishedBattle.Begin(character);
            battle.Show(battle.Hand[0], face);
            return battle;
        });
    }
}

public sealed class EveryActionOfAnEnemyTests : EveryActionTests
{
    private protected override bool IsCastSo(BattleAction action) => action.EnableEnemyLogics;

    private protected override void Try(BattleAction action)
    {
        var face = new ShownFace(action.Name, FurnishedBattle.ValueFor(action, action.EnemyActionLogic!));
        // The enemy rolls the face itself, so there is no move to choose: ending the player's turn
        // is what sets the action off.
        using var battle = FurnishedBattle.Begin("Vevuvu", face);
        FurnishedBattle.LetEnemiesAct(battle);
    }
}

/// <summary>Those that no face can show: blessings, effects and other actions cast them.</summary>
public sealed class EveryActionWithoutALogicTests : EveryActionTests
{
    /// <summary>
    /// The exact opposite of the other filters in this group taken together, so an action that they
    /// all pass over lands here.
    /// </summary>
    private protected override bool IsCastSo(BattleAction action) =>
        action.GetDiceActionLogic(2) is null && action is { DiceSecondActionLogic: null, EnableEnemyLogics: false };

    private protected override void Try(BattleAction action)
    {
        using var battle = FurnishedBattle.Begin(FurnishedBattle.CharacterFor(action));
        var own = battle.World.Assets.Find<BattleAction>(action.Name)!;
        // The three casts share one battle, so the later ones meet what the earlier ones have left
        // behind.
        battle.Do(() => own.CastTargetAmount(battle.Player, 2, battle.Player));
        battle.Do(() => own.AreaCastTargetAmount(battle.Enemies, 2, battle.Player));
        battle.Do(() => own.CastAmount(2, battle.Player));
    }
}
