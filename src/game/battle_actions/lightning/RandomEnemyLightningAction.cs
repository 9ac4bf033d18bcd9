/*
 * Draws random strikes from the active enemies, and gives the sandstorm a shorter way into
 * CastVariableAndTimesAmount.
 */
namespace Ondrel.BattleActions;

public sealed class RandomEnemyLightningAction : RandomLightningAction
{
    public void CastRavaviSandstorm(
        int timesAmount,
        int purifyAmount,
        SceneObject? source,
        float delay,
        Action? beforeDelayAction,
        Action? afterLightningAction
    ) =>
        CastVariableAndTimesAmount(
            timesAmount,
            purifyAmount,
            source,
            afterLightningAction: afterLightningAction,
            delayToStart: delay,
            beforeDelayAction: beforeDelayAction
        );

    /// <summary>
    /// A copy, because the strikes remove fallen units from their list and must not do so to the
    /// shared one.
    /// </summary>
    protected override List<SceneObject> GetUnits() => [.. Enemies];
}
