namespace Ondrel;

/// <summary>One step of a conversation: a speaker says all lines of the data, in order.</summary>
public sealed record DialogueSequence(UnitDialogueGetter UnitDialogueGetter, DialogueData DialogueData);

/// <summary>A conversation, and what happens once it is over.</summary>
public sealed record Dialogue(IReadOnlyList<DialogueSequence> DialogueSequence, Action? AfterDialogueSceneAction = null)
{
    /// <summary>Each line makes way once there was time to read it. The player may still be faster.</summary>
    public bool GoesOnByItself { get; init; }
}

/// <summary>Walks through conversations line by line, as the player asks for the next. Each has to be started by a script.</summary>
public sealed class DialogueHandler : Component
{
    /// <summary>For which a line stays that goes on by itself: to see what it speaks of, and to read each letter, be it a whole syllable.</summary>
    private const float SecondsToLook = .5f,
        SecondsForLetter = .065f,
        SecondsForSyllable = .15f;

    private const char FirstSyllable = '\u1100';

    private IReadOnlyList<Dialogue> dialogues = [];
    private UnitDialogue? currentUnitDialogue;
    private int dialoguesCounter,
        dialogueSequenceCounter,
        unitDialogueCounter;
    private float secondsLeftToRead;

    public bool LockNextDialogue { get; set; } = true;

    /// <summary>Nothing happens until the player asks for the next line.</summary>
    public bool IsWaitingForPlayer => !LockNextDialogue && !CurrentDialogue.GoesOnByItself;

    public Dialogue CurrentDialogue => dialogues[dialoguesCounter];

    public DialogueSequence CurrentDialogueSequence => CurrentDialogue.DialogueSequence[dialogueSequenceCounter];

    public DialogueData CurrentDialogueData => CurrentDialogueSequence.DialogueData;

    public void SetDialoguesAndResetIndexes(IReadOnlyList<Dialogue> conversations)
    {
        dialogues = conversations;
        dialoguesCounter = 0;
        dialogueSequenceCounter = 0;
        unitDialogueCounter = 0;
    }

    public void UnlockAndPlayNextDialogue()
    {
        LockNextDialogue = false;
        if (CurrentDialogue.DialogueSequence.Count > 0)
            StartUnitDialogue();
        else
            EndDialogue();
    }

    public void StartUnitDialogue()
    {
        currentUnitDialogue = CurrentDialogueSequence.UnitDialogueGetter.UnitDialogue!;
        currentUnitDialogue.Initialize(CurrentDialogueData);
        currentUnitDialogue.StartUnitDialogue();
        unitDialogueCounter = 1;
        GiveTimeToRead(currentUnitDialogue);
    }

    /// <summary>A line that is still being typed is completed first.</summary>
    public void ProcessNextDialogue(bool ignoreTextShowed)
    {
        if (LockNextDialogue || currentUnitDialogue is not { } speaker)
            return;
        if (!speaker.TextShowed && !ignoreTextShowed)
            speaker.SkipTypeWritting();
        else if (unitDialogueCounter != CurrentDialogueData.GetDialogueTypeDataDIALOGUEAmount())
        {
            speaker.NextDialogue(unitDialogueCounter++);
            GiveTimeToRead(speaker);
        }
        else
            EndStep(speaker);
    }

    public void UnlockAndProcessNextDialogue()
    {
        LockNextDialogue = false;
        ProcessNextDialogue(ignoreTextShowed: true);
    }

    public void SkipButtonPressed()
    {
        currentUnitDialogue?.HideDialogueBox();
        LockNextDialogue = true;
    }

    public void OnMouseClicked()
    {
        if (InputManager.InstanceOrNull is { IsJoystickBeingUsed: false, IsPaused: false })
            ProcessNextDialogue(ignoreTextShowed: false);
    }

    protected override void Step()
    {
        var input = InputManager.Instance;
        if (!input.IsPauseOrIsJoystickNotBeingUsed() && input.GetSelectButtonUp())
            ProcessNextDialogue(ignoreTextShowed: false);
        else if (!LockNextDialogue && !IsWaitingForPlayer)
        {
            secondsLeftToRead -= World.Clock.Delta;
            if (secondsLeftToRead <= 0 && currentUnitDialogue is { TextShowed: true })
                ProcessNextDialogue(ignoreTextShowed: false);
        }
    }

    private void GiveTimeToRead(UnitDialogue speaker) =>
        secondsLeftToRead =
            SecondsToLook
            + speaker
                .GetDialogue(unitDialogueCounter - 1)
                .Sum(static letter => letter < FirstSyllable ? SecondsForLetter : SecondsForSyllable);

    private void EndStep(UnitDialogue speaker)
    {
        speaker.HideDialogueBox();
        dialogueSequenceCounter++;
        unitDialogueCounter = 0;
        if (dialogueSequenceCounter < CurrentDialogue.DialogueSequence.Count)
            StartUnitDialogue();
        else
            EndDialogue();
    }

    private void EndDialogue()
    {
        // The handler moves on first, so that the conversation's last action can start the next one.
        var ended = CurrentDialogue;
        dialoguesCounter++;
        dialogueSequenceCounter = 0;
        LockNextDialogue = true;
        ended.AfterDialogueSceneAction?.Invoke();
    }
}
