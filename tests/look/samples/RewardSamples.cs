namespace Ondrel.Look;

/// <summary>What battles, chests, telescopes and shrines give. Each plays on by itself: look with <c>--do "wait 4"</c>.</summary>
internal static class RewardSamples
{
    [Sample]
    public static void Victory() => Visit("NormalBattleReward");

    /// <summary>With the modifier that adds a fifth reward: no battle gives more.</summary>
    [Sample]
    public static void BossVictory() =>
        Visit("BossBattleReward", static () => AssetsReference.Asset<RunModifier>("BlessedPath").Initialize());

    [Sample]
    public static void Chest() => Visit("BalancedChest");

    [Sample]
    public static void GoldenChest() => Visit("GoldenChest");

    /// <summary>Both places are taken: the chosen one replaces another.</summary>
    [Sample]
    public static void SentinelReward() => Visit("Sentinel", static () => NodeVisit.AddSentinels("KettleFrog", "BurrHedgehog"));

    [Sample]
    public static void Telescope() => Visit("Telescope");

    [Sample]
    public static void BlackHoles() =>
        Visit("Telescope", static () => RunModifiersManager.Instance.ReplaceBlessingsRunModifierOmenTier = OmenTier.BlackHole);

    [Sample]
    public static void Shrine() => Visit("Shrine", static () => NodeVisit.AddSentinels("KettleFrog", "BurrHedgehog"));

    [Sample]
    public static void BrokenShrine() => Visit("BrokenShrine");

    private static void Visit(string reward, Action? prepare = null) => NodeVisit.Begin(reward, () =>
        {
            NodeVisit.SkipLessons();
            OmenChannels.Current.ShuffleOmenActiveBoolReference.SetValue(value: true);
            prepare?.Invoke();
        });
}
