namespace Ondrel;

/// <summary>The screen on which a character gets its sets from mods. A tab stores its choice whenever it closes.</summary>
public sealed class SetsModsCanvas : Component
{
    public enum PanelState
    {
        VirtuesSets,
        StarterDiceSets,
        BlessingsSets,
        SentinelsSets,
    }

    /// <summary>By their tabs.</summary>
    public IReadOnlyList<ChooseSetsPanel> Panels { get; set; } = [];

    public Screen Screen => field ??= Object.Get<Screen>()!;

    public bool IsOnSetsModsCanvas => Screen.IsOpen;

    /// <summary>The screen opens again on the tab on which it was left.</summary>
    public PanelState CurrentPanelState { get; private set; }

    public ChooseSetsPanel CurrentPanel => Panels[(int)CurrentPanelState];

    public void OnShowSetsModsCanvas()
    {
        Screen.Open();
        CurrentPanel.OnShowChooseSetsPanel();
    }

    public void OnHideSetsModsCanvas()
    {
        if (!IsOnSetsModsCanvas)
            return;
        CurrentPanel.OnHideChooseSetsPanel();
        Screen.Close();
    }

    public void OnTabPressed(PanelState tab)
    {
        if (tab == CurrentPanelState)
            return;
        CurrentPanel.OnHideChooseSetsPanel();
        CurrentPanelState = tab;
        CurrentPanel.OnShowChooseSetsPanel();
    }
}
