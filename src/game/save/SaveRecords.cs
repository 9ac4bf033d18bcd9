using System.Text.Json.Serialization;

namespace Ondrel;

// The names of these records' members stand in the players' files.

public sealed class ScoreXPItemDataRuntimeSaveList
{
    public List<ScoreXPItemDataRuntimeSave> ScoreXPItemDataRuntimeSave { get; init; } = [];
}

public sealed record ScoreXPItemDataRuntimeSave(
    [property: JsonPropertyName("scoreXPItemDataName")] string ScoreXPItemDataName = "",
    [property: JsonPropertyName("scoreXPItemAmount"), Range(0, SaveSystem.MostCounted)] int ScoreXPItemAmount = 0
);

/// <summary>Which set of which mod was chosen.</summary>
public sealed record ModSetSave(string PublishedId, string SetId);
