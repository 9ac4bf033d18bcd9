/*
 * Shows on the player's body what befalls the character. Start takes the looks from the current
 * character and spawns the body; the public methods then flash, shake, tint and animate it. An
 * ordinary hit goes through OnReceiveCorruption. A hit that fills the meter sets isLosingHeart and
 * hands PlayerLoseHeartRoutine to the actions queue. That routine raises OnPlayerLoseHeart if the
 * player counts as defeated, and at its end clears the flags that both paths share.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The player's character, which strikes, flinches, loses hearts and falls.</summary>
public sealed class PlayerSpriteControl : SpriteControl
{
    private const int FramesBeforeSound = 6;
    private const float LightSeconds = .4f;

    /// <summary>As far down as a frame can go round the player without a line through the hearts.</summary>
    private const float AboveHearts = -1.24f;

    private static readonly Color Decayed = Color.Hex("#7C6E9E");

    /// <summary>
    /// A hit during one of these still flashes and shakes the body, but the clip goes on without a
    /// flinch.
    /// </summary>
    private static readonly AnimationType[] Uninterrupted =
    [
        AnimationType.Attack,
        AnimationType.Critical,
        AnimationType.Dodge,
        AnimationType.Skill,
    ];

    /// <summary>
    /// The first lets a heart be lost although the stats report no defeat, and holds for one run of
    /// PlayerLoseHeartRoutine. The second is true from the hit that fills the meter until that run
    /// ends.
    /// </summary>
    private bool overrideIsDefeated,
        isLosingHeart;
    /// <summary>
    /// Kept so that the sound of a hit can stay out while the player's own action is still heard.
    /// </summary>
    private SoundInstance? playerActionSFXEventInstance;

    /// <summary>The hearts take one when they hear it.</summary>
    public VoidEvent OnPlayerLoseHeart { get; } = new();

    public PlayerCorruptionStats PlayerCorruptionStats { get; set; } = null!;

    public PlayerEffects PlayerEffects { get; set; } = null!;

    public void SetOverrideIsDefeated(bool value) => overrideIsDefeated = value;

    protected override float BodyScale => .68f;

    private static CharacterSFXData? Sounds => PlayerData.Instance.CurrentCharacter.CharacterSFXData;

    public void PlayAttackOrSkillAnimation()
    {
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeSound, () =>
        {
            // Asked once the frames have passed, not at the call, so a heart lost in between still
            // silences the action.
            if (!isLosingHeart)
                SFXHandler.InstanceOrNull?.PlaySFXWithEventInstanceReference(ref playerActionSFXEventInstance, Sounds?.UsingDice);
        });
        PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
            AnimationType.Attack,
            [AnimationType.Critical, AnimationType.Dodge],
            AnimationChangeType.ReturnToIdleAnimation
        );
    }

    public override void OnReceivePurify()
    {
        base.OnReceivePurify();
        // The flinch that goes with a lost heart holds its pose and does not return to idle by
        // itself.
        if (PlayerCorruptionStats.CompletelyCorrupted)
            PlayAnimationForced(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
    }

    public override void OnReceiveCorruption()
    {
        OnReceiveCorruptionAndShake();
        if (!Array.Exists(Uninterrupted, IsAnimationPlaying))
            Flinch(AnimationChangeType.ReturnToIdleAnimation);
    }

    public void OnReceiveCorruptionAndShake()
    {
        PlayVisualEffect(VisualEffectType.Corrupt);
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeSound, () =>
        {
            if (SFXHandler.InstanceOrNull is { } sounds && !sounds.IsSFXPlaying(playerActionSFXEventInstance))
                sounds.PlaySFXWithEventInstanceReference(ref sounds.PlayerReceivingCorruptionEventInstance, Sounds?.ReceivingCorruption);
        });
        ShakeBody(.25f, .12f);
    }

    /// <summary>The meter has run full. The heart is lost in the queue, before anybody else acts.</summary>
    public void OnReceiveCorruptionAndLoseHeartPlayReceiveDamage()
    {
        isLosingHeart = true;
        OnReceiveCorruptionAndShake();
        Flinch(AnimationChangeType.StayInTheNewAnimationNotLooping);
        // An iterator runs nothing until it is stepped, so defeat is judged when the queue reaches
        // the routine, not here.
        GameStateManager.Instance.ActionsQueueState.SetPlayerLoseHeartRoutine(PlayerLoseHeartRoutine());
    }

    public void OnPlayerLoseHeartAnimation()
    {
        ShakeBody(.4f, .2f);
        ShowDecay(1);
        // Colour and light come back in the callback, which runs only after the clip has lasted
        // its full length.
        PlayAnimationForced(AnimationType.LoseHeart, AnimationChangeType.ReturnToIdleAnimation, () =>
        {
            Run(RoutineUtility.CurveRoutine(LightSeconds, (time, _) => ShowDecay(1 - time)));
            TweenLight(0, LightSeconds);
        });
    }

    public void OnLoseHeartPrevented()
    {
        // Not forced: a clip that is still running keeps idle out, while a flinch that has ended
        // and only holds its pose gives way.
        PlayAnimation(AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
        TweenLight(0, LightSeconds);
    }

    /// <summary>Everybody is free, and the character leaps for joy.</summary>
    public void OnPlayerBattleVictory() => PlayAnimationForced(AnimationType.Skill1, AnimationChangeType.ReturnToIdleAnimation);

    public void OnPlayerVictory()
    {
        OnPlayerBattleVictory();
        VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.BattleWon.Template, Transform.Position);
    }

    public void OnPlayerCompletelyCorruptedAnimation()
    {
        PlayerEffects.RemoveAllEffectsVFX();
        PlayerEffects.RemoveAllEffectWithoutCallbacks();
        OnReceiveFatalDamage();
    }

    public override void OnReceiveFatalDamage()
    {
        ShakeBody(.8f, .2f);
        ShowDecay(1);
        TweenLight(1, LightSeconds);
        // Die must not loop or return to idle, or the character would stand up for a moment before
        // DieIdle takes over.
        PlayAnimationForced(AnimationType.Die, AnimationChangeType.StayInTheNewAnimationNotLooping, () =>
            PlayAnimationForced(AnimationType.DieIdle, AnimationChangeType.StayInTheNewAnimationLooping)
        );
    }

    protected override void Start()
    {
        var character = PlayerData.Instance.CurrentCharacter;
        // Both are set before the body is spawned, because spawning reads the figure, its scale
        // and the layout from them.
        AnimationData = character.AnimationData;
        UnitsMiscData = character.UnitsMiscData;
        SpawnSkeletonAnimation();
        // Comes last, as Top depends on the spawned figure. Top is in pixels, 100 to a unit: a Top
        // of 150 ends the area at 1.5 and makes it 2.74 high.
        Object.Get<HitArea>()?.Rect = new(-1.25f, AboveHearts, 2.5f, Top / 100 - AboveHearts);
    }

    /// <summary>From one moment to the next, whatever the character was doing.</summary>
    private void Flinch(AnimationChangeType change)
    {
        PlayAnimationForced(AnimationType.ReceiveDamage, change);
        SetMixDuration(0);
    }

    /// <summary>The colour goes out of the character with the heart.</summary>
    private void ShowDecay(float amount) => Skeleton?.Figure.Color = Color.Lerp(Color.White, Decayed, amount);

    private IEnumerator PlayerLoseHeartRoutine()
    {
        Debug.LogInfo($"{nameof(PlayerLoseHeartRoutine)} starts");
        try
        {
            // Leaving here still passes through the finally block, so the flags are cleared even
            // when no heart is lost.
            if (!PlayerCorruptionStats.IsDefeated() && !overrideIsDefeated)
                yield break;
            yield return Wait.Seconds(1);
            TweenLight(1, LightSeconds);
            // Read before the event is raised, so that nothing a listener does to the effects can
            // change the answer.
            var isSaved = PlayerEffects.IsPlayerIndigoSoulWithoutDecrease();
            OnPlayerLoseHeart.Raise();
            var hearts = HeartFeel.Current;
            var isBreaking = !isSaved && VFXHandler.AreEffectsOn;
            // The queue is held until the hearts have shown the loss. With delays of .5 and 1, a
            // breaking heart takes 1.5 seconds, a saved one or one without effects .5.
            yield return Wait.Seconds(
                hearts.DelayToUpdateCorruptionMeter.Value + (isBreaking ? hearts.LoseHeartLoseGameVFXDelay.Value : 0)
            );
        }
        finally
        {
            PlayerCorruptionStats.SetCompletelyCorrupted(false);
            overrideIsDefeated = false;
            isLosingHeart = false;
            Debug.LogInfo($"{nameof(PlayerLoseHeartRoutine)} ends");
        }
    }
}
