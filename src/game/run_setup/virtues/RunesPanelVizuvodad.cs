namespace Ondrel;

/// <summary>Raises or lowers the values of all virtues at once.</summary>
public static class RunesPanelVizuvodad
{
    private const int FramesBeforeLighting = 3;

    public static void ToggleActionValueModifier(ActionValueModifier modifier, RunesPanel panel, float corruption)
    {
        foreach (var virtue in panel.RunesPanelInitializer.Virtues)
        {
            virtue.Rune.ToggleActionValueModifier([modifier]);
            virtue.UpdateActionFace();
        }
        panel.InvokeAfterMultipleFrames(FramesBeforeLighting, () => UpdateRunesEmpower(panel, corruption));
    }

    /// <summary>A face that was drawn anew is lit, whatever its slot says.</summary>
    private static void UpdateRunesEmpower(RunesPanel panel, float corruption)
    {
        var current = PlayerCurrentRunes.Instance;
        foreach (var (slot, virtue) in panel.RuneInstances.Index())
        {
            var isReached = corruption >= slot && !current.UsedRuneIndexes.Contains(slot);
            virtue?.ToggleActionFace(isReached || slot > 0 && current.ActiveRuneIndexes.Contains(slot));
        }
    }
}
