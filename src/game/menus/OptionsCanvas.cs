namespace Ondrel;

/// <summary>The layer over a scene that holds its settings, and puts them in force when the scene starts.</summary>
public class OptionsCanvas : Component
{
    public SettingsPanel SettingsPanel { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public virtual void OnOptionsButtonPressed() => ToggleOptionsPanel(toggle: true);

    public virtual void OnEscapePressListener() { }

    public void ToggleOptionsPanel(bool toggle, Action? action = null) => FadeCanvasGroup.Fade(toggle, action);

    protected override void Start() => SettingsPanel.Initialize();
}
