namespace Ondrel;

/// <summary>A modifier in a list: its icon, its name, its rule, and a switch where the player may choose it.</summary>
public sealed class ModifierHorizontalLayout : Component
{
    /// <summary>Room for the name and three lines of the rule.</summary>
    public const float Height = 120;

    private const float TextLeft = 94,
        SwitchRoom = 62,
        MutedAlpha = .55f;

    private static readonly Color OffSetColor = new(.2f, .2f, .2f, 0),
        ImageDisabledColor = new(.3f, .3f, .3f, 1);

    private ModifierLevelIconModifiersPanel icon = null!;
    private Image plate = null!,
        chosenRim = null!;
    private Label titleText = null!,
        descriptionText = null!;
    private VerticalLayout texts = null!;
    private SceneObject toggleSceneObject = null!;
    private Toggle toggle = null!;
    private SoundEvent? switchSound;
    private ModifierSwitchZoomableInstance switchHover = null!;

    public static Template Template { get; } = new(nameof(ModifierHorizontalLayout), Build) { IsRect = true };

    public RunModifier RunModifier { get; private set; } = null!;

    public bool IsOn => toggle.Value;

    /// <summary>One of the chosen modifiers doesn't go together with this one.</summary>
    public bool IsMuted { get; private set; }

    /// <summary>The hover target of the switch, which stands for the whole entry.</summary>
    public ZoomableInstance ToggleZoomableInstance => switchHover;

    public ZoomableInstance IconImageZoomableInstance => icon.ZoomableInstance;

    public static ModifierHorizontalLayout Take(SceneObject grid, RunModifier runModifier, bool enableToggle)
    {
        var entry = PoolHandler.Instance.GetObject(Template, grid).Get<ModifierHorizontalLayout>()!;
        entry.Populate(runModifier, enableToggle);
        return entry;
    }

    public void Populate(RunModifier runModifier, bool enableToggle)
    {
        RunModifier = runModifier;
        icon.Initialize(runModifier);
        PopulateText();
        toggleSceneObject.SetActive(enableToggle);
        toggle.IsReadOnly = !enableToggle;
        toggle.UseSound = enableToggle ? switchSound : null;
        texts.Padding = new(TextLeft, 2, enableToggle ? SwitchRoom : Gaps.Tight, 2);
        ShowChoice(isChosen: false, rivals: []);
    }

    public void PopulateText()
    {
        titleText.Text = RunModifier.GetLocalizedName();
        descriptionText.Text = RunModifier.GetLocalizedDescription();
    }

    /// <param name="rivals">The chosen modifiers that don't go together with this one.</param>
    public void ShowChoice(bool isChosen, IReadOnlyList<RunModifier> rivals)
    {
        toggle.SetValueWithoutNotify(isChosen);
        chosenRim.Enabled = isChosen;
        IsMuted = rivals.Count > 0;
        switchHover.Initialize(RunModifier, rivals);
        // The switch then explains the words of the rule too, wherever the entry is pointed at.
        IconImageZoomableInstance.EnableActionDescriptionPanel = !IsMuted;
        ShowColors();
    }

    public void Select() => toggle.Value = !toggle.Value;

    public void OnValueChanged(bool value)
    {
        if (!toggleSceneObject.IsSwitchedOn)
            return;
        if (value)
            ModifiersPanel.Instance.AddModifier(RunModifier);
        else
            ModifiersPanel.Instance.RemoveModifier(RunModifier);
    }

    private static void Build(SceneObject thing)
    {
        var entry = thing.Add<ModifierHorizontalLayout>();
        entry.plate = thing.NewPlate("daily/modifier-row");
        entry.toggle = thing.NewControl<Toggle>();
        entry.toggle.OnValueChanged.Add(entry.OnValueChanged);
        entry.switchSound = entry.toggle.UseSound;
        thing.NewHoverLight().Sprite = Gallery.Shared.Find("daily/modifier-row-hover");
        entry.chosenRim = thing.NewPlate("daily/modifier-row-chosen");
        entry.icon = ModifierLevelIconModifiersPanel.Add(thing.NewRect("Icon", 0, 0, 76, 76).Object);
        entry.icon.IconImage.Pinned(new(0, .5f), x: 50);
        entry.icon.ZoomableInstance.IsDescribed = true;

        var column = new Box(thing).Column(0).Aligned(0, .5f);
        entry.texts = column.Object.Get<VerticalLayout>()!;
        column.Object.Add<CanvasGroup>();
        entry.titleText = column.Value(size: 26).Bold().Left().Sized(height: 29);
        entry.descriptionText = column.Value(size: TextSizes.Small).Left();

        var box = thing.NewPicture("controls/box").Pinned(new(1, .5f), x: -SwitchRoom / 2).Object;
        entry.toggleSceneObject = box;
        entry.toggle.Mark = box.NewPicture("controls/tick", 0, 2);
        entry.switchHover = box.Add<ModifierSwitchZoomableInstance>(hover =>
        {
            hover.ZoomScale = 1.15f;
            hover.Surroundings = thing;
        });
        thing.Hovers(entry.switchHover);
    }

    private static (Color Title, Color Plate) TintsOf(RunModifierType type) =>
        type switch
        {
            RunModifierType.BAD => (Color.Hex("#FFB4A6"), Color.Hex("#8E2A4A")),
            RunModifierType.GOOD => (Color.Hex("#C6F08C"), Color.Hex("#25663F")),
            _ => (Color.Hex("#C4D4FF"), Color.Hex("#3E509C")),
        };

    private void ShowColors()
    {
        var tint = TintsOf(RunModifier.RunModifierType);
        icon.IconImage.Color = IsMuted ? ImageDisabledColor : Color.White;
        plate.Color = tint.Plate.WithAlpha(IsMuted ? MutedAlpha : 1);
        titleText.Color = Shade(tint.Title);
        descriptionText.Color = Shade(Colors.Ivory);
        texts.Object.Get<CanvasGroup>()!.Alpha = IsMuted ? MutedAlpha : 1;

        Color Shade(Color color) =>
            IsMuted ? new(color.R - OffSetColor.R, color.G - OffSetColor.G, color.B - OffSetColor.B, color.A) : color;
    }
}
