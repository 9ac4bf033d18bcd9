/*
 * Watches the soul heat and draws dice when it lands exactly on one of two configured marks; the
 * lower mark also fires a second action. Two flags remember, one for each mark, that concentration
 * caused the heat. The matching Triggered method must run before BoneKhopeshOmenAction, because
 * OnSoulHeatChanged reads the flag and then clears it.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Draws when the heat comes to one of two marks. The lower one has a price.</summary>
public sealed class BoneKhopeshOmenData : OmenData
{
    /// <summary>
    /// Each flag turns one draw at its own mark into a bonus for a later draw. Only reaching that
    /// mark or a new Initialize clears it.
    /// </summary>
    private bool concentrationEffectSoulHeat10Trigger,
        concentrationEffectSoulHeat5Trigger;

    public int SoulHeat10Counter { get; init; }

    /// <summary>Both marks draw through this action and its logic.</summary>
    public DrawAction SoulHeat10BattleAction { get; init; } = null!;

    public OmenLogic SoulHeat10OmenLogic { get; init; } = null!;

    public int SoulHeat10Value { get; init; }

    public int SoulHeat5Counter { get; init; }

    /// <summary>The dice that the lower mark draws.</summary>
    public int SoulHeat5SecondActionValue { get; init; }

    public BattleAction SoulHeat5BattleAction { get; init; } = null!;

    public OmenLogic SoulHeat5OmenLogic { get; init; } = null!;

    public int SoulHeat5Value { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        concentrationEffectSoulHeat10Trigger = false;
        concentrationEffectSoulHeat5Trigger = false;
        Subscribe(RavaviOmensHandler.Instance.BoneKhopeshOmenAction, OnSoulHeatChanged);
    }

    public void ConcentrationEffectSoulHeat10Triggered() => concentrationEffectSoulHeat10Trigger = true;

    public void ConcentrationEffectSoulHeat5Triggered() => concentrationEffectSoulHeat5Trigger = true;

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(
                OmenIDDescription,
                SoulHeat10Counter,
                SoulHeat10BattleAction.GetActionDescription(SoulHeat10Value).LowercaseFirst()
            ),
            Texts.Format(
                "BoneKhopesh_DAnd",
                SoulHeat5Counter,
                LanguagesIndexes.RemoveLastIfDotOrComma(
                    SoulHeat10BattleAction.GetActionDescription(SoulHeat5SecondActionValue).LowercaseFirst()
                ),
                SoulHeat5BattleAction.GetActionDescription(SoulHeat5Value).LowercaseFirst()
            ),
            Texts.GetLocalizedString("CorruptionNotIncreasedByCorruptionModifier")
        );

    /// <summary>
    /// Heat must equal a mark; passing over it does nothing. If both counters were equal, the lower
    /// mark's branch would win.
    /// </summary>
    private void OnSoulHeatChanged(int heat)
    {
        if (heat == SoulHeat5Counter)
        {
            Draw(ref concentrationEffectSoulHeat5Trigger, now: SoulHeat5SecondActionValue, later: 1);
            // The modifier keeps corruption boosts from raising the price, as the last line of the
            // description tells the player. It is paid whether the dice come now or later.
            SoulHeat5OmenLogic.ActivateOmen(
                SoulHeat5BattleAction,
                SoulHeat5Value,
                modifier: CorruptionPurifyModifierEnum.CANTBEINCREASEDCORRUPTION
            );
        }
        else if (heat == SoulHeat10Counter)
            Draw(ref concentrationEffectSoulHeat10Trigger, now: SoulHeat10Value, later: 2);
    }

    /// <summary>Heat from concentration adds to the next draw instead.</summary>
    private void Draw(ref bool isFromConcentration, int now, int later)
    {
        PopUp();
        if (isFromConcentration)
            PlayerDiceHolder.Instance.ModifyDrawDicesAmountModifier(later);
        else
            SoulHeat10OmenLogic.ActivateOmen(SoulHeat10BattleAction, now);
        isFromConcentration = false;
    }
}
