namespace Ondrel;

/// <summary>The row of prompts below the cards, which a pad's handler shows and hides.</summary>
public sealed class DicePoolPanelJoystickKeyboardGlyph : Component
{
    private FadeCanvasGroup fadeCanvasGroup = null!;

    public void OnToggleDicePoolPanelJoystickKeyboardGlyph(bool value) => fadeCanvasGroup.Fade(value);

    protected override void Wake()
    {
        fadeCanvasGroup = Object.Add<FadeCanvasGroup>();
        Object.When(DiceChannels.Current.OnToggleDicePoolPanelJoystickKeyboardGlyph, OnToggleDicePoolPanelJoystickKeyboardGlyph);
    }
}
