namespace Ondrel;

/// <summary>Fits the look of the Heart's tower to the number of oracles that guard it.</summary>
public sealed class MapLevel4Initializer : Component
{
    public SceneObject[] FightOneOracleSprites { get; set; } = [];

    public SceneObject[] FightTwoOracleSprites { get; set; } = [];

    public SceneObject[] FightThreeOracleSprites { get; set; } = [];

    /// <summary>The veins that run along the oracles' rows.</summary>
    public MapSideDetail[] RapportMasks { get; set; } = [];

    public float FightTwoOracleRapportMaskMinHeight { get; set; }

    public float FightSixOracleRapportMaskMinHeight { get; set; }

    public void OnSetupMapFightTwoCorruptedOracleEvent() => Show(FightTwoOracleSprites, FightTwoOracleRapportMaskMinHeight);

    public void OnSetupMapFightSixCorruptedOracleEvent() => Show(FightThreeOracleSprites, FightSixOracleRapportMaskMinHeight);

    private void Show(SceneObject[] sprites, float height)
    {
        FightOneOracleSprites.SetActive(false);
        sprites.SetActive(true);
        foreach (var mask in RapportMasks)
            mask.SetHeight(height);
    }
}
