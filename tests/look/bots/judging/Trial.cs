using System.Collections.Concurrent;
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// Finds out what a face does by casting it in the <see cref="Arena"/>, once in a process. Two dummies strike every turn,
/// and all other dice purify the first of them: so shields, draws and whatever helps other dice are seen too.
/// </summary>
/// <param name="On">The kind of unit at which it is aimed, if at any.</param>
/// <param name="Chosen">What the die shows on which it works, if on any.</param>
internal sealed record Trial(ShownFace? Face, TargetEnum? On = null, ShownFace? Chosen = null, bool IsEnemyDieChosen = false)
{
    public const string Sentinel = "BastionTurtle";

    private const int Turns = 2,
        TriesWithLuck = 6,
        TriesThatAgree = 3,
        MostCastsInATurn = 20;

    /// <summary>Of every meter: nothing that one die does reaches either end.</summary>
    private const int Middle = 200;

    private static readonly ShownFace Blow = new("CorruptAction", 2);

    /// <summary>
    /// Of the values from the first of these to the last, only these are tried. Gaps that are powers of two keep whole points whole.
    /// </summary>
    private static readonly int[] TriedValues = [1, 3, 11, 43];

    private static readonly ConcurrentDictionary<Trial, Lazy<Outcome>> Outcomes = new();
    private static readonly ConcurrentDictionary<(Trial, int Seed), Lazy<Course>> CoursesWithoutCast = new();

    /// <summary>The name of a blessing that is tried, in place of a face.</summary>
    public string? Blessing { get; init; }

    /// <summary>The name of a blessing that the player holds with the cast and without it.</summary>
    public string? Held { get; init; }

    /// <summary>What the face reads, if anything, and where that stands.</summary>
    public Gauge? Gauge { get; init; }

    /// <inheritdoc cref="Gauge"/>
    public int Reading { get; init; }

    private bool HasSentinel { get; init; } = On == TargetEnum.COMPANION;

    /// <summary>All zero as well for what can't be cast in the arena.</summary>
    public Outcome Outcome => Outcomes.GetOrAdd(this, static trial => new(trial.Find)).Value;

    public static Trial Of(Move move)
    {
        var gauge = Gauge.Of(move.Face);
        var trial = new Trial(ShownFace.Of(move.Face), move.Target is { } unit ? Move.KindOf(unit) : null)
        {
            Gauge = gauge,
            Reading = gauge?.Read(move.Target) ?? 0,
        };
        return move.Chosen is [var die, ..]
            ? trial.Choosing(move.Face, PlainFaceLike(die)) with
            {
                IsEnemyDieChosen = die.DiceOwnerEnum == DiceOwnerEnum.ENEMY,
            }
            : trial;
    }

    /// <summary>
    /// A value that only says how many dice may be chosen changes nothing for one of them, and would only multiply the trials.
    /// </summary>
    public Trial Choosing(ActionFace face, ShownFace chosen) =>
        this with
        {
            Face =
                face.BattleAction is ChooseDiceAction { OverrideDiceToSelectAmount: false } && Face!.Value > 1
                    ? Face with
                    {
                        Value = 1,
                    }
                    : Face,
            Chosen = chosen,
        };

    /// <summary>There are too many faces to try each on every other: a plain one of the same worth stands in for the chosen one.</summary>
    private static ShownFace PlainFaceLike(DiceInstance die)
    {
        var worth = Worth.Of(die.ActionFace, die);
        var value = Math.Clamp((int)MathF.Round(Math.Abs(worth)), TriedValues[0], TriedValues[^1]);
        return new(worth < 0 || die.ActionFace.BattleAction is CorruptAction ? "CorruptAction" : "PurifyAction", value);
    }

    private static Outcome? Between(ShownFace? face, Func<ShownFace, Trial> showing) =>
        face is null
            ? null
            : Between(face.Value, value => showing(face with { Value = value }))
                ?? Between(face.SecondValue, value => showing(face with { SecondValue = value }));

    /// <summary>
    /// On the straight line between the next smaller and the next larger tried value. Nothing for a value that is tried itself.
    /// </summary>
    private static Outcome? Between(int value, Func<int, Trial> showing)
    {
        var above = Array.FindIndex(TriedValues, tried => tried >= value);
        if (above < 1 || TriedValues[above] == value)
            return null;
        var low = TriedValues[above - 1];
        var high = TriedValues[above];
        var from = showing(low).Outcome;
        return from + (showing(high).Outcome - from) * ((float)(value - low) / (high - low));
    }

    private Outcome Find() =>
        Between(Face, face => this with { Face = face }) ?? Between(Chosen, chosen => this with { Chosen = chosen }) ?? Compare();

    /// <summary>
    /// What leaves the streams of chance as they would be anyway is tried once. Anything else is the mean of several tries,
    /// unless the first few agree.
    /// </summary>
    private Outcome Compare()
    {
        var withoutCast = this with { Face = null, On = null, Blessing = null };
        List<Outcome> tries = [];
        for (var seed = 1; seed <= TriesWithLuck; seed++)
        {
            if (Play(seed) is not { } with)
                return default;
            var without = CoursesWithoutCast.GetOrAdd((withoutCast, seed), static key => new(() => key.Item1.Play(key.Seed)!)).Value;
            var now = with.AfterCast - without.AfterCast;
            tries.Add(new(now, with.AtEnd - without.AtEnd - now, with.Hearts - without.Hearts, with.IsRefreshed ? 1 : 0));
            if (seed == 1 && with.Chance == without.Chance || seed == TriesThatAgree && tries.Distinct().Count() == 1)
                return tries[0];
        }
        return tries.Aggregate(static (sum, outcome) => sum + outcome) * (1f / TriesWithLuck);
    }

    private Course? Play(int seed)
    {
        using var battle = Arena
            .With(Gauge?.Character ?? "Vevuvu", seed)
            .Corrupted(Middle, of: 2 * Middle)
            .AgainstDummy(Middle, of: 2 * Middle, rolls: Blow)
            .AgainstDummy(Middle, of: 2 * Middle, rolls: Blow);
        if (Blessing is not null)
            battle.Holding(Blessing);
        if (Held is not null)
            battle.Holding(Held);
        if (HasSentinel)
            battle.WithSentinel(Sentinel, rolls: Arena.PlainFace);
        try
        {
            return Play(battle);
        }
        catch (ArenaException failure)
        {
            throw new ArenaException($"In the trial of {Blessing ?? (Face ?? Chosen)?.ToString()}: {failure.Message}");
        }
    }

    private Course? Play(Arena battle)
    {
        Gauge?.Set(battle, Reading);
        var tried = battle.Hand[0];
        var chosen = Chosen is null ? null : battle.Show(IsEnemyDieChosen ? battle.DieOf(battle.Enemy) : battle.Hand[1], Chosen);
        if (Face is not null)
        {
            var move = Move.Find(battle.Show(tried, Face)).FirstOrDefault(move => IsAimedAsTried(move, battle, chosen));
            if (move is null)
                return null;
            battle.Cast(move);
        }
        var afterCast = Measure(battle);
        var isRefreshed = Face is not null && PlayerCurrentRunes.Instance.RefreshedRuneIndexes.Count > 0;
        for (var turn = 0; turn < Turns; turn++)
            PlayTurn(battle, spared: turn == 0 && Face is null ? tried : null);
        var chance = battle.World.Random;
        return new(
            afterCast,
            Measure(battle),
            PlayerData.Instance.CurrentPlayerHearts,
            isRefreshed,
            (chance.Seeded.State, chance.Free.State)
        );
    }

    private bool IsAimedAsTried(Move move, Arena battle, DiceInstance? chosen) =>
        move.Chosen.FirstOrDefault() == chosen
        && (On == TargetEnum.ENEMY ? move.Target == battle.Enemy : move.Target is null || Move.KindOf(move.Target) == On);

    private static void PlayTurn(Arena battle, DiceInstance? spared)
    {
        for (var casts = 0; casts < MostCastsInATurn; casts++)
        {
            while (battle.IsSearching || battle.IsPickingFace)
                battle.Pick();
            var moves = Move.FindAll().FindAll(move => move.Thing != spared);
            if (moves.Count == 0)
                break;
            battle.Cast(moves.Find(move => move.Target == battle.Enemy) ?? moves[0]);
        }
        // Not by the button: a die may be left that has to be used, and that nobody here can be the target of.
        if (!battle.IsWon && !battle.IsLost)
            battle.Do(static () => GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState));
    }

    private static Corruptions Measure(Arena battle) =>
        new(
            battle.Enemy.Corruption.CurrentCorruption,
            battle.Enemies[1].Corruption.CurrentCorruption,
            battle.Player.Corruption.CurrentCorruption
        );

    private sealed record Course(Corruptions AfterCast, Corruptions AtEnd, int Hearts, bool IsRefreshed, (RandomState, RandomState) Chance);
}
