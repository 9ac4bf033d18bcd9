/*
 * Switches a menu's panel and its fade together in ToggleOptionsPanel; subclasses such as
 * OptionsCanvasBattle replace what the options button and Escape do.
 */
namespace Ondrel;

/// <summary>The base of menus that fill the whole picture.</summary>
public class UIBaseCanvas : Component
{
    public SceneObject OptionsPanel { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public virtual void OnOptionsButtonPressed() => ToggleOptionsPanel(toggle: true);

    public virtual void OnEscapePressListener() { }

    public void ToggleOptionsPanel(bool toggle)
    {
        OptionsPanel.SetActive(toggle);
        FadeCanvasGroup.Fade(toggle);
    }
}
