namespace Ondrel;

/// <summary>What to press for something: a key, or the button of a pad, whichever the player uses.</summary>
public sealed class JoystickKeyboardGlyph : Component
{
    public SceneObject GlyphKeyboardKeyImage { get; set; } = null!;

    public SceneObject GlyphImage { get; set; } = null!;

    public void SetGlyph()
    {
        var isPad = InputManager.Instance.CurrentController != "";
        GlyphKeyboardKeyImage.SetActive(!isPad);
        GlyphImage.SetActive(isPad);
    }

    protected override void Wake() => Object.When(InputManager.Instance.OnUpdateGlyphs, SetGlyph);

    protected override void OnActivated() => SetGlyph();
}
