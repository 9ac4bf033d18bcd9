namespace Ondrel;

/// <summary>What a unit can be seen to do. Clips are called like these.</summary>
public enum AnimationType
{
    Starting,
    Idle,
    Attack,
    Skill,
    ReceiveDamage,
    Die,
    LoseHeart,
    IdleHalfHP = 8,
    IdleAlmostDead,
    DieIdle,
    Open,
    Close,
    Critical,
    Dodge,

    /// <summary>None was chosen.</summary>
    Null,
    SkillIdle,
    IdleQuarterHP,
    Idle1,
    Idle2,
    Idle3,
    Attack1,
    Attack2,
    Attack3,
    Skill1,
    Skill2,
    Skill3,
}

/// <summary>What follows an animation.</summary>
public enum AnimationChangeType
{
    ReturnToPrevious,
    StayInTheNewAnimationNotLooping,
    StayInTheNewAnimationLooping,
    ReturnToIdleAnimation,
}

/// <summary>A short change of a whole body.</summary>
public enum VisualEffectType
{
    Blink,
    Purify,
    Corrupt,
}
