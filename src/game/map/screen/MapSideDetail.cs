namespace Ondrel;

/// <summary>Ornaments that run down a side of the tower. More hang there than any tower needs, and a mask cuts them to length.</summary>
public sealed class MapSideDetail : Component
{
    /// <summary>The ornaments hang from the mask's upper edge, so they keep their places.</summary>
    public void SetHeight(float height) => ((RectTransform)Transform).SetSizeDeltaY(height);
}
