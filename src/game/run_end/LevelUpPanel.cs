/*
 * Presents a reached level in steps that the gauge's animations set off. Initialize fills in the
 * texts, and the gauge panel fades the whole panel in. When the gauge has zoomed, the texts appear
 * and the unlockables follow shortly after; once those are gone the texts fade, and the panel
 * itself goes last.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>Announces a new level beneath the gauge, and then calls up what the level has opened.</summary>
public sealed class LevelUpPanel : Component
{
    private const float DelayToShowUnlock = .7f;

    /// <summary>
    /// Kept from Initialize for the delayed call that opens the unlockables.
    /// </summary>
    private int characterLevel;

    public UnlockablesPanel UnlockablesPanel { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public FadeCanvasGroup YouveReachedAndLevelTexts { get; set; } = null!;

    public Label CharacterNameText { get; set; } = null!;

    public SceneObject LevelText { get; set; } = null!;

    public SceneObject MaxLevelText { get; set; } = null!;

    public Label LevelNumberText { get; set; } = null!;

    public SceneObject CharacterLevelUpVFX { get; set; } = null!;

    public void Initialize(int characterLevel)
    {
        this.characterLevel = characterLevel;
        var isLast = characterLevel == CharacterProgression.MaxLevel;
        // Exactly one of the two headings is active, whichever level is shown.
        MaxLevelText.SetActive(isLast);
        LevelText.SetActive(!isLast);
        CharacterLevelUpVFX.SetActive(VFXHandler.AreEffectsOn);
        LevelNumberText.Text = characterLevel.ToString(CultureInfo.InvariantCulture);
        CharacterNameText.Text = PlayerData.Instance.CurrentCharacter.LocalizedCharacterName;
    }

    public void GaugeZoomAnimationEnded()
    {
        YouveReachedAndLevelTexts.Fade(toggle: true);
        Motions.Pop(YouveReachedAndLevelTexts.Transform);
        // The pause lets the level be read before the unlockables come up.
        this.Invoke(DelayToShowUnlock, () => UnlockablesPanel.Initialize(characterLevel));
    }

    /// <summary>
    /// The effect is switched off only when the texts have faded, so it does not vanish before
    /// them.
    /// </summary>
    public void UnlockablesPanelFadeOutEnded() => YouveReachedAndLevelTexts.Fade(toggle: false, () => CharacterLevelUpVFX.SetActive(false));

    public void ResettingGaugeAnimationEnded() => FadeCanvasGroup.Fade(toggle: false);
}
