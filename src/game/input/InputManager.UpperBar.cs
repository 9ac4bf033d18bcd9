namespace Ondrel;

/// <summary>What a pad's way along the upper bar shares with the panels that open from it. With the mouse, nothing leads there.</summary>
public sealed partial class InputManager
{
    public bool IsUpperHUDShowingMap => false;

    public ZoomableInstance? UpperHUDCurrentZoomableInstance => null;

    /// <summary>The bar rests while the list of modifiers has the pad.</summary>
    public bool ModifiersPanelOn { get; set; }
}
