/*
 * Drives the visible body of a sentinel, or only its picture on a card. Initialize chooses the
 * path: if SkeletonGraphicForReward is set it fills that picture and stops, otherwise it spawns a
 * skeleton and places the gauge. In battle, OnReceiveFatalDamage moves the sentinel between the
 * lists of CurrentCompanions at once and queues the Break coroutine, which plays the break later
 * and ends by showing the repair counter. InitializeSkeletonAndLight is the way back to a standing
 * body, shared by spawning, repair and the end of a battle.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A sentinel's body, which flinches, breaks and stands up again; or its picture on a card.</summary>
public sealed class CompanionSpriteControl : SpriteControl
{
    private const float CorruptShakeDuration = .25f,
        CorruptShakeAmount = .08f,
        ShakeDuration = .9f,
        ShakeAmount = .1f;

    /// <summary>In pixels. The usual height is for the still picture of a mod.</summary>
    private const float GaugeAboveHead = 36;

    /// <summary>
    /// Set before Break is queued and read only when the coroutine gets to its effects, so it must
    /// outlive the call that sets it. Break clears it, or the next ordinary break would spawn
    /// scrapping effects too.
    /// </summary>
    private CompanionScrappingAction? scrappedBy;
    private Tween? floating;

    /// <summary>The picture of a card. A sentinel in battle has none.</summary>
    public FigureRenderer? SkeletonGraphicForReward { get; set; }

    /// <summary>The card is in the compendium, where what the player has never seen is a silhouette.</summary>
    public bool Compendium { get; set; }

    public Vector3 DefaultCompanionRewardSkeletonAnimationPosition { get; set; }

    /// <summary>
    /// Ends 52 pixels above the base top: 36 up to the gauge and 16 beyond it. PutGaugeAboveHead
    /// starts from base.Top, because starting from this value would count the gauge's own height
    /// offset twice.
    /// </summary>
    public override float Top => base.Top + GaugeAboveHead + 16;

    protected override float BodyScale => .62f;

    private CompanionInitializer Sentinel => Object.Sentinel;

    private CompanionSFXData? Sounds => Sentinel.CompanionSFXData;

    public void Initialize(CompanionData companionData)
    {
        // Both fields are filled before the paths part, since the card path reads UnitsMiscData
        // and the floating of a modded body depends on AnimationData.
        AnimationData = companionData.AnimationData;
        UnitsMiscData = companionData.UnitsMiscData;
        // The picture has to be assigned before this call. A card returns here because the steps
        // below work on Skeleton and the battle gauge.
        if (SkeletonGraphicForReward is { } picture)
        {
            InitializeCompanionForReward(picture, companionData);
            return;
        }
        SpawnSkeletonAnimation();
        PutGaugeAboveHead();
        ResetOutlineBrightness();
    }

    /// <summary>
    /// Needs a spawned Skeleton. It takes back what Break leaves behind, the smouldering and the
    /// Die animation, and starts the floating anew because Break stopped it.
    /// </summary>
    public void InitializeSkeletonAndLight()
    {
        Sentinel.CompanionCorruptionStats.ToggleAliveAndFaintedCompanion(value: true);
        PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
        Skeleton!.BlueLight = 0;
        Skeleton.StopSmouldering();
        CheckRestartModdedSpriteTweenFloatingAnimation();
    }

    public void InitializeRepairBrokenCompanion()
    {
        InitializeSkeletonAndLight();
        // Replaces the mix duration of 0 that Break leaves behind.
        SetMixDuration(1.5f);
        Skeleton!.Figure.Flash = Color.Clear;
    }

    public void EndOfBattleInitializeBrokenCompanion()
    {
        Play(Sounds?.Repairing);
        InitializeSkeletonAndLight();
    }

    public override void OnReceivePurify()
    {
        Play(Sounds?.ReceivingPurify);
        base.OnReceivePurify();
    }

    public override void OnReceiveCorruption()
    {
        Play(Sounds?.ReceivingCorruption);
        base.OnReceiveCorruption();
        ShakeBody(CorruptShakeDuration, CorruptShakeAmount);
    }

    /// <summary>The sentinel is out of the battle at once; the break is seen when the queue gets to it.</summary>
    public override void OnReceiveFatalDamage()
    {
        PlayVisualEffect(VisualEffectType.Corrupt);
        // Calling Break() runs none of its body, as an iterator starts only when it is first
        // advanced. The lines below therefore take effect before anything of the break is seen.
        GameStateManager.Instance.ActionsQueueState.EnqueueCompanionAndEnemyDefeatAnimationRoutines(Break());
        Sentinel.CompanionEffects.ActivateAreaPurifyCorruptOnBreakEffects(recycle: false);
        // From here on whatever goes through ActiveCompanions, such as the questions about unused
        // dice, passes this sentinel over. It must enter DecayedCompanions as well, because
        // EndOfBattleInitialize rebuilds the standing list from both.
        CurrentCompanions.Instance.ActiveCompanions.Remove(Object);
        CurrentCompanions.Instance.DecayedCompanions.Add(Object);
        VadorezoOmensHandler.Instance.EnergyAbsorberOmenAction.Call();
    }

    /// <summary>Only the look of a break, for a battle that is lost.</summary>
    public void PlayReceiveFatalDamage()
    {
        PlayVisualEffect(VisualEffectType.Corrupt);
        // Runs the same coroutine outside the battle's queue and leaves the lists of
        // CurrentCompanions untouched.
        RoutineHost.Instance.Run(Break());
    }

    public void PlayReceiveFatalDamageInstantlyDefeatCompanionScrapping(CompanionScrappingAction companionScrappingAction)
    {
        scrappedBy = companionScrappingAction;
        OnReceiveFatalDamage();
    }

    protected override void SpawnSkeletonAnimation()
    {
        StopFloating();
        base.SpawnSkeletonAnimation();
        if (Skeleton!.Object.Get<AssignSceneObjectList>() is null)
            Skeleton.Object.Add<AssignSceneObjectList>();
        InitializeSkeletonAndLight();
    }

    /// <summary>
    /// Without a handler the sound is dropped. A sentinel without sound data still gets here, with
    /// null as the sound.
    /// </summary>
    private static void Play(SoundEvent? sound) => SFXHandler.InstanceOrNull?.PlaySFX(sound);

    /// <summary>The still picture of a mod has no clip to keep it alive.</summary>
    private void CheckRestartModdedSpriteTweenFloatingAnimation()
    {
        // Ends the earlier tween before the height is read below, so that two of them never drive
        // the same body.
        StopFloating();
        if (AnimationData?.Modded != true || AnimationSkeletonTransform is not { } body)
            return;
        // The goal is relative to the height at this moment: a body at 1 swings towards 1.15.
        floating = World
            .Tweens.To(body, () => body.LocalPosition.Y, body.SetLocalY, body.LocalPosition.Y + .15f, 1.2f)
            .Eased(Ease.InOutSine)
            .Swinging();
    }

    private void StopFloating()
    {
        floating?.Undo();
        floating = null;
    }

    private void PutGaugeAboveHead()
    {
        var gauge = (RectTransform)Sentinel.CompanionCorruptionStats.CompanionCorruptionGauge.Transform;
        gauge.SetAnchoredPositionY(base.Top + GaugeAboveHead);
    }

    private IEnumerator Break()
    {
        Debug.LogInfo($"{Object.Name} is about to break");
        yield return Wait.Frames(5);
        // Holds the break back while an activation animation is still enqueued. If that flag were
        // never cleared, the coroutine would wait here for good.
        yield return Wait.Until(() => !Sentinel.CompanionAbility.PlayActivationAnimationEnqueued);
        Debug.LogInfo($"{Object.Name} breaks");
        ShakeBody(ShakeDuration, ShakeAmount, RoutineUtility.GetDefaultShakeCurve());
        TweenLight(1, ShakeDuration);
        Play(Sounds?.Breaking);
        scrappedBy?.SpawnScrappingVFX(Object);
        VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.SentinelBreak.Template, Transform.Position);
        Sentinel.CorruptionGaugeLevelAndEffects.SetActive(false);
        Sentinel.CompanionAbility.StoreDice();
        Sentinel.CompanionCorruptionStats.DisableAliveCompanion(playerCompletelyCorrupted: false);
        // Smouldering begins at .9 - .6 = .3 seconds, while the body still shakes and .6 seconds
        // before the Die animation. A ShakeDuration under .6 would make this delay negative.
        InvokeAlternatives.Invoke(Skeleton!, ShakeDuration - .6f, Skeleton!.Smoulder);
        yield return Wait.Seconds(ShakeDuration);
        PlayAnimationForced(AnimationType.Die, AnimationChangeType.StayInTheNewAnimationNotLooping);
        SetMixDuration(0);
        StopFloating();
        yield return Wait.Frames(3);
        scrappedBy = null;
        Sentinel.CompanionCorruptionStats.ResetCompletelyCorrupted();
        Sentinel.RemoveAllCompanionEffectsWithCallbacks();
        Sentinel.SentinelAutoRepairHUD.ShowSentinelAutoRepairHUD();
    }

    private void InitializeCompanionForReward(FigureRenderer picture, CompanionData data)
    {
        // Every sentinel shown on a card needs an Idle animation, since its sprite and clip are
        // read below without a check.
        var idle = data.AnimationData.GetAnimationByType(AnimationType.Idle)!;
        // Both conditions count: an undiscovered sentinel offered outside the compendium keeps its
        // colours.
        var isUnknown = Compendium && data.CompendiumItemState == CompendiumItemState.Undiscovered;
        var side = UnitsMiscData?.FlipXRewardSkeletonSceneObject == true ? -1 : 1;
        picture.FigureName = data.AnimationData.Figure;
        picture.LooksRight = data.AnimationData.LooksRight;
        picture.Still = idle.ModdedSprite;
        picture.Color = isUnknown ? Color.Black : Color.White;
        picture.Play(idle.Clip, isLooping: true);
        picture.Transform.LocalPosition = UnitsMiscData?.CustomCompanionRewardSkeletonSceneObjectPosition
            ?? DefaultCompanionRewardSkeletonAnimationPosition;
        // Taking the absolute value first makes repeated calls agree. With a side of -1, a scale
        // of .5 becomes -.5 and stays -.5 the next time, where a plain product would flip it back.
        picture.Transform.SetLocalScaleX(side * MathF.Abs(picture.Transform.LocalScale.X));
    }
}
