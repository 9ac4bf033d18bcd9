namespace Ondrel;

/// <summary>The shoulder buttons beside the arrows that turn the pages of dice. They make way while a die is looked at.</summary>
public sealed class DicePoolPanelJoystickKeyboardGlyph : Component
{
    private const float GlyphWidth = 130;

    private FadeCanvasGroup fadeCanvasGroup = null!;
    private JoystickKeyboardGlyph previous = null!,
        next = null!;

    /// <summary>One at each end of the place.</summary>
    public static DicePoolPanelJoystickKeyboardGlyph Add(Box place)
    {
        return place.Object.Add<DicePoolPanelJoystickKeyboardGlyph>(prompts =>
        {
            prompts.previous = AddShoulder(0, InputConsts.Action.LeftShoulder);
            prompts.next = AddShoulder(place.Rect.Size.X - GlyphWidth, InputConsts.Action.RightShoulder);
        });

        JoystickKeyboardGlyph AddShoulder(float x, InputConsts.Action action) =>
            place.At(x, 0, GlyphWidth, place.Rect.Size.Y).Row().Glyph(action);
    }

    public void OnToggleDicePoolPanelJoystickKeyboardGlyph(bool value) => fadeCanvasGroup.Fade(value);

    /// <summary>Where there is nothing to turn to, nothing says so.</summary>
    public void Show(bool hasPrevious, bool hasNext)
    {
        previous.SetActiveGlyph(hasPrevious);
        next.SetActiveGlyph(hasNext);
    }

    protected override void Wake()
    {
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>();
        fadeCanvasGroup.CanvasGroup.BlocksPointer = false;
        Object.When(DiceChannels.Current.OnToggleDicePoolPanelJoystickKeyboardGlyph, OnToggleDicePoolPanelJoystickKeyboardGlyph);
    }
}
