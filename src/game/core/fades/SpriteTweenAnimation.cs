namespace Ondrel;

/// <summary>Moves one value of several sprites, each with a tween of its own.</summary>
public abstract class SpriteTweenAnimation : Component
{
    public float Delay { get; set; }

    public float Duration { get; set; } = 1;

    public Ease Ease { get; set; } = Ease.OutQuad;

    public float EndValue { get; set; }

    public List<SpriteRenderer> Sprites { get; set; } = [];

    /// <summary>Called once for every sprite.</summary>
    public Response OnCompleteAction { get; } = new();

    public void Play()
    {
        foreach (var sprite in Sprites)
            World
                .Tweens.To(sprite, () => Get(sprite), value => Set(sprite, value), EndValue, Duration)
                .Delay(Delay)
                .Eased(Ease)
                .OnComplete(OnCompleteAction.Invoke);
    }

    public void SetLerpToZero() => SetAll(0);

    /// <summary>Stops nothing: a tween on its way goes on.</summary>
    public void SetLerpToOne() => SetAll(1);

    /// <summary>Takes every sprite on this object and below that is in the scene now.</summary>
    public void GetSpriteRenderers() => Sprites = Object.AllBelow<SpriteRenderer>();

    protected abstract float Get(SpriteRenderer sprite);

    protected abstract void Set(SpriteRenderer sprite, float value);

    private void SetAll(float value)
    {
        foreach (var sprite in Sprites)
            Set(sprite, value);
    }
}
