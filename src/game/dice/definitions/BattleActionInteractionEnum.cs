namespace Ondrel;

/// <summary>What a battle action does, for modifiers that only touch some.</summary>
public enum BattleActionInteractionEnum
{
    PURIFY,
    CORRUPT,
    MANDATORY,
    SEAREQUIEM,
    AERIALNEEDLE,
    NONE,
}
