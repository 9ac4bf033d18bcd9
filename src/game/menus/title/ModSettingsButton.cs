namespace Ondrel;

/// <summary>The title's way to the mods. Newcomers are to know the game before they change it.</summary>
public sealed class ModSettingsButton : Component
{
    public Button Button { get; set; } = null!;

    protected override void Start() =>
        this.InvokeAfterMultipleFrames(ButtonLock.FramesUntilProfileIsLoaded, () =>
            Button.Object.SetActive(!Platform.Instance.IsPhone && !PlayerProgressionData.Instance.IsFirstTimePlayer())
        );
}
