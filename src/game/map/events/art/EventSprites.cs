namespace Ondrel;

/// <summary>The picture of an event: a glow, a still, a figure that moves before it, and whatever else the event brings.</summary>
public sealed class EventSprites : Component
{
    private static readonly Vector2 GlowImageDefaultSize = new(1300);

    private Image glowImage = null!,
        eventSpriteImage = null!;
    private SceneObject? effects;

    public static Template Template { get; } =
        new(nameof(EventSprites), static thing => thing.Add<EventSprites>().Build()) { IsRect = true };

    public EventSpritesSkeleton Skeleton { get; private set; } = null!;

    public void Initialize(ButtonCustomEventSetup setup)
    {
        Skeleton.Initialize(setup);
        setup.InitializeSkeletonAnimation(Skeleton);
        ShowStill(setup);
        glowImage.Enabled = true;
        glowImage.Color = setup.GetEventGlowColor()!.MinGlowColor;
        glowImage.Rect.SizeDelta = setup.CustomGlowSize ?? GlowImageDefaultSize;
        glowImage.Rect.AnchoredPosition = setup.CustomGlowPosition ?? default;
        // The picture comes from the pool, with the effects of the event before.
        effects?.DestroyNow();
        effects = setup.CustomEffectsTemplate?.Create(Object);
    }

    /// <summary>The page may be hidden while this happens, so it is the panel that listens.</summary>
    public void OnDisableTinkeringLabGlow() => glowImage.Enabled = false;

    /// <summary>The prophecy is the temple's own effect.</summary>
    public void OnDisableFalseProphecyImage() => effects?.SetActive(false);

    private void ShowStill(ButtonCustomEventSetup setup)
    {
        eventSpriteImage.Enabled = setup.EventSprite is not null;
        if (setup.EventSprite is null)
            return;
        eventSpriteImage.Sprite = setup.EventSprite;
        eventSpriteImage.SetNativeSize();
        eventSpriteImage.Rect.SizeDelta /= 2;
        eventSpriteImage.Rect.AnchoredPosition = setup.CustomEventSpritesPosition ?? default;
    }

    private void Build()
    {
        glowImage = Object.NewPicture("particles/soft");
        eventSpriteImage = Object.NewPicture("particles/soft");
        Skeleton = EventSpritesSkeleton.Add(Object);
    }
}
