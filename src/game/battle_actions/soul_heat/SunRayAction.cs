namespace Ondrel.BattleActions;

/// <summary>With a full fire, casts its action by the face's value.</summary>
public sealed class SunRayAction : MultipleSoulHeatTierAction
{
    public float VfxDelay { get; init; }

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) => DiceActionLogic;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastMultipleSoulHeatTierAction(() => Shine(target, amount, source), null, null, source);

    private void Shine(SceneObject target, int amount, SceneObject? source)
    {
        ShowThenLand(VfxDelay, () => ShowOn(target), Land);

        void Land()
        {
            BattleAction!.CastTargetAmount(target, amount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
