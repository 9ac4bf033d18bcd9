namespace Ondrel;

/// <summary>When something is said.</summary>
public enum DialogueTypeEnum
{
    STARTOFBATTLE,
    ACTIVATION,
    SKILL,
    OVERCORRUPTION,
    DEFEAT,
    DIALOGUE,
}

/// <summary>What somebody says on one occasion: one of these lines.</summary>
public sealed class DialogueTypeData
{
    private int? last;

    public DialogueTypeEnum DialogueTypeEnum { get; init; }

    [TextKey("")]
    public IReadOnlyList<string> DialogueID { get; init; } = [];

    public IReadOnlyList<CustomDialogue> CustomDialogues { get; init; } = [];

    /// <summary>Any line but the one before, unless it is the only one.</summary>
    public int DrawLine()
    {
        var draws = World.Current.Random.Looks;
        var count = DialogueID.Count;
        var line = last is { } said && count > 1 ? (said + draws.Int(1, count)) % count : draws.Int(0, count);
        last = line;
        return line;
    }
}

/// <summary>What somebody has to say.</summary>
[Kind("dialogues")]
public sealed class DialogueData : DataAsset
{
    /// <summary>The first of a kind counts.</summary>
    public IReadOnlyList<DialogueTypeData> DialogueTypeDatas { get; init; } = [];

    public bool HasDialogueType(DialogueTypeEnum type) => Find(type) is not null;

    /// <summary>Empty for an occasion without lines.</summary>
    public string GetDialogue(DialogueTypeEnum type, int index)
    {
        if (Find(type) is not { } data)
            return "";
        var key = data.DialogueID[index];
        return data.CustomDialogues.FirstOrDefault(custom => custom.DialogueIndex == index)?.GetCustomDialogue(key)
            ?? LocalizationManager.Instance.GetLocalizedString(key);
    }

    /// <inheritdoc cref="GetDialogue"/>
    public string GetRandomDialogueID(DialogueTypeEnum type) => Find(type) is { } data ? GetDialogue(type, data.DrawLine()) : "";

    public int GetDialogueTypeDataDIALOGUEAmount() => Find(DialogueTypeEnum.DIALOGUE)?.DialogueID.Count ?? 0;

    protected override void Check(AssetCheck check) =>
        check.That(DialogueTypeDatas.All(static data => data.DialogueID.Count > 0), "Every occasion has a line", nameof(DialogueTypeDatas));

    private DialogueTypeData? Find(DialogueTypeEnum type) => DialogueTypeDatas.FirstOrDefault(data => data.DialogueTypeEnum == type);
}
