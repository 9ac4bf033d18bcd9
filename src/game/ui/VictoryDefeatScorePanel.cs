namespace Ondrel;

/// <summary>The score of a run.</summary>
public static class VictoryDefeatScorePanel
{
    /// <summary>The game sends nothing to anybody.</summary>
    public static void SendEndOfTheRunAnalytics(
        bool victory,
        int runScoreXP,
        int characterBeforeScoreLevel,
        int characterLevel,
        bool isStartingNewRun
    ) { }
}
