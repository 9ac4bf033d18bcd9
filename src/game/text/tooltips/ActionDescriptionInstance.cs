/*
 * Fills one tooltip block: a type line, an icon, a name and a description. Each public method sets
 * the type line and icon anew, so a reused block shows nothing of its former content, and then
 * passes name and description to Fill. Actions of faces and of over-corruption share
 * InitializeActionDescription. Texts that mention effects, tags or other actions mostly pass
 * through Tint first, which colours those keywords.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>One block of a tooltip: what something is called and what it does, with its keywords coloured.</summary>
public sealed class ActionDescriptionInstance : Component
{
    /// <summary>Above the name: which die it is, or what kind of thing.</summary>
    public Label InstanceTypeText { get; set; } = null!;

    public Image ActionSprite { get; set; } = null!;

    public Label ActionNameText { get; set; } = null!;

    public Label ActionDescriptionText { get; set; } = null!;

    private static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>
    /// The face must have a BattleAction. The panel passes addTimelessTag as false when a second
    /// action is enabled or the face is already Timeless.
    /// </summary>
    public void InitializeFirstAction(ActionFace actionFace, string instanceTypeString, bool addTimelessTag, Dice? dice, bool forgeDiceFace)
    {
        ToggleInstanceTypeText(instanceTypeString);
        InitializeActionDescription(
            actionFace.BattleAction!,
            new(actionFace.ActionValue, actionFace.ActionValueModifier),
            addTimelessTag,
            firstActionIsRerollAction: false,
            dice,
            forgeDiceFace
        );
    }

    /// <summary>
    /// Call this only for a face with a second action. The type line stays hidden, because the
    /// block of the first action already carries it. The description is also told whether the first
    /// action is a reroll.
    /// </summary>
    public void InitializeSecondAction(ActionFace actionFace, Dice? dice)
    {
        ToggleInstanceTypeText("");
        // False only for a DiceFace that is Timeless. Any other kind of face gives true.
        InitializeActionDescription(
            actionFace.SecondBattleAction!,
            new(actionFace.SecondActionValue, actionFace.SecondActionValueModifier),
            actionFace is not DiceFace { Timeless: true },
            actionFace.BattleAction is RerollAction,
            dice,
            forgeDiceFace: false
        );
    }

    public void InitializeOverCorruptedAction(OverCorruptionAction overCorruptionAction)
    {
        ToggleInstanceTypeText(Texts.GetLocalizedString("OverCorruption"));
        InitializeActionDescription(
            overCorruptionAction.BattleAction!,
            overCorruptionAction.ActionAmount,
            addTimelessTag: false,
            firstActionIsRerollAction: false,
            null,
            forgeDiceFace: false
        );
    }

    /// <summary>An effect on a unit; without an owner it is explained in general.</summary>
    public void UpdateEffectDescriptionText(Effect effect, int amount = EffectsValues.NO_VALUE, SceneObject? effectOwner = null)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(effect.EffectSprite, effect.ApplyColorToActionIcon ? effect.EffectColor : Color.White);
        var name = effect.GetEffectName();
        // The text is fetched again for an amount of 1, and a difference proves that the amount
        // shows in it. Then a name such as "Glow" becomes "Glow X". If both texts are equal, or a
        // real amount was given, the name stays bare.
        var description = effect.GetEffectDescription(amount, effectOwner);
        // Where the text says "X", the name tells what that is.
        if (amount == EffectsValues.NO_VALUE && description != effect.GetEffectDescription(1, effectOwner))
            name += $" {Texts.GetLocalizedX()}";
        Fill(name, Tint(description, effect.ExtraEffects, effect.Tags, effect.ActionFaceForDescriptions));
    }

    /// <summary>
    /// Tag texts skip Tint, so only the purify and corrupt words get their colour, in Fill.
    /// </summary>
    public void UpdateTagDescriptionText(Tag tag)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(tag.TagSprite, Color.White);
        Fill(tag.GetTagName(), tag.GetTagDescription());
    }

    /// <summary>Explains an action that another text speaks of.</summary>
    public void UpdateBattleActionDescriptionAsTag(BattleAction battleAction, int amount)
    {
        ToggleInstanceTypeText("");
        ShowIcon(battleAction);
        var description = battleAction.BaseBattleActionData!.GetActionDescription(amount, battleAction);
        // The sentence is added here because the description was fetched without asking for the
        // timeless tag.
        if (battleAction.Timeless)
            description += "\n" + Texts.AsSentence(Texts.GetLocalizedString("Timeless_N"));
        Fill(SmartText.PlainFormat(Texts.GetLocalizedString("ActionTag"), battleAction.GetActionName()), description);
    }

    public void InitializeButtonDescription(ButtonDescriptionData data)
    {
        ToggleInstanceTypeText("");
        // Passing no sprite hides the icon, including one left from earlier use.
        ToggleActionSprite(null, Color.White);
        Fill(data.GetLocalizedName(), Tint(data.ButtonDescription, data.Effects, data.Tags, []));
    }

    /// <summary>
    /// Common path for actions that have a block of their own. BaseBattleActionData must be set,
    /// since both the icon and the description come from it.
    /// </summary>
    private void InitializeActionDescription(
        BattleAction battleAction,
        Amount amount,
        bool addTimelessTag,
        bool firstActionIsRerollAction,
        Dice? dice,
        bool forgeDiceFace
    )
    {
        var data = battleAction.BaseBattleActionData!;
        ShowIcon(battleAction);
        var description = data.GetActionDescription(
            amount,
            battleAction,
            addTimelessTag,
            dice,
            firstActionIsRerollAction,
            forgeDiceFace: forgeDiceFace
        );
        // The tags are requested with addTimelessTag true whatever the caller passed. Here they
        // only decide which words are coloured, while the parameter governs what the description
        // says.
        Fill(
            battleAction.GetActionName(),
            Tint(
                description,
                battleAction.GetEffects(),
                data.GetTags(addTimelessTag: true, null, battleAction),
                data.ActionFaceForDescriptions,
                data.TintEffectsAndTagsBeforeActionFaceForDescriptions
            )
        );
    }

    private void ToggleInstanceTypeText(string text)
    {
        InstanceTypeText.Text = text;
        // An empty string switches the whole line off, which is how callers ask for no type line.
        InstanceTypeText.Object.SetActive(text.Length > 0);
    }

    private void ToggleActionSprite(Sprite? sprite, Color color)
    {
        ActionSprite.Sprite = sprite;
        ActionSprite.Color = color;
        ActionSprite.Object.SetActive(sprite is not null);
    }

    private void ShowIcon(BattleAction battleAction)
    {
        var data = battleAction.BaseBattleActionData!;
        ToggleActionSprite(battleAction.BattleActionSprite, data.ApplyColorToActionIcon ? data.ActionColor : Color.White);
    }

    /// <summary>Purifying and corrupting are coloured last, within whatever else was.</summary>
    private void Fill(string name, string description)
    {
        // The name is broken before it is tinted, so that BreakName measures the words as they
        // came, without anything the tinting adds.
        ActionNameText.Text = TintWordHandler.GetTintedDescriptionPurifyCorrupt(BreakName(name));
        ActionDescriptionText.Text = TintWordHandler.GetTintedDescriptionPurifyCorrupt(description);
        // With an empty description, only the name and whatever stands above it remain.
        ActionDescriptionText.Object.SetActive(description.Length > 0);
    }

    /// <summary>
    /// Effects and tags are coloured exactly once, after the action names by default or before them
    /// with tagsFirst. Each pass works on the result of the one before, so the order can matter
    /// where an action's name and a keyword overlap.
    /// </summary>
    private static string Tint(
        string description,
        IEnumerable<Effect> effects,
        IReadOnlyList<Tag> tags,
        IReadOnlyList<ActionFaceForDescription> actions,
        bool tagsFirst = false
    )
    {
        if (tagsFirst)
            description = TintWordHandler.GetTintedDescriptionWithTags(description, effects, tags);
        foreach (var action in actions)
            description = TintWordHandler.GetTintedDescription(description, action.BattleAction.GetActionName());
        return tagsFirst ? description : TintWordHandler.GetTintedDescriptionWithTags(description, effects, tags);
    }

    /// <summary>A last word of one or two letters is not left alone on a line: then every other word has one.</summary>
    private static string BreakName(string name)
    {
        // "Lose All X" has one short word, at its end, and becomes "Lose" and "All X" on two
        // lines. "Gift of X" has two short words and stays as it is, as does a single word.
        var words = name.Split(' ');
        if (
            LanguagesIndexes.IsIgnoreLineBreakOnEffectFeedback
            || words.Length < 2
            || words.Count(static word => word.Length <= 2) != 1
            || words[^1].Length > 2
        )
            return name;
        // The last two words are joined by the localized "Space" string instead of a line break,
        // which keeps the short one in company.
        return string.Join("\n", words[..^1]) + Texts.GetLocalizedString("Space") + words[^1];
    }
}
