namespace Ondrel.Scenes;

/// <summary>The area behind the units, and the table before them.</summary>
public static class Battlefield
{
    /// <summary>Together they leave room between the units' feet and the table for dice, gauges and effects.</summary>
    private const float SceneryRaised = .4f,
        TableLowered = .54f;

    public static EnviromentInitializer Add()
    {
        var table = new SceneObject("Table");
        table.Add<Canvas>(Layers.Table.ApplyTo);
        table.NewSprite("battle/table", 0, -TableLowered);
        table.Add<LowerMenu>();
        var scenery = new SceneObject("Scenery");
        scenery.Transform.Position = new(0, SceneryRaised, 0);
        return scenery.Add<EnviromentInitializer>();
    }
}
