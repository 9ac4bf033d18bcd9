namespace Ondrel;

/// <summary>
/// An achievement's row: its medal or a lock, its name, and what it asks for. Nothing happens on a press, but keys and pads
/// walk the rows, and the page scrolls along.
/// </summary>
public sealed class AchievementInstance : Control
{
    private const float IconSize = 84,
        TextLeft = 104,
        TextWidth = 448;

    private const string LockSprite = "achievements/locked";

    private bool isHidden;

    public static Vector2 Size => new(564, 106);

    public AchievementData AchievementData { get; private set; } = null!;

    public Label NameTMP { get; private set; } = null!;

    public Label DescriptionTMP { get; private set; } = null!;

    public Image Icon { get; private set; } = null!;

    public static AchievementInstance Add(Box parent, AchievementData achievement)
    {
        var box = parent.Area();
        var row = box.Object.NewControl<AchievementInstance>();
        row.IsReadOnly = true;
        row.Initialize(box, achievement);
        return row;
    }

    /// <summary>Writes the texts anew, unless they are masked.</summary>
    public void Refresh()
    {
        if (isHidden)
            return;
        NameTMP.Text = AchievementData.GetName();
        DescriptionTMP.Text = AchievementData.GetDescription();
    }

    private void Initialize(Box box, AchievementData achievement)
    {
        AchievementData = achievement;
        isHidden = achievement.IsHidden();
        var isShownWon = !isHidden && achievement.IsUnlocked();
        Object.Name = achievement.Name;
        box.On(isShownWon ? "frame/row" : "frame/row-dark", padding: default);
        Object.Add<HitRect>();
        Object.NewHoverLight();

        Icon = box.At(10, (Size.Y - IconSize) / 2, IconSize, IconSize).Picture(LockSprite);
        var mask = LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes();
        var texts = box.At(TextLeft, 0, TextWidth, Size.Y).Column(gap: 0).Aligned(0, .5f);
        NameTMP = texts.Value(mask).Bold().Left();
        DescriptionTMP = texts.Value(mask, size: TextSizes.Small).Left();
        if (isShownWon)
        {
            Icon.Sprite = achievement.AchievementSprite;
            NameTMP.Gold();
        }
        else
            DescriptionTMP.Soft();
        Refresh();
    }
}
