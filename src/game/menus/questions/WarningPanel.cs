namespace Ondrel;

/// <summary>Tells the player something, and offers to do something about it at once.</summary>
public sealed class WarningPanel : ConfirmationPanel
{
    public void OnEnterWarningPanel() => Ask();

    public void OnExitWarningPanel() => Screen.Close();
}
