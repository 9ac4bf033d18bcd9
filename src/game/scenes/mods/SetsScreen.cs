/*
 * Builds the screen for choosing sets of virtues, dice, blessings and sentinels, one tab for each.
 * Add makes the screen, its panels and two previews, and hands the panels to the SetsModsCanvas in
 * the order of the tabs. AddPanel gives each panel a scrolling list and the template for its rows.
 * Those templates come from NewRow, which builds the head with its toggle and names and leaves the
 * items beside it to a callback.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="SetsModsCanvas"/>, and its wiring.</summary>
public static class SetsScreen
{
    private const float HeadWidth = 360,
        HeadHeight = 76,
        ItemsWidth = 1292,
        MeterHeight = 150;

    /// <summary>
    /// Three of these cells with two gaps of 8 take 3 * 425 + 16 = 1291, which just fits into an
    /// ItemsWidth of 1292.
    /// </summary>
    private static readonly Vector2 NamedCell = new(425, HorizontalSet.IconSize + 8);

    private static readonly Template Virtues = NewRow<HorizontalVirtuesSet>(
        static (row, set) =>
        {
            var place = row.Area().Sized(ItemsWidth, MeterHeight);
            // The meter hangs on a point without size in the middle of its area, at 646, 75, so it
            // has to spread outwards from there.
            set.Meter = new(place.At(ItemsWidth / 2, MeterHeight / 2, 0, 0).Object, VirtueTemplates.MenuVirtue);
        }
    );

    /// <summary>
    /// Fourteen blessings of 80 with 13 gaps of 8 take 1224 of the 1292. A fifteenth column would
    /// need 1312 and stick out.
    /// </summary>
    private static readonly Template StarterDice = NewRow<HorizontalStarterDiceSet>(
            static (row, set) => AddGrid(row, set, columns: 3, NamedCell)
        ),
        Blessings = NewRow<HorizontalBlessingsSet>(static (row, set) => AddGrid(row, set, columns: 14, new(80))),
        Sentinels = NewRow<HorizontalSentinelsSet>(static (row, set) => AddGrid(row, set, columns: 3, NamedCell));

    public static SetsModsCanvas Add()
    {
        var screen = Screen.Page("Sets", Layers.Customization, "ModSets");
        var canvas = screen.Object.Add<SetsModsCanvas>();
        var character = screen.Count();
        // The tab is cast to PanelState by its number, so the names here must stay in the order of
        // that enum's values.
        screen.Tabs("Virtues", "Dice", "Blessings", "Sentinels").OnOpened.Add(tab => canvas.OnTabPressed((SetsModsCanvas.PanelState)tab));
        var back = screen.BackButton(canvas.OnHideSetsModsCanvas);
        // Keys and pads don't need to reach this button, since the back action below clicks it for
        // them.
        back.IsFocusable = false;
        // Dice and sentinels are made ahead of the list because the previews need their objects.
        // The list itself still follows the order of the tabs.
        var dice = AddPanel<ChooseStarterDiceSetsPanel>(screen, StarterDice);
        var sentinels = AddPanel<ChooseSentinelsSetsPanel>(screen, Sentinels);
        canvas.Panels =
        [
            AddPanel<ChooseVirtuesSetsPanel>(screen, Virtues),
            dice,
            AddPanel<ChooseBlessingsSetsPanel>(screen, Blessings),
            sentinels,
        ];
        var diePreview = RunPreviews.AddDice<ChooseStarterDiceSetsPanelDicePreview>(dice.Object);
        var sentinelPreview = RunPreviews.AddSentinel<CompanionPreviewSentinelsSetsMod>(sentinels.Object);
        screen.Prompts((InputAction.Select, "Select"), (InputAction.Inspect, "Inspect"), (InputAction.Cancel, "Back"));
        // Going back takes two steps while something is inspected: the first only ends the
        // inspection, the next leaves the screen.
        screen.BackAction = () =>
        {
            if (canvas.CurrentPanel.IsInspecting)
                canvas.CurrentPanel.DisableInspection();
            else
                back.Click();
        };
        // The name is read at each fade-in, so it fits the character who is current then and not
        // the one at the time of building.
        screen
            .Object.When(screen.Fade.OnFadeInStarted, () => character.Text = PlayerData.Instance.CurrentCharacter.LocalizedCharacterName)
            .When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ =>
            {
                diePreview.HideIfShown();
                sentinelPreview.OnHideCompanionPreview();
            });
        return canvas;
    }

    private static T AddPanel<T>(Screen screen, Template row)
        where T : ChooseSetsPanel, new()
    {
        var page = screen.WholePanel();
        // Moves the pivot from the middle to the top edge without moving the page. With a height
        // of 800, the position rises by 400 and the new pivot lies on the old top edge, so a page
        // that shrinks to fit a short list does so from below.
        page.Rect.AnchoredPosition += new Vector2(0, page.Rect.Size.Y / 2);
        page.Rect.Pivot = new(.5f, 1);
        page.Object.Add<SizeFitter>(fitter =>
        {
            fitter.FitsHeight = true;
            // The full height becomes the limit, so a longer list scrolls instead of growing past
            // the page.
            fitter.MaxHeight = page.Rect.Size.Y;
        });
        var rows = page.Scroll(Gaps.Lines).Object;
        // Switched off before the panel is added, so no page shows until its tab is opened.
        page.Object.SetActive(false);
        return page.Object.Add<T>(panel =>
        {
            panel.HorizontalSetTemplate = row;
            panel.ScrollView = rows.GetAbove<ScrollView>()!;
        });
    }

    private static Template NewRow<T>(Action<Box, T> addItems)
        where T : HorizontalSet, new() => new(typeof(T).Name, thing =>
        {
            var row = new Box(thing).Row(Gaps.Lines).Aligned(0, .5f).On("frame/row", new(Gaps.Lines, 12, Gaps.Lines, 12));
            // Fetched while the frame is the only picture in the row. The head adds more, and the
            // search might then find one of those.
            var plate = thing.GetBelow<Image>(withInactive: true)!;
            // AddHead sets the toggle inside this callback, and the lines below depend on it.
            var set = thing.Add<T>(set => AddHead(row.Row(Gaps.Lines).Aligned(0, .5f).Sized(HeadWidth), set));
            thing.Add<HitRect>();
            // Passes a click on the row to the toggle, so the player needn't hit the small box.
            // The event data is empty.
            thing.Add<PointerTriggers>().Add(PointerAct.Click, () => set.Toggle.OnPointerClick(default));
            set.Toggle.OnShown.Add(isOn => plate.Sprite = Gallery.Shared.Find(isOn ? "frame/row-chosen" : "frame/row"));
            addItems(row, set);
        }) { IsRect = true };

    private static void AddHead(Box head, HorizontalSet set)
    {
        head.Object.Add<HitRect>();
        set.Toggle = head.Object.NewControl<Toggle>();
        head.Object.NewHoverLight().Object.Add<LayoutElement>(static light => light.IsIgnored = true);
        // An empty strip that holds the head at its full height even when the names need less.
        head.Area().Sized(4, HeadHeight);
        set.Toggle.Mark = new Box(head.Picture("controls/box").Object).Picture("controls/tick");
        var names = head.Column(0).Grows();
        set.NameText = names.Value(size: TextSizes.Button).Bold().Left();
        set.ModText = names.Value(size: TextSizes.Small).Soft().Left();
    }

    /// <summary>
    /// TItem is inferred from the set, so one method serves dice, blessings and sentinels. Grid and
    /// note are both built up front, and the set gets hold of both.
    /// </summary>
    private static void AddGrid<TItem>(Box row, SpawnItemHorizontalSet<TItem> set, int columns, Vector2 cell)
    {
        var place = row.Column(0).Sized(width: ItemsWidth);
        set.ContentGridLayout = place.Grid(columns, cell, gap: 8).Object.Get<GridLayout>()!;
        set.EmptyNote = place.Text("EmptySet").Soft().Left().Object;
    }
}
