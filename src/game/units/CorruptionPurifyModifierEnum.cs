namespace Ondrel;

/// <summary>Where an amount of purifying or corruption comes from, for those that treat it differently.</summary>
public enum CorruptionPurifyModifierEnum
{
    NONE,

    /// <summary>Passes every defence.</summary>
    PIERCE,
    AFFLICTIONRELIEF,
    ANCHORJUDGEMENTINFINITY,
    HEALBOT,
    ANOMALY,
    FORCEFULSTREAM,
    CANTBEINCREASEDCORRUPTION,
    RANDOMPURIFYRANDOMCONFUSE,

    /// <summary>Endless, and yet it goes through everything that changes amounts.</summary>
    ELDRITCHCONNECTIONINFINITY,
}
