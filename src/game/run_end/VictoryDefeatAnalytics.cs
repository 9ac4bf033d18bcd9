/*
 * Answers whether a run got as far as Ondrel's heart, and otherwise offers reporting methods with
 * empty bodies, so calling them changes nothing and sends nothing.
 */
namespace Ondrel;

/// <summary>What a service could be told at the end of a run. Nobody is.</summary>
public sealed class VictoryDefeatAnalytics : Component
{
    public const string VictoryParameter = "Victory",
        RunTimeParameter = "RunTime",
        ScoreParameter = "Score",
        BattleIndexParameter = "BattleIndex",
        BattleTypeParameter = "BattleType",
        BattleTimeParameter = "BattleTime",
        TurnCounterParameter = "TurnCounter",
        OndrelHeartReachedParameter = "OndrelHeartReached";

    /// <summary>
    /// False until set, so it has to be set before OndrelHeartReached is asked about a won run.
    /// </summary>
    public bool Victory { get; set; }

    /// <summary>
    /// A victory counts as having reached the heart wherever the map stands, and MapHandler is then
    /// not consulted; after a defeat the current position decides.
    /// </summary>
    public bool OndrelHeartReached() => Victory || MapHandler.Instance.IsOnOndrelsHeart;

    public void RunEndedAnalytics() { }

    public void PlayerEndedRunAnalytics() { }

    public void DefeatAnalytics() { }

    public void AnomalyOnlyAnalytics() { }

    public void DicePickedAnalytics() { }

    public void BlessingPickedAnalytics() { }

    public void SentinelEndOfTheRunAnalytics() { }

    public void MiscRunDataAnalytics() { }

    public void AreaEndedTimeAnalytics() { }

    public void BattleEndedTimeAnalytics() { }

    public void CharacterLevelUpAnalytics() { }

    public void AreaVictoryProgression() { }

    public void OndrelHeartProgressionAnalytics() { }
}
