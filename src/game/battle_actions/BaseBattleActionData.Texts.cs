using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What a tooltip says about the action, and what it explains beside it.</summary>
public partial class BaseBattleActionData
{
    /// <summary>The key of another description than the one that <see cref="ActionID"/> gives.</summary>
    [TextKey]
    public string? CustomActionIDDescription { get; init; }

    /// <summary>Its name says already whom it hits.</summary>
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

    public bool NotAffectedByDoom { get; init; }

    public bool NotAffectedByEmpower { get; init; }

    private static LocalizationManager Texts => LocalizationManager.Instance;

    private static bool IsInBattle =>
        BattleAction.IsOnBattleScene && !GameStateManager.Instance.CurrentGameStateIsNonBattleStateAndUnlockablesState();

    private static ActionInstance? Described => BattleHandler.InstanceOrNull?.ActionDescriptionActionInstance;

    public string GetActionID() => CustomActionIDDescription ?? ActionID + "_D";

    public string GetActionName(BattleAction battleAction)
    {
        var name = Texts.GetLocalizedString(ActionID + "_N");
        if (!DisableTargetOnName && battleAction.TargetData?.TargetNameID is { } target)
            name = SmartText.Format(Texts.GetLocalizedString(target), name);
        return battleAction is { NonForgeable: true, DontAddUnforgeableToName: false }
            ? SmartText.Format(Texts.GetLocalizedString("Unforgeable"), name)
            : name;
    }

    /// <summary>Its sentence, followed by a line for everything that is special about it.</summary>
    public virtual string GetActionDescription(
        Amount amount,
        BattleAction battleAction,
        bool addTimelessTag = false,
        Dice? dice = null,
        bool firstActionIsRerollAction = false,
        bool forgeDiceFace = false
    )
    {
        var custom = ActionDescriptions.Instance.Find(battleAction);
        var text = custom?.GetActionDescription(amount, battleAction)
            ?? SmartText.Format(Texts.GetLocalizedString(GetActionID()), amount.InText);
        if (battleAction.ToDrawPoolOnDisposeAction)
            text += Line("ToDrawPoolOnDisposeAction");
        if (NotAffectedByDoom || NotAffectedByEmpower)
            text += Line(
                !NotAffectedByEmpower ? "NotAffectedByDoom"
                : !NotAffectedByDoom ? "NotAffectedByEmpower"
                : "NotAffectedByDoomEmpower"
            );
        if (battleAction.NonForgeable)
            text += "\n" + Texts.AsSentence(Texts.GetLocalizedUnforgeableTagName());
        if (
            addTimelessTag
            && IsTimeless(battleAction, dice, forgeDiceFace)
            && Texts.AsSentence(Texts.GetLocalizedString("Timeless_N")) is var timeless
            && !text.Contains(timeless)
        )
            text += "\n" + timeless;
        if (firstActionIsRerollAction)
            text = SmartText.Format(Texts.GetLocalizedString("RerollAtLeastOneDie"), text.LowercaseFirst());
        if (IsInBattle && custom?.GetPreviewDescription(amount, battleAction) is { Length: > 0 } preview)
            text += "\n" + SmartText.PlainFormat(Texts.GetLocalizedString("PreviewDescription"), preview);
        if (battleAction.OncePerBattle)
            text += "\n" + Texts.AsSentence(Texts.GetLocalizedString("Exhaust_N"));
        return text;
    }

    /// <summary>The words to explain, with those that follow from the action itself and from the die that shows it.</summary>
    public List<Tag> GetTags(bool addTimelessTag, Dice? dice, BattleAction? battleAction)
    {
        List<Tag> tags = [.. Tags];
        if (battleAction?.NonForgeable == true)
            tags.Add(Texts.UnforgeableTag);
        var timeless = Texts.TimelessTag;
        if (addTimelessTag && Described is { } described)
        {
            if (described.DiceOwnerEnum == DiceOwnerEnum.COMPANION)
                tags.Remove(timeless);
            else if (described.DisableDiscard && !tags.Contains(timeless))
                tags.Add(timeless);
        }
        else if (dice is not PlayerDice)
            tags.Remove(timeless);
        return tags;
    }

    private static bool IsTimeless(BattleAction battleAction, Dice? dice, bool forgeDiceFace) =>
        battleAction.Timeless && (forgeDiceFace || dice is PlayerDice)
        || Described is { DisableDiscard: true, DiceOwnerEnum: not DiceOwnerEnum.COMPANION };

    private static string Line(string key) => "\n" + Texts.GetLocalizedString(key);
}
