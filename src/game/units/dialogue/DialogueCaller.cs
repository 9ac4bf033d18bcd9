/*
 * Hands a unit its lines and asks it for a random one of the DIALOGUE kind, on activation or when
 * called, at once or after a delay.
 */
namespace Ondrel;

/// <summary>Has a unit say one of a few lines in passing, such as a greeting.</summary>
public sealed class DialogueCaller : Component
{
    public DialogueData DialogueData { get; set; } = null!;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    public bool ShowDialogueBoxOnEnable { get; set; }

    public float ShowDialogueBoxDelay { get; set; }

    public void ShowDialogueBoxCheckDelay()
    {
        // At 0 or below, the unit speaks within this very call, so speaker and data must be set
        // before.
        if (ShowDialogueBoxDelay > 0)
            this.Invoke(ShowDialogueBoxDelay, ShowDialogueBox);
        else
            ShowDialogueBox();
    }

    protected override void OnActivated()
    {
        if (ShowDialogueBoxOnEnable)
            ShowDialogueBoxCheckDelay();
    }

    private void ShowDialogueBox()
    {
        // DialogueHandler gives speakers other data through the same call, so it is set anew for
        // each line.
        UnitDialogue.Initialize(DialogueData);
        UnitDialogue.ShowDialogueBoxRandomDialogue(DialogueTypeEnum.DIALOGUE);
    }
}
