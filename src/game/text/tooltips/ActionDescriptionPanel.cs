using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// The tooltip beside a thing that is pointed at: a block that says what it is and does, and below it one for every
/// effect, word and further action that it speaks of. Those for which the screen is too low stand in a second column.
/// </summary>
public sealed class ActionDescriptionPanel : Component
{
    private const float MaxHeight = 2260,
        MaxHeightBelowBlessings = 2120,
        MaxHeightBelowSecondLine = 2050,
        MaxHeightBesidePage = 1120,
        SecondLineOfBlessingsY = 4.75f,
        LongestInShortLines = 1200,
        SmallestScale = .6f,
        FadeInDuration = .22f,
        FadeOutDuration = .14f,
        SmallScale = .96f;

    /// <summary>So long before the next tooltip can open, this one is done with.</summary>
    private const float SecondsToSpare = .05f;

    private readonly List<SceneObject> extraBlocks = [];

    /// <summary>The IDs of the effects and words, and the actions, that have been explained. None needs it twice.</summary>
    private readonly HashSet<object> explained = [];

    private Routine? fade;
    private float maxHeight;

    /// <summary>From the middle of one column to that of the other.</summary>
    public float ExtraTagsXPosition => Column.Size.X + TooltipTemplates.ColumnGap;

    /// <summary>That of the higher column.</summary>
    public float Height => ExtraColumn.Object.IsActive ? Math.Max(Column.Size.Y, ExtraColumn.Size.Y) : Column.Size.Y;

    public RectTransform Column { get; set; } = null!;

    public RectTransform ExtraColumn { get; set; } = null!;

    public CanvasGroup CanvasGroup { get; set; } = null!;

    public SizeFitter ContentSizeFitterWithMaxMinSize { get; set; } = null!;

    public ActionDescriptionInstance ActionDescriptionInstance { get; set; } = null!;

    public ActionDescriptionInstance SecondActionDescriptionInstance { get; set; } = null!;

    public ActionDescriptionInstancePositioner ActionDescriptionInstancePositioner { get; set; } = null!;

    /// <summary>The description has been left out, and speaks of nothing that needs an explanation.</summary>
    public bool IsEmpty => !MainBlock.IsSwitchedOn && extraBlocks.Count == 0;

    /// <summary>Holds one or two actions, above all other blocks.</summary>
    private SceneObject MainBlock => ActionDescriptionInstance.Object.Parent!;

    /// <summary>A face that is or could be cast.</summary>
    public void Initialize(ActionFace actionFace, string instanceTypeString, Dice? dice, bool upAlignment, bool forgeDiceFace = false)
    {
        Begin(upAlignment);
        var isTimeless = actionFace is DiceFace { Timeless: true };
        var data = actionFace.BattleAction!.BaseBattleActionData!;
        ActionDescriptionInstance.InitializeFirstAction(
            actionFace,
            instanceTypeString,
            !actionFace.EnableSecondAction && !isTimeless,
            dice,
            forgeDiceFace
        );
        var second = actionFace.ActiveSecondAction;
        if (second?.BaseBattleActionData!.GetToldEffect(second) is { } toldBelow)
            explained.Add(toldBelow.EffectID);
        ExplainTold(actionFace.BattleAction, actionFace.ActionValue);
        if (!data.ShowEffectsAndTagsBeforeActionFaceForDescriptions)
            Explain(data.ActionFaceForDescriptions, actionFace.ActionValue);
        Explain(actionFace.BattleAction, data.GetTags(!isTimeless, dice, actionFace.BattleAction));
        if (data.ShowEffectsAndTagsBeforeActionFaceForDescriptions)
            Explain(data.ActionFaceForDescriptions, actionFace.ActionValue);
        foreach (var tag in data.AfterAllTagsTags)
            Explain(tag);
        if (second is not null)
        {
            SecondActionDescriptionInstance.Object.SetActive(true);
            SecondActionDescriptionInstance.InitializeSecondAction(actionFace, dice);
            ExplainTold(second, actionFace.SecondActionValue);
            Explain(second, second.BaseBattleActionData!.GetTags(addTimelessTag: false, dice, null));
            Explain(second.BaseBattleActionData.ActionFaceForDescriptions, actionFace.SecondActionValue);
        }
        if (dice is not CorruptedAnimalDice && actionFace.MustUse)
            Explain(
                actionFace.BattleAction.TargetData is null
                    ? LocalizationManager.Instance.MandatoryChoiceTag
                    : LocalizationManager.Instance.MandatoryTag
            );
        if (isTimeless)
            ExplainTimelessFace(actionFace.EnableSecondAction ? SecondActionDescriptionInstance : ActionDescriptionInstance);
        End();
    }

    /// <summary>An effect on a unit.</summary>
    public void Initialize(EffectInstance effectInstance, SceneObject effectOwner, bool upAlignment)
    {
        Begin(upAlignment);
        var effect = effectInstance.Effect;
        ActionDescriptionInstance.UpdateEffectDescriptionText(effect, effectInstance.EffectAmount, effectOwner);
        explained.Add(effect.EffectID);
        Explain(effect.ExtraEffects, effect.Tags, tagsFirst: false);
        Explain(effect.ActionFaceForDescriptions, effectInstance.EffectAmount);
        End();
    }

    /// <summary>What an enemy does once it has taken in too much corruption.</summary>
    public void Initialize(OverCorruptionAction overCorruptionAction)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeOverCorruptedAction(overCorruptionAction);
        var action = overCorruptionAction.BattleAction!;
        Explain(LocalizationManager.Instance.OverCorruptionTag);
        ExplainTold(action, overCorruptionAction.ActionAmount);
        Explain(action);
        End();
    }

    /// <param name="firstValue">Takes the first place of the description, unless it is negative.</param>
    public void InitializeButtonDescription(ButtonDescriptionData data, int firstValue = -1)
    {
        Begin(data.TooltipUpAlignment, data.TooltipCenterAlignment);
        ActionDescriptionInstance.InitializeButtonDescription(data, firstValue);
        Explain(data.GetEffects(), data.GetTags(), data.ShowTagsBeforeEffectsForDescriptions);
        End();
    }

    /// <param name="downAlignmentWithoutVerticalPadding">The tooltip hangs below the bar of blessings, and so has less room.</param>
    public void InitializeOmenInstance(
        OmenData omenData,
        bool upAlignment,
        bool downAlignmentWithoutVerticalPadding,
        OmenInstance? omenInstance
    )
    {
        Begin(upAlignment);
        ActionDescriptionInstance.InitializeOmenDescription(omenData, omenInstance);
        Explain(omenData);
        if (omenData.GetChapterAppearanceText().Length > 0)
            Explain(LocalizationManager.Instance.ChaptersTag);
        var isInSecondLine = omenInstance?.Transform.Position.Y < SecondLineOfBlessingsY;
        End(
            !downAlignmentWithoutVerticalPadding ? MaxHeight
            : isInSecondLine ? MaxHeightBelowSecondLine
            : MaxHeightBelowBlessings
        );
    }

    public void InitializeOmenRewardInstance(OmenData omenData) =>
        InitializeOmenInstance(omenData, upAlignment: true, downAlignmentWithoutVerticalPadding: false, null);

    public void InitializeStarAbility(StarAbility starAbility)
    {
        Begin(upAlignment: false);
        ActionDescriptionInstance.InitializeStarAbility(starAbility);
        Explain(starAbility.Effects, starAbility.Tags, tagsFirst: false);
        End();
    }

    public void InitializeRunModifier(RunModifier runModifier)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeRunModifier(runModifier);
        Explain(runModifier);
        End();
    }

    /// <summary>For a modifier whose rule can be read beside it.</summary>
    /// <param name="rivals">What choosing it switches off.</param>
    public void InitializeMutedModifier(RunModifier runModifier, IReadOnlyList<RunModifier> rivals)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeMutedModifier(runModifier, rivals);
        Explain(runModifier);
        End();
    }

    /// <summary>Dice that are offered or given without their cards.</summary>
    public void InitializeDice(IReadOnlyList<Dice> dice)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeDie(dice[0]);
        foreach (var die in dice.Skip(1))
            Add(block => block.InitializeDie(die));
        End();
    }

    /// <summary>A place on the map, of which the name is enough.</summary>
    public void InitializeOnlyNameActionDescriptionPanel(ButtonDescriptionData nodeViewData)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeOnlyNameActionDescriptionPanel(nodeViewData);
        End();
    }

    /// <summary>For a thing that is named already.</summary>
    public void InitializeNote(string note)
    {
        Begin(upAlignment: true);
        ActionDescriptionInstance.InitializeNote(note);
        End();
    }

    /// <summary>For what the thing itself has to say, apart from the rules of its action.</summary>
    public void AddLines(string lines)
    {
        ActionDescriptionInstance.AddLines(lines);
        End();
    }

    public void DisableActionDescriptionPanelDescription()
    {
        ActionDescriptionInstance.DisableActionDescriptionPanelDescription();
        World.Layout.RebuildNow(Column);
    }

    /// <summary>For a thing that is described already: only the effects and words are explained.</summary>
    public void LeaveOutDescription()
    {
        ActionDescriptionInstance.Object.SetActive(false);
        MainBlock.SetActive(SecondActionDescriptionInstance.Object.IsSwitchedOn);
        World.Layout.RebuildNow(Column);
    }

    /// <summary>Moves the last blocks to a second column, so that both are as low as can be. One column may be all there can be.</summary>
    public bool TrySpread()
    {
        if (ExtraColumn.Object.IsActive)
            return false;
        var height = Column.Size.Y;
        for (var i = extraBlocks.Count - 1; i >= 0; i--)
        {
            MoveToExtraColumn(extraBlocks[i]);
            World.Layout.RebuildNow(ExtraColumn);
            var spread = Math.Max(Column.Size.Y, ExtraColumn.Size.Y);
            if (spread >= height)
            {
                MoveBack(extraBlocks[i]);
                break;
            }
            height = spread;
        }
        return ExtraColumn.Object.IsActive;
    }

    /// <summary>Takes all blocks back into one column.</summary>
    public void Gather()
    {
        foreach (var block in extraBlocks)
            if (block.Parent == ExtraColumn.Object)
                MoveBack(block);
    }

    /// <summary>
    /// Moves the last blocks to the second column until the first fits on the screen. All of it shrinks if the second is then too
    /// high, and a text that is too long by itself.
    /// </summary>
    /// <param name="letters">How large the letters are, against their usual size.</param>
    /// <param name="longLines">How wide all blocks are, measured in the usual letters, so that they are low.</param>
    public void Arrange(float letters = 1, float? longLines = null)
    {
        BeginArranging();
        SetWidth(longLines / letters ?? TooltipTemplates.Width);
        var isList = longLines is null && ((RectTransform)MainBlock.Transform).Size.Y > LongestInShortLines;
        var scale = isList ? letters * ShrinkInto(TooltipTemplates.WidthOfList, maxHeight, letters: 1) : letters;
        var height = maxHeight / scale;
        // On a page, a first column of one block would find room below its card, and the second would hide the buttons.
        var (kept, firstHeight) = ActionDescriptionInstancePositioner.StandsBelow ? (1, MaxHeightBesidePage) : (0, height);
        for (var i = extraBlocks.Count - 1; i >= kept && Column.Size.Y > firstHeight; i--)
            MoveToExtraColumn(extraBlocks[i]);
        if (ExtraColumn.Object.IsActive)
        {
            World.Layout.RebuildNow(ExtraColumn);
            scale = Math.Min(scale, MaxHeight / ExtraColumn.Size.Y);
        }
        Transform.LocalScale = new(TooltipTemplates.Scale * scale);
        if (Column.Size.Y <= height)
            return;
        ContentSizeFitterWithMaxMinSize.MaxHeight = height;
        ActionDescriptionInstance.ActionDescriptionText.AutoSize = true;
        World.Layout.RebuildNow(Column);
    }

    /// <summary>In columns so wide that as many fill the room, and larger letters than beside a thing.</summary>
    public void ArrangeIn(Vector2 room, int columns)
    {
        BeginArranging();
        var (width, height) = (room.X / TooltipTemplates.Scale, room.Y / TooltipTemplates.Scale);
        var scale = ShrinkInto(
            (width + TooltipTemplates.ColumnGap) / columns - TooltipTemplates.ColumnGap,
            height,
            ReadingPlace.Letters,
            maySpread: columns > 1
        );
        Transform.LocalScale = new(TooltipTemplates.Scale * scale);
    }

    public void Fade(bool fadeIn, Action? afterFadeAction, float tooltipDelay)
    {
        if (fadeIn)
            ActionDescriptionInstancePositioner.AdjustAnchor();
        else
            ActionDescriptionInstancePositioner.Leave();
        fade?.Stop();
        fade = Run(fadeIn ? FadeIn() : FadeOut());
        if (afterFadeAction is not null)
            this.InvokeRealtime(tooltipDelay - SecondsToSpare, afterFadeAction);
    }

    private IEnumerator FadeIn() =>
        RoutineUtility.CurveRoutine(
            FadeInDuration,
            (time, _) =>
            {
                CanvasGroup.Alpha = time;
                Column.LocalScale = ExtraColumn.LocalScale = new(float.Lerp(SmallScale, 1, Ease.OutBack.Apply(time)));
            },
            isRealtime: true
        );

    private IEnumerator FadeOut() => CanvasGroup.FadeCanvasGroupRoutine(FadeOutDuration, 0, linearCurve: false, isRealtime: true);

    private void Begin(bool upAlignment, bool centerAlignment = false)
    {
        foreach (var block in extraBlocks)
            PoolHandler.Instance.StoreObject(block);
        extraBlocks.Clear();
        explained.Clear();
        MainBlock.SetActive(true);
        ActionDescriptionInstance.Object.SetActive(true);
        SecondActionDescriptionInstance.Object.SetActive(false);
        ExtraColumn.Object.SetActive(false);
        Transform.LocalScale = new(TooltipTemplates.Scale);
        ActionDescriptionInstancePositioner.SetAlignment(upAlignment, centerAlignment);
        CanvasGroup.Alpha = 0;
    }

    /// <param name="maxHeight">Of a column in letters of the usual size.</param>
    private void End(float maxHeight = MaxHeight)
    {
        this.maxHeight = maxHeight;
        Arrange();
    }

    private void BeginArranging()
    {
        Gather();
        ContentSizeFitterWithMaxMinSize.MaxHeight = -1;
        ActionDescriptionInstance.ActionDescriptionText.AutoSize = false;
    }

    /// <summary>What is too high gets long lines, in letters so small that all has room in one column, and as wide as ever.</summary>
    private float ShrinkInto(float width, float height, float letters, bool maySpread = false)
    {
        for (var scale = letters; ; scale -= .04f)
        {
            Gather();
            SetWidth(width / scale);
            if (maySpread)
                TrySpread();
            if (Height * scale <= height || scale <= SmallestScale)
                return scale;
        }
    }

    private void SetWidth(float width)
    {
        Column.SizeDelta = Column.SizeDelta with { X = width };
        ExtraColumn.SizeDelta = ExtraColumn.SizeDelta with { X = width };
        World.Layout.RebuildNow(Column);
    }

    private void MoveToExtraColumn(SceneObject block)
    {
        ExtraColumn.Object.SetActive(true);
        block.SetParent(ExtraColumn.Object, keepPlace: false);
        block.SiblingIndex = 0;
        World.Layout.RebuildNow(Column);
    }

    private void MoveBack(SceneObject block)
    {
        block.SetParent(Column.Object, keepPlace: false);
        ExtraColumn.Object.SetActive(ExtraColumn.Object.Children.Count > 0);
        World.Layout.RebuildNow(Column);
        World.Layout.RebuildNow(ExtraColumn);
    }

    private void Explain(RunModifier runModifier)
    {
        Explain(runModifier.Effects, runModifier.Tags, tagsFirst: false);
        Explain(runModifier.ActionFaceForDescriptions, EffectsValues.NO_VALUE);
    }

    private void Explain(OmenData omen)
    {
        var action = omen.BattleAction;
        if (omen.EnableBattleAction && omen.EnableBattleActionAsTag)
        {
            Explain(action!, omen.ActionValue);
            Explain(action!.BaseBattleActionData!.ActionFaceForDescriptions, omen.ActionValue);
        }
        if (omen.EnableBattleAction && !omen.ShowBattleActionTagsEffectsAfterOmenDataTagsEffects)
            Explain(action!);
        Explain(omen.Effects, omen.Tags, omen.ShowTagsBeforeEffectsForDescriptions);
        foreach (var further in omen.FurtherBattleActions)
            Explain(further);
        Explain(omen.ActionFaceForDescriptions, omen.ActionValue);
        foreach (var ability in (omen as AquarianOrbsOmenData)?.StarAbilities ?? [])
        {
            Add(block => block.UpdateStarAbilityDescriptionText(ability));
            Explain(ability.Effects, [], tagsFirst: false);
        }
        if (action is not null && omen.ShowBattleActionTagsEffectsAfterOmenDataTagsEffects)
            Explain(action);
    }

    /// <summary>The effects and words of an action that no die shows.</summary>
    private void Explain(BattleAction action) => Explain(action, action.BaseBattleActionData!.GetTags(addTimelessTag: false, null, null));

    private void Explain(BattleAction action, IReadOnlyList<Tag> tags) =>
        Explain(action.GetEffects(), tags, action.BaseBattleActionData!.ShowTagsBeforeEffectsForDescriptions);

    /// <summary>The action's own block tells what its effect does, but not what that speaks of.</summary>
    private void ExplainTold(BattleAction action, int amount)
    {
        if (action.BaseBattleActionData!.GetToldEffect(action) is not { } effect)
            return;
        explained.Add(effect.EffectID);
        Explain(effect.ExtraEffects, effect.Tags, tagsFirst: false);
        Explain(effect.ActionFaceForDescriptions, amount);
    }

    /// <summary>An effect that one of the tags explains gets no second block.</summary>
    private void Explain(IEnumerable<Effect> effects, IReadOnlyList<Tag> tags, bool tagsFirst)
    {
        if (tagsFirst)
            ExplainTags();
        foreach (var effect in effects.ExceptBy(tags.Select(static tag => tag.TagID), static effect => effect.EffectID))
            if (explained.Add(effect.EffectID))
                Add(block => block.UpdateEffectDescriptionText(effect));
        if (!tagsFirst)
            ExplainTags();

        void ExplainTags()
        {
            foreach (var tag in tags)
                Explain(tag);
        }
    }

    private void Explain(Tag tag)
    {
        if (explained.Add(tag.TagID))
            Add(block => block.UpdateTagDescriptionText(tag));
    }

    private void Explain(IReadOnlyList<ActionFaceForDescription> actions, int amount)
    {
        foreach (var action in actions)
            Explain(action.BattleAction, action.ActionValue ?? amount);
    }

    private void Explain(BattleAction action, int amount)
    {
        if (!explained.Add((action, amount)))
            return;
        Add(block => block.UpdateBattleActionDescriptionAsTag(action, amount));
        ExplainTold(action, amount);
    }

    private void ExplainTimelessFace(ActionDescriptionInstance block)
    {
        var texts = LocalizationManager.Instance;
        block.ActionDescriptionText.Text += $"\n\n{texts.AsSentence(texts.GetLocalizedString("Timeless_N"))}".Color(Colors.Boon).Bold();
        Explain(texts.TimelessTag);
    }

    private void Add(Action<ActionDescriptionInstance> fill)
    {
        var block = PoolHandler.Instance.GetObject(TooltipTemplates.Block, Column.Object);
        extraBlocks.Add(block);
        fill(block.Get<ActionDescriptionInstance>()!);
    }
}
