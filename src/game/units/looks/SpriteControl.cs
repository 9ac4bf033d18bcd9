using System.Collections;

namespace Ondrel;

/// <summary>
/// How a unit shows what happens to it. It plays one animation at a time: what is asked for meanwhile is left out, unless
/// it is forced. A kind that the body lacks does nothing.
/// </summary>
public abstract class SpriteControl : Component
{
    private const float BlinkCycleDuration = .3f;
    private const float SecondsToOutline = .12f,
        SoftOutline = .5f,
        AimMarkAboveTop = 76,
        AimMarkBelowTop = 26;

    /// <summary>Any higher, the mark would vanish behind the tray of blessings.</summary>
    private const float HighestAimMark = 330;

    private const int BlinkCycles = 1;

    /// <summary>Every hit flashes in it, whether it purifies or corrupts.</summary>
    private static readonly Color CorruptTintColor = Color.Hex("#FFF4DC");

    private static readonly Vector2 UsualFigureSize = new(280, 280);

    private Routine? animationRoutine,
        visualEffectRoutine;
    private bool isWithinReach;
    private AnimationState? current,
        resting;

    public AnimationData? AnimationData { get; protected set; }

    public UnitsMiscData? UnitsMiscData { get; protected set; }

    public UnitSkeleton? Skeleton { get; private set; }

    /// <summary>The body with everything that belongs to it.</summary>
    public Transform? SkeletonTransform => Skeleton?.Transform;

    /// <summary>The body alone, which shakes apart from its shadow.</summary>
    public Transform? AnimationSkeletonTransform => Skeleton?.Figure.Transform;

    /// <summary>Stands over the unit while it could be hit, and grows when it would be.</summary>
    public Image? AimMark { get; set; }

    /// <summary>How far above the unit's place nothing of it is in the way any more, in pixels.</summary>
    public virtual float Top => (UnitTemplates.Feet.Y * 100 + FigureSize.Y * (Skeleton?.Figure.Transform.LocalScale.Y ?? 1)) * BodyScale;

    /// <summary>As it is painted, from the feet up.</summary>
    protected Vector2 FigureSize =>
        AnimationData is { Modded: true } looks ? looks.GetModdedSpriteByType(AnimationType.Idle)?.Size ?? UsualFigureSize
        : AnimationData is { Figure: var figure } && Gallery.Shared.TryFind(figure) is not null
            ? new(Gallery.Shared.Picture(figure).Box.Width, -Gallery.Shared.Picture(figure).Box.Top)
        : UsualFigureSize;

    /// <summary>Fits the figure into its place; the feet stay where they are.</summary>
    protected virtual Vector3 FigureScale => Vector3.One;

    protected virtual bool IsCorrupted => false;

    protected virtual float BodyScale => .9f;

    public bool HasAnimation(AnimationType type) => AnimationData?.HasAnimation(type) == true;

    public float GetAnimationDuration(AnimationType type) => AnimationData?.GetAnimationDuration(type) ?? 0;

    public bool IsAnimationPlaying(AnimationType type) => current?.AnimationType == type;

    public virtual void OnReceivePurify() => PlayVisualEffect(VisualEffectType.Purify);

    public virtual void OnReceiveCorruption() => PlayVisualEffect(VisualEffectType.Corrupt);

    public virtual void OnReceiveFatalDamage() { }

    public void PlayAnimation(AnimationType type, AnimationChangeType change, Action? callback = null)
    {
        if (AnimationData?.GetAnimationByType(type) is { } state && !IsAnimating)
            animationRoutine = Run(Animate(state, change, callback));
    }

    public void PlayAnimationForced(AnimationType type, AnimationChangeType change, Action? callback = null) =>
        Force(RoutineHost.Instance, type, change, callback);

    /// <summary>The animation ends with the host's object.</summary>
    public void PlayAnimationForcedRoutine(Component host, AnimationType type, AnimationChangeType change, Action? callback = null) =>
        Force(host, type, change, callback);

    public void PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
        AnimationType type,
        AnimationType typeToCheck,
        AnimationChangeType change,
        Action? callback = null
    ) => PlayAnimationForcedIfSpecificAnimationIsNotPlaying(type, [typeToCheck], change, callback);

    public void PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
        AnimationType type,
        ReadOnlySpan<AnimationType> typesToCheck,
        AnimationChangeType change,
        Action? callback = null
    )
    {
        if (current is null || !typesToCheck.Contains(current.AnimationType))
            PlayAnimationForced(type, change, callback);
    }

    /// <summary>For a caller who waits until it has been played.</summary>
    public IEnumerator PlayAnimationForcedRoutine(AnimationType type, AnimationChangeType change, Action? callback = null)
    {
        if (Force(this, type, change, callback) is { } playing)
            yield return playing;
    }

    /// <summary>How slowly the body passes into what it does now.</summary>
    public void SetMixDuration(float seconds) => Skeleton?.Figure.MixSeconds = seconds;

    /// <summary>One at a time: another is left out.</summary>
    public void PlayVisualEffect(VisualEffectType effectType)
    {
        if (Skeleton is not { } body || visualEffectRoutine is { HasEnded: false })
            return;
        visualEffectRoutine = RoutineHost.Instance.Run(
            effectType == VisualEffectType.Blink
                ? body.Figure.BlinkSprite(0, BlinkCycleDuration, BlinkCycles, startingAlpha: 1)
                : Flash(body.Figure, CorruptTintColor)
        );

        static IEnumerator Flash(FigureRenderer figure, Color color) =>
            Fades.Blink(static () => 0, .7f, strength => figure.Flash = color.WithAlpha(strength), BlinkCycleDuration, BlinkCycles);
    }

    public void OnBlink() => RoutineHost.Instance.InvokeAfterMultipleFrames(7, () => PlayVisualEffect(VisualEffectType.Blink));

    public void OnClick() => ResetOutlineBrightness();

    /// <summary>The player looks at it.</summary>
    public void Highlight() => Mark(Outlines.WithinReach, SoftOutline);

    /// <summary>The unit could be hit by what the player holds.</summary>
    public void ToggleWithinReach(bool value)
    {
        isWithinReach = value;
        ResetOutlineBrightness();
    }

    /// <summary>The unit would be hit now. Its light is told from that of the others without their colours, too.</summary>
    public void BeginHover() => Mark(Outlines.Aimed, 1, arrow: 1.25f, isBright: true);

    public void ResetOutlineBrightness() => Mark(Outlines.WithinReach, isWithinReach ? SoftOutline : 0, arrow: isWithinReach ? .7f : 0);

    /// <summary>Gives the unit its body, or the one that it had before, whole and as on the first day.</summary>
    protected virtual void SpawnSkeletonAnimation()
    {
        Skeleton = Skeleton.OrNull() ?? UnitTemplates.Skeleton.Create().Get<UnitSkeleton>()!;
        animationRoutine?.Stop();
        visualEffectRoutine?.Stop();
        var root = Skeleton.Transform;
        var figure = Skeleton.Figure;
        root.Object.SetActive(true);
        root.Position = Transform.Position;
        root.LocalScale = new(BodyScale);
        figure.FigureName = AnimationData?.Figure ?? "";
        figure.LooksRight = AnimationData?.LooksRight == true;
        figure.Color = Color.White;
        figure.Flash = Color.Clear;
        figure.Outline = Color.Clear;
        AimMark?.Object.SetActive(false);
        figure.Dissolved = 0;
        figure.Blight = IsCorrupted ? 1 : 0;
        LayOut(Skeleton);
        current = null;
        resting = null;
        PlayAnimationForced(
            HasAnimation(AnimationType.Starting) ? AnimationType.Starting : AnimationType.Idle,
            AnimationChangeType.StayInTheNewAnimationLooping
        );
    }

    protected void TweenLight(float blue, float seconds)
    {
        if (Skeleton is { } body)
            body.Run(Fades.Fade(body.BlueLight, blue, light => body.BlueLight = light, seconds, curve: null));
    }

    protected void ShakeBody(float seconds, float power, Curve? curve = null)
    {
        if (AnimationSkeletonTransform is { } body)
            RoutineUtility.ShakeRoutine(RoutineHost.Instance, body, seconds, power, curve);
    }

    /// <param name="arrow">The size of the mark over the unit's head; 0 for none.</param>
    private void Mark(Color color, float strength, float arrow = 0, bool isBright = false)
    {
        if (AimMark is { } mark)
        {
            mark.Object.SetActive(arrow > 0);
            mark.Color = color;
            mark.Transform.LocalScale = new(arrow);
            // The name stands just over the head: a mark that has no room above the name goes below it.
            var height = Top + AimMarkAboveTop <= HighestAimMark ? Top + AimMarkAboveTop : Top - AimMarkBelowTop;
            mark.Rect.AnchoredPosition = new(0, Math.Min(height, HighestAimMark));
        }
        if (Skeleton is not { Figure: var figure })
            return;
        figure.IsOutlineBright = isBright;
        World.Tweens.Kill(figure);
        World.Tweens.To(figure, () => figure.Outline.A, alpha => figure.Outline = color.WithAlpha(alpha), strength, SecondsToOutline);
    }

    private bool IsAnimating => animationRoutine is { HasEnded: false };

    private Routine? Force(Component host, AnimationType type, AnimationChangeType change, Action? callback)
    {
        if (AnimationData?.GetAnimationByType(type) is not { } state)
            return null;
        animationRoutine?.Stop();
        return animationRoutine = host.Run(Animate(state, change, callback));
    }

    private IEnumerator Animate(AnimationState state, AnimationChangeType change, Action? callback)
    {
        // A passing clip is never returned to: a flinch that an attack has cut short would loop for ever.
        resting = change switch
        {
            AnimationChangeType.ReturnToPrevious => resting,
            AnimationChangeType.ReturnToIdleAnimation => AnimationData?.GetAnimationByType(AnimationType.Idle),
            _ => state,
        };
        Show(state, isLooping: change == AnimationChangeType.StayInTheNewAnimationLooping);
        yield return Wait.Seconds(state.Clip.Seconds);
        if (change is AnimationChangeType.ReturnToPrevious or AnimationChangeType.ReturnToIdleAnimation && resting is { } next)
            Show(next, isLooping: true);
        // What the callback plays is no longer held off by this.
        animationRoutine = null;
        callback?.Invoke();
    }

    private void Show(AnimationState state, bool isLooping)
    {
        current = state;
        if (state.Figure is { } figure)
            Skeleton?.Figure.FigureName = figure;
        Skeleton?.Figure.Still = state.ModdedSprite;
        Skeleton?.Figure.Play(state.Clip, isLooping);
    }

    private void LayOut(UnitSkeleton body)
    {
        var misc = UnitsMiscData;
        body.Figure.Transform.LocalPosition = misc?.CustomSkeletonSceneObjectPosition ?? UnitTemplates.Feet;
        body.Figure.Transform.LocalScale = (misc?.CustomSkeletonSceneObjectScaling ?? Vector3.One) * FigureScale;
        body.Shadow.Transform.LocalPosition = UnitTemplates.Feet;
        body.Shadow.Object.SetActive(misc?.DisableShadowSprite != true);
        body.Shadow.Transform.LocalScale = misc?.CustomShadowScaling ?? UnitTemplates.ShadowScale;
        body.Shadow.SetAlpha(1);
        body.Light.Object.SetActive(misc?.DisableLight != true);
        body.Light.SetAlpha(1);
        body.Light.Transform.LocalPosition = misc?.CustomLightPosition ?? default;
        body.Light.Transform.LocalScale = misc?.CustomLightScale ?? UnitTemplates.LightScale;
        body.BlueLight = 0;
        body.Smoke.Object.SetActive(false);
        body.Sparks?.Object.SetActive(false);
    }
}
