/*
 * Casts its first action on a group when the heat reaches the face's value, and its second action
 * on one unit when it does not. The aiming logic makes that choice before the cast, and the tier
 * method of the base class compares the heat again, then spends it by the tier settings.
 */
namespace Ondrel.BattleActions;

/// <summary>Reaches a whole group from the heat that its face says, and one unit below it.</summary>
public sealed class SolarLullabyAction : MultipleSoulHeatTierAction
{
    public float VfxDelay { get; init; }

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) =>
        GetSoulHeatAmountToUse() < actionValue ? SecondBattleAction!.GetDiceActionLogic(actionValue) : DiceActionLogic;

    /// <summary>
    /// The first tier is null here: with enough heat, a cast on one unit only lets the battle go
    /// on.
    /// </summary>
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastOnUnitByValue(null, target, amount, source);

    /// <summary>
    /// The targets are copied, since the landing may come later, when the caller's list could have
    /// changed.
    /// </summary>
    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        CastMultipleSoulHeatTierFirstActionSoulHeatVariableAction(() => Sing([.. targets], amount, source), null, null, amount, source);

    private void Sing(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        ShowThenLand(VfxDelay, Show, Land);

        void Show()
        {
            PlaySFXIfVFXEnabled();
            SpawnVFX();
        }

        void Land()
        {
            BattleAction!.AreaCastTargetAmount(targets, amount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
