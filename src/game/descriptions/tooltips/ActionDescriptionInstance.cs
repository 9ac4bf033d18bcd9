/*
 * Fills one block of a tooltip from an action, effect, tag, star ability, omen, modifier, die or
 * button. The filling methods gather a name and a description, in many cases colour the words of
 * effects, tags and actions through Tint, and end in Fill, which writes both labels. Labels and
 * icon keep what an earlier fill left, so each of these methods also sets the type line and the
 * icon, or hides them through FillWithoutIcon. AddLines appends to the description, so it has to
 * come after the fill and not before.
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

    /// <summary>Outside tooltips, the name and the description stand without an icon and the kind of thing.</summary>
    public static ActionDescriptionInstance AddPlain(SceneObject thing, Label name, Label description)
    {
        // The toggles write to the type label and the icon without a null check, so both must
        // exist even here. Under an inactive parent they stay out of sight when a fill activates
        // them.
        var unused = thing.NewRect("Unused", 0, 0).Object;
        unused.SetActive(false);
        return thing.Add<ActionDescriptionInstance>(texts =>
        {
            texts.InstanceTypeText = unused.NewLabel("", 0, 0, 0, 0);
            texts.ActionSprite = unused.NewPicture("icons/star");
            texts.ActionNameText = name;
            texts.ActionDescriptionText = description;
        });
    }

    public void InitializeFirstAction(DescribedAction action, string instanceTypeString)
    {
        ToggleInstanceTypeText(instanceTypeString);
        InitializeActionDescription(action);
    }

    /// <summary>
    /// Only the new lines are tinted, since Fill has already treated the text before them. Names of
    /// effects and tags are not coloured here, and the label's visibility stays as the last fill
    /// left it.
    /// </summary>
    public void AddLines(string lines) => ActionDescriptionText.Text += $"\n\n{TintWordHandler.GetTintedDescriptionPurifyCorrupt(lines)}";

    public void InitializeSecondAction(DescribedAction action)
    {
        ToggleInstanceTypeText("");
        InitializeActionDescription(action);
    }

    public void InitializeOverCorruptedAction(OverCorruptionAction overCorruptionAction)
    {
        ToggleInstanceTypeText(Texts.GetLocalizedString("OverCorruption"));
        InitializeActionDescription(new(overCorruptionAction.BattleAction!, overCorruptionAction.ActionAmount));
    }

    /// <summary>An effect on a unit; without an owner it is explained in general.</summary>
    public void UpdateEffectDescriptionText(Effect effect, int amount = EffectsValues.NO_VALUE, SceneObject? effectOwner = null)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(effect.EffectSprite, effect.ApplyColorToActionIcon ? effect.EffectColor : Color.White);
        // A unit counts as the player's if it carries PlayerCorruptionStats. Without an owner this
        // is false.
        var isPlayers = effectOwner?.Get<PlayerCorruptionStats>() is not null;
        var description = effect.GetEffectDescription(amount, effectOwner, isPlayers);
        Fill(effect.GetEffectName(), Tint(description, effect.ExtraEffects, effect.Tags, effect.ActionFaceForDescriptions));
    }

    public void UpdateTagDescriptionText(Tag tag)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(tag.TagSprite, Color.White);
        Fill(tag.GetTagName(), tag.GetTagDescription());
    }

    /// <summary>Explains an action that another text speaks of.</summary>
    public void UpdateBattleActionDescriptionAsTag(BattleAction battleAction, int amount)
    {
        // The description skips Tint, unlike that of a main action, so only purifying and
        // corrupting get their colour. Timeless is written out as a line of its own, where
        // InitializeActionDescription asks for a tag instead.
        ToggleInstanceTypeText("");
        ShowIcon(battleAction);
        var description = battleAction.BaseBattleActionData!.GetActionDescription(new(battleAction, amount));
        if (battleAction.Timeless)
            description += "\n" + Texts.AsSentence(Texts.GetLocalizedString("Timeless_N"));
        Fill(SmartText.PlainFormat(Texts.GetLocalizedString("ActionTag"), battleAction.GetActionName()), description);
    }

    /// <param name="firstValue">Takes the first place of the description, unless it is negative.</param>
    public void InitializeButtonDescription(ButtonDescriptionData data, int firstValue)
    {
        // Zero is a value and gets shown. Below zero the text isn't formatted at all, so any
        // places in it stay as they are.
        var description = firstValue >= 0 ? SmartText.Format(data.ButtonDescription, firstValue) : data.ButtonDescription;
        // The data receives the text already tinted, so what it adds is not searched for the names
        // of effects and tags.
        description = data.GetAfterTintingLocalizedDescription(Tint(description, data.GetEffects(), data.GetTags(), []));
        FillWithoutIcon(data.GetLocalizedName(), description, data.IgnoreNameLineBreakCheck);
    }

    public void UpdateStarAbilityDescriptionText(StarAbility starAbility)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(starAbility.StarAbilitySprite, Color.White);
        Fill(starAbility.GetLocalizedName(addActiveOrb: false), starAbility.GetLocalizedDescription());
    }

    /// <summary>
    /// Unlike UpdateStarAbilityDescriptionText, this shows no icon, asks for the active orb in the
    /// name and colours the words of the ability's effects and tags.
    /// </summary>
    public void InitializeStarAbility(StarAbility starAbility) =>
        FillWithoutIcon(
            starAbility.GetLocalizedName(addActiveOrb: true),
            Tint(starAbility.GetLocalizedDescription(), starAbility.Effects, starAbility.Tags, [])
        );

    public void InitializeOmenDescription(OmenData omenData, OmenInstance? omenInstance)
    {
        var name = GetNameWithOwner(omenData);
        // A missing instance fails the pattern, so the mark appears only for a muted omen that is
        // shown in the compendium.
        if (omenData.MuteForMod && omenInstance is { Compendium: true })
            name += Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Muted");
        FillWithoutIcon(name, Tint(omenData));
    }

    public void InitializeRunModifier(RunModifier runModifier) =>
        FillWithoutIcon(
            runModifier.GetLocalizedName(),
            Tint(runModifier.GetLocalizedDescription(), runModifier.Effects, runModifier.Tags, runModifier.ActionFaceForDescriptions)
        );

    /// <summary>
    /// The list of rivals takes the place of the modifier's own description.
    /// </summary>
    public void InitializeMutedModifier(RunModifier runModifier, IReadOnlyList<RunModifier> rivals)
    {
        var names = rivals.Select(static rival => rival.GetLocalizedName().Bold());
        FillWithoutIcon(
            runModifier.GetLocalizedName(),
            SmartText.Format(Texts.GetLocalizedString("ChoosingSwitchesOff"), Texts.List(names))
        );
    }

    /// <summary>One line for each action, with its values on all faces.</summary>
    public void InitializeDie(Dice die)
    {
        // Groups keep the order in which their actions first appear on the faces. Faces with A 1,
        // A 2 and a B without a number give a line for A with both values and a line with only the
        // name of B. Equal values are not merged: A 1 on two faces lists 1 twice.
        var lines = die.GetDiceFaces()
            .SelectMany(ActionsOn)
            .GroupBy(static shown => shown.Action, static shown => ActionFace.ValueText(shown.Value))
            .Select(static shown => (Name: shown.Key.GetActionName(), Values: shown.Where(static value => value != "").ToList()))
            // Some actions have no number.
            .Select(static shown =>
                shown.Values is [] ? shown.Name : shown.Name + Texts.GetLocalizedString("Space") + Texts.List(shown.Values)
            );
        FillWithoutIcon(die.GetLocalizedName(), string.Join('\n', lines));

        // A face yields one pair, or two if its second action is enabled; one that is set but not
        // enabled is left out.
        static IEnumerable<(BattleAction Action, int Value)> ActionsOn(DiceFace face)
        {
            yield return (face.BattleAction!, face.ActionValue);
            if (face.EnableSecondAction)
                yield return (face.SecondBattleAction!, face.SecondActionValue);
        }
    }

    public void InitializeOnlyNameActionDescriptionPanel(ButtonDescriptionData nodeViewData) =>
        FillWithoutIcon(nodeViewData.GetLocalizedName(), "");

    /// <summary>
    /// The empty name makes Fill hide the name label.
    /// </summary>
    public void InitializeNote(string note) => FillWithoutIcon("", note);

    /// <summary>
    /// Lasts until the next fill with a description, which activates the label again.
    /// </summary>
    public void DisableActionDescriptionPanelDescription() => ActionDescriptionText.Object.SetActive(false);

    /// <summary>
    /// The common end of the methods for main actions. The effects come from the action, but the
    /// tags, the further actions to colour and the order of tinting come from its data, which
    /// therefore must not be null.
    /// </summary>
    private void InitializeActionDescription(DescribedAction described)
    {
        var battleAction = described.BattleAction;
        var data = battleAction.BaseBattleActionData!;
        ShowIcon(battleAction);
        Fill(
            battleAction.GetActionName(),
            Tint(
                data.GetActionDescription(described),
                battleAction.GetEffects(),
                data.GetTags(addTimelessTag: true, battleAction: battleAction),
                data.ActionFaceForDescriptions,
                data.TintEffectsAndTagsBeforeActionFaceForDescriptions
            )
        );
    }

    /// <summary>
    /// Empty text hides the label, so callers without a kind to name pass "" to clear what stood
    /// there before.
    /// </summary>
    private void ToggleInstanceTypeText(string text)
    {
        InstanceTypeText.Text = text;
        InstanceTypeText.Object.SetActive(text.Length > 0);
    }

    /// <summary>
    /// A null sprite hides the image, which is how blocks without an icon are made.
    /// </summary>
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

    private void FillWithoutIcon(string name, string description, bool ignoreNameLineBreakCheck = false)
    {
        ToggleInstanceTypeText("");
        ToggleActionSprite(null, Color.White);
        Fill(name, description, ignoreNameLineBreakCheck);
    }

    /// <summary>Purifying and corrupting are coloured last, within whatever else was.</summary>
    private void Fill(string name, string description, bool ignoreNameLineBreakCheck = false)
    {
        // The name is broken before it is tinted, because BreakName goes by the length of words
        // and added markup would count as letters. With ignoreNameLineBreakCheck the name keeps
        // the breaks it came with.
        ActionNameText.Text = TintWordHandler.GetTintedDescriptionPurifyCorrupt(ignoreNameLineBreakCheck ? name : BreakName(name));
        ActionNameText.Object.SetActive(name.Length > 0);
        // A list ends in a line break, which would leave an empty line.
        ActionDescriptionText.Text = TintWordHandler.GetTintedDescriptionPurifyCorrupt(
            SetPreviewApart(RuleSpelling.ContinueAfterColon(description.TrimEnd('\n')))
        );
        ActionDescriptionText.Object.SetActive(description.Length > 0);
    }

    /// <summary>
    /// The line that tells what a cast would do now is the one that the player looks for, so it stands off from the rules.
    /// </summary>
    private static string SetPreviewApart(string description)
    {
        // Keeps what stands before the first place in the text: "Now: {0}" would give "Now: ".
        var label = Texts.GetLocalizedString("PreviewDescription").Split('{')[0];
        // The label matches only right after a line break, so a preview that opens the description
        // stays as it is. The second break makes the empty line above it.
        return description.Replace("\n" + label, "\n\n" + label.Color(Colors.GoldLight).Bold());
    }

    private static string GetNameWithOwner(OmenData omen)
    {
        // The event tier is tested first, so such an omen goes by the name for event blessings
        // whatever its character is.
        var owner =
            omen.OmenTier.EventTier ? Texts.GetLocalizedString(OmenTier.EventBlessingNameID)
            : omen.Character.CharacterEnum ? Texts.GetLocalizedString("Neutral")
            : omen.Character.LocalizedCharacterName;
        var chapters = omen.GetChapterAppearanceText();
        // Without chapters the owner stands alone; with them, both go into one frame.
        if (chapters.Length > 0)
            owner = SmartText.PlainFormat(Texts.GetLocalizedString("DiceTypeCharacterOwnerFormatt"), owner, Texts.NameChapters(chapters));
        // On a line of their own and paler, or they would read as the rest of the name.
        return $"{omen.GetOmenName()}\n{owner.Color(Colors.Soft)}";
    }

    /// <summary>
    /// Colours an omen's description in passes, each on the text that the one before left. The
    /// omen's flags settle whether its action is named there and when that name is coloured.
    /// </summary>
    private static string Tint(OmenData omen)
    {
        var description = omen.OmenConvertedDescription();
        if (omen is { EnableBattleAction: true, BattleAction: { } action })
        {
            // This condition and the one after TintWordsOf exclude each other, so the name gets
            // one pass here at most: before the action's effects and tags, or after them.
            if (omen.EnableBattleActionAsTag && omen.TintBattleActionBeforeEffectsAndTags)
                TintName(action);
            TintWordsOf(action);
            if (omen.EnableBattleActionAsTag && !omen.TintBattleActionBeforeEffectsAndTags)
                TintName(action);
        }
        // Runs with or without an action, since an omen has effects and tags of its own.
        TintWords(omen.Effects, omen.Tags);
        foreach (var face in omen.ActionFaceForDescriptions)
            TintName(face.BattleAction);
        foreach (var further in omen.FurtherBattleActions)
            TintWordsOf(further);
        return description;

        // The local functions assign to the captured description, so the order in which they are
        // called is the order of tinting.
        void TintName(BattleAction named) => description = TintWordHandler.GetTintedDescription(description, named.GetActionName());

        void TintWordsOf(BattleAction cast) => TintWords(cast.GetEffects(), cast.BaseBattleActionData!.GetTags());

        void TintWords(IEnumerable<Effect> effects, IEnumerable<Tag> tags) =>
            description = TintWordHandler.GetTintedDescriptionWithTags(description, effects, tags, omen.TintWholeWordOnlyGerman);
    }

    /// <summary>
    /// Effects and tags are tinted once in either case: before the names of the actions, or after
    /// them if tagsFirst is false. An action's data chooses through
    /// TintEffectsAndTagsBeforeActionFaceForDescriptions; the other callers keep the default.
    /// </summary>
    private static string Tint(
        string description,
        IEnumerable<Effect> effects,
        IReadOnlyList<Tag> tags,
        IReadOnlyList<ActionFaceForDescription> actions,
        bool tagsFirst = true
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
        var words = name.Split(' ');
        // The name stays whole unless exactly one word is that short and it is the last. "Wave of
        // Light II" has two short words and is left alone.
        if (
            LanguagesIndexes.IsIgnoreLineBreakOnEffectFeedback
            || words.Length < 2
            || words.Count(static word => word.Length <= 2) != 1
            || words[^1].Length > 2
        )
            return name;
        // Each word but the last two ends its line: "Solar Wave II" becomes "Solar" above "Wave
        // II". A name of two words, such as "Wave II", gets no break at all.
        return string.Join("\n", words[..^1]) + Texts.GetLocalizedString("Space") + words[^1];
    }
}
