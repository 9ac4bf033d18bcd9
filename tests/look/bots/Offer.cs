namespace Ondrel.Look;

/// <summary>Dice, blessings or sentinels, by name, of which one was taken.</summary>
internal sealed record Offer(string[] Pieces, string Taken);
