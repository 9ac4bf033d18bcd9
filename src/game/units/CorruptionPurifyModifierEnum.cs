namespace Ondrel;

/// <summary>Where an amount of purifying or corruption comes from, for those that treat it differently.</summary>
public enum CorruptionPurifyModifierEnum
{
    NONE,

    /// <summary>Passes every defence.</summary>
    PIERCE,

    /// <summary>From the two effects that act as a turn ends. Blessings can let it through a light shield.</summary>
    AFFLICTIONRELIEF,

    /// <summary>Says where an endless purifying comes from, and changes nothing.</summary>
    ANCHORJUDGEMENTINFINITY,

    /// <summary>From a sentinel's robot. What the player has no need of goes on to the enemies.</summary>
    HEALBOT,

    /// <summary>From a difficulty level. Nothing raises it, and only shields and barriers hold it off.</summary>
    ANOMALY,

    /// <summary>From the effect of that name. The unit's own effects don't raise it.</summary>
    FORCEFULSTREAM,

    /// <summary>Nothing raises it, neither at the caster nor at the target.</summary>
    CANTBEINCREASEDCORRUPTION,

    /// <summary>From a die that finds its target by itself.</summary>
    RANDOMPURIFYRANDOMCONFUSE,

    /// <summary>Endless, and yet it goes through everything that changes amounts.</summary>
    ELDRITCHCONNECTIONINFINITY,
}
