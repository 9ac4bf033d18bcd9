namespace Ondrel.Look;

/// <summary>What a cast has changed, against the same two turns without it: at once, and beyond that by their end.</summary>
/// <param name="Refreshes">One for a cast that opens all virtues.</param>
internal readonly record struct Outcome(Corruptions Now, Corruptions Later, float Hearts, float Refreshes)
{
    /// <summary>So many points of the aimed enemy's corruption, by way of other casts.</summary>
    public static Outcome Soon(float points) => new() { Later = new(-points, 0, 0) };

    public static Outcome Purifying(float points) => new() { Now = new(-points, 0, 0) };

    public static Outcome operator +(Outcome a, Outcome b) =>
        new(a.Now + b.Now, a.Later + b.Later, a.Hearts + b.Hearts, a.Refreshes + b.Refreshes);

    public static Outcome operator -(Outcome a, Outcome b) => a + b * -1;

    public static Outcome operator *(Outcome a, float factor) =>
        new(a.Now * factor, a.Later * factor, a.Hearts * factor, a.Refreshes * factor);
}

/// <summary>Of the enemy at whom the player aims, of an enemy beside it, and of the player.</summary>
internal readonly record struct Corruptions(float Aimed, float Other, float Own)
{
    public static Corruptions operator +(Corruptions a, Corruptions b) => new(a.Aimed + b.Aimed, a.Other + b.Other, a.Own + b.Own);

    public static Corruptions operator -(Corruptions a, Corruptions b) => a + b * -1;

    public static Corruptions operator *(Corruptions a, float factor) => new(a.Aimed * factor, a.Other * factor, a.Own * factor);
}
