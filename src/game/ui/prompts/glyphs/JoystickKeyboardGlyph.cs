using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel;

/// <summary>What to press for an action: a key, or the button of a pad, whichever the player used last.</summary>
public sealed class JoystickKeyboardGlyph : Component
{
    /// <summary>Without one the picture stays as it is.</summary>
    public InputAction? Action { get; set; }

    /// <summary>Which way, where the action is a direction.</summary>
    public Pole Pole { get; set; } = Pole.Positive;

    /// <summary>A button of a pad is as high.</summary>
    public float PadGlyphHeight { get; set; } = 46;

    /// <summary>All that is seen of the prompt.</summary>
    public SceneObject GlyphFrame { get; set; } = null!;

    /// <summary>Says what the button does, where the prompt changes its meaning.</summary>
    public LocalizedLabel? GlyphText { get; set; }

    /// <summary>A button of a pad.</summary>
    public Image GlyphImage { get; set; } = null!;

    /// <summary>A blank key, with a sign or a name on it.</summary>
    public SceneObject GlyphKeyboardKeyImage { get; set; } = null!;

    public Image KeyGlyphImage { get; set; } = null!;

    public Label KeyText { get; set; } = null!;

    private static InputManager Input => InputManager.Instance;

    public void SetGlyph()
    {
        if (Action is not { } action)
            return;
        action = Input.Swapped(action);
        var controller = Input.CurrentController;
        if (controller == "" || World.Devices.Pads.Any(pad => pad.Name == controller))
            SetGlyph(World.Get<InputMap>().FirstElement(action, controller, Pole));
        else
            ShowPad(JoystickGlyphs.Instance.GetFallbackControllerIcon((int)action, Pole));
    }

    public void InitializeExternalUsingAnotherText(InputAction? action, string localizationID)
    {
        GlyphText?.Key = localizationID;
        Action = action;
        SetGlyph();
    }

    public void SetActiveGlyph(bool value) => GlyphFrame.SetActive(value);

    public void OnUpdateGlyphs() => SetGlyph();

    /// <summary>For whoever shows the prompt only while keys or a pad lead. It is drawn anew when it comes back.</summary>
    /// <param name="value">The mouse plays from now on.</param>
    public void OnInputChangedToMouseToggleObjects(bool value) => SetActiveGlyph(!value);

    protected override void Wake() => Object.When(Input.OnUpdateGlyphs, OnUpdateGlyphs);

    protected override void OnActivated() => SetGlyph();

    public void SetGlyph(ActionElementMap? binding)
    {
        if (binding is null)
        {
            ShowKey(sign: null, name: "");
            Debug.Log("Nothing was mapped on this controller for this Action");
        }
        else if (binding.ControllerMap!.ControllerType == ControllerType.Joystick)
            ShowPad(JoystickGlyphs.Instance.GetGlyph(binding));
        else
            ShowKey(KeyboardGlyphs.Instance.GetGlyph(binding), binding.Element!.Name);
    }

    /// <summary>A button without a picture leaves the last one.</summary>
    private void ShowPad(Sprite? glyph)
    {
        GlyphKeyboardKeyImage.SetActive(false);
        GlyphImage.Object.SetActive(true);
        if (glyph is null)
            return;
        GlyphImage.Sprite = glyph;
        GlyphImage.Rect.Sized(PadGlyphHeight * glyph.Size.X / glyph.Size.Y, PadGlyphHeight);
    }

    private void ShowKey(Sprite? sign, string name)
    {
        GlyphImage.Object.SetActive(false);
        GlyphKeyboardKeyImage.SetActive(true);
        KeyGlyphImage.Sprite = sign;
        KeyGlyphImage.Object.SetActive(sign is not null);
        KeyText.Text = sign is null ? name : "";
        KeyText.Object.SetActive(sign is null);
    }
}
