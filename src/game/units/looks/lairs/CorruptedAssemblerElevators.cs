/*
 * Plays the lifts beside the assembler on two occasions. When OnSpawnSentinels is raised on the
 * minion channel, Fabricate runs a glow and the working clip on one side or both. When the owner
 * takes fatal damage, Accompany in the base class ends in OnOwnerPurified, and Break then shakes
 * and darkens both sides while the lamps fade. The waiting is done in routines, so the public
 * methods return before the animations are over.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The lifts on both sides of the assembler: they bring up the sentinels that it builds, and break down with it.</summary>
public sealed class CorruptedAssemblerElevators : EnemyEnvironment
{
    public IReadOnlyList<FigureRenderer> SkeletonAnimationsLeft { get; set; } = [];

    public IReadOnlyList<FigureRenderer> SkeletonAnimationsRight { get; set; } = [];

    /// <summary>The blighted light over the lifts.</summary>
    public SpriteRenderer? Lamps { get; set; }

    public Clip Skill { get; set; } = null!;

    public Clip Idle { get; set; } = null!;

    public Clip Die { get; set; } = null!;

    /// <summary>How slowly the elevators sink into their broken state.</summary>
    public float DefeatedSkeletonAnimationDefaultMixDuration { get; set; } = 2.4f;

    public float DelayToStartPurifiedSkeletonAnimation { get; set; } = .5f;

    public float ShakeAmount { get; set; } = .08f;

    public SoundEvent? FabricatingSentinelsSFX { get; set; }

    public Template? FabricateSentinelsVFX { get; set; }

    private static CurrentCorruptedAnimals Animals => CurrentCorruptedAnimals.Instance;

    /// <summary>With the assembler alone both sides work, else the one that is free.</summary>
    public void OnSpawnSentinels()
    {
        // At least one animal must be active, because the first entry is read whenever the count
        // is not 1. With the assembler first of two, the left side works; with a sentinel first,
        // the right side does.
        var active = Animals.ActiveCorruptedAnimals;
        var assembler = Animals.GetCorruptionSource();
        assembler?.SpriteControl.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.ReturnToPrevious);
        // With three or more animals active the lifts still move, but without this sound.
        if (active.Count <= 2)
            SFXHandler.InstanceOrNull?.PlaySFX(FabricatingSentinelsSFX);
        if (active.Count == 1 || active[0] == assembler)
            Run(Fabricate(SkeletonAnimationsLeft));
        if (active.Count == 1 || active[0] != assembler)
            Run(Fabricate(SkeletonAnimationsRight));
    }

    public void OnCorruptedAssemblerPurified()
    {
        foreach (var side in (ReadOnlySpan<IReadOnlyList<FigureRenderer>>)[SkeletonAnimationsLeft, SkeletonAnimationsRight])
            Run(Break(side));
        Change(SecondsToChange, way => Lamps?.SetAlpha(1 - way));
    }

    protected override void OnOwnerPurified() => OnCorruptedAssemblerPurified();

    protected override void Start() => Object.When(MinionChannels.Current.OnSpawnSentinels, OnSpawnSentinels);

    private IEnumerator Fabricate(IReadOnlyList<FigureRenderer> side)
    {
        // The glow appears at the first lift of the side, so a side needs at least one lift once a
        // template is set.
        if (FabricateSentinelsVFX is { } glow)
            VFXHandler.InstanceOrNull?.SpawnVFX(glow, side[0].Transform.Position);
        foreach (var lift in side)
            lift.Play(Skill, isLooping: false);
        // Waits out the length of the working clip, so that Idle does not cut it short.
        yield return Wait.Seconds(Skill.Seconds);
        foreach (var lift in side)
            lift.Play(Idle, isLooping: false);
    }

    private IEnumerator Break(IReadOnlyList<FigureRenderer> side)
    {
        // With the defaults this is .5 + 2.4 = 2.9 seconds of shaking, counted from now. The
        // blight fades over the same length but starts after the delay, so it is gone at 3.4
        // seconds, half a second after the shaking ends.
        var seconds = DelayToStartPurifiedSkeletonAnimation + DefeatedSkeletonAnimationDefaultMixDuration;
        foreach (var lift in side)
            RoutineUtility.ShakeRoutine(this, lift.Transform, seconds, ShakeAmount);
        yield return Wait.Seconds(DelayToStartPurifiedSkeletonAnimation);
        foreach (var lift in side)
        {
            lift.Play(Die, isLooping: false);
            lift.MixSeconds = DefeatedSkeletonAnimationDefaultMixDuration;
            Change(seconds, way => lift.Blight = 1 - way);
        }
    }
}
