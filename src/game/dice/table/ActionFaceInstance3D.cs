using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>One action on the face of a die: its icon and its number.</summary>
public sealed class ActionFaceInstance3D : Component
{
    private Color defaultActionImageColor,
        actionValueDefaultColor;

    public SpriteRenderer ActionImage { get; set; } = null!;

    public Label ActionValue { get; set; } = null!;

    /// <summary>Tells a 6 from a 9 while the die tumbles.</summary>
    public SpriteRenderer WayUp { get; set; } = null!;

    /// <summary>Tells a value that something has raised.</summary>
    public SpriteRenderer Raised { get; set; } = null!;

    /// <summary>Holds the number and its marks.</summary>
    public Transform Number { get; set; } = null!;

    /// <summary>A larger number grows beyond the face's edge, and leaves the icon free.</summary>
    public float NumberScale { get; set; } = 1;

    public float MostNumberScale { get; set; } = float.PositiveInfinity;

    /// <summary>The place on the face that stays where it is while the number grows.</summary>
    public Vector3 NumberGrowsFrom { get; set; } = new(.02f, -.2f, 0);

    public int Order
    {
        set => ActionImage.Order = ActionValue.Order = WayUp.Order = Raised.Order = value;
    }

    /// <summary>What the player hasn't discovered is a black shape; only the daily run tells its value.</summary>
    public void Initialize(BattleAction? battleAction, string amount, bool isEmpowered, CompendiumItemState state)
    {
        var data = battleAction?.BaseBattleActionData;
        var isDiscovered = state == CompendiumItemState.Discovered;
        actionValueDefaultColor = data?.ActionColor ?? Color.White;
        defaultActionImageColor = data?.ApplyColorToActionIcon == true ? actionValueDefaultColor : Color.White;
        actionValueDefaultColor = Colors.Paled(actionValueDefaultColor);
        var scale = Math.Min(NumberScale, MostNumberScale);
        Number.LocalScale = new(scale);
        Number.LocalPosition = NumberGrowsFrom * (1 - scale);
        ActionImage.Sprite = battleAction?.BattleActionSprite;
        ActionImage.Color = isDiscovered ? defaultActionImageColor : Color.Black;
        var isKnown = isDiscovered || GameController.Instance.IsDailyRun;
        (ActionValue.Text, ActionValue.Color) = isKnown ? (amount, actionValueDefaultColor) : ("?", Color.Black);
        // A long number is smaller, and grows to the left: it must not leave the face.
        ActionValue.Transform.LocalScale = new(.01f * (1.12f - .12f * ActionValue.Text.Length));
        Raised.Object.SetActive(isKnown && isEmpowered);
        WayUp.Object.SetActive(ActionValue.Text is "6" or "9");
        WayUp.Color = ActionValue.Color;
    }

    public void ToggleActionValue(bool value)
    {
        ActionValue.Enabled = value;
        WayUp.Enabled = value;
        Raised.Enabled = value;
    }

    public void ToggleActionFace(bool value, Color disabledColor) =>
        (ActionImage.Color, ActionValue.Color, WayUp.Color, Raised.Color) = value
            ? (defaultActionImageColor, actionValueDefaultColor, actionValueDefaultColor, Color.White)
            : (disabledColor, disabledColor, disabledColor, disabledColor);
}
