/*
 * Holds the action that an enemy performs once it is over-corrupted, draws its picture and value,
 * and plays it out as a routine in the battle's action queue. Initialize has to come first, as it
 * sets the action that the description panel and the strike read. StrikeLater enqueues
 * OverCorruptedRoutine, which checks anew whether the strike still makes sense, warns the player
 * with words, feedback, shakes and a sound, and then hands Strike to the sprite control as the
 * callback of the animation. The feedback class at the end is taken from the pool for that
 * warning.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Shows beside an enemy's gauge what it will do once it has taken in too much corruption, and lets it do so.</summary>
public sealed class CorruptedAnimalOverCorruption : ZoomableInstance
{
    private const float ShakeDuration = .5f,
        ShakePower = 8,
        CorruptedAnimalShakePower = .12f;

    public CorruptedAnimalCorruptionStats CorruptionStats { get; set; } = null!;

    public CorruptedAnimalSpriteControl CorruptedAnimalSpriteControl { get; set; } = null!;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    public Image ActionImage { get; set; } = null!;

    public Label ActionValueText { get; set; } = null!;

    public Transform OverCorruptionGauge { get; set; } = null!;

    public OverCorruptionAction OverCorruptionAction { get; private set; } = null!;

    private SoundEvent? GenericOverCorruptSFX { get; } = World.Current.Assets.Find<SoundEvent>("EnemyOverCorrupted");

    private SceneObject Enemy => CorruptionStats.Object;

    private static CurrentCorruptedAnimals Enemies => CurrentCorruptedAnimals.Instance;

    public void Initialize(CorruptedAnimalData data) => Initialize(CorruptedAnimalData.AtCurrentLevel(data.OverCorruptionActionList));

    public void Initialize(OverCorruptionAction action)
    {
        OverCorruptionAction = action;
        // An action without a battle action leaves the image without a sprite. Strike then does
        // nothing, though the warning and the animation still play.
        ActionImage.Sprite = action.BattleAction?.BattleActionSprite;
        ActionValueText.Text = ActionFace.ValueText(action.ActionAmount);
    }

    /// <summary>Comes when the queue has time for it.</summary>
    public void StrikeLater() =>
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(OverCorruptedRoutine(wasEndless: CorruptionStats.InfinityCorruption));

    public void ShakeOverCorruptionAction() => RoutineUtility.ShakeRoutine(this, Transform, ShakeDuration, ShakePower);

    public void ShakeOverCorruptionGauge() => RoutineUtility.ShakeRoutine(this, OverCorruptionGauge, ShakeDuration, ShakePower);

    /// <summary>Much may have happened since it was put into the queue: a body of the goddess may have become a ball.</summary>
    private IEnumerator OverCorruptedRoutine(bool wasEndless)
    {
        Debug.Log("Over Corruption: Start");
        // The source may have gone while this waited in the queue. The routine then gives up after
        // a single frame.
        if (BattleCorruptedAnimals.Current.IsCorruptionSourceBattle() && Enemies.GetCorruptionSource() is null)
        {
            Debug.Log("mapHandler.CorruptionSourceBattle && currentCorruptedAnimals.GetCorruptionSource() == null");
            yield return Wait.Frames(1);
            yield break;
        }
        // The strike is dropped if this enemy is defeated, if no enemy is active any more, or if
        // its corruption has become endless since. wasEndless is read when StrikeLater is called,
        // so an enemy that was endless by then still strikes.
        if (CorruptionStats.IsDefeated() || !Enemies.IsAnyEnemyActive() || (CorruptionStats.InfinityCorruption && !wasEndless))
        {
            Debug.Log($"corruptionStats.CurrentCorruption <= 0: {CorruptionStats.CurrentCorruption}");
            yield break;
        }
        Debug.Log("corruptionStats.CurrentCorruption > 0");
        // Two seconds when there is a line to read, one when there is none.
        yield return Wait.Seconds(UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.OVERCORRUPTION) ? 2 : 1);
        Debug.Log("Over Corruption: Feedback");
        var alarm = PoolHandler.Instance.GetObject(UnitTemplates.OverCorruptedFeedback).Get<OverCorruptedFeedback>()!;
        Enemy.HideName(alarm.DelayToStore);
        alarm.PlayOverCorruptedFeedback(Enemy.Transform.Position);
        ShakeOverCorruptionAction();
        if (CorruptedAnimalSpriteControl.AnimationSkeletonTransform is { } body)
            RoutineUtility.ShakeRoutine(this, body, ShakeDuration, CorruptedAnimalShakePower);
        PlayOverCorruptSFX();
        yield return Wait.Seconds(1.1);
        Debug.Log("Over Corruption: Activation");
        // Strike is only handed over here and runs when the animation calls it back. The routine
        // waits for the animation, so the next action in the queue does not start in the middle of
        // it.
        yield return RoutineHost.Instance.Run(
            CorruptedAnimalSpriteControl.PlayAttackAnimation(GetAnimationType(), Strike, overCorruption: true)
        );
        Debug.Log("Over Corruption: End");
    }

    protected override void InitializeActionDescriptionPanel()
    {
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(Enemy);
        ActionDescriptionPanel!.Initialize(OverCorruptionAction);
    }

    private void Strike()
    {
        if (OverCorruptionAction.BattleAction is { } action)
            action.EnemyActionLogic?.ActivateAction(action, OverCorruptionAction.ActionAmount, Enemy);
    }

    /// <summary>
    /// The type set in the data wins, then the one that the custom animation data picks if its
    /// switch is on, and the plain attack is left for the rest.
    /// </summary>
    private AnimationType GetAnimationType()
    {
        var data = CorruptionStats.CorruptedAnimalData;
        return data.AnimationData.OverCorruptionAnimationType
            ?? (
                data.AnimationData is { EnableCustomOverCorruptionAnimationComplex: true, CustomAnimationData: { } custom }
                    ? custom.GetCustomOvercorruptAnimationType(CorruptedAnimalSpriteControl, data.EnemySFXData)
                    : AnimationType.Attack
            );
    }

    private void PlayOverCorruptSFX()
    {
        var sounds = CorruptionStats.CorruptedAnimalData.EnemySFXData;
        // Custom sounds are asked only where the data names no over-corruption sound. Without any
        // sound data the pattern does not match, and the generic sound plays.
        if (sounds is { OverCorrupt: null, CustomEnemySFXData: { } custom })
            custom.PlayCustomOverCorruptionSFX();
        else
            SFXHandler.InstanceOrNull?.PlaySFX(sounds?.OverCorrupt ?? GenericOverCorruptSFX);
    }
}

/// <summary>Bursts from an enemy that is about to strike out of turn.</summary>
public sealed class OverCorruptedFeedback : FeedbackInstance
{
    private const float ZoomAmount = 1.5f,
        ZoomDuration = .4f;

    public Template? OverCorruptedVFX { get; set; }

    protected override float Width => base.Width * ZoomAmount;

    public void PlayOverCorruptedFeedback(Vector3 unitPosition)
    {
        if (OverCorruptedVFX is { } burst)
            VFXHandler.InstanceOrNull?.SpawnVFX(burst, unitPosition.ZeroZ());
        ScreenShake.Instance.OnScreenShake.Raise(.25f, .8f);
        ValueText.Text = LocalizationManager.InstanceOrNull?.GetLocalizedString("OverCorrupted") ?? "";
        PlayFeedback(unitPosition);
        // Grows quickly at first and slowly at the end: half way through the time, OutCubic gives
        // 1 - .5³ = .875, so the scale is already about 1.44 of the final 1.5.
        Run(
            RoutineUtility.CurveRoutine(ZoomDuration, RoutineUtility.LinearCurve(), (_, way) =>
                Transform.LocalScale = new(float.Lerp(1, ZoomAmount, Ease.OutCubic.Apply(way)))
            )
        );
    }
}
