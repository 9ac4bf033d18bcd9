namespace Ondrel;

/// <summary>Past runs, and the cards that lists of dice and sentinels open.</summary>
public sealed partial class InputManager
{
    /// <summary>Leads through the run that is shown.</summary>
    public void InitializeRunstatsJoystickInput(CanvasRunStats canvas, System.Action onFinished) =>
        Navigation<RunstatsJoystickInput>().Initialize(canvas, onFinished);

    public void DisableRunstatsJoystickInput() => Navigation<RunstatsJoystickInput>().Disable();

    /// <summary>A card has closed: the focus goes to what it showed last.</summary>
    public void SetSelectedElementIndex(int lineIndex, int elementIndex) =>
        Navigation<RunstatsJoystickInput>().SetSelectedElementIndex(lineIndex, elementIndex);

    /// <param name="check">Only if keys or a pad play.</param>
    public void InitializeRunstatsCompanionPreviewJoystickInput(RunStatsCompanionPreviewCanvas canvas, bool check) =>
        Lead<RunstatsCompanionPreviewJoystickInput>(lead => lead.Initialize(canvas), check);

    public void DisableRunstatsCompanionPreviewJoystickInput() => Navigation<RunstatsCompanionPreviewJoystickInput>().Disable();

    public bool IsEnabledRunstatsCompanionPreviewJoystickInput() => Navigation<RunstatsCompanionPreviewJoystickInput>().Enabled;

    /// <inheritdoc cref="InitializeRunstatsCompanionPreviewJoystickInput"/>
    public void InitializeRunstatsDicePreviewJoystickInput(RunStatsDicePreviewCanvas canvas, bool check) =>
        Lead<RunstatsDicePreviewJoystickInput>(lead => lead.Initialize(canvas), check);

    public void DisableRunstatsDicePreviewJoystickInput() => Navigation<RunstatsDicePreviewJoystickInput>().Disable();

    public bool IsEnabledRunstatsDicePreviewJoystickInput() => Navigation<RunstatsDicePreviewJoystickInput>().Enabled;
}
