using System.Collections;

namespace Ondrel.Scenes;

/// <summary>Opens before a scene once its pictures are there, and closes over it when the player goes on to another or leaves.</summary>
public sealed class Curtain : ReferenceSingleton<Curtain>
{
    /// <summary>Somebody who waits longer would rather see the pictures come one by one.</summary>
    private const double LongestWait = 4;

    private const float ClosingSeconds = .4f;

    private FadeCanvasGroup fade = null!;
    private double opensAt;

    public static void Add()
    {
        var curtain = Widgets.NewScreen("Curtain", SortingLayer.Overlay);
        curtain.Add<CanvasGroup>();
        curtain.NewRect("Cloth", 0, 0, 2200, 1300).Object.Add<Plain>(cloth => cloth.Color = Colors.Night);
        curtain.Add<Curtain>().fade = curtain.Add<FadeCanvasGroup>(fade =>
        {
            (fade.StartFadeCanvasEnabledAndWithFullAlpha, fade.LinearCurve) = (true, true);
            (fade.OverrideFadeDefaultDuration, fade.FadeDefaultDurationOverride) = (true, .8f);
        });
    }

    /// <summary>The next scene begins behind the closed curtain, whatever time did in this one.</summary>
    public void GoTo(string scene) => fade.Fade(true, () =>
    {
        World.Clock.TimeScale = 1;
        World.Scenes.Load(scene);
    }, ClosingSeconds);

    protected override void OnActivated() => World.CloseAsked += Close;

    protected override void OnDeactivated() => World.CloseAsked -= Close;

    protected override void Start()
    {
        opensAt = World.Clock.RealSeconds + LongestWait;
        Run(Open());
    }

    private IEnumerator Open()
    {
        yield return Wait.Frames(2);
        yield return Wait.Until(() => !World.Get<View>().IsLoading || World.Clock.RealSeconds > opensAt);
        fade.Fade(false);
    }

    private void Close() => fade.Fade(true, World.End, ClosingSeconds);
}
