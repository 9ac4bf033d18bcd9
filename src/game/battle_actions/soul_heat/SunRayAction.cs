namespace Ondrel.BattleActions;

/// <summary>With a full fire, casts its action by the face's value.</summary>
public sealed class SunRayAction : MultipleSoulHeatTierAction
{
    public float VfxDelay { get; init; }

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) => DiceActionLogic;

    /// <summary>The fire burns until the ray has landed, however long that takes.</summary>
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (GetSoulHeatAmountToUse() >= SoulHeat.MaxSoulHeat)
            ShowThenLand(VfxDelay, () => ShowOn(target), CastTier);
        else
            CastTier();

        void CastTier() => CastMultipleSoulHeatTierAction(Land, null, null, source);

        void Land()
        {
            BattleAction!.CastTargetAmount(target, amount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
