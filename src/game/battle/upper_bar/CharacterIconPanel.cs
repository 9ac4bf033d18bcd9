/*
 * Draws the sign of the current character from three layered pictures: a glow, the icon and an
 * additive overlay. Add builds the pictures, and Start fills them from saved progress and then
 * listens for the two reward events. Both events and Start end in UpdateCharacterIcon, which
 * chooses the sprites anew each time from the character's progress and the two force flags.
 */
namespace Ondrel;

/// <summary>Whom the player plays. The sign has rays once the character has reached the Heart, and more once Ondrel is pure.</summary>
public sealed class CharacterIconPanel : Component
{
    /// <summary>The size of the sign for which a character's glow is measured.</summary>
    private const float IconSize = 64;

    private const float DefeatedGlowAlpha = .8f;

    private Image characterIcon = null!,
        glow = null!,
        texturedOverlay = null!;
    private float characterIconGlowSizeMultiplier;
    private bool isOnCharacterSelection;

    public static CharacterIconPanel Add(SceneObject parent, float x, float y, float size = IconSize, bool isOnCharacterSelection = false)
    {
        var thing = parent.NewRect("CharacterIcon", x, y, size, size).Object;
        return thing.Add<CharacterIconPanel>(panel =>
        {
            panel.isOnCharacterSelection = isOnCharacterSelection;
            // A sign of 128 gets a multiplier of 2, so a glow stored with size 100 is drawn at
            // 200.
            panel.characterIconGlowSizeMultiplier = size / IconSize;
            panel.glow = thing.NewPicture("clans/rays");
            panel.characterIcon = thing.NewPicture("clans/rim");
            panel.characterIcon.Rect.Stretch();
            panel.texturedOverlay = thing.NewPicture("clans/rim");
            panel.texturedOverlay.Rect.Stretch();
            panel.texturedOverlay.Material = new("Glory", "Additive");
            panel.texturedOverlay.SetAlpha(.2f);
        });
    }

    /// <summary>
    /// The forced flag makes the sign change at the event, whether or not the saved progress
    /// already records it.
    /// </summary>
    public void OnUpdateCharacterIconOndrelHeartReached() => UpdateCharacterIcon(forceOndrelHeartReached: true, forceOndrelDefeated: false);

    public void OnUpdateCharacterIconOndrelDefeated() => UpdateCharacterIcon(forceOndrelHeartReached: false, forceOndrelDefeated: true);

    public void UpdateCharacterIcon(bool forceOndrelHeartReached, bool forceOndrelDefeated)
    {
        var character = PlayerData.Instance.CurrentCharacter;
        // Without a basic sprite the character has no sign to show, and the pictures stay as they
        // were.
        if (character.ClanIconSprite is null)
            return;
        // The flags can only add to what is saved: passing false doesn't take away a stage the
        // character has already reached.
        var hasReachedHeart = forceOndrelHeartReached || character.CharacterProgression.OndrelHeartReached;
        var hasDefeatedOndrel = forceOndrelDefeated || character.CharacterAchievement.HasDefeatedOndrel;
        // Defeat outranks the Heart, so a character with both gets the defeated sprite.
        characterIcon.Sprite =
            hasDefeatedOndrel ? character.ClanIconOndrelDefeatedSprite
            : hasReachedHeart ? character.ClanIconOndrelHeartReachedSprite
            : character.ClanIconSprite;
        texturedOverlay.Object.SetActive(hasDefeatedOndrel);
        texturedOverlay.Sprite = character.ClanIconOndrelDefeatedSprite;

        // Defeat alone is enough for a glow, even when the Heart isn't recorded as reached.
        glow.Object.SetActive(hasReachedHeart || hasDefeatedOndrel);
        // With neither stage reached this picks the Heart's glow, which stays unseen because the
        // object was just switched off.
        glow.Sprite = hasDefeatedOndrel ? character.ClanIconOndrelDefeatedGlowSprite : character.ClanIconOndrelHeartReachedGlowSprite;
        glow.SetAlpha(hasDefeatedOndrel ? DefeatedGlowAlpha : 1);
        glow.Rect.AnchoredPosition = isOnCharacterSelection
            ? character.ClanIconGlowSpritePositionCharSelectScreen
            : character.ClanIconGlowSpritePosition;
        glow.Rect.SetSize(new(character.ClanIconGlowSpriteSize * characterIconGlowSizeMultiplier));
    }

    protected override void Start()
    {
        UpdateCharacterIcon(forceOndrelHeartReached: false, forceOndrelDefeated: false);
        Object.When(RewardChannels.Current.OnUpdateCharacterIconOndrelHeartReached, OnUpdateCharacterIconOndrelHeartReached);
        Object.When(RewardChannels.Current.OnUpdateCharacterIconOndrelDefeated, OnUpdateCharacterIconOndrelDefeated);
    }
}
