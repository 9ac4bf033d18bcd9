namespace Ondrel;

/// <summary>Lets a unit speak, in a bubble of its own or in bubbles from the object pool.</summary>
public sealed class UnitDialogue : Component
{
    private DialogueData? dialogueData;
    private DialogueBox? dialogueBox,
        passingBubble;
    private SoundInstance? dialogueEventInstance;
    private Routine? warning;

    /// <summary>The battle is announced first.</summary>
    public float StartOfBattleDialogueDelay { get; } = 1.6f;

    /// <summary>The unit's own bubble, if it has one.</summary>
    public SceneObject? DialogueBoxSceneObject { get; set; }

    public Template DialogueBoxTemplate { get; set; } = DialogueBox.Template;

    /// <summary>The tip of pooled bubbles, from the middle of the unit: above where banners pass.</summary>
    public Vector3 DialogueBoxPosition { get; set; } = new(-1.4f, 2.65f, 0);

    /// <summary>What pooled bubbles are drawn on, for a speaker who is not on the stage.</summary>
    public SceneObject? DialogueBoxCanvas { get; set; }

    public bool InvertedDialogueBox { get; set; }

    /// <summary>In place of the time for which the bubble would keep a line.</summary>
    public float? OverrideTimeToHideDialogueBox { get; set; }

    /// <summary>The unit is the player's character.</summary>
    public bool Character { get; set; }

    /// <summary>The unit is a character that a cutscene has placed.</summary>
    public bool CustomCharacter { get; set; }

    public SoundEvent? DialogueSFX { get; set; }

    public bool ShowPlayerData => Character && !CustomCharacter;

    /// <summary>Holds the line that stays until it is hidden.</summary>
    public SceneObject? Bubble => dialogueBox?.Object;

    public bool TextShowed => dialogueBox?.TextShowed != false;

    /// <summary>Its last line is still there, and will go by itself.</summary>
    public bool IsSpeakingInPassing => passingBubble is { HidesByItself: true };

    private bool IsPooled => DialogueBoxSceneObject is null;

    public static string GetLocalizedDialogue(string key) => LocalizationManager.Instance.GetLocalizedString(key);

    public void Initialize(DialogueData? data) => dialogueData = data;

    /// <summary>For a character that a cutscene places.</summary>
    public void InitializeCharacter(Character character) => SpeakAs(character, character.DialogueBoxPositionAdjustmentTransform);

    /// <summary>Whether the unit had something to say, so that a caller can let it speak.</summary>
    public bool HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum type)
    {
        if (dialogueData?.HasDialogueType(type) != true)
            return false;
        ShowDialogueBoxRandomDialogue(type);
        return true;
    }

    public void ShowDialogueBoxRandomDialogue(DialogueTypeEnum type, bool showThenHide = true, bool warningDialogueBox = false)
    {
        var line = dialogueData!.GetRandomDialogueID(type);
        if (!showThenHide)
            ShowDialogueBox(line);
        else
            InvokeAlternatives.InvokeNowOrLater(type == DialogueTypeEnum.STARTOFBATTLE ? StartOfBattleDialogueDelay : 0, () =>
                ShowDialogueBoxThenHide(line, warningDialogueBox)
            );
    }

    public void ShowDialogueBox(string text)
    {
        PlayDialogueSFX();
        TakeBubble(warningDialogueBox: false).PopulateShowDialogueBox(text);
    }

    /// <summary>A pooled bubble is let go: the next line takes a new one while this one hides by itself.</summary>
    public DialogueBox ShowDialogueBoxThenHide(string text, bool warningDialogueBox)
    {
        PlayDialogueSFX();
        var bubble = TakeBubble(warningDialogueBox);
        bubble.PopulateShowDialogueBoxThenHide(text, storeObject: IsPooled, OverrideTimeToHideDialogueBox ?? 0);
        if (IsPooled)
            dialogueBox = null;
        passingBubble = bubble;
        return bubble;
    }

    public void StartUnitDialogue() => ShowDialogueBox(GetDialogue(0));

    public void NextDialogue(int index) => ShowDialogueBox(GetDialogue(index));

    public string GetDialogue(int index) => dialogueData!.GetDialogue(DialogueTypeEnum.DIALOGUE, index);

    public void PlayDialogueSFX()
    {
        if (DialogueSFX is not null)
            SFXHandler.InstanceOrNull?.PlayOneInstanceOnlySFX(ref dialogueEventInstance, DialogueSFX);
    }

    public void HideDialogueBox()
    {
        if (dialogueBox is not { IsActive: true } bubble)
            return;
        if (IsPooled)
        {
            bubble.HideDialogueBox(storeObject: true);
            dialogueBox = null;
        }
        else
            bubble.HideAndDeactivate();
    }

    public void SkipTypeWritting() => dialogueBox?.SkipTypewritting();

    public void OnShowThenHideDialogueCustomizedPlayer(string text) => Warn(text);

    /// <summary>The line that the unit says in passing no longer helps.</summary>
    public void TakeBack(string text)
    {
        if (passingBubble?.Line == text)
            passingBubble.OnHideAllDialogueBoxes();
    }

    public void OnShowThenHideDialogueCustomizedZavez(string text) => Warn(text);

    protected override void Start()
    {
        if (ShowPlayerData && PlayerData.Instance.CurrentCharacter is { } character)
            SpeakAs(character, character.DialogueBoxPositionAdjustment);
    }

    private void SpeakAs(Character character, Vector3? bubblePlace)
    {
        DialogueBoxPosition = bubblePlace ?? DialogueBoxPosition;
        DialogueSFX = character.CharacterSFXData?.Talking;
    }

    /// <summary>While one warning is up, further ones are dropped.</summary>
    private void Warn(string text)
    {
        if (warning is not { HasEnded: false })
            warning = ShowDialogueBoxThenHide(text, warningDialogueBox: true).HideRoutine;
    }

    /// <summary>A pooled bubble that the unit still holds is used again, for nobody else would ever hide it.</summary>
    private DialogueBox TakeBubble(bool warningDialogueBox)
    {
        if (DialogueBoxSceneObject is { } own)
        {
            own.SetActive(true);
            return dialogueBox ??= own.Get<DialogueBox>()!;
        }
        var canvas = DialogueBoxCanvas ?? FeedbackCanvas.InstanceOrNull?.Object;
        dialogueBox ??= PoolHandler.Instance.GetObject(DialogueBoxTemplate, canvas).Get<DialogueBox>()!;
        dialogueBox.Transform.Position = Transform.Position + DialogueBoxPosition;
        dialogueBox.Initialize(InvertedDialogueBox, warningDialogueBox);
        return dialogueBox;
    }
}
