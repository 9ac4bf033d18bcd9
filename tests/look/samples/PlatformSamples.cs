namespace Ondrel.Look;

internal static class PlatformSamples
{
    /// <summary>The developers' overlay, over a battle.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void PerformanceStats() => ZRGamePerfStats.Add();
}
