using System.Collections;

namespace Ondrel;

/// <summary>Shrinks the picture to what a television surely shows. Only its console needs it.</summary>
public sealed class PS4SafeFrameManager : Component
{
    private float previousSafeZoneSize = 1;

    public static PS4SafeFrameManager? Instance => World.Current.Scenes.FindFirst<PS4SafeFrameManager>();

    /// <summary>The part of the picture's width and height that is used.</summary>
    public float CurrentSafeZoneSize { get; set; } = 1;

    public void UpdateCameraRect()
    {
        var view = World.Get<View>();
        if (view.StageCamera.OrNull() is null)
            return;
        var size = CurrentSafeZoneSize;
        view.Frame = new(.5f - size * .5f, .5f - size * .5f, size, size);
        // A tooltip shrinks with the picture and keeps its place in it.
        InputManager.InstanceOrNull?.UpdateZoomableInstancePosition();
    }

    /// <summary>For whoever loads scenes: each brings a camera of its own.</summary>
    public void OnSceneLoaded(Scene scene) => Run(UpdateCameraRectAfterFrame());

    protected override void Wake()
    {
        if (!Platform.Instance.Is(PlatformFlags.PS4))
            Object.Destroy();
    }

    protected override void Step()
    {
        if (CurrentSafeZoneSize == previousSafeZoneSize)
            return;
        previousSafeZoneSize = CurrentSafeZoneSize;
        UpdateCameraRect();
    }

    private IEnumerator UpdateCameraRectAfterFrame()
    {
        yield return Wait.EndOfStep;
        UpdateCameraRect();
    }
}
