/*
 * Lists the sentinels as rows and keeps the card beside them in step with the row that is clicked
 * or hovered. PopulateSentinels builds the rows from AllCompanionsList, while ReloadAllSentinels
 * refills the rows that are there and then the card. The Show overrides pass a row's
 * RuntimeCompanion and state to PreviewCanvas, which remembers the clicked one. TabPressed sets
 * the card's controls up for mouse or keys, and leaving by another tab or the back button resets
 * the card's side through ShowSentinel.
 */
namespace Ondrel;

/// <summary>The compendium's sentinels, in the order of their owners.</summary>
public sealed class SentinelsCanvas : CompendiumListTab<SentinelItem>
{
    public CompendiumSentinelsPreviewCanvas PreviewCanvas { get; set; } = null!;

    public CompendiumJoystickKeyboardGlyphPanel GlyphPanel { get; set; } = null!;

    /// <summary>Shows the button that turns the card, which only the mouse needs.</summary>
    public FadeCanvasGroup SwitchBetweenDiceCompanionFadeCanvasGroup { get; set; } = null!;

    public void PopulateSentinels()
    {
        ClearItems();
        var owners = GetCharactersOrder().ToList();
        // An owner missing from the order gives -1, so its sentinels come first. Those of one
        // owner keep their order from AllCompanionsList.
        foreach (var data in CompanionsListsList.Instance.AllCompanionsList.Companions.OrderBy(data => owners.IndexOf(data.Character)))
            AddItem(SentinelItem.Template).SetSentinel(data);
        SelectFirstItem();
        // The title counts Items, so it has to follow the loop.
        WriteTitle();
    }

    public void ReloadAllSentinels()
    {
        ReloadItems();
        // The entries have new sentinels now, so the card is filled anew as well.
        if (SelectedItem is { } item)
            ShowClicked(item);
    }

    public override void OnLanguageChanged()
    {
        WriteTitle();
        ReloadAllSentinels();
    }

    public override void TabPressed()
    {
        base.TabPressed();
        GlyphPanel.EnableSwitchBetweenDiceCompanionButton = true;
        // The controls are set at once when the tab opens. A later change of input fades them
        // instead.
        ShowControls(isMouse: !InputManager.Instance.DoKeysLeadMenus, seconds: 0);
    }

    public override void OtherTabPressed()
    {
        PreviewCanvas.ShowSentinel();
        GlyphPanel.EnableSwitchBetweenDiceCompanionButton = false;
        base.OtherTabPressed();
    }

    public override void OnCompendiumBackButtonPressed()
    {
        base.OnCompendiumBackButtonPressed();
        // Puts the clicked sentinel back on the card if a hovered one has taken its place.
        if (Object.IsActive)
            ShowLastClicked();
        PreviewCanvas.ShowSentinel();
    }

    public void OnInputChangedToMouseToggleObjects(bool isMouse) => ShowControls(isMouse, Motions.Panel);

    public void OnDiceModificationModLoaded() => ReloadAllSentinels();

    public void OnSentinelModificationModLoaded()
    {
        // Rows are made anew from AllCompanionsList, so sentinels that have come or gone are taken
        // in, which a reload of the existing rows can't do.
        if (IsFilled)
            PopulateSentinels();
    }

    protected override void Wake() =>
        Object
            .When(Events.OnSelectSentinelItem, OnSelectItem)
            .When(Events.OnMouseOverSentinelItem, OnMouseOverItem)
            .When(Events.OnMouseExitSentinelItem, OnMouseExitItem)
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

    public override void OnInitializeGameStatsAndCompendium() => PopulateSentinels();

    protected override void ShowClicked(SentinelItem item) =>
        PreviewCanvas.OnShowCompanionPreview(item.RuntimeCompanionReward!, item.CompendiumItemState);

    protected override void ShowHovered(SentinelItem item) =>
        PreviewCanvas.OnMouseOverToShowSentinelPreview(item.RuntimeCompanionReward!, item.CompendiumItemState);

    protected override void ShowLastClicked() => PreviewCanvas.ShowLastSentinel();

    private void ShowControls(bool isMouse, float seconds)
    {
        // Reading CompanionReward makes the card if no sentinel has been shown yet, so its arrows
        // are there to be set.
        var card = PreviewCanvas.CompanionReward;
        card.LeftArrow.Prompt.OnInputChangedToMouseToggleObjects(isMouse);
        card.RightArrow.Prompt.OnInputChangedToMouseToggleObjects(isMouse);
        // The object is only ever switched on here. For keys it loses its focus below, and hiding
        // it is left to the fade.
        if (isMouse)
            PreviewCanvas.SwitchBetweenDiceCompanionButton.Object.SetActive(true);
        PreviewCanvas.SwitchBetweenDiceCompanionButton.SwitchButton.IsFocusable = isMouse;
        SwitchBetweenDiceCompanionFadeCanvasGroup.Fade(isMouse, fadeDurationOverride: seconds);
    }

    private void WriteTitle() =>
        Title.Text = Counted(
            Texts.GetLocalizedString("Sentinels"),
            (int)CompanionsListsList.Instance.GetSentinelDiscoveredAmount(),
            Items.Count
        );
}
