using System.Globalization;

namespace Ondrel;

/// <summary>
/// How much an action does, as its description tells it: the number of its face and what is added to it now, "9(7+2)".
/// Texts about an action in general have no number, or <see cref="EffectsValues.UNLOCKABLES_VALUE"/> for "X".
/// </summary>
public readonly record struct Amount(int Base, int Bonus = 0)
{
    /// <summary>What lowers a value is not told.</summary>
    public int Bonus { get; } = Math.Max(0, Bonus);

    public int Total => Base + Bonus;

    public bool IsUnknown => Base is EffectsValues.UNLOCKABLES_VALUE or EffectsValues.NO_VALUE;

    /// <summary>For the place of a number in a text.</summary>
    public object InText => IsUnknown ? Shown.Unknown(LocalizationManager.Instance.GetLocalizedX()) : new Shown(Total, ToString());

    public override string ToString() =>
        Total >= EffectsValues.INFINITY ? "∞"
        : Bonus > 0 ? FormattableString.Invariant($"{Total}({Base}+{Bonus})")
        : Base.ToString(CultureInfo.InvariantCulture);

    public static implicit operator Amount(int amount) => new(amount);
}
