namespace Ondrel;

/// <summary>The card of a die in an open bag.</summary>
public sealed class ZoomableDicePreview : ZoomableCard;
