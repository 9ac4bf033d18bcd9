/*
 * On hover, asks once whether any die must be used, and lets that answer pick the sound, the
 * outline of each die in hand and the tooltip's text, which is current only if read after the
 * hover.
 */
namespace Ondrel;

/// <summary>Lets the dice speak up that could still be used, or those that must be.</summary>
public sealed class EndTurnDescriptionData : ButtonDescriptionData
{
    /// <summary>
    /// False until the first hover, then kept until the next.
    /// </summary>
    private bool isAnyMustUseDice;

    public SoundEvent? UiTurnEndNegative { get; init; }

    public SoundEvent? UiTurnEndPositive { get; init; }

    /// <summary>
    /// "EndTurnMustUse" is a whole key, without "_D", and its text skips SmartText.
    /// </summary>
    public override string ButtonDescription =>
        isAnyMustUseDice
            ? LocalizationManager.Instance.GetLocalizedString("EndTurnMustUse")
            : GetLocalizedDescription(Dice.GetDrawDiceAmountWithOmensModifiers());

    public override void OnButtonHover()
    {
        isAnyMustUseDice = GameStateManager.Instance.ChooseActionState.IsAnyMustUseDice();
        SFXHandler.InstanceOrNull?.PlaySFX(isAnyMustUseDice ? UiTurnEndNegative : UiTurnEndPositive);
        foreach (var die in Dice.HandDices)
        {
            if (isAnyMustUseDice)
                die.ActionInstanceOutlineHandler.OnMouseOverEndTurnMustUse();
            else
                die.ActionInstanceOutlineHandler.OnMouseOverEndTurn();
        }
    }
}
