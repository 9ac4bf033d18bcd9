using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>The names of all events that the run has drawn, entered or not: later draws avoid them.</summary>
public sealed class RepeatedEventsList
{
    public static RepeatedEventsList Instance => World.Current.Get<RepeatedEventsList>();

    /// <summary>Saved as it is before an area's map is built.</summary>
    public EventNames Data { get; set; } = new();

    /// <summary>What nodes of this area have drawn in place of their own events. Building the map again doesn't bring these back.</summary>
    public EventNames Redrawn { get; set; } = new();

    public void OnResetToStartRunState()
    {
        Data.Value.Clear();
        Redrawn.Value.Clear();
    }

    /// <summary>Once the map stands again: later draws avoid what they would have avoided without the break.</summary>
    public void OnContinueRun() => Data.Value.AddRange(Redrawn.Value);

    public sealed class EventNames
    {
        [JsonPropertyName("value")]
        public List<string> Value { get; init; } = [];
    }
}
