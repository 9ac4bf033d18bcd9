/*
 * Shows the current character's clan icon, on start and again whenever UpdateCharacterIcon is
 * called.
 */
namespace Ondrel;

/// <summary>Whom the player plays.</summary>
public sealed class CharacterIconPanel : Component
{
    public Image CharacterIcon { get; set; } = null!;

    public void UpdateCharacterIcon()
    {
        // A character without a clan icon leaves the previous sprite in place.
        if (PlayerData.Instance.CurrentCharacter.ClanIconSprite is { } icon)
            CharacterIcon.Sprite = icon;
    }

    protected override void Start() => UpdateCharacterIcon();
}
