namespace Ondrel;

/// <summary>The picture of an event: a glow, a still, a figure that moves before it, and whatever else the event brings.</summary>
public sealed class EventSprites : Component
{
    private static readonly Color Unlit = Color.Hex("#77709C");

    private EventSpritesGlow glow = null!;
    private Image eventSpriteImage = null!;
    private SceneObject? effects;

    public static Template Template { get; } =
        new(nameof(EventSprites), static thing => thing.Add<EventSprites>().Build()) { IsRect = true };

    /// <summary>The banner that stands before the blind god.</summary>
    public static Template FalseProphecyImage { get; } = new(nameof(FalseProphecyImage), static thing =>
        {
            var banner = thing.NewPicture("events/prophecy").Rect;
            banner.Pivot = Gallery.Shared.Find("events/prophecy").Pivot;
            banner.AnchoredPosition = EventSpritesSkeleton.DefaultEventSpritesPosition + new Vector2(0, -46);
        }) { IsRect = true };

    public EventSpritesSkeleton Skeleton { get; private set; } = null!;

    public void Initialize(ButtonCustomEventSetup setup)
    {
        Skeleton.Initialize(setup);
        setup.InitializeSkeletonAnimation(Skeleton);
        ShowStill(setup);
        glow.Initialize(setup.GetEventGlowColor()!, setup);
        // The picture comes from the pool, with the effects of the event before.
        effects?.DestroyNow();
        effects = setup.CustomEffectsTemplate?.Create(Object);
    }

    /// <summary>The page may be hidden while this happens, so it is the panel that listens.</summary>
    public void OnDisableTinkeringLabGlow()
    {
        glow.Object.SetActive(false);
        eventSpriteImage.Color = Unlit;
        Skeleton.Loop("TinkeringLabSpent");
    }

    /// <summary>The prophecy is the temple's own effect.</summary>
    public void OnDisableFalseProphecyImage() => effects?.SetActive(false);

    private void ShowStill(ButtonCustomEventSetup setup)
    {
        eventSpriteImage.Enabled = setup.EventSprite is not null;
        if (setup.EventSprite is null)
            return;
        eventSpriteImage.Sprite = setup.EventSprite;
        eventSpriteImage.Color = Color.White;
        eventSpriteImage.SetNativeSize();
        eventSpriteImage.Rect.SizeDelta /= 2;
        eventSpriteImage.Rect.AnchoredPosition = setup.CustomEventSpritesPosition ?? default;
    }

    private void Build()
    {
        glow = EventSpritesGlow.Add(Object);
        eventSpriteImage = Object.NewPicture("particles/soft");
        Skeleton = EventSpritesSkeleton.Add(Object);
    }
}
