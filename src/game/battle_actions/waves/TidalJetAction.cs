/*
 * Compares the target's Wave with the minimum and takes one of two ways: below it, Wave is added
 * and the target purified once; from it upwards, a series of strikes is scheduled and Wave is
 * spent.
 */
namespace Ondrel.BattleActions;

/// <summary>On a high enough Wave it strikes several times in place of once.</summary>
public sealed class TidalJetAction : PurifyMinimunWaveBaseAction
{
    public PurifiedLightningAction PurifiedLightningAction { get; init; } = null!;

    /// <summary>Strikes beyond the first.</summary>
    public int PurifiedLightningTimesAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new TidalJetCustomDescription();

    public override void CastTargetAmount(SceneObject target, int purifyAmount, SceneObject? source)
    {
        target.Effects.ShowEffect(WaveEffect);
        if (!HasEnoughWave(target))
        {
            // The Wave added here can count only for a later cast, as this one has already taken
            // its branch.
            ApplyWave(target);
            PurifyAction.CastTargetAmount(target, purifyAmount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
            return;
        }
        States.TryEnterNoInteractionState();
        // With a times amount of 2, the target is struck 2 + 1 = 3 times, each with the face's
        // value.
        RoutineHost.Instance.InvokeAfterMultipleFrames(BattleHandler.FramesToWaitToUpdateCorruption + 2, () =>
            PurifiedLightningAction.SingleTargetCastDefault(target, PurifiedLightningTimesAmount + 1, purifyAmount, source)
        );
        // Runs at once, while the strikes are still waiting for their frames, so the Wave is spent
        // before they land.
        SpendWave(target);
    }
}
