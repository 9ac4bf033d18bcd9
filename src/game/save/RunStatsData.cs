using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>The history of past runs, oldest first. Nothing records a run yet; what a save holds is kept as it is.</summary>
public sealed class RunStatsData
{
    public static RunStatsData Instance => World.Current.Get<RunStatsData>();

    [JsonPropertyName("datas")]
    public List<JsonObject> Datas { get; set; } = [];
}
