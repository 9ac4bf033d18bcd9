/*
 * Draws a soft light and rising particles for an event's picture. Add builds the object and its
 * image once, while Initialize runs for each event shown and sets colour, size, position and
 * particles anew, since the picture is pooled. EventSprites may switch the object off in between.
 */
namespace Ondrel;

/// <summary>The light behind an event's window, and the motes that rise from it.</summary>
public sealed class EventSpritesGlow : Component
{
    private static readonly Vector2 GlowImageDefaultSize = new(1300);

    private Image glowImage = null!;
    private SceneObject? motes;

    public static EventSpritesGlow Add(SceneObject picture) =>
        picture
            .NewRect("Glow", 0, 0)
            .Object.Add<EventSpritesGlow>(static glow => glow.glowImage = glow.Object.NewPicture("particles/soft"));

    public void Initialize(EventGlowColor color, ButtonCustomEventSetup setup)
    {
        // The laboratory's event switches this object off when its charge is spent, and the pooled
        // picture would otherwise stay dark for the next event.
        Object.SetActive(true);
        glowImage.Color = color.MinGlowColor;
        glowImage.Rect.SizeDelta = setup.CustomGlowSize ?? GlowImageDefaultSize;
        glowImage.Rect.AnchoredPosition = setup.CustomGlowPosition ?? default;
        // Those of the event before would fly on in their own colour.
        motes?.DestroyNow();
        motes = Object.NewRect("Motes", 0, 0).Object;
        // Scales up the recipe's small lengths: a Radius of 4.7 spans 4.7 times PixelsPerUnit in
        // the picture.
        motes.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        motes.Add<ParticleSystem>(spring => spring.Recipe = Motes(color));
    }

    private static ParticleRecipe Motes(EventGlowColor color) =>
        new()
        {
            Picture = Gallery.Shared.Find("particles/soft"),
            Colors = [.. Enumerable.Range(0, 4).Select(step => Color.Lerp(color.MinGlowColor, color.MaxGlowColor, step / 4f))],
            IsLight = true,
            MovesAlong = true,
            StartsFull = true,
            Rate = 30,
            Seconds = new(3, 5),
            Radius = 4.7f,
            RadiusThickness = .2f,
            Aim = 90,
            Spread = 40,
            Reach = new(.5f, 1.2f),
            Way = Ease.Linear,
            Size = new(.16f, .42f),
            Alpha = Curve.Smooth((0, 0), (.3f, 1), (1, 0)),
        };
}
