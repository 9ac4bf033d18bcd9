namespace Ondrel;

/// <summary>The logics, under the names by which mods ask for them.</summary>
public sealed class OmenLogicList
{
    public static OmenLogicList Instance => World.Current.Get<OmenLogicList>();

    public IReadOnlyList<OmenLogic> OmenLogics { get; } = World.Current.Assets.All<OmenLogic>();

    /// <summary>By the name without "OmenLogic", in any case and with any spaces.</summary>
    public OmenLogic? GetOmenLogic(string omenLogicName) =>
        OmenLogics.FirstOrDefault(logic =>
            logic.Name.Replace("OmenLogic", "").Equals(omenLogicName.Replace(" ", ""), StringComparison.OrdinalIgnoreCase)
        );
}
