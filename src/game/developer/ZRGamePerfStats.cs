/*
 * Add builds the screen and puts this component on its column of rows. Wake then reads the
 * engine's counters, OnActivated creates a line for each tracked one that exists, and Step writes
 * the current values into them. OnDeactivated removes the lines again, so the overlay can be
 * switched off and on without leftovers. The pairs in actualStats tie each counter to its line.
 */
using System.Text;

namespace Ondrel;

/// <summary>Shows where the time of each picture goes and what the game holds, one line for each of the engine's counters.</summary>
public sealed class ZRGamePerfStats : Component
{
    private const int MB = 1048576;

    private const float Width = 560,
        Top = 84;

    private static readonly ZRLog<ZRGamePerfStats> Log = new();

    /// <summary>
    /// The names must equal those of the engine's counters, letter for letter. Their order here is
    /// the order of the lines.
    /// </summary>
    private static readonly string[] StatsToTrack =
    [
        "Garbage Collection",
        "Frame",
        "Main Thread",
        "Wait For Frame Rate",
        "Draw Picture",
        "Present Picture",
        "Build Scene",
        "Activate Objects",
        "Instantiate",
        "Wake Instances",
        "Video Reserved Memory",
        "Video Used Memory",
        "System Used Memory",
        "Total Used Memory",
        "Total Reserved Memory",
        "Scene Object Count",
        "Animation Clip Count",
        "Draw Calls Count",
        "Render Texture Changes Count",
    ];

    /// <summary>
    /// Filled only while the component is active; Step relies on every field in it still existing.
    /// </summary>
    private readonly List<(Counter Recorder, ZRGamePerfStatsField Field)> actualStats = [];
    private Counter[] availableStats = [];

    public Template GameStatsFieldTemplate { get; set; } = null!;

    /// <summary>In the upper right corner, over every scene.</summary>
    public static SceneObject Add()
    {
        var screen = Widgets.NewScreen("Performance", Layers.Notices);
        // One line more than there are names, which leaves some room: 19 names give the height of
        // 20 lines.
        var height = ZRGamePerfStatsField.Height * (StatsToTrack.Length + 1);
        // On a screen 1920 wide, the left edge lies at 1360, so the panel ends at the right
        // border.
        var ground = new Box(screen).At(1920 - Width, Top, Width, height);
        ground.Object.Add<Plain>(static ground => ground.Color = Colors.Night.WithAlpha(.7f));
        var rows = ground.Column(gap: 0).Aligned(.5f, .5f);
        // OnActivated creates its lines from this template, so it has to be set before the
        // component becomes active.
        rows.Object.Add<ZRGamePerfStats>(static stats => stats.GameStatsFieldTemplate = new("Counter", BuildField) { IsRect = true });
        return screen;
    }

    /// <summary>Every counter that the engine has, written to the log as well.</summary>
    public static Counter[] EnumerateProfilerStats()
    {
        // Sorted by category and then by name, which makes the log readable; the search by name
        // doesn't depend on it.
        Counter[] stats =
        [
            .. World
                .Current.Get<Profiler>()
                .Counters.OrderBy(static stat => stat.Category, StringComparer.CurrentCulture)
                .ThenBy(static stat => stat.Name, StringComparer.CurrentCulture),
        ];
        var text = new StringBuilder("Available stats:\n");
        foreach (var stat in stats)
            text.Append($"{stat.Category}\t\t - {stat.Name}\t\t - {stat.Unit}\n");
        Log.Debug(text.ToString());
        return stats;
    }

    /// <summary>
    /// Read once, before the first activation needs it. Counters that the engine gains later are
    /// not found.
    /// </summary>
    protected override void Wake() => availableStats = EnumerateProfilerStats();

    protected override void OnActivated()
    {
        foreach (var name in StatsToTrack)
        {
            // A name without a counter is passed over and leaves no empty line.
            if (Array.Find(availableStats, stat => stat.Name == name) is not { } stat)
                continue;
            var field = GameStatsFieldTemplate.Create(Object).Get<ZRGamePerfStatsField>()!;
            field.Setup(stat);
            actualStats.Add((stat, field));
        }
    }

    protected override void OnDeactivated()
    {
        foreach (var (_, field) in actualStats)
            field.Object.Destroy();
        // Without this, Step would write to destroyed fields, and the next activation would add a
        // second set.
        actualStats.Clear();
    }

    protected override void Step()
    {
        foreach (var (recorder, field) in actualStats)
            field.FieldData.Text = Write(recorder.Read(), recorder.Unit);
    }

    private static void BuildField(SceneObject row)
    {
        new Box(row).Sized(height: ZRGamePerfStatsField.Height);
        row.Add<ZRGamePerfStatsField>();
    }

    /// <summary>
    /// Nanoseconds become milliseconds with two decimals, so 16600000 reads 16.60. Bytes become
    /// whole units of 1048576, rounded down, so 1572864 reads 1. Other units are shown as they are.
    /// </summary>
    private static string Write(long value, CounterUnit unit) =>
        unit switch
        {
            CounterUnit.TimeNanoseconds => $"{value * .000001f:0.00}",
            CounterUnit.Bytes => $"{value / MB}",
            _ => $"{value}",
        };
}
