/*
 * Drives what an enemy's body shows, from its arrival to its departure. Initialize sets the data,
 * spawns the body and lets it appear; attacks go through PlayAttackAnimation, which passes the
 * action on as a callback. OnReceiveFatalDamage pairs DefeatSetup with a farewell, Leave or
 * Vanish, and either queues both or runs them at once. A body can outlast its unit's time on the
 * stage: the farewell stores the pooled object while Flee or Dissolve still works on the body
 * through RoutineHost. The routine kept in comingOrLeaving lets the next spawn stop such work.
 */
using System.Collections;

namespace Ondrel;

/// <summary>An enemy's looks: it strikes, flinches and, once it is purified, comes to itself and leaves.</summary>
public sealed class CorruptedAnimalSpriteControl : SpriteControl
{
    private const float PurifyShakeDuration = .3f,
        PurifyShakeAmount = .12f,
        ShakeAmount = .09f;
    private const float WidestAnimal = 277,
        TallestEnemy = 420,
        LargestAnimalScale = .76f,
        GrowthWithRoom = 1.15f,
        BossScale = .66f,
        GoddessCopyScale = .48f,
        GoddessScale = .7f;
    private const float DelayToStartPurifiedSkeletonAnimation = .15f,
        DefeatedMixDuration = .4f;
    private const float StaySentinelShakeDuration = 1.1f,
        StaySentinelShakeAmount = .1f;
    private const float JumpDuration = .6f,
        JumpMovementAmount = 1.1f,
        RunDuration = 1.8f,
        RunDistance = 13;
    private const float VanishDuration = 1.4f,
        AppearDuration = .55f;
    /// <summary>
    /// A farewell waits this long after it has stored the unit. Flee, which is started just before,
    /// waits as many frames before it moves the body.
    /// </summary>
    private const int FramesAfterStoring = 3;

    private static readonly Curve RunCurve = new(new(0, 0, 0, .25f), new(1, 1, 2, 0));

    /// <summary>
    /// The latest of Appear, Flee and Dissolve to be started. They run on RoutineHost, so storing
    /// the unit is not what ends them.
    /// </summary>
    private Routine? comingOrLeaving;

    /// <summary>It falls without a sound of its own.</summary>
    private bool isFallingWithBoss;

    public CorruptedAnimalCorruptionStats CorruptedAnimalCorruptionStats { get; set; } = null!;

    public CorruptedAnimalCorruptionGauge CorruptedAnimalCorruptionGauge { get; set; } = null!;

    public CorruptedAnimalEffects CorruptedAnimalEffects { get; set; } = null!;

    public CorruptedAnimalActivation CorruptedAnimalActivation { get; set; } = null!;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    public CorruptedAnimalData CorruptedAnimalData { get; private set; } = null!;

    /// <summary>The enemy's fall is only told, for a lesson that goes on.</summary>
    public bool DisablePurifiedAnimationForTutorial { get; set; }

    private SoundEvent? EnemyGenericAttackSFX { get; } = World.Current.Assets.Find<SoundEvent>("EnemyAttack");

    private SoundEvent? EnemyGenericPurifiedSFX { get; } = World.Current.Assets.Find<SoundEvent>("EnemyPurified");

    private SoundEvent? EnemyGenericPurifiedRunAwaySFX { get; } = World.Current.Assets.Find<SoundEvent>("EnemyRunAway");

    private SoundEvent? EnemyGenericPurifiedVanishSFX { get; } = World.Current.Assets.Find<SoundEvent>("EnemyVanish");

    protected override bool IsCorrupted => true;

    protected override float BodyScale => .67f;

    /// <summary>
    /// Three animals just fit side by side, fewer are larger, and a boss stands behind its minions. A figure that is painted looking
    /// right is turned round.
    /// </summary>
    protected override Vector3 FigureScale
    {
        get
        {
            // The first match wins, so a goddess in either phase never gets the boss's scale. A
            // plain animal 400 wide gets min(.76, 277 / 400) = .6925, and about .796 when there is
            // room to grow.
            var scale =
                AnimationData is { OndrelFirstPhase: true } ? GoddessCopyScale
                : AnimationData is { OndrelSecondPhase: true } ? GoddessScale
                : CorruptedAnimalData.CorruptionSource ? BossScale
                : Math.Min(LargestAnimalScale, WidestAnimal / FigureSize.X) * (IsGrown ? GrowthWithRoom : 1);
            // The height limit comes last and so binds each case, growth included. A figure 500
            // high may have at most 420 / 500 = .84, which leaves .6925 as it is; divided by .67
            // that becomes about 1.03.
            scale = Math.Min(scale, TallestEnemy / FigureSize.Y) / BodyScale;
            return new(AnimationData?.LooksRight == true ? -scale : scale, scale, 1);
        }
    }

    /// <summary>One that leads a hard battle has its own size.</summary>
    private bool IsGrown =>
        UnitsMiscData?.CustomSkeletonSceneObjectScaling is null
        && BattleCorruptedAnimals.Current.Places < CorruptedAnimalsPanel.Layouts.Length;

    private float Feet => UnitTemplates.Feet.Y * BodyScale;

    private EnemySFXData? Sounds => CorruptedAnimalData.EnemySFXData;

    private static CompanionSFXData CorruptedSentinelSounds => AssetsReference.Asset<CompanionSFXData>();

    private static AchievementData StellarHasteAchievementData => AssetsReference.Asset<AchievementData>();

    private static GameStates.ActionsQueueState Queue => GameStateManager.Instance.ActionsQueueState;

    public void Initialize(CorruptedAnimalData data)
    {
        // The data has to be in place before the body is spawned, as its scale and drawing order
        // are read from it. UnitsMiscData belongs to this too, since IsGrown asks it.
        SetCorruptedAnimalData(data);
        UnitsMiscData = data.UnitsMiscData;
        SpawnSkeletonAnimation();
        if (UnitsMiscData?.EnvironmentTemplate is { } scenery)
            scenery.Create().Get<EnemyEnvironment>()?.Accompany(UnitsMiscData);
        // Comes last, so that whoever is told finds the body and the scenery already there.
        UnitsMiscData?.OnEnemyAppears(Object);
    }

    /// <summary>The same body goes on as somebody else.</summary>
    public void SetCorruptedAnimalData(CorruptedAnimalData data)
    {
        // Changes the data and AnimationData together, but leaves UnitsMiscData and the spawned
        // body as they are; only Initialize renews those.
        CorruptedAnimalData = data;
        AnimationData = data.AnimationData;
    }

    /// <summary>The action follows when the blow lands, at the end of the clip.</summary>
    public IEnumerator PlayAttackAnimation(AnimationType type, Action? activateDiceAction, bool overCorruption)
    {
        var data = AnimationData!;
        // Custom logic goes before the type that was asked for. An over-corruption strike uses it
        // only if the data allows that. If it picks Null, or a type that the body has no animation
        // for, the branches below decide as usual.
        if (
            data is { EnableCustomAttackAnimationLogic: true, CustomAnimationData: { } custom }
            && (!overCorruption || data.UseCustomAttackAnimationLogicOnOverCorruptionAttack)
            && custom.GetCustomAttackAnimationType(this, Sounds) is not AnimationType.Null and var picked
            && HasAnimation(picked)
        )
        {
            ShowActivation();
            yield return PlayAnimationForcedRoutine(picked, AnimationChangeType.ReturnToPrevious, activateDiceAction);
        }
        else if (type == AnimationType.Attack)
        {
            // The sound may lag behind the start of the attack by the delay in the data, and plays
            // even if the body has no attack animation. Without sound data there is no delay and
            // the generic sound is used.
            InvokeAlternatives.InvokeNowOrLater(Sounds?.EnemyAttackDelay ?? 0, () =>
                SFXHandler.InstanceOrNull?.PlaySFX(Sounds?.EnemyAttack ?? EnemyGenericAttackSFX)
            );
            ShowActivation();
            // A change type set in the data goes first. Failing that, a collapsed body keeps
            // looping its attack, and others return to what they did before.
            var change = data.CustomAttackAnimationChangeType
                ?? (data.CollapsedOndrel ? AnimationChangeType.StayInTheNewAnimationLooping : AnimationChangeType.ReturnToPrevious);
            // Without an attack animation the activation component moves in its place. It gets the
            // same callback, so the action does not depend on the looks.
            yield return HasAnimation(type)
                ? PlayAnimationForcedRoutine(type, change, activateDiceAction)
                : CorruptedAnimalActivation.ActivationAnimation(activateDiceAction);
        }
        else
        {
            // No generic sound stands in here, unlike for the plain attack: without the animation
            // or without a sound in the data this stays silent.
            if (HasAnimation(type) && Sounds?.EnemyOverCorruptAttackSkillSFX is { } sound)
                InvokeAlternatives.InvokeNowOrLater(Sounds.EnemyOverCorruptAttackSkillDelay, () =>
                    SFXHandler.InstanceOrNull?.PlaySFX(sound)
                );
            yield return PlayAnimationForcedRoutine(
                type,
                data.DontReturnToPreviousAnimationAfterOverCorruptAnimation
                    ? AnimationChangeType.StayInTheNewAnimationNotLooping
                    : AnimationChangeType.ReturnToPrevious,
                activateDiceAction
            );
        }
    }

    public override void OnReceiveCorruption()
    {
        base.OnReceiveCorruption();
        AnimationData?.CustomAnimationData?.OnReceiveCorruption(this, CorruptedAnimalCorruptionStats);
    }

    public override void OnReceivePurify()
    {
        base.OnReceivePurify();
        ShakeBody(PurifyShakeDuration, PurifyShakeAmount);
        // Custom data answers true when the usual flinch is to be left out. False, or no custom
        // data at all, lets it play.
        if (AnimationData?.CustomAnimationData?.OnReceivePurify(this, CorruptedAnimalCorruptionStats) != true)
            PlayAnimation(AnimationType.ReceiveDamage, AnimationChangeType.ReturnToPrevious);
    }

    /// <summary>The enemy is purified. One that falls with its boss leaves at once, the others in their turn.</summary>
    public void OnReceiveFatalDamage(bool minionDefeatedByBossDefeat)
    {
        PlayVisualEffect(VisualEffectType.Purify);
        // Returns before a farewell is made: the unit is not stored, and its dice, gauge and
        // effects are left alone.
        if (DisablePurifiedAnimationForTutorial)
        {
            UnitsMiscData?.OnReceiveFatalDamage.Raise();
            return;
        }
        // Has to be set before the farewell runs, because its steps read it to choose sounds and
        // the star sign. Creating the farewell below runs none of it yet, as it is an iterator.
        isFallingWithBoss = minionDefeatedByBossDefeat;
        var farewell = AnimationData?.AnimalPurifiedAnimation == AnimalPurifiedAnimation.Vanish ? Vanish() : Leave();
        if (minionDefeatedByBossDefeat)
        {
            // Setup and farewell run side by side on RoutineHost instead of waiting in the queue,
            // so several minions can leave together. The return below also skips OnFreed and
            // OnPurgedEffects for them.
            RoutineHost.Instance.Run(DefeatSetup());
            RoutineHost.Instance.Run(farewell);
            GameStateManager.Instance.SetActionsQueueState();
            return;
        }
        Queue.EnqueueCompanionAndEnemyDefeatSetupRoutines(DefeatSetup());
        Queue.EnqueueCompanionAndEnemyDefeatAnimationRoutines(farewell);
        HeldMoment.OnFreed();
        CorruptedAnimalEffects.OnPurgedEffects();
    }

    public void TweenStripeEffect(float duration, Curve curve, float targetAlpha)
    {
        // The figure is taken once, at the start, so the fade stays with it. Without a body
        // nothing happens.
        if (Skeleton is { Figure: var figure })
            RoutineHost.Instance.Run(Fades.Fade(figure.Blight, targetAlpha, blight => figure.Blight = blight, duration, curve));
    }

    public void SetLightToBlue() => Skeleton?.BlueLight = 1;

    public void DisableLight() => Skeleton?.Light.Object.SetActive(false);

    public void FadeInLight()
    {
        if (Skeleton is not { Light: var light })
            return;
        // Made transparent before it is switched on, or it would show at its old strength for a
        // moment.
        light.SetAlpha(0);
        light.Object.SetActive(true);
        Run(light.FadeSprite(1, .5f));
    }

    public void DisableSkeleton() => Skeleton?.Object.SetActive(false);

    protected override void SpawnSkeletonAnimation()
    {
        // Work left over from the body's last use would go on moving or fading it after it has
        // been set up again.
        comingOrLeaving?.Stop();
        // Has to be read before the base call, after which Skeleton is set in either case.
        var isFirstBody = Skeleton is null;
        base.SpawnSkeletonAnimation();
        var body = Skeleton!.Object;
        // A new body gets the component that hides it after a battle. A reused one already has it,
        // and a hiding that is still pending must be called off, or the body would disappear up to
        // .25 seconds after it came back.
        if (isFirstBody)
            body.Add<CorruptedAnimalSkeleton>();
        else
            body.Get<CorruptedAnimalSkeleton>()!.Stay();
        MenuManagerCanvasGroup.InstanceOrNull?.AddEnemy(body);
        // Reaches .1.35 to either side, and from the feet up to Top / 100, but at least to .8 so
        // that a low figure keeps enough height: a Top of 50 would give .5 and is raised to .8.
        Object.Get<HitArea>()?.Rect = new(-1.35f, Feet, 2.7f, Math.Max(Top / 100, .8f) - Feet);
        var figure = Skeleton.Figure;
        // Those who serve it stand before it.
        figure.Order = CorruptedAnimalData.CorruptionSource ? -1 : 0;
        // Two of a kind never breathe as one.
        figure.Time = World.Random.Looks.Float(0, .9f) * (figure.Clip?.Seconds ?? 0);
        comingOrLeaving = RoutineHost.Instance.Run(Appear(Skeleton));
    }

    /// <summary>
    /// The counterpart of Dissolve: Dissolved falls from 1 to 0 while the shadow comes up.
    /// </summary>
    private static IEnumerator Appear(UnitSkeleton body) => RoutineUtility.CurveRoutine(AppearDuration, (_, way) =>
        {
            body.Figure.Dissolved = 1 - Math.Clamp(way, 0, 1);
            body.Shadow.SetAlpha(way);
        });

    private void ShowActivation()
    {
        // A collapsed body goes without the visual, but the screen shake is still checked.
        if (AnimationData?.CollapsedOndrel != true)
            UnitsMiscData?.SpawnActivationVFX(Transform.Position);
        UnitsMiscData?.CheckActivationScreenshake();
    }

    private IEnumerator DefeatSetup()
    {
        // A body of the first phase keeps its dice, gauge and effect tray.
        if (AnimationData?.OndrelFirstPhase == true)
            yield break;
        yield return Wait.Seconds(.2);
        CorruptedAnimalActivation.StoreDice();
        CorruptedAnimalCorruptionGauge.Object.SetActive(false);
        // Some of the effects have yet to act, but the body that bears them may burst at once.
        CorruptedAnimalEffects.Tray?.Object.IsHidden = true;
    }

    private IEnumerator Leave()
    {
        var isStaying = AnimationData?.AnimalPurifiedAnimation == AnimalPurifiedAnimation.StayInPlace;
        TellDefeat();
        CorruptedAnimalEffects.RemoveAllEffectsWithCallbacks();
        // A staying enemy breaks only if its data also asks for the sentinel's visual. Otherwise
        // the custom routine is used where it is switched on, and the common one where it is not.
        if (isStaying && UnitsMiscData?.IsDefeatedVFXSentinel == true)
            yield return Break();
        else if (AnimationData is { EnableCustomBeingPurifiedAnimationRoutine: true, CustomAnimationData: { } custom })
            yield return RoutineHost.Instance.Run(custom.CustomBeingPurifiedAnimationRoutine(this));
        else
            yield return BePurified();
        // Started but not waited for, so the unit can be stored while the body still runs. What
        // Flee needs is passed as arguments, because the fields of this unit may describe another
        // enemy before the flight is over.
        if (!isStaying && Skeleton is { } body)
            comingOrLeaving = RoutineHost.Instance.Run(
                Flee(
                    body,
                    UnitDialogue,
                    AnimationData?.FleeClip,
                    Sounds?.PurifiedRunAway ?? EnemyGenericPurifiedRunAwaySFX,
                    // Those who fall with their boss would crowd the sky.
                    isFallingWithBoss ? null : Transform.Position.Y + Top * UnitTemplates.PixelSize
                )
            );
        // First-phase bodies are not given back to the pool here, as they are still needed once
        // they have fallen.
        if (AnimationData?.OndrelFirstPhase != true)
            PoolHandler.Instance.StoreObject(Object);
        yield return Wait.Frames(FramesAfterStoring);
    }

    private IEnumerator BePurified()
    {
        var misc = UnitsMiscData;
        var areEffectsOn = VFXHandler.AreEffectsOn;
        // Only an enemy with a delay in its data waits at all. With effects switched off the wait
        // is half a second, whatever the data says.
        if (misc?.DelayBeforeBeingPurifiedAnimation is { } delay)
            yield return Wait.Seconds(areEffectsOn ? delay : .5);
        if (!isFallingWithBoss)
            PlayPurifiedSFX();
        var mix = misc?.CustomDefeatedSkeletonAnimationDefaultMixDuration ?? DefeatedMixDuration;
        // The shake covers the wait below and the blend into the fall, by default .15 + .4 = .55
        // seconds. A custom strength counts only while effects are on.
        ShakeBody(DelayToStartPurifiedSkeletonAnimation + mix, areEffectsOn ? misc?.CustomDefeatShakeAmount ?? ShakeAmount : ShakeAmount);
        yield return Wait.Seconds(DelayToStartPurifiedSkeletonAnimation);
        SpawnDefeatedVFX();
        var isFirstPhase = AnimationData?.OndrelFirstPhase == true;
        if (!isFirstPhase)
        {
            TweenLight(1, mix);
            TweenStripeEffect(mix, RoutineUtility.LinearCurve(), 0);
        }
        // In both phases the goddess loops this animation, while other enemies stay in it without
        // looping.
        PlayAnimationForced(
            AnimationType.Die,
            isFirstPhase || AnimationData?.OndrelSecondPhase == true
                ? AnimationChangeType.StayInTheNewAnimationLooping
                : AnimationChangeType.StayInTheNewAnimationNotLooping
        );
        SetMixDuration(mix);
        // Waits out the blend, so that the last words and the flight do not begin in the middle of
        // it.
        yield return Wait.Seconds(mix);
        if (UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.DEFEAT))
            yield return GameplayHandler.TimeToRead(2.5);
    }

    /// <summary>A corrupted sentinel breaks like any other.</summary>
    private IEnumerator Break()
    {
        ShakeBody(StaySentinelShakeDuration, StaySentinelShakeAmount, RoutineUtility.GetDefaultShakeCurve());
        TweenLight(1, StaySentinelShakeDuration);
        TweenStripeEffect(StaySentinelShakeDuration, RoutineUtility.LinearCurve(), 0);
        if (!isFallingWithBoss)
            PlayPurifiedSFX();
        SpawnDefeatedVFX();
        SFXHandler.InstanceOrNull?.PlaySFX(CorruptedSentinelSounds.Breaking);
        // Starts .6 seconds before the shake ends, that is 1.1 - .6 = .5 seconds from now.
        if (Skeleton is { } body)
            body.Invoke(StaySentinelShakeDuration - .6f, body.Smoulder);
        yield return Wait.Seconds(StaySentinelShakeDuration);
        PlayAnimationForced(AnimationType.Die, AnimationChangeType.StayInTheNewAnimationNotLooping);
        // Without a blend the broken figure is there at once, as the shake has just ended.
        SetMixDuration(0);
        yield return Wait.Seconds(.1);
    }

    private IEnumerator Vanish()
    {
        if (UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.DEFEAT))
            yield return Wait.Seconds(.5);
        // Effects are removed before the defeat is told, the other way round from Leave, so those
        // who listen to the defeat find them already gone here.
        CorruptedAnimalEffects.RemoveAllEffectsWithCallbacks();
        TellDefeat();
        SpawnDefeatedVFX();
        if (!isFallingWithBoss)
            SFXHandler.InstanceOrNull?.PlaySFX(Sounds?.Vanish ?? EnemyGenericPurifiedVanishSFX);
        Debug.Log("Vanish Animation: Start");
        ShakeBody(VanishDuration, ShakeAmount);
        if (Skeleton is { } body)
            comingOrLeaving = RoutineHost.Instance.Run(Dissolve(body));
        // The unit is stored after 1.4 - .5 = .9 seconds, while Dissolve still has half a second
        // to go, so the queue need not wait for the very end.
        yield return Wait.Seconds(VanishDuration - .5);
        PoolHandler.Instance.StoreObject(Object);
        yield return Wait.Frames(FramesAfterStoring);
    }

    private IEnumerator Dissolve(UnitSkeleton body)
    {
        yield return RoutineUtility.CurveRoutine(VanishDuration, (_, way) =>
        {
            body.Figure.Dissolved = Math.Clamp(way, 0, 1);
            body.Shadow.SetAlpha(1 - way);
            body.Light.SetAlpha(1 - way);
        });
        Debug.Log("Vanish Animation: End");
        if (UnitsMiscData?.DisableSkeletonDisablingAfterVanishing != true)
            body.Object.SetActive(false);
        if (AnimationData is { EnableAfterVanishAnimationLogic: true, CustomAnimationData: { } custom })
            custom.AfterVanishAnimationLogic(this);
    }

    /// <summary>
    /// A hop of joy, and once it has said what it had to say, a turn, and off it runs. Its unit may long have been given to another by
    /// then. The battle goes on meanwhile.
    /// </summary>
    /// <param name="top">Where the sky begins in which its sign may shine.</param>
    private static IEnumerator Flee(UnitSkeleton body, UnitDialogue speaker, Clip? clip, SoundEvent? sound, float? top)
    {
        yield return Wait.Frames(FramesAfterStoring);
        SFXHandler.InstanceOrNull?.PlaySFX(sound);
        var figure = body.Figure.Transform;
        // The hop lifts the figure within the body, and the run below moves the body itself, so
        // neither disturbs the other. Each step counts from this resting place, not from the step
        // before.
        var feet = figure.LocalPosition;
        yield return RoutineUtility.CurveRoutine(JumpDuration, RoutineUtility.GetDefaultArcCurve(), (_, height) =>
            figure.LocalPosition = feet + Vector3.UnitY * JumpMovementAmount * height
        );
        yield return Wait.Seconds(.2);
        yield return Wait.Until(() => !speaker.IsSpeakingInPassing);
        // Multiplied, not set, so that the body keeps its size and only its direction changes.
        body.Transform.LocalScale *= new Vector3(-1, 1, 1);
        // Only now, for the hop leads right through that sky.
        if (top is { } sky)
            StarSign.Shine(body, sky);
        yield return Wait.Seconds(.15);
        if (clip is not null)
            body.Figure.Play(clip, isLooping: true);
        // Each step is reckoned from this point, so the run ends 13 to the right of it, and only
        // there is the body switched off.
        var start = body.Transform.Position;
        yield return RoutineUtility.CurveRoutine(RunDuration, RunCurve, (_, way) =>
            body.Transform.Position = start + Vector3.UnitX * RunDistance * Math.Clamp(way, 0, 1)
        );
        body.Object.SetActive(false);
    }

    private void TellDefeat()
    {
        if (UnitsMiscData is not { } misc)
            return;
        if (misc.EnableOnBossDefeatedEvent)
            EnemyChannels.Current.OnBossDefeated.Raise();
        misc.OnReceiveFatalDamage.Raise();
        // The minions are felled with minionDefeatedByBossDefeat set, the flag that makes
        // OnReceiveFatalDamage run their farewells at once.
        if (misc.OnReceiveFatalDamageDefeatMinions)
            CurrentCorruptedAnimals.Instance.InstantlyDefeatAllMinions();
        misc.DefeatEnemyAchievementData?.Unlock();
        misc.IfIHadFailedAchievementData?.Unlock();
        if (misc.EnableStellarHasteAchievementDataCheck)
            StellarHasteAchievementData.Unlock();
    }

    private void SpawnDefeatedVFX()
    {
        // The general visual is only for enemies without misc data; where there is some, the
        // choice is left to it.
        if (UnitsMiscData is { } misc)
            misc.SpawnDefeatedVFX(Transform.Position);
        else
            VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.Purified.Template, Transform.Position);
    }

    private void PlayPurifiedSFX()
    {
        // Silent only if the data has no sound of its own and also turns the generic one off.
        // Without sound data the pattern does not match, so the generic sound plays.
        if (Sounds is not { Purified: null, DisableGenericPurifiedSFX: true })
            SFXHandler.InstanceOrNull?.PlaySFX(Sounds?.Purified ?? EnemyGenericPurifiedSFX);
    }
}
