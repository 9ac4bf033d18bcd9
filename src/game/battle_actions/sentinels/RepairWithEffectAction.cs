namespace Ondrel.BattleActions;

/// <summary>A repair after which the sentinel gains an effect.</summary>
public sealed class RepairWithEffectAction : RepairAction
{
    private const int FramesBetweenSteps = 5;

    public Effect Effect { get; init; } = null!;

    /// <summary>The effect waits for its occasion, and does not act right away.</summary>
    public bool Blast { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new RepairWithEffectCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        States.SetNoInteractionState();
        var wasBoosted = GetAliveCompanion(target).Sentinel.CompanionEffects.WasBoosted;
        var sentinel = StandUp(target);
        AfterFrames(FramesBetweenSteps, () =>
        {
            sentinel.Effects.AddEffect(Effect, amount);
            // An effect that acts through the queue has to wait until the die has been rolled.
            States.SetActionQueueLock(true);
            if (!Blast)
                sentinel.Effects.IsEffectActiveWithActivation(Effect, activateFeedback: true);
            AfterFrames(FramesBetweenSteps, () =>
            {
                SpawnCompanionDice([sentinel], recycle: false, source, [wasBoosted]);
                SpawnVFXOn(target);
            });
        });
    }
}
