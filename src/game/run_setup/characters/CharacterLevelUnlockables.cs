namespace Ondrel;

/// <summary>What one level of a character opens.</summary>
public sealed class CharacterLevelUnlockables
{
    /// <summary>From this level on a run begins with a telescope and a chest.</summary>
    public bool StartingBlessingAndDice { get; init; }

    /// <summary>Another character, who can be chosen from this level on.</summary>
    public Character? Character { get; init; }

    public bool UnlockCharacter => Character is not null;

    /// <summary>The order in which the level is presented.</summary>
    public bool ShowDieFaceBeforeOmen { get; init; }

    public IReadOnlyList<OmenData> OmenDatas { get; init; } = [];

    public IReadOnlyList<DiceFace> DiceFaces { get; init; } = [];

    /// <summary>Places in <see cref="DiceFaces"/> that are presented with the level but never locked.</summary>
    public IReadOnlyList<int> DiceFacesToIgnoreLock { get; init; } = [];

    public IReadOnlyList<string> DiceNames { get; init; } = [];

    /// <summary>
    /// A face stands for the family that has its place in <see cref="DiceNames"/>, if any has. The plainest die comes first.
    /// </summary>
    public List<Dice> GetDiceOfFace(int index, Character owner) =>
        [
            .. (DicesRewardsListsList.Instance.GetDiceRewardsList(owner)?.GetAllDice(getDiceMod: false) ?? [])
                .Where(die => die.GetModdedName() == DiceNames.ElementAtOrDefault(index))
                .OrderBy(static die => die.DiceName.Length),
        ];
}
