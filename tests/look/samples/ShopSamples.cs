namespace Ondrel.Look;

/// <summary>The three shops, and the panels that edit the pool.</summary>
internal static class ShopSamples
{
    [Sample]
    public static void ForgeShop() => Visit("ForgeShop");

    [Sample]
    public static void EpicShop() => Visit("EpicShop", area: 1);

    [Sample]
    public static void SentinelShop() => Visit("SentinelShop", area: 2);

    [Sample]
    public static void HeartShop() => Visit("ForgeShop", area: 3);

    [Sample]
    public static void DestroyDice() => Visit("DestroyDice");

    [Sample]
    public static void DuplicateDie() => Visit("DuplicateDie");

    private static void Visit(string reward, int area = 0) =>
        NodeVisit.Begin(
            reward,
            static () =>
            {
                NodeVisit.SkipLessons();
                PlayerData.Instance.ModifyGold(130);
            },
            area
        );
}
