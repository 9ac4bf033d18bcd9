namespace Ondrel.Look;

/// <summary>The events that play on the stage. Whether the chest bites goes by <c>--seed</c>.</summary>
internal static class EventBattleSamples
{
    [Sample]
    public static void EventCorruptedChest() => NodeVisit.Begin("CorruptedChestBattle", NodeVisit.SkipLessons);

    [Sample]
    public static void EventVeduzu() => NodeVisit.Begin("VeduzuBattle", NodeVisit.SkipLessons, area: 1);
}
