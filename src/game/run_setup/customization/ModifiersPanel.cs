namespace Ondrel;

/// <summary>The list in which the player chooses modifiers for a character's runs. In a run it only shows those that are active.</summary>
public class ModifiersPanel : Component
{
    /// <summary>Of a chosen modifier's icon.</summary>
    public const float IconSize = 53;

    private readonly List<ModifierLevelIconModifiersPanel> selectedModifiersList = [];
    private readonly List<ModifierHorizontalLayout> entries = [];
    private float scrollRectBaseOriginalHeight;

    public static ModifiersPanel Instance =>
        InstanceOrNull ?? throw new InvalidOperationException("No modifiers are listed in this scene.");

    /// <summary>Outside a run these count in place of the active ones. There are none until the list has been opened.</summary>
    public static List<RunModifier> ChosenModifiers => InstanceOrNull?.GetRunCustomizationActiveRunModifiers() ?? [];

    public bool IsBattleScene { get; set; }

    /// <summary>All that is seen of the list.</summary>
    public SceneObject Page { get; set; } = null!;

    public GridLayout GridLayoutGroup { get; set; } = null!;

    /// <summary>The area in which the list scrolls. It gives up room to the strip.</summary>
    public RectTransform ScrollRectBaseRectTransform { get; set; } = null!;

    /// <summary>The strip of the chosen modifiers' icons; a run has none.</summary>
    public GridLayout? SelectedModifiersContentGridLayoutGroup { get; set; }

    public Button BackButton { get; set; } = null!;

    /// <summary>The list, and below it the buttons where there are any.</summary>
    public FocusBlocks Focus { get; set; } = null!;

    public bool IsOnModifierPanel { get; protected set; }

    public IReadOnlyList<ModifierHorizontalLayout> Entries => entries;

    public ZoomableInstance? CurrentZoomableInstance => Focus.Block.Current as ZoomableInstance;

    private static ModifiersPanel? InstanceOrNull => World.Current.Get<Slot>().Holder.OrNull();

    private static RunModifiersHandler Modifiers => RunModifiersHandler.Instance;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static string CharacterName => PlayerData.Instance.CurrentCharacter.CharacterName;

    public virtual void OnShowModifiersPanel()
    {
        Page.SetActive(true);
        this.InvokeAfterFrame(() => IsOnModifierPanel = true);
        ShowStoredChoice();
        FocusFirstModifier();
    }

    public virtual void OnHideModifiersPanel()
    {
        Page.SetActive(false);
        IsOnModifierPanel = false;
        SaveModifiers();
    }

    public void ShowStoredChoice()
    {
        CleanAllModifiers();
        LoadModifiers();
    }

    public void FocusFirstModifier() => Focus.Restart();

    public void Populate()
    {
        CleanAllModifiers();
        foreach (var entry in entries)
            PoolHandler.Instance.StoreObject(entry.Object);
        entries.Clear();
        var listed = IsBattleScene
            ? Modifiers.ActiveRunModifiers
            : Modifiers.AllRunModifiersList.Where(static other => !other.DailyRunOnly);
        foreach (var modifier in listed.OrderBy(static modifier => modifier.RunModifierType))
            entries.Add(ModifierHorizontalLayout.Take(GridLayoutGroup.Object, modifier, enableToggle: !IsBattleScene));
        var targets = entries.Select(entry => IsBattleScene ? entry.IconImageZoomableInstance : entry.ToggleZoomableInstance);
        Focus.Blocks[0].Fill(targets, GridLayoutGroup.Columns);
    }

    public List<RunModifier> GetRunCustomizationActiveRunModifiers() => selectedModifiersList.ConvertAll(static icon => icon.RunModifier);

    public void AddModifier(RunModifier runModifier)
    {
        Add(runModifier);
        ShowChoice();
    }

    public void RemoveModifier(RunModifier runModifier)
    {
        Remove(runModifier);
        ShowChoice();
    }

    public void CleanAllModifiers()
    {
        foreach (var icon in selectedModifiersList)
            PoolHandler.Instance.StoreObject(icon.Object);
        selectedModifiersList.Clear();
        ShowChoice();
    }

    /// <summary>Modifiers that no longer exist are left out.</summary>
    public void LoadModifiers() =>
        Choose(Saves.ChosenModifiers(CharacterName).Load().Select(Modifiers.GetRunModifier).OfType<RunModifier>());

    public void SaveModifiers()
    {
        var sorted = GetRunCustomizationActiveRunModifiers().OrderBy(static modifier => modifier.RunModifierType);
        Saves.ChosenModifiers(CharacterName).Save([.. sorted.Select(static modifier => modifier.Name)]);
    }

    public void OnRandomSelectionButtonPressed()
    {
        CleanAllModifiers();
        Choose(Modifiers.GetRandomizedRunModifiers(dailyRun: false));
    }

    public void OnClearModifiersButtonPressed() => CleanAllModifiers();

    public void OnLanguageChanged()
    {
        foreach (var entry in entries)
            entry.PopulateText();
    }

    protected override void Wake()
    {
        World.Get<Slot>().Holder = this;
        scrollRectBaseOriginalHeight = ScrollRectBaseRectTransform.SizeDelta.Y;
    }

    protected override void OnActivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged += OnLanguageChanged;

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= OnLanguageChanged;

    private void Choose(IEnumerable<RunModifier> modifiers)
    {
        foreach (var modifier in modifiers)
            Add(modifier);
        ShowChoice();
    }

    /// <summary>A muted modifier can still be chosen: those that don't go together with it give way.</summary>
    private void Add(RunModifier runModifier)
    {
        foreach (var muted in runModifier.RunModifiersToMute)
            Remove(muted);
        selectedModifiersList.Add(ModifierLevelIconModifiersPanel.Take(SelectedModifiersContentGridLayoutGroup!.Object, runModifier));
    }

    private void Remove(RunModifier runModifier)
    {
        if (selectedModifiersList.Find(icon => icon.RunModifier == runModifier) is not { } icon)
            return;
        selectedModifiersList.Remove(icon);
        PoolHandler.Instance.StoreObject(icon.Object);
    }

    private void ShowChoice()
    {
        var chosen = GetRunCustomizationActiveRunModifiers();
        foreach (var entry in entries)
            entry.ShowChoice(
                chosen.Contains(entry.RunModifier),
                chosen.FindAll(modifier => modifier.RunModifiersToMute.Contains(entry.RunModifier))
            );
        if (SelectedModifiersContentGridLayoutGroup is { Transform: RectTransform strip } grid)
            ShareHeight(strip, lines: Math.Max(1, (chosen.Count + grid.Columns - 1) / grid.Columns));
    }

    /// <summary>Each line that the strip needs beyond its first is taken from the list.</summary>
    private void ShareHeight(RectTransform strip, int lines)
    {
        strip.SizeDelta = strip.SizeDelta with { Y = lines * IconSize };
        var height = scrollRectBaseOriginalHeight - (lines - 1) * IconSize;
        ScrollRectBaseRectTransform.SizeDelta = ScrollRectBaseRectTransform.SizeDelta with { Y = height };
    }

    private sealed class Slot
    {
        public ModifiersPanel? Holder { get; set; }
    }
}
