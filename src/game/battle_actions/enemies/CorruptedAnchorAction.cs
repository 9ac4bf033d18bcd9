/*
 * Drops an anchor on the target and corrupts it by an amount worked out from the player's
 * corruption.
 */
namespace Ondrel.BattleActions;

/// <summary>Corrupts by what the player lacks of six.</summary>
public sealed class CorruptedAnchorAction : FallingAnchorAction
{
    private const int Depth = 6;

    public CorruptAction CorruptAction { get; init; } = null!;

    public float CorruptedAnchorVFXDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new CorruptedAnchorCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => CorruptAction.Deals(kind);

    public float GetPlayerCurrentCorruption() => CurrentActiveUnits.Instance.PlayerSceneObject?.Corruption.CurrentCorruption ?? 0;

    /// <summary>
    /// The fraction is cut off before subtracting: 2.7 counts as 2 and gives 4. From 6 upwards the
    /// result is 0, and without a player it is the full 6.
    /// </summary>
    public int GetCurrentCorruptionAmount() => Math.Max(0, Depth - (int)GetPlayerCurrentCorruption());

    /// <summary>
    /// The amount is worked out inside the callback, so it follows the player's corruption when the
    /// anchor lands, not when it is cast.
    /// </summary>
    public override void CastTarget(SceneObject target, SceneObject? source) =>
        DropAnchor(target, CorruptedAnchorVFXDelay, () => CorruptAction.CastTargetAmount(target, GetCurrentCorruptionAmount(), source));
}
