/*
 * Maps the over-corruption to one of three looping idles, shown after a delay together with the
 * inflating sound, and answers the extra attack with the burst and the dying animation.
 */
namespace Ondrel;

/// <summary>The blob swells with all that it takes in, until it bursts.</summary>
public sealed class DesecratorBlobCustomAnimationData : CustomAnimationData
{
    public SoundEvent? BubbleInflatingSFX { get; init; }

    public Template? InstabilityInVFX { get; init; }

    public float DelayToPlayAnimation { get; init; } = .5f;

    public override void OnReceiveCorruption(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        // The cast throws for any other kind of stats. A limit belongs to the stage above it: .5
        // gives IdleHalfHP, .75 and 1 give IdleAlmostDead, while .2 or 1.1 leave the body as it
        // is.
        var swollen = ((CorruptedAnimalCorruptionStats)corruptionStats).GetOverCorruptionPercentage() switch
        {
            < .25f or > 1 => AnimationType.Null,
            < .5f => AnimationType.IdleQuarterHP,
            < .75f => AnimationType.IdleHalfHP,
            _ => AnimationType.IdleAlmostDead,
        };
        if (swollen == AnimationType.Null || spriteControl.IsAnimationPlaying(swollen))
            return;
        // The stage is fixed when the corruption arrives and not worked out again once the delay
        // is over.
        RoutineHost.Instance.Invoke(DelayToPlayAnimation, () =>
        {
            SFXHandler.InstanceOrNull?.PlaySFX(BubbleInflatingSFX);
            spriteControl.PlayAnimationForced(swollen, AnimationChangeType.StayInTheNewAnimationLooping);
        });
    }

    public override AnimationType GetCustomOvercorruptAnimationType(SpriteControl spriteControl, EnemySFXData? enemySFXData)
    {
        if (InstabilityInVFX is { } burst)
            VFXHandler.InstanceOrNull?.SpawnVFX(burst, spriteControl.Transform.Position with { Z = 80 });
        return AnimationType.Die;
    }
}
