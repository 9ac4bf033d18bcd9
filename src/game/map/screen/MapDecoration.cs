namespace Ondrel;

/// <summary>Ornaments that run down a side of the tower. More hang there than any tower needs, and a mask cuts them to length.</summary>
public sealed class MapSideDetail : Component
{
    /// <summary>The ornaments hang from the mask's upper edge, so they keep their places.</summary>
    public void SetHeight(float height) => ((RectTransform)Transform).SetSizeDeltaY(height);
}

/// <summary>The socket that a view sits in. It moves out from under the view, so that it keeps its size when the view grows.</summary>
public sealed class HoleSlotReparent : Component
{
    protected override void Start()
    {
        Object.SetParent(Object.Parent!.Parent);
        Object.SiblingIndex = 0;
        Object.SetActive(false);
        InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => Object.OrNull()?.SetActive(true));
    }
}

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
