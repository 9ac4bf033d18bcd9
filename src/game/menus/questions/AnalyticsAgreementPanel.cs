/*
 * Stores either answer and leaves, raising the exit event before the screen closes; only a yes
 * also tells the analytics manager, and only where there is one.
 */
namespace Ondrel;

/// <summary>Asks once whether the game may collect how it is played.</summary>
public sealed class AnalyticsAgreementPanel : ConfirmationPanel
{
    public VoidEvent OnExitAnalyticsAgreementPanel { get; } = new();

    public void OnEnterAnalyticsAgreementPanel() => Ask();

    public void OnAgreementButtonYes()
    {
        SaveSystem.Instance.Agreement.Save(value: true);
        AnalyticsManager.InstanceOrNull?.ConsentGiven();
        Leave();
    }

    public void OnAgreementButtonNo()
    {
        SaveSystem.Instance.Agreement.Save(value: false);
        Leave();
    }

    private void Leave()
    {
        OnExitAnalyticsAgreementPanel.Raise();
        Screen.Close();
    }
}
