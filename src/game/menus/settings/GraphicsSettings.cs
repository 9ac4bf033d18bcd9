namespace Ondrel;

/// <summary>The window and how it is drawn. Every choice is seen at once, so that the player can judge it.</summary>
public sealed class GraphicsSettings : Component
{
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

    private static readonly int[] UsualFps = [30, 60, 75, 90, 120, 144, 165, 240];

    /// <summary>The sizes in the drop-down: the usual ones, and the window's own if the player has sized it by hand.</summary>
    private (int Width, int Height)[] resolutions = [];

    private (int Width, int Height) resolutionCache,
        shownSize;

    /// <summary>In full screen the size that the window had, and in a window the one that full screen had, if any.</summary>
    private (int Width, int Height) otherSize;

    public DropDown QualityDropdown { get; set; } = null!;

    public DropDown ResolutionDropdown { get; set; } = null!;

    public DropDown ScreenDropdown { get; set; } = null!;

    public DropDown FpsDropdown { get; set; } = null!;

    public Toggle VsyncToggle { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    private static WindowSettings Window => World.Current.Get<WindowSettings>();

    /// <summary>What the drop-down offers: the usual ones, and the screen's own.</summary>
    private static int[] FpsOptions => [.. UsualFps.Append(ScreenFps).Distinct().Order()];

    /// <summary>As players know it: many screens for 144 pictures a second call it 143.</summary>
    private static int ScreenFps
    {
        get
        {
            var fps = Window.ScreenPicturesPerSecond;
            return UsualFps.FirstOrDefault(usual => Math.Abs(usual - fps) <= 1, fps);
        }
    }

    /// <summary>A window that fills the screen keeps the size that it will have beside others, but that isn't what is seen.</summary>
    private static (int Width, int Height) SeenSize => Window.Mode == WindowMode.FullScreenWindow ? Window.ScreenSize : Window.Size;

    /// <summary>Has the window as the player left it; the first time it fills the screen.</summary>
    public static void ApplySaved()
    {
        var window = Window;
        window.HasFinePictures = SaveSystem.Quality.Load() > 0;
        window.Mode = (WindowMode)SaveSystem.ScreenMode.Load();
        var size = (SaveSystem.ResolutionWidth.Load(), SaveSystem.ResolutionHeight.Load());
        // The player may have another screen by now.
        if (Fits(size))
            window.Size = size;
        else if (window.Mode == WindowMode.FullScreen)
            window.Size = window.ScreenSize;
        window.PicturesPerSecond = UsualFps.ElementAtOrDefault(SaveSystem.FpsIndex.Load());
        window.WaitsForScreen = SaveSystem.Vsync.Load();
    }

    /// <summary>Shows how the window is, whoever made it so.</summary>
    public void Initialize()
    {
        foreach (var dropdown in (ReadOnlySpan<DropDown>)[QualityDropdown, ScreenDropdown])
            dropdown.Object.Get<DropdownLocalizer>()!.Initialize();

        FpsDropdown.SetOptions(FpsOptions.Select(static rate => $"{rate}"));
        ShowWindow();
        QualityDropdown.OnValueChanged.Add(static index => Window.HasFinePictures = index > 0);
        ScreenDropdown.OnValueChanged.Add(SetScreen);
        ResolutionDropdown.OnValueChanged.Add(index => Window.Size = resolutions[index]);
        FpsDropdown.OnValueChanged.Add(static index => Window.PicturesPerSecond = FpsOptions[index]);
        VsyncToggle.OnValueChanged.Add(static value => Window.WaitsForScreen = value);
    }

    /// <summary>Remembers the window's size, which undoing returns to even when none was ever stored.</summary>
    public void CacheValues() => resolutionCache = Window.Size;

    public void SaveGraphicSetting()
    {
        CacheValues();
        SaveSystem.Quality.Save(QualityDropdown.Value);
        SaveSystem.ScreenMode.Save(ScreenDropdown.Value);
        if (Window.Size is { Width: > 0 } size)
        {
            SaveSystem.ResolutionWidth.Save(size.Width);
            SaveSystem.ResolutionHeight.Save(size.Height);
        }
        SaveSystem.FpsIndex.Save(Array.IndexOf(UsualFps, Window.PicturesPerSecond));
        SaveSystem.Vsync.Save(VsyncToggle.Value);
    }

    public void ResetGraphicSettings()
    {
        ApplySaved();
        Window.Size = resolutionCache;
        otherSize = default;
        ShowWindow();
    }

    protected override void Step()
    {
        if (SeenSize != shownSize)
            ShowResolution();
    }

    private static bool Fits((int Width, int Height) size) =>
        size.Width >= Resolutions[0].Width
        && size.Height >= Resolutions[0].Height
        && size.Width <= Window.ScreenSize.Width
        && size.Height <= Window.ScreenSize.Height;

    private void ShowResolution()
    {
        shownSize = SeenSize;
        resolutions = [.. Resolutions.Where(Fits).Append(shownSize).Where(static size => size.Width > 0).Distinct().Order()];
        ResolutionDropdown.SetOptions(resolutions.Select(static size => $"{size.Width} x {size.Height}"));
        var index = Array.IndexOf(resolutions, shownSize);
        ResolutionDropdown.SetValueWithoutNotify(index < 0 ? resolutions.Length - 1 : index);
    }

    private void ShowWindow()
    {
        QualityDropdown.SetValueWithoutNotify(Window.HasFinePictures ? 1 : 0);
        ScreenDropdown.SetValueWithoutNotify((int)Window.Mode);
        ShowResolution();
        ResolutionDropdown.Interactable = Window.Mode != WindowMode.FullScreenWindow;
        FpsDropdown.SetValueWithoutNotify(Array.IndexOf(FpsOptions, Window.PicturesPerSecond > 0 ? Window.PicturesPerSecond : ScreenFps));
        VsyncToggle.SetValueWithoutNotify(Window.WaitsForScreen);
    }

    /// <summary>
    /// Full screen has all the screen's pixels until the player wants fewer, and the window comes back as large as it was. As large as
    /// the screen, it could not be moved.
    /// </summary>
    private void SetScreen(int mode)
    {
        var wasFullScreen = Window.Mode == WindowMode.FullScreen;
        Window.Mode = (WindowMode)mode;
        if (wasFullScreen != (Window.Mode == WindowMode.FullScreen))
            (Window.Size, otherSize) = (otherSize.Width > 0 ? otherSize : Window.ScreenSize, Window.Size);
        ShowResolution();
        ResolutionDropdown.Interactable = Window.Mode != WindowMode.FullScreenWindow;
        if (Window.Mode == WindowMode.Windowed && resolutions[ResolutionDropdown.Value] == Window.ScreenSize)
            ResolutionDropdown.Value--;
    }
}
