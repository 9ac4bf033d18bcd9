namespace Ondrel.Look;

/// <summary>Both ends of a run.</summary>
internal static class RunEndSamples
{
    [Sample(In = "BattleScene")]
    public static void RunWon() => End(victory: true);

    [Sample(In = "BattleScene")]
    public static void RunLost() => End(victory: false);

    private static void End(bool victory) => new SceneObject("End").Add<PlayerLoseVictoryPanel>().Initialize(victory);
}
