namespace Ondrel;

/// <summary>
/// Hides a strip of prompts while the pause or a question lies over its screen: nothing on it holds then, and theirs stand in the same
/// place.
/// </summary>
public sealed class PromptsUnderQuestion : Component
{
    protected override void LateStep() =>
        Object.IsHidden =
            ScreenStack.Current.Top is { IsQuestion: true } question
            && !Layers.Pause.IsAbove(question.Layer)
            && Object.GetAbove<Screen>() != question;
}
