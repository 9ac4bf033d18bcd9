namespace Ondrel;

/// <summary>The number of the battle's turn, as long as there is a battle.</summary>
public sealed class CurrentTurnText : Component
{
    public Label TurnText { get; set; } = null!;

    public void OnEnableTurnCounterText()
    {
        TurnText.Object.SetActive(true);
        OnUpdateTurnCounter(SmartText.Format(LocalizationManager.Instance.GetLocalizedString("TurnCounter"), 1));
    }

    public void OnUpdateTurnCounter(string text) => TurnText.Text = text;

    public void OnDisableTurnCounterText() => TurnText.Object.SetActive(false);
}
