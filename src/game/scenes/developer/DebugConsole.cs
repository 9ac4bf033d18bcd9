namespace Ondrel.Scenes;

/// <summary>The last lines of the log, over whatever goes on.</summary>
public sealed class DebugConsole : Component
{
    private const int LineCount = 34,
        LongestLine = 200;

    private readonly Queue<string> lines = [];
    private Label label = null!;

    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("Console", Layers.Notices);
        screen.Add<DebugConsole>(console => console.label = DeveloperTools.AddText(screen, 0, 0, 1840, 1020));
        return screen;
    }

    protected override void OnActivated() => World.Log.Sink += Write;

    protected override void OnDeactivated() => World.Log.Sink -= Write;

    private void Write(string line)
    {
        lines.Enqueue(line.Length > LongestLine ? line[..LongestLine] + "…" : line);
        if (lines.Count > LineCount)
            lines.Dequeue();
        label.Text = string.Join('\n', lines);
    }
}
