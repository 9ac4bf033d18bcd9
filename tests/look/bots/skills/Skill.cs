namespace Ondrel.Look;

/// <summary>How somebody plays.</summary>
internal abstract class Skill(RandomStream luck)
{
    /// <summary>The bot's own: its whims never move the game's chance.</summary>
    public RandomStream Luck => luck;

    /// <summary>Leaves whatever may be left: the measure of what rewards are worth.</summary>
    public bool SkipsRewards { get; init; }

    public static Skill Named(string name, RandomStream luck) =>
        name switch
        {
            "careful" => new Careful(luck),
            "ascetic" => new Careful(luck) { SkipsRewards = true },
            "curious" => new Curious(luck),
            "careless" => new Careless(luck),
            "wild" => new Wild(luck),
            _ => throw new FormatException($"Nobody plays {name}: try careful, ascetic, curious, careless or wild"),
        };

    /// <summary>Nothing: the turn is over.</summary>
    public abstract Move? Choose(List<Move> moves);

    /// <summary>Nothing: the offer is skipped.</summary>
    public virtual Dice? Choose(IReadOnlyList<Dice> offer) => AnyOrNone(offer);

    /// <inheritdoc cref="Choose(IReadOnlyList{Dice})"/>
    public virtual OmenData? Choose(IReadOnlyList<OmenData> offer) => AnyOrNone(offer);

    public virtual RuntimeCompanion Choose(IReadOnlyList<RuntimeCompanion> offer) => Any(offer);

    public virtual EventAction Choose(IReadOnlyList<EventAction> options) => Any(options);

    /// <summary>Whether the player backs out of a choice for no reason.</summary>
    public virtual bool HasWhim(int oneIn) => luck.Int(0, oneIn) == 0;

    /// <summary>To which the die is turned. It may be an enemy's.</summary>
    public virtual DiceFace ChooseFace(DiceInstance die) => Any(die.Dice.GetDiceFaces());

    /// <summary>May do what no screen asks for, whenever the bot's hands are free.</summary>
    public virtual void Stray(Gestures gestures) { }

    public T Any<T>(IReadOnlyList<T> things) => things[luck.Int(0, things.Count)];

    private T? AnyOrNone<T>(IReadOnlyList<T> things) => things.ElementAtOrDefault(luck.Int(0, things.Count + 1));
}

/// <summary>Casts whatever comes, on whomever.</summary>
internal class Careless(RandomStream luck) : Skill(luck)
{
    public override Move? Choose(List<Move> moves) => moves.Count > 0 ? Any(moves) : null;
}
