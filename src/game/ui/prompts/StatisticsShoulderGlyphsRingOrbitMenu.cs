namespace Ondrel;

/// <summary>The shoulder buttons at both ends of a ring of tabs. They make way while a preview has taken the shoulders over.</summary>
public sealed class StatisticsShoulderGlyphsRingOrbitMenu : Component
{
    public void OnToggleRingOrbitMenuCompendiumGlyphs(bool value) => Object.Get<FadeCanvasGroup>()!.Fade(value);

    protected override void Wake() =>
        Object.When(PromptChannels.Current.OnToggleRingOrbitMenuCompendiumGlyphs, OnToggleRingOrbitMenuCompendiumGlyphs);

    /// <summary>A closed screen has not heard that the preview is gone.</summary>
    protected override void OnActivated() => Object.Get<FadeCanvasGroup>()!.CanvasGroup.Alpha = 1;
}
