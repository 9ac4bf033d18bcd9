using System.Collections.Concurrent;

namespace Ondrel.Scenes;

/// <summary>The last lines of the log, over whatever goes on.</summary>
public sealed class DebugConsole : Component
{
    private readonly RecentLines lines = World.Current.Get<RecentLines>();
    private Label label = null!;
    private int shownCount = -1;

    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("Console", Layers.Notices);
        screen.Add<DebugConsole>(console => console.label = DeveloperTools.AddText(screen, 0, 0, 1840, 1020));
        return screen;
    }

    protected override void Step()
    {
        if (lines.Count == shownCount)
            return;
        shownCount = lines.Count;
        label.Text = lines.ToString();
    }
}

/// <summary>Listens to the log from the first question on: a console is mostly opened after something has happened.</summary>
public sealed class RecentLines
{
    private const int MostLines = 34,
        LongestLine = 200;

    private readonly ConcurrentQueue<string> lines = [];

    public RecentLines() => World.Current.Log.Sink += Write;

    /// <summary>Of all lines so far, also those that are forgotten.</summary>
    public int Count { get; private set; }

    public override string ToString() => string.Join('\n', lines);

    private void Write(string line)
    {
        lines.Enqueue(line.Length > LongestLine ? line[..LongestLine] + "…" : line);
        if (lines.Count > MostLines)
            lines.TryDequeue(out _);
        Count++;
    }
}
