namespace Ondrel.Look;

/// <summary>The map of each area, with a part of its way behind the player.</summary>
internal static class MapSamples
{
    /// <summary>The first battle, without the way to it.</summary>
    [Sample(In = "BattleScene")]
    public static void Battle() { }

    [Sample(In = "BattleScene", WithMap = true, After = 7)]
    public static void ReefMap() => Whereabouts.WalkTo(area: 0, levels: 5);

    [Sample(In = "BattleScene", WithMap = true, After = 7)]
    public static void RuinsMap() => Whereabouts.WalkTo(area: 1, levels: 5);

    [Sample(In = "BattleScene", WithMap = true, After = 7)]
    public static void ZeroMap() => Whereabouts.WalkTo(area: 2, levels: 9);

    [Sample(In = "BattleScene", WithMap = true, After = 7)]
    public static void HeartMap() => Whereabouts.WalkTo(area: 3, levels: 1);
}
