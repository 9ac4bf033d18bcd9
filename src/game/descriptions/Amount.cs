using System.Globalization;

namespace Ondrel;

/// <summary>
/// How much an action does, as its description tells it: the number of its face and what is added to it now, "9(7+2)".
/// A text about an action in general gives a code in place of the number: one of those below,
/// <see cref="EffectsValues.UNLOCKABLES_VALUE"/> for "X", or <see cref="EffectsValues.NO_VALUE"/> for none.
/// </summary>
public readonly record struct Amount(int Base, int Bonus = 0)
{
    /// <summary>The sentence of an effect keeps "{0}" for its caller to fill; one that purifies or corrupts has no amount.</summary>
    public const int Open = -3;

    /// <summary>No amount, and the future tense in the languages that need it.</summary>
    public const int Future = -4;

    /// <summary>A second unknown beside "X".</summary>
    public const int Y = -5;

    /// <summary>What lowers a value is not told.</summary>
    public int Bonus { get; } = Math.Max(0, Bonus);

    public int Total => Base + Bonus;

    public bool IsX => Base == EffectsValues.UNLOCKABLES_VALUE;

    /// <summary>For the place of a number in a text. A code never shows as a number.</summary>
    public object InText =>
        Base switch
        {
            Y => ShownNumber.Unknown(LocalizationManager.Instance.GetLocalizedString("Y")),
            EffectsValues.UNLOCKABLES_VALUE or EffectsValues.NO_VALUE or Open or Future => ShownNumber.Unknown(
                LocalizationManager.Instance.GetLocalizedString("X")
            ),
            _ => new ShownNumber(Total, ToString()),
        };

    /// <summary>As <see cref="InText"/>, but the sum alone, without what it is made of.</summary>
    public object TotalInText => new Amount(Total).InText;

    /// <summary>As <see cref="InText"/>, for what no bonus raises.</summary>
    public object BaseInText => new Amount(Base).InText;

    public override string ToString() =>
        Total >= EffectsValues.INFINITY ? "∞"
        : Bonus > 0 ? FormattableString.Invariant($"{Total}({Base}+{Bonus})")
        : Base.ToString(CultureInfo.InvariantCulture);

    public static implicit operator Amount(int amount) => new(amount);
}
