namespace Ondrel;

/// <summary>The screen on which a character's runs get modifiers and other virtues. A tab stores its choice whenever it closes.</summary>
public sealed class RunCustomizationCanvas : Component
{
    public enum PanelState
    {
        Modifiers,
        Virtues,
    }

    public VoidEvent OnShowModifiersPanel { get; } = new();

    public VoidEvent OnShowVirtuesPanel { get; } = new();

    public VoidEvent OnHideModifiersPanel { get; } = new();

    public VoidEvent OnHideVirtuesPanel { get; } = new();

    public Screen Screen => field ??= Object.Get<Screen>()!;

    public bool IsOnRunCustomizationCanvas { get; private set; }

    /// <summary>The screen opens again on the tab on which it was left.</summary>
    public PanelState CurrentPanelState { get; private set; }

    public void OnShowRunCustomizationCanvas()
    {
        IsOnRunCustomizationCanvas = true;
        Screen.Open();
        ShowTab();
    }

    public void OnHideRunCustomizationCanvas()
    {
        IsOnRunCustomizationCanvas = false;
        Hide();
    }

    /// <summary>A tab that is closed has nothing left to store, so a second call does nothing.</summary>
    public void Hide()
    {
        if (!Screen.IsOpen)
            return;
        Screen.Close();
        HideTab();
    }

    public void OnTabPressed(PanelState tab)
    {
        if (tab == CurrentPanelState)
            return;
        HideTab();
        CurrentPanelState = tab;
        ShowTab();
    }

    private void ShowTab() => (CurrentPanelState == PanelState.Modifiers ? OnShowModifiersPanel : OnShowVirtuesPanel).Raise();

    private void HideTab() => (CurrentPanelState == PanelState.Modifiers ? OnHideModifiersPanel : OnHideVirtuesPanel).Raise();
}
