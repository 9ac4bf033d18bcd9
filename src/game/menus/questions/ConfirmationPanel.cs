namespace Ondrel;

/// <summary>Asks before something is thrown away. Its <see cref="Screen"/> leads keys and pads, and declines on Escape.</summary>
public abstract class ConfirmationPanel : Component
{
    public Screen Screen => field ??= Object.Get<Screen>()!;

    /// <summary>Makes room for the question, and comes back when the player declines.</summary>
    public Screen? Replaces { get; set; }

    protected void Ask()
    {
        if (Replaces is null)
            Screen.Open();
        else
            Replaces.GoTo(Screen);
    }

    /// <summary>The question stays in sight while the scene changes, but can't be answered again.</summary>
    protected void SwitchOff()
    {
        Screen.Fade.CanvasGroup.Interactable = false;
        Enabled = false;
    }
}

public sealed class MainMenuPanel : ConfirmationPanel
{
    public void OnEnterMainMenuPanel() => Ask();

    public void OnMainMenuButtonYes()
    {
        GameController.Instance.GoToMainMenu();
        SwitchOff();
    }
}

public sealed class QuitPanel : ConfirmationPanel
{
    public void OnEnterQuitPanel() => Ask();
}
