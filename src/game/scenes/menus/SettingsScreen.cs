/*
 * Builds the settings screen and connects its controls to a SettingsPanel and the five groups of
 * settings that it holds. Add makes a column for each tab, and a helper for that tab puts a
 * component on the column and gives it its controls. Only then do the ways out, the footer and the
 * platform component follow, because they take references from the finished groups. Leaving
 * through "Done" applies the settings before the screen closes. The class keeps no state: what
 * lasts is in the components, in the SaveSystem and in variables held by the click handlers.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Scenes;

/// <summary>The settings, the same behind the title and in the pause of a battle: tabs along a ring, each with its page.</summary>
public static class SettingsScreen
{
    private const float ControlWidth = 440;

    /// <summary>
    /// Looked up at each use and not kept in a field, so the SaveSystem only has to exist by the
    /// time the sound page is built.
    /// </summary>
    private static SaveSystem Saves => SaveSystem.Instance;

    /// <summary>The screen saves what the player has set when it is left.</summary>
    public static (Screen Screen, SettingsPanel Panel) Add()
    {
        var screen = Screen.Over("Settings", Layers.Settings);
        var panel = screen.Panel(width: 1480, gap: 0);
        panel.Head("Settings");
        var tabs = panel.Tabs("Sound", "Picture", "Game", "Controls", "Accessibility");
        var pages = panel.Row().Sized(height: 440);
        // The callback has to be done before Add returns, since the next statements read the
        // groups it sets. Its order also counts: each call of Page appends a column, so the
        // columns stand in the order of the tabs.
        var settings = screen.Object.Add<SettingsPanel>(settings =>
        {
            settings.AudioSettings = AddSound(Page("Sound"));
            settings.GraphicsSettings = AddGraphics(Page("Picture"));
            settings.CanvasGameplay = AddGameplay(Page("Game"));
            settings.CanvasControls = AddControls(Page("Controls"));
            settings.CanvasAccessibility = AddAccessibility(Page("Accessibility"));
        });
        // Comes after the groups are filled, because the buttons call into the panel and its
        // accessibility group. The row is added to the accessibility page, after the lines already
        // there.
        var waysOut = AddWaysOut(new Box(settings.CanvasAccessibility.Object), settings);
        // Tied to the fade-in, so the graphics values are cached each time the screen starts to
        // show and not just once while it is built.
        screen.Fade.OnFadeInStarted.Add(settings.GraphicsSettings.CacheValues);

        var footer = panel.Row(Gaps.Padding);
        var controls = settings.CanvasControls.ControlMapperManager;
        var undo = footer.Button("Undo", settings.RevertButtonPressed);
        // This one button has two further roles: it is the screen's Back, and below it becomes the
        // ApplyButton of the platform component.
        screen.Back = footer.Button("Done", Leave, isPrimary: true);
        var defaults = footer.Button("RemapRestoreDefaultsButtonLabel", controls.ControlMapper.RestoreDefaults);
        // Undo has two handlers, as the key mapping is loaded apart from the settings that
        // RevertButtonPressed deals with.
        undo.OnClick.Add(controls.Load);
        controls.RestoreDefaultsButtonControlMapperManager = defaults;
        // Hidden only after the mapper has been given its restore button, so it already holds that
        // button when Hide runs.
        controls.Hide();
        var guide = screen.Object.Add<SettingsMenuPlatformSpecific>(pad =>
        {
            pad.Tabs = tabs;
            // Copies the children as they are now: Sound at 0, Picture at 1, and so on to
            // Accessibility at 4. A page added after this point would be missing from the list.
            pad.Pages = [.. pages.Object.Children];
            pad.HLayoutAccessibility = waysOut;
            pad.RevertButton = undo;
            pad.ApplyButton = screen.Back;
            pad.RestoreDefaultsButton = defaults;
            pad.ControlMapperManager = controls;
            pad.HLayoutDropdownControls = settings.CanvasControls.ControlsDropdown.Object.Parent;
        });
        var prompts = screen.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        // Picks the "Back" label by its place: the cancel prompt is listed last, so its label is
        // the last one found. Another prompt listed after it would be taken instead, and Last
        // throws if there is no label at all.
        guide.BackPrompt = prompts.Object.AllBelow<LocalizedLabel>(withInactive: true).Last();
        return (screen, settings);

        // The name must be one of those given to Tabs above, since it is what ties the new column
        // to its tab.
        Box Page(string tab) => tabs.Page(tab, pages.Column().Sized(1040, 440));

        void Leave()
        {
            // Applied first, while the screen is still open.
            settings.ApplyButtonPressed();
            screen.Close();
        }
    }

    /// <summary>
    /// Each entry joins a mixer fader with two saved values, the level and whether it is heard, so
    /// muting a volume needn't lose its level.
    /// </summary>
    private static AudioSettings AddSound(Box page) =>
        page.Object.Add<AudioSettings>(audio =>
            audio.Volumes = [
                AddVolume(page.Line("MasterVolume"), "vca:/master_fader", Saves.MasterVolume, Saves.IsMasterHeard),
                AddVolume(page.Line("MusicVolume"), "vca:/music_fader", Saves.BgmVolume, Saves.IsBgmHeard),
                AddVolume(page.Line("EffectsVolume"), "vca:/sfx_fader", Saves.SfxVolume, Saves.IsSfxHeard),
            ]
        );

    /// <summary>
    /// Initializers run from top to bottom, and each one adds its control to the line, so switch,
    /// slider and number are added in this order.
    /// </summary>
    private static VolumeSetting AddVolume(Box line, string fader, SavedValue<float> level, SavedValue<bool> isHeard) =>
        new(fader, level, isHeard)
        {
            Toggle = line.Switch(),
            Slider = line.Slider(),
            Text = line.Value().Right().Sized(width: 56),
        };

    private static GraphicsSettings AddGraphics(Box page) =>
        page.Object.Add<GraphicsSettings>(graphics =>
        {
            graphics.ScreenDropdown = page.Line("ScreenMode").Choice("FullScreen", "FullScreenWindow", "Windowed").Sized(ControlWidth);
            // Resolution and frame rate get no options here, unlike the three fixed screen modes
            // above. Their lists have to be filled by other code.
            graphics.ResolutionDropdown = page.Line("Resolution").Choice().Sized(ControlWidth);
            graphics.FpsDropdown = page.Line("FrameRate").Choice().Sized(ControlWidth);
            graphics.VsyncToggle = ExplainedLine(page, "VerticalSync").Switch().Sized(ControlWidth);
            graphics.QualityDropdown = ExplainedLine(page, "PictureQuality").Choice("QualitySimple", "QualityFine").Sized(ControlWidth);
        });

    private static CanvasGameplay AddGameplay(Box page) =>
        page.Object.Add<CanvasGameplay>(gameplay =>
        {
            gameplay.BattleSpeedDropdown = page.Line("BattleSpeed")
                .Choice("SpeedNormal", "SpeedFast", "SpeedFaster", "SpeedFastest")
                .Sized(ControlWidth);
            gameplay.NoDiceRollingToggle = ExplainedLine(page, "NoDiceRolling").Switch().Sized(ControlWidth);
            gameplay.RunTimerToggle = page.Line("ShowRunTimer").Switch().Sized(ControlWidth);
            gameplay.DisableRewardAnimationsToggle = ExplainedLine(page, "NoRewardAnimations").Switch().Sized(ControlWidth);
        });

    private static CanvasControls AddControls(Box page) =>
        page.Object.Add<CanvasControls>(controls =>
        {
            var scheme = page.Line("ControlsNow");
            // The lock is added before the dropdown, so it comes ahead of it in the line. The
            // language line below does the same.
            controls.LockedControlsIcon = AddLock(scheme);
            controls.ControlsDropdown = scheme.Choice("Mouse", "KeysOrPad").Sized(ControlWidth);
            // The well takes 344 of the page's 440, which leaves 96 for the line above it and the
            // gap.
            controls.ControlMapperManager = ControlMapper.Add(page.Well().Sized(height: 344));
        });

    private static CanvasAccessibility AddAccessibility(Box page) =>
        page.Object.Add<CanvasAccessibility>(accessibility =>
        {
            var language = page.Line("Language");
            accessibility.LockedLanguageIcon = AddLock(language);
            accessibility.LanguageDropdown = language.Choice().Sized(ControlWidth).Object.Add<LanguagesDropdown>();
            // The chosen index is dropped, so the handler has to learn the new language from
            // elsewhere, such as the dropdown.
            accessibility.LanguageDropdown.DropDown.OnValueChanged.Add(_ => accessibility.OnValueChanged());
            accessibility.ScreenshakeToggle = page.Line("ScreenShake").Switch().Sized(ControlWidth);
            accessibility.DisableVFXSettingToggle = ExplainedLine(page, "NoVisualEffects").Switch().Sized(ControlWidth);

            // A desktop game collects nothing, so the player isn't asked.
            var consent = page.Line("DataCollection");
            accessibility.DataCollectionToggle = consent.Switch().Sized(ControlWidth);
            // Hides the whole line with its name, not just the switch. DataCollectionToggle still
            // refers to a real control, so code that reads or sets it needs no null check.
            consent.Object.SetActive(false);
        });

    /// <summary>Few players take these ways, so what they lead to is built when it is first asked for.</summary>
    private static List<Button> AddWaysOut(Box page, SettingsPanel settings)
    {
        // Three buttons take 960 of the page's 1040, which leaves 80 for the gaps between them.
        const float width = 320;
        // Both variables are captured by the click handlers below and live as long as the buttons
        // do. The first click builds the panel, and later clicks open the same one again.
        EraseSavePanel? erase = null;
        CreditsCanvas? credits = null;
        var ways = page.Row().Sized(height: 140);
        List<Button> buttons =
        [
            ways.Button("EraseSave", () => (erase ??= Questions.AddErase(settings)).OnErasePanelEnter()).Sized(width),
            ways.Button("Credits", () => (credits ??= CreditsScreen.Add()).OnInitializeCredits()).Sized(width),
        ];
        // During a battle the list has two buttons, elsewhere three, so users of the list mustn't
        // count on the third.
        if (GameScenesUtils.IsBattleScene())
            return buttons;
        // Watching the intro applies the settings too, as this way out doesn't pass through
        // "Done".
        var intro = ways.Button("WatchIntro", settings.ApplyButtonPressed).Sized(width);
        intro.OnClick.Add(settings.CanvasAccessibility.OnIntroductionCutsceneButtonClick);
        return [.. buttons, intro];
    }

    /// <summary>A line with a sign that says more about it.</summary>
    private static Box ExplainedLine(Box page, string key)
    {
        var line = page.Line(key);
        var sign = line.Picture("controls/help").Object;
        // The help text has a key of its own, made from the line's key: "VerticalSync" needs
        // "VerticalSyncHelp" as well.
        sign.Explained(key + "Help");
        // The label shows the same tooltip as the sign. It is fetched from the sign, so Explained
        // has to come first.
        line.Object.GetBelow<Label>(withInactive: true)!
            .Object.Add<TextTooltipComponent>(text => text.Tooltip = sign.Get<ZoomableInstance>()!);
        return line;
    }

    /// <summary>Says why the choice beside it can't be changed during a run.</summary>
    private static SceneObject AddLock(Box line)
    {
        // Text and picture share one row, and that row's object is returned, so the caller can
        // show or hide both at once.
        var reason = line.Row(Gaps.Lines);
        reason.Text("LockedInRun", TextSizes.Small).Soft().Right().Sized(280, 56);
        reason.Picture("controls/lock");
        return reason.Object;
    }
}
