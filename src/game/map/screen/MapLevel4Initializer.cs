namespace Ondrel;

/// <summary>Fits the look of the Heart's tower to the number of oracles that guard it.</summary>
public sealed class MapLevel4Initializer : Component
{
    /// <summary>Those for few oracles first.</summary>
    public IReadOnlyList<Look> Looks { get; set; } = [];

    /// <summary>The veins that run along the oracles' rows.</summary>
    public IReadOnlyList<MapSideDetail> RapportMasks { get; set; } = [];

    public void Show(int oracles)
    {
        var shown = Looks.LastOrDefault(look => look.Oracles <= oracles) ?? Looks[0];
        foreach (var look in Looks)
            look.Jewels.SetActive(look == shown);
        foreach (var mask in RapportMasks)
            mask.SetHeight(shown.VeinHeight);
    }

    public sealed record Look(int Oracles, IReadOnlyList<SceneObject> Jewels, float VeinHeight);
}
