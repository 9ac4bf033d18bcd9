namespace Ondrel.Scenes;

/// <summary>The area behind the units, and the table before them.</summary>
public static class Battlefield
{
    public static EnviromentInitializer Add()
    {
        var table = new SceneObject("Table");
        table.Add<Canvas>(canvas =>
        {
            canvas.SortingLayer = SortingLayer.Background;
            canvas.Order = 1;
        });
        table.NewSprite("battle/table");
        return new SceneObject("Scenery").Add<EnviromentInitializer>();
    }
}
