/*
 * Steers the compendium without a mouse, keeping a place in each of the three pages. Opening a
 * tab, fading in or changing to keys only sets needsFocus; Step then calls FocusEntry until the
 * page has something to focus. Move walks through lists, filters and blessing cells, while Inspect
 * lends the focus to the card and sets inspected. From then on Step calls LeadPreview instead of
 * reading the list's buttons, until ClosePreview gives the focus back.
 */
namespace Ondrel;

/// <summary>
/// Leads keys and pads through the compendium: up and down a list choose what its card shows, and to the right the card itself can
/// be looked at.
/// </summary>
public sealed class CompendiumMenuPlatformSpecific : PlatformSpecificUtility
{
    /// <summary>
    /// Places in the pages, kept while other tabs are open. The blessings need two: the row among
    /// all panels' rows, and the cell in that row.
    /// </summary>
    private int diceItemsIndex,
        sentinelItemsIndex,
        lineBlessingIndex,
        blessingIndex;
    private bool needsFocus,
        areDiceListed,
        isAtLeftOfPreview;
    private CompendiumItem? inspected;
    /// <summary>
    /// The clock's step in which Inspect ran, by which LeadPreview knows the press that opened the
    /// card.
    /// </summary>
    private long previewOpenedAt;

    public Tabs Tabs { get; set; } = null!;

    public CompendiumCanvas Compendium { get; set; } = null!;

    private static ShopRewardCompanionPreviewJoystickInput SentinelPreview => ShopRewardCompanionPreviewJoystickInput.Instance;

    private DiceCanvas Dice => Compendium.DiceCanvas;

    private BlessingsCanvas Blessings => Compendium.BlessingsCanvas;

    private SentinelsCanvas Sentinels => Compendium.SentinelsCanvas;

    private DropDown CharacterFilterDropdown => Dice.ListDiceDropdown;

    private DropDown DiceTypeFilterDropdown => Dice.TierDropdown;

    private CompanionRewardInstance Card => Sentinels.PreviewCanvas.CompanionReward;

    private UnitEffectsJoystickInput CardEffects => Card.CompanionInitializer.Object.Effects.UnitEffectsJoystickInput;

    private bool ShowingCompanion => Sentinels.PreviewCanvas.SwitchBetweenDiceCompanionButton.ShowingCompanion;

    private List<List<BlessingStateComponent>> BlessingLines => Blessings.ListAllBlessingsStateComponents;

    protected override void Wake()
    {
        Tabs.OnOpened.Add(_ => RebuildTab());
        // The old place may lie beyond the end of the newly filtered list, so both filters send it
        // back to the top.
        CharacterFilterDropdown.OnValueChanged.Add(_ => diceItemsIndex = 0);
        DiceTypeFilterDropdown.OnValueChanged.Add(_ => diceItemsIndex = 0);
        Object
            .When(Screen.Fade.OnFadeInStarted, RebuildTab)
            .When(Screen.Fade.OnFadeOutStarted, ClosePreview)
            .When(Input.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);
    }

    protected override void Step()
    {
        // Another filter brings another list.
        needsFocus |= Dice.IsActive && Dice.IsDiceListPopulated() && !areDiceListed;
        // Noted before the check of Leads, so the change from an unfilled to a filled list is also
        // seen while the mouse leads.
        areDiceListed = Dice.IsDiceListPopulated();
        if (!Leads)
            return;
        if (needsFocus)
            FocusEntry();
        if (inspected is not null)
            LeadPreview();
        else if (CurrentSelectedObject?.Get<CompendiumItem>() is { } item)
            ReadButtons(item);
    }

    protected override void Move(Arrow arrow)
    {
        var focus = CurrentSelectedObject;
        switch (focus?.Get<CompendiumItem>())
        {
            // This case has to stand before the general one for dice, which would clamp the index
            // at 0 and never reach the filters.
            case DiceItem when arrow == Arrow.Up && diceItemsIndex == 0:
                GoToFilters();
                break;
            case DiceItem:
                MoveInList(Dice, ref diceItemsIndex, arrow);
                break;
            case SentinelItem:
                MoveInList(Sentinels, ref sentinelItemsIndex, arrow);
                break;
            default:
                // Blessing cells and filters both end up here, so the active page decides which of
                // them is being left.
                if (Blessings.IsActive && BlessingLines.Count > 0)
                    MoveInBlessings(arrow);
                else if (Dice.IsActive)
                    MoveFromFilter(focus, arrow);
                break;
        }
    }

    protected override void Submit(Control control)
    {
        if (control.Object.Get<CompendiumItem>() is { } item)
            Inspect(item);
        else
            base.Submit(control);
    }

    /// <summary>
    /// A scroll position runs from 1 at the top to 0 at the bottom. Of 5 entries, index 1 gives 1 -
    /// 1/4 = .75. A single entry gives 1, which avoids dividing by zero.
    /// </summary>
    private static float PositionOf(int index, int count) => count > 1 ? 1 - index / (count - 1f) : 1;

    /// <summary>Each tab goes on where it was left, as soon as it has filled itself.</summary>
    private void RebuildTab()
    {
        ClosePreview();
        needsFocus = true;
    }

    private void FocusEntry()
    {
        // Cleared first, and set again only by the last branch, when nothing could be focused.
        needsFocus = false;
        if (Blessings.IsActive && BlessingLines.ElementAtOrDefault(lineBlessingIndex) is { } line)
            ChangeSelectedItem(line[Math.Min(blessingIndex, line.Count - 1)].OmenInstanceCompendium.Object);
        else if (Dice is { IsActive: true, Items.Count: > 0 })
            SelectItem(Dice, ref diceItemsIndex, diceItemsIndex);
        else if (Sentinels is { IsActive: true, Items.Count: > 0 })
            SelectItem(Sentinels, ref sentinelItemsIndex, sentinelItemsIndex);
        else
            needsFocus = !Dice.IsActive || !Dice.IsDiceListPopulated();
    }

    private void MoveInList<T>(CompendiumListTab<T> tab, ref int index, Arrow arrow)
        where T : CompendiumItem
    {
        if (arrow == Arrow.Right)
            Inspect(tab.Items[index]);
        else if (arrow is Arrow.Up or Arrow.Down)
            SelectItem(tab, ref index, index + (arrow == Arrow.Up ? -1 : 1));
    }

    /// <summary>The focus chooses what the card shows.</summary>
    private void SelectItem<T>(CompendiumListTab<T> tab, ref int index, int next)
        where T : CompendiumItem
    {
        // Up on the first entry and down on the last stay where they are. The list must not be
        // empty, since Math.Clamp throws when the upper bound is -1; callers check the count or
        // start from a focused entry.
        index = Math.Clamp(next, 0, tab.Items.Count - 1);
        var item = tab.Items[index];
        ChangeSelectedItem(item.Object, tab.Scroll, PositionOf(index, tab.Items.Count));
        if (!item.Clicked)
            item.OnClick();
    }

    private void GoToFilters()
    {
        CurrentSelectedObject?.Get<CompendiumItem>()?.ResetClick();
        ChangeSelectedItem(CharacterFilterDropdown.Object);
    }

    private void MoveFromFilter(SceneObject? filter, Arrow arrow)
    {
        // Down returns to the remembered place in the list, which is the top after a filter has
        // changed.
        if (arrow == Arrow.Down && Dice.Items.Count > 0)
            SelectItem(Dice, ref diceItemsIndex, diceItemsIndex);
        else if (arrow == Arrow.Right && filter == CharacterFilterDropdown.Object && DiceTypeFilterDropdown.IsActive)
            ChangeSelectedItem(DiceTypeFilterDropdown.Object);
        else if (arrow == Arrow.Left)
            ChangeSelectedItem(CharacterFilterDropdown.Object);
    }

    /// <summary>Rows differ in length, so up and down lead to the nearest cell.</summary>
    private void MoveInBlessings(Arrow arrow)
    {
        var line = BlessingLines[lineBlessingIndex];
        // Taken before the indexes change, because the nearest cell of the next row is measured
        // from here.
        var from = line[blessingIndex].Transform.Position;
        if (arrow is Arrow.Left or Arrow.Right)
            blessingIndex = Math.Clamp(blessingIndex + (arrow == Arrow.Left ? -1 : 1), 0, line.Count - 1);
        else if (BlessingLines.ElementAtOrDefault(lineBlessingIndex + (arrow == Arrow.Up ? -1 : 1)) is { Count: > 0 } next)
        {
            lineBlessingIndex += arrow == Arrow.Up ? -1 : 1;
            blessingIndex = next.Index().MinBy(other => Vector3.Distance(other.Item.Transform.Position, from)).Index;
        }
        var cell = BlessingLines[lineBlessingIndex][blessingIndex];
        var top = BlessingLines[0][0].Transform.Position.Y;
        var height = top - BlessingLines[^1][^1].Transform.Position.Y;
        // Measured by height and not by row number, since headings and titles stand between the
        // grids. With the top at 500 and the last row at -300, a cell at 300 gives 1 - 200/800 =
        // .75. With a single row the height is 0 and the position 1.
        var position = height > 0 ? 1 - (top - cell.Transform.Position.Y) / height : 1;
        ChangeSelectedItem(cell.OmenInstanceCompendium.Object, Blessings.Scroll, position);
    }

    private void ReadButtons(CompendiumItem item)
    {
        if (Input.GetInspectButtonUp())
            Inspect(item);
        else if (item is DiceItem && Input.GetPlayButtonUp())
            GoToFilters();
    }

    /// <summary>What the player hasn't met keeps its secrets.</summary>
    private void Inspect(CompendiumItem item)
    {
        if (item.CompendiumItemState != CompendiumItemState.Discovered)
            return;
        // The preview works on what the card shows, so the entry has to be chosen before it is
        // opened.
        if (!item.Clicked)
            item.OnClick();
        LendFocus();
        inspected = item;
        previewOpenedAt = World.Clock.Steps;
        isAtLeftOfPreview = true;
        if (item is DiceItem)
            Input.Navigation<DicePreviewJoystickInput>().Initialize(Dice.PreviewCanvas.GetDicePreview()!, diceReward: true);
        else
            SentinelPreview.OnDetailButtonUp(Card.Zoom, ShowingCompanion, compendium: true);
        // On a sentinel, the shoulder buttons turn its levels.
        Tabs.AreShouldersOn = item is DiceItem;
    }

    private void LeadPreview()
    {
        // The press that has opened it is still to be seen.
        if (previewOpenedAt == World.Clock.Steps)
            return;
        // Uses the place noted in an earlier step. A push that moves from face 1 to face 0
        // therefore leaves the card open, and only a further push to the left closes it.
        var leadsBack = Input.IsPushed(Arrow.Left) && isAtLeftOfPreview;
        var isClosed =
            inspected is DiceItem
                ? Input.GetConfirmCanceInspectOrPlayButtonUp()
                : SentinelPreview.DetailButtonInput(Card.Zoom, ShowingCompanion, compendium: true)
                    && !SentinelPreview.DicePreviewOrSentinelEffectsOn;
        if (leadsBack || isClosed)
            ClosePreview();
        else
            // Two of the faces stand at the left.
            isAtLeftOfPreview = Input.Navigation<DicePreviewJoystickInput>() is { Enabled: true } faces
                ? faces.SelectedDiceFaceIndex() is 0 or 5
                : CardEffects.CurrentEffectInstanceIndex == 0;
    }

    private void ClosePreview()
    {
        // Without an open preview nothing happens, so tab changes, fades and changes of device can
        // call this at any time.
        if (inspected is not { } item)
            return;
        inspected = null;
        Tabs.AreShouldersOn = true;
        // A sentinel's preview may already be off when LeadPreview gets here, and then only the
        // focus has to be taken back.
        if (item is DiceItem)
            Input.Navigation<DicePreviewJoystickInput>().DisableDicePreviewJoystickInput();
        else if (SentinelPreview.DicePreviewOrSentinelEffectsOn)
            SentinelPreview.DisableInspect(compendium: true, Card);
        TakeFocusBack(item.Object);
    }

    private void OnInputChangedToMouseToggleObjects(bool isMouse)
    {
        if (!Screen.IsOpen)
            return;
        Input.DropdownJoystickInput.HideAndDisableInputDropdown();
        ClosePreview();
        if (isMouse)
            return;
        // Coming back to the keys starts the dice from the top, while sentinels and blessings keep
        // their places.
        diceItemsIndex = 0;
        needsFocus = true;
    }
}
