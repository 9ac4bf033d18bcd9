namespace Ondrel;

public sealed partial class InputManager
{
    /// <summary>Keys and pads begin at the first node that can be entered, or at the way back where there is none.</summary>
    public void InitializeMapJoystickInput(MapManager mapManager)
    {
        if (!IsJoystickBeingUsed)
            return;
        EnableInteractionJoystick(useDelay: false);
        var next = MapHandler.Instance.CurrentAreaLevelIndex + 1;
        var first = mapManager.MapLevelNodes.ElementAtOrDefault(next)?.Nodes.FirstOrDefault(static node => node.IsEnterable);
        World.Focus.Select(first?.NodeButton ?? mapManager.BackButton);
    }

    /// <summary>The map has closed: none of its nodes keeps the focus.</summary>
    public void StopMapJoystickInput()
    {
        if (World.Focus.Current?.Object.GetAbove<MapManager>() is not null)
            World.Focus.Select(null);
    }
}
