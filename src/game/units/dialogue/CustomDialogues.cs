namespace Ondrel;

/// <summary>Works out one line of a dialogue from the state of the game.</summary>
[Kind("dialogues")]
public class CustomDialogue : DataAsset
{
    /// <summary>The line that it replaces.</summary>
    [Range(0)]
    public int DialogueIndex { get; init; }

    public virtual string GetCustomDialogue(string dialogueID) => "";
}

/// <summary>A line that calls the player's character by name.</summary>
public sealed class CharacterNameCustomDialogue : CustomDialogue
{
    public override string GetCustomDialogue(string dialogueID) =>
        LocalizationManager.Instance.Format(dialogueID, PlayerData.Instance.CurrentCharacter.LocalizedCharacterName);
}
