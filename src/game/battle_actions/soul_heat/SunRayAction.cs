namespace Ondrel.BattleActions;

/// <summary>With a full fire, casts its action by the face's value.</summary>
public sealed class SunRayAction : MultipleSoulHeatTierAction
{
    /// <summary>Without one, the ray is not seen.</summary>
    public float? VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new SunRayCustomDescription();

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) => DiceActionLogic;

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        CastMultipleSoulHeatTierAction(() => Shine(target, amount, source), null, null, source);

    private void Shine(SceneObject target, int amount, SceneObject? source)
    {
        if (VFXHandler.Instance.IsVFXEnabled() && VfxDelay is { } delay)
            CastAfterSight(Show, delay, Land);
        else
            Land();

        void Show()
        {
            SpawnVFX(GetVFXOwnerPosition(target), 4);
            if (IsVFXEnabled())
                PlaySFX();
        }

        void Land()
        {
            BattleAction!.CastTargetAmount(target, amount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
