/*
 * Draws one battle action as an icon and a number. Initialize picks sprite, text and colours and
 * keeps the action's normal colours in two fields. ToggleActionFace switches between those colours
 * and a disabled one, so it needs Initialize to have run first.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>One action on the face of a die: its icon and its number.</summary>
public sealed class ActionFaceInstance3D : Component
{
    private Color defaultActionImageColor, actionValueDefaultColor;

    public SpriteRenderer ActionImage { get; set; } = null!;

    public Label ActionValue { get; set; } = null!;

    public BattleAction? BattleAction { get; private set; }

    public int Order { set => ActionImage.Order = ActionValue.Order = value; }

    /// <summary>What the player hasn't discovered is a black shape; only the daily run tells its value.</summary>
    public void Initialize(BattleAction? battleAction, string amount, bool isEmpowered, CompendiumItemState state)
    {
        BattleAction = battleAction;
        var (data, isDiscovered) = (battleAction?.BaseBattleActionData, state == CompendiumItemState.Discovered);
        // Without an action, or without data for it, both colours fall back to white. The icon is
        // tinted only if the data asks for it; the number takes the action's colour either way.
        actionValueDefaultColor = data?.ActionColor ?? Color.White;
        defaultActionImageColor = data?.ApplyColorToActionIcon == true ? actionValueDefaultColor : Color.White;
        (ActionImage.Sprite, ActionImage.Color) = (battleAction?.BattleActionSprite, isDiscovered ? defaultActionImageColor : Color.Black);
        // An empowered amount of "5" reads "5^". In a daily run an undiscovered action shows that
        // too, beside an icon that stays black.
        var isKnown = isDiscovered || GameController.Instance.IsDailyRun;
        (ActionValue.Text, ActionValue.Color) = isKnown ? (amount + (isEmpowered ? "^" : ""), actionValueDefaultColor) : ("?", Color.Black);
    }

    public void ToggleActionFace(bool value, Color disabledColor) =>
        (ActionImage.Color, ActionValue.Color) = value ? (defaultActionImageColor, actionValueDefaultColor) : (disabledColor, disabledColor);

    public void ToggleActionValue(bool value) => ActionValue.Enabled = value;
}
