namespace Ondrel;

/// <summary>Turns one page, such as a level of a sentinel's card, and fades away where the pages end.</summary>
public sealed class PageArrow : Component
{
    private const float Size = 56,
        GlyphGap = 4,
        GlyphFadeDuration = .2f;

    private FadeCanvasGroup fade = null!,
        glyph = null!;

    public Button Button { get; private set; } = null!;

    public JoystickKeyboardGlyph Prompt { get; private set; } = null!;

    /// <summary>An arrow left of the parent's middle points to the left.</summary>
    public static PageArrow Add(SceneObject parent, float x, InputConsts.Action shoulder, Action page)
    {
        var thing = parent.NewRect(x < 0 ? "PreviousPage" : "NextPage", x, 0, Size, Size).Object;
        var button = new Box(thing).AsButton(page);
        var picture = thing.NewPicture("sentinel-cards/arrow");
        picture.Transform.LocalScale = new(MathF.Sign(x), 1, 1);
        picture.Object.Add<StateLook>(static look =>
        {
            look.Normal = new(Color.White, Gallery.Shared.Find("sentinel-cards/arrow"));
            look.Hovered = new(Color.White, Gallery.Shared.Find("sentinel-cards/arrow-hover"));
        });
        // However wide its key is, the prompt grows away from the arrow.
        var place = thing.NewRect("Prompt", MathF.CopySign(Size / 2 + GlyphGap, x), 0, 2 * Size, Size);
        place.Pivot = new(x < 0 ? 1 : 0, .5f);
        var prompt = new Box(place.Object).Row().Aligned(place.Pivot.X, .5f);
        return thing.Add<PageArrow>(arrow =>
        {
            arrow.Button = button;
            arrow.Prompt = prompt.Glyph(shoulder);
            arrow.fade = thing.Add<FadeCanvasGroup>(static fade => fade.StartFadeCanvasEnabledAndWithFullAlpha = true);
            arrow.glyph = prompt.Object.Add<FadeCanvasGroup>();
        });
    }

    public void Fade(bool isUsable)
    {
        Button.Interactable = isUsable;
        if (IsActive)
            fade.Fade(isUsable);
        else
            ShowAtOnce();
    }

    public void FadeGlyph(bool value)
    {
        if (IsActive)
            glyph.Fade(value, fadeDurationOverride: GlyphFadeDuration);
        else
            glyph.CanvasGroup.Alpha = value ? 1 : 0;
    }

    /// <summary>A fade stops halfway when the arrow's screen closes.</summary>
    protected override void OnActivated() => ShowAtOnce();

    private void ShowAtOnce()
    {
        fade.CanvasGroup.Alpha = Button.Interactable ? 1 : 0;
        fade.CanvasGroup.BlocksPointer = Button.Interactable;
    }
}
