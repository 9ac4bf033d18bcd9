namespace Ondrel.Look;

/// <summary>What the developers of the game use.</summary>
internal static class PlatformSamples
{
    /// <summary>The overlay with the timings, over a battle.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void PerformanceStats() => ZRGamePerfStats.Add();

    /// <summary>A die that is thrown again and again, and how often each face has come up so far.</summary>
    [Sample]
    public static void DiceFairness()
    {
        DiceTable.Template.Create();
        Scenes.DiceFairness.Add();
    }
}
