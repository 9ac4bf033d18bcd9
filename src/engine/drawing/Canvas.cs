using System.Numerics;

namespace Ondrel.Engine;

/// <summary>The stage moves with the camera's glide and shake; the table, with dice and interface, never does.</summary>
public enum Space
{
    Stage,
    Table,
}

/// <summary>
/// The root of something drawn together. Switched off, nothing below is drawn or hit while all of it lives on.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>
    /// Canvases are drawn by sorting layer, then by order, then as they stand in the scene. One without a layer is drawn
    /// where it stands inside the canvas around it, or with the interface when there is none.
    /// </summary>
    public SortingLayer? SortingLayer { get; set; }

    public int Order { get; set; }

    public Space Space { get; set; } = Space.Table;

    /// <summary>
    /// How much of the stage camera's movement it follows: 0 for the sky, 1 where the fighters stand, more in front.
    /// </summary>
    public float Parallax { get; set; } = 1;

    /// <summary>
    /// How far what lies behind the canvas's own plane is seen to the upper right of it, and what lies before it to the
    /// lower left: solid things then show their upper and right sides while their fronts stay as they are.
    /// </summary>
    public Vector2 Slant { get; set; }

    internal override Sought SoughtAs => Sought.Surrounding;
}

/// <summary>From the back to the front.</summary>
public enum SortingLayer
{
    Background,
    Stage,
    Table,
    Interface,
    Preview,
    Tooltips,
    Overlay,
}

/// <summary>Fades and blocks everything below it as one.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    public bool Interactable { get; set; } = true;

    /// <summary>Off, the pointer goes through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Takes no part in the groups around it.</summary>
    public bool IgnoresParents { get; set; }

    internal override Sought SoughtAs => Sought.Surrounding;
}
