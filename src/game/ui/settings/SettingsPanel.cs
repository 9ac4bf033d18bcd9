namespace Ondrel;

/// <summary>All that the player can set, over its pages. It puts what he has set in force wherever it comes into a scene.</summary>
public sealed class SettingsPanel : Component
{
    public AudioSettings AudioSettings { get; set; } = null!;

    public GraphicsSettings GraphicsSettings { get; set; } = null!;

    public CanvasAccessibility CanvasAccessibility { get; set; } = null!;

    public CanvasGameplay CanvasGameplay { get; set; } = null!;

    private static SaveSystem SaveSystem => SaveSystem.Instance;

    public void Initialize()
    {
        var known = World.Get<Known>();
        AudioSettings.InitializeSounds();
        GraphicsSettings.Initialize();
        CanvasGameplay.Initialize();
        CanvasAccessibility.Initialize(onlyVisual: known.AlreadyInitialized);
        if (SaveSystem.FirstTimePlaying())
            SaveSettings(feedback: false);
        known.AlreadyInitialized = true;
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

    private sealed class Known
    {
        public bool AlreadyInitialized { get; set; }
    }
}
