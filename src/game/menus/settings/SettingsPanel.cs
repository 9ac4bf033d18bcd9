namespace Ondrel;

/// <summary>All that the player can set, over its pages. What is stored is put in force wherever the panel comes into a scene.</summary>
public sealed class SettingsPanel : Component
{
    public AudioSettings AudioSettings { get; set; } = null!;

    public GraphicsSettings GraphicsSettings { get; set; } = null!;

    public CanvasAccessibility CanvasAccessibility { get; set; } = null!;

    public CanvasGameplay CanvasGameplay { get; set; } = null!;

    public CanvasControls CanvasControls { get; set; } = null!;

    /// <summary>The stored language is in force. Once this is cleared, the next scene loads it again.</summary>
    public static bool AlreadyInitialized
    {
        get => World.Current.Get<Session>().AlreadyInitialized;
        set => World.Current.Get<Session>().AlreadyInitialized = value;
    }

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    public void Initialize()
    {
        AudioSettings.InitializeSounds();
        GraphicsSettings.Initialize();
        CanvasGameplay.Initialize();
        CanvasAccessibility.Initialize(onlyVisual: AlreadyInitialized);
        if (SaveSystem.FirstTimePlaying())
            SaveSettings(feedback: false);
        AlreadyInitialized = true;
    }

    /// <summary>With feedback the player sees a sign for it.</summary>
    public void SaveSettings(bool feedback)
    {
        AudioSettings.SaveAudioSetting();
        GraphicsSettings.SaveGraphicSetting();
        CanvasGameplay.SaveSettings();
        CanvasAccessibility.SaveSettings();
        SaveSystem.SaveSettings(feedback);
    }

    public void ApplyButtonPressed()
    {
        CanvasControls.ControlMapperManager.Save();
        SaveSettings(feedback: true);
        InputManager.Instance.ForceUpdateGlyphs();
    }

    public void RevertButtonPressed()
    {
        AudioSettings.ResetAudioSettings();
        GraphicsSettings.ResetGraphicSettings();
        CanvasGameplay.ResetSettings();
        CanvasAccessibility.ResetSettings();
    }

    private sealed class Session
    {
        public bool AlreadyInitialized { get; set; }
    }
}
