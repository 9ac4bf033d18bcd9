using System.Collections;

namespace Ondrel;

/// <summary>
/// Shows and hides the screen, panel or prompt on its object. Screens rely on the order in which a fade switches and
/// calls things; after a fade-out the caller's action comes last, when nothing is seen any more.
/// </summary>
public sealed class FadeCanvasGroup : Component
{
    private const float FadeDefaultDuration = .4f;

    /// <summary>Too little to be noticed, but what is seen at all gets its pictures painted.</summary>
    private const float BarelySeen = .002f;

    private const double LongestWaitForPictures = 1;

    private CanvasGroup? canvasGroup;
    private Canvas? fadeCanvas;
    private Routine? fadeRoutine,
        blockRayCastRoutine;
    private int fades;

    public bool OverrideFadeDefaultDuration { get; private set; }

    /// <summary>Seconds that this one takes, in place of the usual ones.</summary>
    public float FadeDefaultDurationOverride
    {
        get;
        set
        {
            field = value;
            OverrideFadeDefaultDuration = true;
        }
    }

    /// <summary>Eases in and out; else the fade starts fast.</summary>
    public bool LinearCurve { get; set; }

    /// <summary>Catches the pointer until it is hidden, not only for the first quarter of a fade-out.</summary>
    public bool BlocksRaycastsDuringFadeTransition { get; set; }

    public bool DisableSceneObjectAfterFadeOut { get; set; }

    public bool DisableInteractionDuringFadeOut { get; set; }

    public bool DisableInteractionDuringFadeIn { get; set; }

    /// <summary>Begins to be seen once its pictures are painted, so that none of them pops up later.</summary>
    public bool WaitsForPictures { get; set; }

    public bool StartFadeCanvasEnabledAndWithFullAlpha { get; set; }

    /// <summary>Above 0, <see cref="OnFadeOutStartedWithDelay"/> is raised.</summary>
    public float OnFadeOutStartedDelay { get; set; }

    /// <summary>Leaves the object's canvas alone.</summary>
    public bool DisableCanvasModification { get; set; }

    public bool AutoFadeInOnStart { get; set; }

    /// <summary>Stops just short of nothing.</summary>
    public bool FadeOutWithSmallAlpha { get; set; }

    public float FadeOutWithSmallAlphaAlpha { get; } = .000001f;

    /// <summary>Goes on while the game is paused.</summary>
    public bool IsRealtime { get; set; } = true;

    public Response OnFadeInStarted { get; } = new();

    public Response OnFadeInEnd { get; } = new();

    public Response OnFadeOutStarted { get; } = new();

    public Response OnFadeOutEnded { get; } = new();

    public Response OnFadeOutStartedWithDelay { get; } = new();

    public CanvasGroup CanvasGroup => canvasGroup ??= Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();

    public float CanvasGroupAlpha => CanvasGroup.Alpha;

    public void OnFade(bool toggle) => Fade(toggle);

    public void EnableFadeCanvas() => fadeCanvas?.Enabled = true;

    /// <summary>
    /// Fades in or out from wherever it stands. The fade that was running ends there and then: its action and its last
    /// hooks are never called. A duration of -1 leaves the choice to this component.
    /// </summary>
    public void Fade(bool toggle, Action? action = null, float fadeDurationOverride = -1)
    {
        if (DisableSceneObjectAfterFadeOut)
            Object.SetActive(true);
        fadeRoutine?.Stop();
        var number = ++fades;
        var duration =
            fadeDurationOverride > -1 ? fadeDurationOverride
            : OverrideFadeDefaultDuration ? FadeDefaultDurationOverride
            : FadeDefaultDuration;
        var routine = Run(toggle ? FadeIn(number, action, duration) : FadeOut(number, action, duration));
        if (number == fades)
            fadeRoutine = routine;
    }

    protected override void Wake()
    {
        if (!DisableCanvasModification)
            fadeCanvas = Object.Get<Canvas>();
        CanvasGroup.Alpha = StartFadeCanvasEnabledAndWithFullAlpha ? 1 : 0;
        fadeCanvas?.Enabled = StartFadeCanvasEnabledAndWithFullAlpha;
    }

    protected override void OnActivated()
    {
        if (AutoFadeInOnStart)
            Fade(toggle: true);
    }

    protected override void Start()
    {
        if (AutoFadeInOnStart)
            Fade(toggle: true);
    }

    /// <summary>Whoever is called on the way may start another fade, which is then the only one.</summary>
    private IEnumerator FadeIn(int number, Action? action, float duration)
    {
        OnFadeInStarted.Invoke();
        if (number != fades)
            yield break;
        blockRayCastRoutine?.Stop();
        CanvasGroup.BlocksPointer = true;
        fadeCanvas?.Enabled = true;
        CanvasGroup.Interactable = !DisableInteractionDuringFadeIn;
        if (WaitsForPictures)
            yield return UntilPainted(World.Get<View>());
        yield return CanvasGroup.FadeCanvasGroupRoutine(duration, 1, LinearCurve, isRealtime: IsRealtime);
        action?.Invoke();
        if (number != fades)
            yield break;
        OnFadeInEnd.Invoke();
        if (number == fades && DisableInteractionDuringFadeIn)
        {
            CanvasGroup.Interactable = true;
            CanvasGroup.BlocksPointer = true;
        }
    }

    private IEnumerator UntilPainted(View view)
    {
        var latest = World.Clock.RealSeconds + LongestWaitForPictures;
        CanvasGroup.Alpha = Math.Max(CanvasGroup.Alpha, BarelySeen);
        view.LookAgain();
        while (view.IsLoading && World.Clock.RealSeconds < latest)
            yield return null;
    }

    private IEnumerator FadeOut(int number, Action? action, float duration)
    {
        if (DisableInteractionDuringFadeOut)
            CanvasGroup.Interactable = false;
        OnFadeOutStarted.Invoke();
        if (number != fades)
            yield break;
        if (!BlocksRaycastsDuringFadeTransition)
        {
            blockRayCastRoutine?.Stop();
            blockRayCastRoutine = this.Invoke(duration / 4, () => CanvasGroup.BlocksPointer = false);
        }
        if (OnFadeOutStartedDelay > 0)
            OnFadeOutStartedWithDelay.Invoke();
        if (number != fades)
            yield break;
        yield return CanvasGroup.FadeCanvasGroupRoutine(
            duration,
            FadeOutWithSmallAlpha ? FadeOutWithSmallAlphaAlpha : 0,
            LinearCurve,
            isRealtime: IsRealtime
        );
        OnFadeOutEnded.Invoke();
        if (number != fades)
            yield break;
        fadeCanvas?.Enabled = false;
        if (DisableSceneObjectAfterFadeOut)
            Object.SetActive(false);
        action?.Invoke();
    }
}
