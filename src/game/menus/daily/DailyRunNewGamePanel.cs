namespace Ondrel;

/// <summary>Asks before the daily run takes the place of a saved one, which then counts as lost.</summary>
public sealed class DailyRunNewGamePanel : ConfirmationPanel
{
    /// <summary>The player has agreed.</summary>
    public VoidEvent OnConfirmed { get; } = new();

    public void OnEnterDailyRunNewGamePanel() => Ask();

    /// <summary>To be recorded, the saved run is loaded over the day's, seed and all.</summary>
    public void OnDailyRunNewGameButtonYes()
    {
        OnConfirmed.Raise();
        NewGamePanel.GiveUpSavedRun();
        DailyRunHandler.Instance.RestoreDailyRun();
        DailyRunHandler.Instance.StartDailyRunButtonPressed();
        SwitchOff();
    }
}
