using System.Text.Json.Serialization;

namespace Ondrel;

public enum RunTypeEnum
{
    None,
    DailyRun,
    ModdedRun,
}

/// <summary>The history of past runs. The names of its members stand in the players' files.</summary>
public sealed class RunStatsData
{
    public const int MostRuns = 100;

    public static RunStatsData Instance => World.Current.Get<RunStatsData>();

    /// <summary>Oldest first.</summary>
    [JsonPropertyName("datas")]
    public List<RunData> Datas { get; set; } = [];

    public void Append(RunData run)
    {
        while (Datas.Count >= MostRuns)
            Datas.RemoveAt(0);
        Datas.Add(run);
    }

    /// <summary>One past run. It names all things by their assets, of which some may no longer exist.</summary>
    public sealed record RunData
    {
        public const string Victory = "Victory",
            Defeat = "Defeat";

        [JsonPropertyName("playedDate")]
        public string PlayedDate { get; init; } = "";

        /// <summary>Such as "1h 3m 0s".</summary>
        [JsonPropertyName("runTime")]
        public string RunTime { get; init; } = "";

        [JsonPropertyName("character")]
        public string Character { get; init; } = "";

        [JsonPropertyName("winLose")]
        public string WinLose { get; init; } = Defeat;

        [JsonPropertyName("difficulty")]
        public string Difficulty { get; init; } = "Normal";

        /// <summary>The views of the visited nodes, area after area.</summary>
        [JsonPropertyName("path")]
        public List<string> Path { get; init; } = [];

        [JsonPropertyName("blessings")]
        public List<string> Blessings { get; init; } = [];

        [JsonPropertyName("sentinels")]
        public RuntimeCompanionSaveList Sentinels { get; init; } = new();

        [JsonPropertyName("diceInventorySave")]
        public DiceInventorySave DiceInventorySave { get; init; } = new();

        [JsonPropertyName("runScoreXP")]
        public int RunScoreXP { get; init; }

        [JsonPropertyName("anomalyLevel")]
        public int AnomalyLevel { get; init; }

        [JsonPropertyName("ondrelLevel")]
        public int OndrelLevel { get; init; }

        [JsonPropertyName("runeSaves")]
        public RuneSaves RuneSaves { get; init; } = new();

        [JsonPropertyName("modifiersList")]
        public List<string> ModifiersList { get; init; } = [];

        [JsonPropertyName("runType")]
        public RunTypeEnum RunType { get; init; }
    }
}
