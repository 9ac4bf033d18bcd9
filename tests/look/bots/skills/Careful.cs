using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// Knows what each move does, by the <see cref="RulesOfThumb"/> or else from a <see cref="Trial"/>, weighs that in the
/// <see cref="Position"/> at hand, and takes what helps most.
/// </summary>
internal class Careful(RandomStream luck) : Skill(luck)
{
    /// <summary>When in a turn a move is best made.</summary>
    private enum Moment
    {
        /// <summary>The die helps other dice.</summary>
        First,
        Early,

        /// <summary>The die may close virtues, and may turn out not to be needed.</summary>
        Late,

        /// <summary>The die reads the soul's heat, which the other dice raise.</summary>
        Last,
    }

    public override Move? Choose(List<Move> moves)
    {
        var options = moves.ConvertAll(static move => (Move: move, Outcome: Foresee(move)));
        var position = new Position(options);
        var weighed = options.ConvertAll(option => Weigh(option.Move, option.Outcome, position));
        // A virtue that is cast before the refresh can be cast twice.
        if (weighed.Exists(static it => it is { Move.Thing: RuneInstance, Worth: > 0, Refreshes: false }))
            weighed.RemoveAll(static it => it.Refreshes);
        Weighed[] bestUses = [.. weighed.GroupBy(static it => it.Move.Thing).Select(static uses => uses.MaxBy(static it => it.Worth)!)];
        var best = bestUses.Where(static it => it.Worth > 0).MinBy(static it => (it.Moment, -it.Worth))
            ?? bestUses.Where(static it => it.Move.Face.MustUse).MaxBy(static it => it.Worth);
        if (best?.Move is not { MostChosen: > 1 } choice)
            return best?.Move;
        var others = weighed
            .Where(it => it != best && it.Move.Thing == choice.Thing && it.Worth > Position.Curiosity)
            .OrderByDescending(static it => it.Worth)
            .Take(choice.MostChosen - 1);
        return choice with { Chosen = [.. choice.Chosen, .. others.Select(static it => it.Move.Chosen[0])] };
    }

    /// <summary>
    /// Only a die that is better than those in the pool: any other makes the good ones come less often. While the pool doesn't
    /// even fill a hand, as at the start of a draft, any die is welcome that is of use.
    /// </summary>
    public override Dice? Choose(IReadOnlyList<Dice> offer)
    {
        var pool = PlayerDiceHolder.Instance.DicePool.GetAllDices();
        var least = pool.Count < PlayerDiceHolder.Instance.DefaultDrawDicesAmount ? 0 : pool.Average(Worth.Of);
        return offer.Where(die => Worth.Of(die) > least).MaxBy(Worth.Of);
    }

    public override OmenData? Choose(IReadOnlyList<OmenData> offer) => offer.Where(static omen => Worth.Of(omen) >= 0).MaxBy(Worth.Of);

    public override RuntimeCompanion Choose(IReadOnlyList<RuntimeCompanion> offer) =>
        offer.MaxBy(static sentinel => Worth.Of(sentinel.LevelEntry.CompanionDice))!;

    public override EventAction Choose(IReadOnlyList<EventAction> options) => options.MaxBy(OptionWorth.Of)!;

    public override bool HasWhim(int oneIn) => false;

    public override DiceFace ChooseFace(DiceInstance die) => die.Dice.GetDiceFaces().MaxBy(face => Worth.Of(face, die))!;

    private static Outcome Foresee(Move move) => (RulesOfThumb.Of(move) ?? Trial.Of(move).Outcome) + RulesOfThumb.Besides(move);

    private static Weighed Weigh(Move move, Outcome outcome, Position position)
    {
        if (outcome == default)
            return WeighUnseen(move);
        var worth = position.WorthOf(outcome, move);
        if (worth <= 0 && move.Chosen is [] && !move.Face.MustUse)
            worth = position.WorthOf(outcome + AddedByBlessings(move), move);
        var moment =
            Gauge.Of(move.Face) == Gauge.Heat ? Moment.Last
            : outcome.Later.Aimed < 0 ? Moment.First
            : outcome.Now is { Aimed: >= 0, Own: < 0 } ? Moment.Late
            : Moment.Early;
        return new(move, worth, moment, Refreshes: outcome.Refreshes > 0);
    }

    /// <summary>
    /// What seems to do nothing is cast all the same: on an enemy rather than on the player, and at once if it may be a lasting effect.
    /// </summary>
    private static Weighed WeighUnseen(Move move)
    {
        var isOnPlayer = move.Target == BattleHandler.Instance.PlayerSceneObject;
        var mayLast = move.Face.BattleAction is DefaultEffectAction && Gauge.Of(move.Face) != Gauge.Heat;
        return new(move, isOnPlayer ? Position.Curiosity / 2 : Position.Curiosity, mayLast ? Moment.First : Moment.Last);
    }

    /// <summary>What does harm by itself may feed a blessing. Only those are tried that explain a word of the action.</summary>
    private static Outcome AddedByBlessings(Move move)
    {
        var trial = Trial.Of(move);
        var words = move.Face.BattleAction!.BaseBattleActionData?.Tags ?? [];
        return PlayerCurrentOmens
            .Instance.GetOmenDataList()
            .Where(blessing => blessing.Tags.Any(words.Contains))
            .Aggregate(default(Outcome), (sum, blessing) => sum + (trial with { Held = blessing.Name }).Outcome - trial.Outcome);
    }

    private sealed record Weighed(Move Move, float Worth, Moment Moment, bool Refreshes = false);
}
