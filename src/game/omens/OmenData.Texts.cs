using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What a blessing's description is made of.</summary>
public enum OmenDescriptionType
{
    /// <summary>The blessing's own text.</summary>
    Direct = 0,

    /// <summary>The blessing's own text, continued by its action's.</summary>
    DirectBattleAction = 1,

    /// <summary>The blessing's own text around its logic's.</summary>
    DirectLogic = 2,
    LogicBattleAction = 5,

    /// <summary>The text of the blessing's action, as the second half of a sentence.</summary>
    BattleAction = 6,
    None = 7,
}

/// <summary>What a blessing says of itself, and what its tooltip explains beside that.</summary>
public partial class OmenData
{
    /// <summary>The stem of the blessing's text keys.</summary>
    public string OmenID { get; init; } = null!;

    /// <summary>The key of the name is the <see cref="OmenID"/> itself.</summary>
    public bool GetDirectOmenIDOnName { get; init; }

    public OmenDescriptionType OmenDescriptionType { get; init; } = OmenDescriptionType.BattleAction;

    public bool IgnoreLowerCaseFirstLetterBattleAction { get; init; }

    /// <summary>The blessing's own text shows the <see cref="ActionValue"/>.</summary>
    public bool EnableActionValue { get; init; }

    /// <summary>The tooltip explains the effects and words of the blessing's action.</summary>
    public bool EnableBattleAction
    {
        get => field && BattleAction is not null;
        init;
    } = true;

    /// <summary>The action gets a block of its own in the tooltip.</summary>
    public bool EnableBattleActionAsTag { get; init; }

    public IReadOnlyList<Effect> Effects { get; init; } = [];

    public IReadOnlyList<Tag> Tags { get; init; } = [];

    public IReadOnlyList<ActionFaceForDescription> ActionFaceForDescriptions { get; init; } = [];

    public bool TintBattleActionBeforeEffectsAndTags { get; init; }

    public bool ShowTagsBeforeEffectsForDescriptions { get; init; }

    public bool TintWholeWordOnlyGerman { get; init; }

    public bool ShowBattleActionTagsEffectsAfterOmenDataTagsEffects { get; init; }

    /// <summary>Those that a class casts beside the blessing's own action: the tooltip explains their effects and words too.</summary>
    public virtual IReadOnlyList<BattleAction> FurtherBattleActions => [];

    public string OmenIDName => OmenID + "_N";

    public string OmenIDDescription => OmenID + "_D";

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>What the blessing's action does, to go on with a sentence.</summary>
    protected string ActionClause => GetOmenConvertedDescriptionBattleAction().LowercaseFirst();

    public string GetOmenName() => Texts.GetLocalizedString(GetDirectOmenIDOnName ? OmenID : OmenIDName);

    public string GetOmenRawLocalizedDescription() => Texts.GetLocalizedString(OmenIDDescription);

    public string GetLocalizedOmenLogicDescription() => OmenLogic!.GetLocalizedOmenLogicDescription(BattleAction, ActionValue);

    public string GetOmenConvertedDescriptionBattleAction() => BattleAction?.GetActionDescription(ActionValue) ?? "";

    public string GetChapterAppearanceText() => Texts.GetChapterAppearanceText(ChapterMute);

    public string CheckAppendCounterKeptBetweenBattlesDescription(string description) =>
        KeepOmenCounterBetweenBattles ? description + "\n" + Texts.GetLocalizedString("CounterKeptBetweenBattles") : description;

    public virtual string OmenConvertedDescription() => GetBaseDescription();

    /// <summary>Just before the tooltip is filled.</summary>
    public virtual void InitializeActionDescriptionPanel() { }

    /// <summary>One after the other, with a space where the language has one.</summary>
    protected static string Join(params ReadOnlySpan<string?> parts) => string.Join(Texts.GetLocalizedString("Space"), parts);

    protected static string Lines(params ReadOnlySpan<string?> lines) => string.Join('\n', lines);

    protected static string DescribeMaxHearts(int amount) => Texts.Format("ModifyHeartChant", amount);

    /// <summary>What the <see cref="OmenDescriptionType"/> asks for, without what a class puts around it.</summary>
    protected string GetBaseDescription()
    {
        var description = OmenDescriptionType switch
        {
            OmenDescriptionType.Direct => EnableActionValue ? Texts.Format(OmenIDDescription, ActionValue) : GetTextWithTrigger(),
            OmenDescriptionType.DirectBattleAction => Join(GetTextWithTrigger(), GetActionClause(keepsShoutedAll: false)),
            OmenDescriptionType.DirectLogic => Texts.Format(OmenIDDescription, GetLocalizedOmenLogicDescription()),
            OmenDescriptionType.LogicBattleAction => GetLocalizedOmenLogicDescription(),
            OmenDescriptionType.BattleAction => GetActionClause(keepsShoutedAll: true),
            _ => null,
        };
        return description is null ? "" : CheckAppendCounterKeptBetweenBattlesDescription(description);
    }

    /// <summary>What happens once the points have filled the counter.</summary>
    protected string GetFullCounterDescription() =>
        CheckAppendCounterKeptBetweenBattlesDescription(Texts.Format("WhenThisCounterReaches", TriggerAmount, ActionClause));

    private string GetTextWithTrigger() =>
        EnableOmenCounter ? Texts.Format(OmenIDDescription, TriggerAmount) : GetOmenRawLocalizedDescription();

    private string? GetActionClause(bool keepsShoutedAll)
    {
        var text = GetOmenConvertedDescriptionBattleAction();
        var keepsCapital = IgnoreLowerCaseFirstLetterBattleAction || keepsShoutedAll && text.StartsWith("ALL", StringComparison.Ordinal);
        return keepsCapital ? text : text.LowercaseFirst();
    }

    private void CheckTexts(AssetCheck check)
    {
        if (!DifficultyLevelOmenData)
            check.HasText(GetDirectOmenIDOnName ? OmenID : OmenIDName, nameof(OmenID));
        if (OmenDescriptionType <= OmenDescriptionType.DirectLogic)
            check.HasText(OmenIDDescription, nameof(OmenID));
    }
}
