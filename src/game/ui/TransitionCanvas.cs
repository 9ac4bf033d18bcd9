using System.Collections;

namespace Ondrel;

/// <summary>
/// The cover behind which one scene makes room for the next. It outlives them all, and lifts only from a scene in which
/// everybody is in place and every picture is painted.
/// </summary>
public sealed class TransitionCanvas : PersistentSingleton<TransitionCanvas>
{
    private const float SecondsBeforeLoadingSign = .8f,
        SecondsBeforeGivingUp = 3;

    private Routine? loadingSignTimer,
        givingUpTimer;
    private bool isClosingGame;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    /// <summary>The new scene settles behind the cover for this many seconds.</summary>
    public float DelayToFadeOut { get; set; } = .6f;

    /// <summary>Tells when the scene that brings this cover is ready to be seen, where that takes a while.</summary>
    public Func<bool>? IsSceneSet { get; set; }

    /// <summary>Tells that the game is alive while a first start paints everything.</summary>
    public SceneObject LoadingSign { get; set; } = null!;

    /// <summary>Behind the cover, the old scene makes room for the next.</summary>
    public Response OnSceneLeft { get; } = new();

    /// <summary>The cover has lifted.</summary>
    public Response OnLifted { get; } = new();

    /// <summary>Set from the loading of a scene until the cover begins to lift.</summary>
    public Routine? RoutineLoadScene { get; private set; }

    /// <summary>Of several requests, the last one counts.</summary>
    public void FadeTransitionLoadSceneAsync(int sceneIndex)
    {
        if (!isClosingGame)
            Cover(() => RoutineLoadScene = Run(StartLoadSceneRoutine(sceneIndex)));
    }

    protected override void Wake()
    {
        base.Wake();
        Instance.Welcome(IsSceneSet);
    }

    protected override void OnActivated()
    {
        if (Instance == this)
            World.CloseAsked += CloseGame;
    }

    protected override void OnDeactivated() => World.CloseAsked -= CloseGame;

    /// <summary>A scene that didn't come through this cover, as the first one doesn't, begins behind it all the same.</summary>
    private void Welcome(Func<bool>? isSceneSet)
    {
        IsSceneSet = isSceneSet;
        if (RoutineLoadScene is not null)
            return;
        FadeCanvasGroup.Fade(toggle: true, fadeDurationOverride: 0);
        RoutineLoadScene = Run(Uncover(Wait.Frames(2)));
    }

    private void Cover(Action whenCovered)
    {
        RoutineLoadScene?.Stop();
        RoutineLoadScene = null;
        givingUpTimer?.Stop();
        FadeCanvasGroup.Fade(toggle: true, whenCovered);
    }

    private IEnumerator StartLoadSceneRoutine(int sceneIndex)
    {
        var old = World.Scenes.Active;
        World.Scenes.Load(GameScenesUtils.GetSceneNameFromSceneIndex(sceneIndex));
        OnSceneLeft.Invoke();
        yield return Wait.Until(() => World.Scenes.Active != old);
        World.Clock.TimeScale = 1;
        yield return Uncover(Wait.Seconds(DelayToFadeOut));
    }

    private IEnumerator Uncover(Wait delay)
    {
        loadingSignTimer?.Stop();
        loadingSignTimer = this.InvokeRealtime(SecondsBeforeLoadingSign, () => LoadingSign.SetActive(true));
        givingUpTimer = this.InvokeRealtime(SecondsBeforeGivingUp, GiveUp);
        yield return delay;
        yield return Wait.Until(() => IsSceneSet?.Invoke() != false);
        givingUpTimer.Stop();
        yield return World.Get<View>().UntilPainted();
        loadingSignTimer.Stop();
        LoadingSign.SetActive(false);
        FadeCanvasGroup.Fade(toggle: false, OnLifted.Invoke);
        RoutineLoadScene = null;
    }

    /// <summary>A scene is set within a few steps, unless an error has ended the routine that sets it.</summary>
    private void GiveUp()
    {
        if (World.Log.FirstFailure is not null)
            World.Scenes.Abandon();
    }

    private void CloseGame()
    {
        isClosingGame = true;
        Cover(World.End);
    }
}
