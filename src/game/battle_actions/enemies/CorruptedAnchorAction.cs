using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Corrupts by what the player lacks of six.</summary>
public sealed class CorruptedAnchorAction : BattleAction
{
    private const int Depth = 6;

    public CorruptAction CorruptAction { get; init; } = null!;

    public float SfxDelay { get; init; }

    public float CorruptedAnchorVFXDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new CorruptedAnchorCustomDescription();

    public float GetPlayerCurrentCorruption() => CurrentActiveUnits.Instance.PlayerSceneObject?.Corruption.CurrentCorruption ?? 0;

    public int GetCurrentCorruptionAmount() => Math.Max(0, Depth - (int)GetPlayerCurrentCorruption());

    public override void CastTarget(SceneObject target, SceneObject? source)
    {
        if (IsVFXEnabled())
            EnqueueAction(CorruptedAnchorVFX(target, source));
        else
            CorruptAction.CastTargetAmount(target, GetCurrentCorruptionAmount(), source);
    }

    private IEnumerator CorruptedAnchorVFX(SceneObject target, SceneObject? source)
    {
        PlaySFX();
        yield return Wait.Seconds(SfxDelay);
        SpawnVFX(GetVFXOwnerPosition(target), 5);
        yield return Wait.Seconds(CorruptedAnchorVFXDelay);
        CorruptAction.CastTargetAmount(target, GetCurrentCorruptionAmount(), source);
    }
}
