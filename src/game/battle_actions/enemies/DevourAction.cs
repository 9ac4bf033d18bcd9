using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Corrupts, and becomes what its caster does when it overcorrupts: harder each time.</summary>
public sealed class DevourAction : BattleAction
{
    public CorruptAction CorruptAction { get; init; } = null!;

    public int DevourIncreaseAmount { get; init; }

    public float VFXDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new DevourCustomBattleActionDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (IsVFXEnabled())
            EnqueueAction(VFXRoutine(target, amount, source!));
        else
            DefaultCast(target, amount, source!);
    }

    public void DefaultCast(SceneObject target, int amount, SceneObject source)
    {
        CorruptAction.CastTargetAmount(target, amount, source);
        source
            .Get<CorruptedAnimalInitializer>()!
            .CorruptedAnimalOverCorruption.Initialize(new OverCorruptionAction(this, amount + DevourIncreaseAmount));
    }

    private IEnumerator VFXRoutine(SceneObject target, int amount, SceneObject source)
    {
        SpawnVFX(GetVFXOwnerPosition(source), 4);
        PlaySFX();
        yield return Wait.Seconds(VFXDelay);
        SpawnSecondVFXOnPlayerPosition(4);
        DefaultCast(target, amount, source);
    }
}
