/*
 * Runs the encounter with a golden chest that may be an enemy in disguise. Start rolls which it
 * is, sets up the prop and, for the enemy, has HideEnemy place it unseen; then the dialogue opens.
 * Opening leads to OpenGoldenChest or to StartBattleAnimation, which swaps the prop for the enemy
 * and ends in Attack, where the battle starts. When the enemy falls, a flag is set that lets the
 * later reward state raise the victory event.
 */
using System.Collections;

namespace Ondrel;

/// <summary>A golden chest that is either what it seems or an enemy. Both hold the same treasure.</summary>
public sealed class CorruptedChestBattleHandler : EventBattleHandler
{
    private const float DelayToShowDialogueBox = .4f,
        DelayToRevealChest = .5f,
        DelayToFadeInRedLight = .3f,
        DelayToScreenShake = .25f,
        AfterRevealDelayToStartBattle = .9f;

    /// <summary>When the waking chest leaves the ground, and for how long.</summary>
    private const float DelayToLeap = .55f,
        LeapDuration = .4f;

    private static readonly Vector3 OutOfSight = new(10000);

    private ChestRewardProp chestRewardProp = null!;
    private CorruptedAnimalSpriteControl corruptedChest = null!;
    private Vector3 corruptedChestOriginalPosition;
    /// <summary>
    /// Set by the fatal blow and read when the reward state changes, so that a change without a won
    /// fight raises nothing.
    /// </summary>
    private bool isPurified;

    public CorruptedChestBattleCustomEventSetup Setup { get; set; } = null!;

    public bool IsCorruptedChest { get; private set; }

    public void ShowPlayerDialogueBox() =>
        Ask("CorruptedChest_D", "OpenChest", "icons/chest", OpenButtonPressed, () =>
            InputManager.Instance.Lead<CorruptedChestBattleHandlerJoystickInput>(lead => lead.Initialize(this))
        );

    public void OpenButtonPressed()
    {
        EventButtonPressed();
        // The wait is the same for both chests, so its length gives nothing away.
        this.Invoke(DelayToRevealChest, IsCorruptedChest ? StartBattleAnimation : OpenGoldenChest);
    }

    /// <summary>
    /// Only HideEnemy creates enemies, so there are none to dismiss when the chest is genuine.
    /// </summary>
    public override void LeaveButtonPressed()
    {
        EventButtonPressed();
        LeaveWithoutReward();
        if (IsCorruptedChest)
            DismissEnemies();
    }

    /// <summary>
    /// Needs the corruptedChest that HideEnemy sets, so it may run only when IsCorruptedChest
    /// holds.
    /// </summary>
    public void StartBattleAnimation()
    {
        TakePlaceOfProp();
        this.Invoke(DelayToFadeInRedLight, corruptedChest.FadeInLight);
        SFXHandler.InstanceOrNull?.PlaySFX(Setup.CorruptedChestRevealSFX);
        // Forced, for a quick player gets here before the disguise's own clip has run once.
        corruptedChest.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.ReturnToIdleAnimation, () => Run(Attack()));
    }

    public void OnCorruptedChestPurified()
    {
        isPurified = true;
        States.EndOfBattleState.EventBattleVictory = true;
    }

    public void OnStartPlayerRewardState()
    {
        if (isPurified)
            States.EndOfBattleState.OnPlayerVictory.Raise();
    }

    protected override void Start()
    {
        // Seeded just before the roll, so that the same place on the map gives the same chest
        // again.
        RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        IsCorruptedChest = RandomUtilities.RandomChanceWithSeed(Setup.CorruptedChestChance);
        // The same prop stands there for either chest, so no shade or shadow can tell them apart.
        chestRewardProp = PoolHandler.Instance.GetObject(ChestRewardProp.Template).Get<ChestRewardProp>()!;
        chestRewardProp.InitializeChest(Setup.CorruptedChestClearingReward.ChestFigure, epicDie: true, corruptedChestBattle: true);
        if (IsCorruptedChest)
            HideEnemy();
        this.Invoke(DelayToShowDialogueBox, ShowPlayerDialogueBox);
    }

    private void HideEnemy()
    {
        PopulateEnemies(CorruptedAnimalData.AtLevel(Setup.CorruptedChestPackages, MapHandler.Instance.CurrentAreaIndex));
        // The setup's check allows just one enemy in a package, so the first is the chest, and its
        // UnitsMiscData is present.
        corruptedChest = Enemies[0].EnemySpriteControl;
        // Read before the enemy is moved out of sight a frame later, for the leap must end here.
        corruptedChestOriginalPosition = corruptedChest.Transform.Position;
        corruptedChest.DisableLight();
        corruptedChest.DisableSkeleton();
        this.InvokeAfterMultipleFrames(1, () => corruptedChest.Transform.Position = OutOfSight);
        Object
            .When(corruptedChest.UnitsMiscData!.OnReceiveFatalDamage, OnCorruptedChestPurified)
            .When(States.PlayerRewardState.OnStateChangeVoid, OnStartPlayerRewardState);
    }

    private void OpenGoldenChest()
    {
        States.SetEndOfBattleStateWithQueueLockFalse();
        chestRewardProp.StartChestRewardRoutine(epicDie: true);
    }

    /// <summary>The enemy wakes where the prop has floated, and leaps to its own place.</summary>
    private void TakePlaceOfProp()
    {
        var body = corruptedChest.Skeleton!;
        // Shifts the body by the gap between its figure and the prop's feet: a body at 2 with its
        // figure at 3 and the feet at 10 starts at 9, which puts the figure at 10. Worked out
        // before the prop goes back to the pool.
        var start = body.Transform.Position + chestRewardProp.Feet - body.Figure.Transform.Position;
        body.Transform.Position = start;
        body.Object.SetActive(true);
        PoolHandler.Instance.StoreObject(chestRewardProp.Object);
        // The leap ends .55 + .4 = .95 seconds after the swap, before the battle can start, as
        // Attack alone waits .25 + .9 = 1.15 seconds.
        this.Invoke(DelayToLeap, () =>
            Run(
                RoutineUtility.CurveRoutine(LeapDuration, (time, _) =>
                    body.Transform.Position = Vector3.Lerp(start, corruptedChestOriginalPosition, time)
                )
            )
        );
    }

    private IEnumerator Attack()
    {
        yield return Wait.Seconds(DelayToScreenShake);
        ShakeScreen();
        yield return Wait.Seconds(AfterRevealDelayToStartBattle);
        StartBattle();
        corruptedChest.Transform.Position = corruptedChestOriginalPosition;
    }
}
