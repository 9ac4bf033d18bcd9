namespace Ondrel;

/// <summary>What the tooltip of a button, or of something else on the screen, says.</summary>
[Kind("buttons")]
public class ButtonDescriptionData : DataAsset
{
    /// <summary>The key of the name with "_N" at the end, and of the description with "_D".</summary>
    public string ButtonName { get; init; } = "";

    public bool TooltipUpAlignment { get; init; } = true;

    /// <summary>The tooltip stands level with the button, beside it.</summary>
    public bool TooltipCenterAlignment { get; init; }

    /// <summary>Shown as it is, in every language.</summary>
    public string? NameWithoutLocalization { get; init; }

    public bool IgnoreName_NEnding { get; init; }

    public string? DifferentIDForName { get; init; }

    public CustomButtonNameData? CustomButtonNameData { get; init; }

    /// <summary>The name is never split into one word a line.</summary>
    public bool IgnoreNameLineBreakCheck { get; init; }

    /// <summary>Shown as it is, in every language.</summary>
    public string? DescriptionWithoutLocalization { get; init; }

    public bool IgnoreDescription_DEnding { get; init; }

    public string? DifferentIDForDescription { get; init; }

    public CustomButtonDescriptionData? CustomButtonDescriptionData { get; init; }

    /// <summary>The description has a place for the word for a click.</summary>
    public bool EnableCustomJoystickAndMountFormat { get; init; }

    /// <summary>Effects that the tooltip explains.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    /// <summary>Words that the tooltip explains.</summary>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public bool ShowTagsBeforeEffectsForDescriptions { get; init; }

    /// <summary>The description with the numbers of this moment.</summary>
    public virtual string ButtonDescription => GetLocalizedDescription();

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    private string OwnNameKey => IgnoreName_NEnding ? ButtonName : ButtonName + "_N";

    private string NameKey => DifferentIDForName ?? OwnNameKey;

    private string DescriptionKey => DifferentIDForDescription ?? (IgnoreDescription_DEnding ? ButtonName : ButtonName + "_D");

    public static string GetLocalizedClickInputString() => Texts.GetLocalizedString("Click");

    public virtual string GetLocalizedName() =>
        NameWithoutLocalization ?? CustomButtonNameData?.GetLocalizedName(OwnNameKey) ?? Texts.GetLocalizedString(NameKey);

    public virtual string GetLocalizedDescription() =>
        DescriptionWithoutLocalization ?? CustomButtonDescriptionData?.GetLocalizedDescription(DescriptionKey) ?? GetOwnDescription();

    /// <summary>For a last change that must not be mistaken for a keyword and coloured.</summary>
    public virtual string GetAfterTintingLocalizedDescription(string description) => description;

    public virtual void OnButtonHover() { }

    public virtual bool IsButtonClickable() => true;

    public virtual IReadOnlyList<Effect> GetEffects() => Effects;

    public virtual IReadOnlyList<Tag> GetTags() => Tags;

    protected string FillDescription(params object?[] values) => SmartText.Format(GetLocalizedDescription(), values);

    protected override void Check(AssetCheck check)
    {
        if (NameWithoutLocalization is null && CustomButtonNameData is null)
            check.HasText(NameKey, nameof(ButtonName));
        if (DescriptionWithoutLocalization is null && CustomButtonDescriptionData is null)
            check.HasText(DescriptionKey, nameof(ButtonName));
    }

    private string GetOwnDescription()
    {
        var text = Texts.GetLocalizedString(DescriptionKey);
        return EnableCustomJoystickAndMountFormat ? SmartText.Format(text, GetLocalizedClickInputString()) : text;
    }
}
