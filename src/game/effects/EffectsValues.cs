namespace Ondrel;

/// <summary>Amounts that are no amounts.</summary>
public static class EffectsValues
{
    public const int NO_VALUE = -2;
    public const int INFINITY_PURIFY = -2;
    public const int UNLOCKABLES_VALUE = -1;
    public const int INFINITY = 100_000_000;
}
