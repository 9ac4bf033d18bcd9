/*
 * Counts a list of dice by tier name and shows a picture with a number for each tier. Wake builds
 * one slot per entry of Tiers and stores its label under the same index; Show pairs labels and
 * names by that index, so it needs Wake to have run.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>How many dice of each tier there are; tiers without any are left out.</summary>
public sealed class DiceTierAmountPanel : Component
{
    private const float Width = 92,
        Height = 48;

    /// <summary>
    /// Sets the order of the slots. Each name is compared with DiceTier.Name and, in lower case,
    /// completes a picture path, so a new entry needs its picture.
    /// </summary>
    private static readonly string[] Tiers =
    [
        DiceTier.Starter,
        DiceTier.Safe,
        DiceTier.Balanced,
        DiceTier.Risky,
        DiceTier.Epic,
        DiceTier.Hex,
    ];

    private readonly Label[] amounts = new Label[Tiers.Length];

    public void Show(IReadOnlyList<Dice> dice)
    {
        foreach (var (amount, tier) in amounts.Zip(Tiers))
        {
            var count = dice.Count(die => die.DiceTier.Name == tier);
            amount.Text = count.ToString(CultureInfo.InvariantCulture);
            // The label's parent is the whole slot, so the picture goes with the number. Two Safe
            // dice and one Hex die leave two slots, reading 2 and 1.
            amount.Object.Parent!.SetActive(count > 0);
        }
    }

    protected override void Wake()
    {
        Object.Add<HorizontalLayout>(layout =>
        {
            layout.Spacing = 16;
            layout.ChildAlignment = new(.5f, .5f);
        });
        foreach (var (index, name) in Tiers.Index())
        {
            var thing = Object.NewRect(name, 0, 0, Width, Height).Object;
            thing.NewPicture("dice/body-" + name.ToLowerInvariant(), -20).Transform.LocalScale = new(.42f);
            amounts[index] = thing.NewLabel("", 34, 0, 44, Height, TextSizes.Button).Left();
        }
    }
}
