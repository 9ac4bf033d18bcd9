namespace Ondrel;

/// <summary>One action on a flat face: its icon and its number.</summary>
public sealed class ActionFaceInstance2D : Component
{
    private Color iconColor = Color.White;

    public Image ActionImage { get; private set; } = null!;

    public Label ActionValue { get; private set; } = null!;

    /// <summary>Tells a value that something has raised.</summary>
    public Image Raised { get; private set; } = null!;

    /// <summary>Larger on a face that is shown so small that its number could not be read.</summary>
    public float NumberSize
    {
        set
        {
            ActionValue.FontSize = value;
            ActionValue.Rect.SizeDelta = new(2 * value, value);
            Raised.Transform.LocalPosition = new(.82f * value, .58f * value, 0);
            Raised.Transform.LocalScale = new(value / 40);
        }
    }

    /// <summary>The number ends at its place and grows to the left.</summary>
    public static ActionFaceInstance2D Add(SceneObject parent, Vector2 icon, float iconSize, Vector2 numberEnd, float fontSize)
    {
        var thing = parent.NewRect("Action", 0, 0, 0, 0).Object;
        var view = thing.Add<ActionFaceInstance2D>();
        view.ActionImage = thing.NewRect("Icon", icon.X, icon.Y, iconSize, iconSize).Object.Add<Image>();
        view.ActionImage.PreservesAspect = true;
        view.ActionImage.IsPointerTarget = false;
        view.ActionValue = thing.NewLabel("", numberEnd.X - fontSize, numberEnd.Y, 0, 0, fontSize);
        view.ActionValue.Align = TextAlign.Right;
        view.ActionValue.Wraps = false;
        view.Raised = view.ActionValue.Object.NewPicture("dice/raised");
        view.NumberSize = fontSize;
        return view;
    }

    public void Initialize(ShownAction shown)
    {
        iconColor = shown.IconColor;
        ActionImage.Sprite = shown.Icon;
        ActionImage.Color = iconColor;
        ActionValue.Text = shown.Value;
        ActionValue.Color = shown.ValueColor;
        ActionValue.Edged(shown.IsKnown ? Colors.Ink : Colors.Ivory);
        Raised.Object.SetActive(shown.IsRaised);
    }

    public void ToggleActionFace(bool value, Color disabledColor) => ActionImage.Color = value ? iconColor : disabledColor;

    public void ToggleActionValue(bool value) => ActionValue.Object.SetActive(value);
}
