namespace Ondrel;

/// <summary>One action on the face of a die: its icon and its number.</summary>
public sealed class ActionFaceInstance3D : Component
{
    private Color iconColor,
        valueColor;

    public SpriteRenderer ActionImage { get; set; } = null!;

    public Label ActionValue { get; set; } = null!;

    /// <summary>Tells a 6 from a 9 while the die tumbles.</summary>
    public SpriteRenderer WayUp { get; set; } = null!;

    /// <summary>Tells a value that something has raised.</summary>
    public SpriteRenderer Raised { get; set; } = null!;

    /// <summary>What is larger on a small die: the number with its marks, or the icon as well.</summary>
    public Transform Growing { get; set; } = null!;

    public float LargestScale { get; set; } = float.PositiveInfinity;

    /// <summary>The place on the face that stays where it is while the rest grows.</summary>
    public Vector3 GrowsFrom { get; set; } = new(.02f, -.2f, 0);

    public int Order
    {
        set => ActionImage.Order = ActionValue.Order = WayUp.Order = Raised.Order = value;
    }

    /// <param name="scale">What is larger grows beyond the face's edge, and the number leaves the icon free.</param>
    public void Initialize(ShownAction shown, float scale)
    {
        iconColor = shown.IconColor;
        valueColor = shown.IsKnown ? Colors.Paled(shown.ValueColor) : shown.ValueColor;
        scale = Math.Min(scale, LargestScale);
        Growing.LocalScale = new(scale);
        Growing.LocalPosition = GrowsFrom * (1 - scale);
        ActionImage.Sprite = shown.Icon;
        ActionImage.Color = iconColor;
        ActionValue.Text = shown.Value;
        ActionValue.Color = valueColor;
        // A long number is smaller, and grows to the left: it must not leave the face.
        ActionValue.Transform.LocalScale = new(.01f * (1.12f - .12f * shown.Value.Length));
        Raised.Object.SetActive(shown.IsRaised);
        WayUp.Object.SetActive(shown.Value is "6" or "9");
        WayUp.Color = valueColor;
    }

    public void ToggleActionValue(bool value)
    {
        ActionValue.Enabled = value;
        WayUp.Enabled = value;
        Raised.Enabled = value;
    }

    public void ToggleActionFace(bool value, Color disabledColor) =>
        (ActionImage.Color, ActionValue.Color, WayUp.Color, Raised.Color) = value
            ? (iconColor, valueColor, valueColor, Color.White)
            : (disabledColor, disabledColor, disabledColor, disabledColor);
}
