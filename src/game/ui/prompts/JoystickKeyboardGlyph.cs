/*
 * Shows either a picture of the pad's button or a blank key with a name on it, never both.
 * SetGlyph chooses between them from the binding and the controller in use, and runs on activation
 * and whenever the input manager reports new glyphs. Action and the three parts must be set before
 * that.
 */
namespace Ondrel;

/// <summary>What to press for an action: a key, or the button of a pad, whichever the player uses.</summary>
public sealed class JoystickKeyboardGlyph : Component
{
    public InputConsts.Action Action { get; set; }

    /// <summary>The blank key on which <see cref="KeyText"/> is written.</summary>
    public SceneObject GlyphKeyboardKeyImage { get; set; } = null!;

    public Label KeyText { get; set; } = null!;

    public Image GlyphImage { get; set; } = null!;

    public void SetGlyph()
    {
        var input = InputManager.Instance;
        // The binding is looked up for the action that Swapped returns, which need not be Action
        // itself.
        var (key, button) = World.Get<InputMap>().FirstBinding(input.Swapped(Action));
        var isPad = input.CurrentController != "";
        var picture = isPad ? PictureOf(button) : null;
        GlyphImage.Object.SetActive(picture is not null);
        GlyphKeyboardKeyImage.SetActive(picture is null);
        // A pad button without a picture has its name written on the blank key, and Key.Alpha7 on
        // a keyboard reads "7".
        if (picture is not null)
            GlyphImage.Sprite = Gallery.Shared.Find(picture);
        else
            KeyText.Text = isPad ? $"{button}" : NameOf(key);
    }

    public void OnInputChangedToMouseToggleObjects(bool isMouse) => Object.SetActive(!isMouse);

    protected override void Wake() => Object.When(InputManager.Instance.OnUpdateGlyphs, SetGlyph);

    protected override void OnActivated() => SetGlyph();

    /// <summary>
    /// Null also when the action has no pad button; the key then stays blank, since a null button
    /// formats as empty text.
    /// </summary>
    private static string? PictureOf(PadButton? button) =>
        button switch
        {
            PadButton.North => "controls/pad-north",
            PadButton.East => "controls/pad-east",
            PadButton.South => "controls/pad-south",
            PadButton.West => "controls/pad-west",
            PadButton.LeftShoulder => "controls/pad-left-shoulder",
            PadButton.RightShoulder => "controls/pad-right-shoulder",
            _ => null,
        };

    /// <summary>As printed on the key.</summary>
    private static string NameOf(Key? key) =>
        key switch
        {
            Key.Return => "Enter",
            Key.Escape => "Esc",
            Key.PageUp => "PgUp",
            Key.PageDown => "PgDn",
            >= Key.Alpha0 and <= Key.Alpha9 => $"{key - Key.Alpha0}",
            _ => $"{key}",
        };
}
