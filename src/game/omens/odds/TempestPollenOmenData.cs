/*
 * Turns a purify on a sentinel into another one: Scatter takes a share of the amount, lets it
 * become critical and hands the result to the configured logic.
 */
namespace Ondrel;

/// <summary>A share of what the player's side purifies on a sentinel blows on to the enemies.</summary>
public sealed class TempestPollenOmenData : OmenData
{
    [Range(1)]
    public int AmountToDivide { get; init; } = 2;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.TempestPollenOmenAction, Scatter);
    }

    public override string OmenConvertedDescription()
    {
        var roundedDown = Texts.GetLocalizedString("RoundedDown");
        var blow = LanguagesIndexes.RemoveLastIfDotOrComma(BattleAction!.GetActionDescription(1));
        return Lines(
            Texts.Format(OmenIDDescription, blow, AmountToDivide, roundedDown, ActionValue),
            Texts.GetLocalizedString("ThisPurifyCanTriggerCritical")
        );
    }

    private void Scatter(int purified)
    {
        // The division rounds down, and ActionValue is the least that can come out: 7 divided by 2
        // gives 3, which a value of 5 lifts to 5.
        var amount = Math.Max(ActionValue, purified / AmountToDivide);
        amount = BattleHandler.Instance.PlayerEffects!.IsPlayerCriticalCheckCritical(amount, sentPur: true);
        // No action is passed, so the logic has to be a direct one; a normal cast would have
        // nothing to call.
        OmenLogic!.ActivateOmen(battleAction: null, amount);
    }
}
