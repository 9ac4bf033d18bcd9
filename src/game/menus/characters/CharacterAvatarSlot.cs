namespace Ondrel;

/// <summary>A character's place among the portraits. Only the unlocked look has a button.</summary>
public sealed class CharacterAvatarSlot : Component
{
    public Character Character { get; set; } = null!;

    public SceneObject LockedCharacterObject { get; set; } = null!;

    public SceneObject UnlockedCharacterObject { get; set; } = null!;

    /// <summary>The one of the two that is seen.</summary>
    public SceneObject ShownObject => UnlockedCharacterObject.IsSwitchedOn ? UnlockedCharacterObject : LockedCharacterObject;

    public ChooseCharacterButton ChooseCharacterButton { get; set; } = null!;

    /// <summary>The ring round the character who stands on the planet.</summary>
    public SceneObject ChosenMark { get; set; } = null!;

    public void Initialize(CharacterSelectionScreen screen)
    {
        ChooseCharacterButton.Initialize(Character, screen);
        InitializeCharacterUnlocked(Character.CharacterProgression.CharacterUnlocked);
    }

    public void InitializeCharacterUnlocked(bool unlocked)
    {
        UnlockedCharacterObject.SetActive(unlocked);
        LockedCharacterObject.SetActive(!unlocked);
    }
}

public sealed class ChooseCharacterButton : Component
{
    private Character character = null!;
    private CharacterSelectionScreen characterSelectionScreen = null!;

    public void Initialize(Character character, CharacterSelectionScreen screen)
    {
        this.character = character;
        characterSelectionScreen = screen;
    }

    public void ChooseCharacterButtonPressed() => characterSelectionScreen.ChooseCharacterButtonPressed(character);
}
