using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// The tooltip beside a thing that is pointed at: a block that says what it is and does, and below it one for every
/// effect, word and further action that it speaks of. Those for which the screen is too low stand in a second column.
/// </summary>
public sealed class ActionDescriptionPanel : Component
{
    /// <summary>Of a column: as a rule, under the first and second line of blessings, and under a card that fills a page.</summary>
    private const float MaxHeight = 2260,
        MaxHeightBelowBlessings = 2120,
        MaxHeightBelowSecondLine = 2050,
        MaxHeightBelowCard = 1120;

    /// <summary>A description higher than that is a list, and gets longer lines.</summary>
    private const float MaxHeightInShortLines = 1200;

    private const float SecondLineOfBlessingsY = 4.75f,
        SmallestLetters = .6f,
        FadeInDuration = .22f,
        FadeOutDuration = .14f,
        SizeBeforeFadeIn = .96f;

    /// <summary>A tooltip that fades is done with that long before the next one can open.</summary>
    private const float SecondsToSpare = .05f;

    private readonly List<SceneObject> extraBlocks = [];

    /// <summary>What needs no block any more: effects and words, by their IDs, and actions with their amounts.</summary>
    private readonly HashSet<object> explained = [];

    private Routine? fade;

    /// <summary>Of a column whose letters have their usual size.</summary>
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

    /// <summary>A sentinel's used die lies there until the next turn.</summary>
    private static bool IsSpentDie =>
        BattleHandler.InstanceOrNull?.ActionDescriptionActionInstance is DiceInstance { ActionEnabled: false };

    /// <summary>The die or virtue that was explained last has no part in what comes next.</summary>
    public static void ForgetActionInstance() => BattleHandler.InstanceOrNull?.ActionDescriptionActionInstance = null;

    /// <summary>A face that is or could be cast.</summary>
    public void Initialize(ActionFace actionFace, string instanceTypeString, Dice? dice, bool upAlignment, bool forgeDiceFace = false)
    {
        Begin(upAlignment);
        var first = actionFace.BattleAction!;
        var second = actionFace.ActiveSecondAction;
        var isTimeless = actionFace is DiceFace { Timeless: true };
        ActionDescriptionInstance.InitializeFirstAction(
            new(first, actionFace.Amount)
            {
                Dice = dice,
                ForgeDiceFace = forgeDiceFace,
                AddTimelessTag = second is null && !isTimeless,
                // The second action hits the player, whoever casts it.
                IsSentinels = dice is CompanionDice,
            },
            instanceTypeString
        );
        if (second is not null)
        {
            SecondActionDescriptionInstance.Object.SetActive(true);
            SecondActionDescriptionInstance.InitializeSecondAction(
                new(second, actionFace.SecondAmount)
                {
                    Dice = dice,
                    AddTimelessTag = !isTimeless,
                    FirstActionIsRerollAction = first is RerollAction,
                }
            );
            // Marked now, since the first action may give the same effect, and would explain it in a block of its own.
            MarkTold(second);
        }
        ExplainFirstAction(first, actionFace.ActionValue, first.BaseBattleActionData!.GetTags(!isTimeless, dice, first));
        if (second is not null)
        {
            ExplainTold(second, actionFace.SecondActionValue);
            ExplainWordsOf(second, second.BaseBattleActionData!.GetTags(dice: dice));
            Explain(second.BaseBattleActionData.ActionFaceForDescriptions, actionFace.SecondActionValue);
        }
        if (dice is not CorruptedAnimalDice && actionFace.HoldsUpTurn && !IsSpentDie)
            Explain(first.TargetData is null ? KnownTags.MandatoryChoiceTag : KnownTags.MandatoryTag);
        if (isTimeless)
            ExplainTimelessFace(second is null ? ActionDescriptionInstance : SecondActionDescriptionInstance);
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
        Explain(KnownTags.OverCorruptionTag);
        ExplainTold(action, overCorruptionAction.ActionAmount);
        ExplainWordsOf(action);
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

    /// <summary>A blessing that the player holds. The tooltip hangs below the bar of blessings, and so has less room.</summary>
    public void InitializeOmenInstance(OmenInstance omenInstance)
    {
        Begin(upAlignment: false);
        Describe(omenInstance.OmenData, omenInstance);
        End(omenInstance.Transform.Position.Y < SecondLineOfBlessingsY ? MaxHeightBelowSecondLine : MaxHeightBelowBlessings);
    }

    /// <summary>A blessing that is offered.</summary>
    public void InitializeOmenRewardInstance(OmenData omenData)
    {
        Begin(upAlignment: true);
        Describe(omenData, omenInstance: null);
        End();
    }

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
        Arrange();
    }

    public void DisableActionDescriptionPanelDescription()
    {
        ActionDescriptionInstance.DisableActionDescriptionPanelDescription();
        World.Layout.RebuildNow(Column);
    }

    /// <summary>For a thing that can be read already. What it speaks of is still explained, and a second action told.</summary>
    public void LeaveOutDescription()
    {
        ActionDescriptionInstance.Object.SetActive(false);
        var hasSecondAction = SecondActionDescriptionInstance.Object.IsSwitchedOn;
        MainBlock.SetActive(hasSecondAction);
        World.Layout.RebuildNow(Column);
    }

    /// <summary>
    /// Moves the last blocks to a second column, so that both are as low as can be. False if that makes nothing lower, or two
    /// columns are needed anyway.
    /// </summary>
    public bool TrySpread()
    {
        if (ExtraColumn.Object.IsActive)
            return false;
        var height = Column.Size.Y;
        for (var i = extraBlocks.Count - 1; i >= 0; i--)
        {
            MoveToExtraColumn(extraBlocks[i]);
            World.Layout.RebuildNow(ExtraColumn);
            if (Height >= height)
            {
                MoveBack(extraBlocks[i]);
                break;
            }
            height = Height;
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
    /// Moves the last blocks to the second column until the first fits on the screen. If the second is then too high, all letters
    /// shrink, and if the description alone is too long, its own do.
    /// </summary>
    /// <param name="letters">How large the letters are, against their usual size.</param>
    /// <param name="longLines">The width of all blocks on the screen, whatever their letters, if they are to be wide and low.</param>
    public void Arrange(float letters = 1, float? longLines = null)
    {
        BeginArranging();
        SetWidth(longLines is { } width ? width / letters : TooltipTemplates.Width);
        var scale = letters;
        if (longLines is null && ((RectTransform)MainBlock.Transform).Size.Y > MaxHeightInShortLines)
            scale *= ShrinkInto(TooltipTemplates.WidthOfList, maxHeight, letters: 1);
        var height = maxHeight / scale;
        // Under a card that fills most of a page the second column begins sooner. One block always stays below the description there:
        // the description alone would be low enough to stand under the card, and the second column beside it would hide the buttons.
        var (kept, firstHeight) = ActionDescriptionInstancePositioner.StandsBelow ? (1, MaxHeightBelowCard) : (0, height);
        for (var i = extraBlocks.Count - 1; i >= kept && Column.Size.Y > firstHeight; i--)
            MoveToExtraColumn(extraBlocks[i]);
        if (ExtraColumn.Object.IsActive)
        {
            World.Layout.RebuildNow(ExtraColumn);
            scale = Math.Min(scale, MaxHeight / ExtraColumn.Size.Y);
        }
        Transform.LocalScale = new(TooltipTemplates.Scale * scale);
        if (Column.Size.Y > height)
        {
            ContentSizeFitterWithMaxMinSize.MaxHeight = height;
            ActionDescriptionInstance.ActionDescriptionText.AutoSize = true;
            World.Layout.RebuildNow(Column);
        }
    }

    /// <summary>In columns so wide that as many fill the room, and larger letters than beside a thing.</summary>
    /// <returns>How large the letters are, against their usual size.</returns>
    public float ArrangeIn(Vector2 room, int columns)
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
        return scale;
    }

    /// <param name="afterFadeAction">Called shortly before the next tooltip can open.</param>
    /// <param name="tooltipDelay">Seconds until the next tooltip can open.</param>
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
                Column.LocalScale = ExtraColumn.LocalScale = new(float.Lerp(SizeBeforeFadeIn, 1, Ease.OutBack.Apply(time)));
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

    /// <summary>
    /// Makes the letters smaller until all blocks have room in a column of that width and height, or in two that high. Answers with
    /// their size.
    /// </summary>
    private float ShrinkInto(float width, float height, float letters, bool maySpread = false)
    {
        for (var scale = letters; ; scale -= .04f)
        {
            Gather();
            SetWidth(width / scale);
            if (maySpread)
                TrySpread();
            if (Height * scale <= height || scale <= SmallestLetters)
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

    private void Describe(OmenData omenData, OmenInstance? omenInstance)
    {
        ActionDescriptionInstance.InitializeOmenDescription(omenData, omenInstance);
        Explain(omenData);
        if (omenData.GetChapterAppearanceText().Length > 0)
            Explain(KnownTags.ChaptersTag);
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
            ExplainWordsOf(action!);
        Explain(omen.Effects, omen.Tags, omen.ShowTagsBeforeEffectsForDescriptions);
        foreach (var further in omen.FurtherBattleActions)
            ExplainWordsOf(further);
        Explain(omen.ActionFaceForDescriptions, omen.ActionValue);
        foreach (var ability in (omen as AquarianOrbsOmenData)?.StarAbilities ?? [])
        {
            Add(block => block.UpdateStarAbilityDescriptionText(ability));
            Explain(ability.Effects, [], tagsFirst: false);
        }
        if (action is not null && omen.ShowBattleActionTagsEffectsAfterOmenDataTagsEffects)
            ExplainWordsOf(action);
    }

    private void ExplainFirstAction(BattleAction action, int amount, IReadOnlyList<Tag> tags)
    {
        var data = action.BaseBattleActionData!;
        ExplainTold(action, amount);
        if (data.ShowEffectsAndTagsBeforeActionFaceForDescriptions)
            ExplainWordsOf(action, tags);
        Explain(data.ActionFaceForDescriptions, amount);
        if (!data.ShowEffectsAndTagsBeforeActionFaceForDescriptions)
            ExplainWordsOf(action, tags);
        foreach (var tag in data.AfterAllTagsTags)
            Explain(tag);
    }

    /// <summary>The effects and words that the action's text speaks of, where no die shows the action.</summary>
    private void ExplainWordsOf(BattleAction action) => ExplainWordsOf(action, action.BaseBattleActionData!.GetTags());

    private void ExplainWordsOf(BattleAction action, IReadOnlyList<Tag> tags) =>
        Explain(action.GetEffects(), tags, action.BaseBattleActionData!.ShowTagsBeforeEffectsForDescriptions);

    /// <summary>If the action's own text says what its effect does, only what that speaks of is still to be explained.</summary>
    private void ExplainTold(BattleAction action, int amount)
    {
        if (MarkTold(action) is not { } effect)
            return;
        Explain(effect.ExtraEffects, effect.Tags, tagsFirst: false);
        Explain(effect.ActionFaceForDescriptions, amount);
    }

    /// <summary>An effect gets no block if the action's own text says what it does. Answers with that effect.</summary>
    private Effect? MarkTold(BattleAction action)
    {
        var effect = action.BaseBattleActionData!.GetToldEffect(action);
        if (effect is not null)
            explained.Add(effect.EffectID);
        return effect;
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

    /// <summary>The action gets a block of its own.</summary>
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
        Explain(KnownTags.TimelessTag);
    }

    private void Add(Action<ActionDescriptionInstance> fill)
    {
        var block = PoolHandler.Instance.GetObject(TooltipTemplates.Block, Column.Object);
        extraBlocks.Add(block);
        fill(block.Get<ActionDescriptionInstance>()!);
    }
}
