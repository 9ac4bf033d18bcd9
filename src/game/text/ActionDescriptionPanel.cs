namespace Ondrel;

/// <summary>The tooltip beside a thing that is pointed at.</summary>
public sealed class ActionDescriptionPanel : Component
{
    public ActionDescriptionInstancePositioner ActionDescriptionInstancePositioner { get; } = new();

    public void SetPosition(CameraEnum cameraEnum, Vector3 position) { }

    public void Fade(bool fadeIn, Action? afterFadeAction, float tooltipDelay) => afterFadeAction?.Invoke();
}

/// <summary>Keeps the tooltip on the screen.</summary>
public sealed class ActionDescriptionInstancePositioner
{
    public void ResetOverridePositions() { }
}
