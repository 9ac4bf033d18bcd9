namespace Ondrel;

/// <summary>The number of the battle's turn, as long as there is a battle.</summary>
public sealed class CurrentTurnText : Component
{
    public Label TurnText { get; set; } = null!;

    public void OnEnableTurnCounterText()
    {
        TurnText.Object.SetActive(true);
        Show(turn: 1);
    }

    public void OnUpdateTurnCounter(string text) => TurnText.Text = text;

    public void OnDisableTurnCounterText() => TurnText.Object.SetActive(false);

    /// <summary>Nobody else can change the language of a battle.</summary>
    public void OnLanguageChanged()
    {
        if (GameController.Instance.IsReleaseBuildWithDebug)
            Show(PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter ?? 1);
    }

    protected override void OnActivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged += OnLanguageChanged;

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= OnLanguageChanged;

    private void Show(int turn) => OnUpdateTurnCounter(LocalizationManager.Instance.Format("TurnCounter", turn));
}
