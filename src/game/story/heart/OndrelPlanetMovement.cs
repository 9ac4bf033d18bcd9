namespace Ondrel;

/// <summary>The heroes' worlds cross the sky of the Heart from right to left, one after the other.</summary>
[OnlySeen]
public sealed class OndrelPlanetMovement : Component
{
    private float travelled;
    private int currentPlanetIndex;

    public SpriteRenderer PlanetSpriteRenderer { get; set; } = null!;

    public IReadOnlyList<Sprite> PlanetSprites { get; set; } = [];

    public Vector3 StartingPosition { get; set; }

    public float MovementAmount { get; set; }

    /// <summary>Units a second.</summary>
    public float PlanetSpeed { get; set; }

    protected override void Step()
    {
        travelled += PlanetSpeed * World.Clock.Delta;
        if (travelled >= MovementAmount)
        {
            travelled = 0;
            currentPlanetIndex = (currentPlanetIndex + 1) % PlanetSprites.Count;
            PlanetSpriteRenderer.Sprite = PlanetSprites[currentPlanetIndex];
        }
        Transform.LocalPosition = StartingPosition - Vector3.UnitX * travelled;
    }
}
