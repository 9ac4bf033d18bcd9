namespace Ondrel;

/// <summary>Hides the mouse pointer while a die or a virtue shows where the player points.</summary>
public sealed class CursorHandler : ReferenceSingleton<CursorHandler>
{
    public void ToggleCursor(bool value) => World.Devices.IsMouseShown = value;

    protected override void OnDeactivated() => ToggleCursor(true);
}
