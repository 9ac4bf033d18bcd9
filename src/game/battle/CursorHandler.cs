namespace Ondrel;

/// <summary>Shows the mouse pointer, and hides it while something else shows where the player points.</summary>
public sealed class CursorHandler : ReferenceSingleton<CursorHandler>
{
    public void ToggleCursor(bool value) { }
}
