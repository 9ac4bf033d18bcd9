namespace Ondrel;

/// <summary>
/// The dice that the player may find in this run: one pool of the character's own and one of those that everybody may
/// find. Whatever gives a die draws from these two.
/// </summary>
public sealed partial class DicesRewardsListsList
{
    private DiceTierDiceList[] currentCharacterPool = [],
        anyCharacterPool = [];

    public static DicesRewardsListsList Instance => World.Current.Get<DicesRewardsListsList>();

    /// <summary>In the order of the pools.</summary>
    public IReadOnlyList<DiceTier> DiceTiers =>
        field ??= [.. DiceTier.OfPlayers.Select(DiceTiersList.Instance.GetDiceTier).OfType<DiceTier>()];

    private IReadOnlyList<DicesRewardsList> DicesRewardsLists =>
        field ??= [.. Characters.Select(character => new DicesRewardsList(character, DiceTiers, AllDice.Where(IsListed)))];

    private static IReadOnlyList<Character> Characters => CharactersList.Instance.Characters;

    private static IReadOnlyList<PlayerDice> AllDice => AllPlayerDicesList.Instance.Dice;

    private static Character AnyCharacter => Characters.First(static character => character.CharacterEnum);

    private static Character CurrentCharacter => PlayerData.Instance.CurrentCharacter;

    private static DiceTier StarterTier => DiceTier.StarterDieTier;

    public DicesRewardsList? GetDiceRewardsList(Character character) =>
        DicesRewardsLists.FirstOrDefault(list => list.Character == character);

    /// <summary>A run begins or goes on. The daily run is the same for everybody: nothing is locked in it, and mods add nothing.</summary>
    public void PopulateAnyAndCurrentCharacterUnlockedDiceTierDiceList(bool dailyRun)
    {
        if (!dailyRun)
            PopulateLockedDice();
        currentCharacterPool = GetCharacterUnlockedDicesRewardsList(CurrentCharacter, dailyRun);
        anyCharacterPool = GetCharacterUnlockedDicesRewardsList(AnyCharacter, dailyRun);
        MuteDiceForRunModifiers([.. currentCharacterPool, .. anyCharacterPool]);
        CheckStarterDiceDiscovered();
    }

    public DiceTierDiceList? GetCurrentCharacterUnlockedDiceTierDiceList(DiceTier tier) => currentCharacterPool.OfTier(tier);

    public DiceTierDiceList? GetAnyCharacterUnlockedDiceTierDiceList(DiceTier tier) => anyCharacterPool.OfTier(tier);

    /// <summary>Without those with which the character starts.</summary>
    public List<Dice> GetAllUnlockedDiceCurrentCharacter() => currentCharacterPool.AllDiceBut(StarterTier);

    /// <inheritdoc cref="GetAllUnlockedDiceCurrentCharacter"/>
    public List<Dice> GetAllUnlockedDiceButTierCurrentCharacter(DiceTier tier) => currentCharacterPool.AllDiceBut(StarterTier, tier);

    public List<Dice> GetAllUnlockedDiceAnyCharacter() => anyCharacterPool.AllDice();

    public List<Dice> GetAllUnlockedDiceButTierAnyCharacter(DiceTier tier) => anyCharacterPool.AllDiceBut(tier);

    /// <summary>The definition behind a copy, if it is in one of the pools or is a die that no pool ever holds.</summary>
    public Dice? GetOriginalDice(Dice die)
    {
        IEnumerable<Dice> candidates =
        [
            .. currentCharacterPool.OfTier(die.DiceTier)?.DiceList ?? [],
            .. anyCharacterPool.OfTier(die.DiceTier)?.DiceList ?? [],
            .. AllDice.Where(static other => !IsListed(other)),
        ];
        return candidates.FirstOrDefault(other => other.Name.Equals(die.Name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Takes each die out of the list into the mod dice of its character.</summary>
    public void PopulateDiceTierDiceListsMods(List<PlayerDice> diceMods)
    {
        foreach (var list in DicesRewardsLists)
            list.PopulateDiceTierDiceListsMods(diceMods);
    }

    public void ClearDiceTierDiceListsMods()
    {
        foreach (var list in DicesRewardsLists)
            list.ClearDiceTierDiceListsMods();
    }

    /// <summary>Starter dice are never offered either, but they belong to their character's list in the compendium.</summary>
    private static bool IsListed(PlayerDice die) =>
        !die.Tutorial && die.DiceTier.Name != DiceTier.Hex && (!die.CantBePickedAsReward || die.DiceTier.Name == DiceTier.Starter);

    /// <summary>A modifier names parts of names: "Guard" also mutes the Royal Guard.</summary>
    private static void MuteDiceForRunModifiers(DiceTierDiceList[] lists)
    {
        foreach (var name in RunModifiersHandler.Instance.ModifiersInForce.SelectMany(static modifier => modifier.DiceToMute))
            lists.RemoveDice(die => WithoutBlanks(die.DiceName).Contains(WithoutBlanks(name), StringComparison.Ordinal));
    }

    private static string WithoutBlanks(string name) => name.Replace(" ", "");

    private DiceTierDiceList[] GetCharacterUnlockedDicesRewardsList(Character character, bool dailyRun)
    {
        var all = GetDiceRewardsList(character)?.GetAllDice(getDiceMod: true) ?? [];
        DiceTierDiceList[] pool = [.. DiceTiers.Select(tier => new DiceTierDiceList(tier, all.Where(die => die.DiceTier == tier)))];
        if (dailyRun)
            pool.RemoveDice(static die => die.Mod);
        else
            pool.RemoveDice(static die =>
                die is PlayerDice { CompendiumItemState: CompendiumItemState.Locked } or PlayerDice { MuteForMod: true }
            );
        return pool;
    }
}
