namespace Ondrel.Look;

/// <summary>Runs with modifiers. Each plays on by itself: look with <c>--do "wait 3"</c>.</summary>
internal static class ModifierSamples
{
    [Sample]
    public static void SealedPool() => Begin("SealedPool");

    [Sample]
    public static void Draft() => Begin("CustomizedOpening");

    /// <summary>More than the ribbon holds: a click on its dots lists them.</summary>
    [Sample]
    public static void ModifiedRun() =>
        Begin("GrimExchange", "OnlyRiskyChests", "RestlessJourney", "CursedInventory", "TaintedBag", "MaskSalesman", "Overclocked");

    private static void Begin(params string[] modifiers)
    {
        new Profile { Modifiers = modifiers }.Save();
        World.Current.Scenes.Load("BattleScene");
    }
}
