/*
 * Coordinates the goddess's bodies through routines on the action queue. An effect that a body
 * gives itself is copied to the others once the visuals have played. A defeated body is recorded
 * in ondrelsChangingState, its effects are handed to SolarRebirthAction, and a queued routine then
 * decides: while another enemy is active the body becomes a ball, otherwise the second phase is
 * queued, once. Initialize has to run first, because it captures the bodies and resets both
 * guards.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Ties the goddess's three bodies together. What one gives itself the others get too; one that is purified stays as a ball
/// while another stands; and the last one's fall ends the first phase.
/// </summary>
public sealed class OmniSoulEffect : EnemyEffect
{
    private const float SecondsWithoutVFX = .5f,
        ExtraFillDuration = .5f,
        SecondsAroundBallEffects = .2f;

    /// <summary>
    /// Bodies whose fall is queued or running; another defeat call for one of them is ignored. The
    /// entry goes once the ball is ready, so that the ball can be defeated in turn. It stays when
    /// the fall leads to the second phase, until Initialize clears the list.
    /// </summary>
    private readonly List<SceneObject> ondrelsChangingState = [];
    private bool isSecondPhaseCalled;
    /// <summary>
    /// Handle of the looping sound, filled by ref in GoToSecondPhaseRoutine and kept so that
    /// StopWobblingSFX can end that same loop.
    /// </summary>
    private SoundInstance? wobbling;

    [Stored]
    public CorruptedAnimalData OndrelBallCorruptedAnimalData { get; set; } = null!;

    public SolarRebirthAction SolarRebirthAction { get; init; } = null!;

    [Stored]
    public BattleCorruptedAnimals OndrelSecondPhasePackage { get; set; } = null!;

    public float DelayToBouncingAnimation { get; init; }

    public float DelayToEndOfBattleInitialize { get; init; }

    public float DelayToFeedbackAndMainVFX { get; init; } = .7f;

    public float DelayToEffectSpread { get; init; } = 1;

    public SoundEvent? WobblingSFX { get; init; }

    /// <summary>The three bodies from the front to the back, also once the battle has let go of them.</summary>
    public IReadOnlyList<SceneObject> CorruptedAnimalObjects { get; private set; } = [];

    private static DifficultyLevel OndrelLevel => DifficultyLevels.Instance.OndrelLevel;

    private static AchievementData StellarHasteAchievementData => AssetsReference.Asset<AchievementData>();

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        // A new list and not a reference, since GoToSecondPhaseRoutine walks it when no enemy is
        // active any more.
        CorruptedAnimalObjects = [.. Enemies.ActiveCorruptedAnimals];
        ondrelsChangingState.Clear();
        isSecondPhaseCalled = false;
    }

    public void ShareEffectWithOtherOndrels(SceneObject? source, Effect effect, int effectAmount, SceneObject owner)
    {
        // Only an effect whose source is its own bearer spreads. The receivers are chosen now, at
        // queuing, and not when the routine runs.
        if (source == owner && Enemies.GetEnemiesNotInfinityCorruptionAndNotEffectOwner(owner) is { Count: > 0 } others)
            Queue.EnqueueAction(ShareEffectWithOtherOndrelsRoutine(owner, others, effect, effectAmount));
    }

    public void OneOndrelDefeatedTurnIntoBall(SceneObject owner, IReadOnlyList<EffectInstance> activeEffectsListBeforeRemoval)
    {
        Debug.Log("-------OneOndrelDefeatedTurnIntoBall-------");
        if (ondrelsChangingState.Contains(owner))
            return;
        ondrelsChangingState.Add(owner);
        // The icons go back to the pool while the body falls, and may be another's by the time that it is a ball.
        SolarRebirthAction.PopulateOndrelReturnPreviewEffects(owner, activeEffectsListBeforeRemoval);
        // The choice between ball and second phase is left to the routine, because other bodies
        // may fall before its turn comes.
        Queue.EnqueueOndrelBallAction(OneOndrelDefeatedTurnIntoBallRoutine(owner));
    }

    public void SetForcedCurrentBattleCorruptedAnimalsToOndrelSecondPhase() =>
        BattleHandler.Instance.SetForcedCurrentBattleCorruptedAnimals(OndrelSecondPhasePackage);

    public void StopWobblingSFX() => SFXHandler.InstanceOrNull?.StopSFX(wobbling);

    private IEnumerator ShareEffectWithOtherOndrelsRoutine(SceneObject owner, List<SceneObject> others, Effect effect, int effectAmount)
    {
        // Without visuals there is nothing to time the steps against, so a fixed half second
        // replaces each tunable delay.
        yield return Wait.Seconds(IsVFXEnabled() ? DelayToFeedbackAndMainVFX : SecondsWithoutVFX);
        PlayEffectActivationSFX();
        PopUp(owner);
        SpawnVFXOn(owner);
        foreach (var other in others)
            SpawnSecondVFXOn(other);
        yield return Wait.Seconds(IsVFXEnabled() ? DelayToEffectSpread : SecondsWithoutVFX);
        foreach (var other in others)
            other.Effects.AddEffect(effect, effectAmount);
    }

    private IEnumerator OneOndrelDefeatedTurnIntoBallRoutine(SceneObject owner)
    {
        Debug.Log(nameof(OneOndrelDefeatedTurnIntoBallRoutine));
        var enemy = owner.Enemy;
        // Asked when the routine runs, not at the defeat. If the last two bodies fall before
        // either routine has started, neither routine finds an active enemy, and no ball is made.
        if (!Enemies.IsAnyEnemyActive())
        {
            Debug.Log("----- currentCorruptedAnimals NO ENEMY ACTIVE-----");
            enemy.CorruptedAnimalActivation.StoreDice();
            // Bodies that fall together all come this way.
            if (!isSecondPhaseCalled)
                Queue.EnqueueAfterAction(GoToSecondPhaseRoutine());
            // Set at queuing, before the phase routine has run, so that the next body's routine
            // finds it and queues nothing.
            isSecondPhaseCalled = true;
            yield break;
        }
        Debug.Log("----- currentCorruptedAnimals.IsAnyEnemyActive() -----");
        TurnIntoBall(enemy);
        yield return Wait.Seconds(SecondsAroundBallEffects);
        // Has to follow TurnIntoBall, whose removal of all effects would otherwise also strip any
        // that this call sets up from the ball's data.
        enemy.CorruptedAnimalEffects.Initialize(OndrelBallCorruptedAnimalData, startBattleInitialize: false);
        yield return Wait.Seconds(SecondsAroundBallEffects);
        ondrelsChangingState.Remove(owner);
    }

    private void TurnIntoBall(CorruptedAnimalInitializer enemy)
    {
        const int Endless = CorruptedAnimalCorruptionStats.INFINITY_CORRUPTION_VALUE;
        var ball = OndrelBallCorruptedAnimalData;
        var effects = enemy.CorruptedAnimalEffects;
        var stats = enemy.CorruptedAnimalCorruptionStats;
        // The ball's limit is read from its data at the current difficulty index and then passed
        // through the omen's Change, so the result can differ from the data.
        var maxOverCorruption = StartBattleStartEndTurnOmensHandler.Instance.CrypticMementoOmenAction.Change(
            ball.GetMaxOverCorruption(OndrelLevel.GetDifficultyLevelModifyEnemiesHighestIndex())
        );
        // Goes first, so that the removal callbacks still meet the body with its old corruption,
        // name and sprite data.
        effects.RemoveAllEffectsWithCallbacks();
        effects.ToggleHideCorruption(hide: false);
        stats.SetInfinityCorruption(value: true);
        stats.ModifyMaxCorruption(Endless, Endless, ExtraFillDuration, changingToInfinityCorruption: true);
        // The second bar may have been hidden, as ObscureEffect does, and has to show before its
        // animated fill starts.
        effects.ToggleHideOverCorruption(hide: false);
        stats.ModifyMaxOverCorruptionAnimatedFill(0, maxOverCorruption, ExtraFillDuration);
        enemy.CorruptedAnimalOverCorruption.Initialize(ball);
        enemy.InitializeTooltipNameInstance(ball);
        enemy.CorruptedAnimalSpriteControl.SetCorruptedAnimalData(ball);
        enemy.CorruptedAnimalActivation.StoreDice();
    }

    /// <summary>
    /// Closes the first phase in fixed steps. The turn state is told and the achievement unlocked
    /// before the first wait; then the music stops and the bodies bounce as balls; after the second
    /// delay the battle is ended and the second-phase enemies are set as the forced ones.
    /// </summary>
    private IEnumerator GoToSecondPhaseRoutine()
    {
        States.EndPlayerTurnState.OndrelFirstPhaseDefeated();
        StellarHasteAchievementData.Unlock();
        yield return Wait.Seconds(DelayToBouncingAnimation);
        BackgroundMusic.InstanceOrNull?.OnStopBattleBGM();
        foreach (var ondrel in CorruptedAnimalObjects)
        {
            var body = ondrel.EnemySpriteControl;
            // The last body to fall never went through TurnIntoBall, so the ball's look is given
            // to all of them here.
            body.SetCorruptedAnimalData(OndrelBallCorruptedAnimalData);
            body.PlayAnimationForced(AnimationType.Attack, AnimationChangeType.StayInTheNewAnimationLooping);
        }
        SFXHandler.InstanceOrNull?.PlayLoopableSFX(ref wobbling, WobblingSFX);
        yield return Wait.Seconds(DelayToEndOfBattleInitialize);
        BattleHandler.Instance.EndOfBattleInitialize();
        if (!OndrelLevel.IsDontRecoverHeartsDifficultyLevelActive())
            HeartChannels.Current.OnRecoverAllHearts.Raise();
        SetForcedCurrentBattleCorruptedAnimalsToOndrelSecondPhase();
        yield return Wait.Frames(3);
    }
}

/// <summary>Marks an enemy that rolls no dice.</summary>
public sealed class CollapsedSunEffect : EnemyEffect;
