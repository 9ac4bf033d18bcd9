/*
 * Builds the end-turn tooltip and reacts when the button is hovered. OnButtonHover asks the game
 * state whether a die must still be used, stores the answer, then plays one of two sounds and
 * raises one of two dice events by it. ButtonDescription only reads the stored answer, so the
 * hover has to run before the text is fetched.
 */
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Has the dice and virtues light up that could still be used, or those that must be.</summary>
public sealed class EndTurnDescriptionData : ButtonDescriptionData
{
    /// <summary>
    /// False until the first hover and afterwards as old as the last one; a die used in between
    /// does not change the text.
    /// </summary>
    private bool isAnyMustUseDice;

    public SoundEvent? UiTurnEndNegative { get; init; }

    public SoundEvent? UiTurnEndPositive { get; init; }

    public override string ButtonDescription =>
        isAnyMustUseDice
            ? Texts.GetLocalizedString(CurrentCompanions.Instance.HasCompanions ? "EndTurnMustUseSentinels" : "EndTurnMustUse")
            : SmartText.Format(
                EndPlayerTurnState.IsHandKept ? Texts.GetLocalizedString("EndTurnHandKept") : GetLocalizedDescription(),
                PlayerDiceHolder.Instance.GetDrawDiceAmountWithOmensModifiers()
            );

    public override void OnButtonHover()
    {
        isAnyMustUseDice = GameStateManager.Instance.ChooseActionState.IsAnyMustUseDice();
        SFXHandler.InstanceOrNull?.PlaySFX(isAnyMustUseDice ? UiTurnEndNegative : UiTurnEndPositive);
        (isAnyMustUseDice ? DiceChannels.Current.OnHoverEndTurnMustUse : DiceChannels.Current.OnHoverEndTurn).Raise();
    }
}
