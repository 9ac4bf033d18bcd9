using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>One action on the face of a die: its icon and its number.</summary>
public sealed class ActionFaceInstance3D : Component
{
    /// <summary>In parts of the font's size.</summary>
    private const float MarkOverhang = .42f;

    private static readonly Vector3 NumberGrowsFrom = new(.02f, -.2f, 0);

    private Color defaultActionImageColor,
        actionValueDefaultColor;

    public SpriteRenderer ActionImage { get; set; } = null!;

    public Label ActionValue { get; set; } = null!;

    /// <summary>Tells a 6 from a 9 while the die tumbles.</summary>
    public SpriteRenderer WayUp { get; set; } = null!;

    /// <summary>Holds the number and its mark.</summary>
    public Transform Number { get; set; } = null!;

    /// <summary>A larger number grows beyond the face's lower right corner, and leaves the icon free.</summary>
    public float NumberScale { get; set; } = 1;

    public int Order
    {
        set => ActionImage.Order = ActionValue.Order = WayUp.Order = value;
    }

    /// <summary>What the player hasn't discovered is a black shape; only the daily run tells its value.</summary>
    public void Initialize(BattleAction? battleAction, string amount, bool isEmpowered, CompendiumItemState state)
    {
        var data = battleAction?.BaseBattleActionData;
        var isDiscovered = state == CompendiumItemState.Discovered;
        actionValueDefaultColor = data?.ActionColor ?? Color.White;
        defaultActionImageColor = data?.ApplyColorToActionIcon == true ? actionValueDefaultColor : Color.White;
        actionValueDefaultColor = Colors.Paled(actionValueDefaultColor);
        Number.LocalScale = new(NumberScale);
        Number.LocalPosition = NumberGrowsFrom * (1 - NumberScale);
        ActionImage.Sprite = battleAction?.BattleActionSprite;
        ActionImage.Color = isDiscovered ? defaultActionImageColor : Color.Black;
        var isKnown = isDiscovered || GameController.Instance.IsDailyRun;
        (ActionValue.Text, ActionValue.Color) = isKnown ? (amount + (isEmpowered ? "^" : ""), actionValueDefaultColor) : ("?", Color.Black);
        // A long number is smaller, and grows to the left: it must not leave the face. Its mark may, and leaves the icon free.
        var hasMark = isKnown && isEmpowered;
        ActionValue.Margins = new(0, 0, hasMark ? -MarkOverhang * ActionValue.FontSize : 0, 0);
        ActionValue.Transform.LocalScale = new(.01f * (1.12f - .12f * (ActionValue.Text.Length - (hasMark ? .5f : 0))));
        WayUp.Object.SetActive(ActionValue.Text is "6" or "9");
        WayUp.Color = ActionValue.Color;
    }

    public void ToggleActionValue(bool value)
    {
        ActionValue.Enabled = value;
        WayUp.Enabled = value;
    }

    public void ToggleActionFace(bool value, Color disabledColor) =>
        (ActionImage.Color, ActionValue.Color, WayUp.Color) = value
            ? (defaultActionImageColor, actionValueDefaultColor, actionValueDefaultColor)
            : (disabledColor, disabledColor, disabledColor);
}
