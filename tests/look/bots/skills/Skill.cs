namespace Ondrel.Look;

/// <summary>How somebody plays.</summary>
internal abstract class Skill(RandomStream luck)
{
    /// <summary>The bot's own: its whims never move the game's chance.</summary>
    public RandomStream Luck => luck;

    public static Skill Named(string name, RandomStream luck) =>
        name switch
        {
            "careful" => new Careful(luck),
            "careless" => new Careless(luck),
            "wild" => new Wild(luck),
            _ => throw new FormatException($"Nobody plays {name}: try careful, careless or wild"),
        };

    /// <summary>Nothing: the turn is over.</summary>
    public abstract Move? Choose(List<Move> moves);

    /// <summary>May do what no screen asks for, whenever the bot's hands are free.</summary>
    public virtual void Stray(Gestures gestures) { }

    public T Any<T>(IReadOnlyList<T> things) => things[luck.Int(0, things.Count)];
}

/// <summary>Casts whatever comes, on whomever.</summary>
internal class Careless(RandomStream luck) : Skill(luck)
{
    public override Move? Choose(List<Move> moves) => moves.Count > 0 ? Any(moves) : null;
}
