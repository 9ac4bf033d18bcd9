/*
 * Presents a newly unlocked character: Show writes the names, sets the planet and the idle figure,
 * then lets the figure grow while effects and voice play. UnlockablesPanel calls Show, and Hide
 * when a level-up closes.
 */
namespace Ondrel;

/// <summary>A character who can be chosen from now on, standing on the planet that is their home.</summary>
public sealed class UnlockedCharacterView : Component
{
    private const float SecondsToGrow = .6f;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public Label CharacterNameText { get; set; } = null!;

    public Label CharacterTitleText { get; set; } = null!;

    public Image Planet { get; set; } = null!;

    /// <summary>The point on which the figure stands.</summary>
    public Transform Feet { get; set; } = null!;

    public FigureRenderer Figure { get; set; } = null!;

    public UnlockableVFX CharacterUnlockableVFX { get; set; } = null!;

    public void Show(Character character)
    {
        CharacterNameText.Text = character.LocalizedCharacterName;
        CharacterTitleText.Text = character.LocalizedTitle;
        Planet.Sprite = character.PlanetSprite;
        // Takes its size from the sprite, so it has to follow the assignment above.
        Planet.SetNativeSize();
        FadeCanvasGroup.Fade(toggle: true);
        character.AnimationData!.ShowIdle(Figure);
        // Width and height start at zero; OutBack carries the figure slightly past
        // SkeletonFinalScale before it settles.
        Feet.LocalScale = Vector3.UnitZ;
        Feet.TweenScale(character.SkeletonFinalScale, SecondsToGrow).Eased(Ease.OutBack);
        CharacterUnlockableVFX.TryActivateUnlockableVFX();
        SFXHandler.Instance.PlaySFX(character.CharacterSFXData?.Talking);
    }

    public void Hide() => Object.SetActive(false);
}
