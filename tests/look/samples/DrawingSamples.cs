namespace Ondrel.Look;

/// <summary>What the engine can draw and the game doesn't use.</summary>
internal static class DrawingSamples
{
    private const int EnemyLayer = 6;

    /// <summary>Two thick covers lie over a battle, and the gauges of the enemies are seen through the upper one.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void GrabPass()
    {
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            enemy.SetLayerAndChildLayers(EnemyLayer);
        World.Current.Get<View>().RendererFeatures.Add(new() { LayerMask = 1 << EnemyLayer });
        var screen = Widgets.NewScreen("Covers", Layers.Notices);
        screen.NewCover("Night").Add<Plain>(static cover => cover.Color = Colors.Night);
        screen.NewCover("Window").Add<Plain>(static cover => cover.Material = new("Window", "Grabbed"));
    }
}
