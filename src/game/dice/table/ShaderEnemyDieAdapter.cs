namespace Ondrel;

/// <summary>Gives an enemy's die a red shine, and leaves all other dice of its material as they are.</summary>
public sealed class ShaderEnemyDieAdapter : Component
{
    private const int Red = 3;

    public Renderable DieGalaxy { get; set; } = null!;

    protected override void Wake()
    {
        DieGalaxy.Material = DieGalaxy.Material?.Copy() ?? new("Galaxy", "Plain");
        DieGalaxy.Material.SetInt("_RedMultiply", Red);
    }
}
