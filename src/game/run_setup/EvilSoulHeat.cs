/*
 * Holds one counter, which callers raise, lower or reset.
 */
namespace Ondrel;

/// <summary>The heat of the corrupted Ravavi's soul.</summary>
public sealed class EvilSoulHeat
{
    public const int EvilSoulHeatMaxCounter = 10;

    public static EvilSoulHeat Instance => World.Current.Get<EvilSoulHeat>();

    public int EvilSoulHeatCounter { get; private set; }

    /// <summary>
    /// Negative amounts cool it; the sum stays within 0 and 10, so 8 plus 5 gives 10.
    /// </summary>
    public void ModifyEvilSoulHeat(int amount) => EvilSoulHeatCounter = Math.Clamp(EvilSoulHeatCounter + amount, 0, EvilSoulHeatMaxCounter);

    public void ResetSoulHeat() => EvilSoulHeatCounter = 0;
}
