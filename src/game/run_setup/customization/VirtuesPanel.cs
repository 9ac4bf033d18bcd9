namespace Ondrel;

/// <summary>The tab in which the player gives each slot of the meter a virtue, for all further runs of a character.</summary>
public sealed class VirtuesPanel : Component
{
    private readonly List<RuneInstanceVirtuesPanel> choices = [];
    private int? currentSelectedSlotIndex;

    /// <summary>All that is seen of the tab.</summary>
    public SceneObject Page { get; set; } = null!;

    public StillMeter Meter { get; set; } = null!;

    public GridLayout ActionContentGridLayout { get; set; } = null!;

    /// <summary>Shows and hides the grid of choices.</summary>
    public FadeCanvasGroup ActionsFade { get; set; } = null!;

    /// <summary>Stands in the grid's place while no slot is picked.</summary>
    public Label SelectAVirtueText { get; set; } = null!;

    /// <summary>The meter, the choices and the buttons.</summary>
    public FocusBlocks Focus { get; set; } = null!;

    public bool IsOnVirtuesPanel { get; private set; }

    /// <summary>By slot.</summary>
    public IReadOnlyList<RuneInstanceVirtuesPanel> Slots { get; private set; } = [];

    public IReadOnlyList<RuneInstanceVirtuesPanel> Choices => choices;

    /// <summary>Keys or a pad are among the choices, from where cancelling leads back to the meter only.</summary>
    public bool IsFocusOnActions => IsOnVirtuesPanel && InputManager.Instance.DoKeysLeadMenus && Focus.Block == ActionsBlock;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static Character Character => PlayerData.Instance.CurrentCharacter;

    private FocusBlock MeterBlock => Focus.Blocks[0];

    private FocusBlock ActionsBlock => Focus.Blocks[1];

    public void OnShowVirtuesPanel()
    {
        Page.SetActive(true);
        this.InvokeAfterFrame(() => IsOnVirtuesPanel = true);
        HideActions(seconds: 0);
        PopulateCorruptionMeter(LoadVirtues());
        Focus.Restart();
    }

    /// <summary>A meter without any virtue stands for the character's own.</summary>
    public void OnHideVirtuesPanel()
    {
        IsOnVirtuesPanel = false;
        if (Slots.Any(static slot => !slot.IsEmpty))
            SaveVirtues();
        else
            DeleteVirtues();
        StoreCorruptionMeter();
        Page.SetActive(false);
    }

    public void FocusMeter() => Focus.Enter(MeterBlock);

    /// <summary>A second click on the picked slot lets it go.</summary>
    public void SelectVirtueOnCorruptionMeter(Rune rune)
    {
        if (rune.Index == currentSelectedSlotIndex)
            HideActions();
        else
        {
            currentSelectedSlotIndex = rune.Index;
            PopulateActions(rune.Index);
        }
        foreach (var slot in Slots)
            slot.ShowPick(currentSelectedSlotIndex);
    }

    public void SelectActionState(Rune rune)
    {
        if (currentSelectedSlotIndex is { } slot)
            Slots[slot].Replace(rune);
    }

    public void OnRandomizeSelectedSlotButtonPressed()
    {
        if (currentSelectedSlotIndex is { } slot)
            SelectActionState(Clickable(RandomVirtuesPool.Instance.GetRandomVirtue(slot)));
    }

    public void OnRandomizeSetButtonPressed()
    {
        HideActions();
        PopulateCorruptionMeter(RandomVirtuesPool.Instance.GetRandomVirtues(runModifiers: null));
    }

    public void OnClearSlotsButtonPressed()
    {
        HideActions();
        PopulateCorruptionMeter(runes: null);
        DeleteVirtues();
    }

    public void PopulateCorruptionMeter(Rune[]? runes)
    {
        Meter.Populate(Array.ConvertAll(runes ?? Rune.EmptyRow(), Clickable), SaveSystem.Instance.FindChosenModifiers());
        Slots = [.. Meter.Virtues.Cast<RuneInstanceVirtuesPanel>()];
        MeterBlock.Fill(Slots.Reverse());
    }

    public void StoreCorruptionMeter()
    {
        Meter.Store();
        Slots = [];
        MeterBlock.Fill([]);
    }

    /// <summary>The empty slot first, then what the pool has for the picked slot, in its order.</summary>
    public void PopulateActions(int slot)
    {
        StoreActions();
        var offered = RandomVirtuesPool
            .Instance.RandomVirtuesPoolCharacter.Where(static entry => entry.Character == Character || entry.Character.CharacterEnum)
            .SelectMany(entry => RandomVirtuesPool.GetDailyRunVirtuesPoolSlotIndex(entry, slot)?.RandomVirtuesRunes ?? [])
            .Select(static candidate => candidate.Rune)
            .Where(static rune => rune.BattleAction?.BaseBattleActionData is not null)
            .Prepend(Clickable(Rune.Empty(slot)))
            .ToArray();
        var grid = ActionContentGridLayout.Object;
        foreach (var rune in offered)
        {
            rune.Index = slot;
            choices.Add(PoolHandler.Instance.GetObject(RuneInstanceVirtuesPanel.Template, grid).Get<RuneInstanceVirtuesPanel>()!);
        }
        // A virtue rests wherever it stands when it is lit.
        World.Layout.RebuildNow((RectTransform)grid.Parent!.Transform);
        foreach (var (choice, rune) in choices.Zip(offered))
            choice.InitializeChoice(rune);
        ActionsBlock.Fill(choices, ActionContentGridLayout.Columns);
        ActionsFade.Fade(toggle: true, fadeDurationOverride: Motions.Panel);
        SelectAVirtueText.Enabled = false;
    }

    public void StoreActions()
    {
        foreach (var choice in choices)
            PoolHandler.Instance.StoreObject(choice.Object);
        choices.Clear();
    }

    public void HideActions(float seconds = Motions.Panel)
    {
        currentSelectedSlotIndex = null;
        ActionsBlock.Fill([]);
        ActionsFade.Fade(toggle: false, ShowPrompt, seconds);

        void ShowPrompt()
        {
            StoreActions();
            SelectAVirtueText.Enabled = true;
        }
    }

    public void SaveVirtues()
    {
        var runes = Slots.Select(static slot => slot.IsEmpty ? new("", EffectsValues.NO_VALUE, null, slot.Rune.Index) : slot.Rune);
        Saves.ChosenVirtues(Character.CharacterName).Save(RuneSaves.Of(runes));
    }

    public static Rune[]? LoadVirtues() =>
        Saves.ChosenVirtues(Character.CharacterName).Load() is { RuneActionFaceSaves.Count: > 0 } stored ? stored.Restore() : null;

    private static void DeleteVirtues() => Saves.ChosenVirtues(Character.CharacterName).Delete();

    private static Rune Clickable(Rune rune) =>
        rune.BattleAction is null ? new("", EffectsValues.NO_VALUE, RuneInstanceVirtuesPanel.EmptyVirtueSlotAction, rune.Index) : rune;
}
