/*
 * Animates battle scenery tied to particular enemies: lifts that move while sentinels are spawned,
 * and sprites that fade once their enemy is purified. The base class subscribes on Wake to an
 * end-of-battle event and destroys the object shortly after it fires. The subclasses offer public
 * methods for the spawning or purifying, and hand their gradual changes to Change, which feeds a
 * callback with progress. Clips and scene objects start as null, so they must be assigned before
 * those methods are called.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Scenery that an enemy brings into the battle. It goes when the battle ends.</summary>
public class EnemyEnvironment : Component
{
    private const float DelayToStoreObject = .25f;

    protected const float SecondsToChange = 2.5f;

    public void OnStoreAllCorruptedAnimalsPurified() => InvokeAlternatives.Invoke(this, DelayToStoreObject, Object.Destroy);

    protected override void Wake() => Object.When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, OnStoreAllCorruptedAnimalsPurified);

    /// <summary>
    /// Clamping keeps an overshooting curve from pushing alpha or blight out of range: 1.02 becomes
    /// exactly 1, which also lets a callback test for the end with an equality.
    /// </summary>
    protected Routine Change(float seconds, Action<float> show) => Run(RoutineUtility.CurveRoutine(seconds, (_, way) => show(Math.Clamp(way, 0, 1))));
}

/// <summary>The lifts on both sides of the assembler: they bring up the sentinels that it builds, and break down with it.</summary>
public sealed class CorruptedAssemblerElevators : EnemyEnvironment
{
    public IReadOnlyList<FigureRenderer> SkeletonAnimationsLeft { get; set; } = [];

    public IReadOnlyList<FigureRenderer> SkeletonAnimationsRight { get; set; } = [];

    public Clip Skill { get; set; } = null!;

    public Clip Idle { get; set; } = null!;

    public Clip Die { get; set; } = null!;

    /// <summary>How slowly they sink into their broken state.</summary>
    public float DefeatedSkeletonAnimationDefaultMixDuration { get; set; } = 2.4f;

    public float DelayToStartPurifiedSkeletonAnimation { get; set; } = .5f;

    public float ShakeAmount { get; set; } = .08f;

    public SoundEvent? FabricatingSentinelsSFX { get; set; }

    public Template? FabricateSentinelsVFX { get; set; }

    private static CurrentCorruptedAnimals Animals => CurrentCorruptedAnimals.Instance;

    /// <summary>With the assembler alone both sides work, else the one that is free.</summary>
    public void OnSpawnSentinels()
    {
        // Needs at least one active enemy, because the list is indexed below whenever its count
        // isn't 1.
        var (active, assembler) = (Animals.ActiveCorruptedAnimals, Animals.GetCorruptionSource());
        assembler?.Get<SpriteControl>()!.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.ReturnToPrevious);
        if (active.Count <= 2) SFXHandler.Instance?.PlaySFX(FabricatingSentinelsSFX);
        // The assembler's place in the list tells which side is free: with the assembler first and
        // a sentinel second the left side runs, and with the order reversed the right side runs. A
        // count of 1 satisfies both conditions.
        if (active.Count == 1 || active[0] == assembler) Run(Fabricate(SkeletonAnimationsLeft));
        if (active.Count == 1 || active[0] != assembler) Run(Fabricate(SkeletonAnimationsRight));
    }

    public void OnCorruptedAssemblerPurified()
    {
        // Each side gets its own routine, so both break down at the same time rather than one
        // after the other.
        foreach (var side in (ReadOnlySpan<IReadOnlyList<FigureRenderer>>)[SkeletonAnimationsLeft, SkeletonAnimationsRight]) Run(Break(side));
    }

    private IEnumerator Fabricate(IReadOnlyList<FigureRenderer> side)
    {
        // The glow appears at the first lift only, so a side must not be empty when a template is
        // set.
        if (FabricateSentinelsVFX is { } glow) VFXHandler.Instance?.SpawnVFX(glow, side[0].Transform.Position, 6);
        foreach (var lift in side) lift.Play(Skill, isLooping: false);
        // Idle has to wait for the full length of Skill, or it would cut the working movement
        // short.
        yield return Wait.Seconds(Skill.Seconds);
        foreach (var lift in side) lift.Play(Idle, isLooping: false);
    }

    private IEnumerator Break(IReadOnlyList<FigureRenderer> side)
    {
        // With the defaults this is .5 + 2.4 = 2.9 seconds, so the shaking starts before the Die
        // clip and lasts through the slow mix into it.
        var seconds = DelayToStartPurifiedSkeletonAnimation + DefeatedSkeletonAnimationDefaultMixDuration;
        foreach (var lift in side) RoutineUtility.ShakeRoutine(this, lift.Transform, seconds, ShakeAmount);
        yield return Wait.Seconds(DelayToStartPurifiedSkeletonAnimation);
        foreach (var lift in side)
        {
            lift.Play(Die, isLooping: false);
            lift.MixSeconds = DefeatedSkeletonAnimationDefaultMixDuration;
            // Runs alongside the mix and takes Blight from 1 down to 0. It starts after the delay,
            // so with the defaults it ends about 3.4 seconds after the purifying.
            Change(seconds, way => lift.Blight = 1 - way);
        }
    }
}

/// <summary>What the parasite has overgrown comes to light again.</summary>
public sealed class SanctuaryParasiteEnvironment : EnemyEnvironment
{
    public SceneObject CorruptedSpritesSceneObject { get; set; } = null!;

    public SceneObject PurifiedSpritesSceneObject { get; set; } = null!;

    public void OnSanctuaryParasitePurified()
    {
        Object.SetActive(true);
        PurifiedSpritesSceneObject.SetActive(true);
        var (corrupted, purified) = (CorruptedSpritesSceneObject.AllBelow<SpriteRenderer>(), PurifiedSpritesSceneObject.AllBelow<SpriteRenderer>());
        // A cross-fade: at a progress of .25 the corrupted sprites stand at alpha .75 and the
        // purified ones at .25.
        Change(SecondsToChange, way =>
        {
            foreach (var sprite in corrupted) sprite.SetAlpha(1 - way);
            foreach (var sprite in purified) sprite.SetAlpha(way);
            // The exact comparison relies on the clamping in Change; the overgrown sprites are
            // switched off only once they are fully transparent.
            if (way == 1) CorruptedSpritesSceneObject.SetActive(false);
        });
    }
}

/// <summary>The embers round the beast go out with it.</summary>
public sealed class SmoulderingBeastEnvironment : EnemyEnvironment
{
    public IReadOnlyList<SpriteRenderer> CorruptedSprites { get; set; } = [];

    public void OnSmoulderingBeastPurified()
    {
        Object.SetActive(true);
        Change(SecondsToChange, way =>
        {
            // Only alpha changes here: the sprites end at 0 but stay active until the base class
            // destroys the scenery.
            foreach (var sprite in CorruptedSprites) sprite.SetAlpha(1 - way);
        });
    }
}
