using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// What one action shows on a face, be that flat or the side of a solid die. What the player hasn't discovered is a black
/// shape with a question mark, except in the daily run.
/// </summary>
public readonly record struct ShownAction
{
    private ShownAction(BattleAction? action, int value, int modifier, CompendiumItemState state)
    {
        var data = action?.BaseBattleActionData;
        var color = data?.ActionColor ?? Color.White;
        var iconColor = data?.ApplyColorToActionIcon == true ? color : Color.White;
        IsKnown = state == CompendiumItemState.Discovered || GameController.Instance.IsDailyRun;
        Icon = action?.BattleActionSprite;
        IconColor = IsKnown ? iconColor : Color.Black;
        Value = IsKnown ? ActionFace.ValueText(value) : "?";
        ValueColor = IsKnown ? color : Color.Black;
        IsRaised = IsKnown && modifier > 0;
    }

    public bool IsKnown { get; }

    public Sprite? Icon { get; }

    public Color IconColor { get; }

    public string Value { get; }

    public Color ValueColor { get; }

    /// <summary>Something has raised the value.</summary>
    public bool IsRaised { get; }

    public static ShownAction FirstOf(ActionFace face, CompendiumItemState state) =>
        new(face.BattleAction, face.ModifiedActionValue, face.ActionValueModifier, state);

    public static ShownAction SecondOf(ActionFace face, CompendiumItemState state) =>
        new(face.SecondBattleAction, face.SecondModifiedActionValue, face.SecondActionValueModifier, state);
}
