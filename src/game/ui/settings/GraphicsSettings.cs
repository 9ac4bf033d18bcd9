/*
 * Binds the controls to WindowSettings, which holds the state in force. Handlers added in
 * Initialize write each choice straight to the window, SaveGraphicSetting stores it, and
 * ResetGraphicSettings applies the save again. ApplySaved is static and touches no control, so it
 * can run without this page. Dropdown values are indexes into the lists below.
 */
namespace Ondrel;

/// <summary>The window and how it is drawn. Every choice is seen at once, so that the player can judge it.</summary>
public sealed class GraphicsSettings : Component
{
    /// <summary>
    /// Keep these ascending: ShowWindow takes the last fitting entry as the largest, and SetScreen
    /// steps down by one to get a smaller one.
    /// </summary>
    private static readonly (int Width, int Height)[] Resolutions =
    [
        (426, 240),
        (640, 360),
        (854, 480),
        (1280, 720),
        (1600, 900),
        (1920, 1080),
        (2560, 1440),
        (3840, 2160),
    ];

    /// <summary>
    /// The save holds the index and not the rate, so 3 means 90. Inserting or reordering entries
    /// changes what existing saves mean; appending doesn't.
    /// </summary>
    private static readonly int[] FpsOptions = [30, 60, 75, 90, 120, 144, 165, 240];

    public DropDown QualityDropdown { get; set; } = null!;

    public DropDown ResolutionDropdown { get; set; } = null!;

    public DropDown ScreenDropdown { get; set; } = null!;

    public DropDown FpsDropdown { get; set; } = null!;

    public Toggle VsyncToggle { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    private static WindowSettings Window => World.Current.Get<WindowSettings>();

    /// <summary>
    /// Worked out anew from the present screen at each use. A screen of 1920 x 1080 gives six
    /// entries, with indexes 0 to 5.
    /// </summary>
    private static (int Width, int Height)[] FittingResolutions =>
        [.. Resolutions.Where(static size => size.Width <= Window.ScreenSize.Width && size.Height <= Window.ScreenSize.Height)];

    /// <summary>Has the window as the player left it; the first time it fills the screen.</summary>
    public static void ApplySaved()
    {
        var window = Window;
        window.HasFinePictures = SaveSystem.LoadQuality() > 0;
        window.Mode = SaveSystem.HasScreenModeSaveKey() ? (WindowMode)SaveSystem.LoadScreenMode() : WindowMode.FullScreenWindow;
        // He may have another screen by now.
        if (
            SaveSystem.HasResolutionWidthSaveKey()
            && (SaveSystem.LoadResolutionWidth(), SaveSystem.LoadResolutionHeight()) is var size
            && FittingResolutions.Contains(size)
        )
            window.Size = size;
        // An index beyond the list gives 0, which ShowWindow takes as no rate of its own.
        if (SaveSystem.HasFpsIndexSaveKey())
            window.PicturesPerSecond = FpsOptions.ElementAtOrDefault(SaveSystem.LoadFpsIndex());
        window.WaitsForScreen = SaveSystem.LoadVsync();
    }

    /// <summary>Shows how the window is, whoever made it so.</summary>
    public void Initialize()
    {
        foreach (var dropdown in (ReadOnlySpan<DropDown>)[QualityDropdown, ScreenDropdown])
            dropdown.Object.Get<DropdownLocalizer>()!.Initialize();
        ResolutionDropdown.SetOptions(FittingResolutions.Select(static size => $"{size.Width} x {size.Height}"));
        FpsDropdown.SetOptions(FpsOptions.Select(static rate => $"{rate}"));
        // Comes before the handlers are added and sets values silently, so a fallback shown in a
        // dropdown is not written to the window.
        ShowWindow();
        QualityDropdown.OnValueChanged.Add(static index => Window.HasFinePictures = index > 0);
        ScreenDropdown.OnValueChanged.Add(SetScreen);
        ResolutionDropdown.OnValueChanged.Add(static index => Window.Size = FittingResolutions[index]);
        FpsDropdown.OnValueChanged.Add(static index => Window.PicturesPerSecond = FpsOptions[index]);
        VsyncToggle.OnValueChanged.Add(static value => Window.WaitsForScreen = value);
    }

    public void SaveGraphicSetting()
    {
        SaveSystem.SaveQuality(QualityDropdown.Value);
        SaveSystem.SaveScreenMode(ScreenDropdown.Value);
        // A window without a width leaves the stored size as it was.
        if (Window.Size is { Width: > 0 } size)
        {
            SaveSystem.SaveResolutionWidth(size.Width);
            SaveSystem.SaveResolutionHeight(size.Height);
        }
        SaveSystem.SaveFpsIndex(FpsDropdown.Value);
        SaveSystem.SaveVsync(VsyncToggle.Value);
    }

    public void ResetGraphicSettings()
    {
        // The window goes first, because ShowWindow reads from it and not from the save.
        ApplySaved();
        ShowWindow();
    }

    private void ShowWindow()
    {
        QualityDropdown.SetValueWithoutNotify(Window.HasFinePictures ? 1 : 0);
        ScreenDropdown.SetValueWithoutNotify((int)Window.Mode);
        var resolution = Array.IndexOf(FittingResolutions, Window.Size);
        // A size that isn't listed shows the largest fitting one, while the window itself keeps
        // its size.
        ResolutionDropdown.SetValueWithoutNotify(resolution < 0 ? FittingResolutions.Length - 1 : resolution);
        ResolutionDropdown.Interactable = Window.Mode != WindowMode.FullScreenWindow;
        var rate = Window.PicturesPerSecond > 0 ? Window.PicturesPerSecond : Window.ScreenPicturesPerSecond;
        // A rate that isn't listed, such as 100, is shown as 60, so the index is never -1.
        FpsDropdown.SetValueWithoutNotify(Array.IndexOf(FpsOptions, FpsOptions.Contains(rate) ? rate : 60));
        VsyncToggle.SetValueWithoutNotify(Window.WaitsForScreen);
    }

    /// <summary>A window as large as the screen could not be moved.</summary>
    private void SetScreen(int mode)
    {
        Window.Mode = (WindowMode)mode;
        ResolutionDropdown.Interactable = Window.Mode != WindowMode.FullScreenWindow;
        // On a screen of 1920 x 1080 with that size chosen, the value goes from 5 to 4. Setting
        // Value, unlike SetValueWithoutNotify, runs the handler from Initialize, which makes the
        // window 1600 x 900.
        if (Window.Mode == WindowMode.Windowed && FittingResolutions[ResolutionDropdown.Value] == Window.ScreenSize)
            ResolutionDropdown.Value--;
    }
}
