namespace Ondrel;

/// <summary>Numbers that stand for something else than an amount.</summary>
public static class EffectsValues
{
    /// <summary>Of an action or an effect that has no number.</summary>
    public const int NO_VALUE = -2;

    /// <summary>Of a purifying without end. It is the same number as <see cref="NO_VALUE"/>, which no purifying has.</summary>
    public const int INFINITY_PURIFY = -2;

    /// <summary>Of an action that is shown before anybody knows its number: texts say "X".</summary>
    public const int UNLOCKABLES_VALUE = -1;

    /// <summary>Of an effect that never runs out.</summary>
    public const int INFINITY = 100_000_000;
}
