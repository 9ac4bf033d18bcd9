/*
 * Shows its effect on the caster, then corrupts the target and arms the caster's overcorruption
 * with a stronger version of itself.
 */
namespace Ondrel.BattleActions;

/// <summary>Corrupts, and becomes what its caster does when it overcorrupts: harder each time.</summary>
public sealed class DevourAction : BattleAction
{
    public CorruptAction CorruptAction { get; init; } = null!;

    public int DevourIncreaseAmount { get; init; }

    public float VFXDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new DevourCustomBattleActionDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => CorruptAction.Deals(kind);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // The caster must exist: the effect is shown on it, and its overcorruption is replaced in
        // the bite.
        ShowThenLand(VFXDelay, () => ShowOn(source!), Bite);

        void Bite()
        {
            SpawnSecondVFXOnPlayerPosition();
            DefaultCast(target, amount, source!);
        }
    }

    public void DefaultCast(SceneObject target, int amount, SceneObject source)
    {
        CorruptAction.CastTargetAmount(target, amount, source);
        // The raised amount goes into the next overcorruption, not into this bite. With 4 and an
        // increase of 2, this bite is worth 4 and stores 6; a call with 6 would store 8.
        source.Enemy.CorruptedAnimalOverCorruption.Initialize(new OverCorruptionAction(this, amount + DevourIncreaseAmount));
    }
}
