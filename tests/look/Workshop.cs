namespace Ondrel.Look;

/// <summary>The game's world with scenes that no player sees, for whoever works on a part of it.</summary>
internal static class Workshop
{
    public static World NewWorld(int seed)
    {
        var world = Game.NewWorld(seed);
        world.Scenes.Register("DiceTable", DicePractice.Build);
        world.Scenes.Register("Units", UnitTrial.Build);
        world.Scenes.Register("Widgets", WidgetGallery.Build);
        world.Scenes.Register("Drawing", DrawingScene.Build);
        return world;
    }
}
