namespace Ondrel;

/// <summary>The way to the patch notes, which only the title's settings have.</summary>
public sealed class PatchNotesSettingsButton : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public void Fade(bool visible)
    {
        if (Object.IsActive)
            FadeCanvasGroup.Fade(visible);
    }
}
