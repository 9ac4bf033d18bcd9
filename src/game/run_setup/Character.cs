namespace Ondrel;

/// <summary>A playable character.</summary>
[Kind("characters")]
public sealed class Character : DataAsset
{
    /// <summary>What saves know the character by.</summary>
    [TextKey("_N")]
    public string CharacterName { get; init; } = null!;

    public string LocalizedCharacterName => LocalizationManager.Instance.GetLocalizedString(CharacterName + "_N");

    /// <summary>How many dice are drawn each turn.</summary>
    [Range(1, 8)]
    public int DefaultDrawDiceAmount { get; init; } = 5;

    /// <summary>How many hearts a run begins with.</summary>
    [Range(1)]
    public int StartingHearts { get; init; } = 3;

    /// <summary>What the character carries from the first moment of every battle.</summary>
    public IReadOnlyList<StartingEffect> StartingEffects { get; init; } = [];

    public CharacterDice CharacterDice { get; init; } = new();

    public AnimationData? AnimationData { get; init; }

    public UnitsMiscData? UnitsMiscData { get; init; }

    /// <summary>The character's picture beside the area's name.</summary>
    public Sprite? ClanIconSprite { get; init; }

    public CharacterSFXData? CharacterSFXData { get; init; }

    public CharacterAchievement CharacterAchievement { get; } = new();
}
