namespace Ondrel;

/// <summary>The dice that the player may find in this run.</summary>
public sealed class DicesRewardsListsList
{
    public static DicesRewardsListsList Instance => World.Current.Get<DicesRewardsListsList>();

    private static IEnumerable<PlayerDice> Unlocked =>
        AllPlayerDicesList.Instance.Dice.Where(static die =>
            die
                is {
                    Tutorial: false,
                    CantBePickedAsReward: false,
                    MuteForMod: false,
                    DiceTier.Name: not (DiceTier.Hex or DiceTier.Debug),
                    CompendiumItemState: not CompendiumItemState.Locked
                }
            && !die.ChapterMute.Contains(MapHandler.Instance.CurrentAreaIndex)
        );

    /// <summary>Those that only he can have, without the ones with which he starts.</summary>
    public IEnumerable<Dice> GetAllUnlockedDiceCurrentCharacter() =>
        Unlocked.Where(static die => die.Character == PlayerData.Instance.CurrentCharacter && die.DiceTier.Name != DiceTier.Starter);

    public IEnumerable<Dice> GetAllUnlockedDiceAnyCharacter() => Unlocked.Where(static die => die.Character is null);
}
