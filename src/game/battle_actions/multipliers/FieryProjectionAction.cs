using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Throws a trail of fire that is worth the soul heat times half of the counted effect.</summary>
public sealed class FieryProjectionAction : PurifyEffectAmountAction
{
    /// <summary>The way from the caster to the target, over the time of the flight.</summary>
    public Curve FireTrailAnimationCurve { get; init; } = null!;

    public Curve FireTrailAnimationHeightCurve { get; init; } = null!;

    public float FireTrailAnimationHeight { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new FieryProjectionCustomDescription();

    public override int PurifyCounter(bool checkConditionToBeCastedOrPreview) =>
        SoulHeat.Instance.SoulHeatCounter * (int)MathF.Ceiling(base.PurifyCounter(checkConditionToBeCastedOrPreview) / 2f);

    /// <summary>The action needs no number, but a mod may give it one.</summary>
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (IsVFXEnabled())
        {
            Queue.EnqueueAction(CastWithFireTrail(target, source));
            return;
        }
        BeforePurify(source);
        DefaultSingleTargetCast(target, 0, source);
    }

    private IEnumerator CastWithFireTrail(SceneObject target, SceneObject? source)
    {
        BeforePurify(source);
        PlaySFX();
        var trail = GetVFX(GetVFXOwnerPosition(source ?? BattleHandler.Instance.PlayerSceneObject!), storeDelay: 0);
        trail.StartEmitting();
        yield return RoutineUtility.MoveRoutineWithArc(
            VfxDelay,
            FireTrailAnimationCurve,
            startAction: null,
            trail.Transform,
            trail.Transform.Position,
            GetVFXOwnerPosition(target),
            FireTrailAnimationHeight,
            arcCurve: FireTrailAnimationHeightCurve
        );
        trail.StopEmittingAndStore();
        SpawnSecondVFXOn(target);
        DefaultSingleTargetCast(target, 0, source);
    }
}
