namespace Ondrel;

/// <summary>Tells which key or pad button turns the cards between sentinels and dice.</summary>
public sealed class SwitchBetweenDiceCompanionJoystickKeyboardGlyph : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; private set; } = null!;

    public static SwitchBetweenDiceCompanionJoystickKeyboardGlyph Add(Box place, SwitchBetweenDiceCompanionButton button)
    {
        var prompt = place.Row(12);
        prompt.Glyph(InputConsts.Action.Play);
        var text = prompt.Text(SwitchBetweenDiceCompanionButton.ShowDiceID).Bold().Inked().Object.Get<LocalizedLabel>()!;
        button.OnSwitchBetweenDiceCompanionButtonPressed.Add(() => text.Key = button.TextID);
        var fade = prompt.Object.Add<FadeCanvasGroup>();
        // Unseen, the prompt lies over the button.
        fade.CanvasGroup.BlocksPointer = false;
        return prompt.Object.Add<SwitchBetweenDiceCompanionJoystickKeyboardGlyph>(glyph => glyph.FadeCanvasGroup = fade);
    }

    public void OnToggleSwitchBetweenDiceCompanionButtonGlyphs(bool value) => FadeCanvasGroup.Fade(value);
}
