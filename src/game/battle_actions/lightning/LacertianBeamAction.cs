/*
 * Strikes one target as often as there are links, each time with the face's value. Without visual
 * effects the strikes are cast at once; otherwise a beam is shown, the strikes follow after
 * VfxDelay, and their callback clears away visuals and sound.
 */
namespace Ondrel.BattleActions;

/// <summary>Strikes once for each link that the sentinels hold.</summary>
public sealed class LacertianBeamAction : AimedCountedLightningAction
{
    protected override CustomBattleActionDescription DefaultDescription => new LacertianBeamCustomDescription();

    public int GetLinkAmount() => CurrentCompanions.Instance.GetLinkAmount();

    /// <summary>
    /// Without a link there would be no strikes, so the cast is refused.
    /// </summary>
    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => GetLinkAmount() > 0;

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        if (!IsVFXEnabled())
        {
            PurifiedLightningAction.SingleTargetCastDefault(target, GetLinkAmount(), purifyAmount, source);
            return;
        }
        HoldSound();
        // Set before the delay, because the strikes are only cast when the callback runs.
        States.SetNoInteractionState();
        var beam = ShowBeam(target);
        RoutineHost.Instance.Invoke(VfxDelay, () =>
        {
            var impact = GetSecondVFX(GetVFXOwnerPosition(target), 0).StartEmitting();
            // Links are counted again after the delay, so those held now decide. With 4 links and
            // a face of 3, it strikes four times for 3.
            PurifiedLightningAction.SingleTargetCastDefault(target, GetLinkAmount(), purifyAmount, source, afterAllLightningsAction: () =>
            {
                // Beam, impact and held sound last through all strikes, so they can only end here.
                beam.StopEmittingAndStore();
                impact.StopEmittingAndStore();
                ReleaseSound();
            });
        });
    }

    private SceneObject ShowBeam(SceneObject target)
    {
        var origin = GetVFXOwnerPosition(BattleHandler.Instance.PlayerSceneObject!);
        var visual = GetVFX(origin, 0).StartEmitting();
        var beam = visual.Get<BeamVFX>()!;
        beam.Aim(origin, GetVFXOwnerPosition(target));
        // Only units whose sentinel holds a link feed the beam, each at the slot of its
        // positioning index.
        foreach (var unit in CurrentCompanions.Instance.ActiveCompanions)
            if (unit.Sentinel.CompanionEffects.IsLinksActiveGetAmount() > 0)
                beam.Feed(unit.Sentinel.PositioningIndex, GetVFXOwnerPosition(unit));
        return visual;
    }
}
