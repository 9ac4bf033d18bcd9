/*
 * Brings sentinels into their places and out of them, and closes the rewards that upgrade them. A
 * newcomer from a reward or the shop goes through NewCompanionChosen, which spawns it outside the
 * screen and slides it in, or keeps it waiting while both places are taken. The player's choice
 * then frees a place and sends the newcomer through the same method again, while going back drops
 * it. Records, active sentinels and places have to agree, so they are changed together before an
 * animation starts.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The two places beside the player. Sentinels slide in when they join and out when they are replaced.</summary>
public sealed class CompanionPanel : ReferenceSingleton<CompanionPanel>
{
    private const float CompanionSpawnOutsideScreenAdjustment = 11.5f,
        MovementDuration = .6f;

    private static readonly Curve MovementCurve = Curve.Smooth((0, 0), (1, 1));

    /// <summary>
    /// Tells the back button where to return the player, to the reward or to the shop.
    /// </summary>
    private State currentState;
    private bool isUpgradeRewardOpen;
    /// <summary>
    /// Set while the player has to choose who leaves, and null otherwise. Choosing and going back
    /// both clear it.
    /// </summary>
    private Newcomer? waiting;
    /// <summary>
    /// Completes a purchase. It runs once in Pay, or is dropped when the player goes back.
    /// </summary>
    private Action? afterBuyingAction;

    /// <summary>Where the sentinel comes from that is joining.</summary>
    public enum State
    {
        NONE,
        SHOP,
        REWARD,
    }

    /// <summary>One for each place, where its sentinel stands.</summary>
    public IReadOnlyList<SceneObject> CompanionHolders { get; set; } = [];

    public bool IsChangingSentinels { get; private set; }

    private static CurrentCompanions Current => CurrentCompanions.Instance;

    private static CompanionChannels Channels => CompanionChannels.Current;

    private static Vector3 Outside => -Vector3.UnitX * CompanionSpawnOutsideScreenAdjustment;

    private static AchievementData MechanicalBuddyAchievementData => AssetsReference.Asset<AchievementData>();

    private static SoundEvent SentinelJoins => AssetsReference.Asset<SoundEvent>();

    public void OnInitializeCompanions()
    {
        // The order of the records is the order of the places.
        foreach (var (index, companion) in Current.RuntimeCompanions.Index())
            SpawnCompanion(companion, index, spawnWithPositioningAnimation: false);
    }

    /// <summary>A sentinel that is to slide in waits outside the screen, and has no effects yet.</summary>
    public CompanionInitializer SpawnCompanion(RuntimeCompanion companion, int positioningIndex, bool spawnWithPositioningAnimation)
    {
        var holder = PoolHandler.Instance.GetObject(UnitTemplates.Companion, CompanionHolders[positioningIndex]);
        var sentinel = holder.GetFirstChild().Sentinel;
        // Insert fails for an index beyond the end of the list, so place 1 can be filled only once
        // a sentinel is listed before it.
        Current.ActiveCompanions.Insert(positioningIndex, sentinel.Object);
        holder.Transform.LocalPosition = spawnWithPositioningAnimation ? Outside : default;
        sentinel.InitializeCompanionWithoutEffects(companion, positioningIndex);
        // A sentinel that slides in gets its effects from AfterPositioningActionRoutine instead.
        if (!spawnWithPositioningAnimation)
            sentinel.InitializeCompanionEffects(effectFeedback: false);
        MechanicalBuddyAchievementData.Unlock();
        sentinel.CheckLoyalPartnerAchievement();
        return sentinel;
    }

    /// <summary>All that are in their places, standing or broken.</summary>
    public List<SceneObject> FindCompanions() =>
        [
            .. CompanionHolders
                .Select(static place => place.GetBelow<CompanionInitializer>(withInactive: true)?.Object)
                .OfType<SceneObject>(),
        ];

    public void OnRuntimeCompanionRewardChosen(RuntimeCompanion companion)
    {
        currentState = State.REWARD;
        NewCompanionChosen(companion, sentinel => Run(AfterPositioningActionRoutine(sentinel, EndReward)), null);

        void EndReward()
        {
            currentState = State.NONE;
            IsChangingSentinels = false;
            Channels.OnNewCompanionRewardChosenPositioned.Raise();
        }
    }

    public void OnSetBuyingSentinel(Action action) => afterBuyingAction = action;

    public void OnCompanionBought(RuntimeCompanion companion)
    {
        currentState = State.SHOP;
        // Pay goes in as the action before positioning, so the price is settled once a place is
        // certain, and the shop comes back after the newcomer has shown its effects.
        NewCompanionChosen(companion, sentinel => Run(AfterPositioningActionRoutine(sentinel, Channels.OnShowShopPanel.Raise)), Pay);

        void Pay()
        {
            currentState = State.NONE;
            IsChangingSentinels = false;
            afterBuyingAction?.Invoke();
            afterBuyingAction = null;
        }
    }

    /// <summary>With both places taken nothing happens, not even the action before, until the player has chosen who leaves.</summary>
    public void NewCompanionChosen(
        RuntimeCompanion companion,
        Action<CompanionInitializer> afterPositioningAction,
        Action? beforePositioningAction
    )
    {
        if (Current.RuntimeCompanions.Count >= CurrentCompanions.MaxCompanions)
        {
            IsChangingSentinels = true;
            waiting = new(companion, afterPositioningAction, beforePositioningAction);
            Channels.OnChangeCompanion.Raise();
            return;
        }
        beforePositioningAction?.Invoke();
        IsChangingSentinels = false;
        // The newcomer goes right only if a single sentinel stands on the left. If that one stands
        // on the right, or nobody stands, it goes left.
        var place = Current.ActiveCompanions is [var other] && other.Sentinel.PositioningIndex == 0 ? 1 : 0;
        Current.InsertCompanion(companion, place);
        PlayerData.Instance.CurrentCharacter.CharacterAchievement.NewCompanionAcquired(companion.CompanionData);
        PositioningAnimation(afterPositioningAction, SpawnCompanion(companion, place, spawnWithPositioningAnimation: true));
    }

    public void PositioningAnimation(Action<CompanionInitializer> afterPositioningAction, CompanionInitializer sentinel)
    {
        SFXHandler.InstanceOrNull?.PlaySFX(SentinelJoins);
        // The place moves home first, so that the position read on the next line is where the
        // slide has to end.
        sentinel.Object.Parent!.Transform.LocalPosition = default;
        Run(Slide(sentinel, sentinel.Transform.Position, () => afterPositioningAction(sentinel)));
    }

    /// <summary>The newcomer shows what it brings.</summary>
    public IEnumerator AfterPositioningActionRoutine(CompanionInitializer sentinel, Action then, bool alwaysCelebrates = false)
    {
        yield return Wait.Seconds(.1);
        sentinel.InitializeCompanionEffects(effectFeedback: true);
        // The effects arrive a frame after they are asked for, so asking about their feedback at
        // once would find none.
        yield return Wait.Frames(3);
        // Remembered before the wait, after which the feedback is over and the answer would be no.
        var hasEffects = sentinel.IsShowingFeedback;
        yield return Wait.Until(() => !sentinel.IsShowingFeedback);
        yield return sentinel.PowerUpFeedbackRoutine(playSentinelUpgrade: hasEffects || alwaysCelebrates);
        then();
    }

    public void OnChangeCompanionChosen(SceneObject leaving)
    {
        if (waiting is not { } newcomer)
            return;
        waiting = null;
        // Record and active entry go before NewCompanionChosen is called again, or it would find
        // both places taken once more.
        Current.RemoveCompanion(leaving.Sentinel.RuntimeCompanion);
        Current.ActiveCompanions.Remove(leaving);
        newcomer.BeforePositioning?.Invoke();
        // The action before positioning has just run, so null is passed to keep it from running
        // twice.
        RemoveCompanionAnimation(leaving, () => NewCompanionChosen(newcomer.Companion, newcomer.AfterPositioning, null));
    }

    public void RemoveCompanionAnimation(SceneObject leaving, Action afterRemove)
    {
        var sentinel = leaving.Sentinel;
        var body = sentinel.CompanionSpriteControl.Skeleton!;
        // Die and effects are given up before the slide, so the leaving sentinel no longer acts
        // while it moves.
        sentinel.CompanionAbility.StoreDice();
        sentinel.RemoveAllCompanionEffectsWithCallbacks();
        Run(Slide(sentinel, body.Transform.Position + Outside, () =>
            {
                body.Object.SetActive(false);
                // The place is emptied before the next step, which may spawn a newcomer into it.
                PoolHandler.Instance.StoreObject(leaving.Parent);
                afterRemove();
            }));
    }

    public void OnCompanionPreviewBackButtonPressed()
    {
        // Copied because the field is reset before it is needed below.
        var state = currentState;
        Channels.OnHideCompanionPreviewPanel.Raise();
        // The player has only looked, perhaps while a newcomer slides in.
        if (waiting is null)
            return;
        waiting = null;
        currentState = State.NONE;
        IsChangingSentinels = false;
        afterBuyingAction = null;
        if (state == State.REWARD)
            Channels.OnBackFromChooseSentinelToBeReplaced.Raise();
        else if (state == State.SHOP)
            Channels.OnShowShopPanel.Raise();
    }

    public bool IsAnyCompanionAndCompanionNotMaxLevel() => Current.RuntimeCompanions.Exists(static companion => !companion.IsOnMaxLevel);

    public void OnGainRandomCompanionUpgradeReward(int companionUpgradeAmount) =>
        Upgrade(FindGrowing().PickRandom(1, seeded: true), companionUpgradeAmount);

    /// <summary>
    /// Unlike the random reward, which picks one, this upgrades each active sentinel below its
    /// maximum level by the same amount.
    /// </summary>
    public void OnGainAllCompanionUpgradeReward(int companionUpgradeAmount) => Upgrade(FindGrowing(), companionUpgradeAmount);

    public void BeginUpgradeReward()
    {
        isUpgradeRewardOpen = true;
        GameStateManager.Instance.SetPlayerRewardStateState();
    }

    /// <summary>A reward leads on to the next exactly once, however many upgrades it has set off.</summary>
    public void EndUpgradeRewardIfDone()
    {
        // Upgrades still to be handed out in the preview panel keep the reward open, as does a
        // sentinel whose upgrade is running.
        var isBusy =
            CompanionPreviewPanel.Instance.CompanionUpgradeAmount > 0
            || Current.ActiveCompanions.Exists(static unit => unit.Sentinel.IsUpgrading);
        if (!isUpgradeRewardOpen || isBusy)
            return;
        // Closed before the state changes, so that a later call finds nothing left to end.
        isUpgradeRewardOpen = false;
        GameStateManager.Instance.SetEndOfBattleStateWithQueueLockFalse();
    }

    /// <summary>The player's last heart is gone.</summary>
    public void OnPlayerCompletelyCorruptedAnimation()
    {
        Current.ActiveCompanions.ForEach(static unit => unit.Sentinel.CompanionCorruptionStats.OnPlayerCompletelyCorruptedAnimation());
        Current.DecayedCompanions.ForEach(static unit => unit.Sentinel.SentinelAutoRepairHUD.OnPlayerCompletelyCorruptedAnimation());
    }

    private static List<SceneObject> FindGrowing() =>
        Current.ActiveCompanions.FindAll(static unit => !unit.Sentinel.RuntimeCompanion.IsOnMaxLevel);

    private void Upgrade(List<SceneObject> sentinels, int amount)
    {
        // Opened here as well as in each upgrade, so that a reward with no sentinel to upgrade can
        // still be ended.
        BeginUpgradeReward();
        sentinels.ForEach(unit => unit.Sentinel.UpgradeCompanionXTimes(amount));
        // Not at once: whoever gave the reward has yet to count it as given.
        if (sentinels.Count == 0)
            this.InvokeAfterFrame(EndUpgradeRewardIfDone);
    }

    /// <summary>Only the body moves; gauge and effects are hidden meanwhile.</summary>
    private static IEnumerator Slide(CompanionInitializer sentinel, Vector3 target, Action then)
    {
        var body = sentinel.CompanionSpriteControl.SkeletonTransform!;
        var start = body.Position;
        // Hides the sentinel's object while its body moves. The panel runs the routine, so it goes
        // on regardless.
        sentinel.CompanionCorruptionStats.ToggleAliveCompanion(value: false);
        yield return RoutineUtility.CurveRoutine(MovementDuration, MovementCurve, (_, way) =>
            body.Position = Vector3.Lerp(start, target, Math.Clamp(way, 0, 1))
        );
        // Shown again before the next step, which for a newcomer starts its effects and their
        // feedback.
        sentinel.CompanionCorruptionStats.ToggleAliveCompanion(value: true);
        then();
    }

    /// <summary>
    /// Holds the arguments of NewCompanionChosen until the player has decided.
    /// </summary>
    private sealed record Newcomer(RuntimeCompanion Companion, Action<CompanionInitializer> AfterPositioning, Action? BeforePositioning);
}
