namespace Ondrel;

/// <summary>Lets a unit say something when it has a line for the occasion.</summary>
public sealed class UnitDialogue : Component
{
    /// <summary>The battle is announced first.</summary>
    private const float StartOfBattleDialogueDelay = 1.6f;

    private DialogueData? dialogueData;

    /// <summary>The tip of its speech bubbles, from the middle of the unit: above where banners pass.</summary>
    public Vector3 DialogueBoxPosition { get; set; } = new(-1.4f, 2.65f, 0);

    public void Initialize(DialogueData? data) => dialogueData = data;

    /// <summary>Whether it had something to say, so that a caller can let it speak.</summary>
    public bool HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum type)
    {
        if (dialogueData?.HasDialogueType(type) != true)
            return false;
        var line = dialogueData.GetRandomDialogueID(type);
        InvokeAlternatives.InvokeNowOrLater(type == DialogueTypeEnum.STARTOFBATTLE ? StartOfBattleDialogueDelay : 0, () =>
            ShowDialogueBoxThenHide(line)
        );
        return true;
    }

    public void ShowDialogueBoxThenHide(string text)
    {
        var bubble = PoolHandler.Instance.GetObject(DialogueBox.Template, FeedbackCanvas.InstanceOrNull?.Object);
        bubble.Transform.Position = Transform.Position + DialogueBoxPosition;
        bubble.Get<DialogueBox>()!.PopulateShowDialogueBoxThenHide(text);
    }
}
