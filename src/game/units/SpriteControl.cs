namespace Ondrel;

/// <summary>How a unit shows what happens to it.</summary>
public abstract class SpriteControl : Component
{
    public virtual void OnReceivePurify() => PlayVisualEffect(VisualEffectType.Purify);

    public virtual void OnReceiveCorruption() => PlayVisualEffect(VisualEffectType.Corrupt);

    public virtual void OnReceiveFatalDamage() { }

    /// <summary>The body, which moves and shakes apart from all that stands around it.</summary>
    public Transform? AnimationSkeletonTransform { get; set; }

    public void OnBlink() => InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, 7, () => PlayVisualEffect(VisualEffectType.Blink));

    public void PlayVisualEffect(VisualEffectType effectType) { }

    public void PlayAnimation(AnimationType animationType, AnimationChangeType changeType, Action? callback = null) { }

    public void PlayAnimationForced(AnimationType animationType, AnimationChangeType changeType, Action? callback = null) { }

    public bool IsAnimationPlaying(AnimationType animationType) => false;
}
