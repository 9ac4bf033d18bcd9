using System.Collections;

namespace Ondrel;

/// <summary>Shows what happens to a unit's effects one after another, so that a burst of them can be read.</summary>
public sealed class UnitFeedbackHandler : Component
{
    private const float TimeBetweenFeedbacks = .6f,
        SecondsOfPlate = 2.2f;

    private readonly Queue<Action> feedbacks = [];

    public UnitEffects UnitEffects { get; set; } = null!;

    public Routine? SpawnFeedbackRoutine { get; private set; }

    /// <summary>What the unit sounds like when it gains something without a sound of its own.</summary>
    private SoundEvent? EffectsSFX { get; } = World.Current.Assets.Find<SoundEvent>("Gain");

    private Vector3 PlaceOfNames => Transform.Position + Vector3.UnitX * (Object.Get<SpriteControl>()?.UnitsMiscData?.NamesAside ?? 0);

    private bool IsRunning => SpawnFeedbackRoutine is { HasEnded: false };

    /// <summary>A gain is heard at once, however long its name waits for others.</summary>
    public void EnqueueEffectFeedbackAndPlay(Effect effect, int amount = 0, bool gainingEffectVFXAndSFX = false)
    {
        PlayGainEffectSFX(effect, gainingEffectVFXAndSFX);
        Enqueue(() => SpawnEffectFeedback(effect, amount));
    }

    public void EnqueueIncreaseDecreaseEffectFeedbackAndPlay(Effect effect, int amount, bool gainingEffectVFXAndSFX)
    {
        if (amount > 0)
            PlayGainEffectSFX(effect, gainingEffectVFXAndSFX);
        Enqueue(() => OmenEffectFeedback.Take().PlayIncreaseDecreaseEffectFeedback(effect, PlaceOfNames, amount));
    }

    public void EnqueueRemoveEffectFeedbackAndPlay(Effect effect) =>
        Enqueue(() => OmenEffectFeedback.Take().PlayRemoveEffectFeedback(effect, PlaceOfNames));

    public void EnqueueOmenFeedbackAndPlay(Action action) => Enqueue(action);

    /// <summary>For what an enemy brings into the battle: it gains each effect as it is shown, once the queue is started.</summary>
    public void AddFeedbackAndEnqueueEffectFeedback(Effect effect, int amount) =>
        feedbacks.Enqueue(() =>
        {
            PlayGainEffectSFX(effect, gainingEffectVFXAndSFX: true);
            SpawnEffectFeedback(effect, amount);
            Object.Get<SpriteControl>()?.PlayVisualEffect(VisualEffectType.Blink);
            UnitEffects.AddEffect(effect, amount, gain: EffectGain.Unnamed);
        });

    public void PlayFeedbackNotEnqueuing(Effect effect) => SpawnEffectFeedback(effect, 0);

    public float GetTotalTimeEffectFeedbacksAnimation() => feedbacks.Count == 0 ? 0 : TimeBetweenFeedbacks * feedbacks.Count + .1f;

    /// <summary>Never a second routine beside one that runs: the two would show the queue twice as fast.</summary>
    public void Play()
    {
        if (!IsRunning)
            SpawnFeedbackRoutine = RoutineHost.Instance.Run(PlayFeedbacks());
    }

    /// <summary>A last resort as the battle begins: nothing that an enemy brings may be left out.</summary>
    public void StartFeedbacksRoutineIfAnyFeedbackOnQueue()
    {
        if (IsRunning || feedbacks.Count == 0)
            return;
        Debug.LogWarning($"{Object.Name}: the starting effects were not shown");
        Play();
    }

    public void EnqueueStartFeedbacksRoutineActionsQueueState() =>
        GameStateManager.Instance.ActionsQueueState.EnqueueAction(PlayToTheEnd());

    public void ClearFeedbacksActionList() => feedbacks.Clear();

    private void SpawnEffectFeedback(Effect effect, int amount) =>
        OmenEffectFeedback.Take().PlayEffectFeedback(effect, amount, PlaceOfNames);

    private void Enqueue(Action feedback)
    {
        feedbacks.Enqueue(feedback);
        Play();
    }

    private IEnumerator PlayToTheEnd()
    {
        Play();
        yield return SpawnFeedbackRoutine;
    }

    private IEnumerator PlayFeedbacks()
    {
        yield return Wait.Frames(BattleHandler.FramesToWaitToUpdateCorruption);
        while (feedbacks.TryDequeue(out var feedback))
        {
            Object.HideName(SecondsOfPlate);
            feedback();
            yield return Wait.Seconds(TimeBetweenFeedbacks);
        }
    }

    private void PlayGainEffectSFX(Effect effect, bool gainingEffectVFXAndSFX)
    {
        if (!gainingEffectVFXAndSFX || effect.DisableGainEffectSFX)
            return;
        if (effect.GainEffectSFX is not null && effect.IsVFXEnabled())
            effect.PlayGainEffectSFX();
        else
            SFXHandler.InstanceOrNull?.PlaySFX(EffectsSFX);
    }
}
