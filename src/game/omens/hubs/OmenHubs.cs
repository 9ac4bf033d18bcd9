namespace Ondrel;

/// <summary>
/// The hubs between the game and the blessings of the run at hand: held blessings join their hooks, and the battle calls them
/// at fixed points. The next run gets new ones, so that nothing of this one is left in them.
/// </summary>
public sealed class OmenHubs
{
    public static OmenHubs Current => World.Current.Get<OmenHubs>();

    public StartBattleStartEndTurnOmensHandler StartEnd { get; } = new();

    public MiscOmensHandler Misc { get; } = new();

    public PurifyOmensHandler Purify { get; } = new();

    public ZaroveOmensHandler Zarove { get; } = new();

    public VizuvodadOmensHandler Vizuvodad { get; } = new();

    public VadorezoOmensHandler Vadorezo { get; } = new();

    public VevuvuOmensHandler Vevuvu { get; } = new();

    public DuzuvOmensHandler Duzuv { get; } = new();

    public RavaviOmensHandler Ravavi { get; } = new();

    public static void Renew() => World.Current.Set(new OmenHubs());
}
