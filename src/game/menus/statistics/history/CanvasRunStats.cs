using static Ondrel.RunStatsData;

namespace Ondrel;

/// <summary>The tab of past runs. It shows one run at a time, of those that pass its filters.</summary>
public sealed partial class CanvasRunStats : MenuPage
{
    private const string ALL = "All",
        ALL_CHARACTERS = "AllCharacters";

    private static readonly string[] WinLoseData = [ALL, RunData.Victory, RunData.Defeat];

    /// <summary>What the options of the two filters stand for. No character stands for all of them.</summary>
    private List<Character?> characterOptions = [];

    private string[] winLoseOptions = [];

    public DropDown DateDropdown { get; set; } = null!;

    public DropDown CharactersDropdown { get; set; } = null!;

    public DropDown WinLoseDropdown { get; set; } = null!;

    public PagingArrows Arrows { get; set; } = null!;

    /// <summary>Tells keys and pads that they can press what they are on.</summary>
    public SceneObject SelectPrompt { get; set; } = null!;

    /// <summary>The banner and the parts below it.</summary>
    public SceneObject DetailPanel { get; set; } = null!;

    /// <summary>Stands in the place of the details while there is no run to show.</summary>
    public SceneObject NoRunsNote { get; set; } = null!;

    public RunStatsBanner Banner { get; set; } = null!;

    public ScrollView ScrollView { get; set; } = null!;

    /// <summary>The runs that pass the filters, newest first.</summary>
    public IReadOnlyList<RunData> Runs { get; private set; } = [];

    private static LocalizationManager Texts => LocalizationManager.Instance;

    private static List<RunData> StoredRuns => RunStatsData.Instance.Datas;

    public override void OnInitializeGameStatsAndCompendium()
    {
        SaveSystem.Instance.LoadRunStats();
        CharactersDropdown.SetValueWithoutNotify(0);
        FillDropdowns();
        LoadRunDataByDateIndex(0);
    }

    /// <summary>The chosen character and the run that is shown stay.</summary>
    public override void OnLanguageChanged()
    {
        var shown = Runs.ElementAtOrDefault(DateDropdown.Value);
        FillDropdowns();
        LoadRunDataByDateIndex(Runs.TakeWhile(run => run != shown).Count());
    }

    public void OnFilterAndLoadFirstRunData()
    {
        FilterRunStats();
        LoadRunDataByDateIndex(0);
    }

    public void LoadRunDataByDateIndex(int index)
    {
        DateDropdown.SetValueWithoutNotify(index);
        Arrows.Show(hasPrevious: index > 0, hasNext: index < Runs.Count - 1);
        if (Runs.ElementAtOrDefault(index) is not { } run)
            return;
        Banner.Show(run);
        InitializeInfos(run);
        ScrollView.Position = 1;
    }

    public void NextRunButton()
    {
        if (DateDropdown.Value < Runs.Count - 1)
            LoadRunDataByDateIndex(DateDropdown.Value + 1);
    }

    public void PreviousRunButton()
    {
        if (DateDropdown.Value > 0)
            LoadRunDataByDateIndex(DateDropdown.Value - 1);
    }

    private void FillDropdowns()
    {
        winLoseOptions = [];
        FillCharactersDropdown();
        FilterRunStats();
    }

    private void FillCharactersDropdown()
    {
        HashSet<string> played = [.. StoredRuns.Select(static run => run.Character)];
        characterOptions = [.. CharactersList.Instance.Characters.Where(character => played.Contains(character.CharacterName))];
        if (played.Count != 1 || characterOptions.Count == 0)
            characterOptions.Insert(0, null);
        CharactersDropdown.SetOptions(
            characterOptions.Select(static character => character?.LocalizedCharacterName ?? Texts.GetLocalizedString(ALL_CHARACTERS))
        );
    }

    private void FilterRunStats()
    {
        var character = characterOptions[CharactersDropdown.Value];
        var runs = StoredRuns.FindAll(run => character is null || run.Character == character.CharacterName);
        FillWinLoseDropdown([.. runs.Select(static run => run.WinLose).Distinct()]);
        var outcome = winLoseOptions[WinLoseDropdown.Value];
        Runs = [.. runs.Where(run => outcome == ALL || run.WinLose == outcome).Reverse()];
        DateDropdown.SetOptions(Runs.Select(static run => run.PlayedDate).DefaultIfEmpty("–"));
        DateDropdown.Interactable = Runs.Count > 0;
        DetailPanel.SetActive(Runs.Count > 0);
        NoRunsNote.SetActive(Runs.Count == 0);
    }

    /// <summary>Runs that all ended alike leave only that outcome to choose. The player's choice stays while the options do.</summary>
    private void FillWinLoseDropdown(string[] outcomes)
    {
        var options = outcomes is [RunData.Victory or RunData.Defeat] ? outcomes : WinLoseData;
        if (options.SequenceEqual(winLoseOptions))
            return;
        winLoseOptions = options;
        WinLoseDropdown.SetOptions(options.Select(Texts.GetLocalizedString));
        WinLoseDropdown.SetValueWithoutNotify(0);
    }
}
