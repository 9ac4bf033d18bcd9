namespace Ondrel;

/// <summary>One side of a die.</summary>
public sealed class DiceFace : ActionFace;
