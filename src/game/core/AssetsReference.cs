namespace Ondrel;

/// <summary>The assets of a run that every part of the game works with: one of each, for as long as the world lasts.</summary>
public sealed class AssetsReference
{
    public static AssetsReference Instance => World.Current.Get<AssetsReference>();

    public CameraReference MainCameraReference { get; } = new();

    public CameraReference DicePreviewCameraReference { get; } = new();
}
