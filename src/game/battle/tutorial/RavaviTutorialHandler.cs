/*
 * Waits until PlayHighlightAnimationAndShowTooltip is called, then closes the light on the gauge,
 * opens its hover and, half a second later, lets Step watch the input. A press ends the hover and
 * lifts the veil, and the battle state is set only when that fade is over. EnableInput gates Step,
 * so gauge is set before Step can use it.
 */
namespace Ondrel;

/// <summary>Points at the brazier before Ravavi's first battle, and starts the battle when the player has read about it.</summary>
public sealed class RavaviTutorialHandler : HighlightHandler
{
    /// <summary>
    /// The light is fitted at .02, so a threshold of 8 widens its radius sqrt(8 / .02) = 20 times.
    /// </summary>
    private const float Lifted = 8,
        Pointing = .02f,
        SecondsToRead = .5f;

    private static readonly Vector2 HintPlace = new(0, -302);

    private ZoomableInstance? gauge;
    private GoOnHint hint = null!;
    private bool wasPaused;

    public static Template Template { get; } = new(nameof(RavaviTutorialHandler), static thing => thing.Add<RavaviTutorialHandler>());

    public bool EnableInput { get; private set; }

    public void PlayHighlightAnimationAndShowTooltip()
    {
        gauge = World.Scenes.FindFirst<SoulHeatHUD>()!.Hover;
        MoveLightTo(gauge.Object.GetOutline(), Pointing, () =>
        {
            gauge.BeginHover();
            this.Invoke(SecondsToRead, () => ListenToPlayer(isListening: true));
        });
    }

    protected override void Wake()
    {
        base.Wake();
        SetHighlight(Threshold, Lifted);
        hint = GoOnHint.Add(Widgets.NewScreen("Speech", Layers.LessonSpeech, Object), HintPlace);
    }

    protected override void Step()
    {
        if (!EnableInput)
            return;
        var input = InputManager.Instance;
        // A frame in which the pause changes only ends or begins the hover, so it can't dismiss
        // the lesson too.
        if (input.IsPaused != wasPaused)
            FollowPause(input.IsPaused);
        else if (!input.IsPaused && input.IsAnythingTried())
            Dismiss();
    }

    private void ListenToPlayer(bool isListening)
    {
        EnableInput = isListening;
        hint.Object.SetActive(isListening);
    }

    private void FollowPause(bool isPaused)
    {
        wasPaused = isPaused;
        if (isPaused)
            gauge!.EndHover();
        else
            gauge!.BeginHover();
    }

    private void Dismiss()
    {
        // Comes first, or a press during the fade would dismiss again and set the battle state
        // twice.
        ListenToPlayer(isListening: false);
        gauge!.EndHover();
        HighLightAnimation(Threshold, Lifted, () =>
        {
            GameStateManager.Instance.SetState(GameStateManager.Instance.InitializeBattleState);
            Object.Destroy();
        });
    }
}
