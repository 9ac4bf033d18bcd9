namespace Ondrel;

/// <summary>Which dice the player has seen, and which are still locked. Every discovery is saved at once.</summary>
public sealed partial class DicesRewardsListsList
{
    /// <summary>Names without stars and blanks: one entry stands for a die in all of its tiers.</summary>
    public List<string> DiscoveredDice { get; set; } = [];

    public static string GetDieNameWithoutPlusAndSpaces(Dice die) => WithoutBlanks(die.GetModdedName());

    /// <summary>A die is known by its first face alone.</summary>
    public static bool CheckIfDieHasDiceFace(Dice die, DiceFace face)
    {
        var first = die.GetDiceFaces()[0];
        var second = first.ActiveSecondAction;
        return face.EnableSecondAction
            ? face.BattleAction == first.BattleAction && face.SecondBattleAction == second
            : face.BattleAction == first.BattleAction || face.BattleAction == second;
    }

    /// <summary>Gives every die the state that the saved game has for it.</summary>
    public void LoadCompendiumStates()
    {
        SetAllDiceToUndiscovered();
        PopulateLockedDice();
        LoadDiscoveredDice();
    }

    public void LoadDiscoveredDice()
    {
        SaveSystem.Instance.LoadDiscoveredDice();
        foreach (var die in AllDice.Where(static die => die.CompendiumItemState != CompendiumItemState.Locked))
        {
            var isKnown = DiscoveredDice.Contains(GetDieNameWithoutPlusAndSpaces(die));
            die.SetCompendiumItemState(isKnown ? CompendiumItemState.Discovered : CompendiumItemState.Undiscovered);
        }
    }

    /// <summary>Locks what the levels that the characters have not reached would open, in everybody's dice.</summary>
    public void PopulateLockedDice()
    {
        var playable = CharactersList.Instance.Playable.ToList();
        var faces = playable.SelectMany(static character => character.GetLockedDiceFaces()).ToList();
        var names = playable.SelectMany(static character => character.GetLockedDiceNames()).Select(WithoutBlanks).ToHashSet();
        var locked = DicesRewardsLists
            .SelectMany(static list => list.GetAllDice(getDiceMod: false))
            .Where(die => names.Contains(GetDieNameWithoutPlusAndSpaces(die)) || faces.Exists(face => CheckIfDieHasDiceFace(die, face)));
        Mark(locked, CompendiumItemState.Locked);
    }

    /// <summary>The player has seen these dice and, without the flag, their other tiers in the run's pools as well.</summary>
    public void DiceDiscovered(IEnumerable<Dice> dice, bool dontGetOtherTiersDiscover)
    {
        List<Dice> seen = [];
        // A modifier may have put a forged copy on the screen.
        var models = dice.Select(die => GetOriginalDice(die) ?? die);
        foreach (var die in models.OfType<PlayerDice>().Where(static die => die.CompendiumItemState != CompendiumItemState.Discovered))
        {
            var name = GetDieNameWithoutPlusAndSpaces(die);
            // A die that only others make is in no pool.
            seen.Add(die);
            if (!dontGetOtherTiersDiscover)
                seen.AddRange(FindInFirst(currentCharacterPool, anyCharacterPool, other => GetDieNameWithoutPlusAndSpaces(other) == name));
            Remember(name);
        }
        Mark(seen, CompendiumItemState.Discovered);
        Save();
    }

    /// <summary>The player has seen all dice of the pile.</summary>
    public void DiceDiscovered(PlayerDiceInventoryData pile) =>
        DiceDiscovered(pile.InventoryItems.Select(static item => item.Dice), dontGetOtherTiersDiscover: true);

    /// <summary>A new level has opened the dice that begin with these faces.</summary>
    public void DiceFacesDiscovered(IEnumerable<DiceFace> faces)
    {
        var own = GetDiceRewardsList(CurrentCharacter)?.DiceTierDiceLists ?? [];
        var shared = GetDiceRewardsList(AnyCharacter)?.DiceTierDiceLists ?? [];
        foreach (var face in faces)
        {
            var opened = FindInFirst(own, shared, die => CheckIfDieHasDiceFace(die, face));
            if (opened is [var first, ..])
                Remember(GetDieNameWithoutPlusAndSpaces(first));
            Mark(opened, CompendiumItemState.Discovered);
        }
        Save();
    }

    /// <summary>The character's own are known, also where the run starts with those of a mod.</summary>
    public void CheckStarterDiceDiscovered() =>
        DiceDiscovered(
            CurrentCharacter
                .CharacterDice.DefaultInventoryItems.Concat(PlayerDiceInventoryData.StartingItems)
                .Select(static item => item.Dice),
            dontGetOtherTiersDiscover: true
        );

    public void SetAllDiceToDiscovered()
    {
        Mark(AllDice, CompendiumItemState.Discovered);
        DiscoveredDice = [.. AllDice.Select(GetDieNameWithoutPlusAndSpaces).Distinct()];
        Save();
    }

    public void SetAllDiceToUndiscovered() => Mark(AllDice, CompendiumItemState.Undiscovered);

    /// <summary>The player's progress is erased.</summary>
    public void SetAllDiceToUndiscoveredOrLocked()
    {
        SetAllDiceToUndiscovered();
        PopulateLockedDice();
        DiscoveredDice.Clear();
        Save();
    }

    /// <summary>The matching dice among the character's own, or, when none matches there, among the shared ones.</summary>
    private static List<Dice> FindInFirst(
        IEnumerable<DiceTierDiceList> own,
        IEnumerable<DiceTierDiceList> shared,
        Predicate<Dice> matches
    ) => own.AllDice().FindAll(matches) is { Count: > 0 } found ? found : shared.AllDice().FindAll(matches);

    private static void Mark(IEnumerable<Dice> dice, CompendiumItemState state)
    {
        foreach (var die in dice.OfType<PlayerDice>())
            die.SetCompendiumItemState(state);
    }

    private static void Save() => SaveSystem.Instance.SaveDiscoveredDice(saveAndStoreCache: true);

    private void Remember(string name)
    {
        if (!DiscoveredDice.Contains(name))
            DiscoveredDice.Add(name);
    }
}
