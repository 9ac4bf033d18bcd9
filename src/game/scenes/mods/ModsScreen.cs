/*
 * Builds the mods screen in two steps. Add makes only the bare screen, its ModCanvas and the
 * title's button, and hands Build to the canvas, which calls it to fill the screen. Build lays out
 * the buttons, the filter, the list and the notes, stores them in the canvas, and ends with Wire,
 * which ties the canvas's events to handlers and warnings. Row is the template from which the
 * list's entries are made.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The look of the <see cref="ModCanvas"/>, and its wiring.</summary>
public static class ModsScreen
{
    private const float UpperWidth = 280,
        RowHeight = 72;

    /// <summary>
    /// One template serves all entries, so it carries both the fixed "AllMods" text and a title to
    /// be set, along with all four controls.
    /// </summary>
    private static readonly Template Row = new(nameof(ModContent), static thing =>
    {
        var row = new Box(thing).Row(Gaps.Lines).Sized(height: RowHeight).On("frame/row", padding: default);
        // Keeps the light out of the row's layout. Otherwise it would take up a place of its own
        // beside the texts and buttons.
        thing.NewHoverLight().Object.Add<LayoutElement>(static light => light.IsIgnored = true);
        thing.Add<ModContent>(mod =>
        {
            mod.AllModsText = row.Text("AllMods").Bold().Left().Grows();
            mod.TitleText = row.Value().Bold().Left().Grows();
            mod.PublishButton = row.Button("PublishMod");
            mod.UpdateButton = row.Button("UpdateMod");
            mod.ToggleOnOff = row.Switch();
            mod.OpenFolderButton = row.Button("OpenModFolder");
            OptionRow.Add(thing);
            thing.Get<LayoutGroup>()!.Padding = new(Gaps.Buttons, 0, Gaps.Buttons, 0);
            // The cast gives the list its element type: buttons and a switch have only Control in
            // common. At 52 high, each leaves 20 of the row's 72 free.
            foreach (var option in (Control[])[mod.PublishButton, mod.UpdateButton, mod.ToggleOnOff, mod.OpenFolderButton])
            {
                option.Rect.Sized(height: 52);
                option.IsFocusable = true;
            }
        });
    }) { IsRect = true };

    /// <summary>Mods are read even if nobody ever opens the screen.</summary>
    /// <returns>The title's button that opens it.</returns>
    public static Button Add(Screen menu)
    {
        var screen = Screen.Over("Mods", Layers.Menu);
        // Only the method is handed over here, so none of the screen's content exists yet when Add
        // returns.
        var canvas = screen.Object.Add<ModCanvas>(static canvas => canvas.Build = Build);
        var button = menu.At(1672, 996, 200, 60).Button("Mods", () => canvas.OnEnterModCanvas(replaces: menu));
        // The button starts hidden, and nothing here shows it again. That is left to the
        // ModSettingsButton, which sits on the menu and holds a reference to it.
        button.Object.SetActive(false);
        menu.Object.Add<ModSettingsButton>(way => way.Button = button);
        return button;
    }

    private static void Build(ModCanvas canvas)
    {
        // Relies on the canvas sitting on the same object as its Screen, which is how Add puts
        // them together.
        var screen = canvas.Object.Get<Screen>()!.Sky().Header("Mods");
        screen.BackButton(canvas.OnExitModCanvas);
        // The button leaves the screen outright, while the back action runs GoBack, so the two can
        // behave differently.
        screen.BackAction = canvas.GoBack;
        canvas.ModContentTemplate = Row;

        var upper = screen.At(1064, 64, 800, 60).Row().Aligned(1, .5f);
        List<Button> ways = [];
        if (canvas.CurrentWorkshop.CanShare)
            ways.Add(upper.Button("BrowseMods", canvas.OnOpenModBrowser).Sized(UpperWidth));
        ways.Add(upper.Button("HowToMod", canvas.OnHowToMod).Sized(UpperWidth));
        canvas.UpperButtons = ways;
        // The list is never empty, because "HowToMod" is added in either case. The first focus is
        // "BrowseMods" if the workshop can share, otherwise "HowToMod".
        screen.FirstFocus = ways[0];

        var panel = screen.WholePanel();
        panel.Object.Get<VerticalLayout>()!.Spacing = Gaps.Buttons;
        var head = panel.Row();
        canvas.DropdownFilter = head.Choice("All", "ModsInstalled", "ModProjects").Sized(width: 420);
        // The chosen value isn't passed on, so Populate has to read the filter from the canvas.
        canvas.DropdownFilter.OnValueChanged.Add(_ => canvas.Populate());
        canvas.WarningText = head.Text("ModsNotSetUp").Soft().Right().Grows().Object.Get<LocalizedLabel>()!;

        var install = panel.Row().On("frame/well", new(Gaps.Padding, Gaps.Buttons, Gaps.Padding, Gaps.Buttons));
        install.Text("SetUpModsHelp").Left().Grows();
        canvas.InstallModLoaderPanel = install.Object;
        canvas.InstallModLoaderButton = install.Button("SetUpMods", canvas.OnInstallOndrelModLoader).Sized(width: 320);

        // Scroll returns the box for the content, so the view itself has to be looked for above
        // it.
        canvas.ScrollView = panel.Scroll().Object.GetAbove<ScrollView>()!;
        canvas.ChangesNote = panel.Text("ModsChanged").Soft().Object;
        var lower = panel.Row();
        canvas.LowerButtons =
        [
            lower.Button("NewMod", canvas.OnCreateNewMod).Sized(width: 320),
            lower.Button("RefreshMods", canvas.OnRefreshMods).Sized(width: 320),
            lower.Button("ApplyMods", canvas.OnApplyChanges).Sized(width: 320),
        ];
        screen.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        Wire(canvas);
    }

    private static void Wire(ModCanvas canvas)
    {
        // The World is read at this moment and stays bound to the delegate, so the canvas must
        // already belong to one when Build runs.
        Action quit = canvas.World.AskToClose;
        canvas
            .Object.When(InputManager.Instance.OnInputChangedToMouseToggleObjects, _ => canvas.OnInputChangedToMouseToggleObjects())
            .When(canvas.OnEnterApplyChangesPanelEvent, Warning("ApplyModsQuestion", "Quit", quit))
            .When(canvas.OnEnterCompleteModInstallationPanelEvent, Warning("ModsSetUpQuestion", "Quit", quit))
            .When(canvas.OnEnterWarningPanelManifestEvent, Warning("ModManifestWarning", "HowToMod", canvas.OnHowToMod))
            .When(canvas.OnEnterWarningPanelModFoldersEvent, Warning("ModFolderWarning", "RefreshMods", canvas.OnRefreshMods));
    }

    /// <summary>The panel is built when it is first needed.</summary>
    private static Action Warning(string warning, string accept, Action act)
    {
        // Each call of Warning has its own variable, captured by the action it returns. The four
        // warnings are thus separate panels, and one that is raised a second time reuses its
        // panel.
        WarningPanel? panel = null;
        return () => (panel ??= Questions.AddWarning(warning, accept, act)).OnEnterWarningPanel();
    }
}
