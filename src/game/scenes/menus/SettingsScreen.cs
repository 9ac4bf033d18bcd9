using Tallbrook;

namespace Ondrel.Scenes;

/// <summary>The settings, the same behind the title and in the pause of a battle: tabs along a ring, each with its page.</summary>
public static class SettingsScreen
{
    private const float RingRadius = 1600,
        RingTop = 200,
        TabWidth = 230,
        RowHeight = 72,
        KeyRowHeight = 52,
        FirstRow = 84,
        LabelX = -270,
        ControlX = 270,
        ControlWidth = 420;

    private static readonly (string Key, string Meaning)[] Keys =
    [
        ("KeyMouse", "MeaningMouse"),
        ("KeyRightMouse", "MeaningRightMouse"),
        ("KeyNumbers", "MeaningNumbers"),
        ("KeySpace", "MeaningSpace"),
        ("KeyEscape", "MeaningEscape"),
        ("KeyArrows", "MeaningArrows"),
    ];

    /// <summary>Goes away when the player is done, and keeps what he has set.</summary>
    public static (SettingsPanel Panel, FadeCanvasGroup Fade) AddSettings(this SceneObject screen, Action done)
    {
        var thing = screen.NewPanel("Settings", 0, -72, 1380, 800, "Settings").Localize();
        var tabs = thing.NewRect("Tabs", 0, 0, 0, 0).Object;
        tabs.NewPicture("controls/tab-ring", 0, RingTop - 50);
        var pages = new List<SceneObject>();
        var cursor = AddCursor(tabs);
        var settings = thing.Add<SettingsPanel>();
        settings.AudioSettings = AddPage("Sound")
            .Add<AudioSettings>(audio =>
                audio.Volumes = [
                    AddVolume(
                        audio.Object,
                        0,
                        "MasterVolume",
                        "vca:/master_fader",
                        SaveSystem.MasterVolumeSaveString,
                        SaveSystem.MasterMuteSaveString
                    ),
                    AddVolume(
                        audio.Object,
                        1,
                        "MusicVolume",
                        "vca:/music_fader",
                        SaveSystem.BgmVolumeSaveString,
                        SaveSystem.BgmMuteSaveString
                    ),
                    AddVolume(
                        audio.Object,
                        2,
                        "EffectsVolume",
                        "vca:/sfx_fader",
                        SaveSystem.SfxVolumeSaveString,
                        SaveSystem.SfxMuteSaveString
                    ),
                ]
            );
        settings.GraphicsSettings = AddPage("Picture")
            .Add<GraphicsSettings>(graphics =>
            {
                graphics.ScreenDropdown = AddChoice(graphics.Object, 0, "ScreenMode", "FullScreen", "FullScreenWindow", "Windowed");
                graphics.ResolutionDropdown = AddChoice(graphics.Object, 1, "Resolution");
                graphics.FpsDropdown = AddChoice(graphics.Object, 2, "FrameRate");
                graphics.VsyncToggle = AddSwitch(graphics.Object, 3, "VerticalSync");
                graphics.QualityDropdown = AddChoice(graphics.Object, 4, "PictureQuality", "QualitySimple", "QualityFine");
            });
        settings.CanvasAccessibility = AddPage("Accessibility")
            .Add<CanvasAccessibility>(accessibility =>
            {
                var page = accessibility.Object;
                var languages = AddChoice(page, 0, "Language");
                accessibility.LanguageDropdown = languages.Object.Add<LanguagesDropdown>();
                accessibility.LockedLanguageIcon = page.NewPicture("controls/lock", ControlX - ControlWidth / 2 - 40, FirstRow).Object;
                var reason = accessibility.LockedLanguageIcon.NewLabel("LanguageLocked", -190, 0, 320, 56, TextSizes.Small);
                reason.Align = TextAlign.Right;
                reason.Color = Colors.Soft;
                reason.Object.Localize();
                accessibility.ScreenshakeToggle = AddSwitch(page, 1, "ScreenShake");
                accessibility.DisableVFXSettingToggle = AddSwitch(page, 2, "NoVisualEffects");
            });
        settings.CanvasGameplay = AddPage("Game")
            .Add<CanvasGameplay>(gameplay =>
            {
                gameplay.BattleSpeedDropdown = AddChoice(
                    gameplay.Object,
                    0,
                    "BattleSpeed",
                    "SpeedNormal",
                    "SpeedFast",
                    "SpeedFaster",
                    "SpeedFastest"
                );
                gameplay.NoDiceRollingToggle = AddSwitch(gameplay.Object, 1, "NoDiceRolling");
                gameplay.RunTimerToggle = AddSwitch(gameplay.Object, 2, "ShowRunTimer");
                gameplay.DisableRewardAnimationsToggle = AddSwitch(gameplay.Object, 3, "NoRewardAnimations");
            });
        var controls = AddPage("Controls");
        var used = AddPair("ControlsNow", "Mouse", FirstRow);
        controls.Add<CanvasControls>(canvas => canvas.Controls = used.Object.Get<LocalizedLabel>()!);
        foreach (var (index, (key, meaning)) in Keys.Index())
            AddPair(key, meaning, FirstRow - (index + 1) * KeyRowHeight);
        for (var i = 1; i < pages.Count; i++)
            pages[i].SetActive(false);
        cursor.MenuItems[0].SetHighlight(true);

        var fade = thing.MakeFading();
        thing.NewButton("Undo", -160, -328).Object.Localize().Get<Button>()!.OnClick.Add(settings.RevertButtonPressed);
        var back = thing.NewButton("Done", 160, -328, isPrimary: true);
        back.Object.Localize().Add<EscButtonListener>();
        back.OnClick.Add(() =>
        {
            settings.ApplyButtonPressed();
            fade.Fade(toggle: false);
            done();
        });
        thing.AddPrompts(
            -438,
            ("KeyPages", "controls/pad-shoulders", "ChangePage"),
            ("KeyEnter", "controls/pad-south", "Select"),
            ("KeyEscape", "controls/pad-east", "Back")
        );
        return (settings, fade);

        Label AddPair(string key, string meaning, float y)
        {
            var row = controls.NewRect(key, 0, y, 1040, KeyRowHeight).Object;
            AddText(row, key, LabelX, 460).Color = Colors.GoldLight;
            return AddText(row, meaning, ControlX + 50, ControlWidth + 100);
        }

        SceneObject AddPage(string name)
        {
            var page = thing.NewRect(name, 0, 0, 1280, 800).Object;
            var index = pages.Count;
            pages.Add(page);
            AddTab(tabs, cursor, index, name)
                .OnClick.Add(() =>
                {
                    for (var i = 0; i < pages.Count; i++)
                    {
                        pages[i].SetActive(i == index);
                        cursor.MenuItems[i].SetHighlight(i == index);
                    }
                });
            return page;
        }
    }

    /// <summary>The ring's middle lies far below, so that the tabs stand on a gentle arc.</summary>
    private static SettingsTabCursor AddCursor(SceneObject tabs)
    {
        var center = tabs.NewRect("Center", 0, RingTop - RingRadius, 0, 0);
        var knob = tabs.NewPicture("controls/knob", 0, RingTop).Object;
        knob.Add<RingOrbitUI>(ring =>
        {
            ring.Center = center;
            ring.Radius = RingRadius;
        });
        return knob.Add<SettingsTabCursor>();
    }

    private static Button AddTab(SceneObject tabs, SettingsTabCursor cursor, int index, string name)
    {
        // Its place is on the ring, its name above that.
        var place = tabs.NewRect(name, (index - 2) * TabWidth, RingTop, TabWidth, 100);
        place.Pivot = new(.5f, .2f);
        var tab = place.Object;
        tab.Add<HitArea>(area => area.Rect = place.Rect);
        var label = tab.NewLabel(name, 0, 22, TabWidth / 1.3f, 48);
        label.Style = FontStyle.Bold;
        label.Color = Colors.Soft;
        label.AutoSize = true;
        label.MinimumFontSize = TextSizes.Small / 1.3f;
        label.Object.Localize();
        var item = tab.Add<SettingsTabItem>(item =>
        {
            item.LabelText = label;
            item.SettingsTabCursor = cursor;
            item.IndexTab = index;
        });
        cursor.MenuItems.Add(item);
        var button = tab.NewControl<Button>();
        button.OnClick.Add(item.OnClick);
        return button;
    }

    private static VolumeSetting AddVolume(SceneObject page, int index, string name, string fader, string levelKey, string switchKey)
    {
        var row = AddRow(page, FirstRow - index * RowHeight, name);
        return new(fader, levelKey, switchKey)
        {
            Toggle = row.NewToggle("", ControlX - ControlWidth / 2 + 24, 0, 48),
            Slider = row.NewSlider(ControlX + 16, 0, 260),
            Text = row.NewLabel("", ControlX + ControlWidth / 2 - 24, 0, 64, 48),
        };
    }

    private static Toggle AddSwitch(SceneObject page, int index, string name) =>
        AddRow(page, FirstRow - index * RowHeight, name).NewToggle("", ControlX - ControlWidth / 2 + 24, 0, 48);

    /// <summary>Choices that are no words come from whoever knows them.</summary>
    private static DropDown AddChoice(SceneObject page, int index, string name, params string[] options)
    {
        var choice = AddRow(page, FirstRow - index * RowHeight, name).NewDropDown(ControlX, 0, ControlWidth);
        if (options.Length > 0)
            choice.Object.Add<DropdownLocalizer>(localizer => localizer.DropdownOptions = options);
        return choice;
    }

    private static SceneObject AddRow(SceneObject page, float y, string name)
    {
        var row = page.NewRect(name, 0, y, 1040, 56).Object;
        row.Add<FocusRow>();
        AddText(row, name, LabelX, 460);
        return row;
    }

    private static Label AddText(SceneObject row, string name, float x, float width)
    {
        var label = row.NewLabel(name, x, 0, width, 56);
        label.Align = TextAlign.Left;
        label.AutoSize = true;
        label.MinimumFontSize = TextSizes.Small;
        label.Object.Localize();
        return label;
    }
}
