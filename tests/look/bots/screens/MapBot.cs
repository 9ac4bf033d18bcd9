using System.Numerics;

namespace Ondrel.Look;

/// <summary>Climbs the tower by whichever way the run's seed suggests, and never goes back into a shop.</summary>
internal sealed class MapBot : ScreenBot
{
    /// <summary>Further from the middle, a node is out of the picture or behind the upper bar.</summary>
    private const float Reach = 4;

    private static readonly Vector2 BesideTower = new(8, 0);

    public override bool IsUp => MapManager.InstanceOrNull is { IsWaitingForChoice: true } or { IsOpened: true };

    /// <summary>A map that is only looked at covers the screen that it was opened from.</summary>
    public override int Layer => 10;

    public override void Play()
    {
        var screen = MapManager.Instance;
        var map = MapHandler.Instance;
        if (screen.IsOpened)
        {
            Gestures.Click(screen.BackButton.Object);
            return;
        }
        Node[] ways = [.. screen.EnterableNodes.Where(node => node.AreaLevelIndex > map.CurrentAreaLevelIndex)];
        var way = ways[new Random(map.GetSeedWithCurrentMapPlayerTracker()).Next(ways.Length)];
        var height = Gestures.PlaceOf(way.Object).Y;
        if (Math.Abs(height) > Reach && Gestures is not PadGestures)
            Gestures.Drag(static () => BesideTower, () => BesideTower - new Vector2(0, Math.Sign(height) * Reach));
        else
            Gestures.Click(way.Object);
        Gestures.Leave();
    }
}
