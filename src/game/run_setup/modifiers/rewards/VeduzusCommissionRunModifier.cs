/*
 * Registers one price function for each kind of shop, all of them sharing GetPrice and differing
 * only in the percentage they pass.
 */
namespace Ondrel;

/// <summary>Each shop is dearer by its own share. Discounts are taken from the raised price.</summary>
public sealed class VeduzusCommissionRunModifier : RunModifier
{
    public int ForgeShopIncreasePricePercentage { get; init; }

    public int SentinelShopIncreasePricePercentage { get; init; }

    public int EpicShopIncreasePricePercentage { get; init; }

    /// <summary>
    /// Rounds down to whole units: a cost of 10 at 25 percent gives 1.25 * 10 = 12.5, so 12. At 0
    /// percent the cost stays as it is.
    /// </summary>
    public static int GetPrice(int cost, int shopIncreasePricePercentage) =>
        (int)MathF.Floor((shopIncreasePricePercentage / 100f + 1) * cost);

    public override void Initialize()
    {
        Hooks.ForgeShopShopsAreMoreExpensiveRunModifierAction.Add(cost => GetPrice(cost, ForgeShopIncreasePricePercentage));
        Hooks.SentinelShopShopsAreMoreExpensiveRunModifierAction.Add(cost => GetPrice(cost, SentinelShopIncreasePricePercentage));
        Hooks.EpicShopShopsAreMoreExpensiveRunModifierAction.Add(cost => GetPrice(cost, EpicShopIncreasePricePercentage));
    }

    /// <summary>
    /// The base text is built first and then filled in the order forge, sentinel, epic, which its
    /// placeholders must follow.
    /// </summary>
    public override string GetLocalizedDescription() =>
        SmartText.PlainFormat(
            base.GetLocalizedDescription(),
            ForgeShopIncreasePricePercentage,
            SentinelShopIncreasePricePercentage,
            EpicShopIncreasePricePercentage
        );
}
