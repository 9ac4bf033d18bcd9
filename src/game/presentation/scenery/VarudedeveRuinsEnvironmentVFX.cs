/*
 * Starts two routines at each activation, one for the debris in front and one for the debris at
 * the back. Both go through LetFall: a first pause, then debris from the pool and another pause,
 * over and over.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Lets blocks fall now and then, near and far.</summary>
public sealed class VarudedeveRuinsEnvironmentVFX : Component
{
    private const float SecondsToFall = 6;

    /// <summary>Whole seconds, the last one left out.</summary>
    public RangedInt DelayRangeToFirstSpawnVFXFront { get; } = new(1, 4);

    /// <summary>
    /// Gives 0 or 1, so the first debris at the back may come without a pause.
    /// </summary>
    public RangedInt DelayRangeToFirstSpawnVFXBack { get; } = new(0, 2);

    /// <summary>
    /// Gives 6 to 13.
    /// </summary>
    public RangedInt TimeRangeToSpawnVFXFront { get; } = new(6, 14);

    public RangedInt TimeRangeToSpawnVFXBack { get; } = new(2, 6);

    public Template DebrisVfxFrontTemplate { get; } = AssetsReference.Asset<VisualEffect>("RuinsDebrisFront").Template;

    public Template DebrisVfxBackTemplate { get; } = AssetsReference.Asset<VisualEffect>("RuinsDebrisBack").Template;

    protected override void OnActivated()
    {
        Run(LetFall(DebrisVfxFrontTemplate, DelayRangeToFirstSpawnVFXFront, TimeRangeToSpawnVFXFront));
        Run(LetFall(DebrisVfxBackTemplate, DelayRangeToFirstSpawnVFXBack, TimeRangeToSpawnVFXBack));
    }

    private IEnumerator LetFall(Template debris, RangedInt firstDelay, RangedInt delay)
    {
        yield return Pause(firstDelay);
        while (true)
        {
            PoolHandler.Instance.GetObject(debris, Object, SecondsToFall);
            yield return Pause(delay);
        }

        // Drawn anew for each pause, so the two routines keep no common beat.
        Wait Pause(RangedInt seconds) => Wait.Seconds(World.Random.Looks.Int(seconds.MinValue, seconds.MaxValue));
    }
}
