/*
 * Builds the screen where a run's modifiers and virtues are chosen, and connects its events.
 * Channel events to show or hide the screen go to the canvas, and the canvas's own events then
 * show or hide the two panels. Both panel components lie on the screen's object, while the pages
 * they control are separate objects that can be switched off. The modifiers page comes from
 * ModifierList; the virtues page is built here.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="RunCustomizationCanvas"/>, and its wiring.</summary>
public static class CustomizationScreen
{
    private const float MeterScale = 1.5f,
        ChoiceScale = 1.3f;

    private const int ChoiceColumns = 5;

    public static RunCustomizationCanvas Add()
    {
        var screen = Screen.Page("Customization", Layers.Customization, "Customize");
        var canvas = screen.Object.Add<RunCustomizationCanvas>();
        var character = screen.Count();
        // The tab's number is cast straight to PanelState, so the order of the two names must
        // follow the values of that enum.
        screen.Tabs("Modifiers", "Virtues").OnOpened.Add(tab => canvas.OnTabPressed((RunCustomizationCanvas.PanelState)tab));
        var channels = RunSetupChannels.Current;
        // This comes before ModifierList.Add, which reads the screen's back button while it builds
        // the panel.
        var back = screen.BackButton(channels.OnHideRunCustomizationCanvas.Raise);
        var modifiers = ModifierList.Add<ModifiersPanel>(screen, isBattleScene: false);
        modifiers.Populate();
        var virtues = AddVirtues(screen);
        AddNote(modifiers.Page, "ModifiersEarnNothing");
        AddNote(virtues.Page, "ChosenVirtuesEarnNoAchievements");
        screen.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        // Going back has two stages. While the focus is on the virtue actions it only returns to
        // the meter; otherwise it clicks the back button, which raises the event that hides the
        // screen.
        screen.BackAction = () =>
        {
            if (virtues.IsFocusOnActions)
                virtues.FocusMeter();
            else
                back.Click();
        };
        screen
            .Object.When(screen.Fade.OnFadeInStarted, () => character.Text = PlayerData.Instance.CurrentCharacter.LocalizedCharacterName)
            // Random virtues follow this character's modifiers even when the screen opens on the other tab.
            .When(screen.Fade.OnFadeInStarted, modifiers.ShowStoredChoice)
            .When(channels.OnShowRunCustomizationCanvas, canvas.OnShowRunCustomizationCanvas)
            .When(channels.OnHideRunCustomizationCanvas, canvas.OnHideRunCustomizationCanvas)
            .When(canvas.OnShowModifiersPanel, modifiers.OnShowModifiersPanel)
            .When(canvas.OnHideModifiersPanel, modifiers.OnHideModifiersPanel)
            .When(canvas.OnShowVirtuesPanel, virtues.OnShowVirtuesPanel)
            .When(canvas.OnHideVirtuesPanel, virtues.OnHideVirtuesPanel);
        return canvas;
    }

    private static VirtuesPanel AddVirtues(Screen screen)
    {
        var page = screen
            .At(Gaps.Margin, Frame.PageTop, Frame.PageWidth, Frame.PageHeight)
            .On("interface/panel", padding: default, Widgets.Overhang);
        // Only the page is switched off. The component goes on the screen's object, so it stays
        // active and can answer the event that shows the page.
        page.Object.SetActive(false);
        var panel = screen.Object.Add<VirtuesPanel>();
        panel.Page = page.Object;

        var meter = page.At(912, 140, 0, 0);
        meter.Rect.LocalScale = new(MeterScale);
        panel.Meter = new(meter.Object, RuneInstanceVirtuesPanel.Template);

        var well = page.At(Gaps.Padding, 262, 1744, 404).On("frame/well", padding: default);
        panel.SelectAVirtueText = well.Text("SelectAVirtue", TextSizes.Button).Soft();
        // The middle of this box, 211 + 661 = 872 and 54 + 148 = 202, is the middle of the 1744 by
        // 404 well. Scaled by 1.3 it measures about 1719 by 385 and still fits inside.
        var choices = well.At(211, 54, 1322, 296);
        choices.Rect.LocalScale = new(ChoiceScale);
        panel.ActionsFade = choices.Object.Add<FadeCanvasGroup>(static fade => fade.DisableInteractionDuringFadeOut = true);
        var grid = choices.Scroll().Grid(ChoiceColumns, new(96), gap: 0).Aligned(.5f, 1);
        panel.ActionContentGridLayout = grid.Object.Get<GridLayout>()!;
        // Replaces the gap of 0 given to the grid. Five cells of 96 and four gaps of 72 take 768
        // of the 1322 units before scaling.
        panel.ActionContentGridLayout.Spacing = new(72, 44);
        panel.ActionContentGridLayout.Padding = new(36, 36, 0, 12);

        var row = page.At(Gaps.Padding, 692, 1744, 64).Row();
        var buttons = FocusBlock.Of(
            row.Button("RandomizeSlot", panel.OnRandomizeSelectedSlotButtonPressed),
            row.Button("RandomizeSet", panel.OnRandomizeSetButtonPressed),
            row.Button("ClearSelection", panel.OnClearSlotsButtonPressed)
        );
        panel.Focus = page.Object.Add<FocusBlocks>(focus =>
        {
            focus.Blocks = [new(), new() { View = grid.Object.GetAbove<ScrollView>() }, buttons];
            focus.Remembers = true;
        });
        return panel;
    }

    /// <summary>What a run with this page's choice doesn't earn, beside the prompts below the page.</summary>
    private static void AddNote(SceneObject page, string text)
    {
        const float width = 680;
        // The prompts' height is given on the screen, so the page's top is taken off, and 32 more
        // puts the middle of the 64 high note level with them.
        new Box(page).At(Frame.PageWidth - width, Frame.PromptsY - Frame.PageTop - 32, width, 64).Text(text).Bold().Soft().Inked().Right();
    }
}
