/*
 * Turns the corruption percentage into one of three looping idles, with the limits at .33 and .66.
 */
namespace Ondrel;

/// <summary>The urchin's spines droop by thirds.</summary>
public sealed class UrchiriunsCustomAnimationData : CustomAnimationData
{
    private const float OneThird = .33f,
        TwoThirds = .66f;

    /// <summary>
    /// Below OneThird nothing changes here: .2 keeps the present animation, .5 gives IdleHalfHP and
    /// .8 gives Idle.
    /// </summary>
    public override void OnReceiveCorruption(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        if (corruptionStats.GetCorruptionPercentage is >= OneThird and var left)
            Rest(spriteControl, left <= TwoThirds ? AnimationType.IdleHalfHP : AnimationType.Idle);
    }

    /// <summary>
    /// Above TwoThirds it returns false to say that it has shown nothing; .5 gives IdleHalfHP and
    /// .2 gives IdleAlmostDead, both with true.
    /// </summary>
    public override bool OnReceivePurify(SpriteControl spriteControl, CorruptionStats corruptionStats)
    {
        if (corruptionStats.GetCorruptionPercentage is not (<= TwoThirds and var left))
            return false;
        Rest(spriteControl, left >= OneThird ? AnimationType.IdleHalfHP : AnimationType.IdleAlmostDead);
        return true;
    }

    private static void Rest(SpriteControl spriteControl, AnimationType type) =>
        spriteControl.PlayAnimation(type, AnimationChangeType.StayInTheNewAnimationLooping);
}
