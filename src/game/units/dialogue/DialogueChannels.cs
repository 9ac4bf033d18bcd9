namespace Ondrel;

/// <summary>On which scripted scenes reach speakers and their bubbles.</summary>
public sealed class DialogueChannels
{
    public static DialogueChannels Current => World.Current.Get<DialogueChannels>();

    public VoidEvent OnHideAllDialogueBoxes { get; } = new();

    public VoidEvent OnHideDialogueInputCanvas { get; } = new();

    /// <summary>Carries a finished line for Zavez.</summary>
    public StringEvent OnShowThenHideDialogueCustomizedZavez { get; } = new();
}
