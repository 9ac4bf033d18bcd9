/*
 * Plays the goddess's defeat as one routine. It stops the battle music and resets the time scale,
 * lets her struggle or, with effects off, waits half a second, and then fades the corrupted
 * sprites into the purified ones. The corrupted objects are switched off only after that fade.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// The goddess struggles ever faster and screams; then the blight leaves the Heart, in the moment in which it leaves her.
/// </summary>
public sealed class OndrelBeingPurified : Component
{
    private const float TrembleSeconds = .2f,
        TremblePower = .4f,
        SecondsWithoutVFX = .5f;

    /// <summary>How long after each tremble the next thing comes.</summary>
    private static readonly float[] Pauses = [.5f, .4f, .3f, .4f, .2f, .4f, .2f, .2f, .2f, .2f, .2f, .2f, .2f];

    public IReadOnlyList<SpriteRenderer> CorruptedSprites { get; set; } = [];

    public IReadOnlyList<SceneObject> CorruptedSpritesSceneObject { get; set; } = [];

    public IReadOnlyList<SpriteRenderer> PurifiedSprites { get; set; } = [];

    public SceneObject PurifiedSpritesSceneObject { get; set; } = null!;

    public UnitsMiscData OndrelSecondPhaseUnitsMiscData { get; set; } = null!;

    public float DelayBeforeOndrelShake { get; set; }

    public float ShakePower { get; set; }

    public float ShakeDuration { get; set; }

    public Template OndrelScreamingVFXStartDefeatVFX { get; set; } = null!;

    public SoundEvent? OndrelSecondPhaseDefeatedSFX { get; set; }

    public void OnOndrelBeingPurified() => Run(Purify());

    private IEnumerator Purify()
    {
        BackgroundMusic.InstanceOrNull?.OnStopBattleBGM();
        GameplayHandler.Instance.ResetTimeScale();
        if (VFXHandler.AreEffectsOn)
            yield return Struggle();
        else
            yield return Wait.Seconds(SecondsWithoutVFX);
        // Without a duration of her own the fade takes 0 seconds.
        var seconds = OndrelSecondPhaseUnitsMiscData.CustomDefeatedSkeletonAnimationDefaultMixDuration ?? 0;
        // Must be active before the fade, or the rising alpha of its sprites would not be seen.
        PurifiedSpritesSceneObject.SetActive(true);
        foreach (var light in Object.AllBelow<BossLight>())
            light.Lift(seconds);
        yield return RoutineUtility.CurveRoutine(seconds, (_, way) => CrossFade(Math.Clamp(way, 0, 1)));
        // Waits for the end of the fade; any sooner and the old picture would vanish at one
        // stroke.
        foreach (var thing in CorruptedSpritesSceneObject)
            thing.SetActive(false);
    }

    private IEnumerator Struggle()
    {
        var ondrel = World.Scenes.FindFirst<CorruptedAnimalSpriteControl>()!.SkeletonTransform!;
        yield return Wait.Seconds(DelayBeforeOndrelShake);
        SFXHandler.InstanceOrNull?.PlaySFX(OndrelSecondPhaseDefeatedSFX);
        foreach (var pause in Pauses)
        {
            // Runs beside the pause and is not waited for. A pause of .5 leaves .3 seconds of
            // stillness after the tremble, while one of .2 brings the next tremble as this one
            // ends, so that she seems to shake without rest.
            Run(RoutineUtility.ShakeRoutineEnumerator(ondrel, TrembleSeconds, TremblePower));
            yield return Wait.Seconds(pause);
        }
        ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeDuration);
        VFXHandler.Instance.SpawnVFX(OndrelScreamingVFXStartDefeatVFX, ondrel.Position);
        // Waits out what is left, so that the whole struggle lasts
        // DelayBeforeBeingPurifiedAnimation. The pauses add up to 3.6 seconds: with 5 in the data
        // and .4 before the shake, 1 second remains after the scream.
        yield return Wait.Seconds(
            (OndrelSecondPhaseUnitsMiscData.DelayBeforeBeingPurifiedAnimation ?? 0) - DelayBeforeOndrelShake - Pauses.Sum()
        );
    }

    private void CrossFade(float way)
    {
        foreach (var sprite in CorruptedSprites)
            sprite.SetAlpha(1 - way);
        foreach (var sprite in PurifiedSprites)
            sprite.SetAlpha(way);
    }
}
