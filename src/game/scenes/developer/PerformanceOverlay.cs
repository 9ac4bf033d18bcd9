using System.Diagnostics;

namespace Ondrel.Scenes;

/// <summary>How many pictures a second are drawn, how long the longest of them took, and what memory the game holds.</summary>
public sealed class PerformanceOverlay : Renderable
{
    private const double SecondsBetweenReadings = .5;

    private Label label = null!;
    private long readingBegan,
        lastPicture;
    private double longest;
    private int pictures;

    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("Performance", Layers.Notices);
        screen.Add<PerformanceOverlay>(overlay => overlay.label = DeveloperTools.AddText(screen, 700, 400, 400, 120));
        return screen;
    }

    /// <summary>It shows nothing itself, but is drawn once with every picture.</summary>
    public override void Draw(DrawList list)
    {
        pictures++;
        longest = Math.Max(longest, Stopwatch.GetElapsedTime(lastPicture).TotalMilliseconds);
        lastPicture = Stopwatch.GetTimestamp();
    }

    protected override void OnActivated() => BeginReading();

    protected override void Step()
    {
        var seconds = Stopwatch.GetElapsedTime(readingBegan).TotalSeconds;
        if (seconds < SecondsBetweenReadings)
            return;
        label.Text = $"""
            {pictures / seconds:0} pictures a second
            longest {longest:0.0} ms
            {GC.GetTotalMemory(forceFullCollection: false) / (1 << 20)} MB
            """;
        BeginReading();
    }

    private void BeginReading()
    {
        readingBegan = Stopwatch.GetTimestamp();
        lastPicture = readingBegan;
        longest = 0;
        pictures = 0;
    }
}
