namespace Ondrel.Engine;

/// <summary>The kinds of component for which a scene is searched again and again.</summary>
[Flags]
internal enum Sought : byte
{
    None = 0,
    PointerTarget = 1,
    LayoutPart = 2,

    /// <summary>A canvas, a group or a mask.</summary>
    Surrounding = 4,
}
