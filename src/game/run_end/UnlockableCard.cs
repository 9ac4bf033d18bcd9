namespace Ondrel;

/// <summary>
/// One thing that has been unlocked. A large card shows it in a window, with its rules below. Among many, a card is small
/// and leaves the rules to the tooltip.
/// </summary>
public sealed class UnlockableCard : Component, IPointerHover
{
    public static readonly Vector2 LargeSize = new(332, 584),
        SmallSize = new(202, 176);

    /// <summary>The window, and the rules.</summary>
    public SceneObject LargeParts { get; set; } = null!;

    public Image Window { get; set; } = null!;

    /// <summary>Holds the thing itself, in the size that it has on a small card.</summary>
    public RectTransform Showcase { get; set; } = null!;

    /// <summary>Writes name and rules as a tooltip does.</summary>
    public ActionDescriptionInstance Description { get; set; } = null!;

    public UnlockableVFX UnlockableVFX { get; set; } = null!;

    public ZoomableInstance ZoomableInstance { get; set; } = null!;

    /// <summary>Even a large card doesn't say all.</summary>
    public bool LeavesMoreToTooltip { get; set; }

    public Label NameText => Description.ActionNameText;

    /// <param name="die">The die that the face stands for, where the level names one.</param>
    public void ShowFace(DiceFace face, Dice? die)
    {
        var view = Showcase.Object.GetBelow<DiceFaceInstance2D>()!;
        view.Initialize(die, face, CompendiumItemState.Discovered);
        view.ToggleActionValues(face.ActionValue > 0 || face.SecondActionValue > 0);
        Description.InitializeFirstAction(new(face.BattleAction!, face.Amount) { Dice = die }, "");
        NameText.Text = die?.GetLocalizedName() ?? face.BattleAction!.GetActionName();
        Window.Sprite = (die?.DiceTier ?? DiceTier.StarterDieTier).BackgroundSprite;
    }

    public void ShowBlessing(OmenData blessing)
    {
        Showcase.Object.GetBelow<OmenRewardInstance>()!.Initialize(blessing);
        Description.InitializeOmenDescription(blessing, null);
        NameText.Text = blessing.GetOmenName();
    }

    public void ShowNode(NodeViewData node)
    {
        Description.InitializeButtonDescription(node, firstValue: -1);
        Showcase.Object.GetBelow<MinorNodeView>()!.SetData(node);
    }

    public void ShowRung(DifficultyLevel ladder)
    {
        var level = ladder.LevelAfterRun;
        var rules = ladder.GetLocalizedDifficultyLevelDescription(level);
        Showcase.Object.GetBelow<Label>()!.Text = level == ladder.HiddenLevel ? "" : $"{level}";
        Description.ActionDescriptionText.Text = TintWordHandler.GetTintedDescriptionPurifyCorrupt(RuleSpelling.ContinueAfterColon(rules));
        UnlockableVFX.TryActivateUnlockableVFX();
    }

    public void Resize(Vector2 size, bool isLarge)
    {
        ((RectTransform)Transform).SizeDelta = size;
        LargeParts.SetActive(isLarge);
        ZoomableInstance.Surroundings = Object.Parent;
        ZoomableInstance.IsExplainedBelow = true;
        ZoomableInstance.IsDescribed = isLarge && !LeavesMoreToTooltip;
        Showcase.AnchoredPosition = new(0, isLarge ? 162 : 34);
        Showcase.LocalScale = new(isLarge ? 1.3f : .86f);
        NameText.Rect.AnchoredPosition = new(0, isLarge ? -4 : -48);
        NameText.Rect.SizeDelta = isLarge ? new(296, 64) : new(size.X - 28, 68);
        NameText.Style = isLarge ? FontStyle.Bold : FontStyle.Regular;
        NameText.FontSize = isLarge ? 32 : TextSizes.Text;
    }

    public void OnPointerEnter(PointerEvent pointer) => ZoomableInstance.BeginHover();

    public void OnPointerExit(PointerEvent pointer) => ZoomableInstance.EndHover();
}
