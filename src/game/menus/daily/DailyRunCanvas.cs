using System.Collections;
using System.Globalization;

namespace Ondrel;

/// <summary>Sets the day's run up and shows it before it begins. At midnight the next day's takes its place.</summary>
public sealed class DailyRunCanvas : Component
{
    private readonly List<DailyRunDiceItem> diceItems = [];
    private readonly List<ModifierHorizontalLayout> modifierRows = [];
    private Routine? countdown;

    /// <summary>The day's character is known, for whatever shows more of it than its name.</summary>
    public VoidEvent OnPopulated { get; } = new();

    /// <summary>A saved run is in the way.</summary>
    public VoidEvent OnEnterDailyRunNewGamePanel { get; } = new();

    public Screen Screen => field ??= Object.Get<Screen>()!;

    public Label DateText { get; set; } = null!;

    public Label TimeLeftText { get; set; } = null!;

    public Label CharacterNameText { get; set; } = null!;

    public StillMeter Meter { get; set; } = null!;

    /// <summary>The dice with their title.</summary>
    public SceneObject DiceBlock { get; set; } = null!;

    public Label DiceNumberText { get; set; } = null!;

    public GridLayout DiceItemsGridLayoutGroup { get; set; } = null!;

    public GridLayout ModifiersGridLayoutGroup { get; set; } = null!;

    public DailyRunPanelDicePreview DailyRunPanelDicePreview { get; set; } = null!;

    /// <summary>The meter, the dice, the modifiers and the start button.</summary>
    public FocusBlocks Focus { get; set; } = null!;

    public bool IsOnDailyRunPanel => Screen.IsOpen;

    private static DailyRunHandler Daily => DailyRunHandler.Instance;

    private static LocalizationManager Texts => LocalizationManager.Instance;

    public void OnShowDailyRunCanvas()
    {
        if (!IsOnDailyRunPanel)
            Screen.Open();
        Populate(randomizeSeedDebug: false);
        countdown?.Stop();
        countdown = Run(Countdown());
    }

    public void OnHideDailyRunCanvas()
    {
        Screen.Fade.Fade(toggle: false, Store);
        GameController.Instance.LeaveRun();
        countdown?.Stop();
    }

    /// <summary>Another device begins at the meter, so a die that was being looked at is put away.</summary>
    public void OnInputChangedToMouseToggleObjects()
    {
        if (!DailyRunPanelDicePreview.IsOnDicePreview)
            return;
        DailyRunPanelDicePreview.OnHideDicePreview();
        Focus.Restart();
    }

    public void OnPopulateDailyRunDebug() => Populate(randomizeSeedDebug: true);

    public void Populate(bool randomizeSeedDebug)
    {
        Store();
        Daily.SetupDailyRun(randomizeSeedDebug);
        DateText.Text = Daily.DayOfRun.ToString("dd-MM-yyyy", CultureInfo.InvariantCulture);
        Debug.Log(DateText.Text);
        CharacterNameText.Text = PlayerData.Instance.CurrentCharacter.LocalizedCharacterName;
        PopulateCorruptionMeter();
        PopulateDice();
        PopulateModifiers();
        Focus.Restart();
        OnPopulated.Raise();
    }

    public void Store()
    {
        if (DailyRunPanelDicePreview.IsOnDicePreview)
            DailyRunPanelDicePreview.OnHideDicePreview();
        Meter.Store();
        foreach (var item in diceItems.Concat<Component>(modifierRows))
            PoolHandler.Instance.StoreObject(item.Object);
        diceItems.Clear();
        modifierRows.Clear();
    }

    public void OnClickStartDailyRunButton()
    {
        if (SaveSystem.Instance.HasRunSeedKey())
        {
            OnEnterDailyRunNewGamePanel.Raise();
            return;
        }
        Freeze();
        Daily.StartDailyRunButtonPressed();
    }

    /// <summary>The run has been started: neither midnight nor the way back may change it while the curtain closes.</summary>
    public void Freeze()
    {
        countdown?.Stop();
        Screen.Fade.CanvasGroup.Interactable = false;
    }

    public void SetNewDiceZoomable(DiceItem item) => Focus.MoveTo(item);

    private void PopulateCorruptionMeter()
    {
        Meter.Populate(PlayerCurrentRunes.Instance.Runes, Daily.DailyRunRunModifiers);
        Focus.Blocks[0].Fill(Meter.Virtues.Reverse());
    }

    private void PopulateDice()
    {
        var isHidden = Daily.DailyRunRunModifiers.Any(static modifier => modifier.HideDiceOnDailyRun);
        var pool = PlayerDiceHolder.Instance.DicePool;
        var shown = isHidden ? [] : pool.InventoryItems;
        var columns = DiceItemsGridLayoutGroup.Columns;
        DiceBlock.SetActive(!isHidden);
        foreach (var (index, held) in shown.Index())
        {
            var item = PoolHandler
                .Instance.GetObject(DailyRunDiceItem.DailyTemplate, DiceItemsGridLayoutGroup.Object)
                .Get<DailyRunDiceItem>()!;
            item.SetDice(this, held.Dice, held.Amount, isForged: false, lineIndex: index / columns, elementIndex: index % columns);
            diceItems.Add(item);
        }
        DiceNumberText.Text = Texts.Format("DiceAmount", pool.GetDicesAmount());
        DailyRunPanelDicePreview.ListDiceItems = [.. diceItems.Chunk(columns)];
        Focus.Blocks[1].Fill(diceItems, columns);
    }

    private void PopulateModifiers()
    {
        foreach (var modifier in Daily.DailyRunRunModifiers.OrderBy(static modifier => modifier.RunModifierType))
            modifierRows.Add(ModifierHorizontalLayout.Take(ModifiersGridLayoutGroup.Object, modifier, enableToggle: false));
        Focus.Blocks[2].Fill(modifierRows.Select(static row => row.IconImageZoomableInstance), ModifiersGridLayoutGroup.Columns);
    }

    /// <summary>The date tells when the day is over: a glance at the clock each second may never see it stand at zero.</summary>
    private IEnumerator Countdown()
    {
        while (true)
        {
            if (Daily.StartingDateTime != Daily.DayOfRun)
                Populate(randomizeSeedDebug: false);
            TimeLeftText.Text = Texts.GetLocalizedDuration(Daily.GetTimeLeft());
            yield return Wait.Seconds(1);
        }
    }
}
