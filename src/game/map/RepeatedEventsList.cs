using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>The names of all events that the run has drawn, entered or not: later draws avoid them.</summary>
public sealed class RepeatedEventsList
{
    public static RepeatedEventsList Instance => World.Current.Get<RepeatedEventsList>();

    /// <summary>The part that is saved.</summary>
    public Names Data { get; set; } = new();

    public void OnResetToStartRunState() => Data.Value.Clear();

    public sealed class Names
    {
        [JsonPropertyName("value")]
        public List<string> Value { get; init; } = [];
    }
}
