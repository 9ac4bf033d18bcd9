using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What a tooltip says about the action, and what it explains beside it.</summary>
public partial class BaseBattleActionData
{
    /// <summary>The key of another description than the one that <see cref="ActionID"/> gives.</summary>
    [TextKey]
    public string? CustomActionIDDescription { get; init; }

    /// <summary>The key of the name that other sentences use, if that is another one.</summary>
    [TextKey]
    public string? CustomActionIDNameForDescription { get; init; }

    public CustomBattleActionName? CustomBattleActionName { get; init; }

    /// <summary>In place of the description that the action's class has by default.</summary>
    public CustomBattleActionDescription? CustomBattleActionDescription { get; init; }

    /// <summary>Off, the action's own text says it all, whatever its class.</summary>
    public bool EnableCustomDescription { get; init; } = true;

    /// <summary>Works out the line that tells in battle what the action would do right now.</summary>
    public PreviewDescription? PreviewDescription { get; init; }

    public PreviewDescriptionType PreviewDescriptionType { get; init; }

    /// <summary>The preview is shown among the rewards and on the map too.</summary>
    public bool ShowPreviewDescriptionEvenOutsideOfBattles { get; init; }

    /// <summary>What an <see cref="PreviewDescriptionType.OTHERACTION"/> preview describes.</summary>
    public BattleAction? OtherAction { get; init; }

    /// <summary>The preview names only the amount and the effect of <see cref="OtherAction"/>.</summary>
    public bool ApplyEffectOnAnyTarget { get; init; }

    /// <summary>The action's name says already whom it hits.</summary>
    public bool DisableTargetOnName { get; init; }

    /// <summary>Other actions that its tooltip explains.</summary>
    public IReadOnlyList<ActionFaceForDescription> ActionFaceForDescriptions { get; init; } = [];

    /// <summary>Effects that its tooltip explains besides those that its class speaks of.</summary>
    public IReadOnlyList<Effect> Effects { get; init; } = [];

    /// <summary>Words that its tooltip explains.</summary>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    /// <summary>Explained after everything else.</summary>
    public IReadOnlyList<Tag> AfterAllTagsTags { get; init; } = [];

    public bool ShowEffectsAndTagsBeforeActionFaceForDescriptions { get; init; }

    public bool ShowTagsBeforeEffectsForDescriptions { get; init; }

    public bool TintEffectsAndTagsBeforeActionFaceForDescriptions { get; init; }

    private string? ModdedDescription { get; set; }

    private static LocalizationManager Texts => LocalizationManager.Instance;

    private static ActionInstance? Described => BattleHandler.InstanceOrNull?.ActionDescriptionActionInstance;

    private static bool IsDescribedRefreshed =>
        Described is RuneInstance virtue && PlayerCurrentRunes.Instance.RefreshedRuneIndexes.Contains(virtue.Rune.Index);

    private bool IsPreviewShown =>
        BattleAction.IsOnBattleScene
        && GameStateManager.InstanceOrNull is { IsOnPlayerUnlockablesState: false } states
        && (ShowPreviewDescriptionEvenOutsideOfBattles || !states.CurrentGameStateIsNonBattleStateAndUnlockablesState());

    public string GetActionID() => CustomActionIDDescription ?? ActionID + "_D";

    public string GetActionNameForDescription() => Texts.GetLocalizedString(CustomActionIDNameForDescription ?? ActionID + "_N");

    public string GetActionName(BattleAction battleAction)
    {
        if (ModdedDescription is not null)
            return battleAction.Name;
        if (CustomBattleActionName is { } custom)
            return custom.GetActionName(battleAction);
        var name = Texts.GetLocalizedString(ActionID + "_N");
        if (!DisableTargetOnName && battleAction.TargetData?.TargetNameID is { } target)
            name = Texts.Format(target, name);
        return battleAction is { NonForgeable: true, DontAddUnforgeableToName: false } ? Texts.Format("Unforgeable", name) : name;
    }

    /// <summary>A default that would never read the text which the content names gives way to that text.</summary>
    public CustomBattleActionDescription? ChooseDescription(CustomBattleActionDescription? byClass)
    {
        if (!EnableCustomDescription || ModdedDescription is not null)
            return null;
        var wouldIgnoreText = CustomActionIDDescription is not null && byClass?.HasOwnText == false;
        return CustomBattleActionDescription ?? (wouldIgnoreText ? null : byClass);
    }

    /// <summary>The action's sentence, followed by a line for everything that is special about the action.</summary>
    public virtual string GetActionDescription(DescribedAction described)
    {
        var (battleAction, amount) = described;
        var text =
            described.IsSentinels && battleAction.Description is PurifyCorruptReceiveCustomDescription receiving
                ? receiving.DescribeForSentinel(amount, battleAction)
                : GetSentence(amount, battleAction);
        if (!described.IsPartOfAnotherText && GetToldEffect(battleAction) is { } effect)
            text += "\n" + effect.GetEffectDescription(amount.Total, owner: null, isPlayers: battleAction.TargetData?.IsPlayer == true);
        if (battleAction.ToDrawPoolOnDisposeAction)
            text += "\n" + Texts.GetLocalizedString("ToDrawPoolOnDisposeAction");
        if (GetIgnoredKey(battleAction) is { } key)
        {
            // What the sentence says of a part of the action is said once, of the whole.
            var ignored = "\n" + Texts.GetLocalizedString(key);
            text = text.Replace(ignored, "") + ignored;
        }
        if (battleAction.NonForgeable)
            text += "\n" + Texts.AsSentence(Texts.GetLocalizedUnforgeableTagName());
        if (!described.IsPartOfAnotherText && IsDescribedRefreshed)
            text += "\n" + Keyword("Refresh_N");
        if (described.AddTimelessTag && IsTimeless(described) && !text.Contains(Keyword("Timeless_N")))
            text += "\n" + Keyword("Timeless_N");
        if (described.FirstActionIsRerollAction)
            text = Texts.Format("RerollAtLeastOneDie", text.LowercaseFirst());
        if (PreviewDescription is { } preview && IsPreviewShown)
        {
            BattleHandler.InstanceOrNull?.PreviewedDie = described.Dice;
            text += "\n" + SmartText.PlainFormat(Texts.GetLocalizedString("PreviewDescription"), GetPreview(preview, amount, battleAction));
            BattleHandler.InstanceOrNull?.PreviewedDie = null;
        }
        if (battleAction.OncePerBattle)
            text += "\n" + Keyword("Exhaust_N");
        return text;
    }

    /// <summary>It corrupts, and yet Doom doesn't raise it as it raises other dice.</summary>
    public bool NotAffectedByDoom(BattleAction battleAction) => IsLeftOut(battleAction, BattleActionInteractionEnum.CORRUPT);

    /// <summary>It purifies, and yet Empower doesn't raise it as it raises other dice.</summary>
    public bool NotAffectedByEmpower(BattleAction battleAction) => IsLeftOut(battleAction, BattleActionInteractionEnum.PURIFY);

    /// <summary>An action that does nothing but give an effect also says what that does.</summary>
    public Effect? GetToldEffect(BattleAction battleAction) =>
        battleAction is DefaultEffectAction { Description: EffectCustomDescription } gain ? gain.Effect : null;

    /// <summary>The words to explain, with those that follow from the action itself and from the die or virtue that shows it.</summary>
    public List<Tag> GetTags(bool addTimelessTag = false, Dice? dice = null, BattleAction? battleAction = null)
    {
        List<Tag> tags = [.. Tags];
        if (battleAction?.NonForgeable == true)
            tags.Add(KnownTags.UnforgeableTag);
        var timeless = KnownTags.TimelessTag;
        if (!addTimelessTag || Described is not { } described)
        {
            if (dice is null or CompanionDice)
                tags.Remove(timeless);
            return tags;
        }
        var isSentinels = described.DiceOwnerEnum == DiceOwnerEnum.COMPANION;
        if (!tags.Contains(timeless))
        {
            if (!isSentinels && described.DisableDiscard)
                tags.Add(timeless);
        }
        else if (isSentinels || described is RuneInstance)
            tags.Remove(timeless);
        if (IsDescribedRefreshed)
            tags.Add(BattleHandler.Instance.RefreshedTag);
        return tags;
    }

    /// <summary>Everything that puts the action's texts together fits its class and finds its keys.</summary>
    public void CheckTexts(AssetCheck check, BattleAction battleAction)
    {
        if (battleAction.Description is null)
            check.HasText(GetActionID(), nameof(BaseBattleActionData));
        battleAction.Description?.CheckPair(check, battleAction);
        PreviewDescription?.CheckPair(check, battleAction);
        check.That(
            PreviewDescriptionType != PreviewDescriptionType.OTHERACTION || OtherAction is not null,
            "Such a preview needs an OtherAction",
            nameof(BaseBattleActionData)
        );
    }

    protected string GetSentence(Amount amount, BattleAction battleAction) =>
        battleAction.Description?.GetActionDescription(amount, battleAction)
        ?? SmartText.Format(ModdedDescription ?? Texts.GetLocalizedString(GetActionID()), amount.InText);

    private bool IsLeftOut(BattleAction battleAction, BattleActionInteractionEnum kind) =>
        battleAction.Deals(kind) && !HasBattleActionInteractionEnum(kind);

    private string? GetIgnoredKey(BattleAction battleAction) =>
        (NotAffectedByDoom(battleAction), NotAffectedByEmpower(battleAction)) switch
        {
            (true, true) => "NotAffectedByDoomEmpower",
            (true, false) => "NotAffectedByDoom",
            (false, true) => "NotAffectedByEmpower",
            _ => null,
        };

    /// <summary>Without a stop: the line around the preview brings its own. Of another action, the sentence is enough.</summary>
    private string GetPreview(PreviewDescription preview, Amount amount, BattleAction battleAction)
    {
        // A code in place of the face's value is nothing to reckon with.
        var value = amount.Base < 0 ? new Amount(0) : amount;
        return PreviewDescriptionType switch
        {
            PreviewDescriptionType.NORMALPURIFY => Texts.Format("Purify_D", AmountNow()),
            PreviewDescriptionType.NORMALCORRUPT => Texts.Format("Corrupt_D", AmountNow()),
            PreviewDescriptionType.TIMESPURIFY => Times("Purify_D"),
            PreviewDescriptionType.TIMESCORRUPTION => Times("Corrupt_D"),
            PreviewDescriptionType.OTHERACTION when ApplyEffectOnAnyTarget => Texts.Format(
                "ApplyEffectPreview",
                AmountNow(),
                OtherAction!.GetActionNameForDescription()
            ),
            PreviewDescriptionType.OTHERACTION => OtherAction!.BaseBattleActionData!.GetSentence(AmountNow(), OtherAction).RemoveLast(),
            _ => preview.GetCustomPreviewDescription(value, battleAction),
        };

        int AmountNow() => preview.GetPreviewAmount(value, battleAction);

        string Times(string key) =>
            Texts.Format("XTimes", Texts.Format(key, amount.InText), preview.GetTimesPreviewAmount(value, battleAction)).RemoveLast();
    }

    private static bool IsTimeless(DescribedAction action) =>
        action.BattleAction.Timeless && (action.ForgeDiceFace || action.Dice is PlayerDice)
        || Described is { DisableDiscard: true, DiceOwnerEnum: not DiceOwnerEnum.COMPANION };

    private static string Keyword(string key) => Texts.AsSentence(Texts.GetLocalizedString(key));
}
