using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Casts every action on every kind of target. The arena throws if the choice doesn't come back, a die is lost or doubled, or a face shows something else.</summary>
public abstract class EveryActionTests
{
    [Fact]
    public void Every_action_ends_its_cast()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Expect.None(world.Assets.All<BattleAction>().Select(FaceOf).OfType<ShownFace>().SelectMany(FailuresOf));
    }

    private protected abstract Arena NewBattle();

    private static ShownFace? FaceOf(BattleAction action) =>
        action.GetDiceActionLogic(2)?.CanCast(action, 2) == true ? new(action.Name, 2)
        : action.GetDiceActionLogic(EffectsValues.NO_VALUE) is not null ? new(action.Name)
        : null;

    /// <summary>One move for each kind of unit or die at which the face can be aimed.</summary>
    private static List<Move> MovesOf(DiceInstance die) =>
        [
            .. Move.Find(die)
                .DistinctBy(static move =>
                    move.Target is { } unit ? Move.KindOf(unit) : (object?)move.Chosen.FirstOrDefault()?.DiceOwnerEnum
                ),
        ];

    private List<string> FailuresOf(ShownFace face)
    {
        List<string> failures = [];
        var kinds = 1;
        for (var kind = 0; kind < kinds; kind++)
        {
            using var battle = NewBattle();
            try
            {
                battle.Cast(Arena.PlainFace, on: battle.Enemy).Show(battle.Hand[1], new("Corrupt", 1));
                var moves = MovesOf(battle.Show(battle.Hand[0], face));
                kinds = moves.Count;
                if (kind < kinds)
                    battle.Cast(moves[kind]);
                if (battle.IsSearching || battle.IsPickingFace)
                    battle.Pick();
            }
            catch (ArenaException failure)
            {
                failures.Add($"{face}, aim {kind}: {failure.Message}");
            }
        }
        return failures;
    }
}

public sealed class EveryActionInABareBattleTests : EveryActionTests
{
    private protected override Arena NewBattle() => Arena.With("Vevuvu").AgainstDummy(rolls: new("Corrupt", 1));
}

/// <summary>With a sentinel, effects on everybody and something for every count.</summary>
public sealed class EveryActionInAFullBattleTests : EveryActionTests
{
    private protected override Arena NewBattle()
    {
        var battle = Arena.With("Vevuvu").Corrupted(2).WithSentinel("CogAnt").AgainstDummy(rolls: new("Corrupt", 1)).AgainstDummy(2);
        foreach (var unit in battle.Enemies.Concat(battle.Sentinels).Append(battle.Player))
            battle.Give(unit, "AfflictionEffect", 1).Give(unit, "ReliefEffect", 2).Give(unit, "LightShieldEffect", 1);
        var holder = PlayerDiceHolder.Instance;
        holder.CorruptedTimesAmount = 1;
        holder.ApianSkyFallAmount = 1;
        holder.ConvertedDiceAmount = 1;
        holder.EnhancedDiceAmount = 1;
        holder.OrbsMovedAmount = 1;
        holder.GoddessVerdictAmount = 1;
        return battle;
    }
}
