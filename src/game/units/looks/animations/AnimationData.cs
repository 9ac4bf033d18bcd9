namespace Ondrel;

/// <summary>How an enemy leaves once it is purified.</summary>
public enum AnimalPurifiedAnimation
{
    FleeAway,
    StayInPlace,
    Vanish,
}

/// <summary>The clip behind one of the things that a unit can be seen to do.</summary>
public sealed class AnimationState
{
    public AnimationType AnimationType { get; init; }

    public Clip Clip { get; init; } = null!;

    /// <summary>The unit turns into this figure, and keeps it until another animation names another.</summary>
    public string? Figure { get; init; }

    /// <summary>What a unit of a mod shows, which has pictures in place of a figure.</summary>
    public Sprite? ModdedSprite { get; init; }
}

/// <summary>The body of a kind of unit, and what it can do.</summary>
[Kind("animations")]
public sealed class AnimationData : DataAsset
{
    /// <summary>By its name in the gallery: "animals/crab".</summary>
    public string Figure { get; init; } = "";

    public bool LooksRight { get; init; }

    /// <summary>The first of a kind counts.</summary>
    [Stored]
    public IReadOnlyList<AnimationState> AnimationStates { get; set; } = [];

    /// <summary>What it does in its own way, where it shares the rest with others.</summary>
    [Stored]
    public IReadOnlyList<AnimationState> OwnAnimationStates { get; set; } = [];

    /// <summary>How the animal runs away once it is free.</summary>
    public Clip? FleeClip { get; init; }

    /// <summary>For enemies that do some things in their own way.</summary>
    public CustomAnimationData? CustomAnimationData { get; init; }

    public AnimalPurifiedAnimation AnimalPurifiedAnimation { get; init; }

    public bool EnableAfterVanishAnimationLogic { get; init; }

    public bool EnableCustomBeingPurifiedAnimationRoutine { get; init; }

    /// <summary>Played by the extra attack in place of the usual one.</summary>
    public AnimationType? OverCorruptionAnimationType { get; init; }

    /// <summary>The custom data picks the animation of the extra attack.</summary>
    public bool EnableCustomOverCorruptionAnimationComplex { get; init; }

    public bool DontReturnToPreviousAnimationAfterOverCorruptAnimation { get; init; }

    /// <summary>The custom data picks the attack animation.</summary>
    public bool EnableCustomAttackAnimationLogic { get; init; }

    public bool UseCustomAttackAnimationLogicOnOverCorruptionAttack { get; init; }

    /// <summary>What follows the attack, if not a return to what was before.</summary>
    public AnimationChangeType? CustomAttackAnimationChangeType { get; init; }

    public bool OndrelFirstPhase { get; init; }

    public bool CollapsedOndrel { get; init; }

    public bool OndrelSecondPhase { get; init; }

    /// <summary>The unit has still pictures in place of a figure.</summary>
    public bool Modded { get; private set; }

    public Clip IdleClip => GetAnimationByType(AnimationType.Idle)!.Clip;

    /// <summary>For a figure outside a battle, which has no unit to move it.</summary>
    public void ShowIdle(FigureRenderer figure)
    {
        figure.Freeze(Figure);
        figure.LooksRight = LooksRight;
        figure.Play(IdleClip, isLooping: true);
    }

    public Sprite? GetModdedSpriteByType(AnimationType type) => GetAnimationByType(type)?.ModdedSprite;

    /// <summary>One picture for the unit as long as it stands, and one for when it is broken. Without one nothing is seen.</summary>
    public void SetupModded(Sprite? idleSprite, Sprite? brokenSprite)
    {
        Modded = true;
        OwnAnimationStates = [];
        AnimationStates =
        [
            new()
            {
                AnimationType = AnimationType.Idle,
                Clip = new() { Seconds = 0 },
                ModdedSprite = idleSprite,
            },
            new()
            {
                AnimationType = AnimationType.Die,
                Clip = new() { Seconds = 0 },
                ModdedSprite = brokenSprite,
            },
        ];
    }

    public AnimationState? GetAnimationByType(AnimationType type) =>
        OwnAnimationStates.Concat(AnimationStates).FirstOrDefault(state => state.AnimationType == type);

    public bool HasAnimation(AnimationType type) => GetAnimationByType(type) is not null;

    public float GetAnimationDuration(AnimationType type) => GetAnimationByType(type)?.Clip.Seconds ?? 0;

    protected override void Check(AssetCheck check)
    {
        foreach (var figure in OwnAnimationStates.Concat(AnimationStates).Select(state => state.Figure).OfType<string>().Prepend(Figure))
            check.That(Gallery.Shared.TryFind(figure) is not null, $"There is no figure {figure}", nameof(Figure));
        check.That(HasAnimation(AnimationType.Idle), "Every unit has an idle animation", nameof(AnimationStates));
    }
}

/// <summary>Zavez does everything in the usual way.</summary>
public sealed class ZavezCustomAnimationData : CustomAnimationData;
