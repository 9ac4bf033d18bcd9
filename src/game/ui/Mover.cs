namespace Ondrel;

/// <summary>Parks something outside the picture, and brings it back.</summary>
public sealed class Mover : Component
{
    private static readonly Vector2 Parked = new(1000, 1000);

    public Vector2 OriginalPosition { get; set; }

    public RectTransform RectTransform { get; set; } = null!;

    public void MoveOutOfScreen() => RectTransform.AnchoredPosition = Parked;

    public void MoveBackToPosition() => RectTransform.AnchoredPosition = OriginalPosition;
}
