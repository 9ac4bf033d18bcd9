namespace Ondrel.Look;

/// <summary>The three shops, and the panels that edit the pool.</summary>
internal static class ShopSamples
{
    [Sample]
    public static void ForgeShop() => Visit("ForgeShop");

    [Sample]
    public static void EpicShop() => Visit("EpicShop", area: 1);

    /// <summary>Both places are taken: a new sentinel would replace one.</summary>
    [Sample]
    public static void SentinelShop() => Visit("SentinelShop", area: 2, "KettleFrog", "BurrHedgehog");

    [Sample]
    public static void HeartShop() => Visit("ForgeShop", area: 3);

    [Sample]
    public static void DestroyDice() => Visit("DestroyDice");

    [Sample]
    public static void DuplicateDie() => Visit("DuplicateDie");

    private static void Visit(string reward, int area = 0, params string[] sentinels) =>
        NodeVisit.Begin(
            reward,
            () =>
            {
                NodeVisit.AddSentinels(sentinels);
                NodeVisit.SkipLessons();
                PlayerData.Instance.ModifyGold(130);
            },
            area
        );
}
