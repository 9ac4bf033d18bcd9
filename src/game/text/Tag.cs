namespace Ondrel;

/// <summary>A word that the game explains wherever it is used.</summary>
[Kind("tags")]
public class Tag : DataAsset
{
    /// <summary>The key of its name with "_N" at the end and of its explanation with "_T".</summary>
    public string TagID { get; init; } = null!;

    /// <summary>The key of another name.</summary>
    [TextKey]
    public string? CustomActionIDNameForDescription { get; init; }

    public Sprite? TagSprite { get; init; }

    /// <summary>Other forms of the name, by which it is found in texts.</summary>
    [TextKey]
    public IReadOnlyList<string> TagDifferentConjugationID { get; init; } = [];

    /// <summary>The tag's name is too common a word to be coloured.</summary>
    public bool DontTintDescription { get; init; }

    public string TagIDDescription => TagID + "_T";

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>Other tags are put together from texts that many share.</summary>
    protected virtual bool HasOwnText => true;

    protected virtual string NameKey => CustomActionIDNameForDescription ?? TagID + "_N";

    public virtual string GetTagName() => Texts.GetLocalizedString(NameKey);

    public virtual string GetTagDescription() => Texts.GetLocalizedString(TagIDDescription);

    /// <summary>Turns a phrase that opens a sentence into one that stands within it.</summary>
    protected static string MidSentence(string phrase) => phrase.RemoveLast().LowercaseFirst()!;

    protected override void Check(AssetCheck check)
    {
        check.HasText(NameKey, nameof(TagID));
        if (HasOwnText)
            check.HasText(TagIDDescription, nameof(TagID));
    }
}
