namespace Ondrel;

/// <summary>One step of a conversation: a speaker says all lines of the data, in order.</summary>
public sealed record DialogueSequence(UnitDialogueGetter UnitDialogueGetter, DialogueData DialogueData);

/// <summary>A conversation, and what happens once it is over.</summary>
public sealed record Dialogue(IReadOnlyList<DialogueSequence> DialogueSequence, Action? AfterDialogueSceneAction = null)
{
    /// <summary>
    /// What is shown one after the other while the words are read. What a fast reader hasn't seen yet is made up for at the end.
    /// </summary>
    public IReadOnlyList<Action> MeanwhileSceneActions { get; init; } = [];
}

/// <summary>Walks through conversations line by line, as the player asks for the next. Each has to be started by a script.</summary>
public sealed class DialogueHandler : Component
{
    /// <summary>For each thing that is shown while the words are read.</summary>
    private const float SecondsToLook = 1.2f;

    private IReadOnlyList<Dialogue> dialogues = [];
    private Queue<Action> stillToShow = [];
    private UnitDialogue? currentUnitDialogue;
    private int dialoguesCounter,
        dialogueSequenceCounter,
        unitDialogueCounter;
    private float secondsLeftToLook;

    /// <summary>Off while a line waits for the player to ask for the next.</summary>
    public bool LockNextDialogue { get; set; } = true;

    /// <summary>There is nothing else to do meanwhile, so whatever the player tries asks for the next line.</summary>
    public bool IsAnyPressForNext { get; set; }

    /// <summary>Of a press in this step: it is for something else than the next line.</summary>
    public Func<bool> IsPressTaken { get; set; } = static () => false;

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
        secondsLeftToLook = SecondsToLook;
        stillToShow = new(CurrentDialogue.MeanwhileSceneActions);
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
    }

    /// <summary>A line that is still being typed is completed first.</summary>
    public void ProcessNextDialogue(bool ignoreTextShowed)
    {
        if (LockNextDialogue || currentUnitDialogue is not { } speaker)
            return;
        if (!speaker.TextShowed && !ignoreTextShowed)
            speaker.SkipTypeWritting();
        else if (unitDialogueCounter != CurrentDialogueData.GetDialogueTypeDataDIALOGUEAmount())
            speaker.NextDialogue(unitDialogueCounter++);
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
        if (InputManager.InstanceOrNull is { IsJoystickBeingUsed: false, IsPaused: false } && !IsPressTaken())
            ProcessNextDialogue(ignoreTextShowed: false);
    }

    protected override void Step()
    {
        if (!InputManager.Instance.IsPaused && IsAskedForNext() && !IsPressTaken())
            ProcessNextDialogue(ignoreTextShowed: false);
        else if (!LockNextDialogue && (secondsLeftToLook -= World.Clock.Delta) <= 0)
            ShowNext();
    }

    /// <summary>Keys go on beside the mouse, too.</summary>
    private bool IsAskedForNext() =>
        IsAnyPressForNext
            ? InputManager.Instance.GetAnyButtonUpButMovesAndMenu() || World.Devices.WasPressed(MouseButton.Right)
            : InputManager.Instance.GetSelectButtonUp();

    private void ShowNext()
    {
        secondsLeftToLook = SecondsToLook;
        if (stillToShow.TryDequeue(out var show))
            show();
    }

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
        while (stillToShow.TryDequeue(out var show))
            show();
        ended.AfterDialogueSceneAction?.Invoke();
    }
}
