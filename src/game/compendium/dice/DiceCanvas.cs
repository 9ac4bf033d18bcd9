/*
 * Builds the compendium's list of dice from two drop-downs, one for the owner and one for the tier
 * or the name order. LoadCharacterDiceFilter gathers originalDiceList, LoadTierFilter derives
 * currentDiceList from it, and Populate starts a routine that adds the rows chunk by chunk. Both
 * indexes are kept in fields, so a reload restores the same choice. While the routine runs,
 * populateCompleted is false, and a mod that loads then can only leave a flag for the routine's
 * end. The Show overrides pass a row's die to PreviewCanvas.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The compendium's dice: those of one character or the hexes, all of them or one tier. Known dice stand first.</summary>
public sealed class DiceCanvas : CompendiumListTab<DiceItem>
{
    /// <summary>So many entries are made in a step.</summary>
    public const int CountSpawn = 20;

    private const string SolarCradle = "SolarCradle+++Die";

    /// <summary>
    /// The order serves as that of the filter's options, as the sort key of the whole list, and as
    /// the target of mode - 1 in Filtered. A sixth tier would also push Normal and Inversed to 7
    /// and 8.
    /// </summary>
    private static readonly string[] TierOrder = [DiceTier.Starter, DiceTier.Safe, DiceTier.Balanced, DiceTier.Risky, DiceTier.Epic];

    private readonly IReadOnlyList<Character> charactersOrder = GetCharactersOrder();
    private List<PlayerDice> originalDiceList = [],
        currentDiceList = [];
    private int currentCharacterIndex,
        currentTierIndex;
    private Routine? routineSpawnInChunks;
    private bool populateCompleted,
        reloadWhenPopulateIsOver;

    /// <summary>The tier filter's options that follow "All" and the five tiers.</summary>
    public enum OrderName
    {
        Normal = 6,
        Inversed = 7,
    }

    public CompendiumDicePreview PreviewCanvas { get; set; } = null!;

    /// <summary>Counts what the player has found of the list.</summary>
    public Label SubTitle { get; set; } = null!;

    /// <summary>Stands in place of a list without dice.</summary>
    public SceneObject EmptyNote { get; set; } = null!;

    public DropDown ListDiceDropdown { get; set; } = null!;

    public DropDown TierDropdown { get; set; } = null!;

    protected override bool FollowsPointer => base.FollowsPointer && populateCompleted;

    /// <summary>Nobody starts with neutral dice, so their filter lacks the first tier.</summary>
    private bool IsNeutralList => currentCharacterIndex == 0;

    /// <summary>
    /// The hexes follow the last character: with five characters at 0 to 4, index 5 means hexes and
    /// must not be used on charactersOrder.
    /// </summary>
    private bool IsHexList => currentCharacterIndex == charactersOrder.Count;

    public bool IsDiceListPopulated() => populateCompleted;

    public void HideDicePreview() => PreviewCanvas.HideDicePreview();

    public void LoadCharacterDiceFilter(int index)
    {
        // The neutral list's options stand one place higher, but for the first.
        if (currentTierIndex > 0)
            currentTierIndex += (IsNeutralList ? 1 : 0) - (index == 0 ? 1 : 0);
        // Set after the shift above, which needs the old list, and before the lines below, which
        // ask for the new one. From a character to neutral, Safe goes from 2 to 1, and Starter
        // from 1 to 0, which is All. The same index again shifts by 0.
        currentCharacterIndex = index;
        originalDiceList = IsHexList ? [.. HexDiceList.Instance.Dice] : DiceOf(charactersOrder[index]);
        currentDiceList = [.. originalDiceList];
        TierDropdown.Object.SetActive(!IsHexList);
        InitializeDropdowns();
        LoadTierFilter(currentTierIndex);
    }

    public void LoadTierFilter(int index)
    {
        currentTierIndex = index;
        TierDropdown.SetValueWithoutNotify(index);
        // Turns the option's place into a mode that means the same for each list. In the neutral
        // list A-Z stands at 5, after All and four tiers, and becomes mode 6.
        var mode =
            IsHexList ? 0
            : IsNeutralList && index > 0 ? index + 1
            : index;
        // The sort is stable, so the order from Filtered survives within each state: under A-Z the
        // alphabet starts over with the next state.
        currentDiceList = [.. Filtered(mode).OrderBy(static die => die.CompendiumItemState)];
        Populate();
    }

    public void InitializeDropdowns()
    {
        var hexes = DiceTiersList.Instance.GetDiceTier(DiceTier.Hex)!.GetLocalizedDiceTier();
        ListDiceDropdown.SetOptions([.. charactersOrder.Select(static character => character.CompendiumName), hexes]);
        ListDiceDropdown.SetValueWithoutNotify(currentCharacterIndex);
        var tiers = TierOrder
            .Skip(IsNeutralList ? 1 : 0)
            .Select(static tier => DiceTiersList.Instance.GetDiceTier(tier)!.GetLocalizedDiceTier());
        TierDropdown.SetOptions([Texts.GetLocalizedString("All"), .. tiers, "A-Z", "Z-A"]);
        TierDropdown.SetValueWithoutNotify(currentTierIndex);
    }

    public void ReloadAllDices() => ReloadItems();

    public override void OnLanguageChanged()
    {
        ReloadAllDices();
        InitializeDropdowns();
        WriteTitles();
    }

    public override void OtherTabPressed()
    {
        HideDicePreview();
        base.OtherTabPressed();
    }

    public override void OnCompendiumButtonPressed()
    {
        // The leaf has stayed while the compendium faded out, and may be in another language or about another die.
        HideDicePreview();
        base.OnCompendiumButtonPressed();
    }

    /// <summary>
    /// A list still in the making isn't torn down: the flag makes SpawnInChunks call this method
    /// again a frame after its end, when populateCompleted is true. The flag outlasts a restart of
    /// the routine by Populate.
    /// </summary>
    public void OnDiceModificationModLoaded()
    {
        if (!populateCompleted)
        {
            reloadWhenPopulateIsOver = IsFilled;
            return;
        }
        HideDicePreview();
        LoadCharacterDiceFilter(currentCharacterIndex);
    }

    protected override void Wake() =>
        Object
            .When(Events.OnSelectDiceItem, OnSelectItem)
            .When(Events.OnMouseOverDiceItem, OnMouseOverItem)
            .When(Events.OnMouseExitDiceItem, OnMouseExitItem);

    public override void OnInitializeGameStatsAndCompendium() => LoadCharacterDiceFilter(currentCharacterIndex);

    protected override void ShowClicked(DiceItem item) => PreviewCanvas.OnClickToShowDicePreview(item.Dice!, item.CompendiumItemState);

    protected override void ShowHovered(DiceItem item) => PreviewCanvas.OnMouseOverToShowDicePreview(item.Dice!, item.CompendiumItemState);

    protected override void ShowLastClicked() => PreviewCanvas.ShowLastDice();

    /// <summary>The dice that are offered, and after them those that only come about in a battle.</summary>
    private static List<PlayerDice> DiceOf(Character character)
    {
        var offered = DicesRewardsListsList.Instance.GetDiceRewardsList(character)!.GetAllDice(getDiceMod: true).Cast<PlayerDice>();
        var others = AllPlayerDicesList.Instance.Counted.Where(die => die.Character == character && die.CantBePickedAsReward);
        // False sorts before true, so SolarCradle moves behind the other offered dice, which keep
        // their order. Union keeps the first of any repeats, so a die in both lists stays among
        // the offered.
        return [.. offered.OrderBy(static die => die.Name == SolarCradle).Union(others)];
    }

    private IEnumerable<PlayerDice> Filtered(int mode)
    {
        switch (mode)
        {
            case 0:
                return originalDiceList.OrderBy(static die => Array.IndexOf(TierOrder, die.DiceTier.Name));
            case > 0 and < (int)OrderName.Normal:
                return originalDiceList.Where(die => die.DiceTier.Name == TierOrder[mode - 1]);
            case (int)OrderName.Normal:
                return SortedByName();
            case (int)OrderName.Inversed:
                return SortedByName().Reverse();
            default:
                Debug.LogMistake("Order name not exists");
                return currentDiceList;
        }
    }

    private IEnumerable<PlayerDice> SortedByName() =>
        originalDiceList.OrderBy(static die => die.GetLocalizedPlainName(), LanguagesIndexes.Alphabet);

    private void Populate()
    {
        var isFirstList = routineSpawnInChunks is null;
        // Unless it were stopped before the rows are cleared, the old routine would go on adding
        // its dice to the new list.
        routineSpawnInChunks?.Stop();
        ClearItems();
        EmptyNote.SetActive(currentDiceList.Count == 0);
        WriteTitles();
        populateCompleted = false;
        routineSpawnInChunks = RoutineHost.Instance.Run(SpawnInChunks(isFirstList));
    }

    private IEnumerator SpawnInChunks(bool isFirstList)
    {
        // The screen itself has just been built, which is enough work for one frame.
        if (isFirstList)
            yield return null;
        foreach (var chunk in currentDiceList.Chunk(CountSpawn))
        {
            // The routine runs on RoutineHost and can outlast this screen, so each step checks the
            // object before it adds rows.
            if (!Object.IsAlive())
                yield break;
            foreach (var die in chunk)
                AddItem(DiceItem.Template).SetDice(die, compendium: true);
            // With 45 dice the chunks hold 20, 20 and 5 rows. The first row can be selected as
            // soon as the first chunk stands, and later chunks leave an existing choice alone.
            if (SelectedItem is null)
                SelectFirstItem();
            yield return null;
        }
        populateCompleted = true;
        if (!reloadWhenPopulateIsOver || !Object.IsAlive())
            yield break;
        reloadWhenPopulateIsOver = false;
        RoutineHost.Instance.InvokeAfterFrame(OnDiceModificationModLoaded);
    }

    private void WriteTitles()
    {
        var all = AllPlayerDicesList.Instance;
        Title.Text = Counted(
            Texts.GetLocalizedString("Dice"),
            all.GetAllPlayerDiceDiscoveredTotal(),
            all.GetAllPlayerDiceTotalWithoutTutorialAndDebug()
        );
        var discovered = currentDiceList.Count(static die => die.CompendiumItemState == CompendiumItemState.Discovered);
        // The name is read from the drop-down, so InitializeDropdowns has to run first. The count
        // covers the filtered list alone, unlike the title's.
        SubTitle.Text = Counted(ListDiceDropdown.Options[currentCharacterIndex], discovered, currentDiceList.Count);
    }
}
