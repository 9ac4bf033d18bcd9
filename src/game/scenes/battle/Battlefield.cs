namespace Ondrel.Scenes;

/// <summary>The area behind the units, and the table before them.</summary>
public static class Battlefield
{
    public static EnviromentInitializer Add()
    {
        var table = new SceneObject("Table");
        table.Add<Canvas>(Layers.Table.ApplyTo);
        table.NewSprite("battle/table");
        return new SceneObject("Scenery").Add<EnviromentInitializer>();
    }
}
