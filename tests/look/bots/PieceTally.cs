namespace Ondrel.Look;

/// <summary>
/// Dice, blessings and sentinels that are nearly always or hardly ever worth taking. Each moves the wins by the difference
/// between the runs that took it and those that were offered it and took another.
/// </summary>
internal static class PieceTally
{
    /// <summary>Of a hundred runs. A boss's blessing may be worth half as much again.</summary>
    private const float LeastGain = -3,
        MostGain = 8;

    /// <summary>A finding must lie so many standard errors beyond its bound.</summary>
    private const int Certainty = 2;

    /// <param name="runs">Of somebody who takes any reward: another's choices tell of his taste.</param>
    public static void Print(BotRun[] runs)
    {
        Console.WriteLine($"\n{"worth too little or too much", -36}{"taken", 7}{"left", 7}{"gain", 7}{"error", 7}");
        var chances = runs.SelectMany(static run => run.Offers.SelectMany(offer => ChancesOf(offer, run.IsWon)));
        var pieces = chances.GroupBy(static chance => chance.Piece).Select(Weigh).OrderBy(static piece => piece.Gain);
        foreach (var (name, taken, left, gain, error) in pieces)
            if (gain + Certainty * error < LeastGain || gain - Certainty * error > MostGain)
                Console.WriteLine($"{name, -36}{taken, 7}{left, 7}{gain, 7:0.0}{error, 7:0.0}");
    }

    private static IEnumerable<Chance> ChancesOf(Offer offer, bool isWon) =>
        offer.Pieces.Distinct().Select(piece => new Chance(piece, piece == offer.Taken, isWon));

    private static (string Name, int Taken, int Left, float Gain, float Error) Weigh(IGrouping<string, Chance> piece)
    {
        var runs = piece.ToLookup(static chance => chance.IsTaken, static chance => chance.IsWon);
        var (taken, takenError) = Wins([.. runs[true]]);
        var (left, leftError) = Wins([.. runs[false]]);
        return (piece.Key, runs[true].Count(), runs[false].Count(), taken - left, MathF.Sqrt(takenError + leftError));
    }

    /// <returns>
    /// Of a hundred runs, and the square of its standard error. Two runs more, one of them won, keep that from being none.
    /// </returns>
    private static (float Percent, float Variance) Wins(bool[] runs)
    {
        var share = (runs.Count(static isWon => isWon) + 1f) / (runs.Length + 2);
        return (100 * share, 10_000 * share * (1 - share) / (runs.Length + 2));
    }

    private readonly record struct Chance(string Piece, bool IsTaken, bool IsWon);
}
