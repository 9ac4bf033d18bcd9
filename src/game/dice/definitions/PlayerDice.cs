namespace Ondrel;

/// <summary>How much of a die, a blessing or a sentinel the player has seen.</summary>
public enum CompendiumItemState
{
    Discovered,
    Undiscovered,
    Locked,
}

/// <summary>A die that the player can own.</summary>
[Kind("dice")]
public sealed class PlayerDice : Dice
{
    /// <summary>Whose die it is: "Any" for one that everybody may find, and nobody's for a hex.</summary>
    public Character? Character { get; init; }

    public override Character? Owner => Character;

    /// <summary>The chapters in which it is not offered.</summary>
    [Range(1, 3)]
    public IReadOnlyList<int> ChapterMute { get; init; } = [];

    public bool CantBePickedAsReward { get; init; }

    public CompendiumItemState CompendiumItemState { get; private set; }

    public bool Tutorial { get; init; }

    /// <summary>A mod has switched it off.</summary>
    public bool MuteForMod { get; set; }

    public void SetCompendiumItemState(CompendiumItemState state) => CompendiumItemState = state;

    public string GetChapterAppearanceText() => LocalizationManager.Instance.GetChapterAppearanceText(ChapterMute);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            Character is not null || DiceTier.Name == DiceTier.Hex,
            "Every die but a hex has a Character, be it Any",
            nameof(DiceName)
        );
        var key = DiceName.Replace(" ", "") + "die";
        check.That(
            Name.Equals(key, StringComparison.OrdinalIgnoreCase),
            $"{DiceName} should stand under {DiceName.Replace(" ", "")}Die, else a saved run loses it",
            nameof(DiceName)
        );
        check.That(
            DicesList.ReplaceDiceNameTransformed(key).Equals(key, StringComparison.OrdinalIgnoreCase),
            "This name holds one that dice no longer have, so nobody would find it",
            nameof(DiceName)
        );
        check.That(
            DiceName == DiceTier.GetDiceNameWithStars(DiceName.TrimEnd('+')),
            $"A die of the tier {DiceTier} has {DiceTier.DiceNameStarAmount} stars",
            nameof(DiceName)
        );
        check.HasText(GetNameID(), nameof(DiceName));
    }
}
