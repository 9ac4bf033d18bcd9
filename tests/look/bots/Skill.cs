/*
 * Picks the next cast from the moves a turn still offers, by one of three strategies that Named
 * makes from a word. Choose answers one of the listed moves, or null to end the turn. Careless
 * draws by luck, while Simple filters and sorts, and hands over to a Careful of its own when no
 * purification fits. Careful scores each move through the Worth overloads, from the move to its
 * actions to the units they touch, and adds up the results.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>How somebody plays.</summary>
internal abstract class Skill
{
    public static Skill Named(string name, RandomStream luck) =>
        name switch
        {
            "careful" => new Careful(),
            "careless" => new Careless(luck),
            "simple" => new Simple(),
            _ => throw new FormatException($"Nobody plays {name}: try careful, careless or simple"),
        };

    /// <summary>Nothing: the turn is over.</summary>
    public abstract Move? Choose(List<Move> moves);

    /// <summary>Casts whatever comes, on whomever.</summary>
    private sealed class Careless(RandomStream luck) : Skill
    {
        public override Move? Choose(List<Move> moves) => moves.Count > 0 ? moves[luck.Int(0, moves.Count)] : null;
    }

    /// <summary>Always the strongest purify on the weakest animal, and only the rest with care.</summary>
    private sealed class Simple : Skill
    {
        private readonly Careful rest = new();

        /// <summary>
        /// A move without a target has a null key, which sorts before any number, so among equal
        /// values it comes first.
        /// </summary>
        public override Move? Choose(List<Move> moves) =>
            moves
                .Where(static move =>
                    move.Face.BattleAction is PurifyAction && (move.Target is null || BattleHandler.Instance.IsSourceEnemy(move.Target))
                )
                .OrderByDescending(static move => move.Face.ModifiedActionValue)
                .ThenBy(static move => move.Target?.Corruption.CurrentCorruption)
                .FirstOrDefault()
            ?? rest.Choose(moves);
    }

    /// <summary>Weighs what each die would do to everybody, and takes what helps most.</summary>
    private sealed class Careful : Skill
    {
        /// <summary>In points of corruption.</summary>
        private const float Heart = 14,
            Fall = 5,
            OwnPoint = 1.5f,
            Threat = 2.5f;

        private static SceneObject Player => BattleHandler.Instance.PlayerSceneObject!;

        private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

        public override Move? Choose(List<Move> moves)
        {
            // An empty list gives null here, and then again below, which ends the turn.
            var best = moves.MaxBy(Worth);
            // A best move worth zero or less is cast only when its face must be used. Otherwise
            // the best of the faces that must be used is taken, however bad it is.
            return best is not null && (Worth(best) > 0 || best.Face.MustUse)
                ? best
                : moves.Where(static move => move.Face.MustUse).MaxBy(Worth);
        }

        private static float Worth(Move move)
        {
            var face = move.Face;
            // Corrupting dice count double in favour and the others count against: a corrupting 3
            // and another 4 give 20 + 6 - 4 = 22.
            if (move.Chosen.Length > 0)
                return 20
                    + move.Chosen.Sum(static die =>
                        die.ActionFace.ModifiedActionValue * (die.ActionFace.IsPurifyCorruptAction(corrupt: true) ? 2 : -1)
                    );
            var worth = Worth(face.BattleAction!, face.ModifiedActionValue, move.Target);
            return face.EnableSecondAction ? worth + Worth(face.SecondBattleAction!, face.SecondModifiedActionValue, move.Target) : worth;
        }

        private static float Worth(BattleAction action, int value, SceneObject? target)
        {
            if (action is not (PurifyAction or CorruptAction))
                return 1 + value * .5f;
            // From here on a negative change purifies and a positive one corrupts.
            var change = action is PurifyAction ? -value : value;
            return action.Name switch
            {
                var name when name.StartsWith("Area") => Enemies.Sum(enemy => Worth(enemy, change)),
                var name when name.StartsWith("Random") => Enemies.Append(Player).Average(unit => Worth(unit, change)),
                var name when name.StartsWith("Self") => Worth(Player, change),
                _ => target is null ? 0 : Worth(target, change),
            };
        }

        /// <summary>What it is worth that this unit's corruption changes so much.</summary>
        private static float Worth(SceneObject unit, int change)
        {
            var stats = unit.Corruption;
            if (unit == Player)
            {
                // Only corruption that is there can be taken off: purifying 5 from 2 is worth 2 *
                // 1.5 = 3.
                if (change < 0)
                    return Math.Min(-change, stats.CurrentCorruption) * OwnPoint;
                return stats.CurrentCorruption + change >= stats.MaxCorruption ? -Heart : -change * OwnPoint;
            }
            // The small deduction favours the weaker of two enemies that both stay: 5 is worth 4.8
            // against 10 corruption, but 4.2 against 40. Once the purification covers what is
            // left, the excess adds nothing, but the fall and the prevented blow do.
            if (change < 0)
                return -change < stats.CurrentCorruption
                    ? -change - stats.CurrentCorruption * .02f
                    : stats.CurrentCorruption + Fall + Danger(unit) * Threat;
            var enemy = (CorruptedAnimalCorruptionStats)stats;
            // Corrupting an enemy always costs, and 5 more when it fills the enemy's second gauge.
            return -change - (enemy.CurrentOverCorruption + change >= enemy.MaxOverCorruption ? Fall : 0);
        }

        /// <summary>What it is about to do to the player.</summary>
        private static int Danger(SceneObject enemy) =>
            enemy
                .Get<UnitsDiceActivation>()!
                .GetDiceInstancesToRoll(ignoreDisabledActions: false)
                .Sum(static die => die.ActionFace.BattleAction is CorruptAction ? die.ActionFace.ModifiedActionValue : 1);
    }
}
