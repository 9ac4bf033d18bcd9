namespace Ondrel;

/// <summary>Where the preview of a listed die hands itself to a pad. Its screen's focus leads there, so nothing takes it.</summary>
public sealed partial class InputManager
{
    public void InitializeRunstatsDicePreviewJoystickInput(RunStatsDicePreviewCanvas preview, bool isFirstTime) { }

    public void DisableRunstatsDicePreviewJoystickInput() { }
}
